namespace Segno.Game;

/// <summary>Rotates its object about its own y axis.</summary>
public sealed class SimpleRotate : Spinner
{
    [Authored] public float DegPerSec = 90;

    private protected override Vector3 Speed => new(0, DegPerSec, 0);
}
