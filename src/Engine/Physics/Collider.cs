using System.Numerics;

namespace Segno.Engine;

/// <summary>A solid or, as a trigger volume, a space that reports who enters and leaves.</summary>
public abstract class Collider : Component
{
    [Authored] public bool IsTrigger { get; set; }
    [Authored] public Vector3 Center { get; set; }

    /// <summary>The body that carries this collider, none when it stands still for ever.</summary>
    public Body? Body => SceneObject.FindAbove<Body>();
}

/// <summary>A box in the object's own space.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] public Vector3 Size { get; set; } = Vector3.One;
}

/// <summary>A ball; it takes the largest of the object's scales.</summary>
public sealed class SphereCollider : Collider
{
    [Authored] public float Radius { get; set; } = 0.5f;
}

/// <summary>The triangles of a mesh, for ground that no box fits.</summary>
public sealed class MeshCollider : Collider
{
    [Authored] public Mesh Mesh { get; set; } = null!;
}
