using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The menu model: a whale's tail in the sea, and a tiny boat before it.</summary>
internal static class DespacitoModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#25C4BC", new(0, -0.15f, 0), new(5.4f, 0.3f, 5.4f));
        model.AddWay("#0D1538", new(-2.4f, 0, -1.7f), new(0.3f, 0, -1.7f), new(0.3f, 0, -0.9f), new(2.4f, 0, -0.9f));
        const float size = 0.24f;
        var whale = model.Parts.Part("Tail", new(0.3f, 0, 1), new(0, -45, 0));
        whale.Board(WhaleOutlines.Tail, new(0, 5.6f * size, 0), size, size, 0.3f, model.Paint("#3F55C4", Shaders.Unlit));
        var boat = model.Parts.Part("Boat", new(-1.8f, 0, -0.6f), new(0, -45, 0));
        boat.Solid("Cube", new(0, 0.12f, 0), new(0.9f, 0.24f, 0.36f), model.Paint("#FF6384"));
        boat.Solid("Cone 12", new(0, 0.5f, 0), new(0.3f, 0.6f, 0.3f), model.Paint("#0D1538"));
        boat.Solid("Sphere 12", new(0, 0.86f, 0), new(0.26f), model.Paint("#0D1538"));
        model.Dance(0.4f, boat);
    }
}
