namespace Segno.Game;

/// <summary>Keeps one object near another, exactly or smoothly on each axis.</summary>
[ForLevels]
public class ObjectFollower : Component
{
    [Authored] public Transform? target;
    [Authored] public Transform? follower;

    /// <summary>How fast it makes up the way on each axis: the share in a second.</summary>
    [Authored] public Vector3 LerpSpeed = Vector3.One;

    /// <summary>Where it belongs, seen from the target.</summary>
    [Authored] public Vector3 offset;

    /// <summary>Stands exactly at its place in every frame.</summary>
    [Authored] public bool StayConst;

    protected override void LateUpdate() => Follow(StayConst ? Vector3.One : Vector3.Clamp(LerpSpeed * Clock.SmoothFrameTime, Vector3.Zero, Vector3.One));

    /// <summary>All the way at once.</summary>
    private protected void Arrive() => Follow(Vector3.One);

    private void Follow(Vector3 share)
    {
        if (target != null && follower != null) follower.Translate((target.Position + offset - follower.Position) * share);
    }
}
