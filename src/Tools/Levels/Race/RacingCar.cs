using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the hungry racing car: a long red body with bare wheels, the number one, and a radiator full of teeth.</summary>
internal static class RacingCar
{
    /// <summary>The joint of the jaws in <see cref="AddCarSide"/>.</summary>
    private static readonly Vector3 joint = new(3.2f, 2.3f, 0);

    /// <summary>The corners of the car's number. It is about 1.4 units high.</summary>
    public static IReadOnlyList<Vector2> One { get; } = [new(-0.16f, -0.68f), new(0.22f, -0.68f), new(0.22f, 0.68f), new(-0.06f, 0.68f), new(-0.46f, 0.36f),
        new(-0.46f, 0.06f), new(-0.16f, 0.22f)];

    /// <summary>Draws the car from the side. Its mouth is on the right, and its wheels stand on the origin. It is 15 units long.</summary>
    /// <param name="isMirrored">Whether `piece` is mirrored, so that the mouth is on the left. The number stays readable.</param>
    /// <returns>The lower jaw, which can turn.</returns>
    public static SceneObject AddCarSide(this SceneObject piece, RacePaints paints, bool isMirrored = false)
    {
        piece.AddWheel(paints, 10, new(0.9f, 1.4f), 1.4f);
        piece.AddWheel(paints, 10, new(-4.4f, 1.8f), 1.8f);
        return piece.AddBodySide(paints, isMirrored);
    }

    /// <summary>Draws the car from the side, without its wheels.</summary>
    /// <returns>The lower jaw, which can turn.</returns>
    public static SceneObject AddBodySide(this SceneObject piece, RacePaints paints, bool isMirrored = false)
    {
        piece.Draw(3, paints.Red, [new(-7.6f, 5.6f), .. Soft(new(-6.2f, 4.2f), new(-4.6f, 3.3f), new(-2, 3.3f), new(0.6f, 3.9f), new(3.2f, 4.9f)),
            .. Soft(new(3, 0.4f), new(0, 0.5f), new(-4, 0.8f), new(-6.8f, 1.8f))]);
        return piece.Part("Jaws", joint).AddJaws(paints, isMirrored);
    }

    /// <summary>Draws the jaws from the side, and the number above them. They open to the right from their joint, the origin.</summary>
    /// <param name="throat">The colour between the jaws; null for black.</param>
    /// <returns>The lower jaw, which can turn.</returns>
    public static SceneObject AddJaws(this SceneObject jaws, RacePaints paints, bool isMirrored = false, Material? throat = null)
    {
        Vector2 upper = new(4.6f, 1.2f), lower = new(3.8f, -1.5f);
        jaws.Draw(1, throat ?? paints.Black, new(-0.5f, 0), upper * 0.96f, lower * 0.96f);
        jaws.Draw(4, paints.Red, [.. Soft(new(-1.9f, -0.6f), new(-1.4f, 1.6f), new(0.4f, 2.8f), new(2.7f, 2.9f), new(4.5f, 2.3f), new(4.9f, 1.6f)),
            upper, default]);
        jaws.Part("Number", new(0.9f, 1.55f, 0)).Sized(isMirrored ? -1 : 1).AddNumber(paints, 5, default, 0.95f);
        var jaw = jaws.Part("Jaw", default);
        jaw.Draw(4, paints.Red, [default, lower, .. Soft(new(3.8f, -2), new(2.4f, -2.4f), new(-0.6f, -2.2f), new(-1.8f, -1), new(-1.6f, 0))]);
        AddTeeth(jaws, upper, -1);
        AddTeeth(jaw, lower, 1);
        return jaw;

        void AddTeeth(SceneObject part, Vector2 lip, int side)
        {
            const int count = 4;
            var along = Vector2.Normalize(lip);
            var aside = new Vector2(-along.Y, along.X) * side;
            for (var i = 0; i < count; i++)
            {
                var (from, to) = (lip * (0.24f + 0.19f * i), lip * (0.24f + 0.19f * (i + 1)));
                part.Draw(6, paints.White, from, to, (from + to) / 2 + aside * (0.75f + 0.1f * i));
            }
        }
    }

