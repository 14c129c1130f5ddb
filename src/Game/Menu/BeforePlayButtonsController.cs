/*
 * Builds the row of buttons shown before a run, decides which of them are visible, and keeps the
 * visible ones centred. Make creates the parts and fills the fields that the other methods use.
 * ShowButtons and HideBtn change the visibility and then call Arrange, which must come last
 * because it counts what is shown. A restart from a checkpoint sets a flag that keeps the help
 * buttons from being hidden. Explain shows a short note above the row, independently of the
 * buttons.
 */
namespace Segno.Game;

/// <summary>The small buttons before a run: hint path, shield, free revives and skins.</summary>
public sealed class BeforePlayButtonsController : Component
{
    /// <summary>
    /// The preference holds 1 once the first appearance has been reported, so the report is sent
    /// only once.
    /// </summary>
    private const string FunnelReportedKey = "isFirstDnufunnelPrepareStartGame";

    private const float SecondsToRead = 3;

    /// <summary>
    /// The pending hiding of the note. Explain cancels it first, otherwise the timer of an earlier
    /// text would hide a newer one too soon.
    /// </summary>
    private DelayedCall? end;
    private bool skinBarOpen;
    /// <summary>
    /// Updated at each level restart. While it is true, HideHelp does nothing.
    /// </summary>
    private bool startedFromCheckpoint;

    [Authored] public UiAnimation? guideButtonAnim;
    [Authored] public UiAnimation? instantReviveButtonAnim;
    [Authored] public UiAnimation? skinButtonAnim;

    /// <summary>The buttons for the hint path and for free revives.</summary>
    [Authored] public OnLevelStartSelect? levelStartSelect;

    /// <summary>
    /// The buttons from left to right. Arrange derives the positions from this order.
    /// </summary>
    [Authored] private SceneObject[] row = [];
    [Authored] private UiAnimation note = null!;
    [Authored] private Text noteText = null!;

    public static BeforePlayButtonsController? Instance => SceneSingleton<BeforePlayButtonsController>.Instance;

    /// <summary>The height of the buttons above the lower edge of the window, in interface units.</summary>
    internal const float Height = 414;

    // Creates the row of buttons, which is visible only before a run.
    internal static void Make(SceneObject parent)
    {
        var root = parent.AddNode("BeforePlayButtons");
        root.RectTransform.Stretch();
        root.Add<BeforePlayButtonsController>(buttons =>
        {
            var shield = root.AddPlace("Shield", InstantRevivalUseButton.Build());
            var skins = root.AddPlace("Skins", CharactersBar.MakeSkinButton());
            var help = root.AddPlace("LevelStart", OnLevelStartSelect.Build());
            help.RectTransform.Stretch();
            // The search includes inactive objects, so a button that is built inactive is still
            // found.
            buttons.instantReviveButtonAnim = shield.Find<UiAnimation>(includeInactive: true);
            buttons.skinButtonAnim = skins.Find<UiAnimation>(includeInactive: true);
            buttons.guideButtonAnim = help.Find<UiAnimation>(includeInactive: true);
            buttons.levelStartSelect = help.Find<OnLevelStartSelect>(includeInactive: true);
            var helps = buttons.levelStartSelect!.Buttons;
            // Puts the shield second, after the first help button, and the skins last. This needs
            // at least one help button, because helps[0] fails on an empty list.
            buttons.row = [helps[0], shield, .. helps[1..], skins];
            buttons.AddNote(root);
        });
        root.Add<UiAnimation>(static animation =>
        {
            animation.ShowGameStates = [GameState.LEVEL_PICK];
            animation.UseGameStateToShowHide = true;
            animation.fadeInOut = true;
            animation.ShowHideDuration = Style.Normal;
        });
        // Add this after the UiAnimation above, because the view takes that animation from the
        // same object.
        root.Add<StartView>(view => view.buttons = root.Get<UiAnimation>()!);
    }

    /// <summary>
    /// Applies only to the buttons that the type covers; the others keep their state. The shield is
    /// shown for every defined type.
    /// </summary>
    public void ShowButtons(bool now, OpenButtonType type)
    {
        // LENGTH stands in when no level is focused, so the hint check still gets a value.
        var level = LevelsButtonsController.FocusedLevelName ?? LevelInAppName.LENGTH;
        if (type is OpenButtonType.All or OpenButtonType.Guide) Switch(guideButtonAnim, CanShowHints(level), now);
        if (Enum.IsDefined(type) && instantReviveButtonAnim != null) instantReviveButtonAnim.Show(now);
        if (type is OpenButtonType.All or OpenButtonType.Skie) Switch(skinButtonAnim, CharactersBar.Instance is { canShowScroller: true }, now);
        // Must follow the Switch call for the hints: CanShowHints can be true in a guide level,
        // and this hides the button again.
        if (HintPathSettingController.Instance is { isGuideLevel: true } && guideButtonAnim != null) guideButtonAnim.HideNow();
        if (type is OpenButtonType.All or OpenButtonType.Guide) levelStartSelect.OrNull()?.ShowThis(true);
        Arrange();
    }

    /// <summary>Shows `text` above the buttons for a few seconds. If `isOn` is false, hides the current text instead.</summary>
    internal void Explain(string text, bool isOn = true)
    {
        end?.Cancel();
        if (!isOn)
        {
            note.Hide();
            return;
        }

        noteText.Content = text;
        note.Show();
        end = After(SecondsToRead, note.Hide);
    }

    /// <summary>
    /// Does not call Arrange, so the buttons keep their places while they disappear.
    /// </summary>
    public void HideButtons(bool now)
    {
        HideHelp(now);
        if (instantReviveButtonAnim != null) instantReviveButtonAnim.Hide(now);
        if (skinButtonAnim != null) skinButtonAnim.Hide(now);
    }

