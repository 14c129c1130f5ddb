namespace Segno.Game;

/// <summary>Keeps one object near another, at once or smoothly on each axis.</summary>
public class ObjectFollower : Component
{
    [Authored] public Transform? target;
    [Authored] public Transform? follower;

    /// <summary>Share of the way that it makes up in a second.</summary>
    [Authored] public Vector3 LerpSpeed = Vector3.One;
    [Authored] public Vector3 offset;

    /// <summary>Stands exactly at its place in every frame.</summary>
    [Authored] public bool StayConst;

    protected override void LateUpdate() => throw new NotImplementedException();
}
