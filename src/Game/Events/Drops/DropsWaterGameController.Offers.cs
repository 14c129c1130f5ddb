using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Offers drops in return for watching a video or for coins.
public sealed partial class DropsWaterGameController
{
    /// <summary>The number of drops for one watched video or one purchase on the event's page.</summary>
    internal const int GemsForVideo = 2;

    /// <summary>The price in coins of the single drop that is offered before the player gives up the collected drops.</summary>
    internal const int LastPrice = 15;

    private const int Price = 30;
    private const int FreeMinutes = 60;

    /// <summary>Whether a stage is running and its bar is not full.</summary>
    internal bool HasRoom => stage is not null && CurrentSpecialGemsCount < MaxSpecialGemsCount;

    /// <summary>Whether the last offer, before the player gives up the collected drops, still includes free runs.</summary>
    internal bool HasFreeRuns => GetInt(SpecialVideoPanel.InfiniteKey, 0) == 0;

    /// <summary>Adds drops after the player has watched a video. Returns false if none were added.</summary>
    public bool AddForVideo()
    {
        if (WatchedVideos > VedioCount || !Increase(GemsForVideo)) return false;
        WatchedVideos++;
        return true;
    }

    /// <summary>Sells drops for coins. A purchase counts as two videos towards the limit.</summary>
    public bool Buy() => HasRoom && CoinsController.Instance.TryBuy(Price, ConsumeSources.DropWater, () =>
    {
        if (!Increase(GemsForVideo)) return false;
        WatchedVideos += 2;
        return true;
    });

    /// <summary>
    /// Adds one drop, and with `isLastOffer` also the free runs of <see cref="HasFreeRuns"/>. Returns false if there was nothing to give.
    /// </summary>
    internal bool AddLast(bool isLastOffer)
    {
        var hasGiven = Increase(1);
        if (!isLastOffer || !HasFreeRuns || EnergyController.Instance is not { } energy) return hasGiven;
        SaveInt(SpecialVideoPanel.InfiniteKey, 1);
        energy.AddInfiniteMinutes(FreeMinutes);
        return true;
    }

    /// <summary>Sells what <see cref="AddLast"/> gives, for coins.</summary>
    internal bool BuyLast(bool isLastOffer) => CoinsController.Instance.TryBuy(LastPrice, ConsumeSources.TryLevel, () => AddLast(isLastOffer));
}
