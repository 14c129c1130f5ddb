using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant with wild white hair who leads the orchestra from far behind it. He stands on his waist, and faces the player.</summary>
internal sealed record Conductor(Material Coat, Material Linen, Material Skin, Material Silk)
{
    private const string Tails = "-4,-12 -2.3,0 -3.9,8 -3.1,9.7 -1.2,10.6 1.2,10.6 3.1,9.7 3.9,8 2.3,0 4,-12";
    private const string Bow = "-1.3,0.7 0,0.2 1.3,0.7 1.3,-0.7 0,-0.2 -1.3,-0.7";
    private const string Moustache = "-1.7,-0.5 -0.9,0.25 0,0.05 0.9,0.25 1.7,-0.5 0.6,-0.35 0,-0.45 -0.6,-0.35";

    /// <param name="beat">Seconds in which his arms go up, or down.</param>
    public SceneObject Leads(double from, float beat, int beats)
    {
        var piece = new SceneObject("Conductor");
        piece.Board(Tails, default, 1, 1, 0.1f, Coat);
        piece.Board("-1.3,10.5 1.3,10.5 0,1.5", new(0, 0, -0.2f), 1, 1, 0.1f, Linen);
        piece.Board(Bow, new(0, 9.8f, -0.4f), 1, 1, 0.1f, Silk);

        var head = piece.Part("Head", new(0, 11, 0)).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        head.Solid("Star 9", new(0, 3, 0.3f), new(7.4f, 0.1f, 7), Linen, new(-90, 0, 0));
        head.Solid("Cylinder 24", new(0, 2, 0), new(3.8f, 0.1f, 4.6f), Skin, new(-90, 0, 0));
        head.Board(Moustache, new(0, 1.1f, -0.2f), 1, 1, 0.1f, Linen);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Cylinder 16", new(side * 0.8f, 2.2f, -0.2f), new(0.5f, 0.1f, 0.75f), Coat, new(-90, 0, 0));
            head.Solid("Cube", new(side * 0.9f, 3.1f, -0.2f), new(1.3f, 0.4f, 0.1f), Linen, new(0, 0, side * -14));
            RaiseArm(piece, side, from, beat, beats);
        }

        return piece;
    }

    private void RaiseArm(SceneObject body, int side, double from, float beat, int beats)
    {
        const float upper = 5.4f, lower = 5;
        var arm = body.Part("Arm", new(side * 3, 8.8f, -0.1f), new(0, 0, side * 4)).Sways(from, beat, beats, new(0, 0, side * 20));
        Sleeve(arm, upper, 2.1f, 1.7f);
        var elbow = arm.Part("Elbow", new(side * upper, 0, 0), new(0, 0, side * 52)).Sways(from, beat, beats, new(0, 0, side * 16));
        Sleeve(elbow, lower, 1.7f, 1.4f);
        elbow.Solid("Cube", new(side * (lower + 0.2f), 0, -0.1f), new(0.6f, 1.7f, 0.1f), Linen);
        elbow.Solid("Cylinder 16", new(side * (lower + 1.2f), 0, -0.1f), new(2, 0.1f, 1.8f), Linen, new(-90, 0, 0));
        if (side > 0) elbow.Solid("Cube", new(lower + 2.4f, 2.6f, -0.2f), new(0.3f, 6.4f, 0.1f), Linen, new(0, 0, -24));

        void Sleeve(SceneObject part, float length, float from, float to)
        {
            part.Solid("Cylinder 16", default, new(from, 0.1f, from), Coat, new(-90, 0, 0));
            part.Board(FormattableString.Invariant($"0,{from / 2} {length},{to / 2} {length},{-to / 2} 0,{-from / 2}"), default, side, 1, 0.1f, Coat);
        }
    }
}
