using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The note that steals the moustache. Its head is 20 units wide, and the origin is the middle of the head.</summary>
internal sealed class ChaosNote(ChaosPaints paints)
{
    /// <summary>Adds the note. Its stem reaches up to the height `top`.</summary>
    public void Add(SceneObject place, float top = 16)
    {
        place.Draw(0, paints.Note, Ink.Stroke(new Vector3(9.2f, 1, 1.8f), new Vector3(9.2f, top, 1.8f)));
        place.DrawCurved(0, paints.Note, Ink.Stroke(Outlines.Curve(new(9.4f, top - 2, 1.4f), new(10.4f, top - 4.4f, 4.2f), new(14.4f, top - 8.4f, 3.6f),
            new(17, top - 13.4f, 2.4f), new(15.6f, top - 19.4f, 0.3f))));
        AddHead(place);
    }

    /// <summary>Adds the head with two narrow eyes.</summary>
    public void AddHead(SceneObject place)
    {
        place.Draw(0, paints.Note, Ink.Shape(Enumerable.Range(0, 72).Select(static i => MathF.SinCos(MathF.Tau * i / 72))
            .Select(static at => new Vector2(10 * at.Cos - 2 * at.Sin, 7.6f * at.Sin + 3 * at.Cos))));
        foreach (var x in new[] { -2.2f, 2.2f }) place.Draw(3, paints.Ink, Outlines.Oval(x, 2.6f, 1.3f, 3.4f));
    }
}
