/*
 * Builds the tower from flat cut-outs, from the ground up. Build gives the base and each storey a
 * part of its own, which appears at its own time, and the helpers draw walls, roof and horns in
 * heights measured from the foot of that part. Higher layers cover lower ones, so the numbers
 * passed to Cut must keep their order across the helpers.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A Japanese castle tower on its stone base, about eleven units high. Its storeys appear one after another.</summary>
internal static class Castle
{
    /// <summary>
    /// From the lowest storey to the highest. Build needs one time more than there are entries,
    /// because the first belongs to the base.
    /// </summary>
    private static readonly (float Width, float Height, float Roof)[] Storeys = [(6.2f, 1.1f, 0.9f), (5, 1, 0.85f), (3.8f, 0.95f, 0.8f), (2.7f, 0.9f, 0.9f)];

    /// <param name="times">The times in seconds at which the base and the four storeys appear.</param>
    public static SceneObject Build(IReadOnlyList<double> times, SamuraiPaints paints)
    {
        var piece = new SceneObject("Castle");
        var ground = Rise(0, 0);
        ground.Cut(0, paints.Masonry, "-4.6,-2 4.6,-2 3.5,0.6 -3.5,0.6");
        // A hill covers the lower edge of the base and melts into the paper.
        ground.Cut(5, paints.Ridges[2], Ink.Shape(Ink.Round(new(-10, -4, 0), new(-8, -0.7f, 0), new(-6.6f, -0.3f, 0), new(-5.6f, 0.35f, 0),
            new(-4.4f, 0.2f, 0), new(-3.2f, 0.5f, 0), new(-2, 0, 0), new(-0.6f, 0.1f, 0), new(0.8f, -0.05f, 0), new(2.2f, 0.3f, 0), new(3.4f, 0.15f, 0),
            new(4.8f, 0.6f, 0), new(6, 0, 0), new(7.6f, -0.4f, 0), new(10, -4, 0))));
        // This is the upper edge of the masonry. Each storey then stands on the ridge below it, at
        // 0.6, 2.6, 4.45 and 6.2.
        var foot = 0.6f;
        foreach (var (i, (width, height, roof)) in Storeys.Index())
        {
            var storey = Rise(i + 1, foot);
            AddWalls(storey, width, height, paints);
            AddRoof(storey, width, height, roof, paints);
            foot += height + roof;
            if (i == Storeys.Length - 1) AddHorns(storey, height + roof, paints);
        }

        return piece;

        SceneObject Rise(int number, float height) => piece.Part("Storey", new(0, height, 0)).Flows(times[number], 0.4f, isUpwards: true, Ease.OutBack);
    }

    private static void AddWalls(SceneObject storey, float width, float height, SamuraiPaints paints)
    {
        storey.Cut(1, paints.Steel, Text($"{-0.5f * width},0 {0.5f * width},0 {0.47f * width},{height} {-0.47f * width},{height}"));
        // The windows are spread over 84% of the width: a width of 5 gives five, from -2.1 to 2.1.
        // The division below needs at least two, thus a width of 1.8 or more.
        var windows = (int)(width / 0.9f);
        storey.Cut(2, paints.Hilt, [.. Enumerable.Range(0, windows).Select(n => (0.84f * n / (windows - 1) - 0.42f) * width).Select(x =>
            Text($"{x - 0.09f},{0.3f * height} {x + 0.09f},{0.3f * height} {x + 0.09f},{0.75f * height} {x - 0.09f},{0.75f * height}"))]);
    }

    private static void AddRoof(SceneObject storey, float width, float height, float roof, SamuraiPaints paints)
    {
        var eaves = 0.5f * width + 0.8f;
        var top = height + roof;
        // Both texts form one outline, so the space that ends the first must stay. The lower edge
        // dips below `height` to hide the top of the walls, and the tips curl up.
        storey.Cut(3, paints.Hilt, Text($"{-eaves - 0.25f},{height + 0.28f} {-eaves + 0.2f},{height - 0.05f} 0,{height - 0.18f} {eaves - 0.2f},{height - 0.05f} ")
            + Text($"{eaves + 0.25f},{height + 0.28f} {eaves - 0.7f},{height + 0.42f} {0.36f * width},{top} {-0.36f * width},{top} {0.7f - eaves},{height + 0.42f}"));
        // The gable rises above the ridge by 0.15 of the roof and overlaps the walls of the next
        // storey.
        storey.Cut(4, paints.Masonry, Text($"{-0.2f * width},{height + 0.1f} {0.2f * width},{height + 0.1f} 0,{height + 1.15f * roof}"));
    }

    // Adds the two golden fish on the ridge as red horns.
    private static void AddHorns(SceneObject storey, float top, SamuraiPaints paints)
    {
        // The horns start 0.1 below the ridge, so that no gap shows.
        foreach (var side in new[] { -1, 1 })
            storey.Cut(4, paints.Cord, Ink.Stroke(new(0.9f * side, top - 0.1f, 0.2f), new(1.15f * side, top + 0.4f, 0.16f), new(side, top + 0.85f, 0.02f)));
    }

    /// <summary>
    /// Commas separate the coordinates, so a culture with decimal commas would spoil the outlines.
    /// </summary>
    private static string Text(FormattableString text) => FormattableString.Invariant(text);
}
