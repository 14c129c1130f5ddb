using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the spring level in the menu: the snowman on the last snow, who looks at a green shoot.</summary>
internal static class SpringModel
{
    private const string Snow = "#FFFFFF", Grass = "#9BD96F", Green = "#4FB548", Earth = "#4A2C20", Coal = "#1B2036", Carrot = "#FF6A13", Band = "#F2497C";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#E4F0FB", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.Add("Cube", Grass, new(0, -0.75f, 0), new(4.7f, 0.3f, 4.7f));
        model.AddWay(Earth, new(-2.1f, 0, -2), new(1.3f, 0, -2), new(1.3f, 0, -0.9f), new(2.1f, 0, -0.9f));
        AddShoot(model, new(-1.9f, 0, -0.8f));

        var man = model.Parts.Part("Snowman", new(0.2f, 0, 0.9f), new(0, -45, 0)).Scaled(0.92f);
        foreach (var (height, size) in new[] { (0.9f, 2.6f), (2.4f, 2), (3.7f, 1.6f) })
            man.Solid("Sphere 24", new(0, height, 0), new(size, 0.84f * size, size), model.Paint(Snow));
        foreach (var (height, front) in new[] { (1.3f, -1.24f), (2.2f, -1), (2.7f, -0.94f) }) AddCoal(model, man, new(0, height, front), 0.22f);
        foreach (var side in Pages.Sides)
        {
            AddCoal(model, man, new(0.3f * side, 3.9f, -0.72f), 0.26f);
            man.Solid("Cylinder 8", new(1.4f * side, 2.8f, 0), new(0.14f, 1.3f, 0.14f), model.Paint(Coal), new(0, 0, -60 * side));
        }

        man.Solid("Cone 12", new(-0.45f, 3.55f, -1.2f), new(0.36f, 1.5f, 0.36f), model.Paint(Carrot), new(-90, 34, 0));
        man.Solid("Cylinder 24", new(0, 4.35f, 0), new(1.8f, 0.12f, 1.8f), model.Paint(Coal));
        man.Solid("Cylinder 24", new(0, 4.56f, 0), new(1.16f, 0.26f, 1.16f), model.Paint(Band));
        man.Solid("Cylinder 24", new(0, 4.95f, 0), new(1.1f, 1.2f, 1.1f), model.Paint(Coal));
    }

    private static void AddCoal(MenuModel model, SceneObject part, Vector3 place, float size) => part.Solid("Sphere 10", place, new(size), model.Paint(Coal));

    private static void AddShoot(MenuModel model, Vector3 place)
    {
        model.Add("Cylinder 12", Grass, place + new Vector3(0, 0.02f, 0), new(1.1f, 0.04f, 1.1f));
        foreach (var side in Pages.Sides)
            model.Add("Cone 8", Green, place + new Vector3(0.14f * side, 0.4f, -0.14f * side), new(0.2f, 0.9f, 0.2f), new(0, -45, -24 * side));
    }
}
