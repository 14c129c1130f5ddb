using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The cranes and their egg.
internal sealed partial class BeginningCourse
{
    // The posture of each `Pose`, and the rotation of the crane in degrees.
    private static readonly (PaperCrane.Posture Posture, Vector3 Turn)[] Poses =
    [
        (new(35, 35), new(20, 30, 0)),
        (new(-30, -30), new(-15, 40, 0)),
        (new(35, 35, 20, 50), new(20, 30, 0)),
        (new(52, 52, 74, 56), new(20, 30, 0)),
        (new(-80, -80, 75, -80), new(0, 20, 0)),
    ];

    // The places of the crane that hatches, and of the upper and the lower shell of its egg.
    private static readonly Func<Vector2, Vector2> Chick = Hide(Put(-1.5f, -3.7f, 1.25f, 14), 2), UpperShell = Put(0.2f, 5.4f, 0.8f, 10),
        LowerShell = Put(0, 1.2f, 0.86f);

    // The crane finds a pink sheet with the second 1, and folds a heart from it. Another crane rises from the heart.
    private void FoldHeart()
    {
        var (page, sheet) = (AddPage(25, 29, paints.NightSky), ExerciseSheet.CreatePink(paints));
        var forms = ExerciseSheet.FoldHeart(sheet);
        var (lies, beats) = (Put(0, 0.9f, 0.84f), Put(0, 0.9f, 0.94f));
        Show(page.Part("Heart", new(0, 0, -1)), sheet, paints.PinkPaper, (0, forms[0], Put(0, 0.6f, 0.7f)), (25.75, forms[1], lies), (26, forms[2], lies),
            (27, forms[2], beats), (27.25, forms[2], lies), (27.5, forms[2], beats), (28, forms[2], Put(1.6f, 1, 0.84f)));
        var sits = Put(-0.2f, 5.6f, 0.56f);
        ShowCrane(page, Crane.White, (0, Pose.Up, sits), (25.5, Pose.Lean, sits), (26, Pose.Up, sits), (26.5, Pose.Lean, sits),
            (27, Pose.Up, sits), (28, Pose.Up, Put(-3.5f, 5.6f, 0.46f)));
        ShowCrane(page, Crane.Pink, (0, Pose.Tall, Put(0, 2, 0)), (28, Pose.Tall, Put(2.4f, 4.2f, 0.66f)));
        ShowHill(page, paints.Dunes, paints.DuneRule, -2);
    }

    // The white crane bows, and the shy pink one looks out from behind the hill. Then one and one are added.
    private void Meet()
    {
        var page = AddPage(29, 33, paints.Day);
        var (left, right, hides) = (Put(-3.05f, 3.5f, 0.66f), Put(3.05f, 3.5f, 0.66f), Put(6.6f, -3.9f, 1.2f));
        var bows = Put(-2.6f, 3.6f, 0.66f, -14);
        ShowCrane(page.Part("Near", new(0, 0, -1.2f)), Crane.White, (0, Pose.Down, Put(-2.6f, 4, 0.7f)), (29.5, Pose.Up, bows),
            (30, Pose.Down, bows), (30.5, Pose.Up, bows), (31, Pose.Tall, left), (32, Pose.Tall, Put(-3.3f, 4, 0.66f, -10)), (32.5, Pose.Tall, left));
        ShowCrane(page, Crane.Pink, (0, Pose.Chick, Put(6.6f, -11, 1.2f)), (29.5, Pose.Chick, hides), (30, Pose.Chick, Put(6.6f, -5.6f, 1.2f)),
            (30.5, Pose.Chick, hides), (31, Pose.Tall, right), (32, Pose.Tall, Put(3.3f, 4, 0.66f, 10)), (32.5, Pose.Tall, right));
        var plus = PaperThings.Plus(paints);
        var form = plus.Keep();
        Show(page, plus, paints.WhitePaper, (0, form, Put(0.3f, 4.2f, 0)), (31, form, Put(0.3f, 4.2f, 0.78f)), (32, form, Put(0.3f, 4.2f, 0.78f, 90)));
        ShowHill(page.Part("Hill", new(0, 0, -1.1f)), paints.Sea, paints.SeaRule, 2.2f);
    }

    // The red ring around the 3 is an egg, and the cranes wait for it.
    private void Brood()
    {
        var page = AddPage(33, 37, paints.Evening);
        var (large, small) = (Put(0, 4.4f, 1), Put(0, 0.9f, 0.62f));
        ShowEgg(page, (0, large, large), (34, small, small), (35.5, Put(0, 0.9f, 0.62f, 8), Put(0, 0.9f, 0.62f, 8)), (36, UpperShell, LowerShell));
        ShowPencil(page, (0, Stub(2, 1, -150)), (34, Stub(8, -12, -150)));
        var (onEgg, left, right) = (Put(0, 5.45f, 0.56f), Put(-11, 4, 0.8f), Put(11, 4, 0.8f));
        ShowCrane(page, Crane.White, (0, Pose.Up, left), (33.5, Pose.Down, left), (34, Pose.Up, onEgg), (35, Pose.Down, onEgg), (35.5, Pose.Up, left));
        ShowCrane(page, Crane.Pink, (0, Pose.Up, right), (33.5, Pose.Down, right), (34, Pose.Up, right), (35, Pose.Down, right), (35.5, Pose.Up, onEgg),
            (36, Pose.Up, right));
        ShowCrane(page, Crane.Red, (0, Pose.Chick, Put(0, 2, 0)), (36, Pose.Chick, Chick));
        ShowNest(page, paints.Land, paints.LandRule);
    }

