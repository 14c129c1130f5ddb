using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a sprite in the object's rectangle, or a plain box if there is no sprite.</summary>
public class Image : Graphic
{
    private RestingScale scale = new();

    [Authored] public Sprite? Sprite { get; set; }
    [Authored] public ImageKind Kind { get; set; } = ImageKind.Simple;
    [Authored] public float FillAmount { get; set; } = 1;

    /// <summary>Whether the sprite keeps its proportions inside the rectangle.</summary>
    [Authored] public bool KeepsShape { get; set; }

    internal override Rect DrawnArea
    {
        get
        {
            var place = base.DrawnArea;
            if (CornerShifts is null) return place;
            var (low, high) = (Vector3.Zero, Vector3.Zero);
            foreach (var shift in CornerShifts) (low, high) = (Vector3.Min(low, shift), Vector3.Max(high, shift));
            return new(place.X + low.X, place.Y + low.Y, place.Width + high.X - low.X, place.Height + high.Y - low.Y);
        }
    }

    /// <summary>The offsets of the image's corners: lower left, upper left, upper right, lower right. Null if the corners are never moved.</summary>
    protected Vector3[]? CornerShifts { get; init; }

    protected override void Fill(DrawList list, Color tint)
    {
        var place = KeepsShape && Sprite is not null ? Fit(Sprite.Size, SceneObject.RectTransform.Rect) : SceneObject.RectTransform.Rect;
        if (place.Width <= 0 || place.Height <= 0) return;
        var picture = Sprite?.TextureArea ?? new(0, 0, 1, 1);
        var share = Math.Clamp(FillAmount, 0, 1);
        var shownWidth = place.Width;
        Quads.Begin(Transform);
        switch (Kind)
        {
            case ImageKind.Sliced when Sprite is { Border: var border } && border != Vector4.Zero:
                if (Sprite.Bleed is > 0 and var bleed) place = new(place.X - bleed, place.Y - bleed, place.Width + 2 * bleed, place.Height + 2 * bleed);
                if (Sprite.HasShading)
                {
                    picture = picture with { Width = picture.Width / 2 };
                    FillSliced(place, picture, border, tint);
                    FillSliced(place, picture with { X = picture.Right }, border, Color.White.WithAlpha(tint.A));
                }
                else FillSliced(place, picture, border, tint);
                // The corners of a sliced image are not stretched, so the texture is needed at the sprite's own size.
                shownWidth = Sprite.Size.X;
                break;
            case ImageKind.FilledRight:
                Quads.Add(place with { Width = place.Width * share }, picture with { Width = picture.Width * share }, tint);
                break;
            case ImageKind.FilledUp:
                Quads.Add(place with { Height = place.Height * share },
                    picture with { Y = picture.Top - picture.Height * share, Height = picture.Height * share }, tint);
                break;
            case ImageKind.FilledCircle when share < 1:
                FillCircle(place, picture, share, tint);
                break;
            default:
                Quads.Add(place, picture, tint);
                break;
        }

        if (CornerShifts is not null) Quads.Shift(Transform, CornerShifts);
        scale.Follow(Transform);
        // If the image is scaled down, use the texture for its full size, which is sharp enough.
        Quads.Send(list, Sprite?.TextureFor(shownWidth * Canvas.UnitScale * Math.Max(scale.Value, 1)), Material);
    }

    private static Rect Fit(Vector2 shape, Rect space)
    {
        if (shape.X <= 0 || shape.Y <= 0) return space;
        var size = shape * Math.Min(space.Width / shape.X, space.Height / shape.Y);
        return new(space.Center.X - size.X / 2, space.Center.Y - size.Y / 2, size.X, size.Y);
    }

    private void FillSliced(Rect place, Rect picture, Vector4 border, Color tint)
    {
        // If the rectangle is too small for the borders of the sprite, the borders shrink.
        var shrink = Math.Min(1, Math.Min(place.Width / Math.Max(border.X + border.Z, 1), place.Height / Math.Max(border.Y + border.W, 1)));
        var size = Sprite!.HasShading ? Sprite.Size with { X = Sprite.Size.X / 2 } : Sprite.Size;
        ReadOnlySpan<float> x = [place.X, place.X + border.X * shrink, place.Right - border.Z * shrink, place.Right];
        ReadOnlySpan<float> y = [place.Y, place.Y + border.Y * shrink, place.Top - border.W * shrink, place.Top];
        ReadOnlySpan<float> u = [picture.X, picture.X + picture.Width * border.X / size.X, picture.Right - picture.Width * border.Z / size.X, picture.Right];
        ReadOnlySpan<float> v = [picture.Top, picture.Top - picture.Height * border.Y / size.Y, picture.Y + picture.Height * border.W / size.Y, picture.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    Quads.Add(new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new(u[column], v[row + 1], u[column + 1] - u[column], v[row] - v[row + 1]), tint);
    }

    // Draws the part `share` of the image, clockwise from the top, like the hand of a clock. Uses one triangle for each eighth of the full turn.
    private static void FillCircle(Rect place, Rect picture, float share, Color tint)
    {
        for (var eighth = 0; eighth < 8 && eighth < share * 8; eighth++)
            Quads.AddTriangle(place.Center, OnEdge(eighth), OnEdge(Math.Min(eighth + 1, share * 8)), place, picture, tint);

        Vector2 OnEdge(float eighths)
        {
            var (sin, cos) = MathF.SinCos(eighths * MathF.PI / 4);
            return place.Center + place.Size / 2 * new Vector2(sin, cos) / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
        }
    }
}

/// <summary>How an image fills its rectangle.</summary>
public enum ImageKind { Simple, Sliced, FilledRight, FilledUp, FilledCircle }
