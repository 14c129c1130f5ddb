using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Camels that walk or rest.</summary>
internal static class DesertCaravan
{
    private const string Outline = "0.2,0 0.5,0 0.7,1.7 1,1.8 1,0 1.3,0 1.4,1.8 2.7,1.8 2.6,0 2.9,0 3.05,1.7 3.3,1.8 3.3,0 3.6,0 3.7,2.1 4.2,2.3 "
        + "4.7,3 4.9,4.1 5.6,4 5.7,4.3 5,4.8 4.6,4.6 4.3,3.4 3.8,3 3.1,3.3 2.5,4.2 1.9,3.3 0.8,3.2 0.4,2.6";

    /// <summary>Builds a row of `count` camels of different sizes. The tallest camel is about `height` units tall.</summary>
    public static SceneObject Walk(int count, float height, Material shadow)
    {
        var piece = new SceneObject("Caravan");
        for (var i = 0; i < count; i++)
        {
            var size = height * (0.21f - 0.03f * (i * 2 % 3));
            piece.Board(Outline, new(i * -1.6f * height, 0, 0), size, size, 0.05f, shadow);
        }

        return piece;
    }

    /// <summary>Builds a flat camel on very long legs. The camel faces right and takes a step every `step` seconds.</summary>
    /// <param name="swing">The angle by which the legs swing to both sides, in degrees.</param>
    public static SceneObject Stalker(float height, double from, float step, float swing, DesertPaints paints)
    {
        var piece = new SceneObject("Camel on long legs");
        var (size, legs) = (0.072f * height, 0.76f * height);
        foreach (var (i, x) in new[] { 0.8f, 2.9f, 1.2f, 3.3f }.Index())
            piece.Part("Leg", new(x * size, legs, i < 2 ? 0.3f : -0.3f)).Sways(from + (i is 0 or 3 ? step : 0), step, -1, new(0, 0, swing))
                .Board("-0.036,0.02 0.036,0.02 0.02,-0.4 0.024,-0.46 0.014,-0.52 0.011,-0.96 0.03,-1.02 -0.018,-1.02 -0.011,-0.96 -0.014,-0.52 -0.026,-0.46 -0.02,-0.4",
                    default, legs, legs, 0.2f, i < 2 ? paints.Shade : paints.Layers);
        piece.Solid("Cylinder 16", new(2.05f * size, 0.06f, 0), new(5.6f * size, 0.01f, 1.6f * size), paints.Deep);
        var body = piece.Part("Body", new(0, legs - 1.9f * size, 0)).Floats(from, step / 2, -1, new(0, 0.16f * size, 0));
        Cut("0.2,3.1 0.4,2.2 1,1.8 2.7,1.7 3.3,1.8 3.7,2.1 4.2,2.3 4.7,3 4.9,4.1 5.6,4 5.7,4.3 5,4.8 4.6,4.6 4.3,3.4 3.8,3 3.1,3.3 0.8,3.2 0.4,3", 0, paints.Layers);
        // The cloth hangs down below the belly.
        Cut("1.2,3.3 3.1,3.3 3.2,1.5 2.9,1.1 2.6,1.5 2.3,0.9 2,1.5 1.7,1.1 1.2,1.5", 1, paints.Accent);
        Cut("1.25,2.9 3.12,2.9 3.14,2.6 1.23,2.6", 2, paints.Pale);
        // The pavilion for the riders.
        Cut("1.2,3.2 3.1,3.2 3,3.5 2.8,3.5 2.8,4.9 1.5,4.9 1.5,3.5 1.3,3.5", 2, paints.Shade);
        foreach (var x in new[] { 1.35f, 2.1f, 2.8f }) Cut(FormattableString.Invariant($"{x},3.3 {x + 0.16f},3.3 {x + 0.16f},5 {x},5"), 3, paints.Pale);
        Cut("0.9,4.8 3.4,4.8 2.9,5.5 2.3,5.9 2.15,6.7 2,5.9 1.4,5.5", 3, paints.Accent);
        return piece;

        void Cut(string outline, int layer, Material paint) => body.Board(outline, new(0, 0, -0.08f * layer), size, size, 0.2f, paint);
    }

    /// <summary>Builds a camel that rests and turns its head towards the line.</summary>
    public static SceneObject Rest(float size, Material fur, Material cloth, Material dark)
    {
        var piece = new SceneObject("Camel");
        // The cloth surrounds the middle of the body, below the hump.
        Form("Sphere 16", new(0, 0.5f, -0.1f), new(0.76f, 0.76f, 1.66f), fur);
        Form("Sphere 16", new(0, 0.5f, -0.16f), new(0.86f, 0.86f, 0.94f), cloth);
        Form("Sphere 10", new(0, 0.94f, -0.16f), new(0.34f, 0.4f, 0.46f), fur);
        // The folded legs lie close to the belly.
        foreach (var side in new[] { -1, 1 })
        {
            Form("Sphere 8", new(0.2f * side, 0.16f, 0.5f), new(0.24f, 0.3f, 0.66f), fur);
            Form("Sphere 8", new(0.28f * side, 0.27f, -0.56f), new(0.3f, 0.5f, 0.6f), fur);
            Form("Sphere 8", new(0.34f * side, 0.11f, -0.36f), new(0.18f, 0.2f, 0.66f), fur);
        }

        // The neck bends forwards from the chest and then upwards.
        Form("Sphere 14", new(0, 0.54f, 0.54f), new(0.48f, 0.56f, 0.72f), fur);
        Form("Cylinder 8", new(0, 0.64f, 0.94f), new(0.28f, 0.5f, 0.28f), fur, 68);
        Form("Sphere 8", new(0, 0.74f, 1.16f), new(0.28f), fur);
        Form("Cylinder 8", new(0, 1.12f, 1.22f), new(0.22f, 0.78f, 0.22f), fur, 9);
        var head = piece.Part("Head", new Vector3(0, 1.52f, 1.28f) * size);
        head.Add<LookAtHero>(static look => look.hero = true);
        head.Solid("Sphere 8", new Vector3(0, 0, 0.04f) * size, new Vector3(0.3f, 0.3f, 0.42f) * size, fur);
        head.Solid("Sphere 8", new Vector3(0, -0.05f, 0.3f) * size, new Vector3(0.23f, 0.21f, 0.36f) * size, fur);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 6", new Vector3(0.13f * side, 0.06f, 0.12f) * size, new(0.1f * size), dark);
            head.Solid("Cone 5", new Vector3(0.11f * side, 0.17f, -0.08f) * size, new Vector3(0.09f, 0.14f, 0.09f) * size, fur);
        }

        return piece;

        void Form(string shape, Vector3 place, Vector3 extent, Material paint, float tilt = 0) => piece.Solid(shape, place * size, extent * size, paint, new(tilt, 0, 0));
    }
}
