namespace Segno.Game;

/// <summary>
/// A game with three boxes, before the first run after a visit to the menu. The player sees the prizes, the boxes are shuffled, and the player
/// opens one. Cubes, hearts and free minutes from the boxes last at most until the player returns to the menu.
/// </summary>
public sealed partial class LevelBoxWindow : UiAnimation
{
    // Seconds for which the prizes are visible before the boxes are shuffled.
    private const float LookSeconds = 0.9f;
    private const float SwapSeconds = 0.22f;
    private const int Swaps = 4;

    private readonly int[] boxItems = [-1, -1, -1];
    private int firstPick = -1;
    private int secondPick = -1;
    private int opensAllowed;

    private static LevelPassRewardController Items => LevelPassRewardController.Instance;

    /// <summary>Fills the boxes with random prizes, shows the prizes and shuffles the boxes.</summary>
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

    /// <summary>Reports a press on the video button. The button itself plays the video.</summary>
    public void onButtonWatchAd() => Report("21");

    /// <summary>Lets the player open another box after watching a video.</summary>
    public void OnWatchAd(bool watched)
    {
        if (!watched) return;
        opensAllowed = 1;
        ShowChoice(mayLeave: true);
    }

    /// <summary>Returns to the level, which waits for its start.</summary>
    public void OnButtonClose() => GameController.Instance.Back();

    /// <summary>Closes the window. It does not open again until the program restarts.</summary>
    public void DontShowThis()
    {
        Controller.Instance!.dontShowLevelBoxPopUp = true;
        OnButtonClose();
    }

    /// <summary>
    /// Opens the window, at most once after each visit to the menu. Does not open it for players who still have to see the tutorial, nor for the
    /// level `Spring`.
    /// </summary>
    internal static void Offer()
    {
        var game = GameController.Instance;
        if (!Items.levelBoxPending || game.CurrentState != GameState.LEVEL_PICK) return;
        Items.ClearSpecialItems();
        if (Controller.Instance is { isInitTutorial: true }) Items.levelBoxPending = false;
        if (!Items.levelBoxPending || Controller.Instance is not { dontShowLevelBoxPopUp: false }
            || LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelInAppName == LevelInAppName.Spring)
            return;
        game.ChangeState(GameState.LevelBoxWindow);
        game.GetPanel(GameState.LevelBoxWindow).OrNull()?.Get<LevelBoxWindow>().OrNull()?.init();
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
        yield return Wait.Until(static () => !FadeAnimator.HidesScreen);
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

    // Draws a prize, independently of the chosen box. The first box that the player opens never contains the grand prize.
    private void PickItem(int slot)
    {
        int pick;
        if (firstPick < 0)
        {
            pick = firstPick = Chance.Range(1, boxItems.Length);
            VideoAdManager.Instance.TryShowInterstitialFor(AdsType.Level_Box, 0, 0);
            Report("20");
        }
        else if (secondPick >= 0)
        {
            return;
        }
        else
        {
            pick = Chance.Range(0, boxItems.Length);
            if (pick == firstPick) pick = pick == 1 ? 2 : 1;
            secondPick = pick;
            Report("22");
        }

        Log.Info($"LevelBox click box actual.............n={(secondPick < 0 ? 1 : 2)} t=>{boxItems[pick]}");
        if (Items.GetSpecialReward(boxItems[pick]) is not { } prize) return;
        Items.GrantSpecialItem(prize.itemName, prize.amount);
        RevealItem(slot, prize, isGrand: pick == 0, mayOpenAnother: secondPick < 0);
    }
}
