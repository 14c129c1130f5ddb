using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The note that steals the moustache. It is flat, and wears a mask. Its head is 20 units wide, and the origin is the middle of the head.</summary>
internal sealed class Thief(ChaosPaints paints)
{
    /// <summary>Adds the note. Its stem reaches up to the height `top`.</summary>
    /// <param name="isAsleep">Whether the holes of the mask are closed.</param>
    public void Add(SceneObject place, float top = 16, bool isAsleep = false)
    {
        place.Draw(0, paints.Note, Ink.Stroke(new Vector3(9.2f, 1, 1.8f), new Vector3(9.2f, top, 1.8f)));
        place.DrawCurved(0, paints.Note, Ink.Stroke(Outlines.Curve(new(9.4f, top - 2, 1.4f), new(10.4f, top - 4.4f, 4.2f), new(14.4f, top - 8.4f, 3.6f),
            new(17, top - 13.4f, 2.4f), new(15.6f, top - 19.4f, 0.3f))));
        place.Draw(0, paints.Note, Tilted(10, 7.6f, default));
        // The mask and its holes.
        place.Draw(1, paints.Ink, Outlines.Blob(1, (-9.3f, 0.6f), (-6, 4), (-2, 4.6f), (0, 4.4f), (2.4f, 5.6f), (6, 6), (9.6f, 4.4f), (6.4f, 1.4f), (3, 1),
            (0.4f, 2.2f), (-2.4f, -0.2f), (-6, -0.8f)));
        if (isAsleep) return;
        foreach (var eye in new Vector2[] { new(-4, 1.7f), new(4.4f, 3.5f) }) place.Draw(2, paints.Note, Tilted(1.6f, 1.1f, eye));
    }

    // Returns an oval that leans like the head of a note.
    private static string Tilted(float width, float height, Vector2 middle) => Ink.Shape(Enumerable.Range(0, 64).Select(static i => MathF.SinCos(MathF.Tau * i / 64))
        .Select(at => middle + new Vector2(width * at.Cos - 0.2f * width * at.Sin, height * at.Sin + 0.3f * width * at.Cos)));
}
