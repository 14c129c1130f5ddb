using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Roads that stand upright in the town: traffic races round in them, and the line runs through.
internal sealed partial class RaceCourse
{
    // In the last chorus the sun stands in them.
    private void BuildLoops()
    {
        foreach (var (i, bar) in new[] { 14.5, 17, 19.25, 40, 42.75 }.Index()) BuildLoop(i, course.Bar(bar));
    }

    private void BuildLoop(int number, double time)
    {
        const float radius = 17, broad = 5;
        const int cars = 9;
        var place = course.Way.At(time) with { Y = radius - Depth - 0.3f };
        var ring = new SceneObject("Loop");
        // Of three rails, so that one sees what is behind.
        ring.Board(Circle(radius + 0.3f, 0.4f), default, 1, 1, 0.9f, paints.Rail);
        foreach (var side in new[] { -1, 1 })
            ring.Board(Circle(radius + 0.4f, 0.5f), new(0, 0, side * broad / 2), 1, 1, 0.3f, paints.Tubes[(number + 1) % paints.Tubes.Length]);
        Stand(ring, place);

        var loop = new SceneObject("Traffic in the loop", course.Root);
        loop.Transform.LocalPosition = place;
        var wheel = loop.Part("Wheel", default).Ticks(Math.Max(time - 8, 0.1), 4 * course.Beat, 8, new(0, 0, number % 2 == 0 ? -120 : 120), Ease.Linear);
        var traffic = wheel.Part("Cars", default);
        traffic.Add<StaticObjectsContainer>();
        for (var i = 0; i < cars; i++)
            // Their wheels are on the inside of the road.
            traffic.Part("Place", default, new(0, 0, 360f * i / cars)).Part("Height", new(0, 0.5f - radius, (i % 2 - 0.5f) * 0.4f * broad),
                new(0, number % 2 == 0 ? -90 : 90, 0))
                .Take(Motorway.Car(4, paints.Racers[i % paints.Racers.Length], paints.Glass, paints.Tail, paints.Head));
    }

    // All but closed, so that it has an outline.
    private static string Circle(float radius, float width)
    {
        const int corners = 40;
        return Ink.Stroke([.. Enumerable.Range(0, corners + 1)
            .Select(i => Maths.Radians * (-89.9f + 359.8f * i / corners))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}
