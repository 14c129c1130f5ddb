using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The walls at both ends of the room, with clocks and other objects.</summary>
internal sealed partial class ChaosWall(CourseBuilder course, ChaosPaints paints, double fall, double turn, double secondFall, double secondTurn)
{
    public const string Hourglass = "-0.36,0.5 0.36,0.5 0.03,0 0.36,-0.5 -0.36,-0.5 -0.03,0";

    /// <summary>The duration in seconds of the camera's turn when the line reverses for the first time.</summary>
    public const float TurnTime = 2.3f;

    /// <summary>The angle in degrees by which the camera has turned aside when the line falls for the first time.</summary>
    public const float FallYaw = 30;

    private const float Dial = 9, GreatDial = 17;

    // The time in seconds at which the clock begins to ring like an alarm clock.
    private readonly double alarm = course.Bar(25);

    public SceneObject Build()
    {
        var room = new SceneObject("Walls");
        // A time in seconds at which the camera does not see the first wall, so that its objects can be replaced.
        var behind = turn + 8;
        room.Add<Backdrop>();
        foreach (var yaw in new[] { 0, 180 })
        {
            var side = room.Part("Side", default, new(0, yaw, 0));
            side.Surround(paints.Wall, Distance + 8);
            foreach (var angle in new[] { 0, 90 }) Paper(side.Part("Paper", default, new(0, angle, 0)));
            var wall = side.Part("Wall", default);
            if (yaw == 0) wall.Leaves(behind, default, 0.01f);
            if (yaw == 0) HangClock(Shake(Swing(ComeAlong(wall).Part("Clock", At(0, -6)))), isBroken: true);
            else HangClock(ComeRound(wall), isBroken: false);
            // The shelf, window, lamp and door of the first wall fly off at the beginning of the third phrase.
            if (yaw == 0) wall = wall.Part("Flees", default).Leaves(course.Phrase(3) - 0.6, new(0, 70, 0), 1.2f);
            HangShelf(wall.Part("Shelf", At(-20, -12)), yaw);
            HangWindow(wall.Part("Window", At(21, -6)), yaw);
            if (yaw == 0) HangLamp(wall.Part("Lamp", At(-46, -3)));
            else SetUpLamp(wall.Part("Lamp", At(-46, -14)), yaw);
            SetUpDoor(wall.Part("Door", At(50, -14)), yaw);
        }

        Ring(Shake(ComeAlong(room).Part("Bells", At(0, -6))));
        MountTheWorks(room);
        var home = room.Part("Home", default).Comes(behind, default, 0.01f);
        // At the end the great clock sinks, and rays spread.
        var (morning, beat) = (course.Phrase(8), course.Beat);
        var rays = home.Part("Rays", At(0, 4));
        for (var i = -4; i < 4; i++)
            rays.Part("Ray", new(0, 0, 1), new(0, 0, 22.5f * (i + 0.5f))).Grows(morning + 0.5 * beat * Math.Abs(i + 0.5), 0.6f).Wedge(110, 20, paints.Ray);
        HeapUp(home);
        HangGreatClock(home.Part("Clock", At(0, -14)).Floats(secondTurn + 0.4, 6 * beat, 1, new(0, 16, 0), Ease.InOutSine)
            .Part("Sets", default).Leaves(morning - beat, new(0, -44, 0), 5 * beat));
        SetUpLamp(TurnOver(home.Part("Lamp", At(-38, 4)), 31, morning + 2 * beat), 0);
        SetUpDoor(TurnOver(home.Part("Door", At(40, 4)), 33, morning + 3 * beat), 0);
        SetUpMetronome(room.Part("Side", default, new(0, 120, 0)).Part("Metronome", At(0, -17.5f)));
        SetUpHourglass(room.Part("Side", default, new(0, 86, 0)).Part("Hourglass", At(2, -16)));
        return room;
    }

    // Keeps the clock in view when the camera turns aside before the first fall.
    private SceneObject ComeAlong(SceneObject wall) => wall.ComesAlong([(fall - 1.2, FallYaw)], 1.5f);

    // Makes the clock and its bells rise above the cubes, hop and shake from the alarm until the room bursts.
    private SceneObject Shake(SceneObject clock)
    {
        var beat = course.Beat;
        var beats = (int)((fall - alarm) / beat);
        return clock.Part("Hops", default).Floats(alarm, beat / 2, 2 * beats, new(0, 1.8f, 0), Ease.OutQuad)
            .Part("Shakes", default).Sways(alarm, beat / 4, 4 * beats, new(0, 0, 4))
            .Part("Rises", default).Floats(alarm, 2 * beat, 1, new(0, 3.5f, 0));
    }

