using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A carp as long as a boat, seen from above. It comes up from the bottom of the lake, swims and sinks.</summary>
internal sealed record Carp(Material Scales, Material Patches, Material Fins, Material Ink)
{
    private const string Head = "0,3.1 0.5,2.9 0.85,2.3 1,1.4 1.02,0 -1.02,0 -1,1.4 -0.85,2.3 -0.5,2.9";
    private const string Body = "-1.02,0.05 1.02,0.05 0.95,-1 0.66,-2.2 -0.66,-2.2 -0.95,-1";
    private const string Tail = "-0.66,0.05 0.66,0.05 0.26,-1.9 -0.26,-1.9";
    private const string Fluke = "-0.24,0.1 0.24,0.1 0.9,-1.3 1.1,-2.4 0.5,-1.9 0,-1.3 -0.5,-1.9 -1.1,-2.4 -0.9,-1.3";
    private const string Fin = "0,0.3 0.8,0.1 1.2,-0.7 0.7,-0.8 0,-0.4";

    // Height of the carp above the water, in world units.
    private const float Level = 0.09f;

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
        Lay(tail.Part("Fluke", new(0, 0, -1.85f)).Sways(comes + 0.7 * beat, beat, beats, new(0, 22, 0)), Fluke, default, Fins);
        return piece;
    }

    private static void Lay(SceneObject part, string outline, Vector3 place, Material material, float side = 1) =>
        part.Solid("Plate " + outline, place, new(side, 0.02f, 1), material);
}
