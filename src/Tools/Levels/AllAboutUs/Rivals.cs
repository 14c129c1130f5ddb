using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of a piano whose lid is its upper jaw, and of a trumpet whose bell is its mouth. Each takes up four layers.</summary>
internal static class Rivals
{
    private const int Keys = 8;

    /// <summary>Draws the piano from the side. It looks to the right, and is about 11 units long. Its origin is in the middle of its body.</summary>
    /// <param name="open">The angle between the lid and the keys, in degrees.</param>
    /// <param name="shouts">Notes at which the lid opens wider.</param>
    /// <param name="closes">The time at which the lid closes; 0 if it stays open.</param>
    public static void AddPiano(this SceneObject piano, PrintColors print, Material body, float open, IEnumerable<PlayedNote> shouts, double closes = 0)
    {
        const float pitch = 1.08f, first = -3.15f;
        foreach (var x in new[] { -3.6f, 3.4f })
        {
            piano.Draw(0, body, new(x - 0.8f, -2.6f), new(x + 0.8f, -2.6f), new(x + 0.32f, -5.4f), new(x - 0.32f, -5.4f));
            piano.Draw(0, body, Oval(x, -5.6f, 1.2f, 1));
        }

        piano.Draw(0, body, Ink.Shape([new(-5.3f, 0.3f, 0), .. Curve(new(5.2f, 0.3f, 0), new(5.9f, -0.3f, 0), new(6, -1.7f, 0), new(5.2f, -2.8f, 0),
            new(3.8f, -3, 0)), .. Curve(new(-4, -3, 0), new(-5, -2.6f, 0), new(-5.4f, -1.4f, 0), new(-5.3f, 0.3f, 0))]));
        for (var i = 0; i < Keys; i++)
        {
            var key = piano.Part("Key", new(first + pitch * i, 0, 0));
            key.Draw(1, print.White, Ink.Shape([new(-0.48f, 0.32f, 0), .. Curve(new(-0.48f, -1.2f, 0), new(-0.3f, -1.45f, 0), new(0.3f, -1.45f, 0),
                new(0.48f, -1.2f, 0)), new(0.48f, 0.32f, 0)]));
            if (i % 7 is not (2 or 6) && i < Keys - 1) key.Draw(2, print.Black, Box(pitch / 2 - 0.28f, pitch / 2 + 0.28f, -0.62f, 0.32f));
        }

        var lid = piano.Part("Lid", new(-5.1f, 0.2f, 0), new(0, 0, open)).Answers(shouts, static shout => (shout.turn, shout.release) = (new(0, 0, 12), 0.45f));
        if (closes > 0) lid = lid.Part("Closes", default).Ticks(closes, 0.3f, 1, new(0, 0, 3 - open));
        lid.Draw(0, body, Ink.Shape([new(0, -0.1f, 0), .. Curve(new(10.4f, -0.1f, 0), new(11.1f, 0.5f, 0), new(10.6f, 1.4f, 0), new(9, 1.7f, 0),
            new(7.2f, 2, 0), new(5.6f, 3.4f, 0), new(4, 4.9f, 0), new(2, 5.4f, 0), new(0.4f, 4.6f, 0), new(-0.3f, 2.6f, 0), new(0, -0.1f, 0))]));
        lid.AddAngryEye(print);
    }

    // Draws an angry eye above and to the right of the origin.
    private static void AddAngryEye(this SceneObject face, PrintColors print)
    {
        face.Draw(2, print.White, Ink.Shape([new(2.2f, 4, 0), .. Curve(new(5.7f, 2.3f, 0), new(5.2f, 1.2f, 0), new(3.9f, 0.8f, 0), new(2.6f, 1.7f, 0),
            new(2.2f, 4, 0))]));
        face.Draw(3, print.Black, Oval(4.4f, 1.9f, 0.95f, 0.95f));
    }

    /// <summary>Draws the trumpet from the side. It looks to the left, and is about 19 units long. Its bell lies 6 units to the left of its origin.</summary>
    /// <param name="shouts">Notes at which the bell becomes wider.</param>
    public static void AddTrumpet(this SceneObject trumpet, PrintColors print, Material body, IEnumerable<PlayedNote> shouts)
    {
        const float tube = 1.5f;
        var bell = trumpet.Part("Bell", default).Answers(shouts, static shout => (shout.stretch, shout.release) = (new(1.08f, 1.2f, 1), 0.45f));
        var edge = Curve(new(-6.2f, 3.6f, 0), new(-5.2f, 2.3f, 0), new(-3.4f, 1.5f, 0), new(-1, 1.1f, 0), new(1, 0.85f, 0));
        bell.Draw(0, body, Ink.Shape([.. edge, .. edge.Reverse().Select(static corner => corner with { Y = -corner.Y })]));
        bell.Draw(0, body, Oval(-6.1f, 0, 1.9f, 7.3f));
        bell.Draw(2, print.Black, Oval(-6.25f, 0, 1.2f, 5.9f));
        bell.Draw(2, print.White, Ink.Shape([new(-4.6f, -0.3f, 0), .. Curve(new(-1.5f, 1.15f, 0), new(-1.35f, -0.2f, 0), new(-2.2f, -1.1f, 0),
            new(-3.5f, -1.1f, 0), new(-4.6f, -0.3f, 0))]));
        bell.Draw(3, print.Black, Oval(-2.95f, -0.25f, 0.95f, 0.95f));
        trumpet.Draw(0, body, new(0.9f, 0.85f), new(11, 0.45f), new(11.9f, 1), new(11.9f, -1), new(11, -0.45f), new(0.9f, -0.85f));
        trumpet.Draw(0, body, Ink.Stroke(Curve(new(1.4f, 0, tube), new(4, 0, tube), new(7.2f, -0.2f, tube), new(8.4f, -1.7f, tube),
            new(7.2f, -3.2f, tube), new(4, -3.4f, tube), new(1, -3.4f, tube), new(-0.6f, -3.1f, tube), new(-1.4f, -1.7f, tube), new(-0.7f, -0.4f, tube),
            new(0.4f, -0.1f, tube))));
        for (var i = 0; i < 3; i++)
        {
            var valve = trumpet.Part("Valve", new(2 + 1.75f * i, 0, 0));
            valve.Draw(0, body, Box(-0.62f, 0.62f, -4.7f, 1.8f));
            valve.Draw(0, body, Box(-0.18f, 0.18f, 1.6f, 2.7f));
            valve.Draw(2, print.Black, Oval(0, 2.8f, 1.3f, 0.7f));
        }
    }
}
