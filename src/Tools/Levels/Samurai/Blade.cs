using Segno.Engine;

namespace Segno.Tools;

/// <summary>A drawn sword as a flat figure. The hand holds it at the origin, and the blade points to the right.</summary>
internal static class Blade
{
    private const float Hilt = 2;

    /// <summary>Adds the sword. Its steel has a rim, so that the sword is visible by day and by night.</summary>
    public static void AddBlade(this SceneObject part, float length, Material steel, Material rim, Material cord)
    {
        part.Cut(7, rim,
            Cutout.Line(new(-0.1f, 0, 0.36f), new(0.35f * length, -0.1f, 0.38f), new(0.7f * length, 0.12f, 0.34f), new(0.93f * length, 0.42f, 0.24f),
                new(length, 0.56f, 0.03f)),
            Cutout.Line(new(-Hilt, 0.12f, 0.28f), new(-Hilt / 2, 0.03f, 0.28f), new(0, 0, 0.28f)), "-0.09,-0.46 0.09,-0.46 0.09,0.46 -0.09,0.46");
        part.Cut(8, steel, Cutout.Line(new(0.1f, 0, 0.22f), new(0.35f * length, -0.09f, 0.24f), new(0.7f * length, 0.13f, 0.2f),
            new(0.93f * length, 0.43f, 0.12f), new(0.98f * length, 0.52f, 0.02f)));
        part.Cut(8, cord, [.. Enumerable.Range(0, 3).Select(static i => 0.35f + 0.5f * i - Hilt).Select(static x =>
            FormattableString.Invariant($"{x:0.##},0.2 {x + 0.15f:0.##},0.06 {x:0.##},-0.08 {x - 0.15f:0.##},0.06"))]);
    }
}
