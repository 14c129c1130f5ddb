namespace Segno.Game;

/// <summary>Goes with the running head on some axes, exactly or smoothly, and at a distance.</summary>
public sealed class fallowObj_New : fallowObj
{
    // Null until the object first appears.
    private Vector3? startPosition;

    /// <summary>Added on every axis, in each frame: on one that is not followed the object wanders off by it.</summary>
    [Authored] public Vector3 offset;

    /// <summary>The share of its way that it makes up in a second on smooth axes.</summary>
    [Authored] public float SmoothSpeed = 1;

    // A smooth axis is also a followed one.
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
