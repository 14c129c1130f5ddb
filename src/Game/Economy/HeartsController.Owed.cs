namespace Segno.Game;

// Who has paid for a way on, and leaves or loses power before the run, is owed a revive: he finds its hearts in the menu.
public sealed partial class HeartsController
{
    private const string OwedKey = "HeartsOwedForRevive";

    /// <summary>Worth of a revive that is paid for, until the run goes on.</summary>
    internal int Owed => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>Code that takes anything else than hearts for a revive says what it is worth. It is settled once the run goes on.</summary>
    internal void Owe(int hearts)
    {
        if (Owed != hearts) Store.SetInt(OwedKey, hearts, localOnly: true);
    }

    private void PayOwed()
    {
        if (Owed is not (> 0 and var owed)) return;
        Owe(0);
        // Not a change of today: a surplus goes as it would have.
        hearts = Store.GetInt(HeartsKey, 0) + owed;
        Store.SetInt(HeartsKey, hearts);
        HeartsValueChanged.Raise(hearts);
    }
}
