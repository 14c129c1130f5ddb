using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The hero of the chaos level: an engraved alarm clock with two bells, which can be seen from the front, from the side and from the back. Its case has a
/// radius of 10 units, and the origin is the nose. The bells reach up to 16 units, and the feet down to 14.
/// </summary>
internal sealed partial class AlarmClock(ChaosPaints paints)
{
    private readonly ClockFace face = new(paints);

    /// <summary>Adds the clock from the front.</summary>
    /// <param name="first">The first mood.</param>
    /// <param name="moods">The times at which the mood changes.</param>
    public void Add(SceneObject place, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        AddBells(place);
        AddSilent(place, first, moods);
    }

    /// <summary>Adds the clock from the front, without its bells.</summary>
    public void AddSilent(SceneObject place, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        AddFeet(place);
        AddCase(place);
        face.Add(place, first, moods);
    }

    /// <summary>Adds the clock from the front, without its feet.</summary>
    public void AddHead(SceneObject place, ClockMood mood)
    {
        AddBells(place);
        AddCase(place);
        face.Add(place, mood);
    }

    /// <summary>Adds the clock from the side, without legs.</summary>
    /// <param name="side">1 if the clock looks to the right, -1 if it looks to the left.</param>
    /// <param name="width">The width of the dial, as a share of its height.</param>
    public void AddTurned(SceneObject place, int side, float width, ClockMood first, params ReadOnlySpan<(double Time, ClockMood Mood)> moods)
    {
        var depth = 5 * side * (1 - width);
        AddBells(Narrow(place, width, -depth / 2));
        AddCase(Narrow(place, width, -depth));
        place.Draw(1, paints.Ink, Outlines.Box(Math.Min(-depth, 0), Math.Max(-depth, 0), -10, 10));
        var front = Narrow(place, width, 0);
        front.Draw(3, paints.Ink, Outlines.Disc(default, 10));
        face.Add(front.Part("Face", new(0, 0, -0.15f)), first, moods);
    }

    /// <summary>Adds the clock from the back. Its frightened face looks round the left side.</summary>
    public void AddBack(SceneObject place)
    {
        AddBells(place);
        AddFeet(place);
        var front = place.Part("Face", new(-6.2f, 0, 0));
        front.Draw(1, paints.Ink, Outlines.Disc(default, 9.6f));
        front.Draw(2, paints.Paper, Outlines.Disc(default, 8.4f));
        front.Draw(3, paints.Ink, Outlines.Oval(-6, 0.6f, 3.6f, 4.6f));
        front.Draw(4, paints.Paper, Outlines.Oval(-6, 0.6f, 2.6f, 3.6f));
        front.Draw(5, paints.Ink, Outlines.Box(-6.2f, -5, -0.1f, 1.1f));
        place.Draw(6, paints.Ink, Outlines.Disc(default, 10));
        place.Draw(7, paints.Sheet, Outlines.Disc(default, 8.6f));
        place.DrawAll(8, paints.Ink, new[] { 45, 135, 225, 315 }.Select(static angle => Outlines.Around(angle, 6.8f))
            .Select(static screw => Outlines.Oval(screw.X, screw.Y, 1.3f, 1.3f)));
        place.Draw(8, paints.Ink, Outlines.Oval(0, 1, 2.4f, 2.4f));
    }

    /// <summary>Adds the key with its shaft on the left. Its wings become flat while it turns. The origin is between them.</summary>
    /// <param name="from">The time at which the key begins to turn.</param>
    /// <param name="to">The time at which it stops.</param>
    public void AddKey(SceneObject place, Material key, Material holes, double from = 0, double to = 0)
    {
        const float turn = 0.25f;
        place.Draw(0, key, Outlines.Box(-6, 0.5f, -0.7f, 0.7f));
        var wings = place.Part("Wings", default);
        if (to > from) wings.Swells(from, turn, 2 * (int)((to - from) / turn / 2), new(1, 0.25f, 1));
        foreach (var side in Pages.Sides)
        {
            wings.Draw(1, key, Outlines.Oval(0.6f, 3.2f * side, 4.8f, 6.6f));
            wings.Draw(2, holes, Outlines.Oval(0.6f, 3.6f * side, 1.9f, 2.9f));
        }
    }

    /// <summary>Adds the small mouth that the moustache hides.</summary>
    public void AddMouth(SceneObject place) => place.Draw(4, paints.Ink, Outlines.Oval(0, -4.6f, 2.4f, 2.8f));

    /// <summary>Adds two legs that run, or that are spread if `every` is 0.</summary>
    /// <param name="angle">The largest angle between a leg and the vertical, in degrees.</param>
    /// <param name="every">The duration of a step.</param>
    public void AddLegs(SceneObject place, float angle, float every, float length = 8)
    {
        foreach (var side in Pages.Sides)
        {
            var leg = place.Part("Leg", new(0, -8, 0), new(0, 0, every > 0 ? 0 : angle * side));
            if (every > 0) leg.Sways(0, every, -1, new(0, 0, angle * side));
            leg.Draw(0, paints.Ink, Outlines.Box(-0.8f, 0.8f, -length, 0));
            leg.Draw(0, paints.Ink, Outlines.Oval(0.8f, -length, 4, 2));
        }
    }

    private static SceneObject Narrow(SceneObject place, float width, float x)
    {
        var part = place.Part("Narrow", new(x, 0, 0));
        part.Transform.LocalScale = new(width, 1, 1);
        return part;
    }

    // Adds the bells and the hammer between them.
    private void AddBells(SceneObject place)
    {
        foreach (var side in Pages.Sides) AddBell(place.Part("Bell", Outlines.Around(90 - 34 * side, 10.6f), new(0, 0, -34 * side)));
        AddStalks(place);
        place.Draw(0, paints.Ink, Outlines.Box(-0.35f, 0.35f, 9, 14.6f));
        place.Draw(0, paints.Ink, Outlines.Oval(0, 14.4f, 2.6f, 1.9f));
    }

    // Adds a black disc with a few strokes along its edge. The light comes from the upper left.
    private void AddCase(SceneObject place)
    {
        place.Draw(1, paints.Ink, Outlines.Disc(default, 10));
        place.Engrave(2, paints.Paper, [Engraving.Arc(0.4f, default, new(9.4f), 286, 330), .. Enumerable.Range(0, 4).Select(static i =>
            Engraving.Arc(0.5f - 0.06f * i, default, new(9.3f - 0.9f * i), 108 + 9 * i, 178 - 5 * i))]);
    }

    private void AddFeet(SceneObject place)
    {
        foreach (var side in Pages.Sides)
        {
            place.Draw(0, paints.Ink, Ink.Stroke(new(4.8f * side, -7.4f, 1.6f), new(7.3f * side, -12.2f, 1.1f)));
            place.Draw(0, paints.Ink, Outlines.Oval(7.3f * side, -12.2f, 2.2f, 2.2f));
        }
    }
}
