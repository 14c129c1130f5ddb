using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The canyon in the middle of the ride: the road between two high walls.
internal sealed partial class RaceCourse
{
    private (double From, double To) Canyon => (course.Bar(22.8), course.Bar(26));

    private bool IsInCanyon(double time) => time > Canyon.From && time < Canyon.To;

    // Builds the walls, on which a lit panel passes the car once per beat.
    private void BuildCanyon()
    {
        const float height = 15;
        var (from, to) = (CourseWay.Ahead(Canyon.From), CourseWay.Ahead(Canyon.To));
        var (middle, width, length) = ((Edge + RightEdge) / 2, RightEdge - Edge + 2, to - from);
        var canyon = new SceneObject("Canyon", course.Root);
        canyon.Transform.LocalPosition = new(middle, -Depth, from);
        canyon.Add<Landmark>();
        canyon.Add<StaticObjectsContainer>();
        foreach (var side in new[] { -1, 1 })
        {
            canyon.Solid("Cube", new(side * (width / 2 + 10), height / 2, length / 2), new(20, height, length), paints.Vault);
            foreach (var y in new[] { 3, 4, height }) canyon.Solid("Cube", new(side * width / 2, y, length / 2), new(0.2f, 0.3f, length), paints.Tubes[0]);
            // A tube of light up the front edge of the wall.
            canyon.Solid("Cube", new(side * width / 2, height / 2, -0.1f), new(0.5f, height, 0.3f), paints.Tubes[0]);
            foreach (var time in course.Beats(Canyon.From + course.Beat, Canyon.To))
                canyon.Solid("Cube", new(side * width / 2, 9.3f, CourseWay.Ahead(time) - from), new(0.1f, 8, CourseWay.Ahead(course.Beat) * 0.55f), paints.Panel);
        }
    }
}
