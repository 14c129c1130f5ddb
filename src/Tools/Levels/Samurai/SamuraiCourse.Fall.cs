using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The white paper parts below the path, and the line falls onto red paper, where the duel ends.
internal sealed partial class SamuraiCourse
{
    // Lays the white paper, whose last part is two halves that slide apart, and the red paper below.
    private void LayThePages()
    {
        const double before = 8, split = 6, reach = 20;
        const float all = 400;
        course.Ground = paints.Ground;
        var paper = OnPaper();
        var start = CourseWay.Ahead(Opens - split);
        var middle = new Vector3(course.Way.MeanX(course.Beats(Opens, Lands)), -Depth, 0);
        Lay(paper, middle, CourseWay.Ahead(-before), start + 1, all, paints.Ground);
        foreach (var side in new[] { -1, 1 })
        {
            // The halves lie a little higher than the rest of the paper.
            var page = paper.Part("Half of the paper", middle + new Vector3(0, 0.05f, 0)).Leaves(Breaks + 0.3, new(side * 90, 0, 0), 1.4f)
                .Part("Parts", default).Floats(Opens, 0.9f, 1, new(side < 0 ? -22 : 13, 0, 0), Ease.InOutCubic);
            Lay(page, new(side * all / 4, 0.01f * side, 0), start, CourseWay.Ahead(Opens + reach), all / 2 + 0.2f, paints.Ground);
            TearTheCircle(page, side);
        }

        Lay(course.Root, middle - new Vector3(0, Drop, 0), start, CourseWay.Ahead(Climbs), all, paints.Below);
        Lay(course.Root, middle, CourseWay.Ahead(Arrives), CourseWay.Ahead(course.Song.End + 16), all, paints.Below);
    }

    // Paints half of a circle of ink on each half of the paper.
    private void TearTheCircle(SceneObject page, int side)
    {
        const float radius = 13;
        Vector3[] arc = [.. Enumerable.Range(0, 19).Select(static i => MathF.SinCos((10 * i - 90) * Maths.Radians))
            .Select(way => new Vector3(radius * side * way.Cos, radius * way.Sin, 2.2f + side * 0.9f * way.Sin))];
        page.Part("Half of a circle", new(0, 0.02f, course.Way.At(Opens + 0.9).Z)).Grows(Opens - 2.2, 0.7f, Ease.OutCubic)
            .Solid("Sheet " + Ink.Stroke(arc), default, Vector3.One, paints.Wash);
    }

    private static void Lay(SceneObject parent, Vector3 place, float from, float to, float width, Material paper) =>
        parent.Solid("Plane", place + new Vector3(0, 0, (from + to) / 2), new(width, 0.001f, to - from), paper);

    // The last blow of the duel is painted on the red paper. The line falls between the swordsmen.
    private void PaintTheLastBlow()
    {
        const float left = -8.4f, right = 11;
        Lie(left, 1).Part("Falls", default).Shrinks(Blow + 0.3, new(1, 0.01f, 1), 0.35f).Take(Shamisen(Opens, Blow).BuildFighter([], [Blow]));
        Lie(right, -1).Take(Koto(Opens, Blow).BuildFighter([Blow], []));
        ScatterLeaves(Beside(left));
        course.Put(Weather.Petals(course, course.Phrase(6), course.Phrase(7), paints.Flat, 12), course.On(course.Phrase(6)).Straight);

        Spot Beside(float aside) => course.On(Blow).Straight.Moved(aside, -7).Up(0.02f - Depth);

        // Returns a place on the paper for a man. The man stays until the camera has left him behind.
        SceneObject Lie(float aside, int way)
        {
            const float size = 1.5f;
            var man = new SceneObject("Painted swordsman");
            var lies = man.Part("Lies", default, new(90, 0, 0)).Leaves(Blow + 4.5, default, 0.1f);
            lies.Transform.LocalScale = new(size * way, size, 0.2f);
            course.Put(man, Beside(aside));
            return lies;
        }
    }

    // The courtier turns into leaves.
    private void ScatterLeaves(Spot spot)
    {
        const int leaves = 14;
        for (var i = 0; i < leaves; i++)
        {
            var way = Vector3.Transform(new(0, 0, 5 + 12 * Any(i, 81)), Maths.FromEuler(new(0, 360f * i / leaves, 0)));
            var leaf = new SceneObject("Maple leaf");
            leaf.Part("Flies", way + new Vector3(0, 0.3f + 0.01f * i, 6), new(0, 360 * Any(i, 82), 0)).Comes(Blow + 0.3, -0.95f * way, 1.2f, Ease.OutCubic)
                .Solid("Sheet " + MapleLeaf, default, new(0.1f + 0.12f * Any(i, 83)), i % 3 == 0 ? paints.Steel : paints.Shade);
            course.Put(leaf, spot);
        }
    }
}
