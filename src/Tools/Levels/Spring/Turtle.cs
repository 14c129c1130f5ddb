/*
 * Builds an animated turtle from nested parts and returns the outermost one. The outer parts carry
 * the dive and the rise, and an inner one scales the body, so the depth of the dive does not grow
 * with `size`. Flippers and head sway in strokes of two beats, timed from `comes`.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A turtle as large as an island, seen from above. It comes up out of the water, swims and dives.</summary>
internal sealed record Turtle(Material Shell, Material Skin, Material Rim, Material Cheeks, Material White, Material Ink)
{
    private const string Flipper = "0,0.9 1.6,1.1 3.4,0.5 4.9,-0.9 5.4,-2.4 4.4,-2 3,-1.2 1.4,-0.9 0,-0.9";

    public SceneObject Build(double comes, float seconds, float size, float beat)
    {
        const float deep = 8;
        var piece = new SceneObject("Turtle");
        // The dive starts one second before the end, so that it is over at `comes + seconds`.
        var turtle = piece.Part("Dives", default).Leaves(comes + seconds - 1, new(0, -deep, 0), 1, Ease.InSine)
            .Part("Comes up", default).Comes(comes, new(0, -deep, 0), 1, Ease.OutSine).Part("Size", default);
        turtle.Transform.LocalScale = new(size);
        // Ten seconds with a beat of 0.5 give 10 + 2 strokes. The spare ones cover the rounding
        // and the back flippers, which start a beat late.
        var strokes = (int)(seconds / beat / 2) + 2;
        foreach (var side in new[] { -1, 1 })
            foreach (var (ahead, width) in new[] { (3.2f, 1f), (-4.2f, 0.6f) })
                turtle.Part("Flipper", new(3.6f * side, 0.2f, ahead)).Sways(comes + (ahead < 0 ? beat : 0), 2 * beat, strokes, new(0, 20 * side, 0))
                    .Solid("Plate " + Flipper, default, new(width * side, 0.3f, width), Skin);

        turtle.Solid("Cylinder 24", new(0, 0.3f, 0), new(10.2f, 0.5f, 12.4f), Rim);
        turtle.Solid("Sphere 20", new(0, 0.3f, 0), new(Width, Height, Length), Shell);
        // The plates of the shell lie on its curve.
        foreach (var (x, z, width) in new[] { (0f, 0f, 2.9f), (0, 3, 2.5f), (0, -3, 2.5f), (2.5f, 1.5f, 2.2f), (2.5f, -1.5f, 2.2f), (-2.5f, 1.5f, 2.2f), (-2.5f, -1.5f, 2.2f) })
        {
            // Solves the ellipsoid of the shell for its height at x and z, as a share of `Height`.
            // For (2.5, 1.5) this is 0.4, so the plate lies at 0.34 + 1.6. A centre outside the
            // shell would give the root of a negative number, NaN.
            var up = MathF.Sqrt(1 - 4 * x * x / (Width * Width) - 4 * z * z / (Length * Length)) / 2;
            // The normal of the ellipsoid, whose direction gives the two tilts of the plate.
            var slope = new Vector3(x / (Width * Width), up / Height, z / (Length * Length));
            turtle.Solid("Prism 6", new(x, 0.34f + up * Height, z), new(width, 0.16f, width), Skin,
                new Vector3(MathF.Atan2(slope.Z, slope.Y), 0, -MathF.Atan2(slope.X, slope.Y)) * Maths.Degrees);
        }

        var head = turtle.Part("Head", new(0, 0.5f, 5.6f)).Sways(comes, 2 * beat, strokes, new(0, 8, 0));
        head.Solid("Sphere 14", new(0, 0, 1.5f), new(2.9f, 2, 3.8f), Skin);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 10", new(0.95f * side, 0.7f, 2), new(0.9f), White);
            head.Solid("Sphere 8", new(1.02f * side, 1, 2.2f), new(0.5f), Ink);
            head.Solid("Cylinder 10", new(0.8f * side, 0.86f, 1), new(0.6f, 0.06f, 0.6f), Cheeks, new(0, 0, -30 * side));
        }

        // The turn by -90 degrees lays the cone down, so its height of 2.2 runs along z.
        turtle.Solid("Cone 6", new(0, 0.2f, -6.7f), new(1, 2.2f, 0.6f), Skin, new(-90, 0, 0));
        return piece;
    }

    /// <summary>
    /// The full axes of the shell, shared by its sphere and the formula for the plates, so that
    /// both change together.
    /// </summary>
    private const float Width = 9.2f, Height = 4, Length = 11.4f;
}
