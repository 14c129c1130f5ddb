using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A slim moth whose wings are the loops of a bow. It has the face and the orange band of the caterpillar.</summary>
internal sealed class LaceMoth(SpringPaints paints, Lace lace, FurryCaterpillar hero)
{
    /// <summary>Adds the moth with spread wings, 16 units wide. The wings beat at the notes. It covers twenty layers.</summary>
    public void Add(SceneObject part, int layer, double[] notes, Mood mood = Mood.Proud)
    {
        foreach (var side in Pages.Sides)
        {
            var wings = part.Part("Wings", default).Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.8f, 1.06f, 1), 0.3f));
            lace.AddLoop(wings.Sized(0.66f, new(0, -1, 0), -42 * side), layer, side);
            lace.AddLoop(wings.Sized(1, default, 22 * side), layer + 5, side);
        }

        AddTrunk(part, layer + 10);
        hero.AddSmoothHead(part.Sized(0.7f, new(0, 2.2f, 0)), layer + 14, mood);
    }

    // Adds a slim body below the origin.
    private void AddTrunk(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Fur, Blob(1, (-0.8f, 1.6f), (0.8f, 1.6f), (1, -0.6f), (0.7f, -3.4f), (0, -5.2f), (-0.7f, -3.4f), (-1, -0.6f)));
        part.DrawCurved(layer + 1, paints.Boot, Ink.Stroke(new(0, -0.6f, 2), new(0, -2.2f, 1.72f)));
    }
}
