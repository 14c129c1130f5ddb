using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>The price of continuing from the last checkpoint, and the ways to pay it.</summary>
public sealed class RescueOffer : Singleton<RescueOffer>
{
    private const int StandardCoinsPrice = 150;

    private int energyOnVideo = 2;
    private int[] coinsPrices = [StandardCoinsPrice, StandardCoinsPrice, StandardCoinsPrice];
    private int[] heartPrices = [1, 1, 1];

    /// <summary>Whether there is enough energy for the next run. Players must not pay for a run that cannot start.</summary>
    internal static bool HasEnergyForRun =>
        EnergyController.HasEnergy
        || LevelPassRewardController.Instance is { specialCubes: > 0 } or { specialInfiniteCubeMinutes: > 0 } or { specialAdFreeMinutes: > 0 };

    private static HeartsController Hearts => HeartsController.Instance;

    private static bool HasFreePass =>
        LevelStartHintRescueModel.Instance.HasLevelRescues
        || NewbieGuideController.Instance.IsFreeReviveActive()
        || LevelPassRewardController.Instance.specialHearts > 0;

    public int GetHeartPrice() => PriceAtCrown(heartPrices);

    public int GetCoinsPrice() => PriceAtCrown(coinsPrices);

    /// <summary>
    /// Returns how the player can continue: with hearts or free revives if possible, otherwise with a video. Returns `NONE` if the game has no hearts.
    /// </summary>
    internal RescueType Choose()
    {
        if (!Hearts.IsHeartsMode) return RescueType.NONE;
        if (Hearts.IsInfiniteMode) return RescueType.HEART_INFINITE;
        return Hearts.Hearts >= GetHeartPrice() || HasFreePass ? RescueType.HEART : RescueType.VIDEO;
    }

    /// <summary>Pays with free revives, or else with hearts. Returns false if the player cannot pay.</summary>
    internal bool PayWithHearts() => Hearts.SpendHearts(GetHeartPrice(), true);

    /// <summary>Pays with coins. The player gets them back if the run does not continue.</summary>
    internal bool PayWithCoins()
    {
        var price = GetCoinsPrice();
        return CoinsController.Instance.TryBuy(price, Hearts.Hearts == 0 ? ConsumeSources.RescueHeart : ConsumeSources.RescueCube, OweRevive);

        bool OweRevive()
        {
            if (Hearts.IsRunPaid) return false;
            Hearts.OweCoins(price);
            return true;
        }
    }

    /// <summary>
    /// Gives the player the hearts for a watched video. Returns whether the player then has enough hearts for the price. If so, a player without
    /// energy can also get energy.
    /// </summary>
    internal bool TakeVideoReward()
    {
        Hearts.AddHearts(Hearts.HeartsForVideo);
        if (Hearts.Hearts < GetHeartPrice()) return false;
        if (energyOnVideo >= 1 && EnergyController.Instance is { Energy: 0 } energy) energy.AddEnergy(energyOnVideo);
        return true;
    }

    /// <summary>Reads the prices and the energy for a video again. Each offer does this when it opens.</summary>
    internal void LoadRemoteSettings()
    {
        energyOnVideo = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.RescueAddEnergyOnVideo, 2);
        coinsPrices = ReadPrices("VZ_RescuePriceForGems", StandardCoinsPrice);
        heartPrices = ReadPrices("VZ_RescuePriceForHearts", 1);
    }

    // Reads the prices for the three crowns. If fewer prices are set, the last crowns get the default value. If a price is invalid or there are more than
    // three prices, all crowns get the default value.
    private static int[] ReadPrices(string key, int standard)
    {
        int[] prices = [standard, standard, standard];
        var read = TextList.Numbers<int>(GameUtils.GetRemoteParameter(key, ""), ",;");
        if (read.Length <= prices.Length && read.All(static price => price >= 0))
            foreach (var (i, price) in read.Index()) prices[i] = price!.Value;
        return prices;
    }

    private static int PriceAtCrown(int[] prices)
    {
        var crown = LevelsController.INSTANCE.CurrentLevel.OrNull()?.CurrentStarID ?? 0;
        return prices[crown is >= 0 and < 3 ? crown : 0];
    }
}
