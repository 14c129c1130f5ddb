using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The menu model of the board game level: the black knight rocks on a board of four squares.</summary>
internal static class TheWarModel
{
    public static void Build(MenuModel model)
    {
        const float square = 2.7f, size = 0.72f;
        const string bone = "#" + TheWarPaints.Bone, crimson = "#" + TheWarPaints.Crimson, blue = "#" + TheWarPaints.Blue;
        for (var i = 0; i < 4; i++)
            model.Add("Cube", i is 0 or 3 ? bone : blue, new((i % 2 - 0.5f) * square, -0.3f, (i / 2 - 0.5f) * square), new(square, 0.6f, square));
        model.AddWay(crimson, new(-2.4f, 0, -1.8f), new(-0.6f, 0, -1.8f), new(-0.6f, 0, -0.6f), new(2.4f, 0, -0.6f));
        var rider = model.Parts.Part("Knight", new(0.6f, 0.2f, 0.9f), new(0, -45, 0));
        var toy = rider.Sized(size);
        Runner.Draw(toy, 0, model.Paint(crimson, Shaders.Unlit), 40, 5, 1);
        new KnightDrawing(model.Paint("#" + TheWarPaints.Wine, Shaders.Unlit), model.Paint(bone, Shaders.Unlit))
            .Add(toy.Part("Knight", new(-0.4f, 0.8f, -0.1f)), 0.7f, KnightPose.Proud, KnightMood.Blissful);
        model.Dance(0.4f, rider);
    }
}
