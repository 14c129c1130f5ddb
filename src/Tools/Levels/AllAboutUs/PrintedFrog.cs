using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the frog that looks to the right. It is printed with both inks. It takes up four layers.</summary>
internal static class PrintedFrog
{
    // The outlines of the frog before its meal: its body, its front leg and its feet.
    private static readonly string[] Thin =
    [
        Ink.Shape(Curve(new(6.1f, 6.4f, 0), new(5.3f, 7.5f, 0), new(4.2f, 8.2f, 0), new(3.7f, 9.3f, 0), new(2.6f, 9.9f, 0), new(1.4f, 9.4f, 0),
            new(0.9f, 8.3f, 0), new(-1, 7.4f, 0), new(-3.2f, 5.6f, 0), new(-4.9f, 3.1f, 0), new(-5.3f, 1.1f, 0), new(-4.4f, 0, 0), new(-2, -0.2f, 0),
            new(1, -0.1f, 0), new(3.4f, 0.7f, 0), new(4.9f, 2.5f, 0), new(5.2f, 4.3f, 0), new(5.9f, 5.4f, 0), new(6.1f, 6.4f, 0))),
        Ink.Stroke(Curve(new(3, 3.4f, 2), new(4, 1.9f, 1.5f), new(3.7f, 0.5f, 1.1f), new(4.4f, -0.5f, 0.8f))),
        Ink.Shape(Curve(new(3.9f, -0.9f, 0), new(4, 0, 0), new(5.2f, -0.1f, 0), new(6.4f, 0.1f, 0), new(6.7f, -0.2f, 0), new(6, -0.5f, 0),
            new(7, -0.7f, 0), new(6.9f, -1, 0), new(5.4f, -1, 0), new(3.9f, -0.9f, 0))),
        Ink.Shape(Curve(new(-4.9f, -0.7f, 0), new(-3, 0.2f, 0), new(0, 0.1f, 0), new(1.6f, -0.1f, 0), new(3, 0.2f, 0), new(3.3f, -0.2f, 0), new(2.4f, -0.5f, 0),
            new(3.5f, -0.7f, 0), new(3.4f, -1, 0), new(0, -1, 0), new(-4, -1, 0), new(-4.9f, -0.7f, 0))),
    ];

    // The front edge and the back edge of the frog after its meal.
    private static readonly Vector3[] Front = Curve(new(3.2f, 11.7f, 0), new(4.3f, 11, 0), new(4.7f, 10, 0), new(5.6f, 9.4f, 0), new(6.2f, 8.3f, 0),
        new(5.9f, 7.3f, 0), new(5.4f, 6.2f, 0), new(5.9f, 4, 0), new(6, 0.4f, 0), new(5.2f, -3.2f, 0), new(3, -5.2f, 0), new(0, -5.7f, 0));
    private static readonly Vector3[] Back = Curve(new(3.2f, 11.7f, 0), new(2, 11.2f, 0), new(1.5f, 10.2f, 0), new(-1, 9.7f, 0), new(-3.9f, 8.1f, 0),
        new(-5.6f, 4.8f, 0), new(-6, 0.4f, 0), new(-5.2f, -3.2f, 0), new(-3, -5.2f, 0), new(0, -5.7f, 0));

    /// <summary>The back edge of the frog when it shouts, from the top of the screen to its bottom.</summary>
    public static Vector3[] ShoutingBack { get; } = Edge(new(-0.6f, 13.5f, 0), new(-2.2f, 13.1f, 0), new(-2.8f, 11.6f, 0), new(-4.2f, 9.8f, 0),
        new(-5.5f, 7, 0), new(-6, 4, 0), new(-6, 0.4f, 0));

    /// <summary>The front edge of the frog when it has the mouth of the piano.</summary>
    public static Vector3[] PianoMouth { get; } = Edge(new(-0.6f, 13.5f, 0), new(1, 13.1f, 0), new(1.6f, 11.9f, 0), new(3.4f, 11.8f, 0), new(5.2f, 12.3f, 0),
        new(6.5f, 11.9f, 0), new(6.4f, 10.8f, 0), new(4.4f, 9.9f, 0), new(1.4f, 8.8f, 0), new(-1.9f, 7, 0), new(-1.2f, 7, 0), new(5.6f, 6.5f, 0),
        new(6.5f, 5.9f, 0), new(6.4f, 4.6f, 0), new(5.4f, 3.6f, 0), new(5.6f, 1.6f, 0), new(5.8f, -1, 0));

    /// <summary>The front edge of the frog when it has the mouth of the trumpet. It ends at the bell.</summary>
    public static Vector3[] TrumpetMouth { get; } = Edge(new(-0.6f, 13.5f, 0), new(0.6f, 13.1f, 0), new(0.9f, 11.4f, 0), new(1.4f, 10, 0), new(4.4f, 10, 0),
        new(4.4f, 7, 0), new(2.2f, 7, 0), new(2.2f, 5.8f, 0), new(3.8f, 4, 0), new(5.3f, 2.2f, 0), new(5.9f, 0, 0));

    /// <summary>The outlines of the frog after its meal: its body and its feet.</summary>
    public static IReadOnlyList<string> Fat { get; } =
    [
        Ink.Shape([.. Front, .. Back.Reverse()]),
        Foot(-3.8f), Foot(2.4f),
    ];

