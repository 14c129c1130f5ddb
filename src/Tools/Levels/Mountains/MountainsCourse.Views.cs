using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The views of the camera, and scenery for some of them, such as the arches of ice and the giant elks.
internal sealed partial class MountainsCourse
{
    // Height by which the horizon is raised where the camera is low.
    private const float Low = 9;

    private (double From, double To) Arcade => (course.Bar(10.2), course.Bar(11.9));

    // Outline of half a ring with icicles.
    private static string Vault
    {
        get
        {
            const int steps = 22;
            var outside = Enumerable.Range(0, steps + 1).Select(static i => Place(i, 0.5f));
            var inside = Enumerable.Range(0, steps + 1).Reverse().Select(static i => Place(i, i % 2 == 0 ? 0.45f : 0.415f));
            return string.Join(' ', outside.Concat(inside));

            static string Place(int step, float reach)
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / steps);
                return FormattableString.Invariant($"{reach * cos:0.###},{reach * sin:0.###}");
            }
        }
    }

    private bool IsArcade(double time) => time > Arcade.From - 0.8 && time < Arcade.To + 0.8;

    // Whether the line is close to the leap over the crevasse.
    private bool IsLeap(double time) => time > Leaps - 2.5 && time < ComesDown + 2;

    // Whether firs stand only on the left of the path at a time.
    private bool IsWoodLeft(double time) => time > course.Bar(17.6) && time < slides || IsLeap(time);

    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(-1, 9.6f, -22), new(1, 5.4f, 8)),
            // View up to the herd that stands up.
            new(course.Bar(4.6), new(-1, 8.6f, -24), new(1.6f, 9.4f, 8), 1.4f),
            // Low view through the arches of ice.
            new(course.Bar(8.2), new(0, 8.5f, -22), new(0, 4.5f, 8), 2),
            // Low view of the elk that steps across the path.
            new(course.Bar(12.1), new(-1, 8.2f, -23), new(-5, 8.4f, 8), 1.6f),
            new(course.Bar(13), new(-1, 8.2f, -23), new(-2.4f, 8.4f, 8), 2),
            new(course.Bar(13.4), new(1, 8.8f, -25), new(3, 9, 8), 2),
            new(course.Bar(14.6), new(2, 9.4f, -25), new(-1, 8, 8), 2),
            new(course.Bar(17) - 0.5, new(0, 18, -20), new(0, 1, 9), 2.4f),
            new(course.Bar(18.8), new(0, 16, -21), new(2.2f, 2, 13), 2.8f),
            // View from behind the sledge, which leaps over the crevasse.
            new(course.Bar(24), new(-5.5f, 11, -18), new(4.6f, 4.8f, 7), 2.4f),
            new(course.Bar(25.25), new(4, 28, -16), new(3, 0, 13), 1.7f),
            // View of the slope from high above.
            new(course.Bar(27.5), new(0, 30, -19), new(4, 0, 14), 2.6f),
            new(course.Bar(30), new(0, 16, -22), new(0, 2.5f, 13), 2.6f),
            new(course.Bar(32) + 0.2, new(-17, 13, -16), new(2, 1, 6), 3),
            // View up to the huts in the antlers.
            new(course.Bar(35.6), new(-0.5f, 9.8f, -24), new(0.6f, 8.4f, 8), 2.4f),
            new(course.Bar(38.9), new(0, 8.6f, -23), new(3.4f, 8.2f, 8), 1.8f),
            new(course.Bar(42), new(0, 8.6f, -23), new(0, 7.6f, 8), 2.4f),
            new(skates + 0.8, new(-2, 10, -19), new(4, 4, 14), 3),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(3.2f, 5, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 21, -44), new(0, 9, 16), 3.4f));
        foreach (var (time, from, to) in new[] { (course.Bar(11), 84, 170), (course.Bar(27.5), 56, 98), (course.Bar(30.7), 46, 118), (course.Bar(35.6), 90, 190), (course.Bar(39.6), 46, 118), (course.Bar(44), 84, 190) })
            course.Put(Moods.Fog(time, from, to, 2.6f), course.On(time));
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (time, by) in new[] { (course.Bar(17), -Low), (course.Bar(35.6), Low), (course.Song.End, -Low) })
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, by, 0));
        return land;
    }

    // The first wood consists of antlers that stand in the snow. At the horn's second wrong note, the sleeping herd below them stands up.
    private void WakeTheHerd()
    {
        var wakes = course.Bar(5);
        AddHerd(wakes);
        // Until then, only the horn stands between the antlers and plays.
        var horn = Alphorn.Build(blown, Misses(0, wakes - 0.1), paints);
        horn.Transform.LocalScale = new(1.8f);
        horn.Add<Landmark>();
        course.Root.Part("Horn in the snow", BesideThePath(9, 1, 1)).Leaves(wakes - 0.25, new(0, -26, 0), 0.6f).Part("Upright", default, new(0, 0, 82)).Take(horn);
        // At the first wrong note, the wind blows a washing line between two antlers.
        var (left, right) = (BesideThePath(6.2, -1, 3), BesideThePath(6.2, 1, 3));
        var line = WashingLine();
        line.Transform.LocalScale = new((right.X - left.X) / 10.4f);
        course.Root.Part("Washing line", (left + right) / 2 + new Vector3(0, 16, 0)).Leaves(6.6, new(0, 24, 0), 0.7f)
            .Part("Blown in", default).Comes(course.Bar(2), new(-26, 6, -6), 0.6f).Take(line);
    }

    // Returns a position on the ground, `away` units beside the outermost point of the path near a time. `side` is -1 for the left and 1 for the right.
    private Vector3 BesideThePath(double time, int side, float away) =>
        OnLand(time) with { X = course.Beats(time - 1, time + 1, 0.1).Select(near => side * course.On(near).Place.X).Max() * side + side * away };

    // Adds the herd. The line passes some of the elks while they sleep, and the others after they have stood up.
    private void AddHerd(double wakes)
    {
        foreach (var (time, side, size) in new[] { (3.2, -1, 1.3f), (6.2, -1, 1.5f), (6.2, 1, 1.5f), (11.6, 1, 1.16f), (13.2, -1, 0.9f), (15.6, 1, 1) })
        {
            var (isAwake, isLeader, place) = (time > wakes + 1, time == 11.6, BesideThePath(time, side, 10.4f * size));
            for (var z = -12; z <= 4; z += 4) course.KeepFree(place + new Vector3(0, 0, z), 11 * size, time);
            // Each elk gets out of the camera's way before the line passes it.
            var bed = course.Root.Part("Bed in the snow", place, new(0, 32 * side, 0))
                .Leaves(time - (isAwake ? 2 : 0.1), isAwake ? new(30 * side, 0, 0) : new(4 * side, -18 * size, 0), isAwake ? 1.4f : 0.8f);
            bed.Solid("Sphere 16", default, new Vector3(15, 2.6f, 9) * size, paints.Cap);
            SceneObject elk;
            if (isAwake)
            {
                elk = paints.Elk(isLit: false).Build(course.Beat, 12, [], isLeader ? Alphorn.Build(blown, Misses(wakes - 0.1, time), paints) : null).Within(wakes, time + 2);
                bed = bed.Part("Stands up", default).Rises(wakes + (isLeader ? 0 : 0.5 * course.Beat), new(0, -23 * size, 0), 0.8f);
            }
            else
            {
                elk = new SceneObject("Sleeping elk");
                paints.Elk(isLit: false).AddHead(elk.Part("Neck", new(0, -2.4f, 0)), null, default, 1.3f);
                elk.Part("Nest", new(-6.4f * side, 9.6f, -1)).Take(Nest(0));
            }

            elk.Transform.LocalScale = new(size);
            elk.Add<Landmark>();
            bed.Take(elk);
        }
    }

    // The path runs along a huge antler that lies in the snow. Its points grow one after another.
    private void CrossTheAntler()
    {
        const string point = "-2.4,0 1.4,0 3.6,2.2 4.6,5.6 4,11 3,6.8 1.6,3.8 0,1.9 -2.4,0.9";
        const float thick = 0.8f, room = 3.4f;
        const int steps = 24;
        var (from, to) = (course.Bar(15.5), course.Bar(19.8));
        var middle = OnLand((from + to) / 2);
        var edges = new[] { -1, 1 }.Select(side => Enumerable.Range(0, steps + 1).Select(i =>
        {
            // The antler is narrow at its far end.
            var time = from + (to - from) * i / steps;
            var reach = course.Beats(time - 1.4, time + 1.4, 0.1).Max(near => side * course.On(near).Place.X) * side;
            return new Vector3(reach + side * room * (1.3f - 0.7f * i / steps), 0, CourseWay.Ahead(time)) - middle with { Y = 0 };
        }).ToArray()).ToArray();
        var outline = string.Join(' ', edges[0].Concat(edges[1].Reverse()).Select(static at => FormattableString.Invariant($"{at.X:0.##},{at.Z:0.##}")));
        var antler = course.Root.Part("Antler below the path", middle).Part("Rise", default).Rises(course.Bar(13.6), new(0, -2, 0), 0.8f);
        antler.Sheet(outline, default, 1, thick, paints.Antlers);
        // The thick ring at the root of the antler.
        var (left, right) = (edges[0][^1], edges[1][^1]);
        antler.Solid("Cylinder 24", (left + right) / 2 + new Vector3(0, thick / 2, 0), new(1.16f * (right.X - left.X), 1.2f * thick, 6), paints.Antlers);
        foreach (var (s, side) in new[] { -1, 1 }.Index())
            for (var i = 1; i < steps; i += 4)
            {
                var (place, number) = (edges[s][i + 2 * s - 1], i / 4);
                var size = 1.1f + 0.5f * Any(number, 95 + s);
                antler.Part("Point", place + new Vector3(-0.6f * side, 0.13f, 0)).Leaves(from + (to - from) * i / steps + 0.4, new(side * 6, -14 * size, 0), 0.6f)
                    .Part("Grows", default).Rises(course.Bar(14.6) + number * course.Beat, new(0, -12 * size, 0), 0.5f)
                    .Board(point, default, side * size, size, 1.6f, paints.Antlers);
                course.KeepFree(middle + place + new Vector3(side * 4, 0, 0), 6, from);
            }
    }

    // Returns a washing line with clothes that flutter.
    private SceneObject WashingLine()
    {
        const string trousers = "-1.5,0 1.5,0 1.9,-4.4 0.7,-4.4 0,-1.7 -0.7,-4.4 -1.9,-4.4", sock = "-0.6,0 0.6,0 0.6,-1.6 1.7,-2.2 1.6,-3 -0.6,-2.7";
        var piece = new SceneObject("Washing line");
        piece.Solid("Cube", new(0, 0, 0), new(10.4f, 0.16f, 0.16f), paints.Cap);
        foreach (var (i, (x, cloth, paint)) in new[] { (-3.4f, sock, paints.Brass), (-0.2f, trousers, paints.Red), (2.8f, sock, paints.Blue) }.Index())
            piece.Part("Cloth", new(x, 0, 0)).Sways(i * course.Beat / 2, course.Beat, 14, new(16, 0, 5)).Board(cloth, default, 1, 1, 0.3f, paint);
        return piece;
    }

    // Two antlers wander through the village ahead of the line, and huts get caught on their points one after another. Then the elk below them
    // rises. The elk walks backwards, slips on the frozen lake, and slides on to the position `goal`.
    private void SlipOnTheLake(Vector3 goal, double arrives)
    {
        // The elk is larger while only its antlers are visible.
        const float size = 0.72f, larger = 1.5f;
        const double ahead = 2.4;
        var (rises, slips, slides) = (course.Bar(32.2), skates - ahead + 0.3, arrives - 1.1);
        var elk = paints.Elk(isLit: true).Build(course.Beat, 14, [], Alphorn.Build(blown, [], paints, course.Bar(41)), 20, slips);
        elk.Transform.LocalScale = new(size);
        var head = elk.Child("Body")!.Child("Neck")!.Child("Head")!;
        HangLights(head, course.Bar(40));
        foreach (var side in new[] { -1, 1 })
            foreach (var (x, y, width, bar) in new[] { (4.6f, 10f, 2.9f, 33.5 + side / 2.0), (9f, 8.2f, 2.3f, 36.75 + side / 4.0) })
            {
                var hut = Winter.Hut(0, width, paints.Wood, paints.Cap, paints.Window);
                hut.Glow(new(0, 0.8f, -width), 2.6f * width, paints.Lamp, tilt: 0);
                head.Part("Hut", new(x * side, y, -0.4f)).Leaves(slips, new(16 * side, 24, 0), 0.8f)
                    .Part("Caught", default).Grows(course.Bar(bar), 0.4f).Take(hut);
            }

        elk.Add<Landmark>();
        SkiAlong(rises, slides, 20, ahead, Lane, _ => 0)
            .Part("Slides on", default).Leaves(slides, goal - OnLand(arrives + ahead), (float)(arrives - slides), Ease.InOutSine)
            .Part("Antlers", default).Comes(rises, new(0, -20, 0), 0.7f)
            .Part("Stands up", default).Rises(course.Bar(38), new(0, -17.2f * larger, 0), 0.7f)
            .Part("Size", default).Stretches(course.Bar(38), new(larger), 0.7f, Ease.OutSine)
            .Part("Sinks", default).Floats(slips, 0.6f, 1, new(0, -3.2f * size, 0), Ease.OutBounce)
            .Part("Turns", default).Sways(slips, 3 * course.Beat, 4, new(0, -16, 0)).Take(elk.Within(rises, arrives));

        // The elk stays on the right of the path until it stands.
        Vector3 Lane(double time) => OnLand(time) + new Vector3(15 * (float)Math.Clamp(course.Bar(38.4) + ahead - time, 0, 1), 0, 0);
    }

    // Returns a position on the ground in the middle of the path's turns.
    private Vector3 OnLand(double time) => course.On(Math.Max(time, 0)).Up(-Depth).Place with { X = course.Way.MeanX(time, 10, 0.2), Z = CourseWay.Ahead(time) };

    // Lets an elk fall onto its position. The ground shakes when the elk lands at `time`.
    private SceneObject LeapTo(SceneObject place, double time, Vector3 from)
    {
        const float seconds = 0.9f;
        course.Put(Moods.Quake(time, 0.2f), course.On(time));
        return place.Part("Leaps", default).Comes(time - seconds, from, seconds, Ease.InQuad);
    }

    // A giant elk leaps onto the path, marches on the spot, and leaps off.
    private void MarchOnThePath()
    {
        const float size = 0.8f, wide = 24;
        var time = course.Bar(15.5);
        var (lands, leaps) = (course.Bar(11.6), course.Bar(14.6));
        var place = course.On(time).Up(-Depth).Place - new Vector3(4.2f, 0, 0);
        for (var x = -wide; x <= wide; x += 3)
            for (var z = -4; z <= 4; z += 4) course.KeepFree(place + new Vector3(x, 0, z), 2.6f, time);
        var trees = Enumerable.Range(0, 5).Select(i =>
            (new Vector3(3 * i - 8.4f, 16.2f, 1.6f * (i % 2 * 2 - 1)),
                Winter.Fir(i + 40, 3.4f + 2 * Any(i, 82), paints.Wood, paints.Needles, paints.Cap)));
        // The lanterns hang between the rows of icicles.
        var lanterns = Enumerable.Range(0, 8).Select(i => (new Vector3(1.65f * i - 6.2f, 9.6f, i % 2 == 0 ? -1.65f : 0.45f), HangingLantern(i)));
        var nests = new[] { (-4.2f, 12.6f), (1.4f, 13.9f), (4.6f, 12.2f) }.Select((at, i) => (new Vector3(at.Item1, at.Item2, -3.6f), Nest(i)));
        var elk = Elk.Giant(3 * course.Beat, paints.Elk(isLit: false), [.. trees, .. lanterns, .. nests], Alphorn.Build(blown, [], paints), leaps - 0.5);
        elk.Transform.LocalScale = new(size);
        // A landmark has its full height at any distance. Otherwise, the legs would be below the ground while the body is visible from afar.
        elk.Add<Landmark>();
        // The elk leaps over the line and the camera before the line reaches it.
        LeapTo(course.Root.Part("Elk across the path", place).Part("Off", default).Leaves(leaps, new(-12, 40, 10), 0.8f), lands, new(0, 50, -30))
            .Take(elk.Within(lands, leaps));
    }

    // Returns a red lantern that hangs from the elk's belly and swings.
    private SceneObject HangingLantern(int number)
    {
        var (piece, length) = (new SceneObject("Hanging lantern"), 0.8f + 0.5f * (number % 2));
        var swing = piece.Part("Swing", default).Sways(number % 3 * course.Beat, 2 * course.Beat, -1, new(0, 0, 9));
        swing.Solid("Cube", new(0, -length / 2, 0), new(0.08f, length, 0.08f), paints.Dark);
        swing.Solid("Sphere 10", new(0, -length - 0.4f, 0), new(1, 1.1f, 1), paints.Red);
        swing.Solid("Cylinder 8", new(0, -length + 0.08f, 0), new(0.6f, 0.16f, 0.6f), paints.Cap);
        return piece;
    }

    // Returns a nest with two red birds that hop.
    private SceneObject Nest(int number)
    {
        var piece = new SceneObject("Nest");
        piece.Solid("Sphere 10", default, new(2.5f, 1.1f, 1.7f), paints.Wood);
        piece.Solid("Sphere 10", new(0, 0.28f, 0), new(2.2f, 0.8f, 1.5f), paints.Cap);
        foreach (var side in new[] { -1, 1 })
        {
            var bird = piece.Part("Bird", new(0.52f * side, 0.95f, -0.1f))
                .Floats((number + side + 1) % 2 * course.Beat, course.Beat, -1, new(0, 0.22f, 0));
            bird.Solid("Sphere 8", default, new(0.8f, 0.95f, 0.8f), paints.Red);
            bird.Solid("Sphere 8", new(0, -0.14f, -0.2f), new(0.55f, 0.6f, 0.5f), paints.Cap);
            bird.Solid("Cone 5", new(0, 0.16f, -0.5f), new(0.2f, 0.36f, 0.2f), paints.Dark, new(-90, 0, 0));
            foreach (var eye in new[] { -0.17f, 0.17f }) bird.Solid("Cube", new(eye, 0.28f, -0.34f), new(0.1f), paints.Dark);
        }

        return piece;
    }

    private void HangLights(SceneObject head, double from)
    {
        foreach (var (i, (x, y)) in new[] { (9.6f, 7.4f), (7.6f, 10.6f), (4.9f, 10.8f), (6.6f, 2.4f) }.Index())
            foreach (var side in new[] { -1, 1 })
                AddLamp(head.Part("Lamp", new(side * x, y, -0.9f)).Grows(from + i * course.Beat, 0.3f), i);
    }

    private void AddLamp(SceneObject place, int number)
    {
        place.Solid("Crystal 6", default, new(1.2f), number % 2 == 0 ? paints.Window : paints.Red);
        place.Glow(default, 4.6f, paints.Lamp, tilt: 0);
    }

    // Arches of ice rise over the path one after another. The elk hangs from the last one by its antlers, until a wrong note hurls the elk away.
    private void RaiseTheArches()
    {
        const float size = 34, last = 44, elkSize = 0.56f;
        var elk = paints.Elk(isLit: false).Sitting(course.Beat, Alphorn.Build(blown, Misses(course.Bar(9), course.Bar(11.5)), paints));
        double[] times = [.. course.Beats(Arcade.From, Arcade.To, every: 2)];
        foreach (var (i, time) in times.Index())
        {
            var (isLast, width) = (i == times.Length - 1, i == times.Length - 1 ? last : size);
            var middle = course.Way.MeanX(time, 10, 0.1);
            var place = course.On(time).Place with { X = middle } - new Vector3(0, Depth, 0);
            var arch = course.Root.Part("Arch", place).Part("Rise", default).Rises(course.Bar(7) + i * course.Beat, new(0, -width, 0), 0.9f, Ease.OutCubic);
            arch.Board(Vault, default, width, width, 1.6f, i % 2 == 0 ? paints.Ice : paints.Blue);
            foreach (var side in new[] { -1, 1 }) arch.Part("Foot", new(side * 0.46f * width, 0, 0)).Take(Rocks.Boulder(i + side, 5, paints.Cap));
            if (!isLast) continue;
            elk.Transform.LocalScale = new(elkSize);
            elk.Transform.LocalPosition = new(0, -26 * elkSize, -1);
            arch.Part("Hurled", new(0, 0.44f * width, 0)).Leaves(course.Bar(11), new(0, 34, 40), 0.6f)
                .Part("Swings", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 9))
                .Part("Caught", default).Comes(course.Bar(8) + 1.1, new(24, 30, -20), 0.6f, Ease.OutBack).Take(elk.Within(course.Bar(7), course.Bar(11.5)));
        }
    }
}
