namespace Segno.Game;

/// <summary>
/// A sledge that carries the line along a path. At some of its points the player has to tap; who taps at the wrong moment, or not at all, is thrown
/// off the slope together with the sledge.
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

    /// <summary>The ways off the slope. Their parent is where the line is when it falls.</summary>
    [Authored] public BezierPath killPathLeft = null!;
    [Authored] public BezierPath killPathRight = null!;
    [Authored] public Transform killPathContainer = null!;

    /// <summary>Seconds by which a tap may miss, and by which it may be missed.</summary>
    [Authored] public float TapTimeOffset = 0.15f;

    /// <summary>The first point that expects a tap, and the one from which on nobody minds.</summary>
    [Authored] public int MinTapPointIndex;
    [Authored] public int MaxTapPointIndex;

    /// <summary>Seconds by which the sledge is ahead of the song on its path.</summary>
    [Authored] public float timeOffset;

    /// <summary>The share of the way to its place that it goes in a second.</summary>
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
        // Thousandths that rounding adds do not count.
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
        bezierCamera.OrNone()?.LookAtLine();
    }

    /// <summary>Off the slope: to the right with every other tap.</summary>
    public void KillHero()
    {
        if (InstantRevivalController.TrySave())
        {
            tapPointIndex = currentPointIndex.Result + 1;
            wrongTapTimeOffset = 0;
            return;
        }

        inputEnabled = false;
        killTimeOffset = wrongTapTimeOffset - ((lvl.OrNone()?.CurrentTime ?? 0) + timeOffset);
        if (GameCharacter.Instance is { } line) killPathContainer.Position = line.GetPosition;
        currentPath = tapPointIndex % 2 == 1 ? killPathRight : killPathLeft;
        currentPath.CalculatePoints();
        bezierCamera.OrNone()?.LookAtLine();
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
        // Nobody is thrown twice.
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
