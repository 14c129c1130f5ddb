using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// A triangle mesh with normals and texture coordinates. Seen from the front, the corners of a triangle are clockwise. The upper left corner of a
/// texture is (0, 0).
/// </summary>
public sealed class Mesh
{
    private static int made;

    private readonly int[] partEnds;

    /// <summary>
    /// Creates a mesh. Without normals, each triangle gets its own vertices, so that all edges are sharp. `partEnds` are the indices in `triangles`
    /// where parts end; each part can have its own material.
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
        }

        Corners = vertices;
        Indices = triangles;
        Facings = normals ?? new Vector3[vertices.Length];
        Uv = uv;
        this.partEnds = partEnds ?? [triangles.Length];
        if (normals is null) FindNormals();
        Measure();
    }

    public string Name { get; set; } = "";
    public IReadOnlyList<Vector3> Vertices => Corners;
    public IReadOnlyList<int> Triangles => Indices;

    /// <summary>The surface normal of each vertex, or the direction of its line in a mesh of lines.</summary>
    public IReadOnlyList<Vector3> Normals => Facings;
    public Bounds Bounds { get; private set; }

    internal int Number { get; } = Interlocked.Increment(ref made);
    internal Vector3[] Corners { get; private set; }
    internal int[] Indices { get; private set; }
    internal Vector3[] Facings { get; private set; }
    internal Vector2[] Uv { get; private set; }
    internal int PartCount => partEnds.Length;

    /// <summary>The number of changes so far. Renderers and graphics devices compare it to notice a change.</summary>
    internal int Version { get; private set; }

    /// <summary>Whether the mesh is a shared shape that is found by name. Such a mesh never changes.</summary>
    internal bool IsShape { get; init; }

    /// <summary>If true, the mesh consists of lines, and its normals hold the directions of the lines.</summary>
    internal bool IsLines { get; init; }

    /// <summary>The buffers that the graphics device keeps for the mesh.</summary>
    internal object? DeviceData { get; set; }

    /// <summary>
    /// Returns the shared shape with this name. Most shapes fit into a box of one unit around their middle. A number in the name is usually the number of sides,
    /// points, folds or petals. Solids are "Cube", "Sphere", "Facets 8" (a ball with flat faces), "Dome" (a ball
    /// seen from inside), "Cylinder 12", "Tube 12" (a cylinder without its lids), "Cone 6", "Stump 6" (a cone without its tip), "Crystal 6", "Prism 3", "Torus 24" and
    /// "Arc 24" (an eighth of that torus). Flat shapes are "Quad", "Plane" and "Grid 16" (a plane of 16 by 16 squares). Folded ones are "Star 5" (a pointed roof over a
    /// star) and "Folds 8" (a sheet of folded paper). Garden shapes are "Leaf", "Petals 6" (a cup of petals), "Pad 14" (a round leaf with a notch), "Ripple 24" (a flat
    /// ring), "Flake" (a fallen leaf) and "Wisp" (a thin thread). "Lane 4" is a flat strip with a soft rim; the number is its length in quarter units. "Plate 0,0 3,0
    /// 1,2" is a plate one unit thick with corners at these x and z. "Sheet 0,0 3,0 1,2" is a flat sheet at height 0 that faces upwards; a "Card" faces downwards, too.
    /// "Sheets 0,0 3,0 1,2|4,0 5,0 4,1" are several sheets in one mesh. "Turned 0,0 3,0 1,2" rotates an outline around the y axis. "Hull 0,0 1,1 4,2 2,1" is a
    /// smooth body through ellipses; each has the z and y of its middle, half its width and half its height. "Edges Cube" returns the edges of any of these shapes, as <see cref="Lines(IReadOnlyList{Vector3})"/>.
    /// </summary>
    public static Mesh Shape(string name) => MeshShapes.Get(name);

    /// <summary>
    /// Creates a mesh of lines for the shader <see cref="Shaders.Wire"/>. Each line takes two points of the list: its start and its end.
    /// </summary>
    public static Mesh Lines(IReadOnlyList<Vector3> ends) => Lines(ends, "");

    internal static Mesh Lines(IReadOnlyList<Vector3> ends, string shape)
    {
        var count = ends.Count / 2 * 4;
        var (places, ways, sides, triangles) = (new Vector3[count], new Vector3[count], new Vector2[count], new List<int>(count * 3));
        for (var i = 0; i < count; i++)
        {
            var line = i / 4 * 2;
            (places[i], ways[i], sides[i]) = (ends[line + i % 4 / 2], ends[line + 1] - ends[line], new(i % 2 * 2 - 1, i % 4 / 2));
            // Each line gets a front and a back side, because the lines of mirrored objects would be invisible otherwise.
            if (i % 4 == 0) triangles.AddRange([i, i + 1, i + 2, i + 1, i + 3, i + 2, i, i + 2, i + 1, i + 1, i + 2, i + 3]);
        }

        return new(places, [.. triangles], ways, sides) { Name = shape, IsShape = shape.Length > 0, IsLines = true };
    }

    /// <summary>Joins several meshes with their transforms to one mesh with one material.</summary>
    public static Mesh Join(IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var (corners, ends) = (parts.Sum(static part => part.Mesh.Corners.Length), parts.Sum(static part => part.Mesh.Indices.Length));
        var (places, normals, uv, triangles) = (new Vector3[corners], new Vector3[corners], new Vector2[corners], new int[ends]);
        var (first, end) = (0, 0);
        foreach (var (mesh, place) in parts)
        {
            // Normals of stretched objects stay perpendicular to the surface; directions of lines follow the object.
            var turn = !mesh.IsLines && Matrix4x4.Invert(place, out var back) ? Matrix4x4.Transpose(back) : place;
            for (var i = 0; i < mesh.Corners.Length; i++)
            {
                var normal = Vector3.TransformNormal(mesh.Facings[i], turn);
                places[first + i] = Vector3.Transform(mesh.Corners[i], place);
                normals[first + i] = mesh.IsLines ? normal : Vector3.Normalize(normal);
            }

            mesh.Uv.CopyTo(uv, first);
            // Mirroring reverses the order of the vertices.
            var (second, third) = place.GetDeterminant() < 0 ? (2, 1) : (1, 2);
            for (var i = 0; i < mesh.Indices.Length; i += 3)
            {
                triangles[end++] = first + mesh.Indices[i];
                triangles[end++] = first + mesh.Indices[i + second];
                triangles[end++] = first + mesh.Indices[i + third];
            }

            first += mesh.Corners.Length;
        }

        return new(places, triangles, normals, uv) { IsLines = parts.Count > 0 && parts[0].Mesh.IsLines };
    }

    /// <summary>Joins several meshes to one mesh. Each of them becomes a part that can have its own material.</summary>
    public static Mesh Stack(IReadOnlyList<Mesh> parts)
    {
        var (triangles, ends, first) = (new List<int>(), new int[parts.Count], 0);
        for (var i = 0; i < parts.Count; i++)
        {
            foreach (var corner in parts[i].Indices) triangles.Add(first + corner);
            ends[i] = triangles.Count;
            first += parts[i].Corners.Length;
        }

        return new([.. parts.SelectMany(static part => part.Corners)], [.. triangles],
            [.. parts.SelectMany(static part => part.Facings)], [.. parts.SelectMany(static part => part.Uv)], ends);
    }

    /// <summary>
    /// Calculates a tangent for each vertex: the direction in which the texture runs to the right. W is 1 or -1, the sign of the bitangent.
    /// </summary>
    public Vector4[] FindTangents()
    {
        var (rights, ups) = (new Vector3[Corners.Length], new Vector3[Corners.Length]);
        for (var i = 0; i < Indices.Length; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var (one, other) = (Corners[b] - Corners[a], Corners[c] - Corners[a]);
            var (oneUv, otherUv) = (Uv[b] - Uv[a], Uv[c] - Uv[a]);
            var turn = MathF.Sign(oneUv.X * otherUv.Y - otherUv.X * oneUv.Y);
            var (right, down) = ((one * otherUv.Y - other * oneUv.Y) * turn, (other * oneUv.X - one * otherUv.X) * turn);
            foreach (var corner in new[] { a, b, c }) (rights[corner], ups[corner]) = (rights[corner] + right, ups[corner] - down);
        }

        return [.. rights.Select((right, i) =>
        {
            var flat = right - Facings[i] * Vector3.Dot(right, Facings[i]);
            return new Vector4(flat == default ? flat : Vector3.Normalize(flat), Vector3.Dot(Vector3.Cross(Facings[i], flat), ups[i]) < 0 ? -1 : 1);
        })];
    }

    /// <summary>Returns a copy that can be changed without changing this mesh.</summary>
    public Mesh Copy() => new([.. Corners], [.. Indices], [.. Facings], [.. Uv], partEnds) { Name = Name };

    /// <summary>Gives each triangle its own vertices, so that all edges are sharp.</summary>
    public void Split()
    {
        Change();
        (Corners, Uv) = (Array.ConvertAll(Indices, corner => Corners[corner]), Array.ConvertAll(Indices, corner => Uv[corner]));
        (Indices, Facings) = ([.. Enumerable.Range(0, Indices.Length)], new Vector3[Indices.Length]);
        FindNormals();
    }

    /// <summary>Replaces the positions of all vertices and recalculates the normals. All renderers of the mesh show the change.</summary>
    public void Reshape(ReadOnlySpan<Vector3> vertices)
    {
        if (vertices.Length != Corners.Length) throw new ArgumentException($"The mesh has {Corners.Length} corners, not {vertices.Length}.", nameof(vertices));
        Change();
        vertices.CopyTo(Corners);
        FindNormals();
        Measure();
    }

    /// <summary>Returns whether the line from `from` to `from + way` hits the front side of a triangle.</summary>
    internal bool Stops(Vector3 from, Vector3 way)
    {
        if (!Bounds.IsCrossed(from, way)) return false;
        for (var i = 0; i < Indices.Length; i += 3)
        {
            var corner = Corners[Indices[i]];
            Vector3 one = Corners[Indices[i + 1]] - corner, other = Corners[Indices[i + 2]] - corner, arm = from - corner;
            var normal = Vector3.Cross(one, other);
            var depth = -Vector3.Dot(way, normal);
            if (depth <= 0 || Vector3.Dot(arm, normal) is var height && (height < 0 || height > depth)) continue;
            var side = Vector3.Cross(arm, way);
            float alongOther = -Vector3.Dot(one, side), alongOne = Vector3.Dot(other, side);
            if (alongOne >= 0 && alongOther >= 0 && alongOne + alongOther <= depth) return true;
        }

        return false;
    }

    internal (int First, int Count) Part(int index)
    {
        var first = index == 0 ? 0 : partEnds[index - 1];
        return (first, partEnds[index] - first);
    }

    private void Change()
    {
        if (IsShape) throw new InvalidOperationException($"Everybody shows the shape \"{Name}\": change a copy of it.");
        Version++;
    }

    private void Measure()
    {
        var (min, max) = Corners.Length > 0 ? (Corners[0], Corners[0]) : default;
        foreach (var corner in Corners) (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        Bounds = Bounds.FromMinMax(min, max);
    }

    // Averages the normals of the triangles at each corner, weighted by their area.
    private void FindNormals()
    {
        Array.Clear(Facings);
        for (var i = 0; i < Indices.Length; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var normal = Vector3.Cross(Corners[b] - Corners[a], Corners[c] - Corners[a]);
            (Facings[a], Facings[b], Facings[c]) = (Facings[a] + normal, Facings[b] + normal, Facings[c] + normal);
        }

        foreach (ref var normal in Facings.AsSpan()) normal = normal == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normal);
    }
}
