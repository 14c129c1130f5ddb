/*
 * Builds plants and scenery as trees of scene objects, from named shapes sized by factors of the
 * given size, height or radius. Each builder creates a new root, hangs solids and inner parts
 * under it, and gives the timed movements to those, so the root's own place is left to the caller.
 * The instance methods share only the beat and the constructor's materials. The bed fills its
 * rings through the flower method, while the rainbow is static and makes its own materials.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Plants and other scenery for gardens. Times are seconds of the song.</summary>
/// <param name="heart">Material of the centres of flowers.</param>
public sealed class Flora(float beat, Material leaf, Material petal, Material pale, Material heart, Material dark)
{
    private static readonly Vector3 Bud = new(0.42f, 2.1f, 0.42f);

    /// <summary>Builds a flower whose bud springs open.</summary>
    public SceneObject Flower(double time, float size, float height, Material petals, int count = 6)
    {
        var piece = new SceneObject("Flower");
        piece.Solid("Prism 4", new(0, height / 2, 0), new(0.17f, height, 0.17f), leaf);
        piece.Solid("Leaf", new(0.45f * size, height * 0.5f, 0), new(0.4f * size, 0.2f, 0.9f * size), leaf, new(-35, 90, 0));
        var head = piece.Part("Head", new(0, height, 0), new(-24, 0, 0));
        // The count only picks the shape by name, so a shape of that name has to exist. Petals and
        // heart are animated separately, each at its own pace.
        head.Solid($"Petals {count}", new(0, 0.16f * size, 0), new(size, 0.4f * size, size), petals, new(0, 17, 0)).Beats(time, 0.8f, 1, Bud, Ease.OutElastic);
        head.Solid("Sphere 6", new(0, 0.08f * size, 0), new Vector3(0.36f, 0.26f, 0.36f) * size, heart).Grows(time, 0.35f);
        return piece;
    }

    /// <summary>Builds a small flower close to the ground.</summary>
    public SceneObject Daisy(double time, float size, Material petals)
    {
        var piece = new SceneObject("Daisy");
        var head = piece.Part("Head", new(0, 0.25f, 0), new(-12, 0, 0)).Grows(time, 0.6f, Ease.OutElastic);
        head.Solid("Petals 5", new(0, 0.1f * size, 0), new(size, 0.3f * size, size), petals);
        head.Solid("Sphere 6", new(0, 0.06f * size, 0), new Vector3(0.34f, 0.2f, 0.34f) * size, heart);
        return piece;
    }

    /// <summary>Builds a round bed with rings of flowers that open together.</summary>
    public SceneObject Bed(double time, float radius, params ReadOnlySpan<Material> rings)
    {
        var piece = new SceneObject("Bed");
        piece.Solid("Cylinder 24", new(0, 0.1f, 0), new(2 * radius, 0.2f, 2 * radius), dark);
        for (var ring = 0; ring < rings.Length; ring++)
        {
            // The first ring is a single flower in the middle, and ring n holds 6 * n. With radius
            // 3 and three materials, 1, 6 and 12 flowers stand at distances 0, 1 and 2. Neighbours
            // in a ring are thus about 1.05 * radius / rings.Length apart, slightly less than a
            // flower's size. Without materials only the bare bed remains.
            var (away, count) = (radius * ring / rings.Length, ring == 0 ? 1 : 6 * ring);
            for (var i = 0; i < count; i++)
                piece.Part("Place", Vector3.Transform(new(away, 0.1f, 0), Maths.FromEuler(new(0, 360f * i / count, 0))))
                    .Take(Flower(time, 1.15f * radius / rings.Length, 0.9f + 0.5f * (rings.Length - ring), rings[ring], 5));
        }

        piece.Add<Game.Flower>(bed => bed.TriggerTime = (float)time);
        return piece;
    }

    /// <summary>Builds a row of stepping stones that rise and sink in a wave, `times` times.</summary>
    public SceneObject Stones(double time, int times, int count, float size)
    {
        var piece = new SceneObject("Stones");
        for (var i = 0; i < count; i++)
        {
            // One movement up or down takes half a beat, so `times` waves need 2 * times
            // movements. The even number brings each stone back to rest.
            var stone = piece.Part("Stone", new(i * size * 1.1f, 0, 0.5f * size * MathF.Sin(i * 1.3f))).Floats(time, beat / 2, 2 * times, new(0, 0.5f, 0));
            stone.Solid("Cylinder 9", new(0, 0.1f, 0), new(size, 0.5f, size * 0.86f), pale, new(0, i * 50, 0));
            stone.Solid("Cylinder 9", new(0, 0.38f, 0), new(size * 0.7f, 0.06f, size * 0.6f), leaf, new(0, i * 50, 0));
        }

        // All stones get the same start time, and nothing else here staggers them. A beat of 0.5
        // and a size of 2 give a gap of 0.125.
        piece.Add<FirstCubes>(wave => wave.cubesGap = beat / 2 / size);
        return piece;
    }

    /// <summary>Builds a mushroom whose cap bounces `times` times, once a beat.</summary>
    public SceneObject Mushroom(double time, int times, float size, float height, Material cap, Material dots)
    {
        var piece = new SceneObject("Mushroom");
        piece.Solid("Cylinder 8", new(0, height / 2, 0), new(0.3f * size, height, 0.3f * size), pale);
        var head = piece.Part("Cap", new(0, height, 0), new(-8, 0, 0)).Beats(time, beat, times, new(1.16f, 0.62f, 1.16f), Ease.OutBack);
        head.Solid("Sphere 12", default, new(size, 0.72f * size, size), cap);
        Vector2[] spots = [new(12, 200), new(44, 262), new(46, 190), new(48, 330), new(50, 60), new(44, 120)];
        foreach (var (i, spot) in spots.Index())
        {
            var (down, around) = (spot.X * Maths.Radians, spot.Y * Maths.Radians);
            // Each spot holds two angles in degrees: down from the top, then around. The factor
            // 0.72 is the cap's height relative to its width and must follow it, or the dots leave
            // the surface. For size 2, the first spot lands near (-0.20, 0.70, -0.07).
            var place = new Vector3(MathF.Sin(down) * MathF.Cos(around), MathF.Cos(down) * 0.72f, MathF.Sin(down) * MathF.Sin(around)) * size / 2;
            head.Solid("Sphere 6", place, new Vector3(0.2f, 0.12f, 0.2f) * size * (i == 0 ? 1.25f : 1), dots);
        }

        return piece;
    }

    /// <summary>Builds a young fern that unrolls.</summary>
    public SceneObject Fern(double time, float size, int fronds = 3)
    {
        const int parts = 6;
        var piece = new SceneObject("Fern");
        for (var frond = 0; frond < fronds; frond++)
        {
            // Spreads the fronds by 75 degrees around 180, so three face 105, 180 and 255. The
            // tilt points the z axis, along which the joints follow, almost straight up.
            var end = piece.Part("Root", default, new(-82, 180 + (frond - (fronds - 1) / 2f) * 75, 0));
            for (var i = 0; i < parts; i++)
            {
                var (length, width) = (size * 0.2f, size * (0.26f - 0.2f * i / (parts - 1)));
                // Each joint becomes the child of the one before, so the bends add up: five of 15
                // degrees tip the end over by 75. With three fronds, the last joint starts 0.14 +
                // 0.15 = 0.29 s after `time`.
                end = end.Part("Joint", new(0, 0, i == 0 ? 0 : length * 0.86f), new(i == 0 ? 0 : 15, 0, 0))
                    .Unfolds(time + frond * 0.07 + i * 0.03, new(i == 0 ? 0 : 46, 0, 0), 0.9f);
                end.Solid("Leaf", new(0, 0, length / 2), new(width * 2, 0.18f * size, length * 1.5f), leaf);
            }
        }

        return piece;
    }

    /// <summary>Builds a sunflower whose petals turn like a wheel, in `times` steps of one beat each.</summary>
    public SceneObject Sunflower(double time, int times, float size, float height, Material petals)
    {
        var piece = new SceneObject("Sunflower");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.24f, height, 0.24f), leaf);
        var head = piece.Part("Head", new(0, height, 0), new(-52, 0, 0));
        // Twelve petals stand 30 degrees apart, so each step puts a petal where its neighbour was.
        // Another number of petals needs another angle.
        head.Solid("Petals 12", new(0, 0.08f * size, 0), new(size, 0.22f * size, size), petals).Ticks(time, beat, times, new(0, 30, 0));
        head.Solid("Sphere 10", new(0, 0.05f * size, 0), new Vector3(0.5f, 0.2f, 0.5f) * size, heart);
        return piece;
    }

    /// <summary>Builds a round leaf that floats up and down on the water, with a flower that opens on it.</summary>
    public SceneObject Lotus(double time, float size, Material petals)
    {
        var piece = new SceneObject("Lotus");
        // Starts at 0 and repeats endlessly, with two beats for each way. Pad uses the same start
        // and pace, so the leaves on the water move in step.
        var pad = piece.Part("Pad", new(0, 0.12f, 0)).Floats(0, beat * 2, -1, new(0, 0.16f, 0));
        pad.Solid("Pad 14", default, new(size, 0.12f, size), leaf, new(0, 30, 0));
        // The inner, higher layer is turned by about half the 45 degrees between its petals, so it
        // shows in the gaps of the outer one.
        foreach (var (i, share) in new[] { 0.72f, 0.46f }.Index())
            pad.Solid("Petals 8", new(0, 0.2f * size, 0), new Vector3(share, 0.3f + 0.1f * i, share) * size, petals, new(0, i * 22, 0))
                .Beats(time + i * 0.06, 0.8f, 1, new(0.4f, 1.4f, 0.4f), Ease.OutElastic);
        return piece;
    }

    /// <summary>
    /// Builds a floating leaf without a flower. `turn` is in degrees and turns only the leaf inside
    /// the moving part, so neighbours can look different.
    /// </summary>
    public SceneObject Pad(float size, float turn)
    {
        var piece = new SceneObject("Pad");
        piece.Part("Pad", new(0, 0.12f, 0)).Floats(0, beat * 2, -1, new(0, 0.14f, 0)).Solid("Pad 14", default, new(size, 0.12f, size), leaf, new(0, turn, 0));
        return piece;
    }

    /// <summary>Builds a tree whose crown springs open.</summary>
    public SceneObject Tree(double time, float height, Material blossom)
    {
        var piece = new SceneObject("Tree");
        piece.Solid("Cylinder 6", new(0, height * 0.27f, 0), new(height * 0.11f, height * 0.54f, height * 0.11f), dark);
        Vector4[] balls = [new(0, 0.74f, 0, 0.54f), new(-0.27f, 0.54f, 0.02f, 0.4f),
            new(0.27f, 0.58f, -0.04f, 0.42f), new(0.02f, 0.5f, -0.26f, 0.34f), new(0.08f, 0.98f, 0.02f, 0.32f)];
        var crown = piece.Part("Crown", new(0, height * 0.42f, 0)).Beats(time, 0.8f, 1, new(0.34f), Ease.OutElastic);
        // The balls are given as shares of the tree's height, counted from the ground. Subtracting
        // the crown's own 0.42 keeps them there, so both values must change together. At height 5,
        // the first ball sits 1.6 above the crown's origin.
        foreach (var ball in balls) crown.Solid("Facets 9", (ball.AsVector3() - new Vector3(0, 0.42f, 0)) * height, new(ball.W * height), blossom);
        return piece;
    }

    /// <summary>Builds a bush that is squashed for a moment `times` times, once every two beats.</summary>
    public SceneObject Bush(double time, int times, float size, Material leaves)
    {
        var piece = new SceneObject("Bush");
        var bush = piece.Part("Bush", default).Beats(time, beat * 2, times, new(1.07f, 0.86f, 1.07f), Ease.OutBack);
        bush.Solid("Facets 10", new(0, 0.3f * size, 0), new(size, 0.95f * size, size), leaves);
        bush.Solid("Facets 9", new Vector3(0.55f, 0.12f, -0.2f) * size, new Vector3(0.66f, 0.6f, 0.66f) * size, leaves);
        return piece;
    }

    /// <summary>Builds a trampoline that sinks and springs back. It is lowest at `time`.</summary>
    public SceneObject Trampoline(double time, float size, float height)
    {
        var piece = new SceneObject("Trampoline");
        piece.Solid("Cylinder 8", new(0, height / 2, 0), new(0.34f * size, height, 0.34f * size), pale);
        // The first movement starts 0.07 s early and lasts 0.07 s, so it reaches the lowest point
        // at `time`. The second one returns.
        var cap = piece.Part("Cap", new(0, height, 0)).Floats(time - 0.07, 0.07f, 2, new(0, -0.45f, 0), Ease.OutQuad);
        cap.Solid("Sphere 14", new(0, -0.26f * size, 0), new(size, 0.5f * size, size), petal);
        for (var i = 0; i < 6; i++)
        {
            var way = Vector3.Transform(new(0.32f, -0.075f, 0), Maths.FromEuler(new(0, i * 60, 0)));
            cap.Solid("Sphere 6", way * size, new Vector3(0.17f, 0.05f, 0.17f) * size, pale);
        }

        return piece;
    }

    /// <summary>Builds a giant flower that opens in three steps.</summary>
    public SceneObject Giant(double outer, double inner, double last, float size, float height)
    {
        var piece = new SceneObject("Giant");
        piece.Solid("Petals 9", new(0, height / 2, 0), new(size, height, size), petal, new(0, 10, 0))
            .Beats(outer, 1.3f, 1, new(0.34f, 2.2f, 0.34f), Ease.OutElastic);
        // Nine petals stand 40 degrees apart. Turned by 20 against the outer ring, these fill its
        // gaps.
        piece.Solid("Petals 9", new(0, height * 0.6f, 0), new(size * 0.7f, height, size * 0.7f), pale, new(0, 30, 0))
            .Beats(inner, 1.3f, 1, new(0.34f, 2.2f, 0.34f), Ease.OutElastic);
        piece.Part("Heart", new(0, height * 0.3f, 0))
            .Grows(last, 0.8f, Ease.OutElastic)
            .Solid("Sphere 16", default, new(size * 0.3f, height, size * 0.3f), heart);
        return piece;
    }

    /// <summary>Builds a water mill whose wheel turns in `times` steps of one beat each.</summary>
    public SceneObject Mill(double time, int times, float size)
    {
        var piece = new SceneObject("Mill");
        piece.Solid("Cube", new Vector3(0, 0.45f, 0.7f) * size, new Vector3(0.9f, 0.9f, 0.9f) * size, pale);
        piece.Solid("Cone 4", new Vector3(0, 1.25f, 0.7f) * size, new Vector3(1.7f, 0.8f, 1.7f) * size, petal, new(0, 45, 0));
        // Eight spokes stand 45 degrees apart, so each step puts a spoke where its neighbour was.
        // As the paddles alternate in colour, the picture repeats after two steps.
        var wheel = piece.Part("Wheel", new Vector3(0, 0.5f, 0.1f) * size).Ticks(time, beat, times, new(0, 0, -45));
        for (var i = 0; i < 8; i++)
        {
            var spoke = wheel.Part("Spoke", default, new(0, 0, i * 45));
            spoke.Solid("Cube", new Vector3(0, 0.35f, 0) * size, new Vector3(0.07f, 0.7f, 0.12f) * size, heart);
            spoke.Solid("Cube", new Vector3(0, 0.74f, 0) * size, new Vector3(0.42f, 0.14f, 0.34f) * size, i % 2 == 0 ? heart : petal);
        }

        return piece;
    }

    /// <summary>Builds a rainbow whose bands grow at the given notes. From `end` on, the bands sink into the ground.</summary>
    public static SceneObject Rainbow(IReadOnlyList<double> notes, double end, float radius)
    {
        string[] bands = ["#FF5C7C", "#FF9C4A", "#FFE052", "#5FD68A", "#58A8F2"];
        var piece = new SceneObject("Rainbow");
        foreach (var (i, band) in bands.Index())
        {
            var size = radius * 2 * MathF.Pow(0.935f, i);
            // Sinking and growing sit on two nested parts, so each has a transform of its own.
            // Three notes serve the five bands as 0, 1, 2, 0, 1; the list must not be empty, and
            // notes after the fifth are ignored. The drop exceeds the outer radius, so every band
            // disappears.
            piece.Part("Band", new(0, 0, i * 0.05f))
                .Leaves(end + i * 0.05, new(0, -radius * 1.3f, 0), 0.6f, Ease.InBack).Part("Grow", default).Grows(notes[i % notes.Count], 0.7f)
                .Solid("Ripple 48", default, new(size, 1, size), new(Shaders.Diffuse, "Band") { Color = Palette.Read(band) }, new(-90, 0, 0));
        }

        return piece;
    }
}