    // The third crane hatches.
    private void Hatch()
    {
        var page = AddPage(37, 0, paints.Day);
        ShowCrane(page, Crane.White, (0, Pose.Tall, Put(-26, 0, 0.4f)), (39, Pose.Tall, Put(-3.45f, -2.2f, 0.46f)));
        ShowCrane(page, Crane.Pink, (0, Pose.Tall, Put(26, 0, 0.4f)), (39, Pose.Tall, Put(3.45f, -2.2f, 0.46f)));
        ShowCrane(page, Crane.Red, (0, Pose.Chick, Chick), (37.5, Pose.Chick, Hide(Put(-1.5f, -3.2f, 1.25f, 14), 1.8f)),
            (38, Pose.Up, Put(-0.2f, 1.1f, 0.84f)), (39, Pose.Tall, Put(-0.4f, 0.9f, 1)));
        var lies = Put(0, -0.9f, 1.1f);
        ShowEgg(page, (0, UpperShell, LowerShell), (37.5, Put(0.2f, 5.9f, 0.8f, 14), LowerShell), (38, Put(-9, 22, 1.1f, 60), lies),
            (39, Put(-9, 22, 1.1f, 60), Put(0, -24, 1.1f)));
        FoldOthers(page);
        SetTick(page);
    }

    // In wide windows, the sheets of the other pupils become cranes, too.
    private void FoldOthers(SceneObject page)
    {
        ShowOthers(page, 39, static side => Put(13 * side, 1, 0));
        foreach (var side in Pages.Sides) ShowCrane(page, Crane.Blue, (0, Pose.Up, Face(0, side)), (39, Pose.Up, Face(1.1f, side)));

        // Each crane faces the middle.
        static Func<Vector2, Vector2> Face(float size, int side) => place => new(side * (13 - size * place.X), 0.6f + size * place.Y);
    }

    // The teacher sets a tick.
    private void SetTick(SceneObject page)
    {
        ShowPencil(page, (0, Stub(-30, -7, 70)), (39, Stub(-6.4f, -5.6f, 70)));
        var tick = PaperThings.Tick(paints);
        var form = tick.Keep();
        Show(page.Part("Tick", new(0, 0, -0.5f)), tick, paints.RedPaper, (0, form, Put(-3, -7, 0)), (39, form, Put(-3, -7, 0.54f)));
    }

    private void ShowHill(SceneObject page, SheetPaints paper, PaperPaint rule, float height)
    {
        var hill = PaperLand.Hill(rule);
        Show(Behind(page), hill, paper, (0, hill.Keep(), Put(0, height)));
    }

    // Shows a nest of folded paper, which fills the lower half of the page.
    private void ShowNest(SceneObject page, SheetPaints paper, PaperPaint rule)
    {
        var nest = PaperLand.Folds(rule, 2.4f);
        Show(Behind(page), nest, paper, (0, nest.Keep(), static place => new(place.X, place.Y - 1.4f + 0.03f * place.X * place.X)));
    }

    // Returns a function that moves a crane to a place in its egg. The parts below `least` move up to this height, along the neck.
    private static Func<Vector2, Vector2> Hide(Func<Vector2, Vector2> put, float least)
    {
        const float slope = 0.27f, farthest = 3.2f;
        return place =>
        {
            var below = Math.Max(least - place.Y, 0);
            return put(new(Math.Max(place.X, 0) + slope * Math.Min(below, farthest), place.Y + below));
        };
    }

    // Shows the egg with the places of its upper and its lower shell. A crane can be between them.
    private void ShowEgg(SceneObject page, params (double Bar, Func<Vector2, Vector2> Upper, Func<Vector2, Vector2> Lower)[] steps)
    {
        foreach (var (isUpper, near) in new[] { (true, 0), (false, 0.8f) })
        {
            var shell = PaperEgg.Create(paints, isUpper);
            var form = shell.Keep();
            // The nearer shell is smaller, so that both fit together on the screen.
            var size = 1 - near * Pages.Shrink;
            Show(page.Part("Shell", new(0, 0, -near)), shell, paints.WhitePaper,
                [.. steps.Select(step => (step.Bar, form, Scale(isUpper ? step.Upper : step.Lower, size)))]);
        }
    }

    private static Func<Vector2, Vector2> Scale(Func<Vector2, Vector2> put, float size) => place => size * put(place);

    // Shows a crane. The pink one faces to the left, the others to the right.
    private void ShowCrane(SceneObject page, Crane kind, params (double Bar, Pose Pose, Func<Vector2, Vector2> Place)[] steps)
    {
        var (crane, paper) = kind switch
        {
            Crane.White => (new PaperCrane(paints.Rule, paints.Eye, paints.Writing), paints.WhitePaper),
            Crane.Pink => (new(paints.PinkRule, paints.White), paints.PinkPaper),
            Crane.Blue => (new(paints.SeaRule, paints.SeaRule), paints.Sea),
            _ => (new(paints.RedRule, paints.White), paints.RedPaper),
        };
        // The forms have the order of the poses.
        foreach (var (posture, turn) in Poses) crane.Keep(posture, kind == Crane.Pink ? turn with { Y = 180 - turn.Y } : turn);
        Show(page.Part("Crane", new(0, 0, -0.3f)), crane.Sheet, paper, [.. steps.Select(static step => (step.Bar, (int)step.Pose, step.Place))]);
    }

    private enum Crane { White, Pink, Red, Blue }

    // The wings are up or down, the crane bends its neck or stretches it, or it looks out of its egg.
    private enum Pose { Up, Down, Lean, Tall, Chick }
}
