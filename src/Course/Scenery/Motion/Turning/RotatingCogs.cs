namespace Segno.Game;

/// <summary>Rotates its object about any axis.</summary>
public sealed class RotatingCogs : Spinner
{
    [Authored] public float speedX;
    [Authored] public float speedY;
    [Authored] public float speedZ;

    private protected override Vector3 Speed => new(speedX, speedY, speedZ);
}
