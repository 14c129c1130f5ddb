namespace Segno.Game;

/// <summary>
/// Three boxes before the first run after each visit to the menu: the player sees what goes into them, loses sight of it, and opens one. What is in it
/// helps him in the runs until he is back in the menu.
/// </summary>
public sealed partial class LevelBoxWindow : UiAnimation
{
    // With the swaps and the way into the boxes 2 s, in which presses do nothing.
    private const float LookSeconds = 0.9f;
    private const float SwapSeconds = 0.22f;
    private const int Swaps = 4;

    private readonly int[] boxItems = [-1, -1, -1];
    private int firstPick = -1;
    private int secondPick = -1;
    private int opensAllowed;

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

    /// <summary>Back to the level, which waits with its pillars up.</summary>
    public void OnButtonClose() => GameController.Instance.Back();

    /// <summary>The same, and no boxes come until the game is started again.</summary>
    public void DontShowThis()
    {
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        OnButtonClose();
    }

    /// <summary>Once for each visit to the menu, but not at the start at which the tutorial opens: its card takes the place of the boxes.</summary>
    internal static void Offer()
    {
        if (!Items.levelBoxPending) return;
        Items.ClearSpecialItems();
        Items.levelBoxPending = false;
        var game = GameController.Instance;
        if (Controller.Instance is not { dontShowLevelBoxPopUp: false, isInitTutorial: false }
            || game.CurrentState != GameState.LEVEL_PICK
            || LevelsController.INSTANCE.CurrentLevel.OrNone()?.LevelInAppName == LevelInAppName.Spring)
            return;
        game.ChangeState(GameState.LevelBoxWindow);
        game.GetPanel(GameState.LevelBoxWindow).OrNone()?.Get<LevelBoxWindow>().OrNone()?.init();
    }

    private static void Report(string action) => EventsSender.ReviveInterfaceReport(LevelsController.INSTANCE.CurrentLevel, action, "12", false);

    private void ResetBoxes()
    {
        firstPick = secondPick = -1;
        opensAllowed = 0;
        boxItems[0] = Items.DrawGrandPrize();
        boxItems[1] = Items.DrawSmallPrize();
        do boxItems[2] = Items.DrawSmallPrize();
        while (boxItems[2] == boxItems[1]);
        ShowPrizes();
        Run(Shuffle());
    }

    private IEnumerator Shuffle()
    {
        yield return Wait.Until(static () => FadeAnimator.Instance is not { IsShowed: true });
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
