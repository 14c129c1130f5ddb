using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Camels: silhouettes on the horizon, one that walks past the path, and one that rests beside it.</summary>
internal static class DesertCaravan
{
    private const string Outline = "0.2,0 0.5,0 0.7,1.7 1,1.8 1,0 1.3,0 1.4,1.8 2.7,1.8 2.6,0 2.9,0 3.05,1.7 3.3,1.8 3.3,0 3.6,0 3.7,2.1 4.2,2.3 "
        + "4.7,3 4.9,4.1 5.6,4 5.7,4.3 5,4.8 4.6,4.6 4.3,3.4 3.8,3 3.1,3.3 2.5,4.2 1.9,3.3 0.8,3.2 0.4,2.6";

    /// <summary>Builds a row of `count` camels, which are up to `height` units tall.</summary>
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

    /// <summary>Builds a flat camel that walks to the right. It is `height` units tall and takes a step every `step` seconds.</summary>
    public static SceneObject Strider(float height, double from, float step, Material fur, Material cloth, Material dark)
    {
        var piece = new SceneObject("Camel on its way");
        var size = 0.21f * height;
        foreach (var (i, x) in new[] { 0.8f, 2.9f, 1.2f, 3.3f }.Index())
            piece.Part("Leg", new(x * size, 2.1f * size, i < 2 ? 0.2f : -0.2f)).Sways(from + (i is 0 or 3 ? step : 0), step, -1, new(0, 0, 15))
                .Board("-0.24,0.2 0.24,0.2 0.13,-1 0.1,-1.9 0.24,-2.1 -0.14,-2.1 -0.13,-1", default, size, size, 0.2f, i < 2 ? dark : fur);
        var body = piece.Part("Body", default).Floats(from, step / 2, -1, new(0, 0.1f * size, 0));
        body.Board("0.5,2 1,1.8 2.7,1.8 3.3,1.8 3.7,2.1 4.2,2.3 4.7,3 4.9,4.1 5.6,4 5.7,4.3 5,4.8 4.6,4.6 4.3,3.4 3.8,3 3.1,3.3 2.5,4.2 1.9,3.3 0.8,3.2 0.4,2.6",
            default, size, size, 0.3f, fur);
        body.Board("1.5,2 3.2,2 3,3.35 2.5,4.3 1.9,3.4", new(0, 0, -0.06f), size, size, 0.36f, cloth);
        return piece;
    }

    /// <summary>Builds a camel that rests beside the path and turns its head after the line.</summary>
    public static SceneObject Rest(float size, Material fur, Material cloth, Material dark)
    {
        var piece = new SceneObject("Camel");
        piece.Solid("Sphere 10", new(0, 0.5f * size, 0), new Vector3(0.8f, 0.75f, 1.5f) * size, fur);
        piece.Solid("Sphere 10", new(0, 0.92f * size, -0.1f * size), new Vector3(0.5f, 0.6f, 0.6f) * size, fur);
        piece.Solid("Cylinder 12", new(0, 0.84f * size, -0.1f * size), new Vector3(0.72f, 0.12f, 0.9f) * size, cloth);
        foreach (var (x, z) in new[] { (-0.34f, 0.5f), (0.34f, 0.5f), (-0.36f, -0.5f), (0.36f, -0.5f) })
            piece.Solid("Sphere 8", new Vector3(x, 0.14f, z) * size, new Vector3(0.24f, 0.26f, 0.6f) * size, fur);
        piece.Solid("Prism 6", new Vector3(0, 0.95f, 0.86f) * size, new Vector3(0.26f, 1, 0.26f) * size, fur, new(24, 0, 0));
        var head = piece.Part("Head", new Vector3(0, 1.46f, 1.08f) * size);
        head.Add<LookAtHero>(static look => look.hero = true);
        head.Solid("Sphere 8", new Vector3(0, 0, 0.14f) * size, new Vector3(0.3f, 0.3f, 0.62f) * size, fur);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 6", new Vector3(0.14f * side, 0.07f, 0.14f) * size, new(0.09f * size), dark);
            head.Solid("Cone 5", new Vector3(0.12f * side, 0.2f, -0.08f) * size, new Vector3(0.1f, 0.2f, 0.1f) * size, fur);
        }

        return piece;
    }
}
