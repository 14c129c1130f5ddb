namespace Segno.Game;

/// <summary>When triggered, moves its object along a path by the level's time. The object turns gradually towards the next point.</summary>
public sealed class ScissorsController : TimeAnimator
{
    private const float Arrived = 0.1f;

    // If the object starts late, it turns at once by this share of the angle to its target.
    private const float CaughtUp = 0.9f;

    private readonly BezierPath.OptionalOut<int> segmentIndex = new();
    private int lastSegmentIndex;
    private LevelBase? level;
    private Vector3 startPosition;
    private Quaternion startRotation;
    private Vector3 lookTarget;
    private Vector3 endPoint;
    private bool initialized;

    /// <summary>The path; it must not be empty.</summary>
    [Authored] public BezierPath path = null!;

    /// <summary>Seconds by which the object is ahead of the level's time.</summary>
    [Authored] public float timeOffset;

    /// <summary>How quickly the object turns to its target. Larger values are quicker.</summary>
    [Authored] public float lookAtRotSpeed;

    public bool playMode { get; private set; }

    [SceneCallable] public void Play() => playMode = IsEnabled = true;

    [SceneCallable]
    public void Reset()
    {
        playMode = IsEnabled = false;
        Initialize();
        Transform.SetPose(startPosition, startRotation);
        segmentIndex.Result = lastSegmentIndex = 0;
        UpdateLookTarget();
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Reset();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        if (initTrigger) MoveAlongPath(TriggerTime + TriggeredTimeDelay, CaughtUp);
    }

    protected override void Awake() => Initialize();

    protected override void Update()
    {
        if (playMode && level != null) MoveAlongPath(level.CurrentTime, Clock.FrameTime * lookAtRotSpeed);
    }

    private void Initialize()
    {
        if (initialized) return;
        (startPosition, startRotation) = (Transform.Position, Transform.Rotation);
        endPoint = path.points[^1].p1;
        UpdateLookTarget();
        level = LevelsController.FocusedOrCurrentLevel;
        if (level == null)
        {
            IsEnabled = false;
            return;
        }

        initialized = true;
        Listen(OnTriggered, Play);
    }

    // Sets the position that the object looks at: usually the next point of the path.
    private void UpdateLookTarget()
    {
        var (i, points) = (segmentIndex.Result, path.points);
        if (i + 1 < points.Count) lookTarget = points[i + 1].p1;
        else if (i > 0 && i < points.Count) lookTarget = points[i].p1 + (points[i].p1 - points[i - 1].p1) with { Y = 0 };
    }

    private void MoveAlongPath(float time, float blend)
    {
        Transform.Position = path.GetPositionByTime(time + timeOffset, segmentIndex);
        if (segmentIndex.Result != lastSegmentIndex)
        {
            lastSegmentIndex = segmentIndex.Result;
            UpdateLookTarget();
        }

        var before = Transform.Rotation;
        Transform.LookAt(lookTarget);
        Transform.Rotation = Maths.Lerp(before, Transform.Rotation, Math.Clamp(blend, 0, 1));
        if (Vector3.Distance(Transform.Position, endPoint) < Arrived) playMode = IsEnabled = false;
    }
}
