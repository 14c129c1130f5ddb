namespace Segno.Game;

/// <summary>Turns slowly like a top.</summary>
public sealed class Rotation : Spinner
{
    [Authored] public float rotationSpeed = 20;

    private protected override Vector3 Speed => new(0, rotationSpeed, 0);
}
