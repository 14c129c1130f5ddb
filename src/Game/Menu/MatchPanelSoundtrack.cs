/*
 * Swaps the menu music between the focused level's song and the song of the ComingSoon level as a
 * panel shows and hides. Initialise looks up that song and the panel, and subscribes only if both
 * exist, so the subscribed handlers use ownSoundtrack without a null check. Showing the panel
 * schedules StartMusic a few frames ahead; hiding it cancels that call and gives the music back to
 * the focused level.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Plays the song of the level "coming soon" on a panel. If the game has no such level, the music of the menu continues.</summary>
public sealed class MatchPanelSoundtrack : Component
{
    private const int FramesToStart = 2;

    private LevelSoundtrack? ownSoundtrack;
    private bool initialised;

    /// <summary>Game states in which the song may continue.</summary>
    [Authored] public List<GameState> loadedStates = [GameState.MENU, GameState.MATCH];

    public float CurrentTime => ownSoundtrack.OrNull()?.MenuMusicTime ?? 0;

    private static LevelSoundtrack? FocusedSong => LevelsButtonsController.FocusedLevel.OrNull()?.LevelSoundtrackObject;

    public void Show() => MethodInvoker.Instance.CallAfterFrames(StartMusic, FramesToStart);

    protected override void Awake()
    {
        PluginManager.WhenReady(Initialise);
        EventsSender.Report(ReportedMoment.MenuMusicMade);
    }

    protected override void OnEnable() => GameController.Instance.UIState = GameUIState.LAUNCH;

    protected override void OnDestroy()
    {
        PluginManager.PluginManagerIsReadyEvent -= Initialise;
        MethodInvoker.Instance.RemoveInvokedMethod(StartMusic);
    }

    private void Initialise()
    {
        // A second run would subscribe every handler again, and each show or hide would then act
        // twice.
        if (initialised) return;
        initialised = true;
        ownSoundtrack = LevelsController.INSTANCE.Level(ComingSoon).OrNull()?.LevelSoundtrackObject;
        if (ownSoundtrack == null || SceneObject.Get<UiAnimation>() is not { } panel) return;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(panel.OnShow, Show);
        Listen(panel.OnHide, OnHide);
    }

    private void StartMusic(object[] args)
    {
        FocusedSong.OrNull()?.StopMenuMusic(true, true);
        // A song that is already loaded is only reset. If the ComingSoon level itself has the
        // focus, the line above has just stopped this same song, so it takes the other branch and
        // is started again.
        if (!ReferenceEquals(FocusedSong, ownSoundtrack) && ownSoundtrack!.Loaded) ownSoundtrack.ResetMenuMusic();
        else ownSoundtrack!.LoadAndPlayMenuMusic(ComingSoon);
    }

    private void OnHide()
    {
        // Without this, a panel hidden within the two frames of delay would still start its song,
        // after the focused level has taken over.
        MethodInvoker.Instance.RemoveInvokedMethod(StartMusic);
        if (ownSoundtrack!.Loaded) ownSoundtrack.StopMenuMusic(true, true);
        FocusedSong.OrNull()?.LoadAndPlayMenuMusic(LevelsButtonsController.FocusedLevel!.LevelInAppName);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (!loadedStates.Contains(state)) ownSoundtrack!.StopMenuMusic(true, true);
    }
}
