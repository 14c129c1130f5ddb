namespace Segno.Engine;

/// <summary>Draws a frame around the control that Enter presses. Its corners follow the round corners of a sliced image on the control.</summary>
internal static class SelectionFrame
{
    private const float Width = 6;
    private const float Gap = 10;
    private const int MaxRadius = 256;

    private static Texture? ring;

    public static void Paint(RectTransform selected, Canvas canvas, float alpha, DrawList list)
    {
        const float Margin = Gap + Width;
        var inner = selected.Rect;
        var (low, high) = (selected.ToLocal(canvas.Transform.ToWorld(new(canvas.OwnArea.Position, 0))),
            selected.ToLocal(canvas.Transform.ToWorld(new(canvas.OwnArea.Right, canvas.OwnArea.Top, 0))));
        var window = new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        // A control that fills the window gets no frame.
        if (inner.Width > window.Width - Margin && inner.Height > window.Height - Margin) return;
        // At the edge of the window, the frame moves inwards, so that it stays visible.
        var outer = new Rect(inner.X - Margin, inner.Y - Margin, inner.Width + 2 * Margin, inner.Height + 2 * Margin).And(window);
        var corner = selected.SceneObject.Get<Image>() is { Kind: ImageKind.Sliced, Sprite: { } sprite } ? sprite.Border.X - sprite.Bleed : float.PositiveInfinity;
        var radius = Math.Min(Math.Min(outer.Width, outer.Height) / 2, corner + Margin);
        var pixels = Math.Clamp((int)MathF.Round(radius * Canvas.UnitScale), 4, MaxRadius);
        if (ring?.Width != 2 * pixels) ring = Draw(pixels, Width / radius * pixels);

        // The texture is a ring. Its four quarters are the corners of the frame, and the sides are stretched between them.
        ReadOnlySpan<float> x = [outer.X, outer.X + radius, outer.Right - radius, outer.Right];
        ReadOnlySpan<float> y = [outer.Y, outer.Y + radius, outer.Top - radius, outer.Top];
        ReadOnlySpan<float> share = [0, 0.5f, 0.5f, 1];
        Quads.Begin(selected);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quads.Add(
                        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new(share[column], 1 - share[row + 1], share[column + 1] - share[column], share[row + 1] - share[row]),
                        Color.White.WithAlpha(0.9f * alpha));
        Quads.Send(list, ring, null);
    }

    private static Texture Draw(int radius, float width)
    {
        var drawn = new Texture(2 * radius, 2 * radius);
        for (var i = 0; i < drawn.Width * drawn.Width; i++)
        {
            var (x, y) = (i % drawn.Width + 0.5f - radius, i / drawn.Width + 0.5f - radius);
            var distance = MathF.Sqrt(x * x + y * y);
            var cover = Math.Clamp(radius - distance + 0.5f, 0, 1) * Math.Clamp(distance - radius + width + 0.5f, 0, 1);
            drawn.Pixels.Slice(i * 4, 3).Fill(255);
            drawn.Pixels[i * 4 + 3] = (byte)(cover * 255);
        }

        return drawn;
    }
}
