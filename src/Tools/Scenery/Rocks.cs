/*
 * Builds rocks and dunes from a few simple solids, without any animation. Any(number, ...)
 * supplies the variation and is used as a share from 0 to 1; its second argument differs from
 * feature to feature, so that size, turn and offset vary independently. Stack and Range pass
 * number + i, which gives each layer or peak its own look. Range builds its mountains with Peak.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Rocks, mountains and dunes. `number` varies the shape.</summary>
public static class Rocks
{
    public static SceneObject Boulder(int number, float size, Material rock)
    {
        var piece = new SceneObject("Boulder");
        piece.Solid("Crystal 6", new(0, 0.16f * size, 0), new Vector3(1, 0.9f + 0.3f * Any(number, 1), 0.86f) * size, rock, new(8, 360 * Any(number, 2), 12));
        // The small stone lies on the right for even numbers and on the left for odd ones.
        piece.Solid("Crystal 5", new Vector3(0.42f - 0.84f * (number % 2), 0.04f, -0.22f) * size,
            new Vector3(0.56f, 0.5f, 0.5f) * size, rock, new(-10, 360 * Any(number, 3), 6));
        return piece;
    }

    /// <summary>Builds a rock worn by wind: layers on top of each other, the top one in its own colour.</summary>
    public static SceneObject Stack(int number, float width, float height, Material rock, Material top, int layers = 4)
    {
        var piece = new SceneObject("Stack");
        for (var i = 0; i < layers; i++)
        {
            var (share, thick) = (1 - 0.5f * i / layers + 0.16f * Any(number + i, 4), height / layers);
            // Before the random share of up to 0.16, four layers have widths of 1, 0.875, 0.75 and
            // 0.625. The extra 2 % of thickness makes the layers overlap, so no gap shows between
            // them.
            piece.Solid("Prism 7", new((Any(number + i, 5) - 0.5f) * 0.12f * width, (i + 0.5f) * thick, 0),
                new(width * share, thick * 1.02f, width * share * 0.9f), i == layers - 1 ? top : rock, new(0, 360 * Any(number + i, 6), 0));
        }

        return piece;
    }

    public static SceneObject Peak(int number, float width, float height, Material rock, Material snow, int sides = 6)
    {
        const float snowy = 0.36f;
        var piece = new SceneObject("Peak");
        var turn = new Vector3(0, 360 * Any(number, 7), 0);
        piece.Solid($"Cone {sides}", new(0, height / 2, 0), new(width, height, width), rock, turn);
        // The cap is slightly wider and higher than the rock beneath, or the two surfaces would
        // coincide. At height 10 it reaches from 6.6 to 10.2. The shared turn keeps the edges of
        // both cones in line.
        piece.Solid($"Cone {sides}", new(0, height * (1 - snowy / 2) + 0.02f * height, 0),
            new(width * snowy * 1.08f, height * snowy, width * snowy * 1.08f), snow, turn);
        // The side peak has 62 to 82 % of the main one's size.
        var foot = 0.62f + 0.2f * Any(number, 8);
        piece.Solid($"Cone {sides}", new(width * (number % 2 == 0 ? 0.36f : -0.36f), height * foot / 2, -0.14f * width),
            new(width * foot, height * foot, width * foot), rock, new(0, turn.Y + 20, 0));
        return piece;
    }

    /// <summary>Builds a chain of peaks, spread over `length` units.</summary>
    public static SceneObject Range(int number, float length, float height, Material rock, Material snow)
    {
        var piece = new SceneObject("Range");
        // Peaks stand about 0.8 heights apart, and there are at least two: length 30 and height 7
        // give 5.36, so 5 peaks.
        var count = Math.Max((int)(length / height / 0.8f), 2);
        for (var i = 0; i < count; i++)
        {
            var tall = height * (0.6f + 0.4f * Any(number + i, 9));
            piece.Part("Place", new(length * ((i + 0.5f) / count - 0.5f), 0, height * 0.5f * Any(number + i, 10)))
                .Take(Peak(number + i, tall * 1.5f, tall, rock, snow));
        }

        return piece;
    }

    /// <summary>Builds a flat drawing of a dune, `length` units long. Its lit and shaded sides meet at the crest.</summary>
    public static SceneObject DrawnDune(float length, Material lit, Material shade)
    {
        const int steps = 12;
        var piece = new SceneObject("Drawn dune");
        foreach (var (width, side) in new[] { (0.3f, lit), (-0.2f, shade) })
        {
            // Both sides start from this same S-shaped line, so no gap opens between them.
            var crest = Enumerable.Range(0, steps + 1).Select(static i => (X: (float)i / steps - 0.5f, Y: 0.1f * MathF.Sin(i * MathF.Tau / steps)));
            // The way back leaves out the two ends, because the cosine is zero there and the
            // points would repeat those of the crest.
            var edge = crest.Skip(1).SkipLast(1).Reverse().Select(place => (place.X, Y: place.Y + width * MathF.Cos(place.X * MathF.PI)));
            // Invariant formatting keeps the decimal point in every culture; a decimal comma would
            // clash with the one between x and y.
            piece.Solid("Plate " + string.Join(' ', crest.Concat(edge).Select(static place => FormattableString.Invariant($"{place.X:0.###},{place.Y:0.###}"))),
                default, new(length, 0.01f, 0.62f * length), side);
        }

        return piece;
    }

    /// <summary>Builds a dune of three overlapping mounds.</summary>
    public static SceneObject Dune(int number, float length, float height, Material sand)
    {
        var piece = new SceneObject("Dune");
        var turn = 40 * Any(number, 11) - 20;
        // The mound is sunk into the ground: half of 2.4 heights less 0.2 leaves its top at one
        // height.
        piece.Solid("Crystal 8", new(0, -0.2f * height, 0), new(length, height * 2.4f, length * 0.72f), sand, new(0, turn, 0));
        piece.Solid("Crystal 7", new(length * 0.36f, -0.2f * height, -length * 0.16f),
            new(length * 0.8f, height * 1.6f, length * 0.5f), sand, new(0, turn + 12, 0));
        piece.Solid("Crystal 7", new(length * -0.34f, -0.2f * height, length * 0.14f),
            new(length * 0.7f, height * 1.3f, length * 0.5f), sand, new(0, turn - 14, 0));
        return piece;
    }
}
