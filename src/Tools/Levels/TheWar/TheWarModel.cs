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
            model.Add("Cube", i is 0 or 3 ? "#F6ECD0" : "#477D3C", new((i % 2 - 0.5f) * square, -0.3f, (i / 2 - 0.5f) * square), new(square, 0.6f, square));
        model.AddWay("#FB8722", new(-2.4f, 0, -1.8f), new(-0.6f, 0, -1.8f), new(-0.6f, 0, 0.6f), new(2.4f, 0, 0.6f));
        const string white = "#F6ECD0", black = "#0A211E";
        model.Dance(0.5f, [Stand(white, black, new(-1.7f, 0, 1.5f)), Stand(black, white, new(1.5f, 0, -1.7f))]);

        SceneObject Stand(string color, string eye, Vector3 place)
        {
            var knight = new SceneObject("Knight");
            knight.SetParent(model.Parts, keepWorldPose: false);
            knight.Transform.LocalPosition = place;
            var turned = knight.Part("Turned", default, new(0, -45, 0));
            turned.Board(PrintedKnight.Outline, default, size, size, 0.3f, model.Paint(color, Shaders.Unlit));
            turned.Board(PrintedKnight.Eye, default, size, size, 0.34f, model.Paint(eye, Shaders.Unlit));
            return knight;
        }
    }
}
