using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hero of the chaos level: a clock that eats notes. Its moustache is its hands, and its nose is their axis.</summary>
/// <param name="line">Width of the outlines, in the units of the part on which the clock is drawn.</param>
internal sealed class GreedyClock(ChaosPaints paints, float line = GreedyClock.Line)
{
    /// <summary>Width of the outlines on a page.</summary>
    public const float Line = 0.2f;

    // Radius of the dial in its own units.
    private const float Dial = 10;

    private static readonly int[] sides = [-1, 1];

    /// <summary>Adds the head: the dial, the hat and the face.</summary>
    /// <param name="radius">The radius of the dial, in units of the page.</param>
    /// <param name="moods">The times at which the face changes. The first one counts from the start.</param>
    /// <param name="hands">Returns the part that carries a half of the moustache. It gets a part whose origin is the nose, and the side: -1 or 1.
    /// A half is missing if this is null.</param>
    /// <returns>The part with the face, whose dial has a radius of 10 units.</returns>
    public SceneObject AddHead(SceneObject place, float radius, (double Time, ClockMood Mood)[] moods, Func<SceneObject, int, SceneObject?>? hands, bool hasHat = true)
    {
        var head = place.Sized(radius / Dial);
        var pen = new ComicPen(paints.Ink, line * Dial / radius);
        if (hasHat) AddHat(head, pen);
        AddDial(head, pen);
        AddFace(head, moods, hands);
        return head;
    }

    /// <summary>Adds the dial without a face. Its radius is 10 units.</summary>
    public void AddDial(SceneObject head, ComicPen pen)
    {
        head = head.Part("Dial", default);
        head.Add<StaticObjectsContainer>();
        pen.Oval(head, 2, paints.Wood, default, 2 * Dial, 2 * Dial);
        pen.Oval(head, 4, paints.Ivory, default, 16.8f, 16.8f);
        for (var hour = 0; hour < 12; hour++)
        {
            var (half, inner) = hour % 3 == 0 ? (0.42f, 6.4f) : (0.26f, 7.1f);
            head.Part("Hour", default, new(0, 0, 30 * hour)).Draw(6, paints.Ink, Outlines.Box(-half, half, inner, 7.9f));
        }
    }

    /// <summary>Adds eyes, eyebrows, the nose and the moustache to a dial with a radius of 10 units.</summary>
    public void AddFace(SceneObject head, (double Time, ClockMood Mood)[] moods, Func<SceneObject, int, SceneObject?>? hands)
    {
        foreach (var (i, (time, mood)) in moods.Index())
        {
            var look = head;
            if (i + 1 < moods.Length) look = look.Part("Changes", default).Leaves(moods[i + 1].Time, default, 0.01f);
            if (i > 0) look = look.Part("Looks", default).Comes(time, default, 0.01f);
            foreach (var side in sides) AddEye(look, mood, side);
        }

        if (hands is not null)
            foreach (var side in sides)
                if (hands(head.Part("Hand", new(0, -0.4f, -0.5f)), side).OrNull() is { } hand) AddWhisker(hand, side);
        var nose = head.Part("Nose", new(0, 0, -0.65f));
        new ComicPen(paints.Ink, 0.5f).Oval(nose, 0, paints.Red, default, 4.6f, 4.4f);
        nose.Draw(2, paints.Ivory, Outlines.Oval(-0.8f, 0.9f, 1.2f, 0.8f));
    }

    /// <summary>Adds a half of the moustache. It is 11 units long, and begins at the origin.</summary>
    public void AddWhisker(SceneObject hand, int side, Material? paint = null) => hand.Draw(0, paint ?? paints.Ink, Ink.Stroke(Outlines.Curve(Whisker(side))));

    /// <summary>Adds a dashed outline where a half of the moustache was.</summary>
    public void AddGap(SceneObject face, int side)
    {
        const int dash = 9;
        var curve = Outlines.Curve(Whisker(side));
        foreach (var edge in sides)
        {
            Vector3[] line = [.. curve.Select((point, i) =>
            {
                var way = Vector3.Normalize(curve[Math.Min(i + 1, curve.Length - 1)] - curve[Math.Max(i - 1, 0)] with { Z = 0 });
                return new Vector3(point.X - way.Y * point.Z / 2 * edge, point.Y + way.X * point.Z / 2 * edge, 0.4f);
            })];
            for (var i = 0; i + dash < line.Length; i += 2 * dash) face.Draw(1, paints.Ink, Ink.Stroke(line.AsSpan(i, dash)));
        }
    }

    private static Vector3[] Whisker(int side) =>
    [
        .. new Vector3[]
        {
            new(0, -0.4f, 1.8f), new(2.2f, -1.8f, 3.8f), new(5, -2.3f, 3.8f), new(7.8f, -1.2f, 2.9f), new(10, 0.9f, 2), new(11, 3.2f, 1.35f),
            new(10.3f, 5, 1.05f), new(8.9f, 4.8f, 0.9f), new(8.7f, 3.8f, 0.7f),
        }.Select(point => point with { X = side * point.X }),
    ];

