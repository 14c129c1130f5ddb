namespace Segno.Game;

/// <summary>Stretches and rotates an object in wide windows, so that it fills their sides. It keeps its shape in upright windows.</summary>
[ForLevels]
public sealed class Widening : Component
{
    // The ratios of width to height at which the stretching begins and ends.
    private const float Upright = 9f / 16, Wide = 16f / 9;

    private float aspect;

    /// <summary>The scale of the object in wide windows.</summary>
    [Authored] public Vector3 Scale = Vector3.One;

    /// <summary>The rotation of the object in wide windows, in degrees counterclockwise.</summary>
    [Authored] public float Turn;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNull() is not { } camera || camera.Aspect == aspect) return;
        aspect = camera.Aspect;
        var share = Math.Clamp((aspect - Upright) / (Wide - Upright), 0, 1);
        Transform.LocalScale = Vector3.Lerp(Vector3.One, Scale, share);
        Transform.LocalEulerAngles = new(0, 0, share * Turn);
    }
}
