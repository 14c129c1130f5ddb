using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A carp as long as a boat.</summary>
internal sealed record Carp(Material Scales, Material Patches, Material Fins, Material Ink)
{
    private const string Head = "0,3.1 0.5,2.9 0.85,2.3 1,1.4 1.02,0 -1.02,0 -1,1.4 -0.85,2.3 -0.5,2.9";
    private const string Body = "-1.02,0.05 1.02,0.05 0.95,-1 0.66,-2.2 -0.66,-2.2 -0.95,-1";
    private const string Tail = "-0.66,0.05 0.66,0.05 0.26,-1.9 -0.26,-1.9";
    private const string Fluke = "-0.24,0.1 0.24,0.1 0.9,-1.3 1.1,-2.4 0.5,-1.9 0,-1.3 -0.5,-1.9 -1.1,-2.4 -0.9,-1.3";
    private const string Fin = "0,0.3 0.8,0.1 1.2,-0.7 0.7,-0.8 0,-0.4";

    // Height of the carp above the water, in world units.
    private const float Level = 0.09f;

    /// <summary>Builds a flat carp, for views from above. The carp comes up from below the water, swims and sinks.</summary>
    /// <param name="speed">Velocity in units per second.</param>
    public SceneObject Build(double comes, float seconds, Vector3 speed, float size, float beat)
    {
        const float deep = 2.5f;
        var piece = new SceneObject("Carp");
        var beats = (int)(seconds / beat) + 2;
        var fish = piece.Part("Way", new(0, Level, 0)).Passes(comes, speed, 0, seconds)
            .Part("Sinks", default).Leaves(comes + seconds - 1.5, new(0, -deep, 0), 1.5f, Ease.InSine)
            .Part("Comes", default, new(0, MathF.Atan2(speed.X, speed.Z) * Maths.Degrees, 0)).Comes(comes, new(0, -deep, 0), 1.2f, Ease.OutSine)
            .Part("Wave", default).Sways(comes, beat, beats, new(0, 7, 0));
        fish.Transform.LocalScale = new(size);
        Lay(fish, Head, default, Scales);
        Lay(fish, "0,2.5 0.5,2.1 0.62,1.3 0.2,0.8 -0.5,1.1 -0.6,2", new(0, 0.03f, 0), Patches);
        foreach (var side in new[] { -1, 1 })
        {
            Lay(fish.Part("Fin", new(side * 0.85f, -0.02f, 1.4f)).Sways(comes, beat, beats, new(0, side * 16, 0)), Fin, default, Fins, side);
            fish.Solid("Cylinder 10", new(side * 0.62f, 0.03f, 2.25f), new(0.26f, 0.02f, 0.3f), Ink);
        }

        var body = fish.Part("Body", default).Sways(comes + 0.2 * beat, beat, beats, new(0, 9, 0));
        Lay(body, Body, default, Scales);
        Lay(body, "-0.9,-0.3 0,0 0.5,-0.5 0.3,-1.5 -0.4,-1.7 -0.85,-1.1", new(0, 0.03f, 0), Patches);
        var tail = body.Part("Tail", new(0, 0, -2.2f)).Sways(comes + 0.45 * beat, beat, beats, new(0, 15, 0));
        Lay(tail, Tail, default, Scales);
        Lay(tail, "-0.3,-0.5 0.4,-0.3 0.3,-1.5 -0.2,-1.6", new(0, 0.03f, 0), Patches);
        Lay(tail.Part("Fluke", new(0, 0.045f, -1.85f)).Sways(comes + 0.7 * beat, beat, beats, new(0, 22, 0)), Fluke, default, Fins);
        return piece;
    }

