/*
 * Builds a butterfly from outlines of its right half, which a width of -1 mirrors to the left.
 * Hatch nests floating, leaning and growing parts, lets Draw fill the innermost one, and lays a
 * separate flat shadow below. Draw needs only a place and a rhythm, so it also works without
 * Hatch.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A butterfly whose wings are flat sheets that rotate around its body.</summary>
internal sealed record Butterfly(Material Edge, Material Wing, Material Light, Material Spot)
{
    private const string Fore = "0.1,0.4 0.9,2.3 2.2,4 3.7,4.9 4.8,4.7 5.1,3.8 4.7,2.3 3.9,1 2.4,0.1 0.2,-0.1";
    private const string ForeInside = "0.6,0.7 1.3,2.2 2.4,3.6 3.6,4.3 4.3,4.1 4.4,3.5 4.1,2.3 3.4,1.3 2.2,0.6";
    private const string ForeLight = "1.7,1.5 2.6,3 3.5,3.7 3.9,3.4 3.7,2.5 3,1.7";
    private const string Hind = "0.1,0.1 2.2,0.1 3.6,-0.5 4.1,-1.7 3.6,-2.9 2.9,-3.4 2.7,-4.6 2.1,-3.6 1.1,-2.6 0.2,-1.2";
    private const string HindInside = "0.5,-0.3 2.1,-0.3 3.2,-0.8 3.6,-1.7 3.2,-2.6 2.4,-2.9 1.3,-2.1 0.6,-1.1";
    private const string HindSpot = "1.9,-1.4 2.5,-1.1 3,-1.5 2.9,-2.1 2.3,-2.2";

    /// <summary>Builds the butterfly that comes out of the cocoon at `hatches`, and its shadow on the ground.</summary>
    public void Hatch(SceneObject flight, double hatches, float seconds, float size, float beat, Material shadow)
    {
        const float height = 5;
        // Slower motions get fewer strokes to fill the same time. With 7 seconds and a beat of
        // 0.5, this is 16: 8 floats of 2 beats, 4 leans of 4 and 32 wing strokes of a half, 8
        // seconds each.
        var times = (int)(seconds / beat) + 2;
        var body = flight.Part("Floats", default).Floats(hatches, 2 * beat, times / 2, new(0.5f, 1.3f, 0))
            .Part("Leans", default, new(58, 0, 0)).Sways(hatches, 4 * beat, times / 4, new(0, 0, 9)).Part("Body", default).Grows(hatches, 0.9f);
        // Scaling only the innermost part keeps the floating distance independent of `size`.
        body.Transform.LocalScale = new(size);
        Draw(body, hatches, beat / 2, 2 * times);

        // The shadow hangs from `flight`, not from the body, so it follows the path without
        // bobbing or leaning.
        var shade = flight.Part("Shadow", new(-0.48f * height, 0.07f - height, 0.5f * height))
            .Leaves(hatches + 6, new(0, -4, 0), 1).Part("Wings", default).Grows(hatches, 0.9f);
        shade.Transform.LocalScale = new(0.85f * size, 1, 0.85f * size);
        foreach (var side in new[] { -1, 1 })
            foreach (var outline in new[] { Fore, Hind }) shade.Solid("Plate " + outline, default, new(side, 0.01f, 1), shadow);
    }

    /// <summary>Draws the butterfly with its wings spread towards the player.</summary>
    /// <param name="every">The duration of each stroke of the wings in seconds.</param>
    public void Draw(SceneObject place, double time, float every, int times)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var wing = place.Part("Wing", default, new(0, side * 34, 0)).Sways(time, every, times, new(0, side * 28, 0));
            // Each unit of `nearer` brings a sheet 0.07 closer to the player, so ForeLight lies at
            // -0.245. Equal depths would let overlapping sheets flicker.
            Cut(Hind, 0, Edge);
            Cut(HindInside, 1, Wing);
            Cut(HindSpot, 2, Spot);
            Cut(Fore, 1.5f, Edge);
            Cut(ForeInside, 2.5f, Wing);
            Cut(ForeLight, 3.5f, Light);
            // The feelers belong to `place`, so they don't flap with the wings.
            place.Board("0,1.6 0.9,3.4 1.15,3.3 0.2,1.5", new(0, 0, -0.1f), side, 1, 0.05f, Edge);

            void Cut(string outline, float nearer, Material paint) => wing.Board(outline, new(0, 0, -0.07f * nearer), side, 1, 0.05f, paint);
        }

        // The body covers the roots of both wings, where they turn.
        place.Solid("Sphere 8", new(0, -0.2f, -0.1f), new(0.6f, 4, 0.6f), Edge);
    }
}
