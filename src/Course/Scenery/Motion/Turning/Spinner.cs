namespace Segno.Game;

/// <summary>Base of objects that rotate at a constant speed about their own axes.</summary>
[ForLevels]
public abstract class Spinner : Component
{
    /// <summary>Rotation speed about each axis, in degrees a second.</summary>
    private protected abstract Vector3 Speed { get; }

    protected override void Update() => Transform.Rotate(Speed * Clock.FrameTime);
}
