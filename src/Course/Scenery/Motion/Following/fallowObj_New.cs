namespace Segno.Game;

/// <summary>Follows the line's head on the selected axes, exactly or smoothly, with an offset.</summary>
public sealed class fallowObj_New : fallowObj
{
    // The initial position; null until `Start` has run.
    private Vector3? startPosition;

    /// <summary>Offset from the head. On an axis that does not follow, the object moves by this offset in every frame of a run.</summary>
    [Authored] public Vector3 offset;

    /// <summary>How quickly smooth axes follow: the rate per second at which the remaining distance shrinks.</summary>
    [Authored] public float SmoothSpeed = 1;

    // Whether the object follows smoothly along the x axis, even if `x` is false. `SmoothY` and `SmoothZ` do the same for the other axes.
    [Authored] public bool SmoothX;
    [Authored] public bool SmoothY;
    [Authored] public bool SmoothZ;
    [Authored] public bool x = true;
    [Authored] public bool y = true;
    [Authored] public bool z = true;

    [SceneCallable]
    public void ResetTransform()
    {
        if (startPosition is { } position) Transform.Position = position;
    }

    protected override void Start() => startPosition = Transform.Position;

    protected override void OnEnable()
    {
        x = x || SmoothX;
        y = y || SmoothY;
        z = z || SmoothZ;
        base.OnEnable();
    }

    protected override void LateUpdate()
    {
        if (target == null || GameCharacter.Instance is not { Started: true }) return;
        var (own, head) = (Transform.Position, target.Position);
        Transform.Position = new(Follow(own.X, head.X, offset.X, x, SmoothX),
            Follow(own.Y, head.Y, offset.Y, y, SmoothY), Follow(own.Z, head.Z, offset.Z, z, SmoothZ));
    }

    private float Follow(float own, float head, float away, bool follows, bool isSmooth) =>
        !follows ? own + away : isSmooth ? Maths.Lerp(own, head + away, SmoothSpeed * Clock.SmoothFrameTime) : head + away;
}
