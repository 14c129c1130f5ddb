using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Where the song holds its breath the road leaves the town, and hangs over the sea by night.
internal sealed partial class RaceCourse
{
    private const float DeckWidth = 27;

    private (double From, double To) Sea => (course.Phrase(5) + 1, course.Phrase(6) - 0.5);
    private float BridgeMiddle => course.Way.At((Sea.From + Sea.To) / 2).X;

    private bool IsAtSea(double time) => time > Sea.From && time < Sea.To;

    // Strings of lamps from tower to tower, and joints over which one bumps on every beat.
    private void CrossTheBridge()
    {
        const float height = 34, low = 5;
        const int spans = 3, pieces = 10;
        var (from, to) = Sea;
        var (middle, start, span) = (BridgeMiddle, CourseWay.Ahead(from), CourseWay.Ahead((to - from) / spans));
        for (var tower = 0; tower <= spans; tower++)
        {
            var place = new Vector3(middle, -Depth, start + tower * span);
            var pylon = new SceneObject("Pylon");
            foreach (var side in new[] { -1, 1 })
            {
                pylon.Solid("Cube", new(side * DeckWidth / 2, height / 2, 0), new(1.5f, height + 2, 1.5f), paints.Girder);
                pylon.Solid("Cube", new(side * DeckWidth / 2, height / 2, -0.8f), new(0.4f, height, 0.1f), paints.Rail);
            }

            // All beams lie above every eye.
            foreach (var beam in new[] { 0.82f, 0.98f }) pylon.Solid("Cube", new(0, beam * height, 0), new(DeckWidth, 1.3f, 1), paints.Girder);
            Stand(pylon, place);
            if (tower == spans) break;
            foreach (var side in new[] { -1, 1 })
            {
                var cable = new SceneObject("Cable");
                for (var piece = 0; piece < pieces; piece++)
                {
                    var (here, next) = (Point(piece), Point(piece + 1));
                    var way = next - here;
                    cable.Solid("Cube", (here + next) / 2, new(0.3f, 0.3f, way.Length()), paints.Girder,
                        new(-MathF.Atan2(way.Y, way.Z) * Maths.Degrees, 0, 0));
                    cable.Solid("Sphere 8", here, new(0.8f), paints.Lamp);
                    cable.Solid("Cube", here with { Y = here.Y / 2 }, new(0.1f, here.Y, 0.1f), paints.Girder);
                }

                Stand(cable, place + new Vector3(side * DeckWidth / 2, 0, 0));
            }
        }

        foreach (var time in course.Beats(from, to))
            scenery.Solid("Plane", new(middle, 0.015f - Depth, CourseWay.Ahead(time)), new(DeckWidth, 0.001f, 0.3f), paints.Mark);
        foreach (var side in new[] { -1, 1 })
            scenery.Solid("Plane", new(middle + side * DeckWidth / 2, 0.02f - Depth, start + spans * span / 2), new(0.8f, 0.001f, spans * span), paints.Rail);
        Glitter();
        Bump();
        Celebrate();

        Vector3 Point(int piece) => new(0, low + (height - low) * MathF.Pow(2f * piece / pieces - 1, 2), span * piece / pieces);
    }

    // What the moon leaves on the waves beside the bridge.
    private void Glitter()
    {
        const int waves = 130;
        var (from, to) = Sea;
        for (var i = 0; i < waves; i++)
        {
            var aside = DeckWidth / 2 + 2 + 40 * MathF.Pow(Parts.Any(i, 51), 1.5f);
            scenery.Solid("Plane", new(BridgeMiddle + (i % 2 == 0 ? aside : -aside), -Depth, CourseWay.Ahead(from + (to - from) * i / waves)),
                new(2 + 5 * Parts.Any(i, 52), 0.001f, 0.16f + 0.2f * Parts.Any(i, 53)), i % 3 == 0 ? paints.Rail : paints.Mark);
        }
    }

    // As the song gathers itself again somebody out at sea lets off rockets, ever more of them.
    private void Celebrate()
    {
        foreach (var (i, bar) in new[] { 33, 34, 35, 35.5, 36, 36.25, 36.5, 36.75 }.Index())
        {
            var (side, time) = (i % 2 == 0 ? -1 : 1, course.Bar(bar));
            var way = new Vector3(side * (2 + 3 * Parts.Any(i, 54)), 17 + 5 * Parts.Any(i, 55), 8);
            course.Put(Festival.Rocket(time, way, paints.Tubes[i % paints.Tubes.Length], paints.Lamp),
                course.On(time).Straight.Moved(side * 10, 40).Up(-Depth));
        }
    }

    private void Bump()
    {
        var (from, to) = (course.Bar(33), course.Bar(37));
        var bridge = new SceneObject("Bridge", course.Root);
        var road = bridge.Part("Bumps", default);
        var bumps = road.Add<BumpyRoad>(bumps =>
        {
            bumps.phase1 = OnBridge + new Vector3(0.9f, 0, 0.5f);
            bumps.phase2 = OnBridge;
            bumps.duration = course.Beat / 2;
        });
        bridge.SwitchesOn(road, from, to);
        bridge.CallsOnce(from + 0.01, bumps, nameof(bumps.StartSequence));
    }
}