    /// <summary>
    /// Leaves the shield visible, which is why the row is centred again afterwards.
    /// </summary>
    public void HideBtn()
    {
        HideHelp(now: false);
        if (skinButtonAnim != null) skinButtonAnim.Hide();
        Arrange();
    }

    public void HideSkinButton()
    {
        if (skinButtonAnim != null) skinButtonAnim.HideNow();
    }

    public void ClickedSkinButton()
    {
        if (skinBarOpen) HideSkinBar();
        else ShowSkinBar();
    }

    /// <summary>
    /// Hides the row while the skin bar is open; HideSkinBar brings it back at once, without
    /// animation.
    /// </summary>
    public void ShowSkinBar()
    {
        skinBarOpen = true;
        CharactersBar.Instance?.SetScrollerStatus(true);
        HideButtons(false);
    }

    public void HideSkinBar()
    {
        skinBarOpen = false;
        CharactersBar.Instance?.SetScrollerStatus(false);
        ShowButtons(true, OpenButtonType.All);
    }

    protected override void Awake()
    {
        SceneSingleton<BeforePlayButtonsController>.Register(this);
        Listen(LevelBase.LevelRestartInit, OnLevelRestartInit);
        Listen(GameController.Instance.StateChanged, ExplainPoints);
    }

    protected override void OnEnable()
    {
        // Ignore the moment at the start of the game when this object is enabled briefly.
        if (GameController.Instance.CurrentState != GameState.LEVEL_PICK || Preferences.GetInt(FunnelReportedKey, 0) == 1) return;
        EventsSender.Report(ReportedMoment.StartButtonsShown);
        Preferences.SetInt(FunnelReportedKey, 1);
    }

    // Explains score mode to players who have no score in this level yet.
    private void ExplainPoints(GameState state, object[] args)
    {
        if (state != GameState.LEVEL_PICK || !LevelsController.IsScoreMode || ScoreModeController.Instance.GetBestScore(LevelInAppName.LENGTH) > 0) return;
        Explain(Translator.GetValidatedString("Tap exactly at the rings for the most points."));
    }

    private void AddNote(SceneObject root)
    {
        var sheet = root.AddPill("Note", 960, 96, Style.Glass).At(UiKit.Bottom, 0, Height + 112);
        // Taps on the note go through to what lies below it.
        sheet.TakesTouches = false;
        noteText = sheet.SceneObject.AddLabel("").Within(880);
        note = sheet.SceneObject.Add<UiAnimation>(static animation => animation.SetFade(from: new(0, -24), Style.Quick));
    }

    // Hides the help buttons, unless the run continues from a checkpoint.
    private void HideHelp(bool now)
    {
        if (startedFromCheckpoint) return;
        if (guideButtonAnim != null) guideButtonAnim.Hide(now);
        levelStartSelect.OrNull()?.HideThis();
    }

    // Centres the visible buttons.
    private void Arrange()
    {
        const float distance = HelpButton.RowWidth + 17;
        var shown = row.Where(IsShown).ToArray();
        foreach (var (i, button) in shown.Index())
        {
            var place = button.RectTransform;
            // The offsets are symmetric about the middle: three buttons get -1, 0 and 1 times the
            // distance, four get -1.5, -0.5, 0.5 and 1.5.
            var target = new Vector2((i - (shown.Length - 1) / 2f) * distance, Height);
            // A button already at this height has been placed before and slides to its new spot.
            // Otherwise it jumps there, after its anchors are set to the bottom, from which the
            // target is measured.
            if (place.AnchoredPosition.Y == Height) Tween.AnchoredPosition(this, place, target, Style.Quick).SetEase(Style.Landing).SetRealTime();
            else
            {
                place.AnchorMin = UiKit.Bottom;
                place.AnchorMax = UiKit.Bottom;
                place.AnchoredPosition = target;
            }
        }
    }

    /// <summary>
    /// A button directly in the row counts even if the row itself is inactive, but one inside the
    /// help container needs that container to be active. It also needs an active child that is not
    /// hidden by its animation; a child without an animation counts as visible.
    /// </summary>
    private bool IsShown(SceneObject button) =>
        button.IsActive && (button.Parent == SceneObject || button.Parent!.IsActive)
            && button.Children.Any(static part => part.IsActive && part.Get<UiAnimation>() is not { IsShowed: false });

    /// <summary>
    /// Only showing respects `now`; hiding is always immediate. A missing button is ignored.
    /// </summary>
    private static void Switch(UiAnimation? button, bool show, bool now)
    {
        if (button == null) return;
        if (show) button.Show(now);
        else button.HideNow();
    }

    /// <summary>
    /// Score mode, a missing hint controller or an excepted level rules hints out first. After
    /// that, any one of the conditions below is enough.
    /// </summary>
    private static bool CanShowHints(LevelInAppName level)
    {
        if (HintPathSettingController.Instance is not { } hints || LevelsController.IsScoreMode || hints.HaveHintPathLevelException.Contains(level))
            return false;
        return LevelStartHintRescueModel.Instance.IsHintPaid
            || hints.IsDefaultLevel
            || VideoAdManager.Instance.AreAdsOff()
            || hints.isGuideLevel
            || hints.UseHintsPaths;
    }

    /// <summary>
    /// The flag is set before the buttons are shown. The Guide type brings up the help buttons and
    /// the shield but leaves the skin button alone.
    /// </summary>
    private void OnLevelRestartInit(LevelBase level)
    {
        startedFromCheckpoint = level.StartingFromCheckpoint;
        if (startedFromCheckpoint) ShowButtons(true, OpenButtonType.Guide);
    }
}
