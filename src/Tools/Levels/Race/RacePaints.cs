using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lights in the dark, and what a wet road makes of them.</summary>
internal sealed class RacePaints : Paints
{
    // Air, path, ground and accent; then the sky over the town.
    private static readonly (string Look, string Sky)[] Hours =
    [
        ("0A0C20 3A50C8 141A34 5CC8FF", "2A2C74"),
        ("0D0A22 B0348C 1A1534 FF5AA8", "5A2478"),
        ("100A20 C83A78 1E1432 FF6A8C", "7A2870"),
        ("080A1E 3A50C8 141834 5CE0FF", "28307C"),
        ("140D18 C8501E 241824 FFA040", "7A3A34"),
        ("160A22 E03A84 261634 FF6ACC", "B03484"),
        ("140C2A C83C8C 241A40 FF8AD0", "E0609C"),
    ];

    // How much of a light comes back from the road.
    private const float Shine = 0.36f;

    private readonly Dictionary<Material, Material> reflections = [];

    public RacePaints()
    {
        Rail = Light("Rail", static look => Color.Lerp(look.Path, look.Accent, 0.75f));
        Mark = Light("Marks", static look => Color.Lerp(look.Ground, new(0.75f, 0.8f, 1), 0.22f));
        Dry = Light("Dry road", static look => Color.Lerp(look.Air, look.Ground, 0.5f));
        Steel = Own("Steel", static look => look.Ground * 1.1f);
        Walls = Own("Walls", static look => Color.Lerp(look.Ground, look.Air, 0.4f));
        Tail = Light("Tail lights", static _ => Read("FF2438"));
        Head = Light("Head lights", static _ => Read("FFF4D8"));
        Lamp = Light("Street lamps", static _ => Read("FFC078"));
        Windows = [Light("Warm windows", static look => Color.Lerp(Read("FFC878"), look.Air, 0.3f)), Light("Cold windows", static look => Color.Lerp(Read("78C8FF"), look.Air, 0.4f)), Light("Late windows", static look => Color.Lerp(look.Accent, look.Air, 0.35f))];
        Bodies = [Own("Night blue", static _ => Read("2A3C7C")), Own("Wine", static _ => Read("7C2048")), Own("Silver", static _ => Read("6C7490"))];
        Glass = Own("Glass", static _ => Read("10142C"));
        Sky = Daybreak.Melting("Sky", -0.36f, -0.1f);
        Halo = new(Shaders.ParticleAdditive, "Halo");
    }

    /// <summary>The edges of the path.</summary>
    public Material Rail { get; }
    public Material Mark { get; }
    public Material Dry { get; }
    public Material Steel { get; }
    public Material Walls { get; }
    public Material Tail { get; }
    public Material Head { get; }
    public Material Lamp { get; }
    public Material[] Windows { get; }
    public Material[] Bodies { get; }
    public Material Glass { get; }
    public Material Sky { get; }

    /// <summary>Soft light, which has its own colours.</summary>
    public Material Halo { get; }

    /// <summary>Only once all reflections are known.</summary>
    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select(hour => Dress(hour.Look, hour.Sky))];

    /// <summary>What the wet road shows of a material.</summary>
    public Material Reflection(Material material)
    {
        if (!reflections.TryGetValue(material, out var reflection)) reflections[material] = reflection = new(material.Shader, material.Name + " in the wet");
        return reflection;
    }

    private Material Light(string name, Func<FourColors, Color> follow)
    {
        var material = Own(name, follow);
        material.Shader = Shaders.Unlit;
        return material;
    }

    private ColorSet Dress(string look, string sky)
    {
        var (air, set) = (FourColors.Read(look).Air, Look(look));
        var colors = set.matColors.ToDictionary(static paint => paint.Mat!, static paint => paint.Col);
        set.matColors = [.. set.matColors, Moods.Paint(Sky, air, Read(sky)), .. reflections.Select(pair => Moods.Paint(pair.Value, Color.Lerp(air, colors[pair.Key], Shine)))];
        return set;
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
