using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Tells by how many seconds the line and the level clock stay behind the frames. With automatic adjustment that is the measured latency of the
/// song, and otherwise the player's own offset. The sound device has a clock of its own: where that is fast, the latency falls below 0.
/// </summary>
public sealed class AudioCalibration : Component
{
    internal const string AutoAdjustmentKey = "VZ_AutoAdjustment";
    internal const string CustomOffsetKey = "VZ_CustomOffset";
    private const int UsualFrequency = 15;
    private const float LargestOffsetInRace = 0.1f;

    private int musicTimeFrequency = UsualFrequency;
    private bool autoAdjustment;
    private float customOffset;
    private GameState currentState = GameState.LAUNCH;

    private LevelSoundtrack? levelSoundtrack;
    private float initialOffset;
    private long startFrame;
    private float time;
    private float measured;

    /// <summary>The stored settings may have changed, or their texts.</summary>
    public static Signal refreshSynchroAjustUI = new();

    public static AudioCalibration? Instance => SceneSingleton<AudioCalibration>.Instance;

    /// <summary>Seconds; 0 outside runs.</summary>
    public static float RealTimeLatency => Instance is { } calibration && calibration.levelSoundtrack != null
        ? calibration.autoAdjustment ? calibration.measured : PlayerLatency
        : 0;

    /// <summary>The latency that the player has set, 0 with automatic adjustment.</summary>
    public static float PlayerLatency => Instance is { autoAdjustment: false } calibration ? -calibration.OffsetInLevel : 0;

    /// <summary>Frames from one look at the song's position to the next.</summary>
    public static int MusicTimeFrequency => Instance?.musicTimeFrequency ?? UsualFrequency;

    public bool AutoAdjustment => autoAdjustment;

    /// <summary>Seconds by which the player wants to see the line earlier, -1 to 1.</summary>
    public float CustomOffset => customOffset;

    /// <summary>A run begins or goes on at a place in the song.</summary>
    public void StartRealTimeCalibration(LevelSoundtrack soundtrack, float initialTime)
    {
        levelSoundtrack = soundtrack;
        measured = 0;
        GoOnFrom(initialTime);
    }

    /// <summary>The song has moved to another place, from which it is heard as late as before.</summary>
    public void GoOnFrom(float songTime)
    {
        initialOffset = songTime;
        startFrame = Clock.FrameCount;
        time = 0;
    }

    public void StopRealTimeCalibration() => levelSoundtrack = null;

    public void SwitchAutoAdjustment()
    {
        autoAdjustment = !autoAdjustment;
        Preferences.SetInt(AutoAdjustmentKey, autoAdjustment ? 1 : 0);
        refreshSynchroAjustUI.Raise();
    }

    public void ChangeCustomOffset(float change) => SetCustomOffset(customOffset + change);

    public void SetCustomOffset(float targetOffset)
    {
        customOffset = Hold(targetOffset);
        Preferences.SetFloat(CustomOffsetKey, customOffset);
        refreshSynchroAjustUI.Raise();
    }

    /// <summary>Leaves the screen of these settings for a run: the one that was left, the last one or the one that the menu shows.</summary>
    public void PlayFromSyncPanel()
    {
        switch (currentState)
        {
            case GameState.MENU or GameState.SCORE_PANEL:
                MainPanel.Instance?.CurrentLevelButton.OrNone()?.Clicked();
                break;
            case GameState.GAME_OVER:
                RepeatBtnController.Instance?.RepeatButton.OrNone()?.Click();
                break;
            default:
                GameController.Instance.ChangeState(currentState);
                break;
        }
    }

    protected override void Awake()
    {
        autoAdjustment = Preferences.GetInt(AutoAdjustmentKey, 1) == 1;
        customOffset = Hold(Preferences.GetFloat(CustomOffsetKey));
        PluginManager.WhenReady(ReadFrequency);
        Listen(Translator.LanguageChanged, _ => refreshSynchroAjustUI.Raise());
        Listen(GameController.Instance.StateChanged, GameStateChanged);
        refreshSynchroAjustUI.Raise();
    }

    protected override void Update()
    {
        if (levelSoundtrack == null) return;
        // The frame in which the run began had passed before.
        if (Clock.FrameCount > startFrame) time += Clock.FrameTime;
        if (!autoAdjustment || !levelSoundtrack.updateSynchro) return;
        levelSoundtrack.updateSynchro = false;
        var late = time / levelSoundtrack.LevelSpeed - (levelSoundtrack.CurrentTime - initialOffset);
        // The position of a looped song starts again at 0.
        if (levelSoundtrack.Duration is > 0 and var length) measured = MathF.IEEERemainder(late, length);
    }

    private static float Hold(float offset) => float.IsFinite(offset) ? Math.Clamp(offset, -1, 1) : 0;

    private float OffsetInLevel =>
        LevelsButtonsController.FocusedLevel.OrNone() is { LevelInAppName: LevelInAppName.Race }
            ? Math.Clamp(customOffset, -LargestOffsetInRace, LargestOffsetInRace)
            : customOffset;

    private void ReadFrequency()
    {
        var text = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.MusicTimeFrequency, "");
        musicTimeFrequency = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var frames) && frames > 0 ? frames : UsualFrequency;
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.MENU or GameState.PAUSE or GameState.GAME_OVER or GameState.SCORE_PANEL) currentState = state;
    }
}
