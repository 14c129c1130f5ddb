using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Draws bands of waves with foam on their near edges. At each bass note, the bands move towards the player and back.</summary>
internal sealed class Swell(DespacitoPaint paint)
{
    // Half the width of a band in world units.
    private const float Half = 96;
    private const float Apart = 6.4f;
    private const int Kinds = 5;

    /// <param name="sea">The parent object at the height of the water.</param>
    /// <param name="middle">Returns the x coordinate of the path at a z coordinate of the course.</param>
    /// <param name="bass">Returns the bass notes around the time at which the line passes a z coordinate of the course.</param>
    /// <param name="height">The height of the bands above the water in world units.</param>
    public void Lay(SceneObject sea, float from, float to, float height, Func<float, float> middle, Func<float, IEnumerable<PlayedNote>> bass)
    {
        for (var (i, ahead) = (0, from); ahead < to; i++, ahead += Apart)
        {
            var band = sea.Part("Swell", new(middle(ahead) + 24 * Any(i, 120) - 12, height, ahead));
            // Short delays make the wave seem to run towards the player.
            var late = 0.06 * (3 - i % 4);
            band.Answers(bass(ahead).Select(note => note with { Time = note.Time + late }),
                static roll => (roll.move, roll.attack, roll.release) = (new(0, 0, -1.5f), 0.12f, 0.6f));
            var side = i / Kinds % 2 == 0 ? 1 : -1;
            band.Solid("Sheet " + Band(i % Kinds), default, new(side, 0.01f, 1), paint.Swell).Name = "Band";
            band.Solid("Sheet " + Foam(i % Kinds), new(0, 0.02f, 0), new(side, 0.01f, 1), paint.Spray).Name = "Foam";
        }
    }

    /// <summary>Returns the outline of a winding strip of water or sand.</summary>
    public static string Strip(int kind)
    {
        const int steps = 52;
        var places = Enumerable.Range(0, steps + 1).Select(static step => Half * (2f * step / steps - 1)).ToArray();
        return string.Join(' ', places.Select(x => Corner(x, Edge(kind, x) * 1.6f))
            .Concat(places.Reverse().Select(x => Corner(x, Edge(kind, x) * 1.6f + Math.Max(1.5f + 2.4f * MathF.Sin(0.11f * x + 2.1f * kind), 0.01f)))));
    }

    private static string Band(int kind)
    {
        const int steps = 20;
        var places = Enumerable.Range(0, steps + 1).Select(static step => Half * (2f * step / steps - 1)).ToArray();
        return string.Join(' ', places.Select(x => Corner(x, Edge(kind, x)))
            .Concat(places.Reverse().Select(x => Corner(x, Edge(kind, x) + 2.5f + 1.3f * MathF.Sin(0.13f * x + 2.1f * kind)))));
    }

    // Returns the outline of the foam on a band. All strokes of foam share one outline, because this is faster to draw. Between the strokes, it is
    // too thin to be visible.
    private static string Foam(int kind)
    {
        const int steps = 36;
        const float hidden = 0.01f;
        var places = Enumerable.Range(0, steps + 1).Select(static step => Half * (2f * step / steps - 1)).ToArray();
        return string.Join(' ', places.Select(x => Corner(x, Edge(kind, x)))
            .Concat(places.Reverse().Select(x => Corner(x, Edge(kind, x) + Math.Max(0.8f * MathF.Sin(0.19f * x + 2.3f * kind + MathF.Sin(0.07f * x)) - 0.12f, hidden)))));
    }

    private static float Edge(int kind, float x) => 1.1f * MathF.Sin(0.17f * x + 1.7f * kind) + 0.5f * MathF.Sin(0.41f * x + kind);

    private static string Corner(float x, float y) => FormattableString.Invariant($"{x:0.#},{y:0.##}");
}
