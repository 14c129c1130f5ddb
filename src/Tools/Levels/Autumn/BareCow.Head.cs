using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The head. Its origin lies between the horns.
internal sealed partial class BareCow
{
    // Adds the horns, which reach 5 units to each side.
    private void AddHorns(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer, paints.Horn, Ink.Stroke(Curve(new(0, -0.5f, 1.3f), new(2 * side, -0.4f, 1.25f), new(4 * side, 0, 1.05f),
                new(5.1f * side, 1.6f, 0.75f), new(4.9f * side, 4.2f, 0.1f))));
            part.Draw(layer + 1, paints.Ink, Ink.Stroke(Curve(new(5.14f * side, 2.5f, 0.56f), new(5.1f * side, 3.2f, 0.36f), new(4.9f * side, 4.2f, 0.1f))));
        }
    }

    /// <summary>Adds a head that is seen from the front. The chin is 7 units below the origin.</summary>
    /// <param name="notes">The notes at which the jaw and the ears move.</param>
    public void AddFace(SceneObject part, int layer, PlayedNote[] notes, CowMood mood)
    {
        AddHorns(part, layer);
        foreach (var side in Pages.Sides)
            AddEar(part.Part("Ear", new(1.9f * side, -1.3f, 0)), layer + 2, side, notes, side > 0 ? paints.Hair : paints.SkinShade);
        var skull = Bony.Twofold(0.5f, (0, 0.6f), (1.5f, 0.5f), (2.2f, -0.7f), (2.1f, -2.8f), (1.4f, -4), (1.5f, -5.6f), (0, -5.8f));
        part.Draw(layer + 3, paints.Skin, Ink.Shape(skull));
        part.Draw(layer + 4, paints.Hair, Bony.Patch(skull, 1, 4, (0.9f, -3.9f), (0.3f, -2.9f), (0.3f, -1.2f)));
        foreach (var side in Pages.Sides) AddEye(part.Part("Eye", new(1.15f * side, -2.3f, 0)), layer + 5, side, mood);
        var jaw = part.Part("Jaw", new(0, -6.1f, 0)).Answers(notes, chew => (chew.move, chew.release) = (new(0.5f, -0.35f, 0), 0.4f));
        if (mood is CowMood.Glad or CowMood.Afraid)
        {
            jaw.Draw(layer + 19, paints.SkinShade, Blob(1, (-2, 0.6f), (0, 0.6f), (2, 0.6f), (1.6f, -1.3f), (0, -2.1f), (-1.6f, -1.3f)));
            jaw.Draw(layer + 20, paints.Ink, Blob(1, (-1.6f, 0.6f), (0, 0.6f), (1.6f, 0.6f), (1.2f, -0.9f), (0, -1.5f), (-1.2f, -0.9f)));
        }
        else if (mood == CowMood.Proud)
            jaw.Draw(layer + 20, paints.SkinShade, Blob(1, (-2.5f, 1.3f), (-1.6f, 0.4f), (0, 0.2f), (1.6f, 0.4f), (2.5f, 1.3f), (1.6f, -0.6f),
                (0, -1.2f), (-1.6f, -0.6f)));
        else
            jaw.Draw(layer + 20, paints.SkinShade, Bony.Twofold(0.5f, (0, 0.7f), (1.7f, 0.6f), (1.3f, -1), (0, -1.2f)));

        part.Draw(layer + 21, paints.Muzzle, Bony.Twofold(0.7f, (0, -4), (1.7f, -4), (2.5f, -5.4f), (1.8f, -6.5f), (0, -6.3f)));
        foreach (var side in Pages.Sides)
            part.Draw(layer + 22, paints.Nostril, Blob(side, (0.8f, -5.3f), (0.95f, -4.9f), (1.4f, -4.8f), (1.5f, -5.1f), (1.15f, -5.4f)));
    }

    // Adds an eye with its brow. `side` is the side of the face on which it lies.
    private void AddEye(SceneObject part, int layer, int side, CowMood mood)
    {
        if (mood == CowMood.Proud)
            part.Draw(layer, paints.Ink, Ink.Stroke(Curve(new(-0.6f * side, 0, 0.1f), new(0, -0.45f, 0.3f), new(0.65f * side, 0.1f, 0.1f))));
        else
        {
            part.Draw(layer, paints.Horn, Oval(0, 0, 1.25f, 1.5f));
            part.Draw(layer + 1, paints.Ink, Oval(-0.12f * side, -0.15f, 0.6f, 0.8f));
        }

        part.Draw(layer + 1, paints.Ink, mood is CowMood.Worried or CowMood.Afraid
            ? Ink.Stroke(new(-0.6f * side, 1.25f, 0.14f), new(0, 1, 0.3f), new(0.75f * side, 0.55f, 0.1f))
            : Ink.Stroke(Curve(new(-0.65f * side, 0.95f, 0.1f), new(0, 1.35f, 0.3f), new(0.7f * side, 0.9f, 0.1f))));
    }

    /// <summary>Adds a head that looks to the left.</summary>
    /// <param name="notes">The notes at which the mouth opens.</param>
    public void AddProfile(SceneObject part, int layer, PlayedNote[] notes)
    {
        AddHorns(part.Part("Horns", new(0.3f, 0.3f, 0), new(0, 0, 8)).Sized(0.8f), layer);
        var jaw = part.Part("Jaw", new(-1.4f, -2.9f, 0)).Answers(notes, call => (call.turn, call.release) = (new(0, 0, 16), 0.4f));
        jaw.Draw(layer + 6, paints.SkinShade, Bony.Outline(0.4f, (0.8f, 0.4f), (1, -1), (-1, -1.5f), (-3, -2.2f), (-3.8f, -1.6f), (-3.2f, -0.4f)));
        var skull = Bony.Outline(0.5f, (-2.1f, 0.2f), (-0.4f, 0.8f), (1.4f, 0.3f), (2, -1.4f), (1.2f, -3.4f), (-0.8f, -3.9f), (-5, -3.9f), (-5, -2.4f),
            (-3.2f, -1.5f));
        part.Draw(layer + 7, paints.Skin, Ink.Shape(skull));
        part.Draw(layer + 8, paints.Hair, Bony.Patch(skull, 0, 3, (0.6f, -2.2f), (-1.1f, -2.6f), (-2.4f, -2.2f), (-2.9f, -1)));
        part.Draw(layer + 9, paints.Horn, Oval(-1.7f, -1.1f, 1.2f, 1.4f));
        part.Draw(layer + 10, paints.Ink, Oval(-1.95f, -1.2f, 0.55f, 0.8f));
        part.Draw(layer + 10, paints.Ink, Ink.Stroke(new(-2.5f, -0.2f, 0.14f), new(-1.8f, 0.05f, 0.28f), new(-1, -0.15f, 0.1f)));
        part.Draw(layer + 9, paints.Muzzle, Bony.Outline(0.6f, (-5.3f, -2), (-3.7f, -1.8f), (-3.3f, -3), (-3.8f, -4.1f), (-5.9f, -4.5f), (-6.3f, -3.4f)));
        part.Draw(layer + 10, paints.Nostril, Oval(-5.2f, -3.1f, 0.55f, 0.45f));
    }

    /// <summary>Adds an ear that starts at the origin. It lies on the left if `side` is -1, and on the right if it is 1.</summary>
    public void AddEar(SceneObject part, int layer, int side, PlayedNote[] notes, Material paint) =>
        part.Answers(notes, flap => (flap.turn, flap.release) = (new(0, 0, 12 * side), 0.4f))
            .Draw(layer, paint, Blob(side, (0, 0.5f), (1.6f, 0.5f), (3, -0.5f), (2.2f, -1.1f), (0.2f, -0.7f)));
}
