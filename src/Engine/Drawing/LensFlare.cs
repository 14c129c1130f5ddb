using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Glare that a light makes in the lens: pictures over the world, as large wherever the light is. They fade as solid things come between; fog
/// and the end of the camera's view do not hide them.
/// </summary>
[ForLevels]
public sealed class LensFlare : Component
{
    // How far outside of the picture the light still shines into it, as a share of half the picture.
    private const float Margin = 0.15f;

    [Authored] public Sprite Picture { get; set; } = null!;
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored, SceneCallable] public float Brightness { get; set; } = 1;

    /// <summary>Height as a share of the camera's picture.</summary>
    [Authored] public float Size { get; set; } = 0.4f;

    /// <summary>Solid things this near to the light belong to it and do not hide it: the lamp, its post.</summary>
    [Authored] public float Radius { get; set; } = 1;

    /// <summary>The pictures: one at the light, until others are added along the line through the middle.</summary>
    [Authored] public List<Spot> Spots { get; set; } = [new(0, 1, Color.White)];

    protected override void OnEnable() => Painter.Flares.Add(this);

    protected override void OnDisable() => Painter.Flares.Remove(this);

    internal void Draw(PassBuilder pass, in Sight sight)
    {
        if (Brightness <= 0 || Spots.Count == 0 || !sight.Find(Transform.Position, out var place)) return;
        var outside = Math.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) - 1;
        if (outside >= Margin) return;
        var light = Brightness * sight.ShareOf(Transform.Position, Radius) * Math.Clamp(1 - outside / Margin, 0, 1);
        if (light <= 0) return;

        var area = pass.Pass.Area;
        var shape = new Vector2((float)area.Height / area.Width * Picture.Size.X / Picture.Size.Y, 1);
        var way = pass.WayInPicture(Transform.Position, Transform.Way);
        Span<DrawVertex> quad = stackalloc DrawVertex[4];
        foreach (var spot in Spots)
        {
            var middle = new Vector2(place.X, place.Y) * (1 - spot.Place);
            var reach = shape * (Size * spot.Size);
            var color = Color * spot.Color;
            sight.FillQuad(quad, middle, reach, Picture.TextureArea, color.WithAlpha(color.A * light));
            var texture = Picture.TextureFor(reach.X * area.Width, coarseness: 3);
            pass.AppendQuads(texture, Material.PlainOf(Shaders.Flare), quad, DrawSteps.None, default);
            pass.Pin(quad.Length, way * (1 - spot.Place));
        }
    }

    /// <summary>One picture: 0 lies at the light, 1 in the middle of the view, 2 as far beyond it. Its size is a share of the flare's.</summary>
    public readonly record struct Spot(float Place, float Size, Color Color);
}
