using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures after the swordsman has lost his clothes.
internal sealed partial class SamuraiCourse
{
    // Distance between two stalks of bamboo.
    private const float BambooApart = 2.8f;

    // He covers himself with the halves of his hat. Wide windows show that he stands in a bamboo forest.
    private void HideBehindTheHat()
    {
        const float edge = 8.4f;
        var print = new InkPrint(paints.Ink);
        figures.DrawHider(print.At(0, -0.5f));
        var picture = Show(print, paints.RedPath, new Slash(19, new(0, 4), -24, 1, 0.6f));
        foreach (var side in Pages.Sides)
            picture.At(edge * side, 0).DrawAll(0, paints.Copper, Enumerable.Range(0, 4).SelectMany(i => new Bamboo(BambooApart * i * side, 3).Whole));
    }

    // He is blindfolded, and cuts off his hair.
    private void CutTheHair()
    {
        var print = new InkPrint(paints.Copper);
        figures.DrawBlindfolded(print.At(0, 0.3f, 0.88f));
        var picture = Show(print, paints.BlackPath, new Slash(20, new(0, 8.05f), 3, 2.2f), new Slash(21, new(0, 3), -50, 1, 0.6f));
        var sword = new InkPrint();
        figures.DrawSword(sword.At(0, 0, 1, 86), 8.6f, 0.9f);
        sword.Show(picture.At(-4.6f, 1));
    }

    // He strikes at random in the dark. Each tap fells some bamboo, until the whole forest is gone.
    private void StrikeAtRandom()
    {
        const int stalks = 13;
        var picture = Show(new InkPrint(paints.Ink), paints.RedPath, new Slash(24, new(0, 3), 30, 1, 0.6f));
        var (from, to) = (course.Bar(21) - 0.05, course.Bar(24) - 0.05);
        var taps = TapsBetween(from, to);
        var forest = picture.Front.Part("Forest", default).Leaves(to + 0.05, default, 0.01f);
        foreach (var (i, tap) in taps.Index())
        {
            var felled = Enumerable.Range(0, stalks).Where(stalk => (stalk * 2 < stalks ? stalks - 1 - 2 * stalk : 2 * stalk - stalks) == i)
                .Select(static stalk => new Bamboo(BambooApart * (stalk - stalks / 2), 0.9f + 0.9f * (Math.Abs(stalk - stalks / 2) % 4))).ToArray();
            forest.DrawAll(0, paints.Copper, felled.SelectMany(static stalk => stalk.Stump));
            forest.Part("Cut", default).Shown(tap).DrawAll(1, paints.Paper, felled.Select(static stalk => stalk.CutFace));
            forest.Part("Falls", new(0, 0, -0.2f)).Leaves(tap, new(1.2f, -15, 0), 0.3f).DrawAll(0, paints.Copper, felled.SelectMany(static stalk => stalk.Top));
            // He stands at another place after each stroke.
            var (side, pose) = (i % 2 == 0 ? 1 : -1, new InkPrint());
            if (i % 4 is 1 or 2) figures.DrawStriker(pose.At(0, 0, side));
            else figures.DrawFighter(pose.At(0, 0.1f, 0.94f * side));
            // The ground hides his legs.
            pose.Draw(paints.Ink, Strip(-24, 0));
            pose.Show(forest.Part("Pose", new(0, 0, -1)).Shown(tap, i + 1 < taps.Length ? taps[i + 1] - 0.01 : to + 1));
        }

        // The ground hides the bamboo that falls.
        forest.Part("Ground", new(0, 0, -0.5f)).Draw(0, paints.Ink, Strip(-24, 0));
    }

    // The fly sits down on his head. He lifts the sword higher with each bar, and strikes after a silence.
    private void AimAtTheHead()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawUpperFace(print.At(0, 0, 0.9f));
        var picture = Show(print, paints.BlackPath, new Slash(26.75, new(0, -1), -14, 0.8f, 0.7f), new Slash(27, new(0.4f, 3), 52, 1, 0.6f));
        var (sword, fly, strikes) = (new InkPrint(), new InkPrint(), course.Bar(26.75) - 0.06);
        figures.DrawSittingFly(fly.At(-0.3f, 5.25f, 0.72f));
        fly.Show(picture.Front.Shown(0, strikes));
        figures.DrawSword(sword.At(0, 0, 1, 180), 9.4f, 1.3f);
        figures.DrawArm(sword);
        sword.Show(picture.Front.Part("Strikes", new(0, 0, -fly.Height)).Leaves(strikes, new(-4, -18, 0), 0.1f)
            .Part("Aims", default).Floats(course.Bar(26), 0.12f, 1, new(0, 0.5f, 0))
            .Part("Aims", default).Floats(course.Bar(25), 0.12f, 1, new(0, 0.5f, 0))
            .Part("Sword", new(3.8f, 8.1f, 0), new(0, 0, -3)));
    }

    // He has hit himself. The sword is bent, and a bump grows on his head.
    private void LookAtTheSword()
    {
        var print = new InkPrint(paints.Ink);
        figures.DrawBeaten(print);
        var picture = Show(print, paints.BlackPath, new Slash(29, new(0, 5), -20, 1, 0.6f));
        var (bump, sword) = (new InkPrint(), new InkPrint());
        InkFigures.DrawBump(bump, paints.Copper);
        bump.Draw(paints.Red, Oval(0, 0.95f, 1.2f, 1.2f));
        bump.Show(picture.At(-1.4f, 7.75f).Part("Grows", default).Swells(course.Bar(28), 0.1f, 1, new(1.1f, 1.25f, 1), Ease.OutCubic));
        figures.DrawBentSword(sword);
        sword.Show(picture.At(4, 3).Part("Sword", new(0, 0, -bump.Height)));
    }
}
