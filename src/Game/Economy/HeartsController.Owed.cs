namespace Segno.Game;

// Refunds the price of a revive or of a start at a crown if the program ends before the run goes on. The next start of the program pays it back in hearts.
public sealed partial class HeartsController
{
    private const string OwedKey = "HeartsOwedForRevive";

    /// <summary>
    /// The number of hearts that the next start of the program refunds. Reset when a run starts or continues, or when the player returns to the menu.
    /// </summary>
    internal int PendingRefund => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>Sets <see cref="PendingRefund"/>. Callers that charge coins pass the equivalent in hearts.</summary>
    internal void SetPendingRefund(int hearts)
    {
        if (PendingRefund != hearts) Store.SetInt(OwedKey, hearts, localOnly: true);
    }

    private void PayPendingRefund()
    {
        if (PendingRefund is not (> 0 and var owed)) return;
        SetPendingRefund(0);
        // Set the field, not the property: the refund must not count as a change of today, or surplus hearts would last a day longer.
        hearts = int.CreateSaturating((long)Store.GetInt(HeartsKey, 0) + owed);
        Store.SetInt(HeartsKey, hearts);
        HeartsValueChanged.Raise(hearts);
    }
}
