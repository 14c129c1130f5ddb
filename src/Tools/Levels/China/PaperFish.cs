using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A carp of paper, shown from the side and facing right.</summary>
internal static class PaperFish
{
    private const string Body = "3.5,0 3.2,0.7 2.4,1.3 1.2,1.7 0,1.66 -1.2,1.3 -2.6,0.7 -2.6,-0.6 -1.2,-1.15 0,-1.45 1.2,-1.5 2.4,-1.2 3.2,-0.6";
    private const string Belly = "3.3,-0.3 2.2,-0.5 0,-0.6 -2.6,-0.2 -2.6,-0.6 -1.2,-1.15 0,-1.45 1.2,-1.5 2.4,-1.2 3.2,-0.6";
    private const string Face = "3.5,0 3.2,0.7 2.4,1.3 1.8,1.5 1.45,0.7 1.4,-0.4 1.9,-1.33 2.4,-1.2 3.2,-0.6";
    private const string Scale = "0.3,0.46 0,0.4 -0.3,0.16 -0.36,0 -0.3,-0.16 0,-0.4 0.3,-0.46 0.06,-0.2 0,0 0.06,0.2";
    private const string Back = "1.3,1.5 0.9,2.4 0.1,2.9 -0.7,2.6 -1.8,2.5 -1.5,1";
    private const string Side = "0.4,0 0,0.3 -1.2,-0.3 -2,-1.3 -0.9,-1.3 0,-0.6";
    private const string Stem = "0.2,0.72 -1.5,0.36 -1.5,-0.32 0.2,-0.62";
    private const string Tail = "0.2,0.34 -1,1.5 -2.6,2.3 -4.2,2.3 -3,1.4 -2.1,0 -3,-1.4 -4.2,-2.3 -2.6,-2.3 -1,-1.5 0.2,-0.3";

    /// <summary>Builds a swimming carp with trailing ribbons.</summary>
    /// <param name="from">The time at which the carp begins to move its fins; `to` is the approximate time at which it stops.</param>
    public static SceneObject Build(double from, double to, float beat, float size, ChinaPaints paints)
    {
        var fish = new SceneObject("Paper fish");
        fish.Transform.LocalScale = new(size);
        var times = (int)((to - from) / beat);
        AddBody(fish, paints.FarGold, paints.FarCream, paints.FarGold, paints.FarRed, paints);
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 4 - row % 2; i++)
                fish.Board(Scale, new(0.8f - 0.9f * i - 0.45f * (row % 2), 0.95f - 0.5f * row, -0.62f), 0.9f, 0.9f, 0.1f, paints.FarRed);
        fish.Part("Fin", new(0.9f, -0.5f, -0.8f)).Sways(from, beat, times, new(0, 0, 16)).Board(Side, default, 1, 1, 0.1f, paints.FarRed);

        // Each joint swings slightly later than the joint in front of it.
        var stem = fish.Part("Stem", new(-2.5f, 0, 0)).Sways(from, beat, times, new(0, 24, 5));
        stem.Board(Stem, default, 1, 1, 1, paints.FarGold);
        var tail = stem.Part("Tail", new(-1.4f, 0, 0)).Sways(from + beat / 2, beat, times, new(0, 26, 7));
        tail.Board(Tail, default, 1, 1, 0.2f, paints.FarRed);
        foreach (var side in new[] { -1, 1 })
        {
            var ribbon = tail.Part("Ribbon", new(-3.4f, 2 * side, 0));
            for (var i = 0; i < 4; i++)
            {
                var width = 0.5f - 0.1f * i;
                ribbon.Sways(from + (i + 2) * beat / 2, beat, times, new(0, 0, 20))
                    .Solid("Cube", new(-0.8f, 0, 0), new(1.7f, width, 0.1f), i % 2 == 0 ? paints.FarGold : paints.FarRed);
                ribbon = ribbon.Part("Ribbon", new(-1.6f, 0, 0));
            }
        }

        return fish;
    }

    /// <summary>A carp that leaps out of the water to the right and dives again. `reach` is half the width of its arc, in world units.</summary>
    /// <param name="size">The size of the carp, as a share of `reach`.</param>
    public static SceneObject Leap(double time, float reach, Material patches, ChinaPaints paints, float size = 0.13f, float seconds = 1.2f)
    {
        const float under = 124;
        var piece = new SceneObject("Leap");
        var fish = piece.Part("Arm", new(0, -0.4f * reach, 0), new(0, 0, under)).Ticks(time, seconds, 1, new(0, 0, -2 * under), Ease.Linear)
            .Part("Fish", new(0, reach, 0));
        fish.Transform.LocalScale = new(size * reach);
        AddBody(fish, patches, paints.Belly, paints.Paper, paints.Gold, paints);
        fish.Board(Stem, new(-2.5f, 0, 0), 1, 1, 1, patches);
        fish.Board(Tail, new(-3.8f, 0, 0), 0.8f, 0.9f, 0.3f, paints.Paper);
        return piece;
    }

    private static void AddBody(SceneObject fish, Material patches, Material belly, Material face, Material back, ChinaPaints paints)
    {
        fish.Board(Body, default, 1, 1, 1.2f, patches);
        fish.Board(Belly, default, 1, 1, 1.3f, belly);
        fish.Board(Face, default, 1, 1, 1.4f, face);
        fish.Board(Back, default, 1, 1, 0.2f, back);
        fish.Solid("Cylinder 16", new(2.45f, 0.45f, -0.72f), new(0.9f, 0.1f, 0.9f), paints.Ivory, new(90, 0, 0));
        fish.Solid("Cylinder 12", new(2.55f, 0.45f, -0.8f), new(0.46f, 0.1f, 0.46f), paints.Dark, new(90, 0, 0));
    }
}
