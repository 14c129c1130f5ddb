/*
 * Adds a row of two crown buttons to the view before a run and decides when they show. InitButtons
 * builds the unlock keys from the level name; ResurrectionPointsModel reads these static keys, so
 * it must run for a level before unlocks are read or stored. Presses hide the skin button and go
 * on to StartPointScreen, whose steps the overrides here fill in. Score mode hides the start
 * points at first and returns to its own panel instead of the menu.
 */
namespace Segno.Game;

/// <summary>The start points in the view before a run.</summary>
public sealed class ResurrectionPointPlane : StartPointScreen
{
    /// <summary>
    /// KeyOf in the model appends the level name. Another prefix would lose the progress already
    /// stored.
    /// </summary>
    internal const string ReachedKey = "SavePoint_1_Key_";

    private const int StartPoints = 2;
    private const int MaxTips = 4;
    private const string CancelButton = "CancelBtn";

    public static bool IsEndShow;
    public static bool IsInStarPoint;

    // The keys that store whether the start points are unlocked, for the level that was shown last.
    public static string VZResurrePoint_1_Key { get; private set; } = "VZ_ResurrePoint_1_";
    public static string VZResurrePoint_2_Key { get; private set; } = "VZ_ResurrePoint_2_";
    public static string VZResurrePoint_3_Key { get; private set; } = "VZ_ResurrePoint_3_";

    [Authored] public Button? BackButton;

    private protected override bool IsEndShown => IsEndShow;

    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("StartPoints");
        root.RectTransform.Stretch();
        root.Add<ResurrectionPointPlane>(plane =>
        {
            plane.MainPanel = root.AddRow().At(UiKit.Bottom, 0, BeforePlayButtonsController.Height + 100).SceneObject;
            plane.ResurrePointButton = [.. Enumerable.Range(0, StartPoints).Select(plane.AddStartPoint)];
        });
        return root;
    }

    public override void JumpResurrePoint(int index)
    {
        BeforePlayButtonsController.Instance?.HideSkinButton();
        base.JumpResurrePoint(index);
    }

    public override void OnClickedResurrePoint(int index)
    {
        BeforePlayButtonsController.Instance?.HideSkinButton();
        base.OnClickedResurrePoint(index);
    }

    /// <summary>Unlocks the chosen start point permanently and tries to start the run there. Meant for the end of a video.</summary>
    public void VedioSucessEventNew()
    {
        if (IsOn(UsePanel) || IsOn(UnLockPanel)) JumpResurrePointCallBack();
        else JumpResurrePoint();
        // Stores the unlock for the id chosen last. If that id is -1, there is no key and nothing
        // is stored.
        Model.UnlockCurrentPoint();
        LoadingPage.Instance?.Hide();
    }

    public override void PlayAnimationUp()
    {
        EventsSender.Report(ReportedMoment.StartPointsLeft);
        base.PlayAnimationUp();
    }

    public override void SetButtonHideShow(bool show)
    {
        for (var i = 0; i < ResurrePointButton.Length; i++)
        {
            var button = ResurrePointButton[i];
            var isStartPoint = i < StartPoints;
            // Buttons after the first two are not start points; in score mode they keep their
            // state.
            if (!isStartPoint && LevelsController.IsScoreMode) continue;
            // Outside score mode a start point also needs a reached crown and a crown at its index
            // in the level: if FindCrown(1) returns null, the second button stays hidden. In a
            // tower run, only a button named CancelBtn can show.
            button.IsActive = show
                && (!isStartPoint || LevelsController.IsScoreMode || HasReachedCrown && SavePointsController.instances?.FindCrown(i) != null)
                && (button.Name == CancelButton || !TowerController.Instance.InTowerRun);
        }
    }

    /// <summary>Despite its name, hides the tip about start points. Also stores `count`, the number of times the start points were shown, up to `MaxTips`.</summary>
    public override void ShowTipsWin(int count)
    {
        ResurrectionPoints.SetActive(false);
        // ShowStartPoints passes the stored number plus 1, so the value climbs from 0 to 4. After
        // that it passes 5, which is not stored, and the value stays 4.
        if (count is >= 1 and <= MaxTips) Preferences.SetInt(ShowMainCount, count);
    }

    private protected override void InitButtons()
    {
        // Without a level the keys keep their last values, which are bare prefixes before the
        // first level.
        if (Level.OrNull() is { } level)
        {
            VZResurrePoint_1_Key = "VZ_ResurrePoint_1_" + level.Name;
            VZResurrePoint_2_Key = "VZ_ResurrePoint_2_" + level.Name;
            VZResurrePoint_3_Key = "VZ_ResurrePoint_3_" + level.Name;
            Log.Info("[ResurrectionPointPlane][Initialized] Init is OK");
        }

        SetButtonHideShow(!LevelsController.IsScoreMode);
        Model.ReportPointButtonsShown();
        // Build does not set BackButton, so it can be null here.
        if (NewbieGuideController.IsInGuideLevel && BackButton != null) BackButton.SceneObject.IsActive = false;
    }

    private protected override void ShowStartPoints()
    {
        ShowOnly(MainPanel);
        if (LevelsController.IsScoreMode) CloseTipsWin();
        else ShowTipsWin(Preferences.GetInt(ShowMainCount, 0) + 1);
    }

    private protected override void OpenMenu()
    {
        if (LevelsController.IsScoreMode) GameController.Instance.ChangeState(GameState.SCORE_PANEL);
        else GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);
    }

    private protected override void Jump()
    {
        base.Jump();
        CharactersBar.Instance?.ChangeStateUI(false);
    }

    private SceneObject AddStartPoint(int index)
    {
        // The label counts from 1, the jump from 0. The 1 beside the heart is fixed text.
        var face = MainPanel!.AddPill($"Crown {index + 1}", 420, 112, Style.Glass);
        face.MakeButton(() => JumpResurrePoint(index));
        var row = face.SceneObject.AddRow(14).SceneObject;
        row.AddIcon(Icon.Crown, 44, Style.Crown);
        row.AddLabel($"crown{index + 1} start", Style.Small, bold: true).Within(230);
        row.AddIcon(Icon.Heart, 36, Style.Heart);
        row.AddLabel("1", Style.Small, bold: true);
        return face.SceneObject;
    }
}
