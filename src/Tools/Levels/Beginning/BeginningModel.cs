using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the paper level: the white crane at the end of the red line.</summary>
internal static class BeginningModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#1C3CB6", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
        model.AddWay("#F0283C", new(-2, 0, -1.9f), new(0.3f, 0, -1.9f), new(0.3f, 0, -0.9f), new(2, 0, -0.9f));
        var ink = Paint("1B2A9C");
        var crane = new PaperCrane(Paint("A9BCF4"), ink, ink);
        var form = crane.Keep(new(35, 35), new(20, 30, 0));
        // The crane faces the player.
        var part = model.Parts.Part("Crane", new(0, 1.6f, 0.9f), new(0, -45, 0));
        part.Transform.LocalScale = new(0.42f, 0.42f, 0.1f);
        crane.Sheet.Draw(part, new(Paint("FFFFFF"), Paint("BAC7F4"), Paint("5C74D6")), form);
        model.Dance(0.5f, part);

        PaperPaint Paint(string color)
        {
            var paint = model.Paint("#" + color, Shaders.Unlit);
            return new(paint, paint);
        }
    }
}
