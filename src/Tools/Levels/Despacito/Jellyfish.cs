using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A jellyfish whose bell has the rings of a loudspeaker. The bell contracts with the bass.</summary>
internal static class Jellyfish
{
    // The number of arcs along the rim of the bell.
    private const int Arcs = 5;

    /// <summary>Builds a jellyfish that faces the player. Its origin is the middle of the bell's rim.</summary>
    /// <param name="size">The radius of the bell in world units.</param>
    /// <param name="rings">The number of rings inside the bell.</param>
    public static SceneObject Build(float size, int rings, IReadOnlyList<PlayedNote> bass, float beat, Material bell, Material ring, Material arms)
    {
        var piece = new SceneObject("Jellyfish");
        var swims = piece.Part("Swims", default).Answers(bass, swims => (swims.move, swims.attack, swims.release) = (new(0, 0.16f * size, 0), 0.16f, 0.6f));
        foreach (var (i, (aside, length, width)) in new[] { (-0.62f, 1.5f, 0.09f), (0.58f, 1.7f, 0.09f), (-0.22f, 2.3f, 0.2f), (0.2f, 2f, 0.2f) }.Index())
            swims.Part("Arm", new(aside * size, 0, 0.02f * size)).Sways(0, 2 * beat, -1, new(0, 0, i % 2 == 0 ? 5 : -5))
                .Board(Arm(length, width, i), default, size, size, 0.02f * size, i < 2 ? ring : arms);
        var body = swims.Part("Bell", default)
            .Throbs(bass, new(0.88f, 1.1f, 1), 0.1f, 0.6f);
        body.Board(Bell, default, size, size, 0.04f * size, bell);
        for (var i = 1; i <= rings; i++)
        {
            var share = 1 - i / (rings + 1f) - 0.02f;
            body.Board(Half, new(0, 0, -0.03f * size * i), share * size, share * size, 0.02f * size, i % 2 == 1 ? ring : bell);
        }

        return piece;
    }

    private static string Half => string.Join(' ', Dome(24));

    private static string Bell
    {
        get
        {
            const int steps = 6 * Arcs;
            return string.Join(' ', Dome(24).Concat(Enumerable.Range(1, steps - 1).Select(static i =>
                Corner(2f * i / steps - 1, -0.16f * MathF.Abs(MathF.Sin(MathF.PI * Arcs * i / steps))))));
        }
    }

    private static IEnumerable<string> Dome(int steps) => Enumerable.Range(0, steps + 1).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / steps);
        return Corner(cos, 0.94f * sin);
    });

    // Returns the outline of a wavy arm that becomes thinner towards its end.
    private static string Arm(float length, float width, int number)
    {
        const int steps = 18;
        return string.Join(' ', Enumerable.Range(0, steps + 1).Select(i => Place(i, 1)).Concat(Enumerable.Range(0, steps + 1).Reverse().Select(i => Place(i, -1))));

        string Place(int step, int side)
        {
            var share = (float)step / steps;
            return Corner(0.11f * MathF.Sin(7 * share + 2 * number) + side * width * (1.02f - share) / 2, 0.1f - length * share);
        }
    }

    private static string Corner(float x, float y) => FormattableString.Invariant($"{x:0.###},{y:0.###}");
}
