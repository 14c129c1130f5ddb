using System.Numerics;
using System.Runtime.CompilerServices;

namespace Segno.Engine;

/// <summary>A solid or, as a trigger volume, a space that reports who enters and leaves.</summary>
public abstract class Collider : Component
{
    // Kept by the space: its place there, its shape in the world and the body that carries it.
    internal int Leaf = -1;
    internal long Entry;
    internal Shape Shape;
    internal Extent Extent;
    internal Body? Carrier;

    [Authored] public bool IsTrigger { get; set; }

    [Authored]
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    /// <summary>The body that carries this collider, none when it stands still for ever.</summary>
    public Body? Body => SceneObject.FindAbove<Body>();

    protected override void OnEnable() => Space.Add(this);

    protected override void OnDisable() => Space.Remove(this);

    internal abstract Shape MakeShape();

    internal virtual void AddParts(in Extent near, List<Part> parts) => parts.Add(new(this, Shape));

    private protected void Reshape()
    {
        if (Leaf >= 0 && Transform.IsWatched) Space.NoteMove(Transform);
    }
}

/// <summary>A box in the object's own space.</summary>
public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = Vector3.One;

    internal override Shape MakeShape() => Shape.Box(Transform, Center, Size);
}

/// <summary>A ball; it takes the largest of the object's scales.</summary>
public sealed class SphereCollider : Collider
{
    [Authored]
    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 0.5f;

    internal override Shape MakeShape()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        return Shape.Ball(Transform.ToWorld(Center), Radius * Math.Max(Math.Max(scale.X, scale.Y), scale.Z));
    }
}

/// <summary>The triangles of a mesh, for ground that no box fits. What moves by itself counts as the box around its mesh.</summary>
public sealed class MeshCollider : Collider
{
    private static readonly ConditionalWeakTable<Mesh, BoundsTree<int>> Trees = [];
    private static readonly List<int> Found = [];

    [Authored]
    public Mesh Mesh
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = null!;

    internal override Shape MakeShape() => Shape.Box(Transform, Center + Mesh.Bounds.Center, Mesh.Bounds.Size);

    internal override void AddParts(in Extent near, List<Part> parts)
    {
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal)) return;
        Found.Clear();
        Trees.GetValue(Mesh, Sort).Find(near.Through(toLocal).Moved(-Center), Found);
        foreach (var index in Found)
        {
            var shape = Shape.Triangle(Corner(index), Corner(index + 1), Corner(index + 2));
            if (shape.Extent.Touches(near)) parts.Add(new(this, shape));
        }
    }

    private static BoundsTree<int> Sort(Mesh mesh)
    {
        var tree = new BoundsTree<int>();
        for (var i = 0; i + 2 < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Triangles[i]], mesh.Vertices[mesh.Triangles[i + 1]], mesh.Vertices[mesh.Triangles[i + 2]]);
            // A triangle without a surface has no front and stops nothing.
            if (Vector3.Cross(b - a, c - a).LengthSquared() > 1e-12f)
                tree.Add(i, new(Vector3.Min(Vector3.Min(a, b), c), Vector3.Max(Vector3.Max(a, b), c)));
        }

        return tree;
    }

    private Vector3 Corner(int index) => Transform.ToWorld(Center + Mesh.Vertices[Mesh.Triangles[index]]);
}
