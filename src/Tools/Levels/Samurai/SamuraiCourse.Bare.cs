using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures after the swordsman has lost his clothes.
internal sealed partial class SamuraiCourse
{
    // Distance between two stalks of bamboo.
    private const float BambooApart = 1.9f;

    // He covers himself with both hands, and sneaks away into a bamboo forest. The forest is visible in wide windows.
    private void SneakAway()
    {
        const float edge = 7.6f;
        var print = new InkPrint(paints.Ink);
        figures.DrawSneaker(print.At(0, 0.4f, 0.88f));
        var picture = Show(print, paints.RedPath, new Slash(19, new(0, 4), -24, 1, 0.6f));
        foreach (var side in Pages.Sides)
            picture.At(edge * side, 0).DrawAll(0, paints.Copper, Enumerable.Range(0, 6).SelectMany(i => new Bamboo(BambooApart * i * side, 3).Whole));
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
        const int stalks = 19;
        var picture = Show(new InkPrint(paints.Ink), paints.RedPath, new Slash(24, new(0, 3), 30, 1, 0.6f));
        var (from, to) = (course.Bar(21) - 0.05, course.Bar(24) - 0.05);
        var taps = TapsBetween(from, to);
        var forest = picture.Front.Part("Forest", default).Leaves(to + 0.05, default, 0.01f);
        foreach (var (i, tap) in taps.Index())
        {
            var felled = Enumerable.Range(0, stalks).Where(stalk => (5 * stalk + 2) % taps.Length == i)
                .Select(static stalk => new Bamboo(BambooApart * (stalk - stalks / 2), 1.2f + 1.3f * (stalk * 3 % 4))).ToArray();
            forest.DrawAll(0, paints.Copper, felled.SelectMany(static stalk => stalk.Stump));
            forest.Part("Cut", default).Shown(tap).DrawAll(1, paints.Paper, felled.Select(static stalk => stalk.CutFace));
            forest.Part("Falls", new(0, 0, -0.2f)).Leaves(tap, new(1.2f, -15, 0), 0.3f).DrawAll(0, paints.Copper, felled.SelectMany(static stalk => stalk.Top));
            // He stands at another place after each stroke.
            var (side, pose) = (i % 2 == 0 ? 1 : -1, new InkPrint());
            figures.DrawFighter(pose.At(-1.6f * side, 0.1f, 0.92f * side), hasStruck: i % 4 is 1 or 2);
            pose.Show(forest.Part("Pose", new(0, 0, -1)).Shown(tap, i + 1 < taps.Length ? taps[i + 1] - 0.01 : to + 1));
        }

        // The ground hides the bamboo that falls.
        forest.Part("Ground", new(0, 0, -0.5f)).Draw(0, paints.Ink, Strip(-24, 0));
    }

