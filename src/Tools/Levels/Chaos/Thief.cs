using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The note that steals the moustache. It is flat, and wears a mask. Its head is 20 units wide, and the origin is the middle of the head.</summary>
internal sealed class Thief(ChaosPaints paints)
{
    /// <summary>Adds the note. Its stem reaches up to the height `top`.</summary>
    /// <param name="isAsleep">Whether the eyes are closed.</param>
    public void Add(SceneObject place, float top = 16, bool isAsleep = false)
    {
        place.Draw(0, paints.Note, Ink.Stroke(new Vector3(9.2f, 1, 1.8f), new Vector3(9.2f, top, 1.8f)));
        Vector2[] outside = [new(10.1f, 0), new(10.8f, -3.2f), new(13.4f, -6.8f), new(16.4f, -10.4f), new(17.2f, -14.6f), new(15.4f, -19.4f)];
        Vector2[] inside = [new(15.3f, -19.3f), new(15.6f, -15), new(13.8f, -11.6f), new(10.1f, -9)];
        Vector2[] flag = [.. Outlines.Soft(outside), .. Outlines.Soft(inside), new(8.6f, -9), new(8.6f, 0)];
        place.DrawCurved(0, paints.Note, Ink.Shape(flag.Select(corner => corner + new Vector2(0, top))));
        place.Draw(0, paints.Note, Tilted(10, 7.6f, default));
        // The mask and its holes.
        place.Draw(1, paints.Ink, Outlines.Blob(1, (-9.3f, 0.6f), (-6, 4), (-2, 4.6f), (0, 4.4f), (2.4f, 5.6f), (6, 6), (9.6f, 4.4f), (6.4f, 1.4f), (3, 1),
            (0.4f, 2.2f), (-2.4f, -0.2f), (-6, -0.8f)));
        foreach (var eye in new Vector2[] { new(-4, 1.7f), new(4.4f, 3.5f) })
            place.Draw(2, paints.Note, isAsleep ? Ink.Shape(Engraving.Arc(0.8f, eye + new Vector2(0, 1), new(2.2f, 1.8f), 190, 370)) : Tilted(1.6f, 1.1f, eye));
    }

    // Returns an oval that leans like the head of a note.
    private static string Tilted(float width, float height, Vector2 middle) => Ink.Shape(Enumerable.Range(0, 64)
        .Select(static i => MathF.SinCos(MathF.Tau * i / 64))
        .Select(at => middle + new Vector2(width * (at.Cos - 0.2f * at.Sin), height * at.Sin + 0.3f * width * at.Cos)));
}
