using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The materials of a level, and its looks. A look has four colours: air (background and fog), path, ground and one strong accent. Most materials take
/// their colours from these four. A level adds materials of its own:
/// <code>
/// internal sealed class ParkPaints : Paints
/// {
///     public ParkPaints() => Canvas = Own("Canvas", look => Color.Lerp(look.Accent, Color.White, 0.6f));
///
///     public Material Canvas { get; }
///
///     public IReadOnlyList&lt;ColorSet> Phrases => [Look("F4D8C0 C04048 5FA890 F0B040"), Look("F8E8D0 A83050 70B8A0 F0B040", (Canvas, "FFFFFF"))];
/// }
/// </code>
/// <c>course.Wear(paints.Phrases)</c> applies the looks. The command <c>courses</c> reports where the path is about as bright as the line or the ground.
/// </summary>
public class Paints
{
    private readonly List<(Material Material, Func<FourColors, Color> Follow)> all = [];

    public Paints()
    {
        all.Add((Path, static look => look.Path));
        Ground = Own("Land", static look => look.Ground);
        Rise = Own("Rise", static look => Color.Lerp(look.Ground, look.Air, 0.28f));
        Deep = Own("Deep", static look => look.Ground * 0.66f);
        Motif = Own("Motif", static look => Contrast.Brightness(look.Ground) > 0.1f ? look.Ground * 0.83f : Color.Lerp(look.Ground, look.Air, 0.2f) * 1.2f);
        Stone = Own("Stone", static look => Color.Lerp(Grey(look.Ground), look.Air, 0.4f) * 1.12f);
        Dark = Own("Dark", static look => Color.Lerp(look.Ground, look.Accent, 0.12f) * 0.42f);
        Accent = Own("Accent", static look => look.Accent);
        Pale = Own("Pale", static look => Color.Lerp(look.Accent, Color.White, 0.72f));
    }

    public Material Path { get; } = CourseBuilder.Material("Ground");

    /// <summary>Materials for the ground (`Ground`), for objects that rise from the ground (`Rise`), and for shadows on the ground (`Deep`).</summary>
    public Material Ground { get; }
    public Material Rise { get; }
    public Material Deep { get; }

    /// <summary>The material for patterns on the ground, with little contrast to the ground.</summary>
    public Material Motif { get; }

    /// <summary>Materials for walls and rocks (`Stone`), and for dark parts (`Dark`).</summary>
    public Material Stone { get; }
    public Material Dark { get; }

    /// <summary>Materials in the accent colour (`Accent`), and in a pale tint of the accent colour (`Pale`).</summary>
    public Material Accent { get; }
    public Material Pale { get; }

    /// <summary>
    /// Returns a look from the hexadecimal colours "air path ground accent". `others` sets the colours of single materials.
    /// </summary>
    public ColorSet Look(string colors, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var look = FourColors.Read(colors);
        var paints = all.ToDictionary(static paint => paint.Material, paint => paint.Follow(look).WithAlpha(1));
        foreach (var (material, color) in others) paints[material] = Palette.Read("#" + color);
        // In bright air, the sides that face away from the light are brighter. They take on the colour of the air.
        var air = Moods.Air(look.Air, Tone(look.Air, 0.78f), depth: 0.95f - 0.35f * Contrast.Brightness(look.Air));
        return new()
        {
            gameCameraColors = air, menuCameraColors = air, PercentTextsColor = look.Accent, SpritesColor = Color.White,
            matColors = [.. paints.Select(static paint => Moods.Paint(paint.Key, paint.Value))],
        };
    }

    /// <summary>Adds a material of this level. `follow` receives the four colours of a look and returns the colour of the material.</summary>
    protected Material Own(string name, Func<FourColors, Color> follow, string shader = Shaders.Scenery)
    {
        var material = new Material(shader, name);
        all.Add((material, follow));
        return material;
    }

    // Returns a slightly paler colour of the same hue. Its strongest component is `light`, unless `color` is almost black.
    private static Color Tone(Color color, float light)
    {
        var strongest = Math.Max(Math.Max(color.R, color.G), Math.Max(color.B, 0.05f));
        return Color.Lerp(color * (light / strongest), new(light, light, light), 0.25f).WithAlpha(1);
    }

    private static Color Grey(Color color)
    {
        var light = (color.R + color.G + color.B) / 3;
        return Color.Lerp(color, new(light, light, light), 0.5f);
    }
}

/// <summary>The four colours of a look.</summary>
public readonly record struct FourColors(Color Air, Color Path, Color Ground, Color Accent)
{
    /// <summary>Reads four colours from a text such as "0F4249 E27E98 0B3A3B FF5F96".</summary>
    public static FourColors Read(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var air, var path, var ground, var accent]
        ? new(Palette.Read("#" + air), Palette.Read("#" + path), Palette.Read("#" + ground), Palette.Read("#" + accent))
        : throw new FormatException($"\"{text}\" are not the colours of air, path, ground and accent.");
}
