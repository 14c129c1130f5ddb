using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Objects that move with the line.
internal sealed partial class BeginningCourse
{
    // Adds an object that is at the position `at` at each time.
    private void Guide(string name, double from, double to, Func<double, Vector3> at, Action<SceneObject> fill)
    {
        const double step = 0.15;
        // The object waits here, far below the land, until its movement begins.
        var start = course.On(from).Straight.Up(-60);
        var way = course.Beats(from, to, step / beat).Select(time => (at(time) - start.Place, (at(time + step) - at(time - step)) / 6)).ToArray();
        course.Put(Garden.Flight(name, from, (float)((way.Length - 1) * step), 1, way, fill), start);
    }

    // Adds an object that moves `aside` units beside the path, on the left if `aside` is negative. With 0 it follows the middle of the path. In the last
    // third of its time, it moves away by `leaves`.
    private SceneObject AlongThePath(string name, double from, float seconds, float aside, float ahead, float high, Vector3 comes, Vector3 leaves,
        Action<SceneObject> fill)
    {
        const int steps = 9;
        // The object waits here, invisible, until the movement begins.
        var start = course.On(from).Straight.Moved(2 * aside, 0);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var middle = aside == 0 ? course.Way.MeanX(Around(from + later, 0.12)) : Around(from + later, 0.08).Average(Rim);
            var away = MathF.Max(3 * i / (float)steps - 2, 0);
            way[i] = (new Vector3(middle - start.Place.X + aside, 0, CourseWay.Ahead(later) + ahead) + away * away * leaves, new(0, 0, 2.5f));
        }

        way[0].Place += comes;
        return course.Put(Garden.Flight(name, from, seconds, 1, way, fill), start.Up(high));

        IEnumerable<double> Around(double time, double step) => Enumerable.Range(-10, 21).Select(i => Math.Min(time + step * i, course.Song.End));

        // Returns the outermost x position of the path in the next 1.4 seconds: on the left if `aside` is negative, otherwise on the right.
        float Rim(double time) =>
            Math.Sign(aside) * Enumerable.Range(0, 15).Max(i => Math.Sign(aside) * course.Way.At(Math.Clamp(time + 0.1 * i, 0, course.Song.End)).X);
    }
}
