using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant stag with autumn leaves on its antlers. It faces left.</summary>
internal sealed class Stag(AutumnPaints paints)
{
    private const string Body = "-5.2,8.6 -4.4,11.4 -2.6,12.2 0,11.7 2.6,11.6 4.8,12.1 6.2,11 6.5,8.8 5,7.4 1.8,7 -1.6,6.7 -4.2,7.2";
    private const string Neck = "-5.2,8.2 -1.6,11.8 -3.2,14 -4.1,17.4 -6,17.6 -6.4,14.6 -6.6,11.4";
    private const string Head = "-3.9,17.8 -4.2,16.2 -5.8,15.1 -8.8,14.1 -9.6,14.5 -9.5,15.3 -7.4,16.9 -5.6,18.2";
    private const string Ear = "-4.4,17.4 -1.9,18.7 -3,16.9";
    private const string Tail = "6,11.4 7.3,10.2 6.7,9.2 5.9,9.8";

    private static readonly string[] Legs =
    [
        "-4.9,8 -2.9,8 -3.3,4 -3.5,0 -4.4,0 -4.3,4", "-3.2,8 -1.2,8 -1.9,4.4 -1.3,0 -2.2,0 -2.7,4.4",
        "3.3,8.6 6.4,9.2 5.3,5.4 5.8,3.8 5.4,0 4.5,0 4.7,3.8 4,5.2", "2,8 4.4,8 3.5,5 3.9,3.6 3.2,0 2.3,0 2.8,3.6 2.3,5",
    ];

    // The start and the end of each branch, and its thickness at the start.
    private static readonly (Vector2 From, Vector2 To, float Thickness)[] Antlers =
    [
        (new(-4.6f, 17.6f), new(-2.2f, 20.6f), 0.8f), (new(-2.4f, 20.3f), new(0.2f, 26.4f), 0.62f), (new(-2.4f, 20.4f), new(-4.3f, 22.8f), 0.5f),
        (new(-1.5f, 22.6f), new(2.6f, 22.8f), 0.46f), (new(-5.2f, 17.8f), new(-8, 20.4f), 0.8f), (new(-7.8f, 20), new(-10.6f, 26.4f), 0.62f),
        (new(-7.8f, 20.2f), new(-6.4f, 22.9f), 0.5f), (new(-8.7f, 22.2f), new(-13, 22.2f), 0.46f),
    ];

    /// <summary>
    /// Builds the stag, which rises at `comes`, leaps to the left at `leaps`, loses its leaves at `shakes` and leaps away at `goes`.
    /// </summary>
    public SceneObject Build(double comes, double leaps, double shakes, double goes, float size, float bar)
    {
        const float deep = -34, far = -21, high = 5;
        var half = bar / 2;
        var piece = new SceneObject("Stag");
        var stag = piece.Part("Goes", default).Leaves(goes + half / 2, new(-24, deep, 0), 1.2f)
            .Part("Comes", default).Rises(comes, new(0, deep, 0), 2.8f, Ease.OutCubic).Part("Size", default);
        stag.Transform.LocalScale = new(size);
        stag = stag.Part("Leaps", default).Floats(leaps, 2 * half, 1, new(far, 3, 0))
            .Part("Arc", default).Floats(leaps, half, 2, new(0, high, 0), Ease.OutQuad)
            .Part("Last arc", default).Floats(goes, half, 1, new(-9, high, 0), Ease.OutQuad);
        stag = Swing(stag, new(0, 8, 0), -13);
        foreach (var shape in new[] { Body, Tail }) stag.Board(shape, default, 1, 1, 0.02f, paints.FarRoof);
        foreach (var (i, leg) in Legs.Index())
        {
            var hip = new Vector3(i < 2 ? -3 : 4.2f, 8.4f, 0);
            Swing(stag, hip, i < 2 ? -52 - 12 * i : 40 + 12 * (i - 2)).Board(leg, default, 1, 1, 0.02f, paints.FarRoof);
        }

        var shoulder = new Vector3(-3.4f, 10, -0.05f);
        var neck = stag.Part("Neck", shoulder).Sways(comes, bar, (int)((goes - comes) / bar) + 2, new(0, 0, 3.5f));
        foreach (var shape in new[] { Neck, Head, Ear }) neck.Board(shape, -shoulder, 1, 1, 0.02f, paints.FarRoof);
        foreach (var (i, (from, to, thickness)) in Antlers.Index())
        {
            var (way, middle) = (to - from, (from + to) / 2);
            neck.Solid("Cone 5", new Vector3(middle, 0) - shoulder, new(thickness, way.Length(), 0.05f), paints.FarRoof,
                new(0, 0, -MathF.Atan2(way.X, way.Y) * Maths.Degrees));
            if (i is 0 or 4) continue;
            for (var leaf = 0; leaf < 3; leaf++)
            {
                var (place, round) = (to - leaf * 0.34f * way, 3.3f - 0.5f * leaf + 0.5f * Parts.Any(i, 95 + leaf));
                neck.Part("Blown", default).Leaves(shakes + 0.11 * ((5 * i + leaf) % 8), new(52 + 5 * leaf, 9 - 3 * i, 0), 2.4f)
                    .Part("Leaves", new Vector3(place.X + 1.1f * leaf * (leaf - 1.5f), place.Y + 0.5f * leaf, -0.1f * (i + 1) - 0.05f * leaf)
                        - shoulder)
                    .Swells(comes + 0.1 * i, bar / 2, 2 * (int)((goes - comes) / bar) + 4, new(1.16f))
                    .Solid("Cylinder 8", default, new(round, 0.02f, 0.82f * round), ((i + leaf) % 3) switch
                    {
                        0 => paints.FarGold,
                        1 => paints.FarAmber,
                        _ => paints.FarRust,
                    }, new(-90, 0, 25 * i));
            }
        }

        return piece;

        // Returns a part that swings around `joint` in each leap, by `angle` degrees.
        SceneObject Swing(SceneObject part, Vector3 joint, float angle) =>
            part.Part("Joint", joint).Ticks(leaps, half, 1, new(0, 0, angle), Ease.OutQuad)
            .Part("Back", default).Ticks(leaps + half, half, 1, new(0, 0, -angle), Ease.InQuad)
            .Part("Last", default).Ticks(goes, half, 1, new(0, 0, angle), Ease.OutQuad).Part("Limb", -joint);
    }
}
