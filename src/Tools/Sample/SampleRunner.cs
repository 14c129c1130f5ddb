using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Runs straight ahead until it hits a wall, and turns there.</summary>
public sealed class SampleRunner : Component, IContactListener
{
    public const string WallTag = "Wall";

    [Authored] public float Speed { get; set; } = 7;
    [Authored] public Transform Look { get; set; } = null!;

    private Vector3 way = -Vector3.UnitX;
    private Body body = null!;

    protected override void Awake() => body = SceneObject.Get<Body>()!;

    // The next physics step reports all contacts along the path of `Move`, however long a frame takes.
    protected override void Update() => body.Move(way * Speed * Clock.FrameTime);

    void IContactListener.ContactBegan(Contact contact)
    {
        if (contact.Other.SceneObject.Tag != WallTag) return;
        way = new(way.Z, 0, -way.X);
        Tween.ShakeScale(this, Look, 0.3f, new(0.25f));
    }
}
