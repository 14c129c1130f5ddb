namespace Segno.Game;

// A program that ends between the payment for a way on and the run itself owes the player a revive: he finds its hearts at the next start.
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
        Store.SetInt(HeartsKey, Store.GetInt(HeartsKey, 0) + owed);
    }
}
