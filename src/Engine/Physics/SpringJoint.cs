using System.Numerics;

namespace Segno.Engine;

/// <summary>Pulls its body towards an anchor. The object with the anchor feels no force.</summary>
[ForLevels]
public sealed class SpringJoint : Component
{
    private Body? body;

    /// <summary>The object to which the anchor belongs; null for a fixed point in the world.</summary>
    [Authored] public Transform? ConnectedTo { get; set; }

    /// <summary>The rest position of the body, in the space of <see cref="ConnectedTo"/>.</summary>
    [Authored] public Vector3 ConnectedAnchor { get; set; }

    /// <summary>The force for each unit of distance.</summary>
    [Authored] public float Strength { get; set; } = 100;

    /// <summary>The force against each unit a second of speed. Larger values end the swinging sooner.</summary>
    [Authored] public float Damping { get; set; } = 4;

    protected override void PhysicsStep()
    {
        if (body == null) body = SceneObject.Get<Body>();
        if (body == null) return;
        var gap = (ConnectedTo == null ? ConnectedAnchor : ConnectedTo.ToWorld(ConnectedAnchor)) - Transform.Position;
        // The force at the end of the step is used, so that even a stiff spring stays stable.
        var step = Clock.PhysicsStep;
        var damping = Damping + Strength * step;
        body.AddForce((gap * Strength - body.Velocity * damping) / (1 + damping * step / Math.Max(body.Mass, 1e-3f)));
    }
}
