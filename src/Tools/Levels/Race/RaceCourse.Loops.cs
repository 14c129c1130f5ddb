using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Roads that rise out of the town and come down on its other side: traffic races over them, and the line runs through.
internal sealed partial class RaceCourse
{
    // In the last chorus the sun stands in them.
    private void BuildLoops()
    {
        foreach (var (i, bar) in new[] { 14.5, 17, 19.25, 40, 42.75 }.Index()) BuildLoop(i, course.Bar(bar));
    }

    private void BuildLoop(int number, double time)
    {
        const float radius = 22, broad = 5, height = 11;
        const int cars = 7;
        // From straight below up to where it leaves the ground.
        var foot = 90 - MathF.Asin(height / radius) * Maths.Degrees;
        var place = course.Way.At(time) with { Y = height - Depth };
        var (ring, light) = (new SceneObject("Loop"), paints.Tubes[number < 3 ? 0 : 2]);
        // Of three rails, so that one sees what is behind.
        ring.Board(Arc(radius + 0.3f, 0.4f, foot), default, 1, 1, 0.9f, paints.Rail);
        foreach (var side in new[] { -1, 1 }) ring.Board(Arc(radius + 0.4f, 0.5f, foot), new(0, 0, side * broad / 2), 1, 1, 0.3f, light);
        Stand(ring, place, isReflected: false);

        var loop = new SceneObject("Traffic in the loop", course.Root);
        loop.Transform.LocalPosition = place;
        var (turn, seconds) = (number % 2 == 0 ? -1 : 1, 8 * course.Beat);
        for (var i = 0; i < cars; i++)
        {
            var start = Math.Max(time - 8, 0.1) + 2.5 * i * course.Beat;
            var car = loop.Part("Way", default, new(0, 0, turn * foot)).Ticks(start, seconds / 2, 2, new(0, 0, turn * (180 - foot)), Ease.Linear)
                // Its wheels are on the inside of the road.
                .Part("Height", new(0, 0.5f - radius, (i % 2 - 0.5f) * 0.4f * broad), new(0, turn * 90, 0))
                .Leaves(start + seconds, new(0, -1, 0), 0.1f).Part("Comes", default).Grows(start, 0.15f);
            car.Part("Car", default).Take(Motorway.Car(4, paints.Racers[i % paints.Racers.Length], paints.Glass, paints.Tail, paints.Head))
                .Add<StaticObjectsContainer>();
        }
    }

    // All but closed, so that it has an outline.
    private static string Circle(float radius, float width) => Arc(radius, width, 0.1f);

    // Open below, by so many degrees to each side.
    private static string Arc(float radius, float width, float open)
    {
        const int corners = 40;
        return Ink.Stroke([.. Enumerable.Range(0, corners + 1)
            .Select(i => Maths.Radians * (open - 90 + (360 - 2 * open) * i / corners))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}
