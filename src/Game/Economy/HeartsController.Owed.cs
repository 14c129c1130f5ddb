namespace Segno.Game;

// Hearts of a revive that was paid for when the program ended before the run went on. The next start gives them back.
public sealed partial class HeartsController
{
    private const string OwedKey = "HeartsOwedForRevive";

    /// <summary>Worth of a revive that is paid for, until the run goes on or the player leaves for the menu.</summary>
    internal int Owed => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>Callers that take coins for a revive say what it is worth in hearts.</summary>
    internal void Owe(int hearts)
    {
        if (Owed != hearts) Store.SetInt(OwedKey, hearts, localOnly: true);
    }

    private void PayOwed()
    {
        if (Owed is not (> 0 and var owed)) return;
        Owe(0);
        // Not a change of today: a surplus goes as it would have.
        hearts = int.CreateSaturating((long)Store.GetInt(HeartsKey, 0) + owed);
        Store.SetInt(HeartsKey, hearts);
        HeartsValueChanged.Raise(hearts);
    }
}
