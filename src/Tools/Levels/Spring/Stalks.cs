using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Plants as an insect sees them: so tall that they leave the window at the top.</summary>
internal sealed record Stalks(Material Lit, Material Dim, Material Dew, Material Shine, float Beat)
{
    /// <summary>Builds a tuft of grass blades. The blades lean to the right, or to the left if `side` is -1.</summary>
    public SceneObject Grass(float height, int side, int number)
    {
        var piece = new SceneObject("Grass");
        for (var i = 0; i < 4; i++)
        {
            var size = height * (1 - 0.17f * i);
            var blade = piece.Part("Blade", new(side * (1.6f * i - 2), 0, -0.5f * i), new(0, 0, -side * (9f * i - 8))).Sways(0, 4 * Beat, 80, new(0, 0, 1.5f));
            AddBlade(blade, size, 0.11f * height, side * (0.1f + 0.1f * Any(number, i)), Lit, Dim);
        }

        var drop = 0.12f * height;
        AddDrop(piece.Part("Dew", new(side * 0.2f * height, 0, -0.14f * height)), drop);
        return piece;
    }

    /// <summary>Builds a flower on a tall stem. It opens at `opens` and looks down to the path.</summary>
    public SceneObject Blossom(double opens, float height, int side, Material petals, Material heart)
    {
        var piece = new SceneObject("Tall flower");
        var stem = piece.Part("Stem", default, new(0, 0, side * 5)).Sways(0, 4 * Beat, 80, new(0, 0, 2));
        stem.Solid("Cylinder 10", new(0, height / 2, 0), new(0.05f * height, height, 0.05f * height), Lit);
        foreach (var (i, up) in new[] { 0.12f, 0.3f }.Index())
        {
            var leaf = stem.Part("Leaf", new(0, up * height, -0.2f), new(0, 0, i % 2 == 0 ? 52 : -48));
            AddBlade(leaf, 0.5f * height, 0.16f * height, i % 2 == 0 ? 0.2f : -0.2f, Lit, Dim);
        }

        var size = 0.62f * height;
        var head = stem.Part("Head", new(0, height, -0.03f * height), new(-68, side * 16, 0)).Grows(opens, 2 * Beat, Ease.OutElastic);
        head.Solid("Petals 8", new(0, 0.06f * size, 0), new(size, 0.2f * size, size), petals);
        head.Solid("Sphere 16", new(0, 0.07f * size, 0), new Vector3(0.32f, 0.18f, 0.32f) * size, heart);
        return piece;
    }

    /// <summary>Builds a drop of dew on the ground.</summary>
    public SceneObject Drop(double comes, float size)
    {
        var piece = new SceneObject("Dew");
        AddDrop(piece.Part("Grows", default).Grows(comes, 2 * Beat, Ease.OutElastic), size);
        return piece;
    }

    /// <summary>Adds an upright blade of grass with a lit and a dim half. Its tip lies `bend` times its height to the right.</summary>
    public static void AddBlade(SceneObject place, float height, float width, float bend, Material lit, Material dim)
    {
        const int steps = 9;
        foreach (var side in new[] { -1, 1 })
        {
            var corners = Enumerable.Range(0, steps + 1).Select(i => At(i, side)).Concat(Enumerable.Range(0, steps).Reverse().Select(i => At(i, 0)));
            if (side > 0) corners = corners.Reverse();
            place.Board(Ink.Shape(corners), default, 1, 1, 0.1f, side < 0 ? lit : dim);
        }

        Vector2 At(int step, int side)
        {
            var share = step / (float)steps;
            return new(bend * height * share * share + side * width / 2 * MathF.Pow(1 - share, 0.7f) * (0.6f + 1.2f * share), height * share);
        }
    }

    private void AddDrop(SceneObject place, float size)
    {
        place.Solid("Sphere 20", new(0, 0.4f * size, 0), new Vector3(1, 0.86f, 1) * size, Dew);
        place.Solid("Sphere 10", new Vector3(-0.2f, 0.66f, -0.27f) * size, new Vector3(0.2f, 0.16f, 0.16f) * size, Shine);
    }
}
