namespace Segno.Game;

/// <summary>Follows the rotation of its parent with a delay.</summary>
[ForLevels]
public sealed class DirectRotateHead : Component
{
    private Quaternion lastRotation;

    [Authored] public float rotateSpeed = 10;

    /// <summary>The angle in degrees by which this object still has to turn to face like its parent; negative to the left.</summary>
    public float DiffAngle { get; private set; }

    protected override void LateUpdate()
    {
        var target = SceneObject.Parent!.Transform.Rotation;
        lastRotation = lastRotation == default ? target : Maths.Lerp(lastRotation, target, Clock.SmoothFrameTime * rotateSpeed);
        Transform.Rotation = lastRotation;
        DiffAngle = Maths.DeltaAngle(Heading(lastRotation), Heading(target));
    }

    private static float Heading(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        return MathF.Atan2(forward.X, forward.Z) * Maths.Degrees;
    }
}
