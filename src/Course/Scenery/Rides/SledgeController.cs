namespace Segno.Game;

/// <summary>
/// A sledge that carries the line along a path. The player must tap at some points of the path. Missing or wrong taps can throw the sledge and the
/// line off the slope.
/// </summary>
public sealed class SledgeController : LineVehicle
{
    private readonly BezierPath.OptionalOut<int> currentPointIndex = new();
    private BezierPath? currentPath;
    private int lastPointIndex;
    private int tapPointIndex;
    private float killTimeOffset;
    private float wrongTapTimeOffset;

    [Authored] public BezierCamera? bezierCamera;
    [Authored] public Transform sledgeContainer = null!;
    [Authored] public BezierPath path = null!;

    /// <summary>
    /// The path on which the sledge leaves the slope to the left. When the sledge is thrown off, <see cref="killPathContainer"/> moves to the line,
    /// together with this path and <see cref="killPathRight"/>.
    /// </summary>
    [Authored] public BezierPath killPathLeft = null!;
    [Authored] public BezierPath killPathRight = null!;
    [Authored] public Transform killPathContainer = null!;

    /// <summary>The largest allowed difference between a tap and the time of its path point, in seconds.</summary>
    [Authored] public float TapTimeOffset = 0.15f;

    /// <summary>
    /// Index of the first path point with a tap. <see cref="MaxTapPointIndex"/> is the index of the last such point. From there on, a missing tap is
    /// harmless.
    /// </summary>
    [Authored] public int MinTapPointIndex;
    [Authored] public int MaxTapPointIndex;

    /// <summary>Seconds that are added to the song time to find the sledge's position on its path.</summary>
    [Authored] public float timeOffset;

    /// <summary>How quickly the sledge follows its path: the rate per second at which the remaining distance shrinks.</summary>
    [Authored] public float sledgeSpeed;

    protected override Transform Vehicle => sledgeContainer;

    private bool IsThrown => currentPath != path;

    public override void Init()
    {
        if (inited) return;
        base.Init();
        LookAhead();
    }

    [SceneCallable]
    public override void Play()
    {
        currentPath = path;
        tapPointIndex = MinTapPointIndex;
        killTimeOffset = 0;
        wrongTapTimeOffset = 0;
        base.Play();
    }

    [SceneCallable]
    public override void Reset()
    {
        if (bezierCamera != null) bezierCamera.camLookAtForceObject = null;
        base.Reset();
        LookAhead();
    }

    public override void InputReceived(float time)
    {
        if (!catched || !inputEnabled || currentPath == null) return;
        var next = currentPointIndex.Result + 1;
        if (next > MaxTapPointIndex || next < tapPointIndex || next >= currentPath.points.Count) return;
        // The small addition allows for rounding errors.
        if (MathF.Abs(time - currentPath.points[next].pointTime) <= TapTimeOffset + 1e-4f)
        {
            tapPointIndex++;
            RunEffects.Instance?.AnswerTap();
        }
        else if (tapPointIndex != MinTapPointIndex)
        {
            KillHero();
        }
    }

    public override void HeroDied()
    {
        if (heroDied) return;
        base.HeroDied();
        bezierCamera.OrNull()?.LookAtLine();
    }

    /// <summary>Throws the sledge off the slope, unless an instant revival prevents this.</summary>
    public void KillHero()
    {
        if (InstantRevivalController.TrySave())
        {
            tapPointIndex = currentPointIndex.Result + 1;
            wrongTapTimeOffset = 0;
            return;
        }

        inputEnabled = false;
        killTimeOffset = wrongTapTimeOffset - ((lvl.OrNull()?.CurrentTime ?? 0) + timeOffset);
        if (GameCharacter.Instance is { } line) killPathContainer.Position = line.GetPosition;
        currentPath = tapPointIndex % 2 == 1 ? killPathRight : killPathLeft;
        currentPath.CalculatePoints();
        bezierCamera.OrNull()?.LookAtLine();
    }

    public void UpdateLookAtVector()
    {
        if (currentPath == null) return;
        var (i, points) = (currentPointIndex.Result, currentPath.points);
        if (i + 1 < points.Count) lookAtPos = points[i + 1].p1;
        else if (i > 0 && i < points.Count) lookAtPos = points[i].p1 + (points[i].p1 - points[i - 1].p1) with { Y = 0 };
    }

    protected override void Update()
    {
        if (!IsRiding || currentPath == null) return;
        sledgeContainer.Position = Approach(sledgeContainer.Position,
            currentPath.GetPositionByTime(lvl!.CurrentTime + timeOffset + killTimeOffset, currentPointIndex), sledgeSpeed);
        if (currentPointIndex.Result != lastPointIndex)
        {
            lastPointIndex = currentPointIndex.Result;
            UpdateLookAtVector();
        }

        Turn(lookAtRotSpeed);
        // Missing taps have no effect after the sledge was thrown off, or once it has reached the last point with a tap.
        if (IsThrown || lastPointIndex >= MaxTapPointIndex) return;
        wrongTapTimeOffset = tapPointIndex < lastPointIndex ? wrongTapTimeOffset + Clock.FrameTime : 0;
        if (wrongTapTimeOffset > TapTimeOffset) KillHero();
    }

    private void LookAhead()
    {
        currentPointIndex.Result = lastPointIndex = 0;
        UpdateLookAtVector();
    }
}
