/*
 * Builds the same stag twice from shared outlines, legs and antler branches: `Runner` makes a
 * solid one that follows a list of landings, and `Build` makes a flat silhouette with leaves that
 * blow away. Both schedule their movement while they build, from the times passed in. Each
 * movement sits on its own nested part, so that way, arc, scale and swing add up, and the shapes
 * hang on the innermost parts. Each method has its own local `Swing` with its own timing.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A stag with autumn leaves on its antlers: a giant one at the horizon, which faces left, and one that runs beside the path.</summary>
internal sealed class Stag(AutumnPaints paints)
{
    /// <summary>
    /// The outlines are x,y pairs in one shared frame, with the hooves at y = 0 and the head
    /// towards negative x. The joints in both methods use that frame too, so they must follow when
    /// an outline moves.
    /// </summary>
    private const string Body = "-5.2,8.6 -4.4,11.4 -2.6,12.2 0,11.7 2.6,11.6 4.8,12.1 6.2,11 6.5,8.8 5,7.4 1.8,7 -1.6,6.7 -4.2,7.2";
    private const string Neck = "-5.2,8.2 -1.6,11.8 -3.2,14 -4.1,17.4 -6,17.6 -6.4,14.6 -6.6,11.4";
    private const string Head = "-3.9,17.8 -4.2,16.2 -5.8,15.1 -8.8,14.1 -9.6,14.5 -9.5,15.3 -7.4,16.9 -5.6,18.2";
    private const string Ear = "-4.4,17.4 -1.9,18.7 -3,16.9";
    private const string Tail = "6,11.4 7.3,10.2 6.7,9.2 5.9,9.8";

    /// <summary>
    /// The order matters: both methods treat the first two as front legs and the rest as hind legs
    /// when they choose hip and angle.
    /// </summary>
    private static readonly string[] Legs =
    [
        "-4.9,8 -2.9,8 -3.3,4 -3.5,0 -4.4,0 -4.3,4", "-3.2,8 -1.2,8 -1.9,4.4 -1.3,0 -2.2,0 -2.7,4.4",
        "3.3,8.6 6.4,9.2 5.3,5.4 5.8,3.8 5.4,0 4.5,0 4.7,3.8 4,5.2", "2,8 4.4,8 3.5,5 3.9,3.6 3.2,0 2.3,0 2.8,3.6 2.3,5",
    ];

    // The branches of the antlers: start, end, and thickness at the start.
    private static readonly (Vector2 From, Vector2 To, float Thickness)[] Antlers =
    [
        (new(-4.6f, 17.6f), new(-2.2f, 20.6f), 0.8f), (new(-2.4f, 20.3f), new(0.2f, 26.4f), 0.62f), (new(-2.4f, 20.4f), new(-4.3f, 22.8f), 0.5f),
        (new(-1.5f, 22.6f), new(2.6f, 22.8f), 0.46f), (new(-5.2f, 17.8f), new(-8, 20.4f), 0.8f), (new(-7.8f, 20), new(-10.6f, 26.4f), 0.62f),
        (new(-7.8f, 20.2f), new(-6.4f, 22.9f), 0.5f), (new(-8.7f, 22.2f), new(-13, 22.2f), 0.46f),
    ];

    /// <summary>Builds a solid stag that leaps ahead from place to place and finally turns to the right, towards the player.</summary>
    /// <param name="leaps">The times and places at which the stag lands. The stag waits at the first place until the time of that place.</param>
    public SceneObject Runner(IReadOnlyList<(double Time, Vector3 Place)> leaps, float size)
    {
        const float ahead = 100, right = 228;
        // Needs at least two landings, evenly spaced: the first gap sets the length of every leap.
        // With times 10, 10.8 and 11.6 it is 0.8, and arcs and swings repeat at that rate without
        // looking at later times.
        var (start, seconds) = (leaps[0].Time, (float)(leaps[1].Time - leaps[0].Time));
        var (piece, count) = (new SceneObject("Running stag"), leaps.Count - 1);
        var way = piece.Part("Way", default);
        foreach (var (time, place) in leaps.Skip(1)) way.Floats(time - seconds, seconds, 1, place - leaps[0].Place, Ease.Linear);
        // The shadow hangs above the arc and the scaled part, so it stays on the ground during a
        // leap and needs `size` multiplied in here.
        way.Solid("Cylinder 12", new(-1, 0.09f, 1.4f), new(9 * size, 0.001f, 12 * size), paints.Shadow);
        // The final turn is a difference, 228 - 100 = 128 degrees. The arc takes two passes per
        // leap, up and down, so three landings give four passes.
        var stag = way.Part("Turns", default, new(0, ahead, 0)).Ticks(leaps[^1].Time, 1, 1, new(0, right - ahead, 0), Ease.InOutSine)
            .Part("Arc", default).Floats(start, seconds / 2, 2 * count, new(0, 5 * size, 0), Ease.OutQuad).Part("Size", default);
        stag.Transform.LocalScale = new(size);
        stag = Swing(stag, new(0, 8, 0), -9);
        stag.Board(Body, default, 1, 1, 3.6f, paints.Hide);
        stag.Board(Tail, default, 1, 1, 1, paints.Pale);
        foreach (var (i, leg) in Legs.Index())
        {
            var aside = i % 2 == 0 ? 1.3f : -1.3f;
            Swing(stag, new(i < 2 ? -3 : 4.2f, 8.4f, 0), i < 2 ? -52 - 12 * i : 40 + 12 * (i - 2)).Board(leg, new(0, 0, aside), 1, 1, 1.2f, paints.Hide);
        }

        foreach (var (shape, depth) in new[] { (Neck, 2f), (Head, 1.8f), (Ear, 3.4f) }) stag.Board(shape, default, 1, 1, depth, paints.Hide);

        // The antlers spread to both sides of the head.
        var crown = stag.Part("Antlers", new(-4.9f, 0, 0), new(0, 90, 0));
        foreach (var (i, (from, to, thickness)) in Antlers.Index())
        {
            // Adding 4.9 cancels the offset of the crown, so the antlers turn around the head. The
            // middle of the first branch goes from x = -3.4 to 1.5, that of the fifth from -6.6 to
            // -1.7.
            var (branch, middle) = (to - from, (from + to) / 2 + new Vector2(4.9f, 0));
            // `Atan2` with x first measures from upright, and the minus sign leans the cone
            // towards its end: a branch of (2.4, 3) turns by about -39 degrees.
            crown.Solid("Cone 5", new(middle, 0), new(1.5f * thickness, branch.Length(), 1.5f * thickness), paints.Hide,
                new(0, 0, -MathF.Atan2(branch.X, branch.Y) * Maths.Degrees));
            // Branches 0 and 4 are the stems from which the others grow, so their ends stay bare.
            if (i is 0 or 4) continue;
            crown.Solid("Crystal 7", new(to.X + 4.9f, to.Y, 0), new Vector3(3.6f, 3, 3.6f), (i % 3) switch
            {
                0 => paints.Gold,
                1 => paints.Amber,
                _ => paints.Rust,
            }, new(0, 50 * i, 0));
        }

        return piece;

        // Returns a part that swings around `joint` by `angle` degrees and back in each leap.
        SceneObject Swing(SceneObject part, Vector3 joint, float angle)
        {
            // The joint rotates, and the limb inside it is moved back by the same offset, so
            // shapes keep their coordinates while they turn around `joint`.
            var limb = part.Part("Joint", joint);
            limb.Add<LocalRotAnimator>(turn =>
            {
                (turn.TriggerTime, turn.duration, turn.ease) = ((float)start, seconds / 2, Ease.InOutSine);
                (turn.Local, turn.RotateModeValue, turn.End) = (true, RotateMode.Fast, new(0, 0, angle));
                (turn.loops, turn.loopsType) = (2 * count, LoopKind.Yoyo);
            });
            return limb.Part("Limb", -joint);
        }
    }

    /// <summary>
    /// Builds the giant stag, which rises at `comes`, leaps to the left at `leaps`, loses its leaves from `shakes` on, and leaps away at `goes`.
    /// </summary>
    public SceneObject Build(double comes, double leaps, double shakes, double goes, float size, float bar)
    {
        const float deep = -34, far = -21, high = 5;
        var half = bar / 2;
        var piece = new SceneObject("Stag");
        // These two parts lie outside the scaled one, so their distances do not grow with `size`,
        // unlike those of the leaps below.
        var stag = piece.Part("Goes", default).Leaves(goes + half / 2, new(-24, deep, 0), 1.2f)
            .Part("Comes", default).Rises(comes, new(0, deep, 0), 2.8f, Ease.OutCubic).Part("Size", default);
        stag.Transform.LocalScale = new(size);
        // The first leap takes a whole bar, with an arc of half a bar up and half a bar down. The
        // last arc has only one pass, so the stag stays raised while "Goes" carries him off.
        stag = stag.Part("Leaps", default).Floats(leaps, 2 * half, 1, new(far, 3, 0))
            .Part("Arc", default).Floats(leaps, half, 2, new(0, high, 0), Ease.OutQuad)
            .Part("Last arc", default).Floats(goes, half, 1, new(-9, high, 0), Ease.OutQuad);
        // This swing goes out and back within the first leap, then out once more at `goes` without
        // a return.
        stag = Swing(stag, new(0, 8, 0), -13);
        foreach (var shape in new[] { Body, Tail }) stag.Board(shape, default, 1, 1, 0.02f, paints.FarRoof);
        foreach (var (i, leg) in Legs.Index())
        {
            var hip = new Vector3(i < 2 ? -3 : 4.2f, 8.4f, 0);
            Swing(stag, hip, i < 2 ? -52 - 12 * i : 40 + 12 * (i - 2)).Board(leg, default, 1, 1, 0.02f, paints.FarRoof);
        }

        var shoulder = new Vector3(-3.4f, 10, -0.05f);
        // The cast drops the fraction, and the 2 makes the swaying outlast `goes`: 10 seconds with
        // a bar of 3 give 3 + 2 = 5 sways, or 15 seconds.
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
                // The first leaf sits at the tip, and the next two lie 34% and 68% of the way back
                // along the branch, each with a smaller base size.
                var (place, round) = (to - leaf * 0.34f * way, 3.3f - 0.5f * leaf + 0.5f * Parts.Any(i, 95 + leaf));
                // The remainder scatters the departures over 0 to 0.77 seconds, so neighbouring
                // branches do not empty in order: branch 1 starts at 0.55, branch 2 at 0.22.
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
