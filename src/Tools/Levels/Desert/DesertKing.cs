using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Ink;

namespace Segno.Tools;

/// <summary>Builds flat silhouettes of the king. His long beard is his only garment.</summary>
/// <param name="ink">The material of the eyes and the eyebrows.</param>
/// <param name="beard">The material of the beard.</param>
/// <param name="furrow">The material of the furrows in the beard.</param>
/// <param name="gold">The material of the crown.</param>
/// <param name="skin">The material of the face.</param>
/// <param name="tongue">The material of the tongue.</param>
/// <param name="layer">The distance between overlapping shapes in world units.</param>
internal sealed class DesertKing(Material ink, Material beard, Material furrow, Material gold, Material skin, Material tongue, float layer)
{
    private const float Thickness = 0.01f;

    // The head from the side.
    private static readonly string Face = Curves("-2.6,6.4 -2.75,4 -2.5,0.6 | 1.2,0 | 2.6,2 2.75,3.1 | 3.95,3.35 3.8,3.8 2.85,5.1 2.6,6.4");
    private static readonly string UpperFace = Curves("-2.6,6.4 -2.75,4 -2.4,1 | 0.2,1 | 2.5,2.2 2.75,3.1 | 3.95,3.35 3.8,3.8 2.85,5.1 2.6,6.4");
    private static readonly string Whiskers = Curves("-0.9,5.2 -1,3 -0.6,1.6 -1.4,1 -2.6,0.9 | -3,-1.6 -2.7,-4.6 | "
        + "-1.4,-3.6 | 0.2,-5.8 | 1.6,-4 | 3.6,-5.8 | 4.6,-3 4.3,0.8 3.1,2.8 | 1.7,2.9 0.7,2.5 0.1,3.4 0,5.2");

    private static readonly string[] Furrows = [.. Tuft.Between("-2.3,0.7 -2.6,-2 -2.1,-3.4", "3.1,2.1 4.1,0.4 3.8,-3.4", locks: 6, tips: 0).Furrows()];
    private static readonly string Tongue = Curves("1.5,2.4 3,2.3 | 3.5,1.2 3.5,-0.2 3.1,-1.1 2.4,-1.1 1.9,-0.2 1.6,1 1.5,2.4");

    private static readonly string Lid = Curves("0.4,4.5 1,3.9 2,3.9 2.6,4.5 | 2.6,4.1 2,3.4 1,3.4 0.4,4.1");

    // The crown is 5 units high.
    private const string CrownShape = "-2.9,0 -3.7,3.8 -1.9,2.3 -1.2,4.8 0,2.5 1.2,4.8 1.9,2.3 3.7,3.8 2.9,0";

    private const string Eye = "0.6,4 1.6,4.8 2.5,4.1 1.6,3.3";

    private const string FrontCrown = "-1.3,15.5 -2.1,18 -1,17.1 -0.75,18.7 0,17.2 0.75,18.7 1,17.1 2.1,18 1.3,15.5";

    private static readonly string Beard = Both("0,14.2 | 1.25,14.2 1.2,13 0.7,12.2 0,11.8");

    /// <summary>Builds the head of the king from the side. It looks to the right, and is 14 units high with its crown if `size` is 1.</summary>
    /// <param name="hasTongue">Whether his tongue hangs out.</param>
    public SceneObject Profile(float size, bool hasTongue = true, bool isAsleep = false)
    {
        var piece = new SceneObject("Head");
        Cut(piece, Face, size, 0, skin);
        Cut(piece, Whiskers, size, 1, beard);
        foreach (var line in Furrows) Cut(piece, line, size, 2, furrow);
        if (hasTongue) Cut(piece, Tongue, size, 3, tongue);
        AddLook(piece, size, isAsleep ? Lid : Eye);
        return piece;
    }

    /// <summary>Builds the head of the king from the side, without the jaw and the beard. It looks to the right.</summary>
    public SceneObject Skull(float size)
    {
        var piece = new SceneObject("Skull");
        Cut(piece, UpperFace, size, 0, skin);
        AddLook(piece, size, Eye);
        return piece;
    }

    /// <summary>Builds the head of the king from the front. Its chin is at the origin, and its crown is 5.6 units above it if `size` is 1.</summary>
    public SceneObject Front(float size, KingMood mood = KingMood.Proud)
    {
        var piece = new SceneObject("Head");
        var face = piece.Part("Face", new(0, -13.1f * size, 0));
        Cut(face, Beard, size, 2, beard);
        Cut(face, "-1.25,15.7 1.25,15.7 1.25,14 0.9,13.1 0.35,13.5 0,13.2 -0.35,13.5 -0.9,13.1 -1.25,14", size, 3, skin);
        Cut(face, Both("0,12.9 | 0.3,12.9 0.36,12.2 0.28,11.7 0,11.5"), size, 5, tongue);
        Cut(face, FrontCrown, size, 5, gold);
        Cut(face, "-0.14,15.2 0.14,15.2 0.3,14 -0.3,14", size, 4, ink);
        var brow = mood == KingMood.Sad ? "0.2,15.3 1.14,14.98 1.14,15.2 0.2,15.54" : "0.24,15.2 1.1,15.2 1.1,15.42 0.24,15.36";
        var eye = mood switch
        {
            KingMood.Happy => "0.3,14.4 0.62,14.7 0.94,14.4 0.94,14.62 0.62,14.96 0.3,14.62",
            KingMood.Calm => Curves("0.26,14.74 0.42,14.5 0.82,14.5 0.98,14.74 | 0.98,14.54 0.82,14.28 0.42,14.28 0.26,14.54"),
            _ => "0.34,14.66 0.7,15 1.06,14.66 0.7,14.32",
        };
        foreach (var side in Pages.Sides)
        {
            face.Board(brow, new(0, 0, -layer * 4), side * size, size, Thickness, ink);
            // Both eyes look to the right.
            face.Board(eye, new(0.12f * size, 0, -layer * 4), side * size, size, Thickness, ink);
        }

        return piece;
    }

    /// <summary>Builds the head of the king from behind. Its lower edge is at the origin, and its crown is 5.6 units above it if `size` is 1.</summary>
    public SceneObject Back(float size)
    {
        var piece = new SceneObject("Head");
        var hair = Tuft.Between("-1.3,2.6 -1.35,1.8 -1.6,1 -2.2,0", "1.3,2.6 1.35,1.8 1.6,1 2.2,0", locks: 7, tips: 0.3f);
        foreach (var side in Pages.Sides) piece.Board("1,1.5 1.7,1.6 1.9,2.1 1.7,2.5 1,2.4", default, side * size, size, Thickness, skin);
        Cut(piece, hair.Outline(), size, 1, beard);
        foreach (var line in hair.Furrows()) Cut(piece, line, size, 2, furrow);
        Cut(piece.Part("Crown", new(0, -13.1f * size, 0)), FrontCrown, size, 3, gold);
        return piece;
    }

    // Adds the eye, the eyebrow and the crown to a head from the side.
    private void AddLook(SceneObject head, float size, string eye)
    {
        Cut(head, eye, size, 1, ink);
        Cut(head, "0.4,5.2 2.7,5.3 2.7,5.9 0.4,5.8", size, 1, ink);
        Cut(head.Part("Crown", new(0, 6.2f * size, 0)), CrownShape, size, 2, gold);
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
        curves.Split(" | ").SelectMany(static curve => Outlines.Curve([.. Tuft.Read(curve)]));
}
