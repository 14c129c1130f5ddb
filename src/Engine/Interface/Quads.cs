using System.Numerics;

namespace Segno.Engine;

/// <summary>Collects the quads of one graphic and adds them to a draw list.</summary>
internal static class Quads
{
    private static readonly ReusableBuffer<DrawVertex> Vertices = new();
    private static readonly ReusableBuffer<DrawVertex> Thinned = new();
    private static Vector3 origin, right, up, way;

    /// <summary>
    /// Fades out quads at the lower and upper edge of a mask; null for no fading. The four values are heights in the world: opaque from Y to Z,
    /// invisible below X and above W.
    /// </summary>
    public static Vector4? Fade { get; set; }

    /// <summary>Begins the quads of a graphic. `shift` is an offset in world units.</summary>
    public static void Begin(Transform place, Vector3 shift = default)
    {
        Vertices.Clear();
        ref readonly var matrix = ref place.LocalToWorld;
        origin = matrix.Translation + shift;
        right = new(matrix.M11, matrix.M12, matrix.M13);
        up = new(matrix.M21, matrix.M22, matrix.M23);
        way = place.Way;
    }

    /// <summary>Adds a rectangle. `texture` is the part of the texture to show, 0 to 1 from its upper left corner.</summary>
    public static void Add(Rect place, Rect texture, Color color) => Add(place, texture, color, color);

    /// <summary>Adds a rectangle whose colour changes from the lower to the upper edge.</summary>
    public static void Add(Rect place, Rect texture, Color low, Color high)
    {
        var vertices = Vertices.Add(4);
        vertices[0] = new(At(new(place.X, place.Y)), new(texture.X, texture.Top), low);
        vertices[1] = new(At(new(place.X, place.Top)), new(texture.X, texture.Y), high);
        vertices[2] = new(At(new(place.Right, place.Top)), new(texture.Right, texture.Y), high);
        vertices[3] = new(At(new(place.Right, place.Y)), new(texture.Right, texture.Top), low);
    }

    /// <summary>Adds a triangle that shows a part of an image. The whole image would fill the rectangle `place`.</summary>
    public static void AddTriangle(Vector2 a, Vector2 b, Vector2 c, Rect place, Rect texture, Color color)
    {
        var vertices = Vertices.Add(4);
        vertices[0] = Corner(a);
        vertices[1] = Corner(b);
        vertices[2] = vertices[3] = Corner(c);

        DrawVertex Corner(Vector2 point) =>
            new(At(point),
                new(texture.X + (point.X - place.X) / place.Width * texture.Width, texture.Top - (point.Y - place.Y) / place.Height * texture.Height), color);
    }

    /// <summary>Adds flat shapes with four corners each. The positions of the corners are relative to `start`.</summary>
    public static void AddFacets(List<FacetCorner> corners, Vector2 start, Color tint)
    {
        var vertices = Vertices.Add(corners.Count);
        for (var i = 0; i < vertices.Length; i++) vertices[i] = new(At(start + corners[i].Place), default, corners[i].Color * tint);
    }

    /// <summary>Moves each vertex by its own offset. If there are more vertices than offsets, the last offset is used for the rest.</summary>
    public static void Shift(Transform place, ReadOnlySpan<Vector3> ways)
    {
        var vertices = Vertices.All;
        for (var i = 0; i < vertices.Length; i++)
        {
            var way = Vector3.TransformNormal(ways[Math.Min(i, ways.Length - 1)], place.LocalToWorld);
            vertices[i] = vertices[i] with { Position = vertices[i].Position + way };
        }
    }

    public static void Send(DrawList list, Texture? texture, Material? material)
    {
        if (Fade is { } fade) Thin(fade);
        if (Vertices.Count > 0) list.AddQuads(texture, material, (Fade is null ? Vertices : Thinned).All, way);
        Vertices.Clear();
    }

    // Splits the quads at the heights where fading begins or ends, and sets the opacity of the new corners.
    private static void Thin(Vector4 fade)
    {
        Thinned.Clear();
        for (var i = 0; i < Vertices.Count; i += 4)
        {
            var (low, height, done) = (Vertices[i].Position.Y, Vertices[i + 1].Position.Y - Vertices[i].Position.Y, 0f);
            for (var edge = 0; edge <= 4; edge++)
            {
                var end = edge == 4 ? 1 : height > 0 ? Math.Clamp((fade[edge] - low) / height, 0, 1) : 0;
                if (end <= done) continue;
                var part = Thinned.Add(4);
                (part[0], part[1], part[2], part[3]) = (Between(i, i + 1, done),
                    Between(i, i + 1, end), Between(i + 3, i + 2, end), Between(i + 3, i + 2, done));
                done = end;
            }
        }

        DrawVertex Between(int from, int to, float way)
        {
            var (a, b) = (Vertices[from], Vertices[to]);
            var place = Vector3.Lerp(a.Position, b.Position, way);
            var color = Color.Lerp(a.Color, b.Color, way);
            var share = Math.Min(Share(place.Y - fade.X, fade.Y - fade.X), Share(fade.W - place.Y, fade.W - fade.Z));
            return new(place, Vector2.Lerp(a.Uv, b.Uv, way), color.WithAlpha(color.A * share));
        }

        static float Share(float way, float length) => length > 0 ? Math.Clamp(way / length, 0, 1) : 1;
    }

    private static Vector3 At(Vector2 point) => origin + right * point.X + up * point.Y;
}
