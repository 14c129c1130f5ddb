using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What the piano is made of. Everything changes its colours together, with the phrases of the song.</summary>
internal sealed class PianoPaint
{
    // Of a cold night, so that sides are not only darker.
    private static readonly Color Shade = new(0.62f, 0.62f, 1);

    public Material Path { get; } = CourseBuilder.Material("Ground");
    public Material White { get; } = new(Shaders.Diffuse, "White keys");
    public Material Black { get; } = new(Shaders.Diffuse, "Black keys");
    public Material Glow { get; } = new(Shaders.Diffuse, "Struck");

    /// <summary>What the accompaniment lights up in.</summary>
    public Material Echo { get; } = new(Shaders.Diffuse, "Echo");
    public Material Brass { get; } = new(Shaders.Diffuse, "Brass");
    public Material Felt { get; } = new(Shaders.Diffuse, "Felt");
    public Material Wood { get; } = new(Shaders.Diffuse, "Wood");
    public Material String { get; } = new(Shaders.Diffuse, "Strings");

    /// <summary>Light that falls onto things, from near and from far.</summary>
    public Material Spot { get; } = new(Shaders.ParticleAdditive, "Spotlight");
    public Material Beam { get; } = new(Shaders.ParticleAdditive, "Beams");

    // The same in every look.
    public Material Moon { get; } = new(Shaders.Unlit, "Moon") { Color = new(0.52f, 0.66f, 0.9f) };

    public Material Candle { get; } = new(Shaders.ParticleAdditive, "Candlelight") { Color = new(0.55f, 0.34f, 0.12f) };

    private Material[] All => [Path, White, Black, Glow, Echo, Brass, Felt, Wood, String, Spot, Beam];

    /// <summary>A look from the colours of the air and of all materials, in the order above.</summary>
    public ColorSet Look(string colors)
    {
        var list = colors.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static color => Palette.Read("#" + color)).ToArray();
        if (list.Length != All.Length + 1) throw new ArgumentException($"A look has {All.Length + 1} colours, not {list.Length}.");
        var surroundings = Moods.Air(list[0], Shade, shine: 0.3f);
        return new()
        {
            MenuColorSetName = "Piano", SpritesColor = Color.White, PercentTextsColor = list[4],
            gameCameraColors = surroundings, menuCameraColors = surroundings, GradientMaterial = CourseBuilder.Material("GradientMaterial"),
            matColors = [.. All.Zip(list[1..], Moods.Paint)],
        };
    }
}
