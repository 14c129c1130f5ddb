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

    // The times in seconds at which the line runs below the first giant elk (`Dawn`), and below the one with lights in its antlers (`Feast`).
    private double Dawn => (course.Song.Taps[3] + course.Song.Taps[4]) / 2;
    private double Feast => course.Bar(43.56);

    private (double From, double To) Arcade => (course.Bar(9.3), course.Bar(11.9));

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

    // Returns the side on which firs should stand at a time: true for the left, false for the right, null for both sides.
    private bool? IsWoodLeft(double time)
    {
        (double From, double To, bool IsLeft)[] views = [(course.Bar(5), course.Bar(10), false), (course.Bar(17.6), slides, true),
            (Leaps - 2.5, ComesDown + 2, true), (stands, course.Bar(37), false)];
        return Array.Find(views, view => time > view.From && time < view.To) is { To: > 0 } view ? view.IsLeft : null;
    }

    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(-2, 8.6f, -23), new(0, 7.6f, 8)),
            // View across the path and the rolling snowball.
            new(course.Bar(5.3), new(-11, 15.5f, -20.5f), new(3, 0.5f, 9), 2.6f),
            // Low view through the arches of ice.
            new(course.Bar(8.7), new(0, 8.5f, -22), new(0, 4.5f, 8), 2.6f),
            // Low view of the elk that steps across the path.
            new(course.Bar(12.1), new(-1, 8.2f, -23), new(-5, 8.4f, 8), 1.6f),
            new(course.Bar(13), new(-1, 8.2f, -23), new(-2.4f, 8.4f, 8), 2),
            new(course.Bar(13.4), new(1, 8.8f, -25), new(3, 9, 8), 2),
            new(course.Bar(17) - 0.5, new(13, 15.5f, -18.5f), new(-4.8f, 1, 5.5f), 2.4f),
            new(slides - 2.6, new(0, 16, -21), new(2.2f, 2, 13), 2.8f),
            // View from behind the sledge, which leaps over the crevasse.
            new(course.Bar(24), new(-5.5f, 11, -18), new(4.6f, 4.8f, 7), 2.4f),
            new(course.Bar(25.25), new(4, 28, -16), new(3, 0, 13), 1.7f),
            // View of the slope from high above.
            new(course.Bar(27.5), new(0, 30, -19), new(4, 0, 14), 2.6f),
            new(course.Bar(30), new(0, 16, -22), new(0, 2.5f, 13), 2.6f),
            new(course.Bar(32) + 0.2, new(-17, 13, -16), new(2, 1, 6), 3),
            // View up to the elk on the stack of huts.
            new(course.Bar(35.6), new(1, 9.8f, -24), new(-1.4f, 11, 8), 2.4f),
            new(course.Bar(39.6), new(0, 8.6f, -23), new(0, 7.6f, 8), 2.4f),
            new(skates + 0.8, new(-2, 10, -19), new(4, 4, 14), 3),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(3.2f, 5, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 21, -44), new(0, 9, 16), 3.4f));
        foreach (var (time, from, to) in new[] { (course.Bar(5.3), 46, 118), (course.Bar(15.2), 72, 160), (course.Bar(27.5), 56, 98), (course.Bar(30.7), 46, 118), (course.Bar(35.6), 90, 190), (course.Bar(39.6), 46, 118), (course.Bar(44), 84, 190) })
            course.Put(Moods.Fog(time, from, to, 2.6f), course.On(time));
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (time, by) in new[] { (course.Bar(5.3), -Low), (course.Bar(8.7), Low), (course.Bar(17), -Low), (course.Bar(35.6), Low), (course.Song.End, -Low) })
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, by, 0));
        return land;
    }

    // Giant elks stand astride the path, and the line runs between their legs.
    private void PassBelowTheElks()
    {
        const float size = 1.3f;
        foreach (var time in new[] { Dawn, Feast })
        {
            var isFeast = time == Feast;
            var elk = paints.Elk(isFeast).Build((float)course.Song.BarLength, Enumerable.Range(0, 4).Select(i =>
                (new Vector3(3.6f * i - 5.4f, 19, 3 + i % 2 * 2), Winter.Fir(i, 4.6f + 2 * Any(i, 81), paints.Wood, paints.Needles, paints.Cap))), Alphorn.Build(blown, Misses(time - 5, time), paints, isFeast ? course.Bar(41) : null), time);
            // The first elk is slimmer, so that upright windows show its legs, too, while the line runs below its belly.
            elk.Transform.LocalScale = new(isFeast ? size : 0.8f * size, size, size);
            var body = elk.Child("Body")!;
            if (isFeast) HangLights(body.Child("Neck")!, course.Bar(37));
            foreach (var (i, tip) in GreatElk.Tufts.Index())
            {
                if (isFeast) AddLamp(body.Part("Lamp", tip), i);
                else body.Solid("Cone 5", tip - new Vector3(0, 0.9f, 0), new(0.8f, 2.8f, 0.8f), paints.Cap, new(180, 0, 0));
            }

            // Lights that hang below the elk's belly.
            if (isFeast)
                for (var i = 0; i < 9; i++)
                    body.Solid("Crystal 6", new(-6.4f + 1.6f * i, 10.1f + 0.5f * (i % 2), 2.4f + 1.9f * (i % 3)), new(0.8f), i % 2 == 0 ? paints.Red : paints.Window);

            var middle = course.Way.MeanX(time, 8, 0.1);
            var place = course.On(time).Up(-Depth).Place with { X = middle };
            foreach (var side in new[] { -GreatElk.Stride, GreatElk.Stride }) course.TryTake(place + new Vector3(side * size, 0, 3), 4, 0, time);
            // The elk's body moves up after the line has passed.
            body.SetParent(elk.Part("Passed", default).Floats(time + 1.1, 0.75f, 1, new(0, 32, 0), Ease.InQuad));
            var arrives = course.Root.Part("Elk", place);
            // The elk with lights rises out of the ground while the camera comes down from above.
            if (isFeast) arrives = arrives.Part("Stands up", default).Comes(course.Bar(39.6) + 1.4, new(0, -46, 0), 1.3f, Ease.OutCubic);
            arrives.Take(elk);
        }
    }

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
        var (lands, leaps) = (course.Bar(12.5), course.Bar(15));
        var place = course.On(time).Up(-Depth).Place - new Vector3(0.8f, 0, 0);
        for (var x = -wide; x <= wide; x += 3)
            for (var z = -4; z <= 4; z += 4) course.KeepFree(place + new Vector3(x, 0, z), 2.6f, time);
        var trees = Enumerable.Range(0, 5).Select(i =>
            (new Vector3(3 * i - 8.4f, 16.2f, 1.6f * (i % 2 * 2 - 1)),
                Winter.Fir(i + 40, 3.4f + 2 * Any(i, 82), paints.Wood, paints.Needles, paints.Cap)));
        // The lanterns hang between the rows of icicles.
        var lanterns = Enumerable.Range(0, 8).Select(i => (new Vector3(1.65f * i - 6.2f, 9.6f, i % 2 == 0 ? -1.65f : 0.45f), HangingLantern(i)));
        var nests = new[] { (-4.2f, 12.6f), (1.4f, 13.9f), (4.6f, 12.2f) }.Select((at, i) => (new Vector3(at.Item1, at.Item2, -3.6f), Nest(i)));
        var elk = Elk.Giant(3 * course.Beat, paints.Elk(isLit: false), [.. trees, .. lanterns, .. nests], leaps - 0.5);
        elk.Transform.LocalScale = new(size);
        // Without this, the legs would still be below the ground while the body is visible from afar.
        elk.Add<Landmark>();
        // The elk leaps over the line and the camera before the line reaches it.
        LeapTo(course.Root.Part("Elk across the path", place).Part("Off", default).Leaves(leaps, new(30, 40, 10), 1.1f), lands, new(-16, 50, 0))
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

    // The elk sits beside the path and blows its horn, before it gets on its sledge.
    private void WaitAtTheSlope()
    {
        const float size = 0.74f, away = 18;
        var (from, time) = (course.Bar(17.2), course.Bar(20.4));
        var place = course.OnGround(time, true, away).Straight.Place;
        for (var z = -12; z <= 6; z += 6) course.KeepFree(place + new Vector3(0, 0, z), 8 * size, time);
        var elk = paints.Elk(isLit: false).Sitting(2 * course.Beat, Alphorn.Build(blown, Misses(from, time), paints));
        elk.Transform.LocalScale = new(size);
        var waits = course.Root.Part("Waiting elk", place, new(0, -20, 0));
        waits.Add<Landmark>();
        LeapTo(waits.Part("Leaps off", default).Leaves(slides - 3, new(-10, 44, 10), 0.8f), course.Bar(16.5), new(6, 60, -10))
            .Take(elk.Within(from - 3, time));
        waits.Part("Shadow", default).Grows(course.Bar(16.5), 0.2f).Casts(9, 14, paints.Deep);
    }

    // The elk sits on a stack of huts. Each time the band moves its key up to the horn's note, one more hut rises out of the snow.
    private void StackTheHuts()
    {
        const float size = 4.5f, storey = 1.42f * size, away = 9;
        const int huts = 4;
        var (time, leaps) = (course.Bar(40.35), course.Bar(39));
        var edge = course.Beats(time - 2, time + 1, 0.1).Min(near => course.On(near).Place.X);
        var place = course.On(time).Up(-Depth).Place with { X = edge - away };
        for (var z = -30; z <= 0; z += 5) course.KeepFree(place + new Vector3(0, 0, z), 0.8f * size, time);
        var stack = course.Root.Part("Stack of huts", place).Leaves(leaps + 0.3, new(0, -42, 0), 1.5f, Ease.InOutSine);
        stack.Glow(new(0, 0.2f, -0.7f * size), 4 * size, paints.Lamp, tilt: 90);
        stack.Add<Landmark>();
        foreach (var bar in new[] { 36.5, 37, 38 })
            stack = stack.Part("Storey", default).Rises(course.Bar(bar), new(0, -storey, 0), 0.45f);
        for (var i = 0; i < huts; i++)
        {
            var hut = stack.Part("Hut", new(0, i * storey, 0), new(0, 14 * (i % 2 * 2 - 1), 0)).Take(Winter.Hut(0, size, paints.Wood, paints.Cap, paints.Window));
            hut.Solid("Sphere 12", new(0, 1.22f * size, 0), new Vector3(1.3f, 0.5f, 1.3f) * size, paints.Cap);
        }

        var elk = paints.Elk(isLit: true).Sitting(2 * course.Beat, Alphorn.Build(blown, Misses(course.Bar(35), time), paints));
        elk.Transform.LocalScale = new(0.52f);
        stack.Part("Seat", new(0, huts * storey, 0)).Leaves(leaps, new(14, 64, 30), 1.1f).Take(elk.Within(course.Bar(32), time + 1));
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

    // Two elk calves run beside the line.
    private void RaceTheCalves()
    {
        var (from, to) = (course.Bar(17), slides - 0.4);
        var (start, way) = (course.On(from).Place with { Y = 0 }, course.On(to).Place - course.On(from).Place);
        var pace = way with { Y = 0 } / (float)(to - from);
        // The path zigzags, but the calves run in a straight line, to the left of all its corners.
        var edge = Enumerable.Range(0, 60).Select(i => from + (to - from) * i / 59).Min(time => (course.On(time).Place - start - pace * (float)(time - from)).X);
        var middle = (from + to) / 2;
        foreach (var (i, (aside, ahead, size)) in new[] { (4.5f, 2f, 0.3f), (6f, 15, 0.24f) }.Index())
        {
            var calf = Elk.Runner(course.Beat, paints.Hide, paints.Cap, paints.Dark);
            calf.Transform.LocalScale = new(size);
            var lane = start + new Vector3(edge - aside, 0, ahead);
            for (var time = from - 6; time < to + 1; time += 0.4)
                course.TryTake(lane + pace * (float)(time - from) + new Vector3(0, course.On(time).Place.Y - Depth, 0), 2.4f, 0, time);
            var place = lane + pace * (float)(middle - from) + new Vector3(0, course.On(middle).Place.Y - Depth, 0);
            course.Root.Part("Calf", place).Part("Run", default).Passes(middle, pace, (float)(middle - from) + 2, (float)(to - middle))
                // The calves catch up from behind, and at the end they run off to the left.
                .Part("Catches up", default).Comes(from - 1.4, pace * -4, 2.6f, Ease.OutSine)
                .Part("Away", default).Floats(to - 3, 2.2f, 1, new(-22, 0, 0), Ease.InQuad)
                .Part("Ahead", default, new(0, -80, 0)).Take(calf.Within(from - 2, to));
        }
    }

    // Arches of ice rise over the path one after another.
    private void RaiseTheArches()
    {
        const float size = 34;
        foreach (var (i, time) in course.Beats(Arcade.From, Arcade.To, every: 2).Index())
        {
            var middle = course.Way.MeanX(time, 10, 0.1);
            var place = course.On(time).Place with { X = middle } - new Vector3(0, Depth, 0);
            var arch = course.Root.Part("Arch", place).Part("Rise", default).Rises(course.Bar(7) + i * course.Beat, new(0, -size, 0), 0.9f, Ease.OutCubic);
            arch.Board(Vault, default, size, size, 1.6f, i % 2 == 0 ? paints.Ice : paints.Blue);
            foreach (var side in new[] { -1, 1 }) arch.Part("Foot", new(side * 0.46f * size, 0, 0)).Take(Rocks.Boulder(i + side, 5, paints.Cap));
        }
    }
}
