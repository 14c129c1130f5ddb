using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// A lens flare: spots of light over the world, equally large at any distance. Solid objects in front of the light hide the flare; fog and the far
/// plane do not.
/// </summary>
[ForLevels]
public sealed class LensFlare : Component
{
    // How far outside the image a light still causes a flare, as a share of half the image.
    private const float Margin = 0.15f;

    [Authored] public Sprite Picture { get; set; } = null!;
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored, SceneCallable] public float Brightness { get; set; } = 1;

    /// <summary>The height of the flare as a share of the image's height.</summary>
    [Authored] public float Size { get; set; } = 0.4f;

    /// <summary>
    /// Solid objects within this distance from the light, in world units, do not hide the flare, for example the lamp itself.
    /// </summary>
    [Authored] public float Radius { get; set; } = 1;

    /// <summary>
    /// The spots of the flare. They lie on the line from the light through the middle of the image. By default, there is one spot, at the light.
    /// </summary>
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

    /// <summary>
    /// One spot of a flare. `Place` is 0 at the light, 1 in the middle of the image and 2 opposite the light. `Size` is a factor on the size of the
    /// flare.
    /// </summary>
    public readonly record struct Spot(float Place, float Size, Color Color);
}
