using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Huge doughnuts that pop out of the ground. The path leads through their holes.</summary>
internal sealed class ParkDoughnuts(CourseBuilder course, ParkPaints paints)
{
    // The diameter of a doughnut, and the height of its middle above the ground.
    private const float Size = 40, Height = 6;

    /// <param name="pops">The time at which the first doughnut pops up. The others follow, one with each beat.</param>
    /// <param name="passes">The times at which the line runs through the doughnuts.</param>
    public void Build(double pops, params double[] passes)
    {
        Material[] glazes = [paints.Glaze, paints.Curl, paints.Brass];
        foreach (var (i, passed) in passes.Index())
        {
            const float deep = Size / 2 + Height + 1, grown = 5;
            var spot = course.On(passed).Straight.Moved(i == 0 ? 1.5f : 0, 0).Up(-course.Depth);
            var (rises, grows) = (pops + i * course.Beat, passed + 0.5);
            foreach (var side in new[] { -1, 1 }) course.KeepFree(spot.Moved(0.37f * Size * side, 0).Place, 0.16f * Size, passed);
            var piece = new SceneObject("Doughnut");
            // The first doughnut is smaller, because upright windows show it while the camera is still high.
            if (i == 0) piece.Transform.LocalScale = new(0.78f);
            // Behind the line, the doughnut grows until the camera fits through its hole.
            var cake = piece.Part("Grows", new(0, Height, 0)).Swells(grows, 1.5f, 1, new(grown, grown, 1), Ease.InSine)
                .Part("Pops up", default).Rises(rises, new(0, -deep, 0), 0.9f)
                .Part("Turns", default).Ticks(rises, course.Beat, (int)((grows + 2 - rises) / course.Beat), new(0, 0, 12));
            Bake(cake, glazes[i % glazes.Length]);
            course.Put(piece, spot);
        }
    }

    private void Bake(SceneObject cake, Material glaze)
    {
        // The dough is a ring: `away` is the radius of the ring, and `thick` is half the thickness of the dough.
        const float away = 0.375f * Size, thick = 0.125f * Size, front = 0.22f * thick;
        for (var i = 0; i < 8; i++)
        {
            var part = cake.Part("Part", default, new(0, 0, 45 * i));
            part.Solid("Arc 32", default, new(Size, 0.9f * Size, Size), paints.Dough, new(90, 0, 0));
            part.Solid("Arc 40", new(0, 0, -front), new(0.995f * Size, 0.88f * Size, 0.995f * Size), glaze, new(90, 0, 0));
        }

        for (var i = 0; i < 44; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var aside = thick * (1.3f * Any(i, 91) - 0.65f);
            var near = 0.9f * MathF.Sqrt(thick * thick - aside * aside) + front;
            cake.Solid("Cube", new((away + aside) * sin, (away + aside) * cos, -near), new(0.45f, 1.7f, 0.4f),
                paints.Roads[i % paints.Roads.Length], new(0, 0, 360 * Any(i, 92)));
        }

        cake.Add<StaticObjectsContainer>();
    }
}
