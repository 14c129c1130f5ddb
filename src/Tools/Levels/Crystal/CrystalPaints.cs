using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Rock that is seen only where the line is, and crystals that light up when it turns.</summary>
internal sealed class CrystalPaints : Paints
{
    private static readonly string[] Looks =
    [
        "05060F 5468B0 222A60 9AE8FF",
        "080A1E 6478D8 2A3270 9AE8FF",
        "0C0820 8C70E0 3A2878 D0A8FF",
        "04141C 34A8B8 0A2834 7AFFE0",
        "030308 50608C 0C0E1C 9AE8FF",
        "160A2C D868C8 4C2480 FFC070",
    ];

    private const string Morning = "FFDC9C A83A20 58A07A FF9040";

    public CrystalPaints()
    {
        foreach (var material in new[] { Ground, Rise, Stone })
        {
            material.Shader = Shaders.ColorPoint;
            material.SetFloat("_Darkness", 0.2f);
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
    }

    /// <summary>Rock through which a band of light runs.</summary>
    public Material Vein { get; }

    /// <summary>Flares up with each turn, and what shines a little all the time.</summary>
    public Material Flash { get; }
    public Material Glimmer { get; }

    /// <summary>Light that falls in from above.</summary>
    public Material Shaft { get; }

    public IReadOnlyList<ColorSet> Phrases => [.. Looks.Select(look => Dim(Look(look))), Daylit(Dim(Look(Morning)))];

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
}