    private void AddHat(SceneObject head, ComicPen pen)
    {
        head = head.Part("Hat", new(0, 0, -0.36f));
        head.Add<StaticObjectsContainer>();
        pen.Oval(head, 0, paints.Red, new(0, 15.2f), 2.8f, 2.8f);
        pen.Fill(head, 0, paints.Wood, Outlines.Halves([.. Outlines.Smooth(new(0, 14.4f), new(1.8f, 14.1f), new(3.4f, 12.6f), new(5.4f, 11.7f), new(8, 11)),
            new(8, 9), new(0, 9)]));
        pen.Fill(head, 2, paints.PaleWood, Outlines.Halves(new(0, 9.6f), new(9.4f, 9.6f), new(9.4f, 7.7f), new(0, 7.7f)));
    }

    /// <summary>Adds the case below a head with a radius of 10 units. It has legs.</summary>
    /// <param name="step">The duration of a step in seconds, or 0 if the clock stands.</param>
    public void AddCase(SceneObject head, float step)
    {
        var body = head.Part("Case", new(0, 0, 0.1f));
        foreach (var side in sides)
        {
            var leg = body.Part("Leg", new(3.4f * side, -22, 0.02f), new(0, 0, step > 0 ? 30 * side : 0));
            if (step > 0) leg = leg.Sways(0, step, -1, new(0, 0, -30 * side));
            leg.Draw(0, paints.Ink, Outlines.Box(-0.9f, 0.9f, -8, 0));
            leg.Draw(0, paints.Ink, Outlines.Oval(1.4f, -8, 5.4f, 2.8f));
        }

        var pen = new ComicPen(paints.Ink, 0.9f);
        pen.Fill(body, 0, paints.Wood, new(-6.4f, -6), new(6.4f, -6), new(7.2f, -24), new(-7.2f, -24));
        pen.Fill(body, 2, paints.Throat, Outlines.Halves([.. Outlines.Smooth(new(0, -11.4f), new(2.4f, -12.2f), new(3.4f, -14.4f)), new(3.4f, -21), new(0, -21)]));
    }

    private void AddEye(SceneObject look, ClockMood mood, int side)
    {
        const float aside = 3.7f, high = 3.2f;
        switch (mood)
        {
            case ClockMood.Glad:
                Stroke(new(1.6f, 2.5f, 0.8f), new(2.3f, 4, 0.9f), new(3.7f, 4.7f, 1), new(5.1f, 4, 0.9f), new(5.8f, 2.5f, 0.8f));
                Stroke(new(2.2f, 6, 0.8f), new(3.3f, 6.8f, 1.3f), new(4.8f, 6.9f, 1.3f), new(6.2f, 5.9f, 0.8f));
                break;
            case ClockMood.Sleepy:
                Stroke(new(3.1f, 0.6f, 0.8f), new(3.7f, -0.7f, 0.9f), new(5, -1.3f, 1), new(6.3f, -0.7f, 0.9f), new(6.9f, 0.6f, 0.8f));
                break;
            case ClockMood.Shocked:
                look.Draw(7, paints.Ink, Outlines.Oval(3.4f * side, 3.6f, 2.7f, 4));
                look.Draw(8, paints.Ivory, Outlines.Oval(3.4f * side - 0.4f, 4.5f, 0.9f, 1.1f));
                Stroke(new(1.6f, 6.8f, 0.8f), new(2.8f, 7.5f, 1.3f), new(4.2f, 7.4f, 1.3f), new(5.7f, 6.3f, 0.8f));
                break;
            default:
                var slant = (mood == ClockMood.Greedy ? 24 : -22) * side;
                var eye = look.Part("Eye", new(aside * side, high, 0), new(0, 0, slant));
                eye.Draw(7, paints.Ink, Ink.Shape(Enumerable.Range(0, 25).Select(static i => MathF.SinCos(MathF.PI + MathF.PI * i / 24))
                    .Select(static corner => 2 * new Vector2(corner.Cos, corner.Sin))));
                eye.Draw(8, paints.Ivory, Outlines.Oval(-0.5f, -0.8f, 0.8f, 0.8f));
                eye.Draw(8, paints.Ink, Ink.Stroke(Outlines.Curve(new(-3 * side, 0.3f, 1.6f), new(0, 0.9f, 2), new(3.2f * side, 0.5f, 0.8f))));
                break;
        }

        void Stroke(params Vector3[] spine) =>
            look.Draw(8, paints.Ink, Ink.Stroke(Outlines.Curve([.. spine.Select(point => point with { X = side * point.X })])));
    }
}
