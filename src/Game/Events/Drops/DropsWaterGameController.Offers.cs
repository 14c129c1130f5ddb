using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Drops that come from no course, but for videos and coins.
public sealed partial class DropsWaterGameController
{
    /// <summary>Drops for a video, or for coins.</summary>
    internal const int GemsForVideo = 2;

    /// <summary>In coins, for the one drop more before the player gives up.</summary>
    internal const int LastPrice = 15;

    private const int Price = 30;
    private const int FreeMinutes = 60;

    /// <summary>There is a bar, and it takes more drops.</summary>
    internal bool HasRoom => stage is not null && CurrentSpecialGemsCount < MaxSpecialGemsCount;

    /// <summary>The last offer brings free runs along, once a day.</summary>
    internal bool HasFreeRuns => GetInt(SpecialVideoPanel.InfiniteKey, 0) == 0;

    /// <summary>Drops for a video, up to a few times in a stage.</summary>
    public bool AddForVideo()
    {
        if (WatchedVideos > VedioCount || !Increase(GemsForVideo)) return false;
        WatchedVideos++;
        return true;
    }

    /// <summary>The same for coins; it counts as two videos.</summary>
    public bool Buy() => HasRoom && CoinsController.Instance.TryBuy(Price, ConsumeSources.DropWater, () =>
    {
        if (!Increase(GemsForVideo)) return false;
        WatchedVideos += 2;
        return true;
    });

    /// <summary>One more drop for a video; false where there was nothing to give.</summary>
    internal bool AddLast(bool isLastOffer)
    {
        var hasGiven = Increase(1);
        if (!isLastOffer || !HasFreeRuns || EnergyController.Instance is not { } energy) return hasGiven;
        SaveInt(SpecialVideoPanel.InfiniteKey, 1);
        energy.AddInfiniteMinutes(FreeMinutes);
        return true;
    }

    /// <summary>The same for coins.</summary>
    internal bool BuyLast(bool isLastOffer) => CoinsController.Instance.TryBuy(LastPrice, ConsumeSources.TryLevel, () => AddLast(isLastOffer));
}
