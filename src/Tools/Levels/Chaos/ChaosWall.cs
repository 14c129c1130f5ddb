using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The walls at both ends of the room, with clocks and other objects.</summary>
internal sealed partial class ChaosWall(CourseBuilder course, ChaosPaints paints, double fall, double turn, double secondFall, double secondTurn)
{
    private const string Hourglass = "-0.36,0.5 0.36,0.5 0.03,0 0.36,-0.5 -0.36,-0.5 -0.03,0";

    /// <summary>The duration in seconds of the camera's turn when the line reverses for the first time.</summary>
    public const float TurnTime = 2.3f;

    /// <summary>
    /// The angles in degrees by which the camera has turned aside: in the second phrase, where the path first climbs, when the line falls for the first time, and
    /// where the line reverses.
    /// </summary>
    public const float SideYaw = -9, ClimbYaw = -22, FallYaw = 30, TurnYaw = 86;

    private const float Dial = 9, GreatDial = 17;

    // The time in seconds at which the clock begins to ring like an alarm clock.
    private readonly double alarm = course.Bar(25);

    public SceneObject Build()
    {
        const double before = -1;
        var room = new SceneObject("Walls");
        room.Add<Backdrop>();
        foreach (var yaw in new[] { 0, 180 })
        {
            var side = room.Part("Side", default, new(0, yaw, 0));
            side.Surround(paints.Wall, Distance + 8);
            foreach (var angle in new[] { 0, 90 }) Paper(side.Part("Paper", default, new(0, angle, 0)));
        }

        // The objects on the first wall fly off at the beginning of the third phrase.
        var chaos = course.Phrase(3);
        Hang(room.During(before, chaos + 1).Part("Flees", default).Leaves(chaos - 0.6, new(0, 70, 0), 1.2f), isBehind: false);
        Hang(room.During(chaos - 0.1, secondTurn + 3).Part("Side", default, new(0, 180, 0)), isBehind: true);
        MountTheWorks(room.During(chaos - 0.1, alarm + 2));
        SetUpMetronome(room.During(fall - 0.1, secondTurn + 3).Part("Side", default, new(0, 120, 0)).Part("Metronome", At(0, -17.5f)));
        SetUpHourglass(room.During(turn + 4, secondTurn + 3).Part("Side", default, new(0, 60, 0)).Part("Hourglass", At(2, -16)));
        // The camera does not see the first wall when its new objects appear.
        ComeHome(room.During(turn + 8, course.Song.End + 100));
        ChaosFurniture.Move(room);
        HangEater(room);
        return room;
    }

    // Hangs a shelf, a window, a lamp and a door on a wall.
    private void Hang(SceneObject wall, bool isBehind)
    {
        HangShelf(wall.Part("Shelf", At(-20, -12)), isBehind ? 180 : 0);
        HangWindow(wall.Part("Window", At(21, -6)), isBehind ? 180 : 0);
        if (isBehind) SetUpLamp(wall.Part("Lamp", At(-46, -14)), 180);
        else HangLamp(wall.Part("Lamp", At(-46, -3)));
        SetUpDoor(wall.Part("Door", At(50, -14)), isBehind ? 180 : 0);
    }

    // A great clock rises behind a heap of cubes. At the end it sinks, and rays spread.
    private void ComeHome(SceneObject home)
    {
        var (morning, beat) = (course.Phrase(8), course.Beat);
        var rays = home.Part("Rays", At(0, 4));
        for (var i = -4; i < 4; i++)
            rays.Part("Ray", new(0, 0, 1), new(0, 0, 22.5f * (i + 0.5f))).Grows(morning + 0.5 * beat * Math.Abs(i + 0.5), 0.6f).Wedge(110, 20, paints.Ray);
        HeapUp(home);
        home.During(secondTurn, morning + 6 * beat).Part("Clock", At(0, -14)).Floats(secondTurn + 0.4, 6 * beat, 1, new(0, 16, 0), Ease.InOutSine)
            .Part("Sets", default).Leaves(morning - beat, new(0, -44, 0), 5 * beat).Take(ChaosSinger.Build(course, paints, secondTurn + 0.4, morning + 4 * beat));
        SetUpLamp(TurnOver(home.Part("Lamp", At(-38, 4)), 31, morning + 2 * beat), 0);
        SetUpDoor(TurnOver(home.Part("Door", At(40, 4)), 33, morning + 3 * beat), 0);
    }

    // The clock with a face follows the camera, so that it stays in view, also when the line runs back.
    private void HangEater(SceneObject room)
    {
        (double Time, float Angle, float Seconds)[] turns =
        [
            (course.Phrase(2) - 0.6, SideYaw, 2.4f), (course.Bar(7) - 0.6, 0, 1.6f), (course.Bar(13) - 0.9, ClimbYaw, 2.4f), (course.Phrase(3) - 1.4, 0, 2),
            (fall - 1.2, FallYaw, 1.5f), (turn - 2.3, TurnYaw, 2.2f), (turn, 180, TurnTime), (secondFall + 0.1, TurnYaw, 2.4f),
        ];
        var (part, angle) = (room, 0f);
        foreach (var (time, next, seconds) in turns)
        {
            part = part.ComesAlong([(time, next - angle)], seconds);
            angle = next;
        }

        // The clock has come back when the line reverses for the second time. The great clock takes its place.
        part.Part("Clock", At(0, -3)).Leaves(secondTurn + 0.5, new(0, 50, 0), 0.8f).Take(new ChaosEater(course, paints, turn).Build());
    }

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

    // Makes an object of this height hang upside down, and turns it upright at `time`.
    private static SceneObject TurnOver(SceneObject place, float height, double time) =>
        place.Part("Over", new(0, -height / 2, 0)).Ticks(time, 0.4f, 1, new(0, 0, 180)).Part("Hangs", new(0, height / 2, 0), new(0, 0, 180));

    // An hourglass on the wall turns over at the second reversal.
    private void SetUpHourglass(SceneObject place)
    {
        const float size = 27;
        var glass = place.Part("Over", default).Ticks(secondTurn, 0.9f, 1, new(0, 0, 180));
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
        place.Board("-0.34,0 0.34,0 0.15,1 -0.15,1", default, size, size, 0.02f, paints.Wood);
        place.Board("-0.24,0.2 0.24,0.2 0.1,0.94 -0.1,0.94", new(0, 0, -0.2f), size, size, 0.02f, paints.Dial);
        var (from, beat) = (fall, course.Beat);
        var arm = place.Part("Arm", new(0, 0.22f * size, -0.4f)).Sways(from, beat, (int)((secondTurn + 2 - from) / beat), new(0, 0, 24));
        arm.Board("-0.015,0 0.015,0 0.015,0.84 -0.015,0.84", default, size, size, 0.01f, paints.Ink);
        arm.Board("-0.07,0.5 0.07,0.5 0.05,0.62 -0.05,0.62", new(0, 0, -0.1f), size, size, 0.01f, paints.Accent);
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
