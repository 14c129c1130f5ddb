namespace Segno.Game;

/// <summary>A witch who leans into the turns. She has sounds for collected items, for the end of the course and for her death.</summary>
[ForLevels]
[IgnoredMembers("BackgroundTouched", "BackgroundLeaved", "DirectionChanged")]
public sealed class WitchController : Component
{
    private LevelBase? level;
    private int soundIndex;
    private bool started;

    // The frame in which the last ride stopped; -1 before the first stop.
    private long stopFrame = -1;

    /// <summary>The farther this object lags behind a turn, the more the witch leans.</summary>
    [Authored] public DirectRotateHead dirRotHead = null!;
    [Authored] public float rotAngleMultipler = 1;
    [Authored] public Transform witch = null!;
    [Authored] public Transform head = null!;

    /// <summary>How fast the witch leans: a higher value brings her to the angle sooner.</summary>
    [Authored] public float rotSpeed;
    [Authored] public SoundSource? KillSource;

    /// <summary>The sounds for collected items, played in turn.</summary>
    [Authored] public SoundSource[] WitchSource = [];
    [Authored] public SoundSource? WinSource;

    [SceneCallable]
    public void Play()
    {
        Follow(LevelsController.FocusedOrCurrentLevel);
        started = true;
    }

    [SceneCallable]
    public void Stop()
    {
        Follow(null);
        if (started) stopFrame = Clock.FrameCount;
        started = false;
    }

    [SceneCallable]
    public void Reset()
    {
        Stop();
        witch.LocalEulerAngles = head.LocalEulerAngles = Vector3.Zero;
    }

    [SceneCallable]
    public void Kill()
    {
        // Also accept a stop in this frame, because a dying line stops first, so `started` is already false.
        if (started || stopFrame == Clock.FrameCount) PlayOnce(KillSource);
    }

    protected override void Awake() => Reset();

    protected override void Update()
    {
        var target = started ? dirRotHead.DiffAngle * rotAngleMultipler : 0;
        var angles = witch.LocalEulerAngles;
        witch.LocalEulerAngles = angles with { X = Maths.LerpAngle(angles.X, target, Clock.FrameTime * rotSpeed) };
    }

    protected override void OnDisable() => Follow(null);

    private static void PlayOnce(SoundSource? source)
    {
        if (source != null && !source.IsPlaying) source.Play();
    }

    private void Follow(LevelBase? next)
    {
        if (level != null)
        {
            level.OnDiamontCollected -= OnCollected;
            level.OnStarCollected -= OnCollected;
            LevelBase.LevelReached100Event -= OnLevelCompleted;
        }

        level = next;
        if (level == null) return;
        level.OnDiamontCollected += OnCollected;
        level.OnStarCollected += OnCollected;
        LevelBase.LevelReached100Event += OnLevelCompleted;
    }

    // Plays the next sound, unless that sound is still playing.
    private void OnCollected()
    {
        if (WitchSource.Length == 0 || WitchSource[soundIndex].IsPlaying) return;
        WitchSource[soundIndex].Play();
        soundIndex = (soundIndex + 1) % WitchSource.Length;
    }

    private void OnLevelCompleted(LevelBase level) => PlayOnce(WinSource);
}
