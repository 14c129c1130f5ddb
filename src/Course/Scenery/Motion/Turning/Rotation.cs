namespace Segno.Game;

/// <summary>Rotates its object about its own y axis, by default at 20 degrees a second.</summary>
[IgnoredMembers("Main")]
public sealed class Rotation : Spinner
{
    [Authored] public float rotationSpeed = 20;

    private protected override Vector3 Speed => new(0, rotationSpeed, 0);
}
