namespace Segno.Engine;

/// <summary>Draws a vertical gradient of evenly spaced colours.</summary>
public sealed class Gradient : Graphic
{
    /// <summary>The colours of the gradient from the lower to the upper edge, at least two.</summary>
    [Authored] public Color[] Colors { get; set; } = [];

    /// <summary>The sprite that gives the gradient round corners; null for a plain rectangle. Its four borders have the same width.</summary>
    [Authored] public Sprite? Frame { get; set; }

    protected override void Fill(DrawList list, Color tint)
    {
        var place = SceneObject.RectTransform.Rect;
        var height = place.Height / (Colors.Length - 1);
        Quads.Begin(Transform);
        for (var i = 1; i < Colors.Length; i++)
        {
            var strip = place with { Y = place.Y + (i - 1) * height, Height = height };
            if (Frame is null) Quads.Add(strip, default, Colors[i - 1] * tint, Colors[i] * tint);
            else FillFramed(Frame, place, strip, Colors[i - 1] * tint, Colors[i] * tint);
        }

        Quads.Send(list, Frame?.TextureFor(Frame.Size.X * Canvas.UnitScale), Material);
    }

    // Draws the part of the gradient between two colours. The borders of the sprite are drawn separately, because they must not be stretched.
    private static void FillFramed(Sprite frame, Rect place, Rect strip, Color low, Color high)
    {
        var border = frame.Border.X;
        ReadOnlySpan<float> x = [place.X, place.X + border, place.Right - border, place.Right];
        ReadOnlySpan<float> y = [strip.Y, Math.Clamp(place.Y + border, strip.Y, strip.Top), Math.Clamp(place.Top - border, strip.Y, strip.Top), strip.Top];
        for (var row = 0; row < 3; row++)
        {
            if (y[row + 1] <= y[row]) continue;
            var (from, to) = (Color.Lerp(low, high, (y[row] - strip.Y) / strip.Height), Color.Lerp(low, high, (y[row + 1] - strip.Y) / strip.Height));
            var (lower, upper) = (1 - Share(y[row] - place.Y, place.Height), 1 - Share(y[row + 1] - place.Y, place.Height));
            for (var column = 0; column < 3; column++)
            {
                var (left, right) = (Share(x[column] - place.X, place.Width), Share(x[column + 1] - place.X, place.Width));
                Quads.Add(new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]), new(left, upper, right - left, lower - upper), from, to);
            }
        }

        // Converts a distance from the edge of the rectangle to a position on the texture, 0 to 1.
        float Share(float way, float length)
        {
            var size = frame.Size.X;
            if (way <= border) return way / size;
            if (way >= length - border) return 1 - (length - way) / size;
            return (border + (way - border) / (length - 2 * border) * (size - 2 * border)) / size;
        }
    }
}
