/*
 * Builds the crane from thin plates seen from above: `Draw` lays body, neck, head and tail on the
 * crane itself, and each wing's two plates on a part that sways.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A flat paper crane for a camera that looks down on the crane.</summary>
internal sealed class FlatCrane(Material light, Material dark)
{
    private const float Thickness = 0.12f;
    private static readonly Vector2 Tip = new(0, 5), Foot = new(0, -5), Side = new(3.6f, 0);

    /// <summary>Draws a crane that beats its wings.</summary>
    public void Draw(SceneObject crane, double time, float beat, int beats)
    {
        // The plates are equally thick, so the heights alone decide what covers what: head, body,
        // neck and tail, then wings.
        Lay(crane, 0.05f, light, [Tip, Side, Foot, -Side]);
        foreach (var side in new[] { 1, -1 })
        {
            // The opposite signs turn the wings as mirror images.
            var wing = crane.Part("Wing", default).Sways(time, beat, beats, new(0, 0, side * 15));
            foreach (var (isLight, corners) in Wing)
                Lay(wing, 0, isLight ? light : dark, [.. corners.Take(1).Append(default).Concat(corners.Skip(1)).Select(corner => corner with { X = side * corner.X })]);
        }

        Lay(crane, 0.02f, dark, Neck);
        Lay(crane, 0.08f, light, Head);
        Lay(crane, 0.02f, dark, Tail);
    }

    /// <summary>
    /// These are right wings. `Draw` inserts the origin after the first corner and negates X for
    /// the left.
    /// </summary>
    private static (bool IsLight, Vector2[] Corners)[] Wing => [(true, [Side, Tip, new(11, -2)]), (false, [Foot, Side, new(11, -2)])];
    /// <summary>
    /// At y = 3.4 the body is 1.15 wide on each side, so it hides this 1.1 wide root.
    /// </summary>
    private static Vector2[] Neck => [new(-1.1f, 3.4f), new(1.1f, 3.4f), new(0.35f, 12), new(-0.35f, 12)];
    private static Vector2[] Head => [new(-0.45f, 11.2f), new(0.1f, 12.6f), new(3.2f, 9.6f)];
    private static Vector2[] Tail => [new(-1.2f, -3.4f), new(1.2f, -3.4f), new(0, -11)];

    private static void Lay(SceneObject part, float height, Material paper, Vector2[] corners) =>
        part.Solid("Plate " + Ink.Shape(corners), new(0, height, 0), new(1, Thickness, 1), paper);
}
