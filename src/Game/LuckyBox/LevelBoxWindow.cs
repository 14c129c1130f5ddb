namespace Segno.Game;

/// <summary>
/// Three boxes before the first song of a session: the player sees what goes into them, loses sight of it, and opens one. What is in it helps him in
/// the runs until he is back in the menu. A tap never waits.
/// </summary>
public sealed partial class LevelBoxWindow : UiAnimation
{
    private const float LookSeconds = 1.2f;
    private const float SwapSeconds = 0.26f;
    private const int Swaps = 4;

    private readonly int[] boxItems = [-1, -1, -1];
    private int firstPick = -1;
    private int secondPick = -1;
    private int opensAllowed;
    private Routine? shuffle;

    private static LevelPassRewardController Items => LevelPassRewardController.Instance;

    /// <summary>Draws what is in the boxes.</summary>
    public void init()
    {
        ResetBoxes();
        Items.levelBoxPending = false;
        Report("1");
    }

    public void OnButtonBox(int slot)
    {
        if (shuffle is { IsRunning: true }) endSwitchBox();
        // A player who taps twice would not see what he got.
        if (opensAllowed == 0) return;
        opensAllowed = 0;
        PickItem(slot);
    }

    public void onButtonWatchAd()
    {
        Report("21");
        video.WatchVideo();
    }

    /// <summary>Once more, for a video.</summary>
    public void OnWatchAd(bool watched)
    {
        if (!watched) return;
        opensAllowed = 1;
        ShowChoice(mayLeave: true);
    }

    public void OnButtonClose() => GameController.Instance.Back();

    /// <summary>Back to the level, whose music waits for a tap; the boxes do not come again in this session.</summary>
    public void DontShowThis()
    {
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        OnButtonClose();
    }

    /// <summary>Once for each way out of the menu. A player's very first session has enough that is new.</summary>
    internal static void Offer()
    {
        if (!Items.levelBoxPending || Controller.Instance is not { dontShowLevelBoxPopUp: false }) return;
        Items.ClearSpecialItems();
        Items.levelBoxPending = false;
        var game = GameController.Instance;
        if (game.IsFirstLaunch
            || game.CurrentState != GameState.LEVEL_PICK
            || LevelsController.INSTANCE?.CurrentLevel.OrNone()?.LevelInAppName == LevelInAppName.Spring)
            return;
        game.ChangeState(GameState.LevelBoxWindow);
        game.GetPanel(GameState.LevelBoxWindow).OrNone()?.Get<LevelBoxWindow>().OrNone()?.init();
    }

    private void GoOn()
    {
        DontShowThis();
    }

    private static void Report(string action) => EventsSender.ReviveInterfaceReport(LevelsController.INSTANCE.CurrentLevel, action, "12", false);

    private void ResetBoxes()
    {
        firstPick = secondPick = -1;
        boxItems[0] = Items.DrawGrandPrize();
        boxItems[1] = Items.DrawSmallPrize();
        do boxItems[2] = Items.DrawSmallPrize();
        while (boxItems[2] == boxItems[1]);
        ShowPrizes();
        shuffle = Run(Shuffle());
    }

    private IEnumerator Shuffle()
    {
        yield return Wait.RealSeconds(LookSeconds);
        HidePrizes();
        yield return Wait.RealSeconds(SwapSeconds);
        for (var i = 0; i < Swaps; i++)
        {
            var first = Chance.Range(0, boxes.Length);
            Swap(first, (first + Chance.Range(1, boxes.Length)) % boxes.Length, SwapSeconds);
            yield return Wait.RealSeconds(SwapSeconds);
        }

        endSwitchBox();
    }

    private void endSwitchBox()
    {
        shuffle?.Stop();
        HidePrizes();
        opensAllowed = 1;
        ShowChoice(mayLeave: false);
    }

    // Which box it is does not matter: the first one never holds the grand prize.
    private void PickItem(int slot)
    {
        int pick;
        if (firstPick < 0)
        {
            pick = firstPick = Chance.Range(1, boxItems.Length);
            VideoAdManager.Instance.TryShowInterstitialFor(AdsType.Level_Box, 0, 0);
            Report("20");
        }
        else
        {
            pick = Chance.Range(0, boxItems.Length);
            if (pick == firstPick) pick = pick == 1 ? 2 : 1;
            secondPick = pick;
            Report("22");
        }

        if (Items.GetSpecialReward(boxItems[pick]) is not { } prize) return;
        Items.GrantSpecialItem(prize.itemName, prize.amount);
        RevealItem(slot, prize, isGrand: pick == 0, mayOpenAnother: secondPick < 0);
    }
}
