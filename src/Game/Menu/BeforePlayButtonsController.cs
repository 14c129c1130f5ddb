namespace Segno.Game;

/// <summary>The small buttons before a run: hints, instant revive, skins.</summary>
public sealed class BeforePlayButtonsController : Component
{
    private const string FunnelReportedKey = "isFirstDnufunnelPrepareStartGame";

    private bool skinBarOpen;
    private bool startedFromCheckpoint;

    [Authored] public UiAnimation? guideButtonAnim;
    [Authored] public UiAnimation? instantReviveButtonAnim;
    [Authored] public UiAnimation? skinButtonAnim;

    public static BeforePlayButtonsController? Instance => SceneSingleton<BeforePlayButtonsController>.Instance;

    // In one row above the foot of the window, around the place where one taps to play.
    internal static void Make(SceneObject parent)
    {
        const float distance = 160;
        var row = parent.AddNode("BeforePlayButtons");
        row.RectTransform.Place(UiKit.Bottom, new(0, 310), default);
        row.Add<BeforePlayButtonsController>(buttons =>
        {
            buttons.guideButtonAnim = AddPlace(-2 * distance, "HintPath");
            AddPlace(-distance, "FreeRevives");
            buttons.instantReviveButtonAnim = AddPlace(distance, "Shield");
            buttons.skinButtonAnim = AddPlace(2 * distance, "Skins");
        });

        UiAnimation? AddPlace(float x, string name)
        {
            var place = row.AddHolder("BeforeRun/" + name);
            place.RectTransform.AnchoredPosition = new(x, 0);
            return place.Find<UiAnimation>(includeInactive: true);
        }
    }

    public void ShowButtons(bool now, OpenButtonType type)
    {
        var level = LevelsButtonsController.FocusedLevel.OrNone()?.LevelInAppName ?? LevelInAppName.LENGTH;
        if (type is OpenButtonType.All or OpenButtonType.Guide) Switch(guideButtonAnim, CanShowHints(level), now);
        if (Enum.IsDefined(type) && instantReviveButtonAnim != null) instantReviveButtonAnim.Show(now);
        if (type is OpenButtonType.All or OpenButtonType.Skie) Switch(skinButtonAnim, CharactersBar.Instance is { canShowScroller: true }, now);
        if (HintPathSettingController.Instance.isGuideLevel && guideButtonAnim != null) guideButtonAnim.HideNow();
    }

    public void HideButtons(bool now)
    {
        // A run that goes on from a mark keeps its hints in reach.
        if (!startedFromCheckpoint && guideButtonAnim != null) guideButtonAnim.Hide(now);
        if (instantReviveButtonAnim != null) instantReviveButtonAnim.Hide(now);
        if (skinButtonAnim != null) skinButtonAnim.Hide(now);
    }

    public void HideBtn()
    {
        if (!startedFromCheckpoint && guideButtonAnim != null) guideButtonAnim.Hide();
        if (skinButtonAnim != null) skinButtonAnim.Hide();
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
    }

    protected override void OnEnable()
    {
        if (Preferences.GetInt(FunnelReportedKey, 0) == 1) return;
        EventsSender.EventDnufunnelReport(1, 3, 0);
        Preferences.SetInt(FunnelReportedKey, 1);
    }

    private static void Switch(UiAnimation? button, bool show, bool now)
    {
        if (button == null) return;
        if (show) button.Show(now);
        else button.HideNow();
    }

    private static bool CanShowHints(LevelInAppName level)
    {
        var (hints, offers) = (HintPathSettingController.Instance, LevelStartHintRescueModel.Instance);
        if (LevelsController.INSTANCE.getGameMode() != GameMode.GameMode_Normal || hints.HaveHintPathLevelException.Contains(level)) return false;
        return offers.LoadHintCount() != 0
            || level != LevelInAppName.LENGTH && offers.LoadHintLevel() == level
            || hints.IsDefaultLevel
            || VideoAdManager.Instance.AreAdsOff()
            || hints.isGuideLevel
            || hints.UseHintsPaths;
    }

    private void OnLevelRestartInit(LevelBase level)
    {
        startedFromCheckpoint = level.StartingFromCheckpoint;
        if (startedFromCheckpoint) ShowButtons(true, OpenButtonType.Guide);
    }
}
