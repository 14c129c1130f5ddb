using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Firs out of felt, folded in the middle and sewn along the edge. They are open at the back.</summary>
internal sealed record FeltFir(Material Felt, Material Thread, Material Trunk)
{
    // Angle in degrees by which each half is folded back.
    private const float Fold = 38;

    // The right half of a fir that is one unit high, from the top to the bottom.
    private static readonly Vector2[] Half =
    [
        new(0, 1), new(0.2f, 0.7f), new(0.1f, 0.7f), new(0.29f, 0.42f), new(0.15f, 0.42f), new(0.38f, 0.12f), new(0, 0.12f),
    ];

    public SceneObject Build(int number, float height)
    {
        const float thick = 0.03f, inside = 0.035f, step = 0.1f;
        var piece = new SceneObject("Felt fir");
        piece.Solid("Prism 5", new(0, height * 0.08f, 0.04f * height), new(height * 0.09f, height * 0.16f, height * 0.09f), Trunk);
        var fir = piece.Part("Turn", default, new(0, 16 * Any(number, 1) - 8, 0)).Scaled(height);
        foreach (var side in Pages.Sides)
        {
            Vector2[] shape = [.. Half.Select(corner => corner with { X = side * corner.X })];
            var half = fir.Part("Half", default, new(0, -side * Fold, 0));
            half.Board(Ink.Shape(shape), default, 1, 1, thick, Felt);
            Vector3[] hem = [.. Outlines.Widened(shape, -inside)[..^1].Select(static corner => new Vector3(corner, -thick / 2))];
            half.Sew(Sewing.Running(step, hem), 0.012f, Thread);
        }

        return piece;
    }
}
