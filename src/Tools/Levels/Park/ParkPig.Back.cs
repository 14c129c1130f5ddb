using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig from behind and from above.
internal sealed partial class ParkPig
{
    private static readonly Vector2[] Rump =
        Closed(Halves(new(0, 4.3f), new(2.4f, 3.8f), new(4.2f, 1.8f), new(4.7f, -0.6f), new(3.9f, -2.7f), new(2, -3.7f), new(0, -3.4f)));

    // The body from behind with its neck, when the pig looks back.
    private static readonly Vector2[] Sitting = Closed(new(-0.8f, 7.4f), new(-2.5f, 6.6f), new(-3.4f, 4.9f), new(-4.6f, 3), new(-5, 0.8f), new(-4.4f, -2),
        new(-2, -3.4f), new(2, -3.4f), new(4.4f, -2), new(5, 0.8f), new(4.6f, 3), new(3.5f, 4.7f), new(2.2f, 5.7f), new(0.9f, 6.6f));

    // The body from above. Its head is at the lower end.
    private static readonly Vector2[] Top = Closed(Halves(new(0, 4.5f), new(2.3f, 4), new(3.8f, 2), new(3.9f, -0.4f), new(3, -2.8f), new(0, -4)));

    /// <summary>Draws the pig from behind, about 9 units wide. Its ears are above its back.</summary>
    public void AddBack(SceneObject part)
    {
        foreach (var side in Pages.Sides) AddEar(part.Sized(side, new(1.7f * side, 3.6f, 0), -30 * side), 1, paints.White);
        foreach (var side in Pages.Sides) AddLeg(part, 4, paints.White, Mirrored(PigLegs.HindLeg, side));
        DrawPart(part, 7, paints.White, Rump);
        foreach (var side in Pages.Sides) AddFlower(part.Part("Flower", new(2.6f * side, -0.2f, 0)), 9, paints.Flower, 1.25f);
        part.DrawCurved(9, paints.Flower,
            Ink.Shape([.. Soft(new(-2.9f, 3.4f), new(-1.4f, 4.05f), new(0, 4.25f), new(1.4f, 4.05f), new(2.9f, 3.4f)),
            .. Soft(new(3.1f, 2.7f), new(1.6f, 2.9f), new(0, 3.1f), new(-1.6f, 2.9f), new(-3.1f, 2.7f))]));
        part.DrawAll(10, paints.Gleam, new[] { -3f, -1.8f, -0.6f, 0.6f, 1.8f, 3 }.Select(static x => Oval(x, 3.08f - 0.04f * x * x, 0.42f, 0.42f)));
        foreach (var (x, y) in new[] { (0.55f, -3.1f), (1.6f, -3.2f), (2.7f, -2.7f) })
            part.DabBoth(9, paints.Shade, 0.46f, new(x, y), new(x + 0.1f, y + 0.6f), new(x + 0.5f, y + 1.5f));
        AddTail(part, 12, new(0, 1.2f), new(0.4f, 0), new(0.1f, -1.5f), new(0.3f, -3));
    }

    /// <summary>Draws the pig from behind without its tail. It looks back over its shoulder. The origin is the middle of its hips.</summary>
    public void AddLookingBack(SceneObject part)
    {
        DrawPart(part, 1, paints.White, Sitting);
        foreach (var side in Pages.Sides) AddFlower(part.Part("Flower", new(2.8f * side, 1.6f, 0)), 3, paints.Flower, 1.3f, hasLeaves: false);
        part.DrawCurved(3, paints.Flower, Ink.Shape([.. Soft(new(-3.85f, 4.2f), new(-2, 4.8f), new(0, 5), new(2, 4.8f), new(3.8f, 4.2f)),
            .. Soft(new(4.5f, 3.1f), new(2.4f, 3.4f), new(0, 3.5f), new(-2.4f, 3.4f), new(-4.5f, 3.1f))]));
        part.DrawAll(4, paints.Gleam, Enumerable.Range(-3, 7).Select(static i => Oval(1.3f * i, 3.5f - 0.03f * i * i, 0.46f, 0.46f)));
        var head = part.Sized(0.95f, new(-0.6f, 6.8f, 0), 12);
        AddHead(head, PigLook.Closed, default, 66);
        // The back of the head has no gap where it meets the neck.
        head.AddLimb(19, paints.White, new(-1.75f, -0.75f, 0.5f), new(-1.4f, -1.45f, 0.5f), new(-0.7f, -1.95f, 0.4f));
    }

    /// <summary>Draws the pig from above. It looks up at the viewer, and the origin is its pole.</summary>
    public void AddTop(SceneObject part)
    {
        AddTail(part, 1, new(0, 4), new(0.5f, 5.2f), new(0.2f, 6.4f));
        foreach (var side in Pages.Sides)
            foreach (var leg in new[] { new Vector3[] { new(2.4f, 2.4f, 2.2f), new(3.8f, 3.4f, 1.6f), new(4.7f, 4.2f, 1) },
                [new(2.4f, -1.6f, 2), new(4, -2.4f, 1.5f), new(5, -3.2f, 1)] })
                AddLeg(part, 1, paints.White, Mirrored(leg, side));
        DrawPart(part, 5, paints.White, Top);
        AddFlower(part.Part("Flower", new(0, 3, 0)), 7, paints.Flower, 0.9f);
        part.DrawCurved(7, paints.Flower, Ink.Shape([.. Soft(new(-3.85f, 1.4f), new(0, 1.9f), new(3.85f, 1.4f)),
            .. Soft(new(3.75f, -1.2f), new(0, -1.5f), new(-3.75f, -1.2f))]));
        part.DrawAll(8, paints.Gleam, Enumerable.Range(-3, 7).Select(static i => Oval(1.1f * i, 1.75f - 0.03f * i * i, 0.44f, 0.44f)));
        AddFace(part.Sized(0.84f, new(0, -4.2f, 0)), PigLook.Wide, new(0, 0.2f), -64);
    }
}
