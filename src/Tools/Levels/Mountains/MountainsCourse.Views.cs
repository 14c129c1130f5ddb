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

    // The time in seconds at which the line runs below the elk that stands across the path.
    private double Crossing => course.Bar(15.9);

    private (double From, double To) Arcade => (course.Bar(10.3), course.Bar(11.7));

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
            // View down into the gorge.
            new(course.Bar(7.2), new(-9, 22, -18), new(2.5f, -1.5f, 9), 2.2f),
            // Low view through the arches of ice.
            new(course.Bar(9.3), new(0, 8.5f, -22), new(0, 4.5f, 8), 2.6f),
            // Low view of the elk that steps across the path.
            new(course.Bar(12.1), new(-1, 8.2f, -23), new(-5, 8.4f, 8), 1.6f),
            new(course.Bar(13), new(-1, 8.2f, -23), new(-2.4f, 8.4f, 8), 2),
            new(course.Bar(14.4), new(-1, 8.2f, -23), new(3.4f, 8.4f, 8), 2),
            new(course.Bar(17) - 0.5, new(13, 15.5f, -18.5f), new(-4.8f, 1, 5.5f), 2.4f),
            new(slides - 2.6, new(0, 17, -20), new(0, 1, 13), 2.8f),
            // View from behind the sledge, which leaps towards the sun.
            new(course.Bar(24), new(-5.5f, 10, -16), new(3.4f, 4.8f, 7), 2.4f),
            new(44.8, new(4, 17, -18), new(0, 2, 6), 1),
            // View from the right of the slope, on which the sledge races down across the picture.
            new(course.Bar(25) - 0.3, new(18, 8.5f, 4), new(0, 2.2f, 3.6f), 1.6f),
            // View of the slope and its elks, from high above.
            new(course.Bar(27.6), new(0, 21, -25), new(0, 5.5f, 14), 2.2f),
            new(course.Bar(30), new(0, 16, -22), new(0, 4.5f, 13), 2.6f),
            // Low view along the street.
            new(course.Bar(32) - 0.4, new(0, 8.4f, -21), new(0, 9, 10), 2.4f),
            // View from high above of the elk that lays the path.
            new(course.Bar(35.3), new(0, 36, -17), new(0, 0, 13), 1.9f),
            new(course.Bar(36.1), new(0, 68, 6), new(0, 0, 31.5f), 2),
            // View of the elk's back and face.
            new(Laid.To - LongTrail - 0.4, new(-5, 12, -21), new(2.5f, 7, 10), 2.2f),
            new(course.Bar(41.1), new(-7, 27, -17), new(1, 3, 10), 1.7f),
            new(course.Bar(43), new(2, 11, -20), new(-2, 6.6f, 14), 2.8f),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(2.4f, 9.4f, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 20, -52), new(0, 13.5f, 16), 3.4f));
        foreach (var (time, from, to) in new[] { (course.Bar(5.3), 56, 140), (course.Bar(27.5), 56, 98), (course.Bar(36) - 0.4, 90, 150), (course.Bar(39.6), 90, 150) })
            course.Put(Moods.Fog(time, from, to, 2.6f), course.On(time));
    }

    // Returns a parent that rises when the camera goes down, so that the horizon stays in view.
    private SceneObject KeepTheHorizon(SceneObject sky)
    {
        var land = sky.Part("Horizon", new(0, Low, 0));
        foreach (var (time, by) in new[] { (course.Bar(5.3), -Low), (course.Bar(9.3), Low), (course.Bar(17), -Low), (course.Bar(39.6), Low), (course.Song.End, -Low) })
            land = land.Part("Horizon", default).Floats(time, 2.6f, 1, new(0, by, 0));
        foreach (var (from, to) in Slips)
        {
            const float deep = 1.5f;
            land = land.Part("Slips", default).Floats(from, 0.15f, 1, new(0, -deep, 0), Ease.OutQuad).Part("Climbs back", default).Floats(to, 0.3f, 1, new(0, deep, 0));
        }

        return land;
    }

    // A colossal snowman rises from the snow beside the path and lifts its hat. The line passes the snowman at `time`.
    private void RaiseTheSnowman(double time, float aside, float size, float yaw, Material scarf, Material hatFelt)
    {
        var bar = course.Song.BarLength;
        var place = course.OnGround(time, aside < 0, MathF.Abs(aside)).Straight.Place;
        // A snowman on the right slides farther to the right before the camera reaches it.
        const float away = 30;
        for (var x = 0f; x <= (aside > 0 ? away : 0); x += 5) course.KeepFree(place + new Vector3(x, 0, 0), 0.5f * size, time);
        var snowman = new SceneObject("Great snowman");
        foreach (var (height, width) in new[] { (0.3f, 0.84f), (0.86f, 0.62f), (1.3f, 0.46f) })
            snowman.Solid("Sphere 16", new(0, height * size, 0), new(width * size), paints.Cap);
        snowman.Solid("Cylinder 16", new Vector3(0, 1.1f, 0) * size, new Vector3(0.5f, 0.11f, 0.5f) * size, scarf);
        snowman.Board("-0.07,0 0.07,0 0.1,-0.42 0.05,-0.38 0,-0.44 -0.05,-0.38 -0.1,-0.42", new Vector3(0.13f, 1.1f, -0.3f) * size,
            size, size, 0.04f * size, scarf);
        snowman.Solid("Cone 8", new Vector3(0, 1.3f, -0.36f) * size, new Vector3(0.1f, 0.34f, 0.1f) * size, paints.Red, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
            snowman.Solid("Sphere 8", new Vector3(side * 0.09f, 1.38f, -0.2f) * size, new(0.06f * size), paints.Dark);
        foreach (var (height, front) in new[] { (0.94f, 0.3f), (0.8f, 0.31f), (0.42f, 0.41f) })
            snowman.Solid("Sphere 8", new Vector3(0, height, -front) * size, new(0.07f * size), paints.Dark);
        snowman.Part("Arm", new Vector3(-0.27f, 0.94f, 0) * size, new(0, 0, 62)).Sways(0, course.Beat * 2, -1, new(0, 0, 14))
            .Board("-0.03,0 0.03,0 0.02,0.3 0.12,0.44 0.02,0.38 0,0.54 -0.03,0.38 -0.13,0.46 -0.02,0.3", default,
                size, size, 0.04f * size, paints.Wood);
        // The hat and the arm that lifts it move together.
        var hat = snowman.Part("Hat", new Vector3(0, 1.5f, 0) * size)
            .Floats(time - 2.5 * bar, 2 * course.Beat, 4, new Vector3(0.03f, 0.24f, 0) * size);
        hat.Solid("Cylinder 16", default, new Vector3(0.6f, 0.05f, 0.6f) * size, hatFelt);
        hat.Solid("Cylinder 16", new Vector3(0, 0.17f, 0) * size, new Vector3(0.38f, 0.32f, 0.38f) * size, hatFelt);
        hat.Solid("Cylinder 16", new Vector3(0, 0.06f, 0) * size, new Vector3(0.4f, 0.08f, 0.4f) * size, scarf);
        hat.Board("0.17,-0.7 0.22,-0.76 0.5,-0.38 0.38,-0.04 0.44,0.06 0.34,0.02 0.3,0.1 0.27,-0.02 0.33,-0.04 0.43,-0.36",
            default, size, size, 0.04f * size, paints.Wood);
        var spot = course.Root.Part("Place of the snowman", place);
        if (aside > 0) spot = spot.Part("Away", default).Floats(time - 1.2 * bar, 2, 1, new(away, 0, 0), Ease.InOutSine);
        spot.Part("Rise", default, new(0, yaw, 0)).Rises(time - 3 * bar, new(0, -2 * size, 0), 0.9f, Ease.OutCubic).Take(snowman);
    }

    // Two elk calves run beside the line, to the left of all its corners. The smaller one stumbles when the tune slips.
    private void RaceTheCalves()
    {
        var from = course.Bar(17);
        var to = slides - 0.4;
        var middle = (from + to) / 2;
        var start = course.On(from).Place with { Y = 0 };
        var pace = (course.On(to).Place with { Y = 0 } - start) / (float)(to - from);
        var edge = course.Beats(from, to, 0.125).Min(time => (course.On(time).Place - start - pace * (float)(time - from)).X);
        foreach (var (i, (aside, ahead, size)) in new[] { (4.5f, 2f, 0.32f), (6.5f, 14, 0.26f) }.Index())
        {
            var calf = new GreatElk(paints.Fur, isFar: true, antlers: 0.3f).Walks(course.Beat / 2, 28, from - 2, to).Blinks(from + 1 + i, from + 3.3 + i);
            calf.Piece.Transform.LocalScale = new(size);
            for (var time = from - 6; time < to + 1; time += 0.4) course.TryTake(Lane(time), 2.4f, 0, time);
            var runs = course.Root.Part("Calf", Lane(middle)).Part("Run", default).Passes(middle, pace, (float)(middle - from) + 2, (float)(to - middle))
                // The calves catch up from behind, and at the end they run off to the left.
                .Part("Catches up", default).Comes(from - 1.4, pace * -4, 2.6f, Ease.OutSine)
                .Part("Away", default).Floats(to - 2.2, 2.2f, 1, new(-16, 0, 0), Ease.InQuad).Part("Ahead", default, new(0, 188, 0));
            if (i == 0) runs.Take(calf.Piece);
            else runs.Take(Tumble(calf.Piece, 14.5f * size, course.Bar(19), course.Bar(20.5)));

            Vector3 Lane(double time) => start + new Vector3(edge - aside, course.On(time).Place.Y - Depth, ahead) + pace * (float)(time - from);
        }
    }

    // Rolls an elk in a growing snowball between two times. Its legs and its head stick out of the ball.
    private SceneObject Tumble(SceneObject elk, float middle, double from, double to)
    {
        const int turns = 3;
        var piece = new SceneObject("Tumbling");
        var every = (float)(to - from) / (4 * turns);
        var rolls = piece.Part("Rolls", new(0, middle, 0)).Ticks(from, every, 4 * turns, new(-90, 0, 0), Ease.Linear);
        rolls.Part("Elk", new(0, -middle, -1)).Take(elk);
        rolls.Part("Bursts", default).Bursts(to, 1.3f, 0.2f).Part("Snowball", default).Grows(from, (float)(to - from), Ease.OutSine)
            .Solid("Sphere 14", default, new(1.5f * middle), paints.Cap);
        return piece;
    }

    // Three elks gallop beside the sledge, in front of the sun.
    private void RaceTheHerd()
    {
        const float size = 0.38f;
        var (from, to) = (course.Bar(25.4), course.Bar(28.2));
        foreach (var (i, (aside, ahead)) in new[] { (13f, -0.75), (17, 0), (11.5f, 0.7) }.Index())
        {
            var elk = new GreatElk(paints.Fur, isFar: true).Walks(course.Beat / 2, 34, from, to + 1);
            elk.Piece.Transform.LocalScale = new(size * (1 - 0.08f * i));
            for (var time = from - 1; time < to + 1; time += 0.3) course.KeepFree(Lane(time), 3, time);
            RunAlong("Galloping elk", from, to, ahead, Lane, 0.25)
                .Part("Turns off", default).Leaves(to, new(-40, 0, 4), 1.4f).Part("Joins", default).Comes(from, new(-34, 0, -12), 1.2f, Ease.OutCubic)
                .Part("Leaps", default).Floats(from + 0.3 * i, course.Beat, -1, new(0, 1.1f, 0), Ease.OutQuad)
                .Part("Ahead", default, new(0, 180, 0)).Take(elk.Piece);

            Vector3 Lane(double time) => course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 10, 0.2) - aside };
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
