using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds white gloves. The origin is at the wrist, and the fingers point away from the body. Their parts are joined by a
/// <see cref="StaticObjectsContainer"/> above them.
/// </summary>
internal sealed record Glove(Material Linen)
{
    // The ellipses of a finger one unit thick, which points to +z.
    private const string Finger = "Hull 0,0 0.44,0.42 2.1,-0.04 0.3,0.28";

    /// <param name="side">-1 for the hand on the left side of the picture, 1 for the one on the right.</param>
    /// <param name="spread">The angle between neighbouring fingers in degrees.</param>
    public SceneObject Build(int side, float spread)
    {
        float[] lengths = [0.86f, 1.04f, 1.08f, 0.94f];
        var piece = new SceneObject("Glove");
        piece.Solid("Sphere 12", new(side * 1.75f, 0, 0), new(2.3f, 2.3f, 1.3f), Linen);
        foreach (var (i, length) in lengths.Index()) AddFinger(piece, side, new(2.3f, (i - 1.5f) * 0.52f), (i - 1.5f) * spread, 0.74f, length);
        AddFinger(piece, side, new(1.2f, 0.7f), 52 + spread, 0.8f, 0.82f);
        return piece;
    }

    /// <summary>Builds the outline of an open hand, for a shadow.</summary>
    public SceneObject BuildFlat(int side)
    {
        const string hand = "0,-0.7 1.2,-1.1 2.6,-1.1 4.1,-1.9 4.3,-1.5 2.9,-0.6 4.7,-0.6 4.7,-0.2 2.9,-0.05 4.7,0.3 4.6,0.7 2.8,0.45 4,1.4 3.8,1.7 2.3,0.9 "
            + "1.7,1 1.9,2.2 1.4,2.3 0.8,0.9 0,0.7";
        var piece = new SceneObject("Glove");
        piece.Face(hand, default, side, 1, Linen);
        return piece;
    }

    private void AddFinger(SceneObject piece, int side, Vector2 place, float angle, float thickness, float length) =>
        piece.Part("Finger", new(side * place.X, place.Y, 0), new(0, 0, side * angle))
            .Solid(Finger, default, new(thickness, thickness, length), Linen, new(0, side * 90, 0));
}
