using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The page of the World Cup event. Tasks give goals, and a ball flies along the progress bar when goals are added.</summary>
public sealed class WorldCupPanel : SingleStagePanel<WorldCupItem>
{
    private const float processBarTime = 1;
    private const int ScaleParts = 4;
    private const float KickHeight = 300;
    private const float KickTurn = -720;

    private Image shotAim = null!;
    private int? shownGoals;
    private IDisposable? mask;

    protected override SingleStageEvent? Event => Cup.activityOpen ? Cup : null;
    protected override string EndText => "cupend";
    protected override string OpenText => "Go Button";
    protected override Sprite? PiecePicture => UiKit.Picture("ball");

    private static FootballActivityController Cup => Activities.getFootballActivity();

    [Template("Panel/WorldCupPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<WorldCupPanel>("WorldCupPanel", GameState.WORLDCUP);
        panel.Build(Cup.eventLevel, "cupgoals", WatchVideoRewardType.SPECIAL_EVENT_PAGE,
            $"{Cup.needMaxCount}", FindTitle(Cup.eventLevel), FindName(Cup.rewardSkin));
        return panel.SceneObject;
    }

    public override void OnClickUnLockTemp()
    {
        if (LevelsButtonsController.CanPlay(Cup.eventLevel)) Report(Actions.ButtonClicked, Scenes.WorldCupTempGoTo);
        base.OnClickUnLockTemp();
    }

    protected override string TitleOf(LevelInAppName level) => "World Cup";

    protected override void AddRewards(ProgressBar bar)
    {
        base.AddRewards(bar);
        for (var part = 0; part <= ScaleParts; part++)
        {
            var goals = part * (Cup.needMaxCount / ScaleParts);
            bar.SceneObject.AddLabel($"{goals}", Style.Small, color: Style.QuietText)
                .AtShare((float)goals / Cup.needMaxCount).SceneObject.RectTransform.AnchoredPosition = new(0, -68);
        }

        shotAim = bar.SceneObject.AddIcon(Icon.Ball, 88);
        shotAim.SceneObject.IsActive = false;
    }

    // Shows only the scored goals, because the scale below the bar shows how many are needed.
    protected override void ShowCounts(TaskEvent shown) => countText.Content = $"{Math.Min(shown.GetCollectedCount(), shown.needMaxCount)}";

    protected override void Refresh()
    {
        var goals = Cup.GetCollectedCount();
        var isGoal = shownGoals is { } before && before != goals;
        shownGoals = goals;
        if (isGoal) Kick((float)goals / Cup.needMaxCount);
        base.Refresh();
    }

    protected override void ShowFinishReward(SingleStageEvent shown)
    {
        // Wait until the animation of the last shot ends. `Land` then calls this method again.
        if (mask is not null) return;
        base.ShowFinishReward(shown);
        Report(Actions.UIShow, Scenes.WorldCupFinalAwardPage);
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftPopUp);
    }

    protected override void OnStarted()
    {
        var isFirst = !Cup.pageShown;
        base.OnStarted();
        if (!isFirst || Event is not { } shown || shown.IsTargetReached()) return;
        ShowPrizes(shown, "cupprize", Refresh);
        Report(Actions.ButtonClicked, Scenes.WorldCupRules);
    }

    protected override void OnDestroyed()
    {
        mask?.Dispose();
        base.OnDestroyed();
    }

    // Shows the level in the menu, where the player can start the level.
    protected override void GoToLevel(SingleStageEvent shown)
    {
        shown.ReturnToMenu();
        shown.ShowActivityLevel();
    }

    // After the event is won, the player continues in the menu, no matter which screen was open before.
    protected override void OnLeft()
    {
        if (Cup.IsFinished()) Activities.BackToMenu();
    }

    private void Kick(float goal)
    {
        mask ??= InterfaceInput.Lock();
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.SoccerKick);
        shotAim.SceneObject.IsActive = true;
        Tween.Value(this, static () => 0f, way => Fly(way, goal), 1, processBarTime).SetRealTime().OnComplete(Land);
    }

    private void Fly(float way, float goal)
    {
        var place = shotAim.AtShare(way * goal).SceneObject.RectTransform;
        place.AnchoredPosition = new(0, KickHeight * 4 * way * (1 - way));
        place.LocalEulerAngles = new(0, 0, way * KickTurn);
    }

    private void Land()
    {
        shotAim.SceneObject.IsActive = false;
        mask?.Dispose();
        mask = null;
        if (Event is { } shown && shown.IsTargetReached()) ShowFinishReward(shown);
    }
}
