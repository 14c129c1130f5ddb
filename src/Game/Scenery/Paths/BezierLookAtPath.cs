namespace Segno.Game;

/// <summary>Chases the place on a path that belongs to the level's time, and looks ahead.</summary>
[ForLevels]
public sealed class BezierLookAtPath : Component
{
    private LevelBase? level;
    private Quaternion startRotation;
    private Vector3 startPosition;
    private float speedFactor = 1;
    private float lastTime;
    private bool initialized;

    [Authored] public BezierPath path = null!;

    /// <summary>Target; without it, a point further on its own path.</summary>
    [Authored] public BezierPath? lookAtPath;
    [Authored] public float lookAtPathTimeOffset;

    /// <summary>At this distance it runs at its speed, further off faster; 0 keeps the speed.</summary>
    [Authored] public float OptimalDistance;
    [Authored] public bool playMode;
    [Authored] public float timeOffset;
    [Authored] public float goToPathSpeed;

    /// <summary>Share of the turn that it makes in a second.</summary>
    [Authored] public float lookAtRotSpeed;

    private bool IsRunOver => level.OrNone() is { } song
        && (song.IsRunCompleted || song.IsPlaying && GameCharacter.Instance.OrNone() is { Started: false, IsCarried: false });

    [SceneCallable] public void Play() => playMode = true;

    [SceneCallable] public void Stop() => playMode = false;

    /// <summary>Stops it where it began.</summary>
    [SceneCallable]
    public void Reset()
    {
        Initialize();
        playMode = false;
        lastTime = 0;
        Transform.SetPose(startPosition, startRotation);
    }

    protected override void Awake() => Initialize();

    protected override void Start() => Listen(LevelBase.LevelStarted, JumpBehindCrown);

    protected override void Update()
    {
        if (!playMode || level == null) return;
        // The level's clock returns to 0 after a run while the player still sees the object.
        if (IsRunOver && level.CurrentTime < lastTime) return;
        lastTime = level.CurrentTime;
        var currentTime = lastTime + timeOffset;
        var targetPosition = path.GetPositionByTime(currentTime);
        if (OptimalDistance != 0) speedFactor = Vector3.Distance(Transform.Position, targetPosition) / OptimalDistance;
        Transform.Position = Maths.MoveTowards(Transform.Position, targetPosition, Clock.FrameTime * goToPathSpeed * speedFactor);

        var rotation = Transform.Rotation;
        Transform.LookAt(lookAtPath != null ? lookAtPath.GetPositionByTime(currentTime) : path.GetPositionByTime(currentTime + lookAtPathTimeOffset));
        Transform.Rotation = Maths.Lerp(rotation, Transform.Rotation, Clock.FrameTime * lookAtRotSpeed);
    }

    // The way from the start of the path would be long.
    private void JumpBehindCrown(LevelBase started)
    {
        if (level == null || !playMode || started.InitStartPosition.OrNone() is not { SoundtrackTime: > 0 }) return;
        var currentTime = level.CurrentTime + timeOffset;
        Transform.Position = path.GetPositionByTime(currentTime);
        Transform.LookAt(lookAtPath != null ? lookAtPath.GetPositionByTime(currentTime) : path.GetPositionByTime(currentTime + lookAtPathTimeOffset));
    }

    private void Initialize()
    {
        if (initialized) return;
        initialized = true;
        level = LevelsController.FocusedOrCurrentLevel;
        (startRotation, startPosition) = (Transform.Rotation, Transform.Position);
    }
}
