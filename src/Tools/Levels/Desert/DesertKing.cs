using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Ink;

namespace Segno.Tools;

/// <summary>Builds flat silhouettes of the giant king, and of parts of his body.</summary>
/// <param name="robe">The material of the body and of shadows.</param>
/// <param name="gold">The material of the crown and the jewels.</param>
/// <param name="skin">The material of the face and the fingers.</param>
/// <param name="layer">The distance between overlapping shapes in world units; 0 if all of them have one colour.</param>
internal sealed partial class DesertKing(Material robe, Material gold, Material skin, float layer = 0.12f)
{
    private const float Thickness = 0.01f;

    // The head from the side.
    private static readonly string Face = Curves("-2.6,6.4 -2.75,4 -2.3,1.6 -1.9,-3 | 1.4,-3 1.2,0 | 2.6,2 2.75,3.1 | 3.95,3.35 3.8,3.8 2.85,5.1 2.6,6.4");
    private static readonly string Whiskers = Curves("-0.9,5.2 -1,3 -0.2,0.4 1.6,-2.6 4.6,-5 | 4.9,-2 4.3,0.8 3.1,2.8 | 1.7,2.9 0.7,2.5 0.1,3.4 0,5.2");
    private static readonly string Lashes = Curves("1.1,4.5 1.7,4.15 2.4,4.4 | 2.4,4.2 1.7,3.85 1.1,4.25");

    private static readonly string Finger = Curves("-0.48,-0.9 -0.5,1.2 -0.44,3.4 -0.3,4.3 0,4.6 0.3,4.3 0.44,3.4 0.5,1.2 0.48,-0.9");

    private static readonly string Sole = Curves("0,-6 1.5,-5.6 2.1,-4 1.7,-1.6 1.75,0.6 2.7,3 2.6,4.6 1.2,5.5 -0.8,5.9 -2.4,5.2 -2.9,3.2 -2.2,0.8 "
        + "-1.3,-1.6 -1.7,-4 -1.3,-5.5 0,-6");

    private static readonly string Beard = Both("0,14.2 | 1.25,14.2 1.2,12.4 0.6,10.4 0,8.6");

    /// <summary>Builds the head of the king from the side. It looks to the right, and is 14 units high with its crown if `size` is 1.</summary>
    public SceneObject Profile(float size, Material beard, bool isAwake)
    {
        var piece = new SceneObject("Head");
        AddProfile(piece, size, beard, isAwake);
        return piece;
    }

    /// <summary>Builds the head of the king from the front. Its chin is at the origin, and its crown is 5.6 units above it if `size` is 1.</summary>
    /// <param name="wakes">Time in seconds at which the eyes open.</param>
    public SceneObject Front(float size, double wakes)
    {
        var piece = new SceneObject("Head");
        AddFace(piece.Part("Face", new(0, -13.1f * size, 0)), size, wakes);
        return piece;
    }

    /// <summary>Builds the print of a bare foot, about 15 units long if `size` is 1.</summary>
    public SceneObject Print(float size, bool isLeft)
    {
        var (piece, side) = (new SceneObject("Footprint"), isLeft ? -1 : 1);
        piece.Board(Sole, default, side * size, size, Thickness, robe);
        foreach (var (x, y, width, height) in new[]
            { (-1.95f, 7.1f, 0.95f, 1.2f), (-0.35f, 7.55f, 0.6f, 0.85f), (0.85f, 7.2f, 0.52f, 0.75f), (1.85f, 6.6f, 0.47f, 0.66f),
                (2.7f, 5.75f, 0.42f, 0.58f) })
            piece.Solid("Cylinder 32", new Vector3(side * x, y, 0) * size, new(2 * width * size, Thickness, 2 * height * size), robe, new(-90, 0, 0));
        return piece;
    }

    // Adds the face of a king who faces the player. The eyes open at the time `wakes`.
    private void AddFace(SceneObject piece, float size, double wakes, bool isCrowned = true)
    {
        Cut(piece, Beard, size, 2, robe);
        Cut(piece, "-1.25,15.7 1.25,15.7 1.25,14 0.9,13.1 0.35,13.5 0,13.2 -0.35,13.5 -0.9,13.1 -1.25,14", size, 3, skin);
        if (isCrowned) Cut(piece, "-1.3,15.9 -2.1,18 -1,17.1 -0.75,18.7 0,17.2 0.75,18.7 1,17.1 2.1,18 1.3,15.9", size, 3, gold);
        else Cut(piece, Curves("-1.25,15.6 -1.1,16.5 0,17 1.1,16.5 1.25,15.6"), size, 3, skin);
        Cut(piece, "-0.14,15.2 0.14,15.2 0.3,14 -0.3,14", size, 4, robe);
        foreach (var side in new[] { -1, 1 })
        {
            Mirrored(piece, "0.2,15.25 1,15.05 1,14.9 0.2,15.05");
            var lid = piece.Part("Lid", new(0, 14.8f * size, 0)).Pops(wakes, 0.3f);
            Mirrored(lid.Part("Eye", new(0, -14.8f * size, 0)), "0.35,14.7 0.7,14.9 1,14.65 0.7,14.5");

            void Mirrored(SceneObject part, string outline) => part.Board(outline, new(0, 0, -layer * 4), side * size, size, Thickness, robe);
        }
    }

    // Adds an outline to a part. `height` is the number of the layer: shapes with higher numbers lie in front.
    private void Cut(SceneObject part, string outline, float size, int height, Material paint, Vector3 place = default) =>
        part.Board(outline, place * size - new Vector3(0, 0, layer * height), size, size, Thickness, paint);

    /// <summary>Returns an outline of smooth curves "x,y x,y ...". Straight lines connect the curves, between which there is a "|".</summary>
    public static string Curves(string curves) => Shape([.. Trace(curves)]);

    /// <summary>Returns the outline that consists of the right half `curves` and its mirror image.</summary>
    public static string Both(string curves) =>
        Shape([.. Trace(curves), .. Trace(curves).Reverse().Where(static place => place.X != 0).Select(static place => place with { X = -place.X })]);

    private static IEnumerable<Vector3> Trace(string curves) =>
        curves.Split(" | ").SelectMany(static curve => Round([.. Read(curve)]));

    /// <summary>Returns the points "x,y x,y ...".</summary>
    public static IEnumerable<Vector3> Read(string curve) => curve.Split(' ').Select(ReadPlace);

    private static Vector3 ReadPlace(string place)
    {
        var numbers = Array.ConvertAll(place.Split(','), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[1], 0);
    }
}
