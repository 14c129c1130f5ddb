using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>The price of going on from the last crown, and the ways to pay for it.</summary>
public sealed class RescueOffer : Singleton<RescueOffer>
{
    private const int StandardCoinsPrice = 150;

    private int energyOnVideo = 2;
    private int[] coinsPrices = [StandardCoinsPrice, StandardCoinsPrice, StandardCoinsPrice];
    private int[] heartPrices = [1, 1, 1];

    /// <summary>The run that follows costs energy like any other: nobody pays for one that cannot start.</summary>
    internal static bool HasEnergyForRun =>
        EnergyController.HasEnergy
        || LevelPassRewardController.Instance is { specialCubes: > 0 } or { specialInfiniteCubeMinutes: > 0 };

    private static HeartsController Hearts => HeartsController.Instance;

    private static bool HasFreePass =>
        LevelStartHintRescueModel.Instance.HasLevelRescues
        || NewbieGuideController.Instance.IsFreeReviveActive()
        || LevelPassRewardController.Instance.specialHearts > 0;

    public int GetHeartPrice() => PriceAtCrown(heartPrices);

    public int GetCoinsPrice() => PriceAtCrown(coinsPrices);

    /// <summary>The way to go on that a new screen offers. Coins are offered after a video that failed.</summary>
    internal RescueType Choose()
    {
        if (!Hearts.IsHeartsMode) return RescueType.NONE;
        if (Hearts.IsInfiniteMode) return RescueType.HEART_INFINITE;
        return Hearts.Hearts >= GetHeartPrice() || HasFreePass ? RescueType.HEART : RescueType.VIDEO;
    }

    /// <summary>Also with what stands for hearts; false when there are too few.</summary>
    internal bool PayWithHearts() => Hearts.SpendHearts(GetHeartPrice(), true);

    /// <summary>The revive is the player's before the coins go, and is settled once the run goes on.</summary>
    internal bool PayWithCoins()
    {
        return CoinsController.Instance.TryBuy(GetCoinsPrice(), Hearts.Hearts == 0 ? ConsumeSources.RescueHeart : ConsumeSources.RescueCube, OweRevive);

        bool OweRevive()
        {
            if (Hearts.Owed > 0) return false;
            Hearts.Owe(GetHeartPrice());
            return true;
        }
    }

    /// <summary>Credits the hearts of a video, and energy to a player without any. False when the hearts do not reach the price; the player keeps
    /// them.</summary>
    internal bool TakeVideoReward()
    {
        Hearts.AddHearts(Hearts.HeartsForVideo);
        if (Hearts.Hearts < GetHeartPrice()) return false;
        if (energyOnVideo >= 1 && EnergyController.Instance is { Energy: 0 } energy) energy.AddEnergy(energyOnVideo);
        return true;
    }

    protected override void Created() => PluginManager.WhenReady(() =>
    {
        energyOnVideo = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.RescueAddEnergyOnVideo, 2);
        coinsPrices = ReadPrices("VZ_RescuePriceForGems", StandardCoinsPrice);
        heartPrices = ReadPrices("VZ_RescuePriceForHearts", 1);
    });

    // Three whole numbers for the three crowns; one mistake, and all of them are the standard ones.
    private static int[] ReadPrices(string key, int standard)
    {
        int[] prices = [standard, standard, standard];
        var read = TextList.Numbers<int>(GameUtils.GetRemoteParameter(key, ""));
        if (read.Length <= prices.Length && read.All(static price => price >= 0))
            foreach (var (i, price) in read.Index()) prices[i] = price!.Value;
        return prices;
    }

    private static int PriceAtCrown(int[] prices)
    {
        var crown = LevelsController.INSTANCE.CurrentLevel.OrNone()?.CurrentStarID ?? 0;
        return prices[crown is >= 0 and < 3 ? crown : 0];
    }
}
