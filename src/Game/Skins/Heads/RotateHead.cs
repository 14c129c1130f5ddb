namespace Segno.Game;

/// <summary>Rolls over the ground like a ball.</summary>
public sealed class RotateHead : Component
{
    private Vector3 lastPos;

    /// <summary>How quickly the head rotates while it rolls. Larger values are quicker.</summary>
    [Authored] public float rotateSpeed = 1;

    protected override void OnEnable() => lastPos = Transform.Position;

    protected override void Update()
    {
        var delta = (Transform.Position - lastPos) * (Clock.SmoothFrameTime * rotateSpeed);
        lastPos = Transform.Position;
        if (delta != Vector3.Zero) Transform.Rotate(new(delta.Z, 0, -delta.X), inWorld: true);
    }
}
