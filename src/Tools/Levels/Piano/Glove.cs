using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds white gloves. The origin is at the wrist, and the fingers point away from the body.</summary>
internal sealed record Glove(Material Linen)
{
    // The ellipses of a finger one unit thick, which points to +z.
    private const string Finger = "Hull 0,0 0.42,0.4 0.9,0.08 0.4,0.38 1.7,0 0.36,0.34 2.1,-0.08 0.24,0.22";

    /// <param name="side">-1 for the hand on the left side of the picture, 1 for the one on the right.</param>
    /// <param name="spread">The angle between neighbouring fingers in degrees.</param>
    public SceneObject Build(int side, float spread)
    {
        float[] lengths = [0.86f, 1.04f, 1.08f, 0.94f];
        var piece = new SceneObject("Glove");
        piece.Add<StaticObjectsContainer>();
        piece.Solid("Sphere 16", new(side * 1.75f, 0, 0), new(2.3f, 2.3f, 1.3f), Linen);
        foreach (var (i, length) in lengths.Index()) AddFinger(piece, side, new(2.3f, (i - 1.5f) * 0.52f), (i - 1.5f) * spread, 0.74f, length);
        AddFinger(piece, side, new(1.2f, 0.7f), 52 + spread, 0.8f, 0.82f);
        return piece;
    }

    private void AddFinger(SceneObject piece, int side, Vector2 place, float angle, float thickness, float length) =>
        piece.Part("Finger", new(side * place.X, place.Y, 0), new(0, 0, side * angle))
            .Solid(Finger, default, new(thickness, thickness, length), Linen, new(0, side * 90, 0));
}
