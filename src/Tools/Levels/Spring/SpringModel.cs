using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the garden level: a large flower, cut out of paper, with a cuckoo in its middle.</summary>
internal static class SpringModel
{
    public static void Build(MenuModel model)
    {
        // Scale of the petals, and the thickness of the paper in world units.
        const float size = 0.36f, paper = 0.12f;
        var (ink, sun, red, green) = (Flat("#0B3A2C"), Flat("#FFD23F"), Flat("#FF4A4F"), Flat("#2E9B57"));
        model.Add("Cube", "#B8E04E", new(0, -0.15f, 0), new(5.2f, 0.3f, 5.2f));
        model.AddWay("#0B3A2C", new(-1.8f, 0, -2), new(0.2f, 0, -2), new(0.2f, 0, -1.2f), new(1.9f, 0, -1.2f), new(1.9f, 0, 0.8f));
        var plant = model.Parts.Part("Plant", new(-0.7f, 0, 0.9f), new(0, -45, 0));
        plant.Solid("Cube", new(0, 0.9f, paper), new(0.24f, 1.8f, paper), green);
        foreach (var side in new[] { -1, 1 })
            plant.Part("Leaf", new(0, 0.1f, paper), new(0, 0, -62 * side)).Board(CutOuts.Lobe(2, 4.6f), default, size, size, paper, green);
        var flower = plant.Part("Flower", new(0, 2.7f, 0));
        const int petals = 6;
        for (var i = 0; i < petals; i++)
            flower.Part("Place", default, new(0, 0, 360f * i / petals)).Board(CutOuts.Petal(3.7f, 4.9f), new(0, 0.8f * size, 0), size, size, paper, red);
        var bird = plant.Part("Bird", new(0.1f, 2.2f, -paper));
        bird.AddCuckoo(0, 0.36f, ink, sun, sun, []);
        model.Dance(0.35f, bird);

        Material Flat(string color) => model.Paint(color, Shaders.Unlit);
    }
}
