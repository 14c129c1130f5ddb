using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>
/// Everything that the result of a run has shown and paid so far. It outlives the result's panel, which is made anew after each screen that lies over
/// it, and is forgotten on the way to another run.
/// </summary>
public sealed class EndPanelController : Singleton<EndPanelController>
{
    /// <summary>False when something begins to cover the result, true when it is at rest again.</summary>
    public Signal<bool> resultPageReadyChanged = new();

    public Signal<bool> overlayOpened = new();

    /// <summary>The coins of the run with all that its videos can add.</summary>
    public int totalReward;
    public int modeBReward;
    public int baseCoins;
    public int multiplierIndex;
    public int shownCoins;
    public bool modeBAvailable = true;
    public bool multipliersOff;

    /// <summary>The panel made next takes up what the one before has left.</summary>
    public bool RewardsShown { get; private set; }

    public string coinMultipliersText { get; private set; } = "1, 1.5, 2";
    public List<float> coinMultipliers { get; } = [];

    /// <summary>Coins that each video adds, in their order.</summary>
    internal IEnumerable<int> Steps => coinMultipliers.Select(Multiply);

    public void MarkRewardsShown() => RewardsShown = true;

    public void LoadRemoteParameters()
    {
        coinMultipliersText = QVXSDKBindings.getCloudStringValue(CloudStringKey.EndPanelSession, CloudStringKey.EndPanelModeBCoinValue, coinMultipliersText);
        foreach (var multiplier in TextList.Numbers<float>(CommonUtils.ToHalfWidth(coinMultipliersText)))
        {
            if (multiplier >= 0) coinMultipliers.Add(multiplier.Value);
            else Log.Error($"[EndPanelController] [PMInit] Reading the remote data failed: {coinMultipliersText}");
        }
    }

    public void ComputeTotalWithMultipliers() =>
        totalReward = int.CreateSaturating(Steps.Sum(static step => (long)step) + baseCoins);

    /// <summary>Coins that the next video adds.</summary>
    public int ComputeModeBReward()
    {
        if (coinMultipliers.Count == 0) return 0;
        multiplierIndex = Math.Clamp(multiplierIndex, 0, coinMultipliers.Count - 1);
        return modeBReward = Multiply(coinMultipliers[multiplierIndex]);
    }

    /// <summary>Pays the coins of the missions once more, for a video.</summary>
    internal int PayBaseAgain()
    {
        CoinsController.Instance.IncreaseCoins(baseCoins, ProduceSources.ResultVideoTestA, true);
        return baseCoins;
    }

    /// <summary>Pays what the next video adds, and goes on to the one behind it.</summary>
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
