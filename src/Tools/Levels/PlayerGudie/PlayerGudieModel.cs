using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A house on a sheet, half drawn and half real; who has played the level perfectly sees all of it real.</summary>
internal static class PlayerGudieModel
{
    private const string Chalk = "#EAF2FF";

    public static void Build(MenuModel model)
    {
        model.Add("Cube", "#1D4A9C", new(0, -0.2f, 0), new(5.2f, 0.4f, 5.2f));
        model.Add("Cube", "#0E2C66", new(0, -0.5f, 0), new(4.8f, 0.2f, 4.8f));
        for (var i = -2; i <= 2; i++)
        {
            model.Add("Cube", "#3F74C4", new(i, 0, 0), new(0.04f, 0.02f, 5.2f));
            model.Add("Cube", "#3F74C4", new(0, 0, i), new(5.2f, 0.02f, 0.04f));
        }

        model.AddWay("#F08A2C", new(2, 0, -2), new(0.2f, 0, -2), new(0.2f, 0, -1.2f), new(-2, 0, -1.2f));
        var (wall, roof, light) = (model.Paint("#B9CBEE"), model.Paint("#E8604C"), model.Paint("#FFC94F"));
        var chalk = model.Paint(Chalk, Shaders.Wire);
        chalk.SetFloat("_Width", 0.05f);

        // The half towards the path is real.
        var house = Town.House(0, 2, 2.6f, wall, roof, light);
        var place = model.Parts.Part("House", new(-0.3f, 0, 0.9f), new(0, -45, 0));
        place.Take(house);
        Tree(new(1.7f, 0, 1.2f), 1.8f).SetParent(model.Parts, keepWorldPose: false);

        SceneObject Tree(Vector3 where, float size)
        {
            var tree = new SceneObject("Tree");
            tree.Transform.LocalPosition = where;
            tree.Take(Garden.Fir(0, 0, size, wall, wall).Strokes(chalk));
            return tree;
        }

        // It goes on drawing as long as one looks.
        var pencil = model.Parts.Part("Pencil", new(-1.9f, 0.1f, -1.2f));
        pencil.Take(Drawings.Pencil(0.7f, 2.2f, model.Paint("#FFB04A"), wall, model.Paint("#22304E"), roof));
        pencil.Add<LevelPreviewAnimation>(draw => (draw.endValue, draw.duration, draw.ease, draw.loops, draw.loopType) = (new(-1.2f, 0.1f, -1.2f), 0.5f, Ease.InOutSine, -1, LoopKind.Yoyo));
        var motions = model.Parts.Add<LevelPreviewAnimations>();
        var focus = model.Root.Get<LevelPreviewObject>()!;
        focus.showEvent.Wire(motions, nameof(motions.Play));
        focus.hideEvent.Wire(motions, nameof(motions.Stop));
    }
}
