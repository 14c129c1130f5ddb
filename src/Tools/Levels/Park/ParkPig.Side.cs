using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig from its right side.
internal sealed partial class ParkPig
{
    /// <summary>The outlines of the body and the head from the side, and of the saddle.</summary>
    public static readonly Vector2[] Side = Closed(new(-4.4f, 0.2f), new(-4, 2.1f), new(-2.4f, 3.35f), new(0, 3.6f), new(2.4f, 3.1f), new(3.8f, 1.6f),
        new(4, -0.6f), new(2.9f, -2.7f), new(0.5f, -3.7f), new(-2.2f, -3.4f), new(-3.9f, -1.8f));

    public static readonly Vector2[] Skull = Closed(new(-1.9f, -0.2f), new(-1.5f, 1.6f), new(-0.1f, 2.4f), new(1.3f, 2), new(2.2f, 1.2f), new(3.1f, 0.85f),
        new(4.1f, 0.95f), new(4.2f, -1.15f), new(3.1f, -1.25f), new(2.3f, -1.8f), new(0.9f, -2.4f), new(-0.9f, -1.9f));

    public static readonly string Saddle = Ink.Shape([.. Soft(new(-1.9f, 3.42f), new(-0.4f, 3.62f), new(1.2f, 3.46f)),
        .. Soft(new(1.5f, 1.6f), new(1.3f, 0.2f), new(0.6f, -0.6f)), .. Soft(new(-0.4f, -0.75f), new(-1.5f, -0.5f), new(-2, 0.6f), new(-2.1f, 2))]);

    /// <summary>Draws the pig, about 12 units long. The origin is the middle of its body, through which the pole leads.</summary>
    /// <param name="gaze">The direction in which the eye looks. Its length is 1 at most.</param>
    /// <param name="nod">The angle in degrees by which the head is raised.</param>
    public void AddSide(SceneObject part, Vector3[][] legs, PigLook look, Vector2 gaze, float nod = 0, float earTurn = 20)
    {
        foreach (var leg in legs[2..]) AddLeg(part, 1, paints.Shade, leg);
        AddTail(part, 3, new(-3.9f, 1.4f), new(-5, 1), new(-5.2f, -0.2f), new(-5.2f, -2.6f));
        foreach (var leg in legs[..2]) AddLeg(part, 5, paints.White, leg);
        DrawPart(part, 7, paints.White, Side);
        // The thighs have no gap where they meet the body.
        foreach (var leg in legs[..2]) part.Draw(8, paints.White, Oval(leg[0].X, leg[0].Y, leg[0].Z, leg[0].Z));
        part.Paint(9, paints.Shade, 0.46f, [new(2.7f, -1.9f), new(1.9f, -1.5f), new(0.9f, -1.7f)], [new(1.7f, -2.65f), new(0.8f, -2.1f), new(-0.5f, -2.2f)],
            [new(0.5f, -3.1f), new(-0.5f, -2.6f), new(-1.9f, -2.5f)], [new(-0.9f, -3.2f), new(-1.8f, -2.9f), new(-2.9f, -2.4f)]);
        AddSaddle(part);
        AddCollar(part, 12, new(3, 1.2f), 3.05f, 186, 254);
        AddFlower(part.Part("Flower", new(-2.95f, 0, 0)), 10, paints.Flower, 0.95f);
        AddHead(part.Part("Head", new(3.1f, 1.1f, 0), new(0, 0, nod)), look, gaze, earTurn);
    }

    /// <summary>Draws the head around its neck.</summary>
    public void AddHead(SceneObject head, PigLook look, Vector2 gaze, float earTurn)
    {
        AddEar(head.Part("Far ear", new(0.9f, 1.7f, 0), new(0, 0, earTurn - 34)), 14, paints.Shade);
        DrawPart(head, 17, paints.White, Skull);
        head.Draw(19, paints.Gap, Oval(4.2f, -0.1f, 1.5f + 2 * Gap, 2.6f + 2 * Gap));
        head.Draw(20, paints.Snout, Oval(4.2f, -0.1f, 1.5f, 2.6f));
        foreach (var y in new[] { 0.45f, -0.6f }) head.Draw(21, paints.Ink, Oval(4.4f, y, 0.34f, 0.6f));
        if (look is PigLook.Wide) head.Draw(21, paints.Ink, Oval(2.3f, -1.2f, 0.8f, 0.6f));
        else head.Dab(21, paints.Ink, 0.24f, new(1.5f, -0.9f), new(2.3f, -1.35f), new(3.3f, -1));
        AddFlower(head.Part("Cheek", new(0.1f, -0.8f, 0)), 21, paints.Flower, 0.6f, hasLeaves: false);
        AddEar(head.Part("Ear", new(-0.5f, 1.6f, 0), new(0, 0, earTurn)), 21, paints.White);
        eye.Add(head.Part("Eye", new(1.35f, 0.65f, 0)), look, gaze);
    }

    /// <summary>Draws a long tongue through some joints. The z value of a joint is the width there.</summary>
    public void AddTongue(SceneObject part, int layer, params Vector3[] joints)
    {
        DrawLimb(part, layer, paints.Snout, joints);
        part.Dab(layer + 2, paints.Flower, 0.3f, [.. joints.Reverse().Select(static joint => joint.AsVector2())]);
    }

    private void AddSaddle(SceneObject part)
    {
        part.DrawCurved(10, paints.Flower, Saddle);
        AddFlower(part.Part("Saddle flower", new(-0.35f, 1.6f, 0)), 11, paints.White, 1.05f, hasLeaves: false);
        part.DrawAll(11, paints.Gleam, new Vector2[] { new(1.45f, 1.2f), new(1.3f, 0.2f), new(0.6f, -0.6f), new(-0.4f, -0.8f), new(-1.4f, -0.55f),
            new(-1.95f, 0.35f), new(-2.1f, 1.4f) }.Select(static place => Oval(place.X, place.Y, 0.5f, 0.5f)));
    }
}