    // The fly lands on the swordsman's head. He lifts the sword higher with each bar, and strikes after a silence.
    private void AimAtTheHead()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawBackOfHead(print.At(0, -2.9f, 0.86f));
        var picture = Show(print, paints.BlackPath, new Slash(26.75, new(0, -1), -14, 0.8f, 0.7f), new Slash(27, new(0.4f, 3), 52, 1, 0.6f));
        var sword = new InkPrint();
        figures.DrawSword(sword.At(0, 0, 1, 180), 9.4f, 1.3f);
        figures.DrawArm(sword);
        sword.Show(picture.Front.Part("Strikes", default).Leaves(course.Bar(26.75) - 0.06, new(-4, -18, 0), 0.1f)
            .Part("Aims", default).Floats(course.Bar(26), 0.12f, 1, new(0.3f, 2, 0))
            .Part("Aims", default).Floats(course.Bar(25), 0.12f, 1, new(0.2f, 2, 0))
            .Part("Sword", new(3, 3.4f, 0), new(0, 0, -9)));
    }

    // He has hit himself. The sword is bent, and a bump grows on his head.
    private void LookAtTheSword()
    {
        var print = new InkPrint(paints.Ink);
        figures.DrawBeaten(print);
        var picture = Show(print, paints.BlackPath, new Slash(29, new(0, 5), -20, 1, 0.6f));
        var (bump, sword) = (new InkPrint(), new InkPrint());
        InkFigures.DrawBump(bump, paints.Paper);
        bump.Draw(paints.Red, Oval(0, 0.95f, 1.2f, 1.2f));
        bump.Show(picture.At(-1.4f, 7.75f).Part("Grows", default).Swells(course.Bar(28), 0.1f, 1, new(1.1f, 1.25f, 1), Ease.OutCubic));
        figures.DrawBentSword(sword);
        sword.Show(picture.At(4, 3).Part("Sword", new(0, 0, -bump.Height)));
    }

    // He has hit only a piece of a wing. He catches it with his chopsticks.
    private void EatWithChopsticks()
    {
        var print = new InkPrint(paints.Red);
        print.Draw(paints.Ink, [new(-40, -2, 0), .. Curve(new(-14, -1, 0), new(-10, 1.5f, 0), new(-6.4f, 3, 0), new(-4.6f, 3.2f, 0), new(-2.4f, 2.6f, 0),
            new(-0.6f, 0.6f, 0), new(0, -2, 0))]);
        figures.DrawProfile(print.At(-2.4f, 2.8f, 0.7f), isListening: false);
        print.Draw(paints.Copper, Strip(-24, 0.1f));
        figures.DrawBowl(print.At(10, -0.6f));
        var picture = Show(print, paints.BlackPath, new Slash(31, new(0, 5), 26, 1, 0.6f));
        var (from, caught, bar) = (course.Bar(29), course.Bar(30), (float)course.Song.BarLength);
        var (wing, hand, stick) = (new InkPrint(), new InkPrint(), new InkPrint());
        figures.DrawPieceOfWing(wing.At(0, 0, 0.62f));
        wing.Show(picture.At(3.6f, 6.2f).Rises(from, new(-0.9f, 1.2f, 0), bar, Ease.OutQuad).Part("Sways", default, new(0, 0, 60))
            .Sways(from, bar / 4, 4, new(0, 0, 24)));
        figures.DrawHandWithStick(hand);
        hand.Show(picture.At(0.1f, 1.6f).Part("Hand", new(0, 0, -wing.Height)));
        stick.Stroke(paints.Ink, new(-1, -0.5f, 0.34f), new(3.3f, 4.7f, 0.16f));
        stick.Show(picture.At(0.1f, 1.6f).Part("Stick", new(0, 0, -wing.Height)).Unfolds(caught, new(0, 0, 20), 0.08f, Ease.OutCubic));
    }

    // He hears the fly, and holds a hand to his ear.
    private void Listen()
    {
        var print = new InkPrint(paints.Ink);
        figures.DrawProfile(print.At(0.4f, 1.2f, -0.88f), isListening: true);
        print.Draw(paints.Copper, [new(-40, -24, 0), new(-40, -6, 0), .. Curve(new(-18, -3, 0), new(-8, 0.2f, 0), new(-2, 1.6f, 0), new(2, 1.9f, 0),
            new(8, 0.2f, 0), new(18, -3, 0)), new(40, -6, 0), new(40, -24, 0)]);
        var picture = Show(print, paints.BlackPath, new Slash(33, new(0, 5), 35, 1, 0.6f));
        var hand = new InkPrint();
        figures.DrawCuppedHand(hand);
        hand.Show(picture.At(1.9f, 4.3f).Comes(course.Bar(32), new(9, 0, 0), 0.14f, Ease.OutCubic));
    }

    // The blade, in which his eye is reflected, cuts only the thread. The fly sits down on the blade.
    private void CutTheThread()
    {
        const float lean = 6;
        var (end, back, print) = (course.Song.End, new InkPrint(paints.Red), new InkPrint());
        figures.DrawGreatBlade(print.At(0, 0, 1, lean));
        var from = appears + 0.3;
        Show(back, paints.BlackPath);
        // The blade is nearer than the end of the path, and hides it.
        var page = course.AddClearPage(from, end + Remains, default, 52);
        var blade = page.Part("Blade", new(0, 1.4f, 0)).Rises(end - 0.06, new(0, 4.6f, 0), 0.07f, Ease.Linear);
        print.Show(blade);
        var (pupil, fly) = (new InkPrint(), new InkPrint());
        pupil.Draw(paints.Ink, Oval(0, 0, 1.9f, 1.9f));
        // The eye looks up at the fly.
        pupil.Show(blade.Part("Pupil", new(0, -0.3f, -print.Height)).Floats(end + 0.2, 0.12f, 1, new(0.1f, 0.5f, 0)));
        figures.DrawSittingFly(fly.At(0, 0, 1.28f));
        fly.Show(page.Part("Fly", new(-0.7f, 4, -print.Height - pupil.Height)).Comes(end, new(2.6f, -6, 0), 0.12f, Ease.OutCubic));
    }
}
