using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// The walls of the room, ahead and behind, each with a clock. Both run faster and faster until the line turns round, and backwards from there on;
/// all that hangs beside them leaves the wall meanwhile, and is back in its place by the time the line turns again.
/// </summary>
internal sealed class ChaosWall(CourseBuilder course, ChaosPaints paints, double turn, double secondTurn)
{
    private const float Dial = 9;

    public SceneObject Build()
    {
        var room = new SceneObject("Walls");
        room.Add<Backdrop>();
        room.Surround(paints.Wall, Distance + 8);
        foreach (var yaw in new[] { 0, 180 })
        {
            var wall = room.Part("Side", default, new(0, yaw, 0));
            if (yaw == 180) wall.Solid("Quad", new(0, -10, Distance + 8), new(2.04f * (Distance + 8), 80, 1), paints.Wall);
            HangClock(wall.Part("Clock", At(0, -6)));
            HangShelf(wall.Part("Shelf", At(-20, -12)), yaw);
            HangWindow(wall.Part("Window", At(21, -6)), yaw);
        }

        return room;
    }

    private void HangClock(SceneObject clock)
    {
        Disc(clock, 0, 2.24f * Dial, paints.Wood);
        Disc(clock, -0.1f, 2 * Dial, paints.Dial);
        for (var i = 0; i < 12; i++)
        {
            var angle = i * 30 * Maths.Radians;
            var place = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * (0.8f * Dial);
            Drift(clock.Part("Hour", place + new Vector3(0, 0, -0.3f), new(0, 0, -30 * i)), i, place * 0.9f, 2)
                .Solid("Cube", default, new Vector3(0.07f, i % 3 == 0 ? 0.26f : 0.16f, 0.01f) * Dial, paints.Ink);
        }

        AddHand(0.46f, 0.12f, 5, -0.4f);
        AddHand(0.72f, 0.08f, 30, -0.5f);
        Disc(clock, -0.6f, 0.2f * Dial, paints.Accent);

        // A step with each beat.
        void AddHand(float length, float width, float step, float near)
        {
            var hand = clock.Part("Hand", new(0, 0, near), new(0, 0, -50 * length));
            var (chaos, beat) = (course.Phrase(3), course.Beat);
            (double From, double To, int Steps)[] runs = [(0, chaos, 1), (chaos, course.Bar(25), 2), (course.Bar(25), turn, 4), (turn, secondTurn, -4),
                (secondTurn, course.Song.End + 6, 1)];
            foreach (var (from, to, steps) in runs)
                hand = hand.Part("Run", default).Ticks(from, beat, (int)Math.Round((to - from) / beat), new(0, 0, -step * steps));
            hand.Solid("Cube", new(0, 0.4f * length * Dial, 0), new Vector3(width, length, 0.01f) * Dial, paints.Ink);
        }

        static void Disc(SceneObject clock, float near, float size, Material paint) =>
            clock.Solid("Cylinder 40", new(0, 0, near), new(size, 0.02f, size), paint, new(-90, 0, 0));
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

    // Out until the line turns round, and home on the way back.
    private SceneObject Drift(SceneObject part, int number, Vector3 by, float degrees)
    {
        var (from, seconds) = (course.Phrase(3), (float)(turn - course.Phrase(3)));
        var angle = new Vector3(0, 0, degrees * (number % 2 == 0 ? 1 : -1));
        return part.Floats(from, seconds, 2, by).Part("Out", default).Ticks(from, seconds, 1, angle, Ease.InOutSine)
            .Part("Home", default).Ticks(turn, seconds, 1, -angle, Ease.InOutSine);
    }
}
