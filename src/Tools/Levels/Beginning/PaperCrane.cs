using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>A crane of folded paper, which can be drawn from each side. It faces to the right.</summary>
internal sealed class PaperCrane
{
    // The x values of the near wing and of the head in the unfolded sheet. No other facet lies there, so only this wing shows the sum, and only the head has an
    // eye.
    private const float Writing = 100, Head = 50;

    // For each facet, the numbers of its corners, and the direction of the ruled lines from its first edge, in degrees.
    private static readonly (int A, int B, int C, float Turn)[] Facets =
    [
        // The body.
        (0, 1, 2, 0), (0, 3, 4, 0), (1, 2, 5, 0), (3, 4, 5, 0),
        // The neck, the head and the tail.
        (6, 7, 8, 8), (6, 7, 9, 8), (7, 10, 11, 30), (12, 13, 14, 8), (12, 13, 15, 8),
        // The wings: the near one and the far one.
        (1, 17, 16, 81), (16, 17, 2, 97), (3, 18, 19, 60), (18, 4, 19, 60),
    ];

    /// <param name="writing">The ink of the sum on the near wing; null for a wing without a sum.</param>
    public PaperCrane(PaperPaint rule, PaperPaint eye, PaperPaint? writing = null)
    {
        var corners = Corners(new());
        foreach (var (i, (a, b, c, turn)) in Facets.Index())
        {
            // The facet lies flat, with its first edge along the x axis.
            var (edge, side) = (corners[b] - corners[a], corners[c] - corners[a]);
            var along = Vector3.Dot(side, edge) / edge.Length();
            // Facet 6 is the head, and the near wing consists of the facets 9 and 10.
            var x = i switch { 6 => Head, 9 => Writing - 2.3f, 10 => Writing, _ => 0 };
            var flat = Matrix3x2.CreateRotation(turn * Maths.Radians) * Matrix3x2.CreateTranslation(x, 0);
            Sheet.Add([.. new Vector2[] { default, new(edge.Length(), 0), new(along, -MathF.Sqrt(Math.Max(side.LengthSquared() - along * along, 0.01f))) }
                .Select(corner => Vector2.Transform(corner, flat))]);
        }

        ExerciseSheet.Rule(Sheet, rule, new(-Writing - 20, -12), new(Writing + 20, 12));
        var place = Vector2.Transform(new(0.75f, -0.7f), Matrix3x2.CreateRotation(Facets[6].Turn * Maths.Radians));
        ExerciseSheet.Draw(Sheet, eye, [place + new Vector2(Head, 0)], 0.24f);
        if (writing is not null) ExerciseSheet.Write(Sheet, writing, Matrix3x2.CreateScale(0.4f) * Matrix3x2.CreateTranslation(Writing - 0.28f, 1.5f));
    }

    public FoldedSheet Sheet { get; } = new();

    /// <summary>Stores a form and returns its number.</summary>
    /// <param name="turn">The rotation of the crane in degrees.</param>
    public int Keep(Posture posture, Vector3 turn)
    {
        var rotation = Maths.FromEuler(turn);
        var corners = Corners(posture).Select(corner => Vector3.Transform(corner, rotation)).ToArray();
        Sheet.Place([.. Facets.Select(facet => (corners[facet.A], corners[facet.B], corners[facet.C]))]);
        return Sheet.Keep();
    }

    private static Vector3[] Corners(Posture posture)
    {
        const float shoulder = 2.3f, half = 0.6f, wing = 8.4f;
        Vector3 neck = new(0.5f, -2, 0), tail = new(-0.5f, -2, 0);
        var (head, end) = (neck + At(posture.Neck, 8.6f), tail + At(180 - posture.Tail, 8.8f));
        var beak = posture.Neck - 106;
        return
        [
            new(0, -2.6f, 0), new(-shoulder, 0.3f, -half), new(shoulder, 0.3f, -half), new(-shoulder, 0.3f, half), new(shoulder, 0.3f, half), new(0, 1.5f, 0),
            neck, head, neck + At(posture.Neck + 28, 3.2f) - new Vector3(0, 0, half), neck + At(posture.Neck + 28, 3.2f) + new Vector3(0, 0, half),
            head - At(posture.Neck - 4, 1.7f), head + At(beak, 2.6f),
            tail, end, tail + At(152 - posture.Tail, 3.2f) - new Vector3(0, 0, half), tail + At(152 - posture.Tail, 3.2f) + new Vector3(0, 0, half),
            new(0, 0.5f, -half - 0.2f), Wing(posture.NearWing, -1), new(0, 0.5f, half + 0.2f), Wing(posture.FarWing, 1),
        ];

        Vector3 Wing(float angle, float side)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return new(-1, 0.3f + wing * sin, side * (half + wing * cos));
        }

        static Vector3 At(float angle, float length)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return new(length * cos, length * sin, 0);
        }
    }

    /// <summary>The angles of the limbs above the horizon, in degrees.</summary>
    internal sealed record Posture(float NearWing = 50, float FarWing = 50, float Neck = 56, float Tail = 46);
}
