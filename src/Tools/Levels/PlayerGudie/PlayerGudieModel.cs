/*
 * Builds the model of the level for the menu: a sheet of paper with a short path, a walrus, two
 * trees and a pencil. The gap of the walrus holds two tusks at once, a drawn and a finished one,
 * and a PerfectObjectChanger decides between them. The show and hide events of the preview switch
 * this changer and the motion of the pencil on and off.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The walrus on a sheet of paper. If the player has played the level perfectly, the selected model has both tusks.</summary>
internal static class PlayerGudieModel
{
    public static void Build(MenuModel model)
    {
        var (wall, roof, light, dark) = (model.Paint("#B9CBEE"), model.Paint("#E8604C"), model.Paint("#FFC94F"), model.Paint("#22304E"));
        var chalk = model.Paint("#EAF2FF", Shaders.Wire);
        chalk.SetFloat("_Width", 0.05f);

        model.Add("Cube", "#1D4A9C", new(0, -0.2f, 0), new(5.2f, 0.4f, 5.2f));
        model.Add("Cube", "#0E2C66", new(0, -0.5f, 0), new(4.8f, 0.2f, 4.8f));
        // Lines run from -2 to 2 in both directions. They are centred on the surface of the sheet
        // at Y = 0, so half of their height shows.
        for (var i = -2; i <= 2; i++)
        {
            model.Add("Cube", "#3F74C4", new(i, 0, 0), new(0.04f, 0.02f, 5.2f));
            model.Add("Cube", "#3F74C4", new(0, 0, i), new(5.2f, 0.02f, 0.04f));
        }

        model.AddWay("#F08A2C", new(-2.1f, 0, -2), new(-0.6f, 0, -2), new(-0.6f, 0, -1.4f), new(1.9f, 0, -1.4f));
        // The menu plays no song, so the lists of notes, blinks and nods are empty.
        var walrus = new Walrus(new PlayerGudiePaints().Walrus, 0.7f, 0.37f, [], [], []);
        // The menu has no line at which the walrus could look.
        foreach (var gaze in walrus.Piece.FindAll<LookAtHero>()) gaze.RemoveNow();
        model.Parts.Part("Walrus", new(-0.5f, 0, 0.9f), new(0, -40, 0)).Take(walrus.Piece);
        var (drawn, finished) = (walrus.Gap.Part("Drawn", default), walrus.Gap.Part("Finished", default));
        drawn.Take(walrus.AddDashes(model.Paint("#EAF2FF", Shaders.Unlit)));
        walrus.AddTusk(finished);
        // The drawn tusk is the default, and both must not show at once in the same gap.
        finished.IsActive = false;
        model.Parts.Part("Drawn tree", new(-1.9f, 0, 2)).Take(Tree().Strokes(chalk));
        // Tree builds a new fir for each call, because the first one is turned into chalk strokes.
        model.Parts.Part("Tree", new(2, 0, 1.2f)).Take(Tree());

        var pencil = model.Parts.Part("Pencil", new(1.8f, 0.1f, -1.4f));
        pencil.Take(Pencil.Build(0.7f, 2.4f, light, wall, dark, roof));
        pencil.Add<LevelPreviewAnimation>(draw =>
        {
            // Only X differs from the start at 1.8, so the pencil rubs back and forth over the end
            // of the path.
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
        // The root must already carry a LevelPreviewObject. Without one, the lines below fail with
        // a null reference.
        var (focus, motions) = (model.Root.Get<LevelPreviewObject>()!, model.Parts.Add<LevelPreviewAnimations>());
        focus.showEvent.Wire(change.Transform, "IsActive", true);
        focus.showEvent.Wire(motions, nameof(motions.Play));
        // Hiding undoes both steps of showing. If the changer stayed active, the next selection
        // would not activate it again.
        focus.hideEvent.Wire(change.Transform, "IsActive", false);
        focus.hideEvent.Wire(motions, nameof(motions.Stop));

        SceneObject Tree() => Garden.Fir(-9, 0, 1.9f, dark, model.Paint("#4FB890"));
    }
}
