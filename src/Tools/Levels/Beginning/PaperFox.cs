using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A fox folded from paper that runs to the right, or to the left if `isRight` is false. Its feet touch the ground at the height of the piece's
/// origin.
/// </summary>
internal sealed class PaperFox(BeginningColors colors, float beat, bool isRight)
{
    private const float Thickness = 0.06f;
    private readonly int side = isRight ? 1 : -1;

    /// <summary>Builds a fox that takes off at `time` and then with every second beat.</summary>
    /// <param name="size">Roughly a third of the length of the fox, in world units.</param>
    public SceneObject Build(double time, int leaps, float size)
    {
        var beats = 2 * leaps;
        var piece = new SceneObject("Fox");
        var fox = piece.Part("Leaps", new(0, 0.14f * size, 0)).Floats(time, beat, beats, new(0, 0.36f * size, 0), Ease.OutSine);
        Leg(new(0.4f, 0.46f), 0.3f, -52, colors.DarkRed, "-0.1,0.04 0.12,-0.04 0.58,-0.26 0.6,-0.33 0.5,-0.33 -0.04,-0.16");
        Leg(new(-0.4f, 0.5f), 0.3f, 52, colors.DarkRed, "-0.1,0.05 0.1,-0.1 -0.32,-0.28 -0.66,-0.44 -0.7,-0.36 -0.42,-0.16");

        var tail = Turning("Tail", new(-0.56f, 0.6f), 0.15f, new(0, 0, -11));
        Sheet(tail, 0, colors.Coral, "0.02,0.06 -0.3,0.32 -0.74,0.44 -0.8,0.18 -0.48,0 -0.04,-0.1");
        Sheet(tail, -0.06f, colors.Shade, "0.02,0.06 -0.3,0.32 -0.74,0.44 -0.77,0.3");
        Sheet(tail, -0.06f, colors.Flame, "-0.74,0.44 -1.24,0.36 -0.8,0.18");

        Sheet(fox, 0, colors.Shade, "-0.66,0.6 -0.42,0.84 0.02,0.8 -0.1,0.42 -0.46,0.4");
        Sheet(fox, 0, colors.Amber, "0.02,0.8 0.5,0.92 0.5,0.56 0.3,0.36 -0.1,0.42");
        Sheet(fox, -0.06f, colors.Flame, "0.5,0.92 0.62,0.7 0.3,0.36 0.36,0.66");
        Leg(new(0.2f, 0.46f), -0.15f, -52, colors.Coral, "-0.1,0.04 0.14,-0.04 0.6,-0.36 0.6,-0.44 0.5,-0.44 -0.06,-0.18");
        Leg(new(-0.44f, 0.56f), -0.15f, 52, colors.Coral, "-0.18,0.06 0.14,0.04 0.02,-0.22 -0.34,-0.42 -0.6,-0.62 -0.66,-0.54 -0.4,-0.3");

        var head = Turning("Head", new(0.5f, 0.86f), -0.25f, new(0, 0, 6));
        Sheet(head, 0.06f, colors.Coral, "-0.06,0.12 -0.14,0.54 0.14,0.34");
        Sheet(head, 0, colors.Amber, "-0.08,0 0,0.28 0.34,0.3 0.74,-0.04 0.3,-0.12");
        Sheet(head, -0.06f, colors.Shade, "0.08,0.26 0.1,0.64 0.34,0.3");
        Sheet(head, -0.06f, colors.Flame, "-0.08,0 0.3,0.09 0.74,-0.04 0.3,-0.18");
        Sheet(head, -0.12f, colors.DarkRed, "0.62,0.05 0.76,-0.04 0.6,-0.04");
        Sheet(head, -0.12f, colors.DarkRed, "0.28,0.18 0.4,0.14 0.3,0.12");
        return piece;

        // Adds a part that swings to and fro with the leaps.
        SceneObject Turning(string name, Vector2 place, float depth, Vector3 by) =>
            fox.Part(name, At(place, depth)).Sways(time, beat, beats, side * by);

        // Adds a leg. In the air the leg is stretched; on the ground it is below the body. `gather` is the angle between these two positions, in degrees.
        void Leg(Vector2 hip, float depth, float gather, Material paper, string outline)
        {
            var leg = fox.Part("Leg", At(hip, depth), new(0, 0, side * gather / 2));
            Sheet(leg.Sways(time, beat, beats, new(0, 0, -side * gather / 2)), 0, paper, outline);
        }

        void Sheet(SceneObject part, float depth, Material paper, string outline) =>
            part.Board(outline, new(0, 0, depth * size), side * size, size, Thickness, paper);

        Vector3 At(Vector2 place, float depth) => new Vector3(side * place.X, place.Y, depth) * size;
    }
}
