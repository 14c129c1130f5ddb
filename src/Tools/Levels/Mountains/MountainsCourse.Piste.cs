using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands and lies beside the sledge's track.
internal sealed partial class MountainsCourse
{
    // Outlines of a mogul, which is a bump on a ski slope: the lit top, and the shadow, which extends below it.
    private const string MogulLight = "-1.5,0.1 -1.15,0.58 -0.5,0.88 0.5,0.88 1.15,0.58 1.5,0.1 0.6,0.34 -0.6,0.34";

    private const string MogulShade = "-1.5,0.1 -0.5,0.5 0.5,0.5 1.5,0.1 1.3,-0.16 0.85,-0.48 0.25,-0.68 -0.35,-0.66 -0.9,-0.46 -1.32,-0.14";

    // The duration in seconds of a straight piece of a ski track.
    private const double Stretch = 0.22;

    // A ski lift runs beside the upper part of the slope.
    private void LineTheSlope()
    {
        const float away = 13, height = 13;
        var from = slides + 0.5;
        var to = Leaps - 0.6;
        var top = course.OnGround(from, true, away);
        var foot = course.OnGround(to, true, away);
        for (var share = 0f; share <= 1; share += 0.05f) course.KeepFree(Vector3.Lerp(top.Place, foot.Place, share), 4, from);
        course.Put(ElkLift.Build(slides - 2, (float)(Leaps - slides + 3), foot.Place - top.Place, height, paints), top);
    }

    // Spectators cheer beside the slope, and balloons take off.
    private void CheerAtTheSlope()
    {
        foreach (var time in new[] { course.Bar(24.2), course.Bar(25.8) })
        {
            var balloon = new SceneObject("Take-off");
            // The balloon flies off before the camera looks down on the slope.
            balloon.Part("Off", default).Leaves(Math.Min(time - 1.4, course.Bar(25)), new(0, 50, 10), 0.8f)
                .Part("Rise", new(0, 1, 0)).Floats(time - 4, 8, 1, new(0, 30, 16))
                .Take(Fair.AirBalloon(course.Beat, 5.4f, 0, paints.Red, paints.Cap, paints.Wood, stripes: 8));
            course.PutFree(balloon, time + 1, true, 4.4f, 9, 3.5f, 24);
        }

        foreach (var (i, time) in course.Beats(slides + 2, stands - 2, every: 4).Index())
            course.PutFree(Fair.Crowd([.. course.Beats(time - 5, time + 3)], 7, 4, paints.Wood, paints.Red, paints.Blue, paints.Needles),
                time, IsLeap(time) || i % 2 == 0, 2.2f, 1.6f, 3.6f, 14);
    }

    // Draws ski tracks that cross each other along the course, and moguls (bumps) on the slope.
    private void CarveTheSlope()
    {
        const float aside = 8.5f;
        var carved = new SceneObject("Carved snow", course.Root);
        carved.Add<StaticObjectsContainer>();
        foreach (var lane in new[] { -aside, aside })
        {
            Ski(carved, course.Bar(5) + 1, Leaps, lane);
            // The shadows of the elks need plain snow on the right.
            Ski(carved, ComesDown, lane < 0 ? stands + 4 : course.Bar(28), lane);
        }

        HeapUpMoguls(carved);
    }

    // Draws two tracks that swing to and fro along a lane.
    private void Ski(SceneObject carved, double start, double end, float lane)
    {
        const float swing = 3.6f, width = 0.7f, step = 0.8f;
        for (var time = start; time < end; time += Stretch)
            foreach (var side in new[] { -1, 1 })
            {
                var from = TrackAt(time);
                var to = TrackAt(time + Stretch);
                // Draw no track where the sledge leaps, none in the gorge, and none over a step in the ground.
                if (IsSplit(time) || IsSplit(time + Stretch) || IsGorge(time) || from.Y - to.Y > step) continue;
                course.TryTake(from, 0.7f, 0, time);
                Draw(carved, "Plane", (from + to) / 2, new(width, 0.001f, Vector3.Distance(from, to) + 0.3f), paints.Lee, to - from);

                Vector3 TrackAt(double time) => OnSnowAt(time, lane + side * swing * MathF.Sin(2.1f * (float)time + (lane > 0 ? 1 : 0)));
            }
    }

    // Draws a few moguls. More of them would make the snow look spotted.
    private void HeapUpMoguls(SceneObject carved)
    {
        const double row = 0.85;
        const float apart = 15, room = 3.6f;
        for (var number = 0; number < (stands - slides - 1) / row; number++)
            for (var column = -3; column <= 3; column++)
            {
                var kind = 20 * number + column;
                var time = slides + 0.6 + row * (number + 0.3 * Any(kind, 94));
                var aside = apart * (column + 0.5f * (number % 2)) + 3 * Any(kind, 91) - 1.5f;
                var isShadow = time > course.Bar(28) && time < course.Bar(32) && aside is > -8 and < 24;
                if (Any(kind, 93) > 0.34f || IsSplit(time) || isShadow || MathF.Abs(OnSnowAt(time, aside).X - OnSnow(time).X) < room) continue;
                var size = 3 + 1.4f * Any(kind, 92);
                var place = OnSnowAt(time, aside) + new Vector3(0, 0.07f, 0);
                var fall = OnSnowAt(time + Stretch, aside) - OnSnowAt(time, aside);
                Draw(carved, "Sheet " + MogulShade, place, new(size, 0.001f, size), paints.Lee, fall);
                Draw(carved, "Sheet " + MogulLight, place + new Vector3(0, 0.02f, 0), new(size, 0.001f, size), paints.Cap, fall);
            }
    }

    private static void Draw(SceneObject carved, string shape, Vector3 place, Vector3 size, Material material, Vector3 ahead) =>
        carved.Solid(shape, place, size, material).Transform.LocalRotation = Maths.LookRotation(ahead);

    // Returns a position on the snow. `aside` is the distance from the general direction of the course, which does not follow each turn.
    private Vector3 OnSnowAt(double time, float aside) =>
        new(course.Way.MeanX(time, 12, 0.2) + aside, course.FloorAt(time).Height - Depth + 0.045f, CourseWay.Ahead(time));

    // Whether the crevasse may lie in the snow.
    private bool IsSplit(double time) => time > Leaps - 0.3 && time < ComesDown + 0.5;
}
