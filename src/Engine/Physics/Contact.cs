using System.Numerics;

namespace Segno.Engine;

/// <summary>Describes a collision of solid colliders to a listener.</summary>
public sealed class Contact
{
    public required Collider Other { get; init; }
    public required IReadOnlyList<ContactPoint> Points { get; init; }

    /// <summary>
    /// The velocity of the other body relative to this one. Only <see cref="Body.Velocity"/> counts, not <see cref="Body.Move"/>. Kinematic bodies
    /// and colliders without a body count as at rest.
    /// </summary>
    public required Vector3 RelativeVelocity { get; init; }
}

/// <summary>One point of a contact and the two colliders that touch there.</summary>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal, Collider Own, Collider Other);

/// <summary>
/// An interface for components that react to contacts of solid colliders. The component must be on the object of the collider or of its body.
/// </summary>
public interface IContactListener
{
    void ContactBegan(Contact contact);
    void ContactEnded(Collider other) { }
}

/// <summary>
/// An interface for components that react when a collider enters or leaves a trigger. The component must be on the object of the trigger, of the
/// other collider or of one of their bodies.
/// </summary>
public interface IVolumeListener
{
    void VolumeEntered(Collider other);
    void VolumeLeft(Collider other) { }
}
