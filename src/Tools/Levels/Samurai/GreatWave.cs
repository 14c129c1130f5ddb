using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A huge wave that breaks to the left, with claws of foam on its crest. It consists of slices of paper one behind another, and a path leads through below the
/// crest. The path is at the origin, and the foot of the wave to the right of it. About 20 units high.
/// </summary>
internal static class GreatWave
{
    private const int Claws = 13, Slices = 4;

    // The distance between two slices.
    private const float Apart = 2.6f;

    // The upper edge of the wave, from its right end to the tip of the crest.
    private static readonly Vector3[] Back = Ink.Round(new(44, -2, 0), new(35, 1.4f, 0), new(28, 6.6f, 0), new(22, 13.2f, 0), new(15.4f, 19.2f, 0),
        new(7.6f, 22.6f, 0), new(-0.4f, 22, 0), new(-6.2f, 18, 0), new(-8.6f, 13, 0));

    // The wave beside the path (`Side`), and its crest above the path (`Crest`).
    private static readonly string Side = Ink.Shape([.. Back.Where(static place => place.Y < 13.3f && place.X > 0),
        .. Ink.Round(new(7.4f, 11.6f, 0), new(8.2f, 7, 0), new(7.8f, 3, 0), new(6.8f, -2, 0))]);
    private static readonly string Crest = Ink.Shape([.. Back.Where(static place => place.Y > 13.1f || place.X < 0),
        .. Ink.Round(new(-8.6f, 13, 0), new(-4.6f, 16, 0), new(0, 16.9f, 0), new(4.4f, 15.4f, 0), new(7.4f, 11.6f, 0))]);

    /// <summary>Builds the wave, which rises at `rises` and falls apart when the line passes at `passes`.</summary>
    public static SceneObject Build(double rises, double passes, float beat, SamuraiPaints paints)
    {
        var piece = new SceneObject("Great wave");
        for (var i = 0; i < Slices; i++)
        {
            var slice = piece.Part("Slice", new(0.5f * i, -0.6f * i, Apart * i)).Bursts(passes + 0.07 + Apart * i / CourseWay.Ahead(1), 4, 0.5f)
                .Part("Rises", default).Comes(rises + 0.1 * i, new(30, -27, 0), 1.3f, Ease.OutCubic)
                .Part("Rolls", default).Floats(rises, 2 * beat, -1, new(-0.7f, 0.5f, 0));
            foreach (var outline in new[] { Side, Crest }) slice.Cut(0, i % 2 == 0 ? paints.Sea : paints.Water, outline);
            if (i > 0) continue;
            Streak(slice, paints);
            Foam(slice, paints);
        }

        return piece;
    }

    // Adds the bands of water that rise to the crest.
    private static void Streak(SceneObject slice, SamuraiPaints paints)
    {
        slice.Cut(1, paints.Water, Cutout.Line(new(33, -1, 0.1f), new(26, 5.4f, 1.3f), new(19.6f, 12.4f, 1.7f), new(12, 17.6f, 1.5f), new(2, 20, 0.1f)),
            Cutout.Line(new(21, -1, 0.1f), new(17, 6, 1.4f), new(13.6f, 11.8f, 1.7f), new(8.6f, 16.2f, 1.1f), new(2.6f, 18.6f, 0.1f)));
        slice.Cut(1, paints.Shallow, Cutout.Line(new(27, -1, 0.1f), new(21.6f, 5.6f, 1.4f), new(16.6f, 12, 1.8f), new(10.4f, 16.8f, 1.4f), new(2, 19.2f, 0.1f)),
            Cutout.Line(new(14.6f, -1, 0.1f), new(12.6f, 5, 1.1f), new(11, 9.6f, 1.3f), new(8, 14, 0.8f), new(4.8f, 16.6f, 0.1f)));
    }

    // Adds the foam along the crest, with claws that reach for the path.
    private static void Foam(SceneObject slice, SamuraiPaints paints)
    {
        Vector3[] edge = [.. Back.Where(static place => place.X < 17)];
        var foam = new List<string>();
        var rim = new List<string>();
        for (var i = 0; i < Claws; i++)
        {
            var place = edge[(edge.Length - 1) * i / (Claws - 1)];
            var turn = Matrix3x2.CreateRotation(0.5f + 0.5f * i / Claws);
            var length = 2.4f + 1.3f * MathF.Pow(MathF.Sin(i * 2.1f), 2);
            Vector3[] claw = [new(0, 0, 0.5f), new(-0.35f, -0.25f, 0.42f), new(-0.55f, -0.7f, 0.28f), new(-0.45f, -1.15f, 0.04f)];
            Vector3[] bent = [.. claw.Select(point => new Vector3(Vector2.Transform(new(point.X, point.Y), turn) * length, point.Z * length) + place)];
            foam.Add(Cutout.Line(bent));
            rim.Add(Cutout.Line([.. bent.Select(static point => point with { Z = point.Z + 0.5f })]));
        }

        foam.Add(Ink.Stroke(Along(0)));
        rim.Add(Ink.Stroke(Along(0.5f)));
        slice.Cut(2, paints.Hilt, [.. rim]);
        slice.Cut(3, paints.Steel, [.. foam]);
        slice.Cut(2, paints.Hilt, Foot(0.35f));
        slice.Cut(3, paints.Steel, Foot(0));

        // Returns the foam along the crest as the spine of a stroke.
        Vector3[] Along(float wider) => [.. edge.Select((place, i) => place with { Z = wider + 0.9f + 0.8f * MathF.Pow(MathF.Sin(i * 0.7f), 2) })];
    }

    // Returns the outline of the foam in which the wave stands. `rim` is the width of a line around the foam.
    private static string Foot(float rim)
    {
        const int length = 44;
        const float left = 5.6f;
        var top = Enumerable.Range(0, length).Select(i =>
            new Vector3(left - rim + i, rim - 0.6f + Math.Min(i / 4f, 1) * (1.3f + 1.1f * MathF.Abs(MathF.Sin(0.55f * i))), 0));
        return Ink.Shape([.. top, new(left + length, -2, 0), new(left - rim, -2, 0)]);
    }
}
