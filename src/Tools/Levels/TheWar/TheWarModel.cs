using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A board with flat signs; the piece in front is solid.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#2A303E", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        for (var i = 0; i < 16; i++) model.Add("Cube", i / 4 % 2 == i % 2 ? "#E4DCC8" : "#8A8C90", new(-1.8f + i % 4 * 1.2f, 0.03f, -1.8f + i / 4 * 1.2f), new(1.2f, 0.06f, 1.2f));
        model.AddWay("#E83A3A", new(-2.4f, 0.06f, -1.8f), new(-0.6f, 0.06f, -1.8f), new(-0.6f, 0.06f, 0.6f), new(2.4f, 0.06f, 0.6f));
        var signs = new List<SceneObject>();
        foreach (var (x, z) in new[] { (-1.8f, 0.6f), (-1.8f, 1.8f), (0.6f, 1.8f), (1.8f, 1.8f) })
        {
            var sign = model.Parts.Part("Sign", new(x, 0.08f, z));
            sign.Solid("Cylinder 24", default, new(0.8f, 0.05f, 0.8f), model.Paint("#4A5260"));
            sign.Solid("Cylinder 24", new(0, 0.04f, 0), new(0.4f, 0.05f, 0.4f), model.Paint("#FFFBF0"));
            signs.Add(sign);
        }

        var (ivory, red) = (model.Paint("#FFF6E6"), model.Paint("#E83A3A"));
        var rook = BoardPieces.Rook(0.9f, ivory, red);
        rook.SetParent(model.Parts, keepWorldPose: false);
        rook.Transform.LocalPosition = new(1.3f, 0.06f, -1.4f);
        model.Dance(0.5f, [.. signs, rook]);
    }
}
