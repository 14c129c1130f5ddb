using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The white paper parts below the path, and the line falls onto red paper, where the duel ends.
internal sealed partial class SamuraiCourse
{
    // The distance from the white paper down to the red one.
    private const float Drop = 15;

    // Times in seconds at which the white paper parts (`Opens`), the path breaks off (`Breaks`), the line reaches the red paper (`Lands`), and the last
    // blow of the duel falls (`Blow`).
    private double Opens => course.Bar(25);
    private double Breaks => course.Bar(25.75);
    private double Lands => course.Bar(26.5);
    private double Blow => course.Bar(26.75);

    // Lays the white paper, whose last part is two halves that slide apart, and the red paper below.
    private void LayThePages()
    {
        const double before = 8, split = 6, reach = 20;
        // The halves lie a little higher than the rest of the paper.
        const float half = 200, higher = 0.05f;
        course.Ground = paints.Ground;
        var (start, middle) = (CourseWay.Ahead(Opens - split), course.Way.MeanX(course.Beats(Opens, Lands)));
        Lay(course.Root, new(middle, -Depth, 0), CourseWay.Ahead(-before), start + 1, 2 * half, paints.Ground);
        foreach (var side in new[] { -1, 1 })
        {
            var page = course.Root.Part("Half of the paper", new(middle, higher - Depth, 0)).Leaves(Breaks + 0.3, new(side * 90, 0, 0), 1.4f)
                .Part("Parts", default).Floats(Opens, 0.9f, 1, new(side < 0 ? -22 : 13, 0, 0), Ease.InOutCubic);
            Lay(page, new(side * half / 2, 0.01f * side, 0), start, CourseWay.Ahead(Opens + reach), half + 0.2f, paints.Ground);
            // A circle of ink tears in the middle.
            page.Part("Half of a circle", new(0, 0.02f, course.Way.At(Opens + 0.9).Z)).Grows(Opens - 2.2, 0.7f, Ease.OutCubic)
                .Solid("Sheet " + Ink.Stroke([.. Enumerable.Range(0, 19).Select(i => (-90 + 10 * i) * Maths.Radians)
                    .Select(angle => new Vector3(13 * side * MathF.Cos(angle), 13 * MathF.Sin(angle), 2.2f + side * 0.9f * MathF.Sin(angle)))]), default, Vector3.One, paints.Wash);
        }

        Lay(course.Root, new(middle, -Depth - Drop, 0), start, CourseWay.Ahead(Climbs), 2 * half, paints.Below);
        Lay(course.Root, new(middle, -Depth, 0), CourseWay.Ahead(Arrives), CourseWay.Ahead(course.Song.End + 16), 2 * half, paints.Below);
    }

    // The times at which the line begins to climb the stairs, and reaches their upper end.
    private double Climbs => course.Bar(27.75);
    private double Arrives => course.Bar(30);

    // Builds wide red stairs below the path, which rises as much as it has fallen.
    private void BuildTheStairs()
    {
        const int steps = 11;
        course.LayPlanks(Climbs, Ascents[1].To, paints.Path, 3, 0, static (plank, comes, _) => plank.Grows(comes, 0.3f, Ease.OutCubic), Lead);
        var (start, length) = (course.Way.At(Climbs), CourseWay.Ahead(Arrives - Climbs) / steps);
        for (var i = 0; i < steps; i++)
        {
            var (from, to) = (start.Z + i * length, start.Z + (i + 1) * length);
            var (low, high) = (HeightAt(from), HeightAt(to));
            Lay(course.Root, new(start.X, low - Depth, 0), from, to, 400, paints.Below);
            course.Root.Solid("Cube", new(start.X, (low + high) / 2 - Depth - 0.02f, to), new(400, high - low, 0.02f), paints.Riser);
        }

        float HeightAt(float depth) => course.OnRaised(Math.Min(depth / CourseWay.Ahead(1), Arrives - 0.001)).Place.Y;
    }

    // The last blow of the duel is painted on the red paper. The line falls between the swordsmen.
    private void PaintTheLastBlow()
    {
        const float size = 1.5f, left = -8.4f, right = 11;
        var ends = Blow + 4.5;
        Lie(left, 1).Leaves(ends, default, 0.1f).Part("Falls", default).Shrinks(Blow + 0.3, new(1, 0.01f, 1), 0.35f).Take(new Courtier(paints, beat).BuildFighter([], [Blow]));
        Lie(right, -1).Leaves(ends, default, 0.1f).Take(new Wanderer(paints, beat).BuildFighter([Blow], []));
        // The courtier turns into leaves.
        const int leaves = 14;
        for (var i = 0; i < leaves; i++)
        {
            var way = Vector3.Transform(new(0, 0, 5 + 12 * Any(i, 81)), Maths.FromEuler(new(0, 360f * i / leaves, 0)));
            var leaf = new SceneObject("Maple leaf");
            leaf.Part("Flies", way + new Vector3(0, 0.3f + 0.01f * i, 6), new(0, 360 * Any(i, 82), 0)).Comes(Blow + 0.3, -0.95f * way, 1.2f, Ease.OutCubic)
                .Solid("Sheet " + MapleLeaf, default, new(0.1f + 0.12f * Any(i, 83)), i % 3 == 0 ? paints.Steel : paints.Shade);
            course.Put(leaf, Beside(left));
        }

        Spot Beside(float aside) => course.On(Blow).Straight.Moved(aside, -7).Up(0.02f - Depth);

        SceneObject Lie(float aside, int way)
        {
            var man = new SceneObject("Painted swordsman");
            var lies = man.Part("Lies", default, new(90, 0, 0));
            lies.Transform.LocalScale = new(size * way, size, 0.2f);
            course.Put(man, Beside(aside));
            return lies;
        }
    }

    private static void Lay(SceneObject parent, Vector3 place, float from, float to, float width, Material paper) =>
        parent.Solid("Plane", place + new Vector3(0, 0, (from + to) / 2), new(width, 0.001f, to - from), paper);
}
