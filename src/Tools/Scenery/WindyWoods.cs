using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Trees and wheat that move in the wind. Most of them follow the wind of <see cref="Gale"/>. The parameter `number` selects a variant.</summary>
internal static class WindyWoods
{
    /// <summary>Builds a poplar, slender like a flame.</summary>
    public static SceneObject Poplar(int number, float height, Material trunk, Material leaves)
    {
        var (piece, tree) = Plant("Poplar");
        tree.Solid("Cone 5", new(0, height * 0.2f, 0), new(height * 0.07f, height * 0.5f, height * 0.07f), trunk);
        var crown = tree.Part("Crown", new(0, height * 0.16f, 0));
        crown.Solid("Crystal 6", new(0, height * 0.41f, 0), new Vector3(0.26f, 0.88f, 0.26f) * height, leaves, new(0, 360 * Any(number, 1), 0));
        tree.Bends(13, Late(number));
        return piece;
    }

    /// <summary>Builds a birch: a pale stem with dark marks, and leaves high above.</summary>
    public static SceneObject Birch(int number, float height, Material bark, Material marks, Material leaves)
    {
        var (piece, tree) = Plant("Birch");
        tree.Solid("Prism 5", new(0, height * 0.36f, 0), new(height * 0.045f, height * 0.72f, height * 0.045f), bark);
        for (var i = 0; i < 2; i++)
            tree.Solid("Prism 5", new(0, height * (0.14f + 0.17f * i + 0.06f * Any(number + i, 2)), 0),
                new(height * 0.05f, height * 0.014f, height * 0.05f), marks);
        var crown = tree.Part("Crown", new(0, height * 0.5f, 0));
        Vector4[] tufts = [new(0, 0.28f, 0, 0.36f), new(-0.15f, 0.12f, 0.04f, 0.27f), new(0.16f, 0.17f, -0.04f, 0.29f)];
        foreach (var (i, tuft) in tufts.Index())
            crown.Solid("Crystal 6", tuft.AsVector3() * height, new Vector3(1, 0.95f, 1) * tuft.W * height, leaves, new(0, 360 * Any(number + i, 3), 0));
        tree.Bends(10, Late(number));
        return piece;
    }

    /// <summary>Builds an old, wide maple with leaves in two colours.</summary>
    public static SceneObject Maple(int number, float height, Material trunk, Material leaves, Material inner)
    {
        var (piece, tree) = Plant("Maple");
        tree.Solid("Cone 6", new(0, height * 0.28f, 0), new(height * 0.14f, height * 0.6f, height * 0.14f), trunk);
        var crown = tree.Part("Crown", new(0, height * 0.34f, 0));
        Vector4[] tufts = [new(0, 0.36f, 0, 0.56f), new(-0.27f, 0.14f, 0.05f, 0.42f), new(0.28f, 0.17f, -0.02f, 0.44f), new(0.02f, 0.08f, -0.26f, 0.36f)];
        foreach (var (i, tuft) in tufts.Index())
            crown.Solid("Crystal 7", tuft.AsVector3() * height, new Vector3(1, 0.8f, 1) * tuft.W * height,
                i == 3 ? inner : leaves, new(0, 360 * Any(number + i, 4), 0));
        tree.Bends(8, Late(number));
        return piece;
    }

    /// <summary>
    /// Builds an aspen whose leaves show their pale sides after a gust from the left. `gust` is the time at which the gust passes the world's x position 0.
    /// </summary>
    public static SceneObject Aspen(int number, double gust, float height, Material bark, Material leaves, Material pale)
    {
        const int count = 14;
        var (piece, tree) = Plant("Aspen");
        tree.Solid("Cone 5", new(0, height * 0.4f, 0), new(height * 0.08f, height * 0.8f, height * 0.08f), bark);
        for (var i = 0; i < count; i++)
        {
            // Rings of four leaves from the bottom up, and two leaves at the top.
            var (ring, around) = (i / 4, (i % 4 + 0.5f * (i / 4)) * MathF.PI / 2 + Any(number, 5));
            var place = new Vector3(MathF.Cos(around) * (0.3f - 0.07f * ring), 0.42f + 0.15f * ring, MathF.Sin(around) * (0.26f - 0.06f * ring)) * height;
            var leaf = tree.Part("Leaf", place, new(-20, 0, 10 * Any(number + i, 6) - 5))
                .Part("Turn", default)
                .Ticks(gust, 0.55f, 1, new(0, 180, 0), Ease.InOutSine);
            leaf.Solid("Crystal 4", new(0, 0, -0.02f * height), new Vector3(0.24f, 0.24f, 0.04f) * height, leaves);
            leaf.Solid("Crystal 4", new(0, 0, 0.02f * height), new Vector3(0.24f, 0.24f, 0.04f) * height, pale);
        }

        piece.Add<WindyTreeV2>(wind => wind.LeafDelayPerX = 0.1f);
        return piece;
    }

    /// <summary>Builds a row of wheat that bends as one.</summary>
    public static SceneObject Wheat(int number, int count, float height, Material ears, Material tips)
    {
        var (piece, row) = Plant("Wheat");
        for (var i = 0; i < count; i++)
        {
            var (place, tall) = (new Vector3(0.62f * (i - (count - 1) / 2f), 0, 0.3f * Any(number + i, 8)), height * (0.8f + 0.2f * Any(number + i, 9)));
            row.Solid("Crystal 4", place + new Vector3(0, tall * 0.44f, 0), new(0.5f, tall, 0.42f),
                (number + i) % 3 == 0 ? tips : ears, new(0, 90 * Any(number + i, 7), 0));
        }

        row.Bends(20, Late(number));
        return piece;
    }

    private static (SceneObject Piece, SceneObject Tree) Plant(string name)
    {
        var piece = new SceneObject(name);
        return (piece, piece.Part("Tree", default));
    }

    private static float Late(int number) => 0.12f * Any(number, 10);
}
