using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A house on a sheet of paper, half of it still a drawing. If the player has played the level perfectly, the selected model shows the whole house.</summary>
internal static class PlayerGudieModel
{
    public static void Build(MenuModel model)
    {
        var (wall, roof, light, dark) = (model.Paint("#B9CBEE"), model.Paint("#E8604C"), model.Paint("#FFC94F"), model.Paint("#22304E"));
        var chalk = model.Paint("#EAF2FF", Shaders.Wire);
        chalk.SetFloat("_Width", 0.05f);

        model.Add("Cube", "#1D4A9C", new(0, -0.2f, 0), new(5.2f, 0.4f, 5.2f));
        model.Add("Cube", "#0E2C66", new(0, -0.5f, 0), new(4.8f, 0.2f, 4.8f));
        for (var i = -2; i <= 2; i++)
        {
            model.Add("Cube", "#3F74C4", new(i, 0, 0), new(0.04f, 0.02f, 5.2f));
            model.Add("Cube", "#3F74C4", new(0, 0, i), new(5.2f, 0.02f, 0.04f));
        }

        model.AddWay("#F08A2C", new(-2.1f, 0, -2), new(-0.6f, 0, -2), new(-0.6f, 0, -1.4f), new(1.9f, 0, -1.4f));
        Half(-0.05f).Take(House());
        var (drawn, finished) = (Half(1.35f), Half(1.35f));
        drawn.Take(House().Strokes(chalk));
        finished.Take(House()).IsActive = false;
        model.Parts.Part("Drawn tree", new(-1.9f, 0, 1.6f)).Take(Tree().Strokes(chalk));
        model.Parts.Part("Tree", new(-1.8f, 0, -0.2f)).Take(Tree());

        var pencil = model.Parts.Part("Pencil", new(1.8f, 0.1f, -1.4f));
        pencil.Take(Pencil.Build(0.7f, 2.4f, light, wall, dark, roof));
        pencil.Add<LevelPreviewAnimation>(draw =>
        {
            draw.endValue = new(1.3f, 0.1f, -1.4f);
            draw.duration = 0.6f;
            draw.ease = Ease.InOutSine;
            draw.loops = -1;
            draw.loopType = LoopKind.Yoyo;
        });

        // The changer must stay inactive until the model is selected, because it checks the focused level when it becomes active.
        var change = model.Parts.Part("Change", default);
        change.IsActive = false;
        change.Add<PerfectObjectChanger>(changer =>
        {
            changer.refreshAutomaticaly = true;
            changer.normalObject = drawn;
            changer.perfectObject = finished;
        });
        var (focus, motions) = (model.Root.Get<LevelPreviewObject>()!, model.Parts.Add<LevelPreviewAnimations>());
        focus.showEvent.Wire(change.Transform, "IsActive", true);
        focus.showEvent.Wire(motions, nameof(motions.Play));
        focus.hideEvent.Wire(change.Transform, "IsActive", false);
        focus.hideEvent.Wire(motions, nameof(motions.Stop));

        // The house and the trees are complete from the start, because the menu has no song time.
        SceneObject House() => Town.House(-1, 2, 2.7f, wall, roof, light, depth: 1.4f);
        SceneObject Tree() => Garden.Fir(-9, 0, 1.9f, dark, model.Paint("#4FB890"));
        SceneObject Half(float z) => model.Parts.Part("Half", new(0.4f, 0, z));
    }
}
