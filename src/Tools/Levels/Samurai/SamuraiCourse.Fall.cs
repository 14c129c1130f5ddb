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
        const float half = 200;
        course.Ground = paints.Ground;
        var (start, middle) = (CourseWay.Ahead(Opens - split), course.Way.At(Breaks).X);
        Lay(course.Root, new(middle, -Depth, 0), CourseWay.Ahead(-before), start, 2 * half, paints.Ground);
        foreach (var side in new[] { -1, 1 })
        {
            var page = course.Root.Part("Half of the paper", new(middle, -Depth, 0)).Leaves(Breaks + 0.3, new(side * 90, 0, 0), 1.4f)
                .Part("Parts", default).Floats(Opens, 0.9f, 1, new(side * 12, 0, 0), Ease.InOutCubic);
            Lay(page, new(side * half / 2, 0, 0), start, CourseWay.Ahead(Opens + reach), half, paints.Ground);
        }

        Lay(course.Root, new(middle, -Depth - Drop, 0), start, CourseWay.Ahead(course.Song.End + 16), 2 * half, paints.Below);
    }

    private static void Lay(SceneObject parent, Vector3 place, float from, float to, float width, Material paper) =>
        parent.Solid("Plane", place + new Vector3(0, 0, (from + to) / 2), new(width, 0.001f, to - from), paper);
}
