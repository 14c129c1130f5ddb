using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A red note with eyes and legs.</summary>
internal sealed class LivelyNote(ChaosPaints paints)
{
    private static readonly int[] sides = [-1, 1];

    /// <summary>Adds a note. The origin is the middle of its head, which is 6.6 units wide. The stem reaches up to 11 units, and the legs down to 5.</summary>
    /// <param name="size">The size of a unit, in units of the page.</param>
    /// <param name="step">The duration of a step in seconds, or 0 if the note stands.</param>
    public SceneObject Add(SceneObject place, float size, float step = 0, bool hasLegs = true)
    {
        var note = place.Sized(size);
        var pen = new ComicPen(paints.Ink, GreedyClock.Line / MathF.Abs(size));
        if (hasLegs)
            foreach (var side in sides)
            {
                var leg = note.Part("Leg", new(1.2f * side, -1.6f, 0.02f), new(0, 0, step > 0 ? 24 * side : 0));
                if (step > 0) leg = leg.Sways(0, step, -1, new(0, 0, -24 * side));
                leg.Draw(0, paints.Ink, Outlines.Box(-0.35f, 0.35f, -3, 0));
                leg.Draw(0, paints.Ink, Outlines.Oval(0.5f, -3.1f, 2, 1));
            }

        var body = note.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        pen.Fill(body, 0, paints.Red, Outlines.Smooth(new(2.7f, 10), new(3.8f, 8.2f), new(6.2f, 6.8f), new(6.6f, 4), new(5.6f, 2.4f), new(5.6f, 4.4f),
            new(3.4f, 6), new(2.7f, 6.4f)));
        pen.Fill(body, 0, paints.Red, new(2.1f, 0), new(3.2f, 0), new(3.2f, 10.9f), new(2.1f, 10.9f));
        pen.Fill(body, 0, paints.Red, [.. Enumerable.Range(0, 48).Select(static i => MathF.SinCos(MathF.Tau * i / 48))
            .Select(static at => new Vector2(3.3f * at.Cos - 0.4f * at.Sin, 2.5f * at.Sin + 0.7f * at.Cos))]);
        foreach (var side in sides)
        {
            body.Draw(2, paints.Ink, Outlines.Oval(1 * side - 0.2f, 0.4f, 0.8f, 1.5f));
            body.Draw(3, paints.Ivory, Outlines.Oval(1 * side - 0.3f, 0.8f, 0.3f, 0.4f));
        }

        return note;
    }
}
