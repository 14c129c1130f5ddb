namespace Segno.Game;

/// <summary>Keeps one object near another. Each axis follows exactly or smoothly.</summary>
[ForLevels]
public class ObjectFollower : Component
{
    [Authored] public Transform? target;
    [Authored] public Transform? follower;

    /// <summary>How quickly each axis follows: the rate per second at which the remaining distance shrinks.</summary>
    [Authored] public Vector3 LerpSpeed = Vector3.One;

    /// <summary>Position relative to the target.</summary>
    [Authored] public Vector3 offset;

    /// <summary>Whether the object is exactly at its position in every frame.</summary>
    [Authored] public bool StayConst;

    protected override void LateUpdate() => Follow(StayConst ? Vector3.One : Vector3.Clamp(LerpSpeed * Clock.SmoothFrameTime, Vector3.Zero, Vector3.One));

    /// <summary>Moves to the target position immediately.</summary>
    private protected void Arrive() => Follow(Vector3.One);

    private void Follow(Vector3 share)
    {
        if (target != null && follower != null) follower.Translate((target.Position + offset - follower.Position) * share);
    }
}
