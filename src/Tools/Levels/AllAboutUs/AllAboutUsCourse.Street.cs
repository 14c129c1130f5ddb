using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Down among the valves they are as tall as houses, and warm up one after the other ahead of the line.
internal sealed partial class AllAboutUsCourse
{
    private void RaiseTheStreet()
    {
        const float radius = 4, room = 2.6f;
        var (from, to) = (course.Phrase(2), course.Phrase(3));
        foreach (var (i, time) in course.Beats(from + 3 * course.Beat, to - 3 * course.Beat, every: 2).Index())
        {
            var side = i % 2 == 0 ? -1 : 1;
            // The view swings round over the left side then.
            if (side < 0 && time > to - 6 * course.Beat) continue;
            // As near as the way leaves room, also for who looks along it.
            var edge = Enumerable.Range(-2, 14).Max(step => side * course.Way.At(time + 0.3 * step).X);
            var place = new Vector3(side * (edge + radius + room), -Depth, CourseWay.Ahead(time));
            if (!course.TryTake(place, radius, 0)) continue;
            RaiseValve(place, 0.86f + 0.14f * (i % 4), Math.Max(time - 10 * course.Beat, from + i * course.Beat));
        }
    }

    private void RaiseValve(Vector3 place, float size, double time)
    {
        const float radius = 3.5f, foot = 3, height = 12;
        var valve = new SceneObject("Tall valve");
        valve.Transform.LocalPosition = place;
        valve.Transform.LocalScale = new(size);
        Column(valve, 0, 2, 1.3f, paints.Parts.Case);
        Column(valve, 2, 1, 1.12f, paints.Parts.Metal);
        Bulb(valve, 1, paints.Parts.Glass);
        valve.Solid("Cone 8", new(0, foot + height + 3.4f, 0), new(1.2f, 2, 1.2f), paints.Parts.Metal);
        chassis.Take(valve);

        var fire = moving.Part("Tall fire", place);
        fire.Transform.LocalScale = new(size);
        fire.Part("Pool", default).Grows(time, 0.5f).Solid("Cylinder 24", new(0, 0.03f, -1), new(17, 0.01f, 17), paints.Pool);
        var climbs = fire.Part("Climbs", new(0, foot, 0)).Flows(time, 0.4f, isUpwards: true, Ease.OutBack).Part("Lights", new(0, -foot, 0));
        climbs.Add<StaticObjectsContainer>();
        Bulb(climbs, 1.03f, paints.Parts.Fire);
        foreach (var y in new[] { 0.6f, height - 2 }) Column(climbs, foot + y, 1, 1.06f, paints.Ember);
        // What glows in it, as one sees it from the front.
        foreach (var x in new[] { -1.3f, 0, 1.3f })
            climbs.Solid("Cube", new(x, foot + 5.6f, 0.2f * MathF.Abs(x) - 1.05f * radius), new(0.5f, 6.4f, 0.4f), paints.Parts.Heart);

        static void Column(SceneObject part, float from, float tall, float width, Material paint) =>
            part.Solid("Cylinder 16", new(0, from + tall / 2, 0), new(2 * radius * width, tall, 2 * radius * width), paint);

        static void Bulb(SceneObject part, float width, Material paint)
        {
            Column(part, foot, height, width, paint);
            part.Solid("Sphere 16", new(0, foot + height, 0), new Vector3(2, 1.9f, 2) * radius * width, paint);
        }
    }
}
