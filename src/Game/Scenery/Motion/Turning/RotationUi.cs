namespace Segno.Game;

/// <summary>Turns like a wheel that the player looks at.</summary>
public sealed class RotationUi : Spinner
{
    [Authored] public float rotationSpeed = 20;

    private protected override Vector3 Speed => new(0, 0, rotationSpeed);
}
