namespace Segno.Game;

// Refunds hearts if the program ends after the player has paid for a revive but before the run continues. The next start pays them back.
public sealed partial class HeartsController
{
    private const string OwedKey = "HeartsOwedForRevive";

    /// <summary>
    /// The hearts to refund for a revive that is paid but not yet used. Reset when the run continues or the player returns to the menu.
    /// </summary>
    internal int PendingRefund => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>Stores the refund for a paid revive. Callers that charge coins pass the equivalent in hearts.</summary>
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
