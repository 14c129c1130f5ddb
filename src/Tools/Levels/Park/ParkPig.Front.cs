using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig from the front, from behind and from above.
internal sealed partial class ParkPig
{
    private static readonly Vector2[] Face = Closed(Halves(new(0, 3.1f), new(1.7f, 2.9f), new(3, 1.7f), new(3.5f, 0), new(3.1f, -1.7f), new(1.7f, -2.7f),
        new(0, -2.9f)));

    /// <summary>The outline of its body from behind.</summary>
    public static Vector2[] Rump { get; } =
        Closed(Halves(new(0, 4.3f), new(2.4f, 3.8f), new(4.2f, 1.8f), new(4.7f, -0.6f), new(3.9f, -2.7f), new(2, -3.7f), new(0, -3.4f)));

    /// <summary>Draws the pig from the front, about 9 units wide. The origin is the middle of its body.</summary>
    /// <param name="legs">The joints of the right foreleg and of the right hind leg.</param>
    /// <param name="head">The middle of the face.</param>
    public void AddFront(SceneObject part, Vector3[][] legs, Vector2 head, PigLook look, Vector2 gaze, float earTurn = -40)
    {
        foreach (var side in Pages.Sides) AddLeg(part, 1, paints.Shade, Mirrored(legs[1], side));
        DrawPart(part, 5, paints.White, Circle(default, 4.1f));
        part.DabBoth(7, paints.Shade, 0.5f, new(0.5f, -3.5f), new(1.3f, -3), new(2.2f, -2.2f));
        part.DabBoth(7, paints.Shade, 0.44f, new(0.3f, -2.7f), new(0.9f, -2.3f), new(1.7f, -1.7f));
        foreach (var side in Pages.Sides) AddLeg(part, 8, paints.White, Mirrored(legs[0], side));
        AddCollar(part, 11, head, 4, 206, 322);
        AddFace(part.Part("Face", new(head, 0)), look, gaze, earTurn);
    }

    /// <summary>Draws the face from the front, 7 units wide.</summary>
    public void AddFace(SceneObject face, PigLook look, Vector2 gaze, float earTurn = -40)
    {
        foreach (var side in Pages.Sides) AddEar(face.Sized(side, new(2.2f * side, 2, 0), earTurn * side), 12, paints.White);
        DrawPart(face, 15, paints.White, Face);
        AddFlower(face.Part("Forehead", new(0, 2, 0)), 17, paints.Flower, 0.75f, hasLeaves: false);
        face.Draw(19, paints.Gap, Oval(0, -0.6f, 3.3f + 2 * Gap, 2.5f + 2 * Gap));
        face.Draw(20, paints.Snout, Oval(0, -0.6f, 3.3f, 2.5f));
        foreach (var side in Pages.Sides)
        {
            face.Draw(21, paints.Ink, Oval(0.62f * side, -0.6f, 0.55f, 0.95f));
            AddFlower(face.Part("Cheek", new(2.5f * side, -0.7f, 0)), 17, paints.Flower, 0.55f, hasLeaves: false);
            eye.Add(face.Sized(-side, new(1.75f * side, 0.95f, 0)), look, gaze with { X = -side * gaze.X });
        }

        if (look is PigLook.Wide) face.Draw(21, paints.Ink, Oval(0, -2.28f, 1.3f, 0.62f));
        else if (look is PigLook.Sour) face.DrawCurved(21, paints.Ink,
            Ink.Stroke(Curve(new(-0.9f, -2.5f, 0.1f), new(0, -2.15f, 0.24f), new(0.9f, -2.5f, 0.1f))));
        else face.DabBoth(21, paints.Ink, 0.22f, new(1.5f, -1.9f), new(0.8f, -2.3f), new(0, -2.2f));
    }

