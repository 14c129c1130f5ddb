namespace Segno.Game;

/// <summary>Makes `follower` follow `target`. `follower` must not be rotated.</summary>
[ForLevels]
public class ObjectFollower : Component
{
    [Authored] public Transform? target;
    [Authored] public Transform? follower;

    /// <summary>How quickly each axis follows: the rate per second at which the remaining distance shrinks.</summary>
    [Authored] public Vector3 LerpSpeed = Vector3.One;

    /// <summary>Position relative to the target.</summary>
    [Authored] public Vector3 offset;

    /// <summary>Whether the object follows without delay. `LerpSpeed` then has no effect.</summary>
    [Authored] public bool StayConst;

    protected override void LateUpdate() => Follow(StayConst ? Vector3.One : Vector3.Clamp(LerpSpeed * Clock.SmoothFrameTime, Vector3.Zero, Vector3.One));

    /// <summary>Moves the object to its position near the target immediately.</summary>
    private protected void Arrive() => Follow(Vector3.One);

    private void Follow(Vector3 share)
    {
        if (target != null && follower != null) follower.Translate((target.Position + offset - follower.Position) * share);
    }
}
