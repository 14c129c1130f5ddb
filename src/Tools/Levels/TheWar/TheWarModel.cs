using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the board game level: a white and a black knight on a board of four squares.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        const float square = 2.7f, size = 0.62f;
        for (var i = 0; i < 4; i++)
            model.Add("Cube", i is 0 or 3 ? "#FFF1E0" : "#F3A3B0", new((i % 2 - 0.5f) * square, -0.3f, (i / 2 - 0.5f) * square), new(square, 0.6f, square));
        model.AddWay("#CE1240", new(-2.4f, 0, -1.8f), new(-0.6f, 0, -1.8f), new(-0.6f, 0, 0.6f), new(2.4f, 0, 0.6f));
        model.Dance(0.5f, [Stand("#1FB2C4", "#FFF1E0", new(-1.7f, 0, 1.5f)), Stand("#4A0A1E", "#F3A3B0", new(1.5f, 0, -1.7f))]);

        SceneObject Stand(string color, string cut, Vector3 place)
        {
            var knight = new SceneObject("Knight");
            knight.SetParent(model.Parts, keepWorldPose: false);
            knight.Transform.LocalPosition = place;
            PrintedPiece.Knight.Print(knight.Part("Turned", default, new(0, -45, 0)), size,
                new(model.Paint(color, Shaders.Unlit), model.Paint(cut, Shaders.Unlit)));
            return knight;
        }
    }
}
