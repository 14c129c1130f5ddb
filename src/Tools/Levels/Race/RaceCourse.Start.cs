using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The start and the finish of the race, with floodlights and a cheering crowd.
internal sealed partial class RaceCourse
{
    private const float Grid = 9;

    // X coordinate midway between the first two stands.
    private const float Arena = 10;

    // Time in seconds of the first audible beat, when the light turns green.
    private double GreenLight => course.Bar(1.5);

    private void StartTheRace()
    {
        BuildGantry();
        LineUp();
        foreach (var side in new[] { -1, 1 }) BuildStand(side, Arena + 13 * side, 46, 0);
        // At the green light, the floodlights blink before they shine.
        var loose = AddFloodlight(new(Arena, 13, 40), GreenLight - 0.05, course.Phrase(2)).Add<lightBlink>();
        course.Root.CallsOnce(GreenLight, loose, nameof(lightBlink.StartQuickBlink));
    }

    // Adds the light of the floodlights on the stands. There is only one light at a time, because each one slows every pixel down.
    private SceneObject AddFloodlight(Vector3 place, double from, double to)
    {
        var lamp = course.Root.Part("Floodlight", place);
        lamp.Add<Light>(static light =>
        {
            light.Kind = LightKind.Point;
            light.Range = 36;
            light.Color = new(0.16f, 0.2f, 0.18f);
            light.Intensity = 0;
        });
        course.Root.SwitchesOn(lamp, from, to);
        return lamp;
    }

    // Builds the finish with its stands, the goal and fireworks.
    private void EndTheRace()
    {
        const int columns = 8;
        var (end, bar) = (course.On(course.Song.End).Place, course.Bar(45));
        foreach (var side in new[] { -1, 1 }) BuildStand(side, end.X + 11 * side, end.Z + 31, bar);
        Chequer(scenery, end + new Vector3(0, 0.05f, 10), columns, 1, isUpright: false);
        // Two wide chequered bands cross the road before the finish.
        foreach (var row in new[] { -2, 0, 2 })
            foreach (var time in new[] { course.Bar(46), course.Bar(47) })
                Chequer(scenery, new(end.X, 0.07f - Depth, CourseWay.Ahead(time) + 1.8f * row), 44, 1.8f, isUpright: false);
        var goal = end + new Vector3(0, -Depth, 6.7f);
        BuildGoal(goal);
        WaitAtTheGoal(goal);
        // The floodlights at the finish are worn out and tremble a little.
        AddFloodlight(goal + new Vector3(0, 14, 18), course.Phrase(7), course.Song.End + 20).Add<LightFlickering>(static light =>
        {
            light.frequency = 0.03f;
            light.smoothness = 0.1f;
        });
        foreach (var (i, time) in course.Beats(course.Bar(46), course.Song.End + 2.5, every: 2).Index())
            course.Put(Festival.Rocket(time, new(i % 2 == 0 ? -3 : 3, 17 + 5 * Any(i, 72), 4), paints.Tubes[i % paints.Tubes.Length], paints.Lamp, sparks: 60),
                course.On(course.Song.End).Straight.Moved(i % 2 == 0 ? -8 : 8, 26 + 6 * Any(i, 73)).Up(-Depth));
    }

