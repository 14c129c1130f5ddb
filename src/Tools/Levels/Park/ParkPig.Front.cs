using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig from the front.
internal sealed partial class ParkPig
{
    private static readonly Vector2[] Face = Closed(Halves(new(0, 3.1f), new(1.7f, 2.9f), new(3, 1.7f), new(3.5f, 0), new(3.1f, -1.7f), new(1.7f, -2.7f),
        new(0, -2.9f)));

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
    public void AddFace(SceneObject face, PigLook look, Vector2 gaze, float earTurn)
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
        else if (look is PigLook.Sour)
            face.DrawCurved(21, paints.Ink, Ink.Stroke(Curve(new(-0.9f, -2.5f, 0.1f), new(0, -2.15f, 0.24f), new(0.9f, -2.5f, 0.1f))));
        else face.DabBoth(21, paints.Ink, 0.22f, new(1.5f, -1.9f), new(0.8f, -2.3f), new(0, -2.2f));
    }

    /// <summary>Draws a very near snout around the origin, in front of a face.</summary>
    public void AddNearSnout(SceneObject snout)
    {
        const int layer = 33;
        DrawPart(snout, layer, paints.White, Circle(new(0, 0.4f), 3.9f));
        snout.Draw(layer + 2, paints.Gap, Oval(0, 0, 7.4f + 2 * Gap, 6.8f + 2 * Gap));
        snout.Draw(layer + 3, paints.Snout, Oval(0, 0, 7.4f, 6.8f));
        foreach (var side in Pages.Sides) snout.Draw(layer + 4, paints.Ink, Oval(1.4f * side, -0.1f, 1.2f, 2.5f));
    }

    private static Vector3[] Mirrored(Vector3[] joints, float side) => [.. joints.Select(joint => joint with { X = side * joint.X })];
}
