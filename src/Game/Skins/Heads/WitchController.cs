namespace Segno.Game;

/// <summary>A witch who leans into the turns, and who has a sound for whatever the line takes, for the end of the course and for her own.</summary>
public sealed class WitchController : Component
{
    private LevelBase? level;
    private int soundIndex;
    private bool started;

    // Frame in which a ride was stopped; -1 before the first one.
    private long stopFrame = -1;

    /// <summary>She leans as far as it lags.</summary>
    [Authored] public DirectRotateHead dirRotHead = null!;
    [Authored] public float rotAngleMultipler = 1;
    [Authored] public Transform witch = null!;
    [Authored] public Transform head = null!;

    /// <summary>Share of the way to her lean, a second.</summary>
    [Authored] public float rotSpeed;
    [Authored] public SoundSource? KillSource;

    /// <summary>Take turns.</summary>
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
        // A dying line is stopped first, in the same frame.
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

    // Sounds that come while the next one still plays stay silent.
    private void OnCollected()
    {
        if (WitchSource.Length == 0 || WitchSource[soundIndex].IsPlaying) return;
        WitchSource[soundIndex].Play();
        soundIndex = (soundIndex + 1) % WitchSource.Length;
    }

    private void OnLevelCompleted(LevelBase level) => PlayOnce(WinSource);
}
