namespace Segno.Game;

/// <summary>Makes its object follow a path in the level's time, and look ahead or at another path.</summary>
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

    /// <summary>The path to look at. If it is null, the object looks at its own path, `lookAtPathTimeOffset` seconds ahead.</summary>
    [Authored] public BezierPath? lookAtPath;
    [Authored] public float lookAtPathTimeOffset;

    /// <summary>
    /// The object's normal distance in units from the position that it follows. The object moves faster when it is farther away, and slower when it is
    /// closer. 0 keeps its speed constant.
    /// </summary>
    [Authored] public float OptimalDistance;
    [Authored] public bool playMode;
    [Authored] public float timeOffset;
    [Authored] public float goToPathSpeed;

    /// <summary>How quickly the object turns to its target. Larger values are quicker.</summary>
    [Authored] public float lookAtRotSpeed;

    private bool IsRunOver => level.OrNull() is { } song
        && (song.IsRunCompleted || song.IsPlaying && GameCharacter.Instance.OrNull() is { Started: false, IsCarried: false });

    [SceneCallable] public void Play() => playMode = true;

    [SceneCallable] public void Stop() => playMode = false;

    /// <summary>Stops the object and returns it to its start.</summary>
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
        // Do not move the object after a run, when the level's clock returns to 0.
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

    // Places a moving object directly on its path when a run starts from a checkpoint.
    private void JumpBehindCrown(LevelBase started)
    {
        if (level == null || !playMode || started.InitStartPosition.OrNull() is not { SoundtrackTime: > 0 }) return;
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
