using System.Numerics;

namespace Segno.Engine;

/// <summary>A collision of two solids, as one of them sees it.</summary>
public sealed class Contact
{
    public required Collider Other { get; init; }
    public required IReadOnlyList<ContactPoint> Points { get; init; }

    /// <summary>Speed of the other relative to this one.</summary>
    public required Vector3 RelativeVelocity { get; init; }
}

/// <summary>One point of a contact, and which of the own colliders it hit.</summary>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal, Collider Own, Collider Other);

/// <summary>For components on a body or solid that want to know what it touches.</summary>
public interface IContactListener
{
    void ContactBegan(Contact contact);
    void ContactEnded(Collider other) { }
}

/// <summary>For components on a trigger volume, or on what moves through volumes.</summary>
public interface IVolumeListener
{
    void VolumeEntered(Collider other);
    void VolumeLeft(Collider other) { }
}
