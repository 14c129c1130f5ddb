using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A huge doughnut that pops out of the ground. The path leads through its hole.</summary>
internal sealed class ParkDoughnut(CourseBuilder course, ParkPaints paints)
{
    // The diameter of the doughnut, and the height of its middle above the ground.
    private const float Size = 32, Height = 11;

    /// <param name="pops">The time at which the doughnut pops up.</param>
    /// <param name="passed">The time at which the line runs through the doughnut.</param>
    public void Build(double pops, double passed)
    {
        const float deep = Size / 2 + Height + 1;
        var spot = course.On(passed).Straight.Moved(1.5f, 0).Up(-course.Depth);
        foreach (var side in new[] { -1, 1 }) course.KeepFree(spot.Moved(0.37f * Size * side, 0).Place, 0.16f * Size, passed);
        var piece = new SceneObject("Doughnut");
        // Behind the line, the doughnut grows until it is outside the picture.
        const float grown = 5, grows = 0.9f;
        Bake(piece.Part("Goes", new(0, Height, 0)).Leaves(passed + grows + 0.2, default, 0.05f)
            .Part("Grows", default).Swells(passed + 0.05, grows, 1, new(grown, grown, 1), Ease.InSine)
            .Part("Pops up", default).Rises(pops, new(0, -deep, 0), 0.9f)
            .Part("Turns", default).Ticks(pops, course.Beat, (int)((passed + 2 - pops) / course.Beat), new(0, 0, 12)));
        course.Put(piece, spot);
    }

    // Adds the dough, the glaze and the sprinkles.
    private void Bake(SceneObject cake)
    {
        // The dough is a ring: `away` is the radius of the ring, and `thick` is half the thickness of the dough.
        const float away = 0.375f * Size, thick = 0.125f * Size, front = 0.22f * thick;
        for (var i = 0; i < 8; i++)
        {
            var part = cake.Part("Part", default, new(0, 0, 45 * i));
            part.Solid("Arc 48", default, new(Size, 0.9f * Size, Size), paints.Dough, new(90, 0, 0));
            part.Solid("Arc 48", new(0, 0, -front), new(0.995f * Size, 0.88f * Size, 0.995f * Size), paints.Glaze, new(90, 0, 0));
        }

        for (var i = 0; i < 44; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var aside = thick * (1.3f * Any(i, 91) - 0.65f);
            var near = 0.9f * MathF.Sqrt(thick * thick - aside * aside) + front;
            cake.Solid("Cube", new((away + aside) * sin, (away + aside) * cos, -near), new(0.4f, 1.5f, 0.35f), paints.Canvas, new(0, 0, 360 * Any(i, 92)));
        }
    }
}
