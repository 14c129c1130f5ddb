using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The castle at the end of the path. The path leads through its gate.
internal sealed partial class PlayerGudieCourse
{
    // The distance from the finish to the gate (`GateAhead`), and the width of its opening (`GateWidth`), in world units.
    private const float GateAhead = 7;
    private const float GateWidth = 8;

    private void BuildGate(double end)
    {
        var castle = new SceneObject("Castle");
        foreach (var side in new[] { -1, 1 })
        {
            Stand(new(side * 5.7f, 0, 0), 3.4f, 11.5f);
            Stand(new(side * 12, 0, 2.5f), 3, 8.5f);
            Stand(new(side * 8.4f, 0, 7), 3.6f, 15);
            castle.Solid("Cube", new(side * 8.6f, 2.2f, 1.4f), new(5, 4.4f, 1.2f), paints.Wall);
            for (var i = -1; i <= 1; i++) castle.Solid("Cube", new(side * (8.6f + 1.3f * i), 4.8f, 1.4f), new(0.7f, 0.9f, 1.2f), paints.Wall);
        }

        // The arch over the path, with battlements.
        castle.Board(Ink.Shape(Arch()), new(0, 0, 0.4f), 1, 1, 1.4f, paints.Wall);
        for (var i = -2; i <= 2; i++) castle.Solid("Cube", new(1.5f * i, 9.5f, 0.4f), new(0.8f, 1, 1.4f), paints.Wall);
        castle.Solid("Star 5", new(0, 8, -0.5f), new(1.7f, 0.3f, 1.7f), paints.Sun, new(-90, 0, 0));

        var place = new Vector3(0, -PathHeight, GateAhead);
        foreach (var x in new[] { -12, -8, 8, 12 })
            foreach (var z in new[] { 0, 7 }) course.TryTake(course.On(end).Place + place + new Vector3(x, 0, z), 3.6f, 0);
        // The castle is real two bars before the finish, on the highest note of the tune.
        course.Put(Sketch(castle, course.Bar(29), course.Bar(31), 22, 14, paints.Roof), course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y));

        void Stand(Vector3 foot, float width, float height) =>
            castle.Part("Tower", foot).Take(Town.Tower(beat, width, height, paints.Wall, paints.Roof, paints.Sun));

        static IEnumerable<Vector2> Arch()
        {
            const int corners = 12;
            const float half = GateWidth / 2, spring = 4, top = 9;
            yield return new(-half, top);
            yield return new(-half, spring);
            for (var i = 1; i < corners; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * i / corners);
                yield return new(-half * cos, spring + 0.8f * half * sin);
            }

            yield return new(half, spring);
            yield return new(half, top);
        }
    }
}
