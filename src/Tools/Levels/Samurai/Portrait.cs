using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The head and the shoulders of the swordsman, who looks to the left. The rim of his hat lies at the origin, and the hat looks like a mountain.</summary>
internal static class Portrait
{
    private const float Sheet = 0.01f, Layer = 0.04f;

    /// <summary>Outline of the hat, and of a mountain. It is about 12 units wide.</summary>
    public static readonly string Hat = Ink.Shape([.. Curve((-6.2f, -0.1f), (-3.6f, 1), (-1.7f, 2.7f), (-0.4f, 4.1f)), .. Curve((0.3f, 4.15f), (1.7f, 2.8f), (3.7f, 1), (6.4f, -0.1f)),
        .. Curve((3.4f, -0.42f), (0, -0.55f), (-3.2f, -0.42f))]);

    /// <param name="shakes">Time in seconds at which the snow slides off the hat.</param>
    public static SceneObject Build(double shakes, SamuraiPaints paints)
    {
        var piece = new SceneObject("Portrait");
        Add(piece, 4, paints.Edge, [.. Curve((-5, -9), (-4.2f, -4.6f), (-2.4f, -3.3f), (-0.4f, -2.75f)), .. Curve((0.6f, -2.3f), (2.4f, -2), (4.6f, -2.8f), (6.4f, -4.8f), (7, -9))]);
        // Hair, face and the shadow of the hat.
        Add(piece, 1, paints.Edge, [.. Curve((0.2f, 0), (0.3f, -1.6f), (0.9f, -3.4f)), .. Curve((2.2f, -3.5f), (2.6f, -2), (2.4f, 0))]);
        Add(piece, 2, paints.Steel, [.. Curve((-1.5f, 0), (-1.62f, -0.6f), (-2.06f, -1.3f)), .. Curve((-2, -1.42f), (-1.64f, -1.5f), (-1.78f, -1.72f)), new(-1.52f, -1.86f, 0),
            .. Curve((-1.72f, -2.02f), (-1.5f, -2.3f), (-1.6f, -2.66f), (-1.2f, -3)), .. Curve((-0.3f, -2.9f), (0, -3.4f), (-0.1f, -4.3f)), new(1.2f, -4.2f, 0), new(1, -1.6f, 0), new(1, 0, 0)]);
        Add(piece, 3, paints.Edge, new(-1.5f, 0, 0), new(-1.66f, -0.66f, 0), new(-1.84f, -0.94f, 0), new(1.2f, -1.7f, 0), new(1.2f, 0, 0));
        // A stalk of grass between the lips.
        piece.Board(Ink.Stroke(Ink.Round(new(-1.54f, -1.86f, 0.07f), new(-2.6f, -2, 0.07f), new(-3.8f, -1.7f, 0.05f))), new(0, 0, -4 * Layer), 1, 1, Sheet, paints.Edge);
        // The white collar.
        piece.Board(Ink.Stroke(Ink.Round(new(-0.5f, -2.7f, 0.05f), new(0.2f, -3.4f, 0.16f), new(0.7f, -5, 0.2f))), new(0, 0, -5 * Layer), 1, 1, Sheet, paints.Steel);
        piece.Board(Hat, new(0, 0, -6 * Layer), 1, 1, Sheet, paints.Edge);
        Add(piece.Part("Snow", default).Leaves(shakes, new(-5, -5.4f, 0), 0.5f), 7, paints.Steel, [.. Curve((-1.66f, 2.76f), (-0.4f, 4.12f)), .. Curve((0.3f, 4.17f), (1.7f, 2.82f)),
            new(1.2f, 2.5f, 0), new(0.9f, 2.86f, 0), new(0.42f, 2.1f, 0), new(0, 2.8f, 0), new(-0.5f, 2.3f, 0), new(-0.84f, 2.9f, 0), new(-1.3f, 2.4f, 0)]);
        return piece;
    }

    private static void Add(SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> corners) =>
        part.Board(Ink.Shape(corners), new(0, 0, -Layer * layer), 1, 1, Sheet, paint);

    private static Vector3[] Curve(params ReadOnlySpan<(float X, float Y)> places)
    {
        var points = new Vector3[places.Length];
        for (var i = 0; i < places.Length; i++) points[i] = new(places[i].X, places[i].Y, 0);
        return Ink.Round(points);
    }
}
