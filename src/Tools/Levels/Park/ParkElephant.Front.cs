using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// Linocuts of the elephant from the front.
internal sealed partial class ParkElephant
{
    /// <summary>The joints of a trunk that hangs down, for <see cref="AddFace"/>.</summary>
    public static readonly Vector3[] Hanging = [new(0, -3.4f, 2.1f), new(0.3f, -6, 1.6f), new(1.4f, -7.4f, 1.2f)];

    private static readonly Vector2[] FrontEar =
        Rounded(new(-0.3f, 1.6f), new(1.7f, 2.9f), new(3.7f, 1.9f), new(4.2f, -0.8f), new(3.1f, -3.8f), new(1.6f, -4), new(-0.2f, -2.4f));

    private static readonly Vector2[] Head = Rounded(new(-2.5f, 0.6f), new(-2.1f, 2.8f), new(-0.9f, 3.8f), new(0, 3.6f), new(0.9f, 3.8f), new(2.1f, 2.8f),
        new(2.5f, 0.6f), new(2, -1.9f), new(0, -3), new(-2, -1.9f));

    /// <summary>Draws the sitting elephant from the front, 14 units high and 12 wide. The origin is on the floor below him.</summary>
    public void AddSitting(SceneObject part, ParkMood mood, Vector3[] trunk, float ears = 0, float reach = 1)
    {
        AddSittingBody(part);
        AddFace(part.Part("Face", new(0, 10, 0)), mood, trunk, ears, reach);
    }

    /// <summary>Draws the sitting elephant without his head.</summary>
    public void AddSittingBody(SceneObject part)
    {
        AddTorso(part);
        foreach (var side in Pages.Sides) AddSole(part.Part("Sole", new(4.1f * side, 2, 0), new(0, 0, -12 * side)));
    }

    /// <summary>Draws the body below the head, 9 units high.</summary>
    public void AddTorso(SceneObject part)
    {
        DrawRimmed(part, 0, Rounded(new(-4.6f, 0), new(-5.6f, 2.4f), new(-4.9f, 5.6f), new(-3, 8.4f), new(0, 9.4f), new(3, 8.4f), new(4.9f, 5.6f),
            new(5.6f, 2.4f), new(4.6f, 0), new(0, -0.2f)));
        part.CarveBoth(2, paints.Cut, 6, Cut, [new(3.8f, 7.4f), new(2.9f, 6.6f), new(1.8f, 6.4f)], [new(5, 5.5f), new(3.8f, 4.7f), new(2.2f, 4.6f)],
            [new(5.6f, 3), new(4.4f, 2.2f), new(2.6f, 2)]);
    }

    // Draws the sole of a foot that points at the viewer.
    private void AddSole(SceneObject sole)
    {
        sole.Draw(3, paints.Cut, Oval(0, 0, 4.6f, 5));
        sole.Draw(4, paints.Hide, Oval(0, 0, 4.2f, 4.6f));
        foreach (var x in new[] { -1.2f, 0, 1.2f }) sole.Draw(5, paints.White, Oval(x, 1.7f - 0.3f * x * x, 1, 0.76f));
        sole.Carve(5, paints.Cut, 3, Cut, [new(-1.2f, 0.1f), new(0, 0.5f), new(1.2f, 0.1f)], [new(-0.9f, -1.3f), new(0, -0.9f), new(0.9f, -1.3f)]);
    }

    /// <summary>Draws two legs below the elephant. He stands on one, and its knee touches the foot of the other one.</summary>
    public void AddDancingLegs(SceneObject part)
    {
        part.Draw(1, paints.Hide, new(-3.6f, 2), new(-2.6f, -12), new(0.8f, -12), new(1, 2));
        part.Carve(2, paints.Cut, 7, Cut, [new(-3.3f, -1), new(-2.4f, -1.3f), new(-1.2f, -1)], [new(-2.7f, -9), new(-1.8f, -9.3f), new(-0.6f, -9)]);
        part.AddLimb(1, paints.Hide, new(3, 1.6f, 4), new(5, -1.4f, 2.8f), new(4.4f, -3.6f, 2.5f), new(1.4f, -5, 2.3f));
    }

    /// <summary>Draws his head from the front, 12 units wide. The origin is between his eyes.</summary>
    /// <param name="trunk">The joints of the trunk behind the first one.</param>
    /// <param name="ears">The angle in degrees by which his ears are lifted.</param>
    /// <param name="reach">The length of his ears compared with their usual length.</param>
    public void AddFace(SceneObject part, ParkMood mood, Vector3[] trunk, float ears = 0, float reach = 1, bool hasRings = true)
    {
        foreach (var side in Pages.Sides)
        {
            var ear = part.Part("Ear", new(1.9f * side, 0.8f, 0), new(0, 0, ears * side));
            ear.Transform.LocalScale = new(reach * side, 1, 1);
            AddFrontEar(ear);
        }

        part.Draw(6, paints.Cut, Widened(Head, Rim));
        part.DrawCurved(7, paints.Hide, Ink.Shape(Head));
        part.Carve(8, paints.Cut, 3, Cut, [new(-1.1f, 3.1f), new(0, 2.8f), new(1.1f, 3.1f)], [new(-0.8f, 1.9f), new(0, 1.6f), new(0.8f, 1.9f)]);
        // A raised trunk lies before his forehead.
        AddTrunk(part, trunk[0].Y > 0 ? 8 : 6, 9, [new(0, -0.6f, 2.5f), .. trunk], hasRings);
        foreach (var side in Pages.Sides)
        {
            eye.Add(part.Part("Eye", new(1.45f * side, 0.4f, 0)).Sized(-0.78f * side), mood);
            part.Draw(12, paints.White, Ink.Stroke(Curve(
                new(1.4f * side, -1.2f, 0.04f), new(1.5f * side, -2.5f, 0.8f), new(2.1f * side, -3.7f, 0.6f), new(3.3f * side, -4.3f, 0.04f))));
        }
    }

    // Draws the ear on the right side of the viewer. The origin is where it grows from the head.
    private void AddFrontEar(SceneObject ear)
    {
        ear.Draw(3, paints.Cut, Widened(FrontEar, Rim));
        ear.DrawCurved(4, paints.Hide, Ink.Shape(FrontEar));
        ear.Carve(5, paints.Cut, 9, Cut, [new(1.8f, 2.9f), new(1.4f, 2), new(1, 1.1f)], [new(3.8f, 1.6f), new(2.6f, 1.1f), new(1.3f, 0.5f)],
            [new(4.1f, -1.2f), new(2.8f, -0.8f), new(1.3f, -0.4f)], [new(2.6f, -4), new(2, -2.8f), new(1, -1.4f)]);
    }
}
