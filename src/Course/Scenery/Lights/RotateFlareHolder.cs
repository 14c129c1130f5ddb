namespace Segno.Game;

/// <summary>Rotates its object, and the lights on it, endlessly about all three axes.</summary>
[ForLevels]
public sealed class RotateFlareHolder : Component
{
    protected override void Update()
    {
        Transform.Rotate(new(0, -60 * Clock.FrameTime, 0));
        Transform.Rotate(new(-30 * Clock.FrameTime, 0, 0));
        Transform.Rotate(new(0, 0, -12 * Clock.FrameTime));
    }
}
