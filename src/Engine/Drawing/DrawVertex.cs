using System.Numerics;

namespace Segno.Engine;

/// <summary>A corner of a quad, usually in world space. At (0, 0), `Uv` is the upper left corner of the texture.</summary>
public readonly record struct DrawVertex(Vector3 Position, Vector2 Uv, Color Color)
{
    /// <summary>Fills one quad around `middle` with a part of a texture.</summary>
    internal static void FillQuad(Span<DrawVertex> quad, Vector3 middle, Vector3 right, Vector3 up, Rect area, Color color)
    {
        quad[0] = new(middle - right - up, new(area.X, area.Top), color);
        quad[1] = new(middle - right + up, new(area.X, area.Y), color);
        quad[2] = new(middle + right + up, new(area.Right, area.Y), color);
        quad[3] = new(middle + right - up, new(area.Right, area.Top), color);
    }
}
