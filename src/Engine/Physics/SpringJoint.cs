using System.Numerics;

namespace Segno.Engine;

/// <summary>Pulls the body on its object towards an anchor. Whatever the anchor rides on feels nothing of it.</summary>
[ForLevels]
public sealed class SpringJoint : Component
{
    private Body? body;

    /// <summary>The object that the anchor belongs to; without one it stands in the world.</summary>
    [Authored] public Transform? ConnectedTo { get; set; }

    /// <summary>Where the body would come to rest, in the space of what the anchor belongs to.</summary>
    [Authored] public Vector3 ConnectedAnchor { get; set; }

    /// <summary>Force for each unit of distance.</summary>
    [Authored] public float Strength { get; set; } = 100;

    /// <summary>Force against each unit a second: the more of it, the sooner the swinging ends.</summary>
    [Authored] public float Damping { get; set; } = 4;

    protected override void PhysicsStep()
    {
        if (body == null) body = SceneObject.Get<Body>();
        if (body == null) return;
        var gap = (ConnectedTo == null ? ConnectedAnchor : ConnectedTo.ToWorld(ConnectedAnchor)) - Transform.Position;
        // Taken as it will be at the end of the step, so that no spring is too stiff for it.
        var step = Clock.PhysicsStep;
        var damping = Damping + Strength * step;
        body.AddForce((gap * Strength - body.Velocity * damping) / (1 + damping * step / Math.Max(body.Mass, 1e-3f)));
    }
}
