using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>
/// Stores what the result of a run has already shown and given to the player. The result panel needs this when it is created again after another
/// screen has covered it.
/// </summary>
public sealed class EndPanelController : Singleton<EndPanelController>
{
    /// <summary>Raised with false when the result is covered or busy, and with true when it is ready again.</summary>
    public Signal<bool> resultPageReadyChanged = new();

    public Signal<bool> overlayOpened = new();

    /// <summary>The coins of the run, including all that its videos can add.</summary>
    public int totalReward;
    public int modeBReward;
    public int baseCoins;
    public int multiplierIndex;
    public int shownCoins;
    public bool modeBAvailable = true;
    public bool multipliersOff;

    /// <summary>Whether a panel has already begun to show the result of this run. A new panel then skips the missions.</summary>
    public bool RewardsShown { get; private set; }

    public string coinMultipliersText { get; private set; } = "1, 1.5, 2";
    public List<float> coinMultipliers { get; } = [];

    /// <summary>The coins that each video adds, in order.</summary>
    internal IEnumerable<int> Steps => coinMultipliers.Select(Multiply);

    public void MarkRewardsShown() => RewardsShown = true;

    public void LoadRemoteParameters()
    {
        coinMultipliersText = QVXSDKBindings.getCloudStringValue(CloudStringKey.EndPanelSession, CloudStringKey.EndPanelModeBCoinValue, coinMultipliersText);
        foreach (var entry in CommonUtils.ToHalfWidth(coinMultipliersText).Split(',', StringSplitOptions.TrimEntries))
        {
            if (TextList.Numbers<float>(entry, ",") is [>= 0 and var multiplier]) coinMultipliers.Add(multiplier);
            else Log.Error($"[EndPanelController] [PMInit] Reading the remote data failed: {entry}");
        }
    }

    public void ComputeTotalWithMultipliers() =>
        totalReward = int.CreateSaturating(Steps.Sum(static step => (long)step) + baseCoins);

    /// <summary>Returns the coins that the next video adds; 0 without multipliers.</summary>
    public int ComputeModeBReward()
    {
        if (coinMultipliers.Count == 0) return 0;
        multiplierIndex = Math.Clamp(multiplierIndex, 0, coinMultipliers.Count - 1);
        return modeBReward = Multiply(coinMultipliers[multiplierIndex]);
    }

    /// <summary>Pays the coins of the missions a second time, after the player has watched a video. Returns the amount.</summary>
    internal int PayBaseAgain()
    {
        CoinsController.Instance.IncreaseCoins(baseCoins, ProduceSources.ResultVideoTestA, true);
        return baseCoins;
    }

    /// <summary>Pays the coins for a video that the player has watched, and selects the next one. Returns the amount.</summary>
    internal int PayStep()
    {
        var step = ComputeModeBReward();
        CoinsController.Instance.IncreaseCoins(step, ProduceSources.ResultVideoTestB, true);
        multiplierIndex++;
        shownCoins += step;
        modeBAvailable = multiplierIndex < coinMultipliers.Count && shownCoins < totalReward;
        return step;
    }

    protected override void Created()
    {
        GameController.Instance.StateChanged += OnGameStateChanged;
        PluginManager.WhenReady(LoadRemoteParameters);
    }

    private int Multiply(float multiplier) => int.CreateSaturating(baseCoins * multiplier);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is not (GameState.LEVEL_PICK or GameState.MENU or GameState.TAP_TO_PLAY or GameState.SCORE_PANEL)) return;
        RewardsShown = false;
        modeBAvailable = true;
        totalReward = modeBReward = baseCoins = multiplierIndex = shownCoins = 0;
    }
}
