using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Refunds the price of a revive or of a start at a crown if the player leaves before the run goes on. If the program ends there, its next start refunds
// the price.
public sealed partial class HeartsController
{
    private const string OwedKey = "HeartsOwedForRevive";
    private const string OwedCoinsKey = "CoinsOwedForRevive";

    /// <summary>Whether the player has paid for a run that has not gone on yet.</summary>
    internal bool IsRunPaid => OwedHearts > 0 || OwedCoins > 0;

    private int OwedHearts
    {
        get => Store.GetInt(OwedKey, 0, localOnly: true);
        set => Store.SetInt(OwedKey, value, localOnly: true);
    }

    private int OwedCoins
    {
        get => Store.GetInt(OwedCoinsKey, 0, localOnly: true);
        set => Store.SetInt(OwedCoinsKey, value, localOnly: true);
    }

    /// <summary>Notes coins that the player pays for a revive, so that they can be refunded. Hearts are noted by <see cref="SpendHearts"/>.</summary>
    internal void OweCoins(int count) => OwedCoins = int.CreateSaturating((long)OwedCoins + count);

    private void OweHearts(int count) => OwedHearts = int.CreateSaturating((long)OwedHearts + count);

    private void ForgetRefund()
    {
        if (IsRunPaid) OwedHearts = OwedCoins = 0;
    }

    private void PayRefund()
    {
        var (owedHearts, owedCoins) = (OwedHearts, OwedCoins);
        ForgetRefund();
        if (owedCoins > 0) CoinsController.Instance.IncreaseCoins(owedCoins, ProduceSources.None, true);
        if (owedHearts <= 0) return;
        // Set the field, not the property: the refund must not count as a change of today, or surplus hearts would last a day longer.
        hearts = int.CreateSaturating((long)Store.GetInt(HeartsKey, 0) + owedHearts);
        Store.SetInt(HeartsKey, hearts);
        HeartsValueChanged.Raise(hearts);
    }
}
