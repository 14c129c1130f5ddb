using System.Numerics;

namespace Segno.Engine;

/// <summary>A collision of two solid colliders, as seen from one of them.</summary>
public sealed class Contact
{
    public required Collider Other { get; init; }
    public required IReadOnlyList<ContactPoint> Points { get; init; }

    /// <summary>The velocity of the other collider relative to this one.</summary>
    public required Vector3 RelativeVelocity { get; init; }
}

/// <summary>One point of a contact and the two colliders that touch there.</summary>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal, Collider Own, Collider Other);

/// <summary>Implemented by components on bodies and solid colliders that react to contacts.</summary>
public interface IContactListener
{
    void ContactBegan(Contact contact);
    void ContactEnded(Collider other) { }
}

/// <summary>Implemented by components on triggers, and on bodies that move through triggers.</summary>
public interface IVolumeListener
{
    void VolumeEntered(Collider other);
    void VolumeLeft(Collider other) { }
}