    // Turns the clock on the wall into an alarm clock.
    private void Ring(SceneObject clock)
    {
        var beat = course.Beat;
        var beats = (int)((fall - alarm) / beat);
        foreach (var side in new[] { -1, 1 })
        {
            var bell = AddPart("Bell", side * 33, 1.2f);
            bell.Board(Dome, default, 0.52f * Dial, 0.46f * Dial, 0.02f, paints.Glass);
            bell.Board("-0.07,0.4 0.07,0.4 0.1,0.56 -0.1,0.56", new(0, 0, 0.3f), Dial, Dial, 0.02f, paints.Rim);
            AddPart("Foot", side * 148, 1.2f).Board("-0.12,-0.2 0.12,-0.2 0.07,0.2 -0.07,0.2", default, Dial, Dial, 0.02f, paints.Rim);
            // Lines beside the clock show its noise.
            foreach (var (i, away) in new[] { 1.42f, 1.66f }.Index())
                AddPart("Noise", side * 92, 0).Beats(alarm + beat / 4 * i, beat / 2, 2 * beats, new(0.86f, 0.86f, 1))
                    .Board(Arc(away, away + 0.08f, 0), default, Dial, Dial, 0.02f, paints.Dial);
        }

        AddPart("Hammer", 0, 1.05f).Sways(alarm, beat / 8, 8 * beats, new(0, 0, 17))
            .Board("-0.035,0 0.035,0 0.035,0.36 0.13,0.36 0.13,0.54 -0.13,0.54 -0.13,0.36 -0.035,0.36", default, Dial, Dial, 0.02f, paints.Ink);

        // Returns a part at this angle in degrees from the top of the clock. It appears with the alarm, and flies off when the room bursts.
        SceneObject AddPart(string name, float angle, float away)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            return clock.Part(name, new(sin * away * Dial, cos * away * Dial, 0.2f), new(0, 0, -angle)).Leaves(fall, new(30 * sin, 44, 0), 1.2f)
                .Part("Comes", default).Grows(alarm, 0.4f).Part("Moves", default);
        }
    }

    // The outline of a bell, a half disc with its flat side down.
    private static string Dome => string.Join(' ', Enumerable.Range(0, 17).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / 16);
        return FormattableString.Invariant($"{cos:0.###},{sin:0.###}");
    }));

    // Cogs turn behind the clock.
    private void MountTheWorks(SceneObject room)
    {
        var (from, beat) = (course.Phrase(3), course.Beat);
        (Vector3 Place, float Radius)[] cogs =
            [(new(-31, -1, 0), 15), (new(34, 7, 0), 18), (new(74, -6, 0), 14), (new(-72, 6, 0), 18)];
        foreach (var (i, (place, radius)) in cogs.Index())
            room.Part("Cog", new(place.X, place.Y - radius, Distance + 3 - 0.4f * i)).Leaves(course.Bar(25), new(2 * place.X, 60, 0), 1.6f)
                .Part("Comes", default).Comes(from + 2 * i * beat, new(0, -60, 0), 4 * beat, Ease.OutBack)
                .Take(Works.Cog(from, beat, (int)((turn - from) / beat), radius,
                    paints.Quiet, paints.Cog, i % 2 == 1, 0));
    }

    // Makes the clock swing to and fro on a long rod for some bars.
    private SceneObject Swing(SceneObject place)
    {
        const float length = 58, reach = 13, size = 1.3f, rise = 7;
        const int swings = 9;
        var (from, every) = (course.Phrase(3), 2 * course.Beat);
        var end = from + (swings + 1) * every;
        var arm = place.Part("Pendulum", new(0, length, 0)).Ticks(from, every, 1, new(0, 0, reach), Ease.InOutSine);
        for (var i = 0; i <= swings; i++)
            arm = arm.Part("Swings", default).Ticks(from + (i + 1) * every, every, 1, new(0, 0, (i < swings ? 2 : 1) * (i % 2 == 0 ? -reach : reach)), Ease.InOutSine);
        arm.Part("Leaves", default).Leaves(end + every, new(0, length, 0)).Part("Rod", default).Comes(from - every, new(0, length, 0), every, Ease.OutCubic)
            .Solid("Cube", new(0, -length / 2, 0.3f), new(1.4f, length, 0.1f), paints.Rim);
        // The clock grows upwards and rises, because the cubes would hide its lower edge.
        return arm.Part("Grows", new(0, -length - Dial, 0)).Swells(from, every, 1, new(size, size, 1)).Floats(from, every, 1, new(0, rise, 0))
            .Part("Shrinks", default).Swells(end, every, 1, new(1 / size, 1 / size, 1)).Floats(end, every, 1, new(0, -rise / size, 0))
            .Part("Hangs", new(0, Dial, 0));
    }

    // Makes an object of this height hang upside down, and turns it upright at `time`.
    private static SceneObject TurnOver(SceneObject place, float height, double time) =>
        place.Part("Over", new(0, -height / 2, 0)).Ticks(time, 0.4f, 1, new(0, 0, 180)).Part("Hangs", new(0, height / 2, 0), new(0, 0, 180));

    // An hourglass on the wall turns over at the second reversal.
    private void SetUpHourglass(SceneObject place)
    {
        const float size = 27;
        var glass = place.Comes(turn + 4, default, 0.01f).Part("Over", default).Ticks(secondTurn, 0.9f, 1, new(0, 0, 180));
        glass.Board(Hourglass, default, size, size, 0.02f, paints.Dial);
        glass.Board("-0.31,-0.48 0.31,-0.48 0.16,-0.26 0,-0.2 -0.16,-0.26", new(0, 0, -0.2f), size, size, 0.02f, paints.Glass);
        glass.Board("-0.06,0.12 0.06,0.12 0,0.01", new(0, 0, -0.2f), size, size, 0.02f, paints.Glass);
        foreach (var side in new[] { -1, 1 })
        {
            glass.Solid("Cube", new Vector3(0, 0.53f * side, 0) * size, new Vector3(0.94f, 0.08f, 0.02f) * size, paints.Wood);
            glass.Solid("Cube", new Vector3(0.41f * side, 0, 0) * size, new Vector3(0.05f, 1, 0.01f) * size, paints.Wood);
        }
    }

    // The stripes of the wallpaper, as a single shape, from above the screen down behind the cubes.
    private void Paper(SceneObject side)
    {
        const int stripes = 15;
        const float width = 5, top = 24;
        var corners = new List<string> { FormattableString.Invariant($"{stripes * width},{top + 2}"), FormattableString.Invariant($"{-stripes * width},{top + 2}") };
        for (var i = 0; i < stripes; i++)
        {
            var left = (2 * i - stripes) * width;
            corners.AddRange(new[] { (left, top), (left, -50), (left + width, -50), (left + width, top) }
                .Select(static corner => FormattableString.Invariant($"{corner.Item1},{corner.Item2}")));
        }

        side.Board(string.Join(' ', corners), new(0, 0, Distance + 7), 1, 1, 0.01f, paints.Stripe);
    }

    // A metronome on the wall swings on the beat.
    private void SetUpMetronome(SceneObject place)
    {
        const float size = 21;
        place.Comes(turn + 4, default, 0.01f);
        place.Board("-0.34,0 0.34,0 0.15,1 -0.15,1", default, size, size, 0.02f, paints.Wood);
        place.Board("-0.24,0.2 0.24,0.2 0.1,0.94 -0.1,0.94", new(0, 0, -0.2f), size, size, 0.02f, paints.Dial);
        var (from, beat) = (fall, course.Beat);
        var arm = place.Part("Arm", new(0, 0.22f * size, -0.4f)).Sways(from, beat, (int)((secondTurn + 2 - from) / beat), new(0, 0, 24));
        arm.Board("-0.015,0 0.015,0 0.015,0.84 -0.015,0.84", default, size, size, 0.01f, paints.Ink);
        arm.Board("-0.07,0.5 0.07,0.5 0.05,0.62 -0.05,0.62", new(0, 0, -0.1f), size, size, 0.01f, paints.Accent);
    }

    // When the line reverses for the first time, a clock moves round to the second wall.
    private SceneObject ComeRound(SceneObject wall)
    {
        const float aside = 94, near = 1.5f;
        var place = wall.Part("Comes round", default, new(0, -aside, 0)).Ticks(turn, TurnTime, 1, new(0, aside, 0), Ease.InOutSine).Part("Clock", At(0, -6));
        place.Transform.LocalScale = new(near, near, 1);
        return place.Swells(turn + 2, 2, 1, new(1 / near, 1 / near, 1));
    }

    private void HangClock(SceneObject clock, bool isBroken)
    {
        var chaos = course.Phrase(3);
        for (var i = 0; i < 12; i++) AddHour(i);
        AddHands(clock, Dial, (0, chaos, 1), (chaos, alarm, 2), (alarm, turn, 4), (turn, secondTurn, -4), (secondTurn, course.Song.End + 6, 1));

        // Adds the piece of the clock for one hour. If the clock is broken, the piece flies off when the room bursts and returns after the line has
        // reversed.
        void AddHour(int number)
        {
            const float middle = 0.6f;
            var angle = number * 30 * Maths.Radians;
            var (way, seconds) = (new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0), (float)(turn - fall));
            var flight = way * Dial * (0.7f + 0.9f * Any(number, 41)) + new Vector3(0, 0.2f * Dial, -9 * Any(number, 42));
            var spin = new Vector3(0, 0, 300 * Any(number, 43) - 150);
            var piece = clock.Part("Hour", way * middle * Dial);
            if (isBroken) piece = piece.Floats(fall, seconds, 2, flight, Ease.OutCubic).Part("Turned", default).Ticks(fall, seconds, 1, spin, Ease.OutCubic);
            piece = piece.Part("Place", default, new(0, 0, -30 * number));
            piece.Board(Arc(0.9f, 1.12f, middle), default, Dial, Dial, 0.02f, paints.Rim);
            piece.Board(Arc(0, 1, middle), new(0, 0, -0.1f), Dial, Dial, 0.02f, paints.Dial);
            piece.Solid("Cube", new(0, (0.8f - middle) * Dial, -0.3f), new Vector3(0.07f, number % 3 == 0 ? 0.26f : 0.16f, 0.01f) * Dial, paints.Ink);
        }
    }

    // The great clock, which rises like a sun behind the cubes.
    private void HangGreatClock(SceneObject clock)
    {
        clock.Solid("Cylinder 48", default, new(2.24f * GreatDial, 0.02f, 2.24f * GreatDial), paints.Rim, new(-90, 0, 0));
        clock.Solid("Cylinder 48", new(0, 0, -0.2f), new(2 * GreatDial, 0.02f, 2 * GreatDial), paints.Dial, new(-90, 0, 0));
        for (var i = 0; i < 12; i++)
            clock.Part("Hour", new(0, 0, -0.3f), new(0, 0, -30 * i))
                .Part("Flies home", default).Comes(secondTurn + 0.4 + (12 - i) % 12 * course.Beat / 2, new(0, 1.6f * GreatDial, 0), 0.6f)
                .Solid("Cube", new(0, 0.8f * GreatDial, 0), new Vector3(0.07f, i % 3 == 0 ? 0.26f : 0.16f, 0.01f) * GreatDial, paints.Ink);
        // The clock runs backwards until the last phrase, and then forwards.
        var (whole, morning) = (course.Bar(53), course.Phrase(8));
        AddHands(clock, GreatDial, (secondFall, whole, -1), (whole, morning, -4), (morning, course.Song.End + 6, 1));
    }

    // Adds the hands, which move by one or more steps with each beat.
    private void AddHands(SceneObject clock, float size, params (double From, double To, int Steps)[] runs)
    {
        AddHand(0.46f, 0.12f, 5, -0.4f);
        AddHand(0.72f, 0.08f, 30, -0.5f);
        clock.Solid("Cylinder 40", new(0, 0, -0.6f), new Vector3(0.2f, 0, 0.2f) * size + new Vector3(0, 0.02f, 0), paints.Accent, new(-90, 0, 0));

        void AddHand(float length, float width, float step, float near)
        {
            var hand = clock.Part("Hand", new(0, 0, near), new(0, 0, -50 * length));
            foreach (var (from, to, steps) in runs)
                hand = hand.Part("Run", default).Ticks(from, course.Beat, (int)Math.Round((to - from) / course.Beat), new(0, 0, -step * steps));
            hand.Solid("Cube", new(0, 0.4f * length * size, 0), new Vector3(width, length, 0.01f) * size, paints.Ink);
        }
    }

    // Returns the outline of a twelfth of a ring around a point `below` units down. It is slightly wider, so that no gaps show.
    public static string Arc(float inner, float outer, float below)
    {
        const float half = 15.4f * Maths.Radians;
        var corners = Enumerable.Range(-2, 5).Select(i => Point(outer, i * half / 2));
        corners = inner > 0 ? corners.Concat([Point(inner, half), Point(inner, 0), Point(inner, -half)]) : corners.Append(Point(0, 0));
        return string.Join(' ', corners);

        string Point(float radius, float angle) => FormattableString.Invariant($"{radius * MathF.Sin(angle):0.###},{radius * MathF.Cos(angle) - below:0.###}");
    }

    private void HangShelf(SceneObject shelf, int yaw)
    {
        for (var board = 0; board < 2; board++)
        {
            var plank = Drift(shelf.Part("Plank", new(0, 8 * board, 0)), yaw + board, new(-2 + 3 * board, 3, 0), 14);
            plank.Solid("Cube", default, new(13, 0.7f, 0.2f), paints.Wood);
            for (var i = 0; i < 6; i++)
            {
                var height = 3.6f + 2.2f * Any(i + 7 * board + yaw, 1);
                var place = new Vector3(-5 + 1.75f * i, 0.35f + height / 2, -0.1f);
                var flight = new Vector3(9 * Any(i + board, 2) - 3, 7 * Any(i + board, 3) - 2, 0);
                Drift(shelf.Part("Book", place + new Vector3(0, 8 * board, 0)), i + 9 * board, flight, 50)
                    .Solid("Cube", default, new(1.4f, height, 0.2f), i % 3 == 0 ? paints.Accent : i % 3 == 1 ? paints.Dial : paints.Ink);
            }
        }
    }

    private void HangWindow(SceneObject window, int yaw)
    {
        Drift(window.Part("Frame", default), yaw + 5, new(2, -2, 0), 10).Solid("Cube", default, new(13.4f, 17.4f, 0.2f), paints.Wood);
        for (var i = 0; i < 4; i++)
        {
            var place = new Vector3(i % 2 * 6 - 3, i / 2 * 8 - 4, -0.2f);
            Drift(window.Part("Pane", place), i + 20, place * new Vector3(0.7f, 0.6f, 0) + new Vector3(-1, 1, 0), 24)
                .Solid("Cube", default, new(5.2f, 7.2f, 0.2f), paints.Glass);
        }
    }

    // Hangs a lamp from the ceiling, which is above the visible area.
    private void HangLamp(SceneObject lamp)
    {
        lamp.Solid("Cube", new(0, 37, 0), new(0.7f, 60, 0.2f), paints.Wood);
        lamp.Board("-7,0 7,0 3,7.6 -3,7.6", new(0, 0, -0.2f), 1, 1, 0.2f, paints.Glass);
    }

    private void SetUpLamp(SceneObject lamp, int yaw)
    {
        Drift(lamp.Part("Foot", default), yaw + 1, new(-6, 9, 0), 30).Board("-4,0 4,0 0.5,1.6 0.5,18 -0.5,18 -0.5,1.6", default, 1, 1, 0.2f, paints.Wood);
        Drift(lamp.Part("Shade", new(0, 15, -0.2f)), yaw + 2, new(7, 12, 0), 50).Board("-7,0 7,0 4,8.6 -4,8.6", default, 1, 1, 0.2f, paints.Glass);
    }

    private void SetUpDoor(SceneObject door, int yaw)
    {
        Drift(door.Part("Frame", default), yaw + 3, new(5, 6, 0), 14).Board("-8,0 8,0 8,25 -8,25", default, 1, 1, 0.2f, paints.Wood);
        var leaf = Drift(door.Part("Leaf", new(0, 0, -0.2f)), yaw + 4, new(-9, 14, 0), 36);
        leaf.Board("-6.6,0 6.6,0 6.6,23.4 -6.6,23.4", default, 1, 1, 0.2f, paints.Dial);
        foreach (var (low, high) in new[] { (3, 10.5f), (13, 20.5f) })
            leaf.Board(FormattableString.Invariant($"-4.4,{low} 4.4,{low} 4.4,{high} -4.4,{high}"), new(0, 0, -0.2f), 1, 1, 0.2f, paints.Wood);
        leaf.Solid("Cylinder 12", new(-5.4f, 11.8f, -0.3f), new(1.4f, 0.1f, 1.4f), paints.Ink, new(-90, 0, 0));
    }

    // Moves a part away from its place until the line reverses for the first time, and back afterwards.
    private SceneObject Drift(SceneObject part, int number, Vector3 by, float degrees)
    {
        var (from, seconds) = (course.Phrase(3), (float)(turn - course.Phrase(3)));
        var angle = new Vector3(0, 0, degrees * (number % 2 == 0 ? 1 : -1));
        return part.Floats(from, seconds, 2, by).Part("Out", default).Ticks(from, seconds, 1, angle, Ease.InOutSine)
            .Part("Home", default).Ticks(turn, seconds, 1, -angle, Ease.InOutSine);
    }
}
