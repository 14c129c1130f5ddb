using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A butterfly that is a bow: its wings are loops of the lace, its feelers are the ends, and the head of the caterpillar is the knot.</summary>
internal sealed class LaceButterfly(SpringPaints paints, LacedCaterpillar hero)
{
    /// <summary>Adds the butterfly with four wings, which beat at the notes. It covers eight layers.</summary>
    public void Add(SceneObject part, int layer, double[] notes)
    {
        foreach (var side in Pages.Sides)
        {
            AddFeeler(part, layer, side);
            var wings = part.Part("Wings", default)
                .Answers(PlayedNote.At(notes), static beat => (beat.stretch, beat.release) = (new(0.86f, 1.04f, 1), 0.3f));
            AddWing(wings.Sized(1, default, 4 * side), layer + 2, side);
            AddWing(wings.Sized(0.8f, default, -66 * side), layer + 2, side);
        }

        AddKnot(part, layer + 5);
    }

    /// <summary>Adds the butterfly as a bow with two loops. It covers eight layers.</summary>
    public void AddBow(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
        {
            AddFeeler(part, layer, side);
            part.AddLoop(layer + 2, paints, side);
        }

        AddKnot(part, layer + 5);
    }

    /// <summary>Adds the knot, 3.6 units wide. It covers three layers.</summary>
    public void AddKnot(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Page, Oval(0, 0, 4, 4));
        part.DrawCurved(layer + 1, paints.Skin, Oval(0, 0, 3.6f, 3.6f));
        hero.AddEyes(part, layer + 2, new(0, 0.2f));
    }

    // Adds a loop that hides what is behind it. It covers two layers.
    private void AddWing(SceneObject part, int layer, int side)
    {
        part.DrawCurved(layer, paints.Page, Blob(side, LaceShapes.Loop));
        part.AddLoop(layer + 1, paints, side);
    }

    private void AddFeeler(SceneObject part, int layer, int side) =>
        part.AddEnd(layer, paints, new(0.4f * side, 1, 0.6f), new(0.5f * side, 3, 0.6f), new(0.8f * side, 4.8f, 0.6f), new(1.6f * side, 6.2f, 0.6f));
}
