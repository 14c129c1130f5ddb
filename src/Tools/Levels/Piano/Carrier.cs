using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds an arm that reaches up out of the piano and carries a piece of the path on its flat hand, like a waiter. The origin is in the middle of the path.
/// </summary>
internal sealed record Carrier(Conductor Conductor)
{
    private const float Size = 1.6f;

    /// <param name="side">The side to which the fingers point: 1 is right, -1 is left.</param>
    /// <param name="length">The length of the sleeve in world units.</param>
    public SceneObject Build(int side, float length)
    {
        const string sleeve = "Turned 0,-1 2.2,-1 1.9,-0.4 1.65,0 0,0";
        var piece = new SceneObject("Carrier");
        piece.Add<StaticObjectsContainer>();
        piece.Solid(sleeve, new(0, -2.45f, 0), new(1, length, 1), Conductor.Coat);
        piece.Solid("Cylinder 20", new(0, -2.2f, 0), new(3.9f, 1.4f, 3.9f), Conductor.Linen);
        piece.Solid("Hull 0,-2 1.1,1.1 0,-1 1.3,1.3", new(0, -0.2f, 0), Vector3.One, Conductor.Linen);
        var hand = piece.Part("Hand", new(side * -2.2f * Size, -1.1f, 0), new(-90, 0, 0));
        hand.Transform.LocalScale = new(Size);
        hand.Take(new Glove(Conductor.Linen).Build(side, spread: 12));
        return piece;
    }
}