    /// <summary>Builds a carp that leaps out of the water in a high arc and dives again.</summary>
    /// <param name="radius">The radius of the arc in world units.</param>
    /// <param name="side">The direction of the leap: -1 is left, 1 is right.</param>
    public SceneObject Leap(double time, float seconds, float radius, float size, int side, Material white)
    {
        // The arc is a part of a circle whose centre lies below the water. The carp moves from `turn` degrees before the highest point of the arc to `turn` degrees after it.
        const float deep = 0.25f, turn = 130;
        var piece = new SceneObject("Leap");
        var fish = piece.Part("Arm", new(0, -deep * radius, 0), new(0, 0, side * turn))
            .Ticks(time, seconds, 1, new(0, 0, -2 * side * turn), Ease.Linear).Part("Carp", new(0, radius, 0), new(0, 90 * side, 0));
        fish.Transform.LocalScale = new(size);
        fish.Solid("Sphere 18", default, new(2.1f, 2.5f, 5.8f), Scales);
        fish.Solid("Sphere 14", new(0, 0.1f, 1.9f), new(1.7f, 1.9f, 2.6f), Scales);
        foreach (var (x, y, z, width) in new[] { (0.12f, 0.75f, 0.9f, 1.7f), (-0.2f, 0.62f, -1.1f, 1.5f), (0, 0.5f, 2.3f, 1.1f) })
            fish.Solid("Sphere 10", new(x, y, z), new(width, 1.1f, 1.2f * width), Patches);
        var tail = fish.Part("Tail", new(0, 0, -2.5f)).Sways(time, seconds / 8, 8, new(0, 20, 0));
        tail.Solid("Plate " + Fluke, new(0, 0, 0.4f), new(1.5f, 0.12f, 1.2f), Patches, new(0, 0, 90));
        fish.Solid("Plate 0,1.4 -0.9,0.5 -1.1,-0.9 0,-1.5", new(0, 0.9f, 0), new(1, 0.12f, 1), Patches, new(0, 0, -90));
        foreach (var eye in new[] { -1, 1 })
        {
            fish.Solid("Plate " + Fin, new(0.8f * eye, -0.6f, 1), new(1.5f * eye, 0.1f, 1.5f), Patches, new(0, 0, -30 * eye));
            fish.Solid("Sphere 10", new(0.72f * eye, 0.3f, 2.3f), new(0.5f, 0.62f, 0.62f), white);
            fish.Solid("Sphere 8", new(0.9f * eye, 0.32f, 2.4f), new(0.3f, 0.4f, 0.4f), Ink);
        }

        // The distance from the middle of the leap to the points at which the carp breaks through the surface.
        var reach = radius * MathF.Sqrt(1 - deep * deep);
        var under = (turn - MathF.Acos(deep) * Maths.Degrees) / turn / 2 * seconds;
        Splash(piece, time + under, new(-side * reach, 0, 0), size, white);
        Splash(piece, time + seconds - under, new(side * reach, 0, 0), size, white);
        return piece;
    }

    private static void Splash(SceneObject piece, double time, Vector3 place, float size, Material white)
    {
        const int drops = 9;
        foreach (var late in new[] { 0, 0.25 })
            piece.Part("Ring", place + new Vector3(0, 0.1f, 0)).Bursts(time + late + 0.9, 1.2f, 0.3f)
                .Part("Runs", default).Grows(time + late, 1, Ease.OutCubic).Solid("Ripple 24", default, new(5 * size, 1, 5 * size), white);
        for (var i = 0; i < drops; i++)
        {
            var (aside, ahead) = MathF.SinCos(i * MathF.Tau / drops);
            var way = new Vector3(aside, 0, ahead) * (1.5f + Any(i, 6)) * size;
            piece.Part("Drop", place - new Vector3(0, 0.6f, 0)).Floats(time, 0.8f, 1, way, Ease.Linear)
                .Part("Rises", default).Floats(time, 0.4f, 2, new(0, 3.5f + 2.5f * Any(i, 5), 0), Ease.OutQuad)
                .Solid("Sphere 6", default, new((0.3f + 0.3f * Any(i, 7)) * size), white);
        }
    }

    private static void Lay(SceneObject part, string outline, Vector3 place, Material material, float side = 1) =>
        part.Solid("Plate " + outline, place, new(side, 0.02f, 1), material);
}
