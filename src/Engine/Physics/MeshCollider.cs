using System.Numerics;
using System.Runtime.CompilerServices;

namespace Segno.Engine;

/// <summary>
/// A collider made of the triangles of a mesh, for ground of any form. If the collider belongs to a body, some collisions use the box around the mesh
/// instead.
/// </summary>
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
            // A triangle with almost no area has no reliable front, so it is left out.
            if (Vector3.Cross(b - a, c - a).LengthSquared() > 1e-12f)
                tree.Add(i, new(Vector3.Min(Vector3.Min(a, b), c), Vector3.Max(Vector3.Max(a, b), c)));
        }

        return tree;
    }

    private Vector3 Corner(int index) => Transform.ToWorld(Center + Mesh.Vertices[Mesh.Triangles[index]]);
}
