/*
 * Adds the outfit and face of one swordsman to the base class Swordsman, as flat outlines and
 * tapering strokes on numbered layers. The overrides give the base its measures and fill the body
 * and the head, and the hat can also be added to other figures. A higher layer covers a lower one,
 * so the coat lies on 2, the torso on 3, the scarf on 4, the face on 5, the eye on 6 and the hat
 * on 7 and 8.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The koto's swordsman: a wide hat, a torn coat, and a white scarf in the wind.</summary>
internal sealed class Wanderer(SamuraiPaints paints, float beat, IReadOnlyList<PlayedNote> notes) : Swordsman(paints, beat, notes)
{
    protected override float Guard => 22;
    protected override (float Length, Material Cord) Sword => (6.6f, Paints.Steel);
    /// <summary>
    /// Measured on the head, the stroke in AddFace reaches 0.28 further right, to x 0.68. The face
    /// ends at 0.72 at this height, so move both together.
    /// </summary>
    protected override Vector3 EyePlace => new(0.4f, 0.52f, 0);

    /// <summary>Adds a wide hat of straw, with its brim just above the origin.</summary>
    public static void AddHat(SceneObject part, int layer, SamuraiPaints paints)
    {
        // The thick stroke of the brim covers the lower edge of the crown.
        part.Cut(layer, paints.Figure,
            Cutout.Line(new(-2.75f, 0.62f, 0.05f), new(-1.6f, 1.05f, 0.5f), new(0, 1.25f, 0.9f), new(1.7f, 1.05f, 0.5f), new(2.95f, 0.62f, 0.05f)),
            Cutout.Loop(new(-2.75f, 0.68f), new(-1.3f, 1.55f), new(-0.25f, 2.35f), new(0.1f, 2.62f), new(0.45f, 2.35f), new(1.5f, 1.55f), new(2.95f, 0.68f),
                new(1.5f, 1), new(0.1f, 1.1f), new(-1.3f, 1)));
        // The creases need a second layer, so callers must keep `layer + 1` free.
        part.Cut(layer + 1, paints.Fold, Cutout.Line(new(-0.05f, 2.3f, 0.02f), new(-0.8f, 1.5f, 0.07f), new(-1.9f, 0.98f, 0.02f)),
            Cutout.Line(new(0.12f, 2.3f, 0.02f), new(0.2f, 1.6f, 0.07f), new(0.15f, 1, 0.02f)),
            Cutout.Line(new(0.28f, 2.3f, 0.02f), new(1.1f, 1.5f, 0.07f), new(2.1f, 0.98f, 0.02f)));
    }

    protected override void Dress(SceneObject body)
    {
        // The coat swings around a point behind the torso, whose higher layer hides the upper edge
        // as it moves.
        body.Part("Coat", new(0, 0.4f, 0)).Sways(0, Beat, -1, new(0, 0, 4)).Cut(2, Paints.Figure,
            Cutout.Loop(new(-0.2f, 1.2f), new(-1.3f, 0.3f), new(-2.6f, -0.9f), new(-4.1f, -1.9f), new(-3.5f, -2.15f), new(-3.7f, -2.7f), new(-2.6f, -2.4f),
                new(-2.4f, -3), new(-1.3f, -2), new(0.2f, -1.3f), new(0.9f, -0.7f)));
        // The upper body and the sheath.
        body.Cut(3, Paints.Figure,
            Cutout.Loop(new(-1, 0), new(1, 0), new(1.25f, 1.2f), new(1.45f, 2.4f), new(0.8f, 3), new(-0.5f, 3.05f), new(-1.5f, 2.6f), new(-1.35f, 1.2f)),
            Cutout.Line(new(1.3f, 0.75f, 0.3f), new(-0.5f, 0.2f, 0.32f), new(-3.2f, -0.5f, 0.26f), new(-4.6f, -0.7f, 0.2f)));
        body.Cut(4, Paints.Fold, Cutout.Line(new(-1.05f, 0.28f, 0.3f), new(0, 0.12f, 0.34f), new(1.05f, 0.28f, 0.3f)));
        body.Cut(4, Paints.Steel, Cutout.Line(new(0.95f, 2.75f, 0.05f), new(0.75f, 1.8f, 0.16f), new(0.1f, 0.7f, 0.05f)));
    }

    protected override void AddFace(SceneObject head, SceneObject eye)
    {
        AddScarf(head.Part("Scarf", new(0.4f, 0, 0)));
        head.Cut(5, Paints.Figure, Cutout.Loop(new(-0.55f, 0), new(0.5f, 0), new(0.72f, 0.5f), new(0.6f, 1.1f), new(-0.5f, 1.1f), new(-0.7f, 0.5f)));
        eye.Cut(6, Paints.Steel, Cutout.Line(new(-0.32f, 0.04f, 0.03f), new(0, -0.02f, 0.19f), new(0.28f, 0.08f, 0.03f)));
        // The brim comes last and on top, because it has to cover the top of the face at y 1.1.
        AddHat(head, 7, Paints);
    }

    private void AddScarf(SceneObject scarf)
    {
        scarf.Sways(0, Beat, -1, new(0, 0, 5)).Cut(4, Paints.Steel, Cutout.Line(new(0.3f, 0.05f, 0.5f), new(-0.8f, -0.15f, 0.66f), new(-2.2f, 0.2f, 0.56f),
            new(-3.8f, -0.3f, 0.6f), new(-5.4f, 0.25f, 0.54f), new(-7.2f, -0.1f, 0.06f)));
        // As a child of the scarf, this end follows its swing and adds its own, half a beat later.
        // It starts on the scarf's second point, where the wide stroke meets its root.
        scarf.Part("End", new(-0.8f, -0.1f, 0)).Sways(Beat / 2, Beat, -1, new(0, 0, 7)).Cut(4, Paints.Steel,
            Cutout.Line(new(-0.2f, 0, 0.34f), new(-1.6f, -0.4f, 0.5f), new(-3, -0.85f, 0.44f), new(-4.6f, -0.6f, 0.05f)));
    }
}