    /// <summary>Draws a wheel from the side.</summary>
    public static void AddWheel(this SceneObject piece, RacePaints paints, int layer, Vector2 place, float radius)
    {
        piece.Draw(layer, paints.Black, Disc(place, radius));
        piece.Draw(layer + 1, paints.White, Disc(place, 0.48f * radius));
        piece.Draw(layer + 2, paints.Black, Disc(place, 0.2f * radius));
    }

    /// <summary>Draws the number one on a white disc.</summary>
    public static void AddNumber(this SceneObject piece, RacePaints paints, int layer, Vector2 middle, float radius)
    {
        piece.Draw(layer, paints.White, Disc(middle, radius));
        piece.Draw(layer + 1, paints.Black, [.. One.Select(corner => middle + radius * corner)]);
    }

    /// <summary>Draws the car from the front. Its radiator is a mouth full of teeth. It is 27 units wide, and its head is 10 units high.</summary>
    public static void AddCarFront(this SceneObject piece, RacePaints paints)
    {
        // The axles, and the tyres. Only a wide window shows the rear ones.
        piece.Draw(0, paints.Black, Box(-13, 13, 3.6f, 4.6f));
        piece.Draw(1, paints.Black, Box(-6, 6, 0.2f, 1));
        foreach (var side in Pages.Sides)
        {
            piece.AddTyre(paints, 1, 11 * side, 4.4f, -5, 8);
            piece.AddTyre(paints, 2, 5.9f * side, 3.6f, -7.5f, 4);
        }

        piece.Draw(6, paints.Red, Halves(Soft(new(0, 8.4f), new(2.2f, 8), new(3.9f, 5.6f), new(4.2f, 2.6f), new(3.2f, -0.2f), new(1.6f, -1.1f),
            new(0, -1.3f))));
        piece.AddNumber(paints, 7, new(0, 6.2f), 1.5f);
        piece.Draw(7, paints.Black, Halves(Soft(new(0, 3.8f), new(2, 3.9f), new(3.4f, 3.5f), new(3, 1), new(1.6f, -0.2f), new(0, -0.4f))));
        foreach (var x in new[] { -2.32f, -1.16f, 0, 1.16f, 2.32f })
        {
            const float half = 0.58f;
            var (upper, lower) = (4 - 0.04f * x * x, 0.22f * x * x - 0.5f);
            piece.Draw(8, paints.White, new(x - half, upper), new(x + half, upper), new(x, 2.2f));
            if (MathF.Abs(x) < 2) piece.Draw(8, paints.White, new(x - half, lower), new(x + half, lower), new(x, 1.3f));
        }
    }

    // Draws a tyre from the front. Its corners are cut.
    private static void AddTyre(this SceneObject piece, RacePaints paints, int layer, float x, float width, float bottom, float top)
    {
        const float cut = 0.9f;
        var (left, right) = (x - width / 2, x + width / 2);
        piece.Draw(layer, paints.Black, new(left, bottom + cut), new(left + cut, bottom), new(right - cut, bottom), new(right, bottom + cut),
            new(right, top - cut), new(right - cut, top), new(left + cut, top), new(left, top - cut));
    }

    /// <summary>Draws the car from above. Its mouth points upwards, and the origin is its middle. It is 13 units long.</summary>
    public static void AddCarTop(this SceneObject piece, RacePaints paints)
    {
        const float lip = 5.3f;
        foreach (var (y, size) in new[] { (1.9f, 0.85f), (-3.6f, 1.1f) })
        {
            piece.Draw(2, paints.Black, Box(-2.6f, 2.6f, y - 0.2f, y + 0.2f));
            foreach (var side in Pages.Sides) piece.Draw(2, paints.Black, Box(3 * side - size, 3 * side + size, y - 1.6f * size, y + 1.6f * size));
        }

        piece.Draw(5, paints.Red, Halves([new(0, lip), .. Soft(new(1.2f, lip), new(1.6f, 4), new(1.35f, 1), new(1.4f, -2.4f), new(0.8f, -5), new(0, -6.8f))]));
        for (var i = -1; i <= 1; i++) piece.Draw(5, paints.White, new(0.8f * i - 0.4f, lip), new(0.8f * i + 0.4f, lip), new(0.8f * i, lip + 1.1f));
        piece.AddNumber(paints, 7, new(0, 2.9f), 1.2f);
        piece.Draw(7, paints.Black, Oval(0, -1.6f, 1.7f, 2.6f));
    }
}
