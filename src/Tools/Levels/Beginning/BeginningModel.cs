using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model: a red paper crane on a stack of coloured sheets.</summary>
internal static class BeginningModel
{
    public static void Build(MenuModel model)
    {
        const float thickness = 0.16f, size = 0.36f;
        foreach (var (i, (color, turn)) in new[] { ("#F6F1E6", 0f), ("#1E2A66", 7), ("#FFC933", -5), ("#A9DCE6", 4) }.Index())
            model.Add("Cube", color, new(0, -(i + 0.5f) * thickness, 0), new(5.2f, thickness, 5.2f), new(0, turn, 0));
        model.AddWay("#1E2A66", new(-1.8f, 0, -1.9f), new(0.5f, 0, -1.9f), new(0.5f, 0, -0.7f), new(1.9f, 0, -0.7f), new(1.9f, 0, 1.6f));

        var crane = new SceneObject("Crane");
        crane.SetParent(model.Parts, keepWorldPose: false);
        crane.Transform.LocalPosition = new(-0.8f, 4.4f * size, 0.8f);
        var turned = crane.Part("Turned", default, new(0, -45, 0));
        PaperCrane.Build(Paper("#E2382A"), Paper("#F0604C"), Paper("#A4261E"), Add);
        Add(0, Paper("#F0604C"), PaperCrane.Nape, PaperCrane.Throat, new(6.6f, 5.4f));
        model.Dance(0.5f, [crane]);

        Material Paper(string color) => model.Paint(color, Shaders.Unlit);

        void Add(int layer, Material paper, params Vector2[] corners) =>
            turned.Board(Ink.Shape(corners), new(0, 0, -0.06f * layer), size, size, 0.05f, paper);
    }
}
