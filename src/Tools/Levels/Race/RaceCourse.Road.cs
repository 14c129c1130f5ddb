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

    // Adds two rows of reflectors along the road.
    private void MarkTheEdges(SceneObject road, double from, double to)
    {
        const float away = 11;
        foreach (var time in course.Beats(from, to + View, every: 2))
            foreach (var side in new[] { -1, 1 }) road.Solid("Plane", OnRoad(time) + new Vector3(away * side, 0, 0), new(0.9f, 0.001f, 3), paints.Light);
    }

    // Adds a pair of lamp posts in each bar. The posts bend over the road.
    private void LineUpLamps(SceneObject road, double from, double to)
    {
        const float away = 15;
        var neck = Ink.Stroke(Ink.Round(new(0, 0, 0.9f), new(0, 12, 0.8f), new(-0.6f, 17, 0.7f), new(-3, 20, 0.6f), new(-6, 20.6f, 0.5f)));
        foreach (var time in course.Beats(from, to + View, every: 4))
            foreach (var side in new[] { -1, 1 })
            {
                var lamp = road.Part("Lamp", OnRoad(time) + new Vector3(away * side, 0, 0));
                lamp.Transform.LocalScale = new(side, 1, 1);
                lamp.Board(neck, default, 1, 1, 0.01f, paints.Ink);
                lamp.Board("-9.4,19.4 -4.6,19.8 -5,21.2 -8.6,20.8", new(0, 0, -0.1f), 1, 1, 0.01f, paints.Light);
            }
    }
}
