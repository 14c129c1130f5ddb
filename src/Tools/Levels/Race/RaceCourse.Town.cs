using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands beside the road and at its end: a town that never sleeps.
internal sealed partial class RaceCourse
{
    private void BuildTown()
    {
        var right = Edge + Lanes * LaneWidth;
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 4).Index())
        {
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                var x = side < 0 ? Edge - 1.6f : right + 1.6f;
                Stand(Motorway.Lamp(9, -2.4f * side, paints.Steel, paints.Lamp), new(x, -Depth, z));
                // None lies over the pillar on which the line comes up.
                if (side > 0 || MathF.Abs(z) > 12) course.Root.Glow(new(x - 2.4f * side, 0.03f - Depth, z), 11, paints.Halo, new(0.5f, 0.3f, 0.12f), tilt: 90);
                var (width, height) = (7 + 5 * Any(i, side + 3), 7 + 17 * Any(i, side + 5));
                Stand(Motorway.Tower(i * 2 + side, width, height, paints.Walls, paints.Windows),
                    new(x + side * (3 + width / 2 + 6 * Any(i, side + 7)), -Depth, z + 8));
            }
        }

        HangSigns();
        CrossTheBridge();
    }

    // They stand on the marks, and the traffic drives through below them.
    private void HangSigns()
    {
        string[] signs = [Nine, "-1.3,0.2 0,1.9 1.3,0.2 -1.3,0.2", "0.5,2 -0.6,0.9 0.4,1 -0.5,0",
            "-1.5,0 -0.9,1.6 -0.3,0.4 0.3,1.6 0.9,0.4 1.5,1.8", "0,0 -1.2,1.2 -0.6,1.9 0,1.3 0.6,1.9 1.2,1.2 0,0"];
        foreach (var (i, time) in course.Beats(course.Bar(2), course.Song.End + 8, every: 3).Index())
        {
            if (time > boards - 1 && time < alights + 0.5) continue;
            // As near to the line as there is room, to both sides in turn.
            var line = course.Way.At(Math.Min(time, course.Song.End)).X;
            foreach (var x in Enumerable.Range(1, Lanes).Select(LaneAt).Where(x => i % 2 == 0 == x < line).OrderBy(x => MathF.Abs(x - line)))
            {
                var place = new Vector3(x, -Depth, CourseWay.Ahead(time));
                if (!course.TryTake(place, 2.5f, 5)) continue;
                var sign = new SceneObject("Sign");
                foreach (var side in new[] { -1, 1 }) sign.Solid("Cube", new(side * LaneWidth / 2, 2.4f, 0), new(0.16f, 4.8f, 0.16f), paints.Steel);
                sign.Solid("Cube", new(0, 3.7f, 0.12f), new(LaneWidth, 2.7f, 0.1f), paints.Glass);
                Stand(sign, place);
                var tubes = new SceneObject("Tubes");
                tubes.Neon(signs[i % signs.Length], new(0, 2.7f, 0), 0.16f, paints.Tubes[i % paints.Tubes.Length]);
                if (i % 3 == 1) LightUp(tubes, place, time - 2);
                else Stand(tubes, place);
                break;
            }
        }
    }

    // A bad contact: it comes on, goes off and stays on.
    private void LightUp(SceneObject tubes, Vector3 place, double time)
    {
        var sign = new SceneObject("Bad contact", course.Root);
        sign.Transform.LocalPosition = place;
        sign.Take(tubes);
        var lamps = tubes.FindAll<MeshRenderer>(includeInactive: true);
        sign.Add<ObjBlink>(blink =>
        {
            blink.TriggerTime = (float)time;
            blink.loopsNr = 3;
            blink.frstMat = paints.Steel;
            blink.SecMat = lamps[0].SharedMaterial;
            blink.objToBlink = [.. lamps];
        });
    }

    // Arches on both sides, and joints over which one bumps on every beat.
    private void CrossTheBridge()
    {
        var (from, to) = (course.Bar(33), course.Bar(37));
        var middle = course.Way.At((from + to) / 2).X;
        const int arches = 4;
        var length = CourseWay.Ahead((to - from) / arches);
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < arches; i++)
            {
                var arch = new SceneObject("Arch");
                const int pieces = 8;
                for (var piece = 0; piece < pieces; piece++)
                {
                    var (low, high) = (Point(piece), Point(piece + 1));
                    var way = high - low;
                    arch.Solid("Cube", (low + high) / 2, new(0.5f, 0.5f, way.Length() + 0.3f),
                        paints.Girder, new(-MathF.Atan2(way.Y, way.Z) * Maths.Degrees, 0, 0));
                    if (piece > 0) arch.Solid("Cube", low with { Y = low.Y / 2 }, new(0.14f, low.Y, 0.14f), paints.Girder);
                }

                Stand(arch, new(middle + side * 14.5f, -Depth, CourseWay.Ahead(from) + i * length));
            }

        foreach (var time in course.Beats(from, to))
            scenery.Solid("Plane", new(middle, 0.015f - Depth, CourseWay.Ahead(time)), new(29, 0.001f, 0.3f), paints.Mark);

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

        Vector3 Point(int piece) => new(0, 7.5f * MathF.Sin(MathF.PI * piece / 8), length * piece / 8);
    }

    // The town at the end of the road. In the last chorus the sun comes up behind it.
    private void AddSky()
    {
        const float foot = -17.5f;
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        // The corners lie too far away to be drawn.
        foreach (var (angle, away, share) in new[] { (-45, 1.28f, 0.32f), (45, 1.28f, 0.32f), (-90, 1, 2.04f), (0, 1, 2.04f), (90, 1, 2.04f) })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            var far = away * (Distance + 8);
            var (wide, horizon) = (share * (Distance + 8), -0.28f * far);
            side.Solid("Quad", new(0, horizon - 20, far), new(wide, 40, 1), paints.Haze);
            side.Solid("Quad", new(0, horizon + 30, far), new(wide, 60, 1), paints.Sky);
            if (away > 1) continue;
            for (var i = 0; i < 26; i++)
            {
                var (width, height) = (4 + 5 * Any(i, 21 + angle), 3 + 13 * MathF.Pow(Any(i, 22 + angle), 2));
                var house = side.Part("House", At(-Distance + 6.6f * (i + 0.6f * Any(i, 23)), foot) + new Vector3(0, 0, 4 - 0.1f * i));
                house.Solid("Quad", new(0, height / 2 - 3, 0), new(width, height + 6, 1), paints.Skyline);
                for (var row = 0; row < height / 1.3f; row++)
                    if (Any(i * 17 + row, 24 + angle) is > 0.45f and var lit)
                        house.Solid("Quad", new((lit - 0.72f) * width, 0.8f + row * 1.3f, -0.05f),
                            new(width * (0.16f + 0.3f * Any(i + row, 25)), 0.34f, 1), paints.Windows[(i + row) % 2]);
            }
        }

        // The sun is cut into stripes, the broader the lower, and so is its image in the wet road.
        const float radius = 15, rise = 34;
        const double seconds = 5;
        var (dawn, center, shore) = (course.Phrase(6) - 0.3, At(0, -8.5f) + new Vector3(0, 0, 6), At(0, -16.3f).Y);
        var sun = sky.Part("Sun", center).Comes(dawn, new(0, -rise, 0), (float)seconds, Ease.OutCubic);
        var image = sky.Part("Image of the sun", center with { Y = 2 * shore - center.Y, Z = center.Z + 0.5f })
            .Comes(dawn, new(0, rise, 0), (float)seconds, Ease.OutCubic);
        for (var (low, high, gap) = (-radius * 0.7f, 0f, 1.5f); low < radius - 0.2f; (low, gap) = (high + gap, gap * 0.8f))
        {
            high = gap < 0.45f ? radius : low + 2.1f;
            sun.Board(Slice(low, high), default, 1, 1, 0.01f, paints.Sun);
            image.Board(Slice(-high, -low), default, 1, 1, 0.01f, paints.SunBelow);
        }

        string Slice(float low, float high)
        {
            const int steps = 14;
            Vector2[] right = [.. Enumerable.Range(0, steps + 1)
                .Select(step => float.Lerp(MathF.Asin(low / radius), MathF.Asin(high / radius), (float)step / steps))
                .Select(static angle => new Vector2(radius * MathF.Cos(angle) + 0.01f, radius * MathF.Sin(angle)))];
            return string.Join(' ', right.Concat(right.Reverse().Select(static at => at with { X = -at.X }))
                .Select(static at => FormattableString.Invariant($"{at.X:0.##},{at.Y:0.##}")));
        }
    }
}
