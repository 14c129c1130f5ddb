using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A ball of wool rolls ahead of the line and unwinds the path, also across a gorge of ice and below arches.
internal sealed partial class MountainsCourse
{
    // The time in seconds by which the ball is ahead of the line.
    private const double Lead = 1.35;

    // The times at which the line comes to the gorge and leaves it.
    private (double From, double To) Gorge => (course.Bar(8.3), course.Bar(10));

    // The times between which the line runs on the path that the ball unwinds.
    private (double From, double To) Unwound => (course.Bar(6), course.Bar(11.8));

    private (double From, double To) Arcade => (course.Bar(10.3), course.Bar(11.7));

    // Outline of half a ring with icicles.
    private static string Vault
    {
        get
        {
            const int steps = 22;
            var outside = Enumerable.Range(0, steps + 1).Select(static i => Place(i, 0.5f));
            var inside = Enumerable.Range(0, steps + 1).Reverse().Select(static i => Place(i, i % 2 == 0 ? 0.45f : 0.415f));
            return string.Join(' ', outside.Concat(inside));

            static string Place(int step, float reach)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / steps);
                return FormattableString.Invariant($"{reach * cos:0.###},{reach * sin:0.###}");
            }
        }
    }

    private bool IsUnwound(double time) => time > Unwound.From && time < Unwound.To;
    private bool IsGorge(double time) => time > Gorge.From - 0.5 && time < Gorge.To + 0.5;
    private bool IsArcade(double time) => time > Arcade.From - 0.8 && time < Arcade.To + 0.8;

    private void UnwindThePath()
    {
        const float size = 5.4f, rest = 0.36f;
        const double fall = 0.55, step = 0.12;
        var from = Unwound.From - Lead;
        var to = Unwound.To - Lead;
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

    // Builds the far wall and the bottom of the gorge. Icicles hang from the edge of the wall.
    private void DigTheGorge()
    {
        const float depth = 46, apart = 2.2f;
        const int icicles = 64;
        var near = course.Way.At(Gorge.From).Z;
        var far = course.Way.At(Gorge.To).Z;
        var gorge = course.Root.Part("Gorge", new(course.Way.MeanX((Gorge.From + Gorge.To) / 2, 8, 0.2), course.FloorAt(Gorge.To).Height - Depth, far));
        gorge.Add<StaticObjectsContainer>();
        gorge.Solid("Plane", new(0, -depth, (near - far) / 2), new(400, 1, far - near + 30), paints.Depths[^1]);
        Material[] layers = [paints.Cap, .. paints.Depths];
        foreach (var (i, ice) in layers.Index()) AddLayer(gorge, i, ice);
        for (var n = 0; n < icicles; n++)
        {
            var length = 1.5f + 5 * MathF.Pow(Any(n, 431), 2);
            var place = new Vector3(apart * (n - icicles / 2) + Any(n, 432), -length / 2 - 0.3f, -2.4f - Any(n, 433));
            gorge.Solid("Cone 5", place, new(1.1f, length, 1.1f), paints.Cap, new(180, 0, 0));
        }
    }

    // Adds a layer of the wall: blocks of ice whose edges catch the light. Layer 0 is the snow at the top.
    private static void AddLayer(SceneObject gorge, int layer, Material ice)
    {
        const int blocks = 15;
        const float width = 14.7f, snow = 2, thickness = 9;
        var top = layer == 0 ? -0.04f : -snow - thickness * (layer - 1);
        for (var n = 0; n < blocks; n++)
        {
            var height = (layer == 0 ? snow : thickness) * (0.9f + 0.3f * Any(n, 401 + layer));
            gorge.Part("Block", new((n - blocks / 2) * width, top, 1.2f), new(0, 10 * Any(n, 411 + layer) - 5, 0))
                .Solid("Cube", new(0, -height / 2, 1.6f * Any(n, 421 + layer)), new(1.12f * width, height, 5), ice);
        }
    }

    // Arches of ice rise over the path one after another.
    private void RaiseTheArches()
    {
        const float size = 34;
        foreach (var (i, time) in course.Beats(Arcade.From, Arcade.To, every: 2).Index())
        {
            var middle = course.Way.MeanX(time, 10, 0.1);
            var place = course.On(time).Place with { X = middle } - new Vector3(0, Depth, 0);
            var arch = course.Root.Part("Arch", place).Part("Rise", default).Rises(course.Bar(7) + i * course.Beat, new(0, -size, 0), 0.9f, Ease.OutCubic);
            arch.Board(Vault, default, size, size, 1.6f, i % 2 == 0 ? paints.Ice : paints.Blue);
            foreach (var side in new[] { -1, 1 }) arch.Part("Foot", new(side * 0.46f * size, 0, 0)).Take(Rocks.Boulder(i + side, 5, paints.Cap));
        }
    }
}
