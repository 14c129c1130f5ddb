using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the mountain level: a white elk on a dark slab. Its red scarf hangs down and becomes the path.</summary>
internal static class MountainsModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.29f;
        var (snow, night, red) = (model.Paint("#F6F3EB", Shaders.Unlit), model.Paint("#17203F", Shaders.Unlit), model.Paint("#E2352B", Shaders.Unlit));
        model.Add("Cube", "#2A3A70", new(0, -0.3f, 0), new(5.4f, 0.6f, 5.4f));
        model.AddWay("#E2352B", new(-2.2f, 0, -1.9f), new(-0.6f, 0, -1.9f), new(-0.6f, 0, -0.4f), new(0.9f, 0, -0.4f), new(0.9f, 0, 0.6f));
        // The elk's side is turned to the player.
        var elk = model.Parts.Part("Elk", new(0.45f, 0, 0.5f), new(0, -45, 0));
        elk.Transform.LocalScale = new(size, size, size);
        ElkOutlines.Draw(elk, snow, night);
        elk.Take(ElkOutlines.Scarf(red, new(2.3f, 0, 1)));
        model.Dance(0.2f, elk);
    }
}
