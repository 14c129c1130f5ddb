using System.Numerics;

namespace Segno.Engine;

/// <summary>A rectangle by its lower left corner and size.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Position => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    /// <summary>Returns the intersection of both rectangles. Its width or height is 0 or less if they do not overlap.</summary>
    public Rect And(Rect other)
    {
        var (left, low) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new(left, low, Math.Min(Right, other.Right) - left, Math.Min(Top, other.Top) - low);
    }
}