    /// <summary>The mouth and the thigh of the frog after its meal.</summary>
    public static IReadOnlyList<string> FatLines { get; } =
    [
        Ink.Stroke(Curve(new(6.15f, 7.9f, 0.1f), new(4.9f, 7.6f, 0.26f), new(3.4f, 7.9f, 0.28f), new(2.1f, 8.9f, 0.06f))),
        Ink.Stroke(Curve(new(-5.4f, -1, 0.08f), new(-4, 0, 0.3f), new(-2.2f, -0.8f, 0.36f), new(-1.6f, -2.8f, 0.36f), new(-2.6f, -4.8f, 0.08f))),
    ];

    /// <summary>Draws the thin frog.</summary>
    /// <param name="plates">The parts for the blue and the yellow ink, which may move apart.</param>
    public static void AddFrog(this SceneObject frog, AllAboutUsPaints paints, (SceneObject Blue, SceneObject Yellow) plates)
    {
        foreach (var outline in Thin)
        {
            plates.Blue.Draw(0, paints.Blue, outline);
            plates.Yellow.Draw(0, paints.Yellow, outline);
        }

        frog.Draw(1, paints.SolidYellow, Ink.Stroke(Curve(new(-4.5f, 0.7f, 0.08f), new(-4.8f, 2.5f, 0.3f), new(-3.3f, 4.2f, 0.36f), new(-1, 4, 0.36f),
            new(0.4f, 2.4f, 0.36f), new(-0.3f, 0.8f, 0.3f), new(-2, 0.15f, 0.06f))));
        frog.Draw(1, paints.SolidYellow, Ink.Stroke(Curve(new(6.05f, 6, 0.1f), new(4.6f, 5.5f, 0.28f), new(2.8f, 5.6f, 0.3f), new(1.2f, 6.5f, 0.08f))));
        frog.AddSpots(1, paints, (-2.2f, 5.5f, 1.2f), (-0.5f, 6.2f, 0.8f), (-3.6f, 4.7f, 0.6f));
        frog.Draw(1, paints.Black, Oval(5.3f, 6.9f, 0.3f, 0.2f));
        frog.Part("Eye", new(2.55f, 8.4f, 0)).AddSleepyEye(paints);
    }

    /// <summary>Draws the frog after its meal, without its eye.</summary>
    /// <returns>The place for the eye.</returns>
    public static SceneObject AddFatFrog(this SceneObject frog, AllAboutUsPaints paints)
    {
        foreach (var outline in Fat)
            foreach (var ink in new[] { paints.Blue, paints.Yellow }) frog.Draw(0, ink, outline);
        foreach (var line in FatLines) frog.Draw(1, paints.SolidYellow, line);
        frog.AddSpots(1, paints, (-3.5f, 7.8f, 0.7f), (-2, 8.8f, 1), (-0.4f, 9.2f, 0.6f));
        frog.Draw(1, paints.Black, Oval(5.4f, 8.75f, 0.3f, 0.2f));
        return frog.Part("Eye", new(3.1f, 10.2f, 0));
    }

    /// <summary>Draws the blue spots of a frog.</summary>
    public static void AddSpots(this SceneObject frog, int layer, AllAboutUsPaints paints, params ReadOnlySpan<(float X, float Y, float Size)> spots)
    {
        foreach (var (x, y, size) in spots) frog.Draw(layer, paints.SolidBlue, Oval(x, y, size, 0.86f * size));
    }

    /// <summary>Draws an eye with a lid over its upper half.</summary>
    public static void AddSleepyEye(this SceneObject eye, AllAboutUsPaints paints)
    {
        eye.Draw(1, paints.SolidYellow, Oval(0, 0, 2.1f, 2.1f));
        eye.Draw(2, paints.Black, Oval(0.2f, -0.35f, 1.4f, 0.5f));
        eye.Draw(3, paints.Green, Ink.Shape([new(-1.25f, 0, 0), .. Curve(new(1.25f, 0, 0), new(0.95f, 0.95f, 0), new(0, 1.4f, 0), new(-0.95f, 0.95f, 0),
            new(-1.25f, 0, 0))]));
    }

    // Returns an edge of the frog after its meal. It goes on to the top and to the bottom of the screen. `points` are above its bottom.
    private static Vector3[] Edge(params ReadOnlySpan<Vector3> points)
    {
        var side = MathF.Sign(points[^1].X);
        return
        [
            points[0] with { Y = 30 }, .. Curve([.. points, new(5.2f * side, -3.2f, 0), new(3 * side, -5.2f, 0), new(0, -5.7f, 0)]), new(0, -30, 0),
        ];
    }

    private static string Foot(float x) => Ink.Shape(Curve(new(x - 1.4f, -4, 0), new(x - 1.6f, -5.4f, 0), new(x - 1.2f, -5.9f, 0), new(x + 0.6f, -5.9f, 0),
        new(x + 2.4f, -6, 0), new(x + 2.3f, -5.6f, 0), new(x + 1.4f, -5.45f, 0), new(x + 2.6f, -5.2f, 0), new(x + 2.4f, -4.85f, 0),
        new(x + 1.2f, -4.9f, 0), new(x + 1.2f, -4, 0)));
}
