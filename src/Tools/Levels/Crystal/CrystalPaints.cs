using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Rock that is seen only where the line is, and crystals that light up when it turns.</summary>
internal sealed class CrystalPaints : Paints
{
    // Air, path, ground and accent; then the light in the depths, the walls from far to near, and whoever sits there.
    private static readonly (string Look, string Depths, string Far, string Near, string Fur)[] Looks =
    [
        ("141A52 7488DC 222A60 9AE8FF", "3A5CB8", "1E2C78", "090C2C", "141C58"),
        ("18227A 8498F4 2A3270 9AE8FF", "4A78E0", "2438A0", "0A0E3A", "182470"),
        ("341C84 A88CF4 3A2878 E0B0FF", "9A5CE8", "4C28A8", "160A40", "34187C"),
        ("063E50 48C4CC 0A2834 7AFFE0", "1CB0A8", "0C6070", "04202C", "0A4A58"),
        ("100C2C 8890CC 20204C FFB040", "2A2260", "1A1644", "080618", "18123C"),
        ("5A1880 F080DC 4C2480 FFC070", "FF7AA8", "9C2C98", "2C0A48", "6A2090"),
        ("FFDC9C A83A20 58A07A FF9040", "62C0F0", "8CC8A0", "5CA888", "4C8C9C"),
    ];

    public CrystalPaints()
    {
        foreach (var material in new[] { Ground, Rise, Stone })
        {
            material.Shader = Shaders.ColorPoint;
            material.SetFloat("_Darkness", 0.36f);
            material.SetColor("_CausticColor", new(0.08f, 0.42f, 0.4f));
            material.SetFloat("_CausticScale", 0.28f);
        }

        Vein = Own("Vein", static look => Color.Lerp(look.Ground, look.Air, 0.4f) * 1.3f);
        Vein.Shader = Shaders.Scanning;
        Vein.SetColor("_ScanColor", new(0.6f, 0.91f, 1));
        Flash = Own("Flash", static look => look.Accent * 0.9f);
        Flash.Shader = Shaders.ParticleAdditive;
        Shaft = Own("Shaft", static look => look.Accent * 0.16f);
        Shaft.Shader = Shaders.ParticleAdditive;
        Glimmer = Own("Glimmer", static look => look.Accent * 0.5f);
        Glimmer.Shader = Shaders.ParticleAdditive;
        Breath = Own("Breath", static look => look.Accent * 0.8f, Shaders.ParticleAdditive);
        Edge = new(Shaders.Flare, "Edge");
        Depths = Daybreak.Sky("Depths", 0);
        Walls = [.. Enumerable.Range(0, 3).Select(static row => Daybreak.Melting($"Wall {row}", -0.31f, -0.2f))];
        Fur = Daybreak.Melting("Fur", -0.285f, -0.2f);
        Belly = Daybreak.Melting("Belly", -0.285f, -0.2f);
        Day = Daybreak.Sky("Day", 0);
        (Day.Color, var high) = (Read("FFDC9C"), Read("62C0F0"));
        Day.SetColor("_TopColor", high);
        Hills = [Daybreak.Melting("Far hills", -0.3f, -0.16f), Daybreak.Melting("Hills", -0.3f, -0.16f), Daybreak.Melting("Near hill", -0.302f, -0.262f)];
        foreach (var (hills, color) in Hills.Zip(["7CB8C0", "5CA888", "58A07A"]))
        {
            hills.Color = Read("FFDC9C");
            hills.SetColor("_TopColor", Read(color));
        }
    }

    /// <summary>Rock through which a band of light runs.</summary>
    public Material Vein { get; }

    /// <summary>Flares up with each turn, and what shines a little all the time.</summary>
    public Material Flash { get; }
    public Material Glimmer { get; }

    /// <summary>Edges of the walls, which flash too.</summary>
    public Material Edge { get; }

    /// <summary>Where the hall ends, and its walls from far to near.</summary>
    public Material Depths { get; }
    public IReadOnlyList<Material> Walls { get; }

    /// <summary>Whoever lives there.</summary>
    public Material Fur { get; }
    public Material Belly { get; }
    public Material Eye { get; } = new(Shaders.Far, "Eye");
    public Material Pupil { get; } = new(Shaders.Far, "Pupil") { Color = new(0.04f, 0.03f, 0.1f) };
    public Material Gleam { get; } = new(Shaders.Far, "Gleam") { Color = Color.White };

    /// <summary>What it blows up while it sleeps.</summary>
    public Material Breath { get; }

    /// <summary>Its young, who come close.</summary>
    public Material Young { get; } = new(Shaders.Diffuse, "Young");
    public Material Bib { get; } = new(Shaders.Diffuse, "Bib");

    /// <summary>What lies outside.</summary>
    public Material Day { get; }
    public IReadOnlyList<Material> Hills { get; }

    /// <summary>Light that falls in from above.</summary>
    public Material Shaft { get; }

    /// <summary>The light of a sound, which fades by itself and so keeps the colour of its phrase.</summary>
    public Material Ring(int phrase) => new(Shaders.ParticleAdditive, $"Ring {phrase}") { Color = FourColors.Read(Looks[phrase - 1].Look).Accent * 0.95f };

    public IReadOnlyList<ColorSet> Phrases => [.. Looks.Select((look, i) => i < Looks.Length - 1 ? Dress(look) : Daylit(Dress(look)))];

    private ColorSet Dress((string Look, string Depths, string Far, string Near, string Fur) colors)
    {
        var (look, set) = (FourColors.Read(colors.Look), Dim(Look(colors.Look)));
        var (far, near, fur) = (Read(colors.Far), Read(colors.Near), Read(colors.Fur));
        set.matColors =
        [
            .. set.matColors, Moods.Paint(Depths, look.Air, Read(colors.Depths)), Moods.Paint(Edge, look.Accent * 0.8f), Moods.Paint(Eye, look.Accent),
            .. Walls.Select((wall, row) => Moods.Paint(wall, look.Air, Color.Lerp(far, near, row / 2f))),
            Moods.Paint(Young, Color.Lerp(fur, look.Accent, 0.3f)), Moods.Paint(Bib, Color.Lerp(fur, look.Accent, 0.52f)),
            Moods.Paint(Fur, look.Air, fur), Moods.Paint(Belly, look.Air, Color.Lerp(fur, look.Accent, 0.16f)),
        ];
        return set;
    }

    // Outside one sees all of the rock, wherever the line is.
    private static ColorSet Daylit(ColorSet look)
    {
        foreach (ref var paint in look.matColors.AsSpan())
            if (paint.shader == Shaders.ColorPoint) paint.shader = Shaders.Diffuse;
        return look;
    }

    // There is no sun: whatever has no light of its own is lit from all sides.
    private static ColorSet Dim(ColorSet look)
    {
        (look.gameCameraColors!.AmbientIntensity, look.gameCameraColors.AmbientColor) = (1.08f, new(0.95f, 0.97f, 1));
        return look;
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
