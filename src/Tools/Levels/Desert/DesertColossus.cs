using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A king so tall that the path leads between his feet.</summary>
internal static class DesertColossus
{
    /// <summary>Distance from the middle of the colossus to each foot.</summary>
    public const float Stride = 11.2f;

    private const string Leg = "Hull 0,0.4 1.3,1.4 0,3 1.9,2 0,6 1.7,1.8 0,10.4 2.3,2.3 0,13.8 2.7,2.4";
    private const string Foot = "Hull 1.8,1 1.3,0.9 0,1.1 1.8,1.1 -2.4,0.8 2.1,0.7 -3.6,0.6 1.8,0.5";
    private const string Kilt = "Hull 0,10.7 4.9,2.6 0,12.2 4.2,2.4 0,13.4 3.4,1.9";

    /// <param name="wakes">Time in seconds at which he opens his eyes.</param>
    /// <param name="passed">Time in seconds at which he has moved out of the picture.</param>
    public static SceneObject Build(double wakes, double passed, DesertKingLook look)
    {
        const float tall = 21.5f, legsAside = 33;
        const float seconds = 0.7f;
        var piece = new SceneObject("Colossus");
        foreach (var side in new[] { -1, 1 })
        {
            // The legs move far aside. Otherwise they would cover the path or the sides of a wide window.
            var leg = piece.Part("Leg", default).Leaves(passed - seconds, new(44 * side, 0, 0), seconds).Part("Foot", new(Stride * side, 0, 0));
            leg.Add<StaticObjectsContainer>();
            leg.Solid(Foot, default, Vector3.One, look.Stone);
            for (var toe = 0; toe < 4; toe++) leg.Solid("Sphere 8", new(0.95f * (toe - 1.5f), 0.6f, -4.2f + 0.16f * toe), new(1, 0.9f, 1.4f), look.Stone);
            var shin = leg.Part("Shin", default, new(0, 0, legsAside * side));
            shin.Solid(Leg, default, Vector3.One, look.Stone);
            foreach (var (height, width) in new[] { (2.2f, 4.1f), (6.4f, 4) }) shin.Solid("Cylinder 14", new(0, height, 0), new(width, 0.8f, width), look.Trim);
        }

        // The trunk rises out of view. Otherwise it would hang above the camera.
        var trunk = piece.Part("Goes", default).Leaves(passed - seconds, new(0, 40, 0), 0.8f);
        trunk.Solid(Kilt, default, Vector3.One, look.Stone);
        trunk.Solid("Cylinder 20", new(0, 12.6f, 0), new(8.9f, 0.9f, 5.2f), look.Trim);
        // He is stout, so that narrow windows show his face.
        var stout = trunk.Part("Stout", new(0, 5.4f, 0));
        stout.Transform.LocalScale = new(1.24f, 1, 1.1f);
        stout.Take(new DesertKing(look, tall, nod: -14, blinks: [wakes + 1.4, wakes + 3.2], wakes: wakes, hasLegs: true).Lifts(wakes + 2, 14).Piece);
        return piece;
    }
}
