using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A striped ball as high as a house.</summary>
internal static class BeachBall
{
    public static SceneObject Build(float size, Material cloth, Material stripe, Material other)
    {
        var piece = new SceneObject("Ball");
        piece.Solid("Sphere 20", default, new(size), cloth);
        // Each ellipsoid sticks out of the ball in a ring, which looks like a stripe.
        for (var i = 0; i < 3; i++)
            piece.Solid("Sphere 20", default, new(size * 0.56f, size * 1.01f, size * 1.04f), i == 1 ? other : stripe, new(0, 60 * i, 0));
        piece.Solid("Sphere 10", default, new(size * 0.3f, size * 1.05f, size * 0.3f), cloth);
        return piece;
    }
}
