using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the piano level in the menu: the soloist plays on giant keys.</summary>
internal static class PianoModel
{
    public static void Build(MenuModel model)
    {
        const int keys = 5;
        const float width = 1.2f, length = 6, gap = 0.06f, size = 0.9f;
        for (var i = 0; i < keys; i++)
        {
            var x = (i - (keys - 1) / 2f) * width;
            model.Add("Cube", "#F6F5F1", new(x, -0.4f, 0), new(width - gap, 0.8f, length));
            if (i is not (0 or 3)) model.Add("Cube", "#14141F", new(x - width / 2, 0.15f, length / 5), new(0.6f * width, 0.3f, 0.6f * length));
        }

        model.AddWay("#3654FF", new(-2, 0, -2.3f), new(-0.2f, 0, -2.3f), new(-0.2f, 0, -1.2f), new(2.6f, 0, -1.2f));
        var soloist = model.Parts.Part("Soloist", new(-1.1f, 0.3f, 1.1f), new(0, -45, 0));
        foreach (var outline in (string[])[.. Soloist.Pianist, .. Soloist.Piano])
            soloist.Board(outline, default, size, size, 0.12f, model.Paint("#F0213A", Shaders.Unlit));
        model.Dance(0.3f, soloist);
    }
}
