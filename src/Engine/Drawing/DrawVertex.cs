using System.Numerics;

namespace Segno.Engine;

/// <summary>A corner of a quad, usually in world space. A `Uv` of (0, 0) is the upper left corner of the texture.</summary>
public readonly record struct DrawVertex(Vector3 Position, Vector2 Uv, Color Color)
{
    /// <summary>Sets the corners of a quad around `middle`. `right` and `up` lead to its edges. `area` is the part of the texture that it shows.</summary>
    internal static void FillQuad(Span<DrawVertex> quad, Vector3 middle, Vector3 right, Vector3 up, Rect area, Color color)
    {
        quad[0] = new(middle - right - up, new(area.X, area.Top), color);
        quad[1] = new(middle - right + up, new(area.X, area.Y), color);
        quad[2] = new(middle + right + up, new(area.Right, area.Y), color);
        quad[3] = new(middle + right - up, new(area.Right, area.Top), color);
    }
}
