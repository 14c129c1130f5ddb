using System.Numerics;

namespace Segno.Engine;

/// <summary>Triangles with normals and texture places, front sides clockwise; the texture's upper left corner is (0, 0).</summary>
public sealed class Mesh
{
    private static int made;

    private readonly int[] partEnds;

    /// <summary>
    /// Without normals each triangle gets corners of its own, so that all edges are sharp. Parts end at these places of the triangle list
    /// and take a material each.
    /// </summary>
    public Mesh(Vector3[] vertices, int[] triangles, Vector3[]? normals = null, Vector2[]? uv = null, int[]? partEnds = null)
    {
        if (triangles.Length % 3 != 0 || Array.Exists(triangles, corner => corner < 0 || corner >= vertices.Length))
            throw new ArgumentException("Triangles are three corners each, out of the given ones.", nameof(triangles));
        if (normals is not null && normals.Length != vertices.Length || uv is not null && uv.Length != vertices.Length)
            throw new ArgumentException("Each corner needs its normal and its place on the texture.");

        uv ??= new Vector2[vertices.Length];
        if (normals is null)
        {
            vertices = Array.ConvertAll(triangles, corner => vertices[corner]);
            uv = Array.ConvertAll(triangles, corner => uv[corner]);
            triangles = [.. Enumerable.Range(0, triangles.Length)];
            normals = new Vector3[vertices.Length];
            for (var i = 0; i < vertices.Length; i++)
            {
                var first = i - i % 3;
                var normal = Vector3.Cross(vertices[first + 1] - vertices[first], vertices[first + 2] - vertices[first]);
                normals[i] = normal == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normal);
            }
        }

        (Corners, Indices, Normals, Uv) = (vertices, triangles, normals, uv);
        this.partEnds = partEnds ?? [triangles.Length];
        var (min, max) = vertices.Length > 0 ? (vertices[0], vertices[0]) : default;
        foreach (var vertex in vertices) (min, max) = (Vector3.Min(min, vertex), Vector3.Max(max, vertex));
        Bounds = Bounds.FromMinMax(min, max);
    }

    public string Name { get; set; } = "";
    public IReadOnlyList<Vector3> Vertices => Corners;
    public IReadOnlyList<int> Triangles => Indices;
    public Bounds Bounds { get; }

    internal int Number { get; } = Interlocked.Increment(ref made);
    internal Vector3[] Corners { get; }
    internal int[] Indices { get; }
    internal Vector3[] Normals { get; }
    internal Vector2[] Uv { get; }
    internal int PartCount => partEnds.Length;

    /// <summary>What the graphics device keeps for it.</summary>
    internal object? DeviceData { get; set; }

    /// <summary>
    /// A shape by name, the same object each time: "Cube", "Sphere", "Quad", "Plane", "Cylinder 12", "Cone 6", "Crystal 6", "Prism 3", "Torus 24",
    /// "Star 5", a pointed roof over a star, "Folds 8", a sheet of folded paper, and for gardens "Leaf", "Petals 6", a cup of them, "Pad 14", a
    /// round leaf with a notch, and "Ripple 24", a flat ring. Each fills a box of one unit about its middle; the number says how many sides,
    /// points, folds or petals it has. "Plate 0,0 3,0 1,2" is one unit thick and has corners of its own, x and z of each.
    /// </summary>
    public static Mesh Shape(string name) => MeshShapes.Get(name);

    internal (int First, int Count) Part(int index)
    {
        var first = index == 0 ? 0 : partEnds[index - 1];
        return (first, partEnds[index] - first);
    }
}
