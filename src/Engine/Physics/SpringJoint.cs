using System.Numerics;

namespace Segno.Engine;

/// <summary>A spring that pulls its body towards an anchor. The object with the anchor feels no force.</summary>
[ForLevels]
public sealed class SpringJoint : Component
{
    private Body? body;

    /// <summary>The object to which the anchor is attached; null for a fixed point in the world.</summary>
    [Authored] public Transform? ConnectedTo { get; set; }

    /// <summary>The position of the anchor relative to <see cref="ConnectedTo"/>. If that is null, this is a position in the world.</summary>
    [Authored] public Vector3 ConnectedAnchor { get; set; }

    /// <summary>The stiffness of the spring. Larger values pull the body more strongly.</summary>
    [Authored] public float Strength { get; set; } = 100;

    /// <summary>How strongly the spring brakes the body.</summary>
    [Authored] public float Damping { get; set; } = 4;

    protected override void PhysicsStep()
    {
        if (body == null) body = SceneObject.Get<Body>();
        if (body == null) return;
        var gap = (ConnectedTo == null ? ConnectedAnchor : ConnectedTo.ToWorld(ConnectedAnchor)) - Transform.Position;
        // Calculates the force for the end of the step, so that even a stiff spring stays stable.
        var step = Clock.PhysicsStep;
        var damping = Damping + Strength * step;
        body.AddForce((gap * Strength - body.Velocity * damping) / (1 + damping * step / Math.Max(body.Mass, 1e-3f)));
    }
}
