using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A ski lift whose cabins carry elks up the slope. The elks look out at the top.</summary>
internal static class ElkLift
{
    private const int Masts = 5;

    /// <param name="from">Time in seconds from which the cabins move up the slope, for `seconds`.</param>
    /// <param name="way">From the first mast at the top to the last one.</param>
    public static SceneObject Build(double from, float seconds, Vector3 way, float height, MountainsPaints paints)
    {
        const float speed = 3.6f, half = 2.6f;
        var piece = new SceneObject("Lift");
        for (var i = 0; i < Masts; i++)
        {
            var mast = piece.Part("Mast", way * i / (Masts - 1));
            mast.Solid("Prism 6", new(0, height / 2 - 2, 0), new(0.6f, height + 4, 0.6f), paints.Stone);
            mast.Solid("Cube", new(0, height, 0), new(2 * half, 0.3f, 0.4f), paints.Stone);
        }

        var rope = piece.Part("Rope", new(0, height + 0.2f, 0));
        rope.Transform.LocalRotation = Maths.LookRotation(way);
        var length = way.Length();
        foreach (var side in new[] { -half, half }) rope.Solid("Cube", new(side, 0, length / 2), new(0.1f, 0.1f, length), paints.Ink);
        var train = piece.Part("Cabins", new(0, height, 0)).Passes(from, -speed * Vector3.Normalize(way), 0, seconds);
        const int cabins = 6;
        for (var i = 0; i < cabins; i++)
            train.Part("Cabin", way * (i + 0.8f) / cabins + new Vector3(i % 2 == 0 ? half : -half, 0, 0))
                .Sways(i % 2, 1.4f, -1, new(0, 0, 3)).Take(Cabin(i, from, paints)).Within(from, from + seconds);
        return piece;
    }

    private static SceneObject Cabin(int number, double from, MountainsPaints paints)
    {
        const float size = 0.26f;
        var paint = number % 2 == 0 ? paints.Red : paints.Blue;
        var cabin = new SceneObject("Cabin");
        cabin.Solid("Cube", new(0, -1.2f, 1.1f), new(0.16f, 2.4f, 0.16f), paints.Ink);
        cabin.Solid("Cube", new(0, -5.4f, 0), new(2.9f, 2.6f, 2.9f), paint);
        cabin.Solid("Cube", new(0, -4.1f, 0), new(3.2f, 0.3f, 3.2f), paints.Cap);
        // Only the neck and the head of an elk are visible.
        var elk = new GreatElk(paints.Fur, isFar: true).Blinks(from + 0.7 * number, from + 2.4 + 0.5 * number);
        var rider = cabin.Part("Rider", new(0, -4.6f, 0));
        rider.Transform.LocalScale = new(size);
        elk.Neck.Transform.LocalPosition = default;
        rider.Take(elk.Neck);
        elk.Piece.DestroyNow();
        return cabin;
    }
}
