using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the mouse, which searches. The origin is on the floor below it.</summary>
internal sealed class ParkMouse(ParkPaints paints)
{
    // The mouse is in front of everything else.
    private const int Layer = 24;

    /// <summary>The outlines of its body, its ear and its tail from the right side.</summary>
    public static readonly string[] Shape =
    [
        Blob(1, (-0.8f, 0), (-0.9f, 0.7f), (-0.4f, 1.3f), (0.3f, 1.5f), (1.3f, 0.9f), (0.6f, 0.6f), (0.6f, 0)), Oval(-0.1f, 1.75f, 0.95f, 0.95f),
        Ink.Stroke(Curve(new(-0.6f, 0.2f, 0.18f), new(-1.5f, 0.2f, 0.18f), new(-2.1f, 0.9f, 0.18f), new(-1.8f, 1.7f, 0.18f), new(-2.3f, 2.4f, 0.1f))),
    ];

    /// <summary>Draws the mouse from its right side, 2 units high.</summary>
    /// <param name="belly">The diameter of its belly after a large meal.</param>
    public void AddSide(SceneObject part, float belly = 0)
    {
        part.DrawAll(Layer, paints.White, Shape);
        if (belly > 0) part.Draw(Layer, paints.White, Oval(0.5f - belly / 2, 0.45f * belly, belly, 0.9f * belly));
        part.Draw(Layer + 1, paints.Hide, Oval(0.6f, 1.1f, 0.2f, 0.2f));
        part.Draw(Layer + 1, paints.Floor, Oval(-0.1f, 1.75f, 0.5f, 0.5f));
    }

    /// <summary>Draws the mouse from the front, 4 units high, as it looks to a side.</summary>
    /// <param name="look">The direction in which it looks: -1 for the left side, 1 for the right one.</param>
    /// <param name="belly">Half the width of its belly. A large one lifts its head.</param>
    public void AddFront(SceneObject part, float look, float belly = 1)
    {
        AddBody(part, belly);
        AddHead(part.Part("Head", new(0, MathF.Max(1.5f * belly - 2.2f, 0), 0)))
            .DrawAll(Layer + 4, paints.Hide, [Oval(0.3f * look - 0.46f, 2.4f, 0.3f, 0.4f), Oval(0.3f * look + 0.46f, 2.4f, 0.3f, 0.4f)]);
    }

    /// <summary>Draws the mouse from the front, with its paws before its eyes.</summary>
    public void AddCounting(SceneObject part)
    {
        AddBody(part, 1);
        AddHead(part);
        foreach (var side in Pages.Sides)
        {
            Vector3[] arm = [new(0.95f * side, 0.9f, 0.5f), new(1.5f * side, 1.6f, 0.5f), new(0.5f * side, 2.45f, 0.8f)];
            part.DrawAll(Layer + 4, paints.Hide, Limb([.. arm.Select(static joint => joint with { Z = joint.Z + 0.2f })]));
            part.DrawAll(Layer + 5, paints.White, Limb(arm));
        }
    }

    private void AddBody(SceneObject part, float belly) => part.DrawAll(Layer, paints.White,
    [
        Oval(0, 0.85f * belly, 2 * belly, 1.7f * belly), Oval(-0.7f, 0.1f, 1, 0.4f), Oval(0.7f, 0.1f, 1, 0.4f),
        Ink.Stroke(Curve(new(0.6f, 0.3f, 0.2f), new(belly + 0.6f, 0.1f, 0.2f), new(belly + 1.3f, 0.9f, 0.2f), new(belly + 1, 1.8f, 0.06f))),
    ]);

    private SceneObject AddHead(SceneObject part)
    {
        part.DrawAll(Layer, paints.White, Ears(1.7f));
        part.DrawAll(Layer + 1, paints.Floor, [Face(0.14f), .. Ears(1)]);
        part.Draw(Layer + 2, paints.White, Face(0));
        part.DrawAll(Layer + 3, paints.Hide, [Oval(0, 1.4f, 0.44f, 0.36f), .. Pages.Sides.SelectMany(static side => new[] { 0.16f, -0.16f }.Select(rise =>
            Ink.Stroke(new(0.6f * side, 1.5f + rise / 2, 0.08f), new(1.8f * side, 1.6f + 2 * rise, 0.06f))))]);
        return part;
    }

    private static IEnumerable<string> Ears(float size) => Pages.Sides.Select(side => Oval(1.15f * side, 3.4f, 0.95f * size, size));

    // Returns the outline of its head, which is pointed below.
    private static string Face(float rim) => Ink.Shape(Widened(Closed(new Vector2(0, 1), new(0.5f, 1.2f), new(1.15f, 2), new(1.05f, 2.8f), new(0, 3.2f),
        new(-1.05f, 2.8f), new(-1.15f, 2), new(-0.5f, 1.2f)), rim + 0.01f));
}
