using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The dial of the clock. The holes for the key are its eyes, and the hands are its eyebrows.</summary>
internal sealed class ClockFace(ChaosPaints paints)
{
    // The height of the eyes.
    private const float EyeLine = -0.2f;

    /// <summary>Adds the dial with its eyes and hands. The moods change at the given times.</summary>
    public void Add(SceneObject place, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        place.Draw(2, paints.Paper, Outlines.Disc(default, 8.6f));
        place.Engrave(3, paints.Ink, Numerals.Dial(6.9f));
        AddEyes(place, first, moods);
        AddHand(place, 6.6f, 1, first.Left, [.. moods.ToArray().Select(static mood => (mood.Time, mood.Mood.Left))]);
        AddHand(place, 7.4f, -1, first.Right, [.. moods.ToArray().Select(static mood => (mood.Time, mood.Mood.Right))]);
        place.Draw(9, paints.Ink, Outlines.Oval(0, 0, 2.5f, 2.5f));
        place.Draw(10, paints.Page, Outlines.Oval(0, 0, 1.5f, 1.5f));
    }

    // An eye is a hole in which a key winds the clock. It is open while the square pin is visible.
    private void AddEyes(SceneObject place, ClockMood first, ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        var (isAsleep, from) = (first.IsAsleep, 0d);
        foreach (var (time, mood) in moods)
        {
            if (mood.IsAsleep == isAsleep) continue;
            AddBothEyes(place.Shown(from, time), isAsleep);
            (isAsleep, from) = (mood.IsAsleep, time);
        }

        AddBothEyes(place.Shown(from), isAsleep);
    }

    private void AddBothEyes(SceneObject place, bool areClosed)
    {
        foreach (var side in Pages.Sides)
        {
            var eye = place.Part("Eye", new(3.3f * side, EyeLine, 0));
            if (areClosed)
            {
                eye.DrawCurved(4, paints.Ink, Ink.Stroke(Outlines.Curve(new(-2, 0.9f, 0.3f), new(-1.2f, -0.1f, 0.8f), new(0, -0.5f, 1), new(1.2f, -0.1f, 0.8f),
                    new(2, 0.9f, 0.3f))));
                continue;
            }

            eye.Draw(4, paints.Ink, Outlines.Oval(0, 0, 3.5f, 3.5f));
            eye.Draw(5, paints.Paper, Outlines.Oval(0, 0, 2.5f, 2.5f));
            eye.Draw(6, paints.Ink, Outlines.Box(-0.7f, 0.7f, -0.7f, 0.7f));
        }
    }

    // Adds a hand with a round hole. A `side` of 1 is the left one.
    private void AddHand(SceneObject place, float length, int side, float first, (double Time, float Angle)[] turns)
    {
        var hand = place.Part("Hand", default, new(0, 0, first * side));
        foreach (var (time, angle) in turns)
        {
            hand = hand.Part("Turns", default).Ticks(time, 0.2f, 1, new(0, 0, (angle - first) * side));
            first = angle;
        }

        hand.Draw(7, paints.Ink, new(0, length), new(0.85f, length - 2.2f), new(0.6f, 0), new(-0.6f, 0), new(-0.85f, length - 2.2f));
        hand.Draw(7, paints.Ink, Outlines.Oval(0, length - 2.4f, 2.4f, 2.4f));
        hand.Draw(8, paints.Paper, Outlines.Oval(0, length - 2.4f, 1, 1));
    }
}
