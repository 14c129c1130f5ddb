using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Mushrooms with a wide cap. The cap of a large one leans back, so that its gills are visible.</summary>
internal static class Toadstool
{
    /// <summary>Half of the cross-section of a cap that is one unit wide.</summary>
    public const string Cap = "Turned 0,0.02 0.46,-0.07 0.5,-0.05 0.49,0.05 0.42,0.22 0.28,0.35 0.14,0.41 0,0.43";

    // Half of the cross-section of a stem that is one unit high, and of the ring below the cap.
    private const string Stem = "Turned 0,-0.05 0.15,-0.05 0.13,0.03 0.085,0.2 0.065,0.6 0.08,1 0,1";
    private const string Ring = "Turned 0.06,0 0.17,-0.06 0.08,0.05";

    // The part of the stem above the ring, which the gills light up.
    private const string LitStem = "Turned 0,0.66 0.072,0.66 0.09,1 0,1";

    private static readonly string Gills = "Plate " + Rays(22, 0.45f, 0.12f);

    /// <summary>Builds a small mushroom, which shows the top of its cap.</summary>
    public static SceneObject Small(double time, float beat, int times, float size, float height, Material stem, Material cap, Material dots)
    {
        var piece = new SceneObject("Toadstool");
        piece.Solid(Stem, default, new(1.3f * size, height, 1.3f * size), stem);
        var head = piece.Part("Cap", new(0, height, 0), new(6, 0, 0)).Beats(time, beat, times, new(1.14f, 0.7f, 1.14f), Ease.OutBack);
        head.Solid(Cap, default, new Vector3(1, 0.8f, 1) * size, cap);
        AddDots(head, size, dots);
        return piece;
    }

    /// <summary>Builds a large mushroom whose gills light up at `lights`. From then on, its cap bounces `times` times, once with each beat.</summary>
    /// <param name="lean">The angle in degrees by which the stem leans to the left.</param>
    public static SceneObject Lamp(double lights, float beat, int times, float size, float height, float lean,
        Material stem, Material cap, Material dots, Material glow)
    {
        var piece = new SceneObject("Lamp");
        var body = piece.Part("Lean", default, new(0, 0, lean));
        body.Solid(Stem, default, new(size, height, size), stem);
        body.Solid(Ring, new(0, 0.66f * height, 0), new(size), stem);
        var head = body.Part("Cap", new(0, height, 0), new(25, 0, -lean)).Beats(lights, beat, times, new(1.07f, 0.84f, 1.07f), Ease.OutBack);
        head.Solid(Cap, default, new(size), cap);
        AddDots(head, size, dots);
        var light = head.Part("Light", new(0, -0.075f * size, 0)).Grows(lights, beat);
        light.Solid("Cylinder 24", default, new(0.93f * size, 0.01f * size, 0.93f * size), Bright("Gills", "#FFD866"));
        light.Solid(Gills, new(0, -0.01f * size, 0), new(size, 0.01f * size, size), Bright("Folds", "#F2963C"));
        body.Part("Lit stem", default).Grows(lights, 0.1f).Solid(LitStem, default, new(size, height, size), Bright("Lit stem", "#FFE9B4"));
        piece.Part("Shine", default).Grows(lights, beat).Glow(new(0, 0.13f, 0), 2 * size, glow, Palette.Read("#FFB04A").WithAlpha(0.6f), tilt: 90);
        return piece;
    }

    /// <summary>Adds dots to the front of a cap.</summary>
    public static void AddDots(SceneObject cap, float size, Material dots)
    {
        foreach (var (away, up, around, width) in new[]
                 { (0.45f, 0.14f, 268, 0.15f), (0.43f, 0.19f, 222, 0.12f), (0.44f, 0.17f, 316, 0.13f), (0.31f, 0.32f, 244, 0.14f), (0.27f, 0.35f, 302, 0.17f) })
        {
            var (ahead, aside) = MathF.SinCos(around * Maths.Radians);
            cap.Solid("Sphere 8", new Vector3(away * aside, up, away * ahead) * size, new Vector3(width, 0.7f * width, width) * size, dots);
        }
    }

    private static Material Bright(string name, string color) => new(Shaders.Unlit, name) { Color = Palette.Read(color) };

    // Returns the outline of a star with many thin points.
    private static string Rays(int count, float outer, float inner) => string.Join(' ', Enumerable.Range(0, 2 * count).Select(i =>
    {
        var (up, aside) = MathF.SinCos(i * MathF.PI / count);
        var away = i % 2 == 0 ? outer : inner;
        return FormattableString.Invariant($"{away * aside:0.###},{away * up:0.###}");
    }));
}
