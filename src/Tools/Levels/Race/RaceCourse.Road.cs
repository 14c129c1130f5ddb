using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Flat things that stand beside the road. They come towards the player while the line passes.
internal sealed partial class RaceCourse
{
    // Seconds for which a thing is visible before the line passes.
    private const double View = 9;

    // Returns a parent for things beside the path that are only visible between two times. They have their full height at any distance.
    private SceneObject Road(double from, double to)
    {
        var road = Page(course.Root, from, to);
        road.Add<Landmark>();
        return road;
    }

    // Returns the middle of the road where the line passes at `time`.
    private Vector3 OnRoad(double time) => new(course.Way.MeanX(time, 4, 0.5), -Depth, CourseWay.Ahead(time));
}