    // Builds the goal: a striped sun on the road, into which the path leads.
    private void BuildGoal(Vector3 place)
    {
        const float radius = 9.6f, middle = 4.6f, door = 2.1f, lintel = 5.9f, size = 1.4f;
        var rises = course.Bar(46);
        foreach (var row in new[] { -size, size }) Chequer(scenery, place + new Vector3(0, 0.03f, row - 4.4f), 20, size, isUpright: false);
        var goal = new SceneObject("Goal", course.Root);
        goal.Transform.LocalPosition = place;
        var sun = goal.Part("Rises", default).Flows(rises, 1.4f, isUpwards: true, Ease.OutBack);
        var image = goal.Part("In the wet", default);
        image.Transform.LocalScale = new(1, -1, 1);
        image = image.Part("Rises", default).Flows(rises, 1.4f, isUpwards: true, Ease.OutBack);
        // A dark disc behind the stripes.
        foreach (var outline in new[] { Side(0, lintel, 1), Side(0, lintel, -1) }) sun.Board(outline, new(0, 0, 0.1f), 0.99f, 1, 1.8f, paints.Deck);
        sun.Board(Slice(radius, lintel - middle, radius - 0.1f), new(0, middle, 0.1f), 0.99f, 1, 1.8f, paints.Deck);
        var (low, gap) = (0f, 0.5f);
        for (var stripe = 0; stripe < paints.Goal.Length; stripe++)
        {
            var (high, paint) = (stripe == paints.Goal.Length - 1 ? middle + radius - 0.05f : low + 1.5f + 0.06f * stripe, paints.Goal[stripe]);
            foreach (var outline in low < lintel ? [Side(low, high, 1), Side(low, high, -1)] : new[] { Slice(radius, low - middle, high - middle) })
            {
                var lift = low < lintel ? 0 : middle;
                sun.Board(outline, new(0, lift, 0), 1, 1, 1.9f, paint);
                image.Board(outline, new(0, lift, 0.2f), 1, 1, 0.02f, paints.Reflection(paint));
            }

            (low, gap) = (high + gap, gap * 0.8f);
        }

        var frame = FormattableString.Invariant($"{-door},0 {-door},{lintel - 1} {1 - door},{lintel} {door - 1},{lintel} {door},{lintel - 1} {door},0");
        sun.Neon(frame, new(0, 0, -0.95f), 0.3f, paints.Tubes[1]);
        var nine = sun.Part("Number", new(0, lintel + 1.5f, -1));
        nine.Transform.LocalScale = new(1.7f, 1.7f, 1);
        nine.Neon(Nine, default, 0.5f, paints.Glass);

        // Returns the outline of the part of a stripe that lies beside the door.
        string Side(float low, float high, int side) => Ink.Shape(
        [
            new(side * door, low), .. Enumerable.Range(0, 5).Select(step => low + (high - low) * step / 4)
                .Select(y => new Vector2(side * MathF.Sqrt(radius * radius - (y - middle) * (y - middle)), y)), new(side * door, high),
        ]);
    }

    // Builds the starting gate over the path. The gate flies up shortly after the light has turned green.
    private void BuildGantry()
    {
        const float width = 36, height = 17, lamps = 5;
        var gantry = new SceneObject("Gantry", course.Root);
        gantry.Transform.LocalPosition = new(Arena, -Depth, 20);
        var barrier = gantry.Part("Barrier", default).Leaves(GreenLight + 0.25, new(0, 30, 0), 0.7f);
        var frame = barrier.Part("Frame", default);
        frame.Add<StaticObjectsContainer>();
        foreach (var side in new[] { -1, 1 }) frame.Solid("Cube", new(side * width / 2, height / 2, 0), new(0.8f, height, 0.8f), paints.Steel);
        frame.Solid("Cube", new(0, height, 0), new(width, 2.4f, 0.5f), paints.Glass);
        Chequer(frame, new(0, height + 1.9f, 0), 30, width / 30, isUpright: true);
        for (var i = 0; i < lamps; i++)
            barrier.Solid("Cylinder 16", new(2.6f * (i - lamps / 2 + 0.5f), height, -0.3f), new(1.7f, 0.1f, 1.7f), paints.StartLamp, new(-90, 0, 0))
                .Lights(GreenLight, Palette.Read("#4CFF8A"), 0.05f);
        Chequer(scenery, new(Grid, 0.02f - Depth, Grid - 2), 24, 1.2f, isUpright: false);
        // The road is only a reflection. Without this plate, the pillars of the start would be visible below the road.
        scenery.Solid("Plane", new(0, 0.005f - Depth, -3), new(12, 0.001f, 14), paints.Deck);
    }

