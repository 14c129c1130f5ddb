using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the conductor's hands, which reach into the picture from both sides and hold the stage at the finish.</summary>
internal sealed record Embrace(Conductor Conductor)
{
    /// <param name="caught">The time in seconds at which the hands catch the stage.</param>
    public SceneObject Build(double caught)
    {
        var piece = new SceneObject("Embrace");
        foreach (var side in new[] { -1, 1 }) AddArm(piece, side, caught);
        return piece;
    }

    private void AddArm(SceneObject piece, int side, double caught)
    {
        const float size = 2.1f, seconds = 0.4f;
        const string sleeve = "Hull 0,0 2.1,2.1 8,0.6 2.4,2.4 26,3 3,3 60,9 3.6,3.6";
        var arm = piece.Part("Arm", new(side * (Podium.Radius + 4.4f), 0.5f, -1), new(0, side * 8, 0))
            .Comes(caught - seconds, new(side * 70, 8, 0), seconds, Ease.OutCubic);
        arm.Add<StaticObjectsContainer>();
        arm.Solid(sleeve, new(side * 1.6f, 0, 0), Vector3.One, Conductor.Coat, new(0, side * 90, 0));
        arm.Solid("Cylinder 24", new(side * 0.6f, 0, 0), new(4.6f, 2.2f, 4.6f), Conductor.Linen, new(0, 0, 90));
        var hand = arm.Part("Hand", default, new(72, 0, 0));
        hand.Transform.LocalScale = new(size);
        hand.Take(new Glove(Conductor.Linen).Build(-side, spread: 5));
    }
}