    /// <summary>Draws the pig from behind, about 9 units wide. Its ears are above its back.</summary>
    public void AddBack(SceneObject part, Vector3[] leg, float earTurn = -30, float tailTurn = 0)
    {
        foreach (var side in Pages.Sides) AddEar(part.Sized(side, new(1.7f * side, 3.6f, 0), earTurn * side), 1, paints.White);
        foreach (var side in Pages.Sides) AddLeg(part, 4, paints.White, Mirrored(leg, side));
        DrawPart(part, 7, paints.White, Rump);
        foreach (var side in Pages.Sides) AddFlower(part.Part("Flower", new(2.6f * side, -0.2f, 0)), 9, paints.Flower, 1.25f);
        part.DrawCurved(9, paints.Flower,
            Ink.Shape([.. Soft(new(-2.9f, 3.4f), new(-1.4f, 4.05f), new(0, 4.25f), new(1.4f, 4.05f), new(2.9f, 3.4f)),
            .. Soft(new(3.1f, 2.7f), new(1.6f, 2.9f), new(0, 3.1f), new(-1.6f, 2.9f), new(-3.1f, 2.7f))]));
        part.DrawAll(10, paints.Gleam, new[] { -3f, -1.8f, -0.6f, 0.6f, 1.8f, 3 }.Select(static x => Oval(x, 3.08f - 0.04f * x * x, 0.42f, 0.42f)));
        foreach (var (x, y) in new[] { (0.55f, -3.1f), (1.6f, -3.2f), (2.7f, -2.7f) })
            part.DabBoth(9, paints.Shade, 0.46f, new(x, y), new(x + 0.1f, y + 0.6f), new(x + 0.5f, y + 1.5f));
        var tail = part.Part("Tail", new(0, 1.4f, 0), new(0, 0, tailTurn));
        tail.AddLimb(11, paints.Shade, new(0.3f, -0.1f, 0.9f), new(0.35f, -2.4f, 0.8f), new(0.3f, -4.6f, 0.6f));
        AddTail(tail, 12, default, new(0, -2.4f), new(0, -5));
    }

    /// <summary>Draws the pig from behind, without its tail. Mud covers its lower part and half of its flowers.</summary>
    public void AddBathing(SceneObject part, ParkMud mud)
    {
        DrawPart(part, 7, paints.White, Rump);
        foreach (var side in Pages.Sides) AddFlower(part.Part("Flower", new(2.5f * side, 2.1f, 0)), 9, paints.Flower, 1.2f, hasLeaves: false);
        mud.AddCoat(part, 13, Rump);
    }

    /// <summary>Draws the pig from above. It looks upwards, and the origin is its pole.</summary>
    public void AddTop(SceneObject part)
    {
        AddTail(part, 1, new(0, -3.6f), new(0, -5), new(0, -6.6f));
        foreach (var side in Pages.Sides)
            foreach (var leg in new[] { new Vector3[] { new(2, 2, 2), new(3.8f, 3, 1.3f), new(5, 4, 0.9f) },
                [new(2, -2, 2.2f), new(3.8f, -3, 1.3f), new(5, -3.8f, 0.9f)] })
                AddLeg(part, 1, paints.White, Mirrored(leg, side));
        DrawPart(part, 5, paints.White, Closed(Halves(new(0, 4), new(2.2f, 3.4f), new(3.4f, 1.2f), new(3.5f, -1.2f), new(2.4f, -3.6f), new(0, -4.4f))));
        AddFlower(part.Part("Flower", new(0, -3, 0)), 7, paints.Flower, 0.9f);
        part.DrawCurved(7, paints.Flower,
            Ink.Shape([.. Soft(new(-3.35f, 1.2f), new(0, 1.9f), new(3.35f, 1.2f)), .. Soft(new(3.5f, -1.1f), new(0, -1.7f), new(-3.5f, -1.1f))]));
        var head = part.Part("Head", new(0, 4.3f, 0));
        DrawPart(head, 9, paints.White, Closed(Halves(new(0, 2.9f), new(1, 2.6f), new(1.3f, 1.4f), new(2.3f, 0.3f), new(2.1f, -1.4f), new(0, -2.2f))));
        head.Draw(11, paints.Snout, Oval(0, 2.8f, 2.6f, 1.1f));
        foreach (var side in Pages.Sides) AddEar(head.Sized(side, new(1.4f * side, -0.6f, 0), -70 * side), 12, paints.White);
    }

    private static Vector3[] Mirrored(Vector3[] joints, float side) => [.. joints.Select(joint => joint with { X = side * joint.X })];
}
