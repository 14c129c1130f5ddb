/*
 * Supplies what sets this swordsman apart from others built on Swordsman: a few measures, the
 * clothes and the head. Dress and AddFace only add flat paper shapes to the parts they are handed.
 * Each shape names a layer, and a higher layer lies nearer to the viewer, so the layer numbers
 * decide what hides what, not the order of the calls. In the points of Cutout.Line the third
 * number is a width, not a depth.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The shamisen's swordsman: stiff wide shoulders, a knot of hair, a red sash, and a very long sword.</summary>
internal sealed class Courtier(SamuraiPaints paints, float beat, IReadOnlyList<PlayedNote> notes) : Swordsman(paints, beat, notes)
{
    protected override float Guard => -24;
    protected override (float Length, Material Cord) Sword => (8.6f, Paints.Cord);
    /// <summary>
    /// The point lies inside the pale face of AddFace, which runs from x 0.02 to 0.84 and from y
    /// 0.1 to 1.18. Move both together.
    /// </summary>
    protected override Vector3 EyePlace => new(0.44f, 0.78f, 0);

    protected override void Dress(SceneObject body)
    {
        // The stroke starts at the origin of its own part, so the sash swings around its fastened
        // end. Layer 2 puts that end behind the upper body on layer 3.
        body.Part("Sash", new(-0.6f, 0.1f, 0)).Sways(0, Beat, -1, new(0, 0, 6)).Cut(2, Paints.Cord,
            Cutout.Line(new(0, 0, 0.34f), new(-1, -0.6f, 0.44f), new(-1.9f, -1.8f, 0.4f), new(-3.1f, -2.4f, 0.05f)));
        // The upper body, the shoulders and the sheath.
        body.Cut(3, Paints.Figure,
            Cutout.Loop(new(-1, 0), new(1, 0), new(1.2f, 1.2f), new(1.1f, 2.5f), new(0.5f, 3), new(-0.5f, 3), new(-1.2f, 2.5f), new(-1.25f, 1.2f)),
            Cutout.Loop(new(0.4f, 2.9f), new(1.6f, 2.85f), new(2.85f, 3.3f), new(2.9f, 3), new(2.2f, 2.1f), new(1.2f, 1.2f), new(0.7f, 0.2f)),
            Cutout.Loop(new(-0.7f, 0.2f), new(-1.4f, 1.3f), new(-2.7f, 2.3f), new(-3.4f, 3.2f), new(-3.3f, 3.5f), new(-1.9f, 3), new(-0.5f, 2.95f)),
            Cutout.Line(new(1.3f, 0.7f, 0.3f), new(-0.5f, 0.3f, 0.32f), new(-3.2f, 0.1f, 0.26f), new(-5, 0.4f, 0.2f)));
        body.Cut(4, Paints.Fold, Cutout.Line(new(1.9f, 2.75f, 0.02f), new(1.3f, 1.7f, 0.07f), new(0.8f, 0.5f, 0.02f)),
            Cutout.Line(new(-2.2f, 2.85f, 0.02f), new(-1.5f, 1.8f, 0.07f), new(-0.85f, 0.5f, 0.02f)));
        body.Cut(4, Paints.Steel, Cutout.Line(new(0.75f, 2.95f, 0.05f), new(0.62f, 1.8f, 0.2f), new(0, 0.6f, 0.05f)));
        // The belt is 0.46 wide around y = 0.08 in the middle, so it covers the lower edge of the
        // body at y = 0.
        body.Cut(5, Paints.Cord, Cutout.Line(new(-0.95f, 0.22f, 0.4f), new(0, 0.08f, 0.46f), new(0.95f, 0.22f, 0.4f)));
    }

    protected override void AddFace(SceneObject head, SceneObject eye)
    {
        // The skull and the knot of hair.
        head.Cut(5, Paints.Figure,
            Cutout.Loop(new(-0.75f, 0.2f), new(-0.2f, -0.05f), new(0.5f, 0), new(0.78f, 0.42f), new(0.98f, 0.62f), new(0.8f, 0.8f), new(0.78f, 1.25f),
                new(0.4f, 1.62f), new(-0.3f, 1.68f), new(-0.85f, 1.25f)),
            Cutout.Loop(new(-0.2f, 1.6f), new(0.1f, 1.62f), new(0.15f, 1.95f), new(0.75f, 2.2f), new(0.7f, 2.45f), new(0, 2.4f), new(-0.55f, 2.5f),
                new(-0.95f, 2.2f), new(-0.4f, 1.95f)));
        // The face is smaller than the skull below it, which leaves a dark rim: at y = 0.62 the
        // nose of the skull reaches x = 0.98, and the face only 0.84.
        head.Cut(6, Paints.Steel, Cutout.Loop(new(0.02f, 0.1f), new(0.45f, 0.1f), new(0.66f, 0.45f), new(0.84f, 0.62f), new(0.68f, 0.8f), new(0.66f, 1.12f),
            new(0.1f, 1.18f), new(0.08f, 0.6f)));
        head.Cut(7, Paints.Cord, Cutout.Line(new(-0.26f, 1.82f, 0.2f), new(0.22f, 1.84f, 0.2f)));
        // The brow has the paint of the skull, and shows only because it lies above the pale face
        // on layer 6.
        head.Cut(7, Paints.Figure, Cutout.Line(new(0.2f, 1.05f, 0.03f), new(0.42f, 0.95f, 0.1f), new(0.66f, 0.92f, 0.03f)));
        eye.Cut(7, Paints.Figure, Cutout.Line(new(-0.18f, 0, 0.03f), new(0, -0.02f, 0.14f), new(0.16f, 0.04f, 0.03f)));
    }
}
