using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A snowball that grows as it rolls, with an elk inside. The elk's head and hooves stick out, and it goes on blowing its horn.</summary>
internal static class GreatSnowball
{
    /// <param name="from">Time in seconds at which the ball begins to roll.</param>
    /// <param name="stands">Time in seconds at which the ball stops.</param>
    /// <param name="start">Position at which the ball begins to roll, relative to the position at which it stops.</param>
    /// <param name="size">Width of the ball at the end, in world units.</param>
    public static SceneObject Build(double from, double stands, Vector3 start, float size, GreatElk elk, SceneObject horn, MountainsPaints paints)
    {
        const int turns = 12;
        var (piece, seconds) = (new SceneObject("Great snowball"), (float)(stands - from));
        piece.Add<Landmark>();
        // The track in the snow widens with the ball.
        var way = start.Length();
        piece.Part("Track", start + new Vector3(0, 0.07f, 0), new(0, MathF.Atan2(-start.X, -start.Z) * Maths.Degrees, 0)).Flows(from, seconds)
            .Solid("Plate -0.04,0 0.04,0 0.3,0.4 0.36,1 -0.36,1 -0.3,0.4", default, new(size, 0.01f, way), paints.Lee);
        var ball = piece.Part("Roll", default).Comes(from, start, seconds, Ease.Linear).Part("Grow", default).Grows(from, 0.5f * seconds, Ease.OutCubic);
        ball.Casts(0.9f * size, size, paints.Deep);
        // The ball turns twice, so that the elk is upright at the end.
        var spin = ball.Part("Spin", new(0, 0.42f * size, 0)).Ticks(from, seconds / turns, turns, new(720f / turns, 0, 0), Ease.Linear);
        spin.Solid("Sphere 16", default, new(size), paints.Cap);
        elk.AddHead(spin.Part("Neck", new Vector3(0, 0.62f, -0.2f) * size), horn, new(0, 150, 0), 0.08f * size);
        foreach (var (ahead, aside) in new[] { (-62, 50), (-62, -50), (-104, 30), (-104, -30) })
        {
            var leg = Stick(ahead, aside);
            leg.Solid("Cylinder 8", new Vector3(0, 0.1f, 0) * size, new Vector3(0.15f, 0.3f, 0.15f) * size, elk.Face);
            leg.Solid("Cylinder 8", new Vector3(0, 0.28f, 0) * size, new Vector3(0.21f, 0.12f, 0.21f) * size, elk.Eyes);
        }

        foreach (var (i, (ahead, aside)) in new[] { (60, 52), (100, -50) }.Index())
            Stick(ahead, aside).Take(Winter.Fir(i, 0.42f * size, paints.Wood, paints.Needles, paints.Cap));
        // The ball comes to rest in a heap of snow.
        piece.Part("Heap", default).Grows(stands - 0.1, 0.25f).Solid("Sphere 16", default, new Vector3(1.25f, 0.26f, 1.25f) * size, paints.Drift);
        return piece;

        // Returns a parent for things that stick to the ball. Its y axis points away from the centre of the ball.
        SceneObject Stick(float ahead, float aside) =>
            spin.Part("Stuck", default, new(ahead, 0, 0)).Part("Aside", default, new(0, 0, aside)).Part("Top", new(0, 0.48f * size, 0));
    }
}
