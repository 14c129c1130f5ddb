using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Ink;

namespace Segno.Tools;

/// <summary>Builds flat silhouettes of the king. His long beard is his only garment.</summary>
/// <param name="ink">The material of the eyes and the eyebrows.</param>
/// <param name="beard">The material of the beard.</param>
/// <param name="strand">The material of the lines in the beard.</param>
/// <param name="gold">The material of the crown and the jewels.</param>
/// <param name="skin">The material of the face and the legs.</param>
/// <param name="layer">The distance between overlapping shapes in world units.</param>
internal sealed partial class DesertKing(Material ink, Material beard, Material strand, Material gold, Material skin, float layer)
{
    private const float Thickness = 0.01f;

    // The head from the side.
    private static readonly string Face = Curves("-2.6,6.4 -2.75,4 -2.5,0.6 | 1.2,0 | 2.6,2 2.75,3.1 | 3.95,3.35 3.8,3.8 2.85,5.1 2.6,6.4");
    private static readonly string Whiskers = Curves("-0.9,5.2 -1,3 -0.6,1.6 -1.4,1 -2.6,0.9 | -3,-1.6 -2.7,-4.6 | "
        + "-1.4,-3.6 | 0.2,-5.8 | 1.6,-4 | 3.6,-5.8 | 4.6,-3 4.3,0.8 3.1,2.8 | 1.7,2.9 0.7,2.5 0.1,3.4 0,5.2");

    /// <summary>The outline of the crown, which is 5 units high.</summary>
    public const string CrownShape = "-2.9,0 -3.7,3.8 -1.9,2.3 -1.2,4.8 0,2.5 1.2,4.8 1.9,2.3 3.7,3.8 2.9,0";

    private static readonly string Beard = Both("0,14.2 | 1.25,14.2 1.2,13 0.7,12.2 0,11.8");

    /// <summary>Builds the head of the king from the side. It looks to the right, and is 14 units high with its crown if `size` is 1.</summary>
    public SceneObject Profile(float size)
    {
        var piece = new SceneObject("Head");
        Cut(piece, Face, size, 0, skin);
        Cut(piece, Whiskers, size, 1, beard);
        Cut(piece, "0.6,4 1.6,4.8 2.5,4.1 1.6,3.3", size, 1, ink);
        Cut(piece, "0.4,5.2 2.7,5.3 2.7,5.9 0.4,5.8", size, 1, ink);
        Cut(piece.Part("Crown", new(0, 6.2f * size, 0)), CrownShape, size, 2, gold);
        return piece;
    }

    /// <summary>Builds the crown and the eyes of the king in the dark. The crown is 5 units high if `size` is 1.</summary>
    public SceneObject Crown(float size)
    {
        var piece = new SceneObject("Crown");
        Cut(piece, CrownShape, size, 0, gold);
        foreach (var side in Pages.Sides) Cut(piece.Part("Eye", new(1.4f * side * size, -1.6f * size, 0)), "-0.9,0 0,0.7 0.9,0 0,-0.7", size, 0, skin);
        return piece;
    }

    /// <summary>Builds the head of the king from the front. Its chin is at the origin, and its crown is 5.6 units above it if `size` is 1.</summary>
    /// <param name="slips">The time in seconds at which the crown slips over the eyes.</param>
    /// <param name="glances">Times in seconds at which the eyes look to the other side. They look to the left at first.</param>
    public SceneObject Front(float size, double? slips = null, params ReadOnlySpan<double> glances)
    {
        var piece = new SceneObject("Head");
        var face = piece.Part("Face", new(0, -13.1f * size, 0));
        Cut(face, Beard, size, 2, beard);
        Cut(face, "-1.25,15.7 1.25,15.7 1.25,14 0.9,13.1 0.35,13.5 0,13.2 -0.35,13.5 -0.9,13.1 -1.25,14", size, 3, skin);
        var crown = slips is { } time ? face.Part("Crown", default).Steps(new(0, -1.3f * size, 0), time) : face;
        Cut(crown, "-1.3,15.5 -2.1,18 -1,17.1 -0.75,18.7 0,17.2 0.75,18.7 1,17.1 2.1,18 1.3,15.5", size, 5, gold);
        Cut(face, "-0.14,15.2 0.14,15.2 0.3,14 -0.3,14", size, 4, ink);
        var eyes = face.Part("Eyes", new(-0.12f * size, 0, 0));
        foreach (var (i, glance) in glances.ToArray().Index()) eyes = eyes.Steps(new((i % 2 == 0 ? 0.24f : -0.24f) * size, 0, 0), glance);
        foreach (var side in Pages.Sides)
        {
            face.Board("0.24,15.2 1.1,15.2 1.1,15.42 0.24,15.36", new(0, 0, -layer * 4), side * size, size, Thickness, ink);
            eyes.Board("0.34,14.66 0.7,15 1.06,14.66 0.7,14.32", new(0, 0, -layer * 4), side * size, size, Thickness, ink);
        }

        return piece;
    }

    // Adds an outline to a part. `height` is the number of the layer: shapes with higher numbers lie in front.
    private void Cut(SceneObject part, string outline, float size, int height, Material paint) =>
        part.Board(outline, new(0, 0, -layer * height), size, size, Thickness, paint);

    /// <summary>Returns an outline of smooth curves "x,y x,y ...". Straight lines connect the curves, between which there is a "|".</summary>
    public static string Curves(string curves) => Outlines.Thin(Shape([.. Trace(curves)]));

    /// <summary>Returns the outline that consists of the right half `curves` and its mirror image.</summary>
    public static string Both(string curves)
    {
        Vector3[] right = [.. Trace(curves)];
        return Outlines.Thin(Shape([.. right, .. right.Reverse().Where(static place => place.X != 0).Select(static place => place with { X = -place.X })]));
    }

    private static IEnumerable<Vector3> Trace(string curves) =>
        curves.Split(" | ").SelectMany(static curve => Outlines.Curve([.. Read(curve)]));

    /// <summary>Returns the points "x,y x,y ...".</summary>
    public static IEnumerable<Vector3> Read(string curve) => curve.Split(' ').Select(ReadPlace);

    private static Vector3 ReadPlace(string place)
    {
        var numbers = Array.ConvertAll(place.Split(','), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[1], 0);
    }
}
