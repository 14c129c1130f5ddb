using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The model of the level in the menu: the face that the two robots make together.</summary>
internal static class AllAboutUsModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.37f, depth = 4;
        var paints = new AllAboutUsPaints();
        // The face looks at the viewer.
        var face = model.Parts.Part("Face", new(0.7f, 2.2f, 0.7f), new(0, -45, 0));
        face.Transform.LocalScale = new(size, size, depth * size);
        foreach (var side in new[] { -1, 1 })
        {
            face.AddSkull(side, isWhole: true, paints);
            face.AddEye(side, 0.2f, paints);
            face.AddMouth(side, 1, paints);
        }

        model.AddWay("#B0207E", new(-2.2f, 0, -1.5f), new(-0.1f, 0, -1.5f), new(-0.1f, 0, -0.6f), new(2.3f, 0, -0.6f));
        model.Dance(0.3f, face);
    }
}
