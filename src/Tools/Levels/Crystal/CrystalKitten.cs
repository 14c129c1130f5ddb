using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The golden kitten that walks about on the large cat. It is two units high.</summary>
internal static class CrystalKitten
{
    private static readonly Vector3[] Head = Twofold([.. Ink.Round(new(0, -0.46f, 0), new(0.4f, -0.36f, 0), new(0.58f, 0, 0), new(0.54f, 0.24f, 0)),
        new(0.54f, 0.74f, 0), new(0.22f, 0.42f, 0), new(0, 0.42f, 0)]);

    // The strokes of a kitten that sits and looks at the viewer, and of one that walks to the right. The z values are their widths.
    private static readonly Vector3[][] Sitting =
    [
        Ink.Round(new(0, 0.36f, 1.12f), new(0, 0.7f, 0.9f), new(0, 1.1f, 0.6f)),
        Ink.Round(new(0.3f, 0.16f, 0.26f), new(0.9f, 0.12f, 0.26f), new(1.26f, 0.4f, 0.26f), new(1.2f, 0.86f, 0.24f)),
    ];

    private static readonly Vector3[][] Walking =
    [
        Ink.Round(new(-0.8f, 0.82f, 0.6f), new(-0.2f, 0.9f, 0.56f), new(0.5f, 0.86f, 0.62f)),
        Ink.Round(new(-0.9f, 0.8f, 0.4f), new(-1.16f, 0.12f, 0.24f)),
        Ink.Round(new(-0.7f, 0.7f, 0.4f), new(-0.5f, 0.12f, 0.24f)),
        Ink.Round(new(0.5f, 0.7f, 0.4f), new(0.26f, 0.12f, 0.24f)),
        Ink.Round(new(0.6f, 0.7f, 0.4f), new(0.96f, 0.14f, 0.24f)),
        Ink.Round(new(-0.96f, 0.96f, 0.26f), new(-1.46f, 1.2f, 0.26f), new(-1.5f, 1.66f, 0.26f), new(-1.2f, 1.96f, 0.24f)),
    ];

    /// <summary>The outlines of a kitten that sits. Together, they are one shape.</summary>
    public static IReadOnlyList<string> Seated { get; } = Outline(Sitting, new(0, 1.5f));

    /// <summary>Draws a kitten that sits and looks at the viewer. From behind, it has no face.</summary>
    public static void DrawSittingKitten(this SceneObject part, int layer, Material fur, Material? eyes) =>
        part.DrawKitten(layer, fur, eyes, Sitting, new(0, 1.5f));

    /// <summary>Draws a kitten that walks to the right.</summary>
    public static void DrawWalkingKitten(this SceneObject part, int layer, Material fur, Material eyes) =>
        part.DrawKitten(layer, fur, eyes, Walking, new(0.96f, 1.34f));

    private static void DrawKitten(this SceneObject part, int layer, Material fur, Material? eyes, Vector3[][] strokes, Vector2 neck)
    {
        part.DrawAll(layer, fur, Outline(strokes, neck));
        if (eyes != null) part.DrawAll(layer + 1, eyes, Pages.Sides.Select(side => Oval(neck.X + 0.24f * side, neck.Y, 0.17f, 0.28f)));
    }

    // Returns strokes with round ends, and the head.
    private static string[] Outline(Vector3[][] strokes, Vector2 neck) =>
    [
        .. strokes.Select(static stroke => Ink.Stroke(stroke)),
        .. strokes.SelectMany(static stroke => new[] { stroke[0], stroke[^1] }).Select(static end => Oval(end.X, end.Y, end.Z, end.Z)),
        Ink.Shape(Head.Select(corner => neck + new Vector2(corner.X, corner.Y))),
    ];
}
