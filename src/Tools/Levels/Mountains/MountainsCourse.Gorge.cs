using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A ball of wool rolls ahead of the line and unwinds the path, also across a gorge of ice.
internal sealed partial class MountainsCourse
{
    // The time in seconds by which the ball is ahead of the line.
    private const double Lead = 1.35;

    private const float GorgeDepth = 46;

    // The times at which the line comes to the gorge and leaves it.
    private (double From, double To) Gorge => (course.Bar(8.3), course.Bar(10));

    // The times between which the line runs on the path that the ball unwinds.
    private (double From, double To) Unwound => (course.Bar(6), course.Bar(11.8));

    private bool IsUnwound(double time) => time > Unwound.From && time < Unwound.To;

    private bool IsGorge(double time) => time > Gorge.From - 0.5 && time < Gorge.To + 0.5;

    private void UnwindThePath()
    {
        const float size = 5.4f, rest = 0.36f;
        const double fall = 0.55, step = 0.12;
        var (from, to) = (Unwound.From - Lead, Unwound.To - Lead);
        var turn = (float)step * Hero.SPEED / (0.4f * size) * Maths.Degrees;
        var turns = (int)((to + 1.2 - from) / step);
        RunAlong("Ball of wool", from, to, Lead, time => course.On(time).Place, step)
            .Part("Rolls off", default).Leaves(to, new(26, 0, 10), 1.2f)
            .Part("Falls", default).Lands(from, 44, (float)fall)
            // The ball becomes smaller as it loses its wool.
            .Part("Loses wool", default).Swells(from, (float)(to - from), 1, new(rest), Ease.Linear)
            .Part("Rolls", new(0, size / 2, 0)).Ticks(from, (float)step, turns, new(turn, 0, 0), Ease.Linear)
            .Take(WoolBall.Build(size, paints.Path, paints.Flake));
    }

    // Builds the walls and the bottom of the gorge. The far wall has layers of ice, the lower the darker, and icicles hang from its edge.
    private void DigTheGorge()
    {
        const float wide = 220, layer = 9;
        var (near, far) = (course.Way.At(Gorge.From).Z, course.Way.At(Gorge.To).Z);
        var top = course.FloorAt(Gorge.To).Height - Depth;
        var gorge = course.Root.Part("Gorge", new(course.Way.MeanX((Gorge.From + Gorge.To) / 2, 8, 0.2), top, 0));
        gorge.Add<StaticObjectsContainer>();
        Material[] layers = [paints.Cap, .. paints.Depths];
        foreach (var (i, ice) in layers.Index())
            for (var n = 0; n < 15; n++)
            {
                // Blocks of ice of various depth, whose edges catch the light.
                var width = wide / 15;
                var height = (i == 0 ? 2.2f : layer) * (0.85f + 0.3f * Any(n, 401 + i));
                gorge.Part("Block", new((n - 7) * width, i == 0 ? -0.04f : -2 - layer * (i - 1), far + 1.2f), new(0, 10 * Any(n, 411 + i) - 5, 0))
                    .Solid("Cube", new(0, -height / 2, 1.6f * Any(n, 421 + i)), new(1.12f * width, height, 5), ice);
            }

        for (var n = 0; n < 64; n++)
        {
            var length = 1.5f + 5 * MathF.Pow(Any(n, 431), 2);
            gorge.Solid("Cone 5", new(wide * (n - 32) / 100 + Any(n, 432), -length / 2 - 0.3f, far - 2.4f - Any(n, 433)), new(1.1f, length, 1.1f), paints.Cap, new(180, 0, 0));
        }

        gorge.Solid("Plane", new(0, -GorgeDepth, (near + far) / 2), new(400, 1, far - near + 30), paints.Depths[^1]);
    }
}
