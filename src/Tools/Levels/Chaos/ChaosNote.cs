using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The note that finds the hair. Its head is 20 units wide, and the origin is the middle of the head.</summary>
internal sealed class ChaosNote(ChaosPaints paints)
{
    /// <summary>Adds the head.</summary>
    public void AddHead(SceneObject place)
    {
        place.Draw(0, paints.Note, Ink.Shape(Enumerable.Range(0, 72).Select(static i => MathF.SinCos(MathF.Tau * i / 72))
            .Select(static at => new Vector2(10 * at.Cos - 2 * at.Sin, 7.6f * at.Sin + 3 * at.Cos))));
        AddEyes(place.Part("Tilted", default, new(0, 0, 12)));
    }

    /// <summary>Adds the eyes. They look like fermatas.</summary>
    public void AddEyes(SceneObject place)
    {
        foreach (var x in new[] { -2.8f, 2.8f })
        {
            place.Draw(3, paints.Ink, Outlines.Circle(new(x, 2.5f), 0.75f));
            place.DrawCurved(3, paints.Ink, Ink.Stroke(Outlines.Curve(new(x - 1.8f, 2.5f, 0.06f), new(x - 1.4f, 3.9f, 0.6f), new(x, 4.8f, 0.95f),
                new(x + 1.4f, 3.9f, 0.6f), new(x + 1.8f, 2.5f, 0.06f))));
        }
    }

    /// <summary>Adds the stem. It reaches up to the height `top`.</summary>
    public void AddStem(SceneObject place, float top = 34)
    {
        place.Draw(0, paints.Note, Ink.Stroke(new Vector3(9.4f, 1, 1.5f), new Vector3(9.3f, top / 2, 1.4f), new Vector3(9.4f, top, 1.7f)));
        place.DrawCurved(0, paints.Note, Ink.Stroke(Outlines.Curve(new(9.2f, top - 0.6f, 1), new(10.4f, top - 4.4f, 3.8f), new(14.4f, top - 8.4f, 3.4f),
            new(17, top - 13.4f, 2.2f), new(15.6f, top - 19.4f, 0.3f))));
    }
}
