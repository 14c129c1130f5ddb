using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Determines the delay in seconds that keeps the line in time with the song that the player hears. The delay is measured automatically or set by the player.
/// It can be negative.
/// </summary>
public sealed class AudioCalibration : Component
{
    internal const string AutoAdjustmentKey = "VZ_AutoAdjustment";
    internal const string CustomOffsetKey = "VZ_CustomOffset";
    private const int DefaultFrequency = 15;
    private const float MaxOffsetInRace = 0.1f;

    private int musicTimeFrequency = DefaultFrequency;
    private bool autoAdjustment;
    private float customOffset;

    private LevelSoundtrack? levelSoundtrack;
    private float initialOffset;
    private long startFrame;
    private float time;
    private float measured;

    /// <summary>Raised when the page with these settings must be updated, for example after a change of the language.</summary>
    public static Signal refreshSynchroAjustUI = new();

    public static AudioCalibration? Instance => SceneSingleton<AudioCalibration>.Instance;

    /// <summary>The delay that the line should have now, in seconds; 0 outside runs and during a pause.</summary>
    public static float RealTimeLatency => Instance is { } calibration && calibration.levelSoundtrack != null
        ? calibration.autoAdjustment ? calibration.measured : PlayerLatency
        : 0;

    /// <summary>The delay of the line that follows from the player's setting, in seconds; 0 with automatic adjustment.</summary>
    public static float PlayerLatency => Instance is { autoAdjustment: false } calibration ? -calibration.OffsetInLevel : 0;

    /// <summary>The number of frames between two readings of the song's position.</summary>
    public static int MusicTimeFrequency => Instance?.musicTimeFrequency ?? DefaultFrequency;

    /// <summary>The last screen from which the page with these settings can be opened.</summary>
    internal GameState OpenedFrom { get; private set; } = GameState.LAUNCH;

    public bool AutoAdjustment => autoAdjustment;

    /// <summary>How much earlier the player wants to see the line, in seconds from -1 to 1. Negative values make the line later.</summary>
    public float CustomOffset => customOffset;

    /// <summary>Starts to measure the delay of the song when a run starts or continues. `initialTime` is the song time in seconds.</summary>
    public void StartRealTimeCalibration(LevelSoundtrack soundtrack, float initialTime)
    {
        levelSoundtrack = soundtrack;
        measured = 0;
        GoOnFrom(initialTime);
    }

    /// <summary>Continues the measurement after a jump to `songTime`, in seconds. The delay measured so far is kept.</summary>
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

    protected override void Awake()
    {
        autoAdjustment = Preferences.GetInt(AutoAdjustmentKey, 1) == 1;
        customOffset = Hold(Preferences.GetFloat(CustomOffsetKey));
        GameSettings.Instance.WhenReady(ReadFrequency);
        Listen(Translator.LanguageChanged, _ => refreshSynchroAjustUI.Raise());
        Listen(GameController.Instance.StateChanged, GameStateChanged);
        refreshSynchroAjustUI.Raise();
    }

    protected override void Update()
    {
        if (levelSoundtrack == null) return;
        // Count only the frames after the one in which the measurement started.
        if (Clock.FrameCount > startFrame) time += Clock.FrameTime;
        if (!autoAdjustment || !levelSoundtrack.updateSynchro) return;
        levelSoundtrack.updateSynchro = false;
        var late = time / levelSoundtrack.LevelSpeed - (levelSoundtrack.CurrentTime - initialOffset);
        // Remove whole lengths of the song from the difference, in case the song has started again at 0.
        if (levelSoundtrack.Duration is > 0 and var length) measured = MathF.IEEERemainder(late, length);
    }

    private static float Hold(float offset) => float.IsFinite(offset) ? Math.Clamp(offset, -1, 1) : 0;

    private float OffsetInLevel =>
        LevelsController.Focus.OrNull() is { LevelInAppName: LevelInAppName.Race }
            ? Math.Clamp(customOffset, -MaxOffsetInRace, MaxOffsetInRace)
            : customOffset;

    private void ReadFrequency()
    {
        var text = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.MusicTimeFrequency, "");
        musicTimeFrequency = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var frames) && frames > 0 ? frames : DefaultFrequency;
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.MENU or GameState.PAUSE or GameState.GAME_OVER or GameState.SCORE_PANEL) OpenedFrom = state;
    }
}
