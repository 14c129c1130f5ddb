using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pattern of the water, and paper lanterns in the sky.
internal sealed partial class ChinaCourse
{
    // Half the width of one wave of the pattern, in world units.
    private const float Wave = 6.8f;

    // The outline of one wave: several arcs with the same centre.
    private static readonly string Fan = Ink.Stroke([.. new[] { 0.96f, 0.65f, 0.34f }.SelectMany(static (radius, arc) =>
    {
        var steps = 9 - 2 * arc;
        return Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (arc % 2 == 0 ? i : steps - i) / steps);
            return new Vector3(-radius * cos, radius * sin, 0.085f);
        });
    })]);

    // Covers the river with rows of round waves.
    private void DrawWaves(double from, double to)
    {
        const int across = 7, together = 6;
        const float apart = 0.92f * Wave;
        var start = CourseWay.Ahead(from);
        var end = CourseWay.Ahead(to);
        SceneObject? rows = null;
        for (var row = 0; start + row * apart < end; row++)
        {
            var ahead = start + row * apart;
            var time = from + (to - from) * (ahead - start) / (end - start);
            if (row % together == 0)
            {
                rows = new SceneObject("Waves");
                rows.Add<StaticObjectsContainer>();
                course.Put(rows, new(time, new(0, course.OnGround(time, true, 0).Place.Y + 0.03f, ahead), 0));
            }

            var middle = Wave * MathF.Round(MiddleAt(time) / Wave / 2) * 2 + (row % 2 == 0 ? 0 : Wave);
            for (var i = -across / 2; i <= across / 2; i++)
                rows!.Solid("Sheet " + Fan, new(middle + 2 * Wave * i, 0, row % together * apart), new(Wave, 1, Wave), paints.Cloth);
        }
    }

    // Adds a round lantern of paper, whose lower part is the brightest.
    private void AddPaper(SceneObject part, Vector3 place, float size, Material paper)
    {
        part.Solid("Turned 0,0.7 0.28,0.64 0.45,0.42 0.5,0.14 0.36,-0.6 0,-0.6", place, new(size), paper);
        part.Solid("Turned 0,-0.1 0.478,-0.1 0.385,-0.62 0,-0.62", place, new(size), paints.Window);
    }

    // Paper lanterns rise from the river and fill the sky.
    private void RaiseLanterns(double from, double to)
    {
        const int groups = 8, together = 9;
        var sky = new SceneObject("Lanterns in the sky", course.Root);
        sky.Add<Backdrop>();
        for (var group = 0; group < groups; group++)
        {
            var comes = from + 0.35 * bar * group;
            var height = -16 + 2.2f * group;
            var rise = sky.Part("Rise", default).Comes(comes, new(0, -26 - 2 * group, 0), 6, Ease.OutSine)
                .Part("Gone", default).Leaves(to, new(0, 40, 0), 2);
            for (var i = 0; i < together; i++)
            {
                var number = group * together + i;
                var near = 0.45f + 0.5f * Any(number, 131);
                var size = 1.1f + 0.5f * Any(number, 132);
                var angle = 110 * ((i + Any(number, 133)) / together - 0.5f);
                var level = height + 14 * Any(number, 134);
                // No lantern covers the path ahead.
                if (MathF.Abs(angle) < 16 && level < -5) continue;
                var one = rise.Part("Side", default, new(0, angle, 0)).Part("Lantern", At(0, level) * near);
                AddPaper(one, default, 1.2f * size, number % 4 == 0 ? paints.Red : paints.Paper);
            }
        }
    }
}
