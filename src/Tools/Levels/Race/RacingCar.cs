using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The racing car: a long red body with bare wheels and the number one. It is about 12 units long.</summary>
internal static class RacingCar
{
    /// <summary>Adds the car as seen from above. Its nose points upwards, and the origin is its middle.</summary>
    /// <param name="rival">The colours of another car; null for the red one.</param>
    public static void AddCarTop(this SceneObject piece, RacePaints paints, (Material Body, Material Shade)? rival = null)
    {
        piece.AddLooseCarTop(paints, rival);
        // The shapes of one colour are drawn together.
        piece.Add<StaticObjectsContainer>();
    }

    /// <summary>Adds the car as seen from above. Its wheels can move by themselves.</summary>
    /// <returns>The four wheels, the front ones first.</returns>
    public static SceneObject[] AddLooseCarTop(this SceneObject piece, RacePaints paints, (Material Body, Material Shade)? rival = null)
    {
        var (red, shade) = rival ?? (paints.Red, paints.Shade);
        Vector2[] body = Outlines.Halves(Outlines.Smooth(new(0, 6.3f), new(0.38f, 6.2f), new(0.7f, 5.75f), new(0.98f, 4.6f), new(1.25f, 2), new(1.5f, -0.8f),
            new(1.42f, -3.2f), new(0.85f, -5.3f), new(0, -6.4f)));
        // The shadow.
        piece.Draw(0, paints.Patch, [.. body.Select(static corner => corner + new Vector2(0.5f, -0.5f))]);
        foreach (var y in new[] { 3.1f, -3.1f })
        {
            piece.Draw(2, paints.Black, Outlines.Box(-2.2f, 2.2f, y - 0.13f, y + 0.13f));
            foreach (var side in Pages.Sides) piece.Draw(2, paints.Black, new(0, y - 0.8f), new(0, y - 0.6f), new(2.1f * side, y + 0.1f), new(2.1f * side, y - 0.1f));
        }

        SceneObject[] wheels = [.. new[] { 3.1f, -3.1f }.SelectMany(y => Pages.Sides.Select(side =>
        {
            var isFront = y > 0;
            var wheel = piece.Part("Wheel", new((isFront ? 2.25f : 2.4f) * side, y, 0));
            wheel.AddTyreTop(paints, isFront ? 0.9f : 1.25f, isFront ? 2 : 2.4f);
            return wheel;
        }))];
        piece.Draw(5, red, body);
        piece.Draw(6, shade, [.. Outlines.Smooth(new(0, 6.3f), new(0.38f, 6.2f), new(0.7f, 5.75f), new(0.98f, 4.6f), new(1.25f, 2), new(1.5f, -0.8f),
            new(1.42f, -3.2f), new(0.85f, -5.3f), new(0, -6.4f)),
            .. Outlines.Smooth(new(0.5f, -5), new(0.85f, -3), new(0.9f, -0.8f), new(0.72f, 2), new(0.55f, 4.4f), new(0.3f, 5.8f))]);
        // The mouth of the radiator.
        piece.Draw(7, paints.Black, Outlines.Oval(0, 5.75f, 0.74f, 0.5f));
        // The number lies on a white disc on the bonnet.
        if (rival is null) piece.AddNumber(paints, new(0, 2.3f), 0.95f);
        // The seat, with the driver's helmet. The visor looks ahead.
        piece.Draw(7, paints.Black, Outlines.Halves(Outlines.Smooth(new(0, -0.4f), new(0.75f, -0.7f), new(0.95f, -1.9f), new(0.6f, -3), new(0, -3.2f))));
        piece.Draw(8, paints.White, Outlines.Oval(0, -1.85f, 1.3f, 1.45f));
        piece.Draw(9, paints.Black, Outlines.Halves(new(0, -1.2f), new(0.42f, -1.32f), new(0.52f, -1.62f), new(0, -1.46f)));
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 3; i++) piece.Draw(7, paints.Black, new(0.75f * side, 0.5f - 0.34f * i), new(1.15f * side, 0.36f - 0.34f * i),
                new(1.15f * side, 0.22f - 0.34f * i), new(0.75f * side, 0.36f - 0.34f * i));
        // The fin behind the driver.
        piece.Draw(8, shade, Outlines.Halves(new(0, -3.1f), new(0.16f, -4), new(0.1f, -6.7f), new(0, -6.7f)));
        return wheels;
    }

    /// <summary>Adds the car as seen from the front. The wheels stand on the origin.</summary>
    /// <returns>The driver's helmet.</returns>
    public static SceneObject AddCarFront(this SceneObject piece, RacePaints paints)
    {
        var helmet = piece.Part("Helmet", new(0, 5.4f, 0.1f));
        helmet.Draw(0, paints.White, Outlines.Halves(Outlines.Smooth(new(0, 1.2f), new(0.85f, 0.85f), new(1.2f, 0), new(1.05f, -1), new(0, -1.3f))));
        helmet.Draw(1, paints.Black, Outlines.Halves(new(0, 0.3f), new(1.02f, 0.4f), new(0.98f, -0.45f), new(0.4f, -0.62f), new(0, -0.5f)));
        foreach (var side in Pages.Sides)
        {
            foreach (var y in new[] { 1.5f, 3 }) piece.Draw(1, paints.Black, new(0, y - 0.1f), new(0, y + 0.25f), new(4 * side, y * 0.5f + 1.32f),
                new(4 * side, y * 0.5f + 1.1f));
            var wheel = piece.Part("Wheel", new(4.3f * side, 2.1f, 0));
            wheel.AddTyreTop(paints, 1.9f, 4.2f, hasShadow: false);
        }

        Vector2[] half = [.. Outlines.Smooth(new(0, 4.9f), new(1, 4.6f), new(1.75f, 3.6f), new(1.95f, 2.3f), new(1.5f, 0.95f), new(0, 0.4f))];
        piece.Draw(5, paints.Red, Outlines.Halves(half));
        piece.Draw(6, paints.Shade, [.. half, .. Outlines.Smooth(new(0.8f, 0.9f), new(1.3f, 2.2f), new(1.2f, 3.5f), new(0.6f, 4.5f))]);
        piece.Draw(7, paints.Black, Outlines.Oval(0, 1.75f, 2.5f, 1.5f));
        for (var i = -2; i <= 2; i++) piece.Draw(8, paints.Shade, Outlines.Box(0.42f * i - 0.05f, 0.42f * i + 0.05f, 1.12f + 0.06f * i * i, 2.38f - 0.06f * i * i));
        piece.AddNumber(paints, new(0, 3.5f), 0.75f);
        return helmet;
    }

    /// <summary>Adds the car as seen from the side. Its nose points to the right, and its wheels stand on the origin.</summary>
    /// <param name="isMirrored">Whether `piece` is mirrored, so that the car drives to the left. The number stays readable.</param>
    public static void AddCarSide(this SceneObject piece, RacePaints paints, bool isMirrored = false)
    {
        piece.Draw(1, paints.White, Outlines.Oval(-1.75f, 3.1f, 1.5f, 1.6f));
        piece.Draw(2, paints.Black, new(-1.7f, 3.5f), new(-1.04f, 3.45f), new(-1, 2.9f), new(-1.5f, 2.85f));
        Vector2[] top = [new(-6.9f, 4), .. Outlines.Smooth(new(-5.6f, 3.7f), new(-4.4f, 2.9f), new(-3.2f, 3.1f), new(-2.6f, 2.9f), new(-2.3f, 2.3f)),
            .. Outlines.Smooth(new(-0.9f, 2.3f), new(-0.6f, 2.75f), new(2, 2.55f), new(4.6f, 2.1f), new(6, 1.6f), new(6.3f, 1.15f))];
        piece.Draw(3, paints.Red, [.. top, .. Outlines.Smooth(new(6.1f, 0.75f), new(4, 0.5f), new(0, 0.42f), new(-4, 0.6f), new(-6.2f, 1.3f))]);
        piece.Draw(4, paints.Shade, [.. Outlines.Smooth(new(-6.2f, 1.3f), new(-4, 0.6f), new(0, 0.42f), new(4, 0.5f), new(6.1f, 0.75f)),
            .. Outlines.Smooth(new(4, 0.95f), new(0, 1), new(-4, 1.2f), new(-6.3f, 1.8f))]);
        piece.Part("Number", new(0.6f, 1.65f, 0)).Sized(isMirrored ? -1 : 1).AddNumber(paints, default, 0.75f);
        foreach (var (x, size) in new[] { (3.3f, 1.1f), (-3.4f, 1.35f) })
        {
            piece.Draw(8, paints.Black, Outlines.Circle(new(x, size), size));
            piece.Draw(9, paints.Grit, Outlines.Circle(new(x, size), 0.45f * size));
            piece.Draw(10, paints.Black, Outlines.Circle(new(x, size), 0.16f * size));
        }
    }

    // Adds the number one on a white disc.
    private static void AddNumber(this SceneObject piece, RacePaints paints, Vector2 middle, float radius)
    {
        piece.Draw(7, paints.White, Outlines.Circle(middle, radius));
        piece.Draw(8, paints.Black, [.. new Vector2[] { new(-0.16f, -0.68f), new(0.2f, -0.68f), new(0.2f, 0.68f), new(-0.06f, 0.68f), new(-0.42f, 0.36f),
            new(-0.42f, 0.1f), new(-0.16f, 0.26f) }
            .Select(corner => middle + radius * corner)]);
    }

    /// <summary>Adds a tyre as seen from above.</summary>
    public static void AddTyreTop(this SceneObject wheel, RacePaints paints, float width, float length, bool hasShadow = true)
    {
        if (hasShadow) wheel.Draw(0, paints.Patch, Tyre(0.4f, -0.4f));
        wheel.Draw(3, paints.Black, Tyre(0, 0));
        for (var i = -1; i <= 1; i++) wheel.Draw(4, paints.Grit, Outlines.Box(-0.3f * width, 0.3f * width, 0.27f * length * i - 0.05f, 0.27f * length * i + 0.05f));

        Vector2[] Tyre(float x, float y)
        {
            var (half, top, corner) = (width / 2, length / 2, 0.22f);
            return [new(x - half, y + corner - top), new(x - half + corner, y - top), new(x + half - corner, y - top), new(x + half, y + corner - top),
                new(x + half, y + top - corner), new(x + half - corner, y + top), new(x - half + corner, y + top), new(x - half, y + top - corner)];
        }
    }
}
