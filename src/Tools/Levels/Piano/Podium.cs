using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the round stage at the finish. Keys run around its rim. Its origin is in the middle, at the height of the path.</summary>
internal sealed class Podium(PianoPaint paint)
{
    private const float Radius = 10.5f;

    /// <param name="caught">The time in seconds at which the conductor's hands catch the stage from both sides.</param>
    public SceneObject Build(double caught)
    {
        const int keys = 42;
        const float depth = 0.66f, length = 4.2f;
        var piece = new SceneObject("Podium");
        var rim = piece.Part("Rim", default);
        rim.Add<StaticObjectsContainer>();
        rim.Solid("Cylinder 48", new(0, -depth - 0.5f, 0), new(2 * Radius, 1, 2 * Radius), paint.White);
        rim.Solid("Cylinder 48", new(0, -depth - 1.2f, 0), new(2 * Radius + 0.8f, 1.2f, 2 * Radius + 0.8f), paint.Brass);
        rim.Solid("Turned 0,-5 1.5,-5 3,-3.2 8,-1.8 11,0 0,0", new(0, -depth - 1.6f, 0), Vector3.One, paint.Wood);
        rim.Solid("Cylinder 48", new(0, -depth + 0.02f, 0), new(2 * (Radius - length), 0.1f, 2 * (Radius - length)), paint.Felt);
        for (var key = 0; key < keys; key++)
        {
            var angle = 360f * key / keys;
            var spoke = rim.Part("Key", default, new(0, angle, 0));
            spoke.Solid("Cube", new(0, -depth + 0.02f, Radius - length / 2), new(0.14f, 0.06f, length), paint.Black);
            if (key % 7 is not (2 or 6))
                spoke.Part("Between", default, new(0, 180f / keys + 360f / keys / 2, 0)).Solid("Cube", new(0, -depth + 0.15f, Radius - 3), new(1, 0.5f, 2.4f), paint.Black);
        }

        piece.Glow(new(0, 0.1f, 0), 20, paint.Spot, tilt: 90);
        foreach (var side in new[] { -1, 1 }) AddHand(piece, side, caught);
        return piece;
    }

    // Adds a hand, whose arm reaches into the picture from the side.
    private void AddHand(SceneObject piece, int side, double caught)
    {
        const float size = 2.1f, seconds = 0.4f;
        const string sleeve = "Hull 0,0 2.1,2.1 8,0.6 2.4,2.4 26,3 3,3 60,9 3.6,3.6";
        var arm = piece.Part("Arm", new(side * (Radius + 4.4f), 0.5f, -1), new(0, side * 8, 0)).Comes(caught - seconds, new(side * 70, 8, 0), seconds, Ease.OutCubic);
        arm.Add<StaticObjectsContainer>();
        arm.Solid(sleeve, new(side * 1.6f, 0, 0), Vector3.One, paint.Conductor.Coat, new(0, side * 90, 0));
        arm.Solid("Cylinder 24", new(side * 0.6f, 0, 0), new(4.6f, 2.2f, 4.6f), paint.Conductor.Linen, new(0, 0, 90));
        var hand = arm.Part("Hand", default, new(72, 0, 0));
        hand.Transform.LocalScale = new(size);
        hand.Take(new Glove(paint.Conductor.Linen).Build(-side, spread: 5));
    }
}
