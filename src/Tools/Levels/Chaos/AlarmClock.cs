using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The hero of the chaos level: an engraved alarm clock with two bells. Its case has a radius of 10 units, and the origin is the nose. The bells reach up to 16
/// units.
/// </summary>
internal sealed class AlarmClock(ChaosPaints paints)
{
    // The height of the eyes.
    private const float EyeLine = -0.2f;

    /// <summary>Adds the clock with its bells and feet.</summary>
    /// <param name="first">The first mood.</param>
    /// <param name="moods">The times at which the mood changes.</param>
    public void Add(SceneObject place, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        AddCase(place);
        foreach (var side in Pages.Sides) AddLeg(place, new(7.3f * side, -12.2f));
        AddFace(place, first, moods);
    }

    /// <summary>Adds the clock on long legs.</summary>
    public void AddStriding(SceneObject place, ClockMood mood)
    {
        AddCase(place);
        foreach (var side in Pages.Sides) AddLeg(place, new(14 * side, -27));
        AddFace(place, mood);
    }

    private void AddFace(SceneObject place, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        AddDial(place);
        AddEyes(place, first, moods);
        AddHand(place, 6.6f, 1, first.Left, [.. moods.ToArray().Select(static mood => (mood.Time, mood.Mood.Left))]);
        AddHand(place, 7.4f, -1, first.Right, [.. moods.ToArray().Select(static mood => (mood.Time, mood.Mood.Right))]);
        place.Draw(9, paints.Ink, Outlines.Oval(0, 0, 2.5f, 2.5f));
        place.Draw(10, paints.Page, Outlines.Oval(0, 0, 1.5f, 1.5f));
    }

    /// <summary>Adds the small mouth that the moustache hides.</summary>
    public void AddMouth(SceneObject place) => place.Draw(4, paints.Ink, Outlines.Oval(0, -4.4f, 2.2f, 2.6f));

    // Adds the case with its bells and the hammer.
    private void AddCase(SceneObject place)
    {
        foreach (var side in Pages.Sides) AddBell(place.Part("Bell", default, new(0, 0, -34 * side)));
        place.Draw(0, paints.Ink, Outlines.Box(-0.35f, 0.35f, 9, 14.6f));
        place.Draw(0, paints.Ink, Outlines.Oval(0, 14.4f, 2.6f, 1.9f));
        place.Draw(1, paints.Ink, Outlines.Disc(default, 10));
    }

    private void AddDial(SceneObject place)
    {
        place.Engrave(2, paints.Paper, Enumerable.Range(0, 60).Select(static i => Glint(6 * i)).Where(static glint => glint.Length > 0));
        place.Draw(2, paints.Paper, Outlines.Disc(default, 8.5f));
        place.Engrave(3, paints.Ink, [.. Numerals.Dial(6.9f), .. Enumerable.Range(0, 3).Select(static i =>
            Engraving.Arc(0.2f, default, new(8.25f - 0.32f * i), 40 + 14 * i, 220 - 14 * i))]);
    }

    // Returns a stroke across the case. The light comes from the upper left.
    private static Vector2[] Glint(float angle)
    {
        var light = MathF.Cos((angle - 140) * Maths.Radians);
        light = light > 0 ? 0.3f + 0.7f * light : 0.5f * -light;
        if (light < 0.2f) return [];
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        return Engraving.Stroke(0.42f, [.. new[] { 0.95f, 0.47f, 0 }.Select(depth => (9.7f - depth * light) * new Vector2(cos, sin))]);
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

            eye.Draw(4, paints.Ink, Outlines.Oval(0, 0, 3.3f, 3.3f));
            eye.Draw(5, paints.Paper, Outlines.Oval(0, 0, 2.5f, 2.5f));
            eye.Draw(6, paints.Ink, Outlines.Box(-0.65f, 0.65f, -0.65f, 0.65f));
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

        hand.Draw(7, paints.Ink, new(0, length), new(0.75f, length - 2.2f), new(0.5f, 0), new(-0.5f, 0), new(-0.75f, length - 2.2f));
        hand.Draw(7, paints.Ink, Outlines.Oval(0, length - 2.4f, 2.2f, 2.2f));
        hand.Draw(8, paints.Paper, Outlines.Oval(0, length - 2.4f, 1, 1));
    }

    // Adds a dome above the case, with strokes along its meridians.
    private void AddBell(SceneObject bell)
    {
        const float low = 10.6f, radius = 4.9f;
        bell.Draw(0, paints.Ink, Outlines.Box(-0.5f, 0.5f, 9, low + 1));
        bell.Draw(0, paints.Ink, Outlines.Oval(0, low + radius + 0.1f, 1.7f, 1.7f));
        bell.Draw(0, paints.Ink, Ink.Shape(Enumerable.Range(0, 33).Select(static i => MathF.SinCos(MathF.PI * i / 32))
            .Select(static at => new Vector2(radius * at.Cos, low + radius * at.Sin))));
        bell.Engrave(1, paints.Paper, new[] { -0.86f, -0.7f, -0.5f, -0.28f, -0.04f, 0.84f }.Select(static share =>
            Engraving.Arc(0.46f, new(0, low), new(radius * share, radius * 0.93f), 7, share > 0 ? 52 : 78 + 20 * share)));
    }

    private void AddLeg(SceneObject place, Vector2 foot)
    {
        place.Draw(0, paints.Ink, Ink.Stroke(new(0.66f * foot.X, -7.4f, 1.6f), new(foot, 1.1f)));
        place.Draw(0, paints.Ink, Outlines.Oval(foot.X, foot.Y, 2.2f, 2.2f));
    }
}