    private void Chequer(SceneObject piece, Vector3 place, int columns, float size, bool isUpright)
    {
        for (var i = 0; i < columns; i++)
        {
            var (right, up) = ((i + 0.5f - columns / 2f) * size, (i % 2 - 0.5f) * size);
            piece.Solid("Cube", place + (isUpright ? new(right, up, 0) : new(right, 0, up)), isUpright ? new(size, size, 0.3f) : new(size, 0.01f, size),
                paints.Chalk);
        }
    }

    // Lines up the cars of the starting grid, which drive off at the green light.
    private void LineUp()
    {
        for (var i = 0; i < 8; i++)
        {
            var place = new SceneObject("On the grid", course.Root);
            place.Transform.LocalPosition = new(LaneAt(1 + i % 4 + i / 4) + (i < 4 ? 0 : 2), -Depth, 2 + 4.5f * (i % 4 / 2) - 9 * (i / 4));
            var car = place.Part("Races", default).Leaves(GreenLight + 0.06 * (i % 3), new(0, 0, 84 + 9 * (i * 5 % 8)), 7.4f, Ease.InQuad);
            if (i == 1) AddRival(car);
            else AddRacer(car, i);
        }
    }

    private void AddRacer(SceneObject place, int number)
    {
        place.Take(OnWetRoad(Motorway.Car(4.2f, paints.Racers[number % paints.Racers.Length], paints.Glass, paints.Tail, paints.Head)));
        AddTrail(place, new(1, 0.16f, 0.2f, 0.7f), 1.7f);
    }

    // Builds a stand with rows of spectators. They jump up and down after `time`.
    private void BuildStand(int side, float x, float z, double time)
    {
        const int rows = 6, heads = 26;
        const float length = 48, step = 1.5f;
        var place = new SceneObject("Place of a stand", course.Root);
        place.Transform.LocalPosition = new(x, -Depth, z);
        var stand = place.Part("Stand", default);
        stand.Solid("Cube", new(side * rows * step * 0.6f, 1.1f * rows * step, 0), new(0.4f, 2.2f * rows * step, length), paints.Walls);
        stand.Solid("Cube", new(side * rows * step * 0.35f, 2.2f * rows * step, 0), new(rows * step * 0.8f, 0.3f, length), paints.Steel);
        var crowd = string.Join(' ', Enumerable.Range(0, heads).Select(static i =>
            FormattableString.Invariant($"{i},0 {i + 0.14f},{0.7f + 0.5f * Any(i, 71):0.##} {i + 0.7f},{0.7f + 0.5f * Any(i, 71):0.##} {i + 0.84f},0")));
        for (var row = 0; row < rows; row++)
        {
            stand.Solid("Cube", new(side * row * step, (row + 0.5f) * step / 2, 0), new(step, (row + 1) * step, length), paints.Walls);
            stand.Part("Row", new(side * row * step, (row + 1.2f) * step, 0), new(0, 90, 0))
                .Floats(time + course.Beat * (row % 2), course.Beat / 2, 34, new(0, 0.8f, 0), Ease.OutQuad)
                .Board($"0,-0.4 {crowd} {heads},-0.4", new(-length / 2, 0, 0), length / heads, 1.5f, 0.3f, paints.Crowd[row % paints.Crowd.Length]);
        }

        foreach (var end in new[] { -1, 1 })
        {
            var lamp = new Vector3(side * 2, 17, end * length * 0.42f);
            stand.Solid("Cube", lamp with { Y = lamp.Y / 2 }, new(0.4f, lamp.Y, 0.4f), paints.Steel);
            stand.Solid("Cube", lamp, new(2.6f, 1.8f, 0.3f), paints.Head);
            stand.Glow(lamp, 15, paints.Halo, new(0.5f, 0.6f, 0.55f));
        }
    }
}
