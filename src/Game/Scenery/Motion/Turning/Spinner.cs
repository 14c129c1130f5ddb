namespace Segno.Game;

/// <summary>Base of what turns steadily about its own axes.</summary>
[ForLevels]
public abstract class Spinner : Component
{
    /// <summary>Degrees a second about each axis.</summary>
    private protected abstract Vector3 Speed { get; }

    protected override void Update() => Transform.Rotate(Speed * Clock.FrameTime);
}
