namespace Segno.Engine;

/// <summary>A rectangle of whole pixels.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>Returns the intersection of both rectangles.</summary>
    public PixelArea And(PixelArea other)
    {
        int left = Math.Max(X, other.X), low = Math.Max(Y, other.Y);
        return new(left, low, Math.Max(Math.Min(X + Width, other.X + other.Width) - left, 0), Math.Max(Math.Min(Y + Height, other.Y + other.Height) - low, 0));
    }
}
