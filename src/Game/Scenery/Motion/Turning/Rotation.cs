namespace Segno.Game;

/// <summary>Rotates its object slowly about the vertical axis.</summary>
public sealed class Rotation : Spinner
{
    [Authored] public float rotationSpeed = 20;

    private protected override Vector3 Speed => new(0, rotationSpeed, 0);
}
