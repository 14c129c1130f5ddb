using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a texture, usually one that a camera has drawn. Draws nothing if there is no texture.</summary>
public sealed class TextureImage : Graphic
{
    private const int CornerSteps = 6;

    [Authored] public Texture? Texture { get; set; }

    /// <summary>The part of the texture to show, 0 to 1 from its upper left corner.</summary>
    [Authored] public Rect TextureArea { get; set; } = new(0, 0, 1, 1);

    /// <summary>The radius of the corners in units.</summary>
    [Authored] public float CornerRadius { get; set; }

    protected override void Fill(DrawList list, Color tint)
    {
        if (Texture is null) return;
        var place = SceneObject.RectTransform.Rect;
        Quads.Begin(Transform);
        if (CornerRadius <= 0) Quads.Add(place, TextureArea, tint);
        else FillRound(place, tint);
        Quads.Send(list, Texture, Material);
    }

    // Draws a rectangle with round corners as triangles around its middle.
    private void FillRound(Rect place, Color tint)
    {
        var reach = place.Size / 2 - new Vector2(CornerRadius);
        var last = At(-1);
        for (var i = 0; i < 4 * CornerSteps; i++)
        {
            var next = At(i);
            Quads.AddTriangle(place.Center, next, last, place, TextureArea, tint);
            last = next;
        }

        Vector2 At(int point)
        {
            var (corner, step) = Math.DivRem(point + 4 * CornerSteps, CornerSteps);
            var angle = (corner + step / (CornerSteps - 1f)) * MathF.PI / 2;
            var side = new Vector2(corner % 4 is 0 or 3 ? 1 : -1, corner % 4 is 0 or 1 ? 1 : -1);
            return place.Center + side * reach + CornerRadius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }
    }
}
