using System.Numerics;

namespace Segno.Engine;

/// <summary>Triangles with normals and texture places, front sides clockwise.</summary>
public sealed class Mesh
{
    public Mesh(Vector3[] vertices, int[] triangles, Vector3[]? normals = null, Vector2[]? uv = null) => throw new NotImplementedException();

    public string Name { get; set; } = "";
    public IReadOnlyList<Vector3> Vertices => throw new NotImplementedException();
    public IReadOnlyList<int> Triangles => throw new NotImplementedException();
    public Bounds Bounds => throw new NotImplementedException();

    /// <summary>A shape by name, the same object each time: "Cube", "Sphere", "Quad", "Plane", "Cylinder 12", "Cone 6", "Prism 3", "Torus 24".</summary>
    public static Mesh Shape(string name) => throw new NotImplementedException();
}
