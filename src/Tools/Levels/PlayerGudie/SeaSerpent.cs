using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sea serpent, as on old maps, that comes out of the water in loops.</summary>
internal sealed class SeaSerpent(PlayerGudiePaints paints, float beat)
{
    /// <summary>Builds a loop of the body, which moves up and down.</summary>
    public SceneObject Loop(int number, float size)
    {
        var piece = new SceneObject("Loop");
        var loop = piece.Part("Swim", default).Floats(number * beat / 2, beat * 2, -1, new(0, -0.12f * size, 0));
        loop.Solid("Torus 14", default, new(size, size * 2, size), paints.Leaf, new(0, 0, 90));
        for (var i = -1; i <= 1; i++)
        {
            var around = i * 38 * MathF.PI / 180;
            loop.Solid("Cone 4", new Vector3(0, 0.6f * MathF.Cos(around), 0.52f * MathF.Sin(around)) * size,
                new Vector3(0.22f, 0.28f, 0.26f) * size, paints.Sun, new(i * 38, 0, 0));
        }

        return piece;
    }

    public SceneObject Head()
    {
        var piece = new SceneObject("Serpent");
        var neck = piece.Part("Neck", default).Sways(0, beat * 2, -1, new(0, 7, 5));
        neck.Transform.LocalScale = new(1.35f);
        neck.Solid("Prism 8", new(0, 3, 0.2f), new(2.5f, 8, 2.5f), paints.Leaf, new(-5, 0, 0));
        for (var i = 0; i < 4; i++) neck.Solid("Cone 4", new(0, 2 + 1.8f * i, 1.6f), new(0.5f, 1.3f, 1.1f), paints.Sun, new(62, 0, 0));
        var head = neck.Part("Head", new(0, 7.6f, -0.6f));
        head.Solid("Facets 10", default, new(3.8f, 3.2f, 4), paints.Leaf);
        head.Solid("Facets 8", new(0, -0.5f, -1.9f), new(3, 1.9f, 2.6f), paints.Leaf);
        head.Board("-1.1,0.2 -0.6,-0.25 0,-0.4 0.6,-0.25 1.1,0.2 0,-0.1", new(0, -0.6f, -3.2f), 1, 1, 0.1f, paints.Dark);
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Facets 8", new(side * 1.1f, 1.3f, -1), new(1.5f), paints.Pale);
            head.Solid("Facets 6", new(side * 1.05f, 1.35f, -1.65f), new(0.7f), paints.Dark);
            head.Solid("Cone 5", new(side * 1.2f, 2.3f, 0.6f), new(0.6f, 1.8f, 0.6f), paints.Roof, new(20, 0, side * -18));
        }

        return piece;
    }
}
