using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the desert level: a king of stone carries a turning sky. One half of the sky is day, the other half is night.</summary>
internal static class DesertModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 24", "#B86A3C", new(0, 0.2f, 0), new(5, 1.4f, 5));
        model.Add("Crystal 8", "#E8B070", new(-0.2f, 0.9f, 0.6f), new(3.8f, 1.7f, 2.4f), new(0, 20, 0));
        model.Add("Crystal 7", "#D89A58", new(-1.3f, 0.9f, -0.5f), new(2.2f, 1, 1.8f), new(0, -14, 0));
        model.AddWay("#7A2418", new(-1.9f, 0.96f, -1.7f), new(-0.4f, 0.96f, -1.7f), new(-0.4f, 0.96f, -1), new(1.8f, 0.96f, -1));
        model.Dance(0.3f, [.. new[] { (1.5f, 1.3f), (1.86f, 0.8f) }
            .Select(cactus => model.Add("Prism 6", "#2C8C80", new(cactus.Item1, 0.9f + cactus.Item2 / 2, -0.1f), new(0.26f, cactus.Item2, 0.26f)))]);

        // The sky faces the player, and its lower half is below the ground.
        var sky = model.Parts.Part("Sky", new(-0.8f, 0.9f, 0.8f), new(-90, -45, 0)).Part("Turn", default);
        sky.Add<SimpleRotate>(static turn => turn.DegPerSec = 16);
        foreach (var (side, color) in new[] { (1, "#FF9A5C"), (-1, "#2C2A72") })
            sky.Solid("Plate " + Half(side), default, new(2.45f, 0.14f, 2.45f), model.Paint(color, Shaders.Unlit));
        AddLight("#FFF0B8", 0, 1.4f, 1.1f);
        AddLight("#E8ECFF", 0, -1.4f, 0.8f);
        foreach (var (x, z) in new[] { (-1.5f, -0.7f), (-0.9f, -1.8f), (1, -1.7f), (1.6f, -0.8f), (0.7f, -0.6f), (-0.6f, -0.5f) })
            AddLight("#E8ECFF", x, z, 0.13f);

        // The stone king carries the sky.
        var look = new DesertKingLook(model.Paint("#C07040"), model.Paint("#8E4A2C"), model.Paint("#18928C"), model.Paint("#FFF4E0"), model.Paint("#40241C"));
        model.Parts.Part("King", new(-0.42f, 0.75f, 0.42f), new(0, -45, 0)).Take(new DesertKing(look, 3.5f).Lifts(0).Piece);

        void AddLight(string color, float x, float z, float size) =>
            sky.Solid("Cylinder 20", new(x, 0.1f, z), new(size, 0.1f, size), model.Paint(color, Shaders.Unlit));
    }

    private static string Half(int side) =>
        string.Join(' ', Enumerable.Range(0, 17)
            .Select(i => FormattableString.Invariant($"{MathF.Cos(i * MathF.PI / 16):0.###},{side * MathF.Sin(i * MathF.PI / 16):0.###}")));
}
