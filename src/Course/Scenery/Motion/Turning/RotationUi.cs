namespace Segno.Game;

/// <summary>Rotates its object about its own z axis.</summary>
public sealed class RotationUi : Spinner
{
    [Authored] public float rotationSpeed = 20;

    private protected override Vector3 Speed => new(0, 0, rotationSpeed);
}
