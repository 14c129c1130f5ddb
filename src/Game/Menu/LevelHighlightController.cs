/*
 * Presents a level in a routine that waits for a tap. `Start` waits until the menu is initialised;
 * `Init` then chooses the level and either destroys the object or waits for the MENU state.
 * `HighlightLevelCor` focuses the level, moves its neighbours aside and hides other panels; after
 * the tap, `GiveBack` and the reversed tweens restore the menu. `levelToHighlightOnUpdate` holds
 * the pending level, and ComingSoon stands for none.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Presents a new level once, when the menu opens. If there is no new level, this component destroys its object.</summary>
public sealed partial class LevelHighlightController : Component
{
    private const string LevelHighlightIsShowedKey = "LevelHighlightIsShowed";
    private const int FramesToMenu = 3;
    private const float WayAside = 2222;
    private const float MoveSeconds = 0.55f;
    private const float MinSeconds = 0.5f;

    private readonly List<Tween> tweeners = [];
    private List<LevelPreviewButton> levelButtons = [];
    private List<LevelHighlightHider> hiders = [];
    private LevelInAppName levelToHighlightOnUpdate = ComingSoon;
    private bool isClicked;

    [Authored] public TextTranslator? titleTextTranslator;
    [Authored] public ParticlesController? auraParticles;

    /// <summary>Objects that are visible only while the level is presented.</summary>
    [Authored] public List<UiAnimation> uiAnims = [];
    [Authored] public Signal onShowEndEvent { get; set; } = new();

    public static LevelHighlightController? Instance => SceneSingleton<LevelHighlightController>.Instance;

    public bool IsShowed { get; private set; }

    private bool HasLevel => levelToHighlightOnUpdate is not (ComingSoon or ScoreMode);

    public static string DataKey(LevelInAppName level) => $"{LevelHighlightIsShowedKey}_{level}";

    /// <summary>Presents the new level. Returns false if there is none, or if it was presented already.</summary>
    public bool TryHighlightLevel()
    {
        if (!HasLevel) return false;
        HighlightLevel(levelToHighlightOnUpdate);
        return true;
    }

    /// <summary>
    /// Gives -1 for an unknown level, and also before `HighlightLevelCor` has filled the list of
    /// buttons.
    /// </summary>
    public int LevelIndex(LevelInAppName level) => levelButtons.FindIndex(button => button.Level.OrNull()?.LevelInAppName == level);

    public void HighlightLevel(LevelInAppName level) => Run(HighlightLevelCor(level));

    [SceneCallable] public void Clicked() => isClicked = true;

    public void MarkAllLikeShowed()
    {
        // Sets the flag of the pending level alone, and must run before `HighlightLevelCor` resets
        // that level.
        if (HasLevel) PlayerDataStore.Instance.SetBool(DataKey(levelToHighlightOnUpdate), true);
    }

    /// <summary>Ends the presentation, restores the menu and destroys this object.</summary>
    public void Kill()
    {
        foreach (var tween in tweeners)
        {
            // Rewind first, so that the neighbours return to their places even if the presentation
            // is cut short.
            tween.Rewind();
            tween.Kill();
        }

        tweeners.Clear();
        // After a normal end `GiveBack` has already cleared `IsShowed`, so the menu is not
        // restored twice.
        if (IsShowed) GiveBack();
        SceneObject.Destroy();
    }

    protected override void Start()
    {
        SceneSingleton<LevelHighlightController>.Register(this);
        if (auraParticles != null) auraParticles.StopParticles(clear: true);
        if (MainPanel.Instance is { } menu) Listen(menu.initDoneEvent, Init);
    }

    private void Init()
    {
        var activity = ActivityController.Instance;
        if (activity.getBounceDialogType() == BoundleDialogType.NEW_LEVEL_DIALOG) levelToHighlightOnUpdate = activity.getBoundleLevelName();
        // This check comes second, so a special level replaces the one from the activity.
        if (SpecialEventsController.Instance.SpecialLevelsToUnlock?.FirstOrDefault(static entry => entry.showPopupOnMenu) is { } special)
        {
            levelToHighlightOnUpdate = special.level;
            if (special.customTitleKey.Length > 0) titleTextTranslator.OrNull()?.SetKey(special.customTitleKey);
        }

        // For a new player all levels are new, so none is presented.
        if (GameController.Instance.IsFirstLaunch) MarkAllLikeShowed();
        // On a first launch the flag has just been set, so this test ends the component.
        if (!HasLevel || PlayerDataStore.Instance.GetBool(DataKey(levelToHighlightOnUpdate), false))
        {
            Kill();
            return;
        }

        Listen(GameController.Instance.StateChanged, GameStateChanged);
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        // Once a presentation has started, no level is pending. Entering the menu again therefore
        // destroys this object, even while the level is still shown.
        if (state == GameState.MENU && !TryHighlightLevel()) Kill();
    }

    private IEnumerator HighlightLevelCor(LevelInAppName level)
    {
        IsShowed = true;
        // The flag is stored before anything is visible, so an interrupted presentation is not
        // repeated.
        PlayerDataStore.Instance.SetBool(DataKey(level), true);
        levelToHighlightOnUpdate = ComingSoon;
        for (var i = 0; i < FramesToMenu; i++) yield return Wait.NextFrame;
        levelButtons = MainPanel.Instance?.levelButtonContainer.FindAll<LevelPreviewButton>(includeInactive: true) ?? [];
        var index = LevelIndex(level);
        if (index < 0 || MainPanel.Instance is not { } menu)
        {
            Kill();
            yield break;
        }

        menu.ShowLevel(level, true);
        menu.SetSliderState(false);
        PushAside(index - 1, -WayAside);
        PushAside(index + 1, WayAside);
        yield return Wait.NextFrame;
        // Only panels that are visible now are collected. `GiveBack` thus does not open a panel
        // that was already hidden.
        hiders = World.FindAll<LevelHighlightHider>().FindAll(static hider => hider.CanAddHider);
        foreach (var hider in hiders) hider.HideNow();
        if (auraParticles != null) auraParticles.PlayParticles();
        foreach (var part in uiAnims) part.Show();

        yield return Wait.Seconds(MinSeconds);
        // Discard taps from the first half second, so that an accidental tap does not end the
        // presentation.
        isClicked = false;
        yield return Wait.Until(() => isClicked);
        GiveBack();
        foreach (var tween in tweeners) tween.PlayBackwards();
        // Wait as long as the tweens run, because `Kill` rewinds them and would make the
        // neighbours jump.
        yield return Wait.Seconds(MoveSeconds);
        onShowEndEvent.Raise();
        // A premium level leads straight to its unlock screen. For others, wait until the
        // remaining particles are gone, because `Kill` destroys them.
        if (LevelsController.INSTANCE.IsPremiumLevel(level)) GameController.Instance.ChangeState(GameState.LEVEL_UNLOCK);
        else yield return Wait.Until(() => auraParticles.OrNull() is not { IsPlaying: true });
        Kill();
    }

    private void PushAside(int index, float way)
    {
        // The first and last level lack a neighbour on one side; index -1, for example, gives null
        // and is skipped.
        if (levelButtons.ElementAtOrDefault(index).OrNull()?.previewParent.OrNull() is not { } preview) return;
        tweeners.Add(Tween.AnchoredPosition(this, preview.RectTransform, new(way, 0), MoveSeconds, Axes.X).SetEase(Ease.InBack).SetRealTime());
    }

    private void GiveBack()
    {
        IsShowed = false;
        foreach (var hider in hiders) hider.Show();
        hiders.Clear();
        if (auraParticles != null) auraParticles.StopParticles(clear: false);
        foreach (var part in uiAnims) part.Hide();
        MainPanel.Instance?.SetSliderState(true);
    }
}
