using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the level. They lie in a pile. A cut removes the upper one and shows the next.
internal sealed partial class SamuraiCourse
{
    // Thickness of a layer as a share of its usual thickness, and distance between two pictures in world units.
    private const float Thin = 0.1f, Apart = 2.2f;

    private int pictures;

    // Time at which the picture above the next one gets its first cut.
    private double firstCut;

    // Time at which the next picture is on top of the pile.
    private double appears;

    private void ShowThePictures()
    {
        SleepUnderTheHat();
        CutTheMoon();
        Squint();
        CutTheScreen();
        CutTheWave();
        CutTheClothes();
        CutTheHair();
        StrikeAtRandom();
        AimAtTheHead();
        StandAlone();
        HoldOutTheHand();
        Listen();
        CutTheThread();
    }

    // Adds a picture to the pile, and the colours of the path on it. `cuts` names the bar of each cut. The last one removes the picture.
    private ShownPrint Show(InkPrint print, ColorSet look, params Slash[] cuts) => Show(null, print, look, cuts);

    // `back` is visible through the gaps of the picture.
    private ShownPrint Show(InkPrint? back, InkPrint print, ColorSet look, params Slash[] cuts)
    {
        Slash[] slashes = [.. cuts.Select(InSeconds)];
        var to = slashes.Length > 0 ? slashes[^1].Time : course.Song.End + 60;
        var page = course.AddClearPage(pictures > 0 ? firstCut - 0.1 : 0, to + 1, default, Pages.Distance + Apart * pictures);
        back?.Show(Flatten("Back", back.Height), slashes[^1]);
        print.Show(Flatten("Print", 0), slashes);
        course.Wear(look, appears, Pages.Cut);
        foreach (var cut in slashes) Flash(cut);
        if (slashes.Length > 0) (firstCut, appears) = (slashes[0].Time, slashes[^1].Time);
        pictures++;
        return new(Flatten("Front", -print.Height), slashes);

        SceneObject Flatten(string name, float height)
        {
            var flat = page.Part(name, new(0, 0, Thin * height));
            flat.Transform.LocalScale = new(1, 1, Thin);
            return flat;
        }
    }

    private Slash InSeconds(Slash cut) => cut with { Time = course.Bar(cut.Time) };

    // The blade passes along a cut.
    private void Flash(Slash cut)
    {
        const float length = 52, seconds = 0.05f;
        var page = course.AddClearPage(cut.Time - 0.3, cut.Time + 0.4, default, Pages.Distance - 2);
        var (way, blade) = (new Vector3(length * 1.2f * cut.Along, 0), new InkPrint());
        figures.DrawBlade(blade, length);
        blade.Show(page.Part("Goes", default).Leaves(cut.Time + 0.04, way, seconds, Ease.Linear).Part("Comes", default).Comes(cut.Time - seconds, -way, seconds,
            Ease.Linear).Part("Cut", new(cut.Through - length / 2 * cut.Along, 0), new(0, 0, cut.Angle)));
    }

    // A man sleeps under a large hat. He cuts the hat, because a fly sits on it.
    private void SleepUnderTheHat()
    {
        var print = new InkPrint(paints.Red);
        // The hilt on his back.
        print.Stroke(paints.Ink, new(-20, -9, 0.7f), new(3.2f, 2, 0.7f));
        var hilt = print.At(3.4f, 4, 1, 68);
        hilt.Draw(paints.Ink, Box(0, 5.4f, -0.5f, 0.5f));
        for (var i = 0; i < 4; i++) hilt.At(2.35f + 0.8f * i, 0).Draw(paints.Paper, "-0.35,0 0,0.34 0.35,0 0,-0.34");
        hilt.Draw(paints.Ink, Box(1.2f, 1.6f, -1.1f, 1.1f));
        print.Draw(paints.Ink, [new(-24, -14, 0), .. Curve(new(-19, -9, 0), new(-14.5f, -2.5f, 0), new(-8, 1, 0), new(-2.6f, 3, 0)), new(-2.4f, 5, 0),
            new(2.4f, 5, 0), .. Curve(new(2.6f, 3, 0), new(9, 1, 0), new(15.5f, -2.5f, 0), new(20, -9, 0)), new(25, -14, 0)]);
        print.Stroke(paints.Copper, new(4, 2.3f, 1.3f), new(2.6f, -0.4f, 1.3f), new(0.9f, -3, 1.2f));
        print.Stroke(paints.Paper, new(-3.5f, 2.5f, 1.9f), new(-0.8f, -1.2f, 1.9f), new(2, -5.8f, 1.9f), new(4.4f, -12, 1.9f));
        print.Stroke(paints.Copper, new(-3.8f, 2.3f, 1.3f), new(-1.1f, -1.4f, 1.3f), new(1.7f, -6, 1.3f), new(4.1f, -12.2f, 1.3f));
        foreach (var (x, y, lean) in new[] { (-8f, -1.2f, -0.8f), (-11, -3, -2.4f), (8.6f, -1, 1.2f), (12, -3, 2.4f) })
            print.Stroke(paints.Paper, new(x, y, 0.03f), new(x + 0.6f * lean, y - 3.4f, 0.4f), new(x + lean, y - 9, 0.04f));
        figures.DrawHat(print.At(0, 5, 0.62f));
        var picture = Show(print, paints.RedPath, new Slash(3, new(0, 7.2f), 24, -2), new Slash(4, new(0, 1), -34, 1.4f, 0.5f));
        var wakes = course.Bar(2.5);
        foreach (var side in Pages.Sides)
        {
            var eye = picture.At(1.25f * side, 3.3f);
            var (closed, open) = (new InkPrint(), new InkPrint());
            closed.Stroke(paints.Paper, new(-0.75f, 0.1f, 0.04f), new(0, -0.16f, 0.2f), new(0.75f, 0.1f, 0.04f));
            open.At(0, 0, side).Draw(paints.Paper, [.. Curve(new(-0.8f, -0.2f, 0), new(-0.2f, 0.26f, 0), new(0.9f, 0.3f, 0)),
                .. Curve(new(0.9f, 0.3f, 0), new(0.2f, -0.32f, 0), new(-0.8f, -0.2f, 0))]);
            open.Draw(paints.Ink, Oval(-0.1f * side, -0.02f, 0.46f, 0.5f));
            closed.Show(eye.Part("Closed", default).Leaves(wakes, default, 0.01f));
            open.Show(eye.Part("Open", default).Comes(wakes, default, 0.01f));
        }
    }

    // He cuts the moon into quarters, and draws the sword back, so that the gaps are visible.
    private void CutTheMoon()
    {
        const float lean = -32;
        var (print, middle) = (new InkPrint(paints.Ink), new Vector2(-0.7f, 4.6f));
        print.Draw(paints.Paper, Oval(middle.X, middle.Y, 10.4f, 10.4f));
        var picture = Show(new InkPrint(paints.Ink), print, paints.RedPath, new Slash(5, middle, lean, 0, 0.36f), new Slash(6, middle, 90 + lean, 0, 0.36f),
            new Slash(7, new(0, 3), 62, 1, 0.6f));
        var sword = new InkPrint();
        figures.DrawSword(sword.At(0, 0, 1, 180), 9.6f, 1.1f);
        figures.DrawSleeve(sword);
        sword.Show(picture.Front.Part("Leaves", default).Leaves(course.Bar(7) + 0.1, new(30, -12, 0), 0.18f)
            .Part("Strikes", default).Floats(course.Bar(5) + 0.1, 0.2f, 1, new(5.1f, -3.2f, 0)).Part("Sword", new(3, 2.1f, 0), new(0, 0, lean)));
    }

    // The fly comes so close to his nose that he squints. His eyes follow each turn.
    private void Squint()
    {
        var print = new InkPrint(paints.Ink);
        Vector3[] brim = Curve(new(-22, 10.4f, 0), new(-10, 8.7f, 0), new(0, 8.2f, 0), new(10, 8.7f, 0), new(22, 10.4f, 0));
        print.Draw(paints.Paper, [new(-30, 16, 0), .. brim, new(30, 16, 0)]);
        for (var i = -7; i <= 7; i++) print.Stroke(paints.Ink, new(2.7f * i, 8.8f + 0.04f * i * i, 0.42f), new(2.2f * i, 10.4f + 0.02f * i * i, 0.3f),
            new(1.6f * i, 13, 0.1f));
        foreach (var side in Pages.Sides)
        {
            var eye = print.At(2.95f * side, 5.3f, side);
            eye.Draw(paints.Paper, [.. Curve(new(-2.1f, -0.75f, 0), new(-0.9f, 0.6f, 0), new(0.9f, 0.95f, 0), new(2.4f, 0.35f, 0)),
                .. Curve(new(2.4f, 0.35f, 0), new(1, -0.7f, 0), new(-0.7f, -1.1f, 0), new(-2.1f, -0.75f, 0))]);
            eye.Stroke(paints.Paper, new(-2.1f, 0.9f, 0.05f), new(-0.9f, 1.75f, 0.42f), new(1, 2.1f, 0.42f), new(2.8f, 1.4f, 0.05f));
            print.Stroke(paints.Paper, new(0.5f * side, 5.9f, 0.04f), new(0.62f * side, 4.2f, 0.2f), new(1.25f * side, 3.1f, 0.3f),
                new(0.85f * side, 2.5f, 0.05f));
        }

        print.Draw(paints.Red, [new(-30, -14, 0), new(-30, -2, 0), .. Curve(new(-18, 0.4f, 0), new(-9, 2.6f, 0), new(-4, 1.9f, 0), new(0, 1.2f, 0),
            new(4, 1.9f, 0), new(9, 2.6f, 0), new(18, 0.4f, 0)), new(30, -2, 0), new(30, -14, 0)]);
        foreach (var (x, y) in new[] { (-12f, -0.4f), (-7, -3.4f), (-10, -7), (-15, -5) })
            foreach (var side in Pages.Sides) print.Stroke(paints.Ink, new(x * side, y, 0.04f), new((x + 3.4f) * side, y - 1.8f, 0.5f),
                new((x + 6) * side, y - 4.4f, 0.05f));
        var picture = Show(print, paints.GreenPath, new Slash(9, new(0, 1.6f), -28, 1.4f, 0.5f));
        var (from, to) = (course.Bar(7) + 0.1, course.Bar(9) - 0.1);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > from && tap < to)];
        foreach (var side in Pages.Sides)
        {
            var pupil = picture.At(1.9f * side, 4.85f);
            foreach (var tap in taps) pupil = pupil.Part("Looks", default).Floats(tap, 0.12f, 1, new(0.9f * course.Way.Heading(course.Way.LegAt(tap)).X, 0, 0));
            pupil.Draw(0, paints.Ink, Oval(0, 0, 1.5f, 1.6f));
        }
    }

    // His shadow falls on a paper screen. He cuts it, and looks through the gap.
    private void CutTheScreen()
    {
        const float lean = 24;
        var print = new InkPrint(paints.Paper);
        print.Draw(paints.Copper, [new(-7, -14, 0), .. Curve(new(-6.4f, -6, 0), new(-5.6f, 0, 0), new(-4.2f, 3, 0), new(-1.4f, 4.3f, 0)),
            .. Curve(new(1, 4.3f, 0), new(2.4f, 4.9f, 0), new(3.2f, 6.4f, 0), new(3.3f, 7.6f, 0)), .. Curve(new(4.6f, 7.6f, 0), new(5.2f, 5.4f, 0),
            new(4.6f, 2.6f, 0), new(4.4f, 0, 0), new(5, -6, 0)), new(6, -14, 0)]);
        print.Draw(paints.Copper, Oval(-0.8f, 5, 2.6f, 3));
        print.At(-0.8f, 5.5f, 0.42f, 6).Draw(paints.Copper, [.. Curve(new(10, 0, 0), new(5.4f, 2.7f, 0), new(2, 5.5f, 0), new(0, 7.4f, 0)),
            .. Curve(new(0, 7.4f, 0), new(-2, 5.5f, 0), new(-5.4f, 2.7f, 0), new(-10, 0, 0)), .. Curve(new(-10, 0, 0), new(0, -1.7f, 0), new(10, 0, 0))]);
        print.Stroke(paints.Copper, new(5.2f, 7.2f, 0.5f), new(3.9f, 7.9f, 0.6f), new(0.4f, 9.1f, 0.75f), new(-3, 9.4f, 0.7f), new(-5.2f, 9.1f, 0.04f));
        print.Stroke(paints.Copper, new(2.7f, 7.4f, 0.4f), new(3.2f, 9.2f, 0.4f));
        for (var i = -6; i <= 6; i++) print.Draw(paints.Ink, Box(3.7f * i - 0.1f, 3.7f * i + 0.1f, -5.4f, 14));
        for (var i = 0; i < 5; i++) print.Draw(paints.Ink, Box(-40, 40, 3.4f * i - 2.4f, 3.4f * i - 2.24f));
        for (var i = -2; i <= 2; i++) print.Draw(paints.Ink, Box(14.8f * i + 7, 14.8f * i + 7.8f, -14, 14));
        print.Draw(paints.Ink, Box(-40, 40, -14, -5.4f));
        var (back, middle) = (new InkPrint(paints.Ink), new Vector2(0, 5));
        foreach (var side in Pages.Sides)
        {
            var eye = back.At(middle.X, middle.Y, 1, lean).At(2.6f * side, 0, side);
            eye.Draw(paints.Paper, [.. Curve(new(-1.9f, -0.3f, 0), new(-0.7f, 0.62f, 0), new(0.8f, 0.7f, 0), new(2, 0.1f, 0)),
                .. Curve(new(2, 0.1f, 0), new(0.8f, -0.7f, 0), new(-0.7f, -0.8f, 0), new(-1.9f, -0.3f, 0))]);
            eye.Draw(paints.Ink, Oval(-0.5f, -0.35f, 1.05f, 1.1f));
        }

        Show(back, print, paints.BlackPath, new Slash(10.75, middle, lean, 0.6f, 1.25f), new Slash(12, new(0.4f, 0), 86, 1.2f, 0.6f));
    }

    // He rides on his hat under a wave, and cuts it.
    private void CutTheWave()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawWave(print);
        var (man, bar) = (new InkPrint(), (float)course.Song.BarLength);
        figures.DrawHat(man.At(0, 0, 0.2f, 180));
        InkFigures.DrawStander(man.At(0, 0.1f, 0.72f), paints.Ink);
        man.At(0, 0.1f, 0.72f).Draw(paints.Paper, "-0.5,1.44 0.5,1.44 0.52,1.66 -0.52,1.66");
        var picture = Show(new InkPrint(paints.Red), print, paints.RedPath, new Slash(13.5, new(0, 4.6f), 16, 0, 0.4f), new Slash(15, new(0, 4), 10, 1, 0.6f));
        man.Show(picture.At(3.7f, 1.9f).Part("Man", default, new(0, 0, -6)).Sways(course.Bar(12), bar / 4, 12, new(0, 0, 7)));
    }

    // He strikes at the fly between his legs, and cuts his hat, his trousers and his robe.
    private void CutTheClothes()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawBareMan(print);
        var picture = Show(print, paints.BlackPath, new Slash(19, new(0, 4), 20, 1, 0.6f));
        var depth = 0f;
        var arms = new InkPrint();
        foreach (var side in Pages.Sides)
        {
            arms.Stroke(paints.Ink, new(2 * side, 5.9f, 1), new(3.3f * side, 4.7f, 0.96f), new(0.8f * side, 3.5f, 0.9f));
            arms.Stroke(paints.Paper, new(1.9f * side, 5.9f, 0.8f), new(3.3f * side, 4.7f, 0.76f), new(0.7f * side, 3.5f, 0.8f));
        }

        Wear(arms);
        Drop(Dress(figures.DrawTrousers), new(16.75, new(0, 1.4f), -12, 1, 0.5f), new(13.2f, -0.6f), -16);
        Drop(Dress(figures.DrawRobe), new(18, new(0, 5), 68, 1, 0.5f), new(-12.4f, -7.6f), 12);
        var hat = new InkPrint();
        hat.Draw(paints.Ink, Oval(0, 7.3f, 2.5f, 2.6f));
        foreach (var side in Pages.Sides) hat.At(0.62f * side, 6.75f, side).Draw(paints.Paper, "-0.4,-0.14 -0.1,0.1 0.5,0.2 0.2,-0.1");
        figures.DrawHat(hat.At(0, 7.4f, 0.34f));
        Wear(hat, new Slash(16, new(0, 8), 16, 1, 0.5f));
        ShowHalves(Dress(pen => figures.DrawHat(pen.At(0, 0, 0.5f))), new(16, new(0, 1.6f), 22, 1, 0.3f), new(-12.6f, 4.6f), 14);

        InkPrint Dress(Action<InkPrint> draw)
        {
            var piece = new InkPrint();
            draw(piece);
            return piece;
        }

        // The halves of a piece of clothing fall beside him. They are visible in wide windows.
        void Drop(InkPrint piece, Slash cut, Vector2 place, float turn)
        {
            Wear(piece, cut);
            ShowHalves(piece, cut, place, turn);
        }

        void ShowHalves(InkPrint piece, Slash cut, Vector2 place, float turn) => piece.Halved(cut)
            .Show(picture.Front.Part("Halves", new(place, 0), new(0, 0, turn)).Leaves(course.Bar(19), default, 0.01f).Part("Falls", default)
                .Comes(course.Bar(cut.Time) + 0.1, new(0, 12, 0), 0.14f, Ease.InQuad));

        void Wear(InkPrint piece, params Slash[] cuts)
        {
            Slash[] slashes = [.. cuts.Select(InSeconds)];
            piece.Show(picture.Front.Part("Piece", new(0, 0, -depth)), slashes);
            foreach (var cut in slashes) Flash(cut);
            depth += piece.Height;
        }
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

    // He strikes at random. Each tap leaves a cut in the dark.
    private void StrikeAtRandom()
    {
        var picture = Show(new InkPrint(paints.Ink), paints.RedPath, new Slash(24, new(0, 3), 30, 1, 0.6f));
        var (from, to) = (course.Bar(21) - 0.05, course.Bar(24) - 0.05);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > from && tap < to)];
        var man = picture.Front.Part("Man", new(0, 0, -2)).Leaves(to + 0.05, default, 0.01f);
        foreach (var (i, tap) in taps.Index())
        {
            var (angle, next) = ((i % 2 == 0 ? 1 : -1) * (18 + 41 * i % 53), i + 1 < taps.Length ? taps[i + 1] : to + 1);
            picture.Front.Part("Stroke", new(-4 + 37 * (i + 1) % 80 / 10f, 7.5f - 29 * (i + 1) % 90 / 10f, 0),
                new(0, 0, angle - 90)).Leaves(to + 0.05, default, 0.02f)
                .Part("From", new(0, -20, 0)).Flows(tap - 0.05, 0.1f, isUpwards: true).Part("Stroke", new(0, 20, 0))
                .Draw(i, paints.Copper, Needle(0.12f + 0.09f * (i % 4), 44));
            // He stands at another place after each stroke.
            var pose = new InkPrint();
            figures.DrawFighter(pose.At(i % 2 == 0 ? -2.2f : 2.2f, 3.9f + i % 3 * 0.3f, (i % 2 == 0 ? 1 : -1) * 0.56f));
            pose.Show(man.Part("Goes", default).Leaves(next - 0.01, default, 0.01f).Part("Pose", default).Comes(tap, default, 0.01f));
        }
    }

    // The fly lands on the swordsman's head. He lifts the sword higher with each bar, and strikes after a silence.
    private void AimAtTheHead()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawBackOfHead(print.At(0, 0.2f, 0.87f));
        var picture = Show(print, paints.BlackPath, new Slash(26.75, new(0.5f, 4.3f), -14, 0.8f, 0.7f), new Slash(27, new(0.4f, 3), 52, 1, 0.6f));
        var sword = new InkPrint();
        figures.DrawSword(sword.At(0, 0, 1, 180), 13, 1.3f);
        figures.DrawArm(sword);
        sword.Show(picture.Front.Part("Strikes", default).Leaves(course.Bar(26.75) - 0.06, new(-4, -18, 0), 0.1f)
            .Part("Aims", default).Floats(course.Bar(26), 0.12f, 1, new(0.3f, 1.5f, 0))
            .Part("Aims", default).Floats(course.Bar(25), 0.12f, 1, new(0.2f, 1.6f, 0))
            .Part("Sword", new(2.6f, 5.4f, 0), new(0, 0, -9)));
    }

    // He stands alone. Only his own shadow is left to cut.
    private void StandAlone()
    {
        const float x = 2, y = 4.6f;
        var print = new InkPrint(paints.Paper);
        InkFigures.DrawBareStander(print.Bent(static place => new(x + place.X * (1.4f + 1.1f * place.Y) - 1.5f * place.Y, y - 3.5f * place.Y)), paints.Ink);
        InkFigures.DrawBareStander(print.At(x, y, 1.4f), paints.Ink);
        print.At(x, y, 1.4f).Draw(paints.Copper, "-0.46,1.5 0.46,1.5 0.56,1.14 0.2,0.94 -0.2,0.94 -0.56,1.14");
        Show(print, paints.RedPath, new Slash(28, new(0, 1.6f), 194, 2.2f), new Slash(29, new(0, 5), -20, 1, 0.6f));
    }

    // He has hit only a piece of a wing. It falls into his empty hand.
    private void HoldOutTheHand()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawHand(print);
        figures.DrawHand(print.At(-15, 0.6f, -1, 4));
        var picture = Show(print, paints.BlackPath, new Slash(31, new(0, 5), 26, 1, 0.6f));
        var (from, bar) = (course.Bar(29.25), (float)course.Song.BarLength);
        var wing = new InkPrint();
        foreach (var (paint, more) in new[] { (paints.Ink, 0.16f), (paints.Paper, 0) })
            wing.Draw(paint, [new(-more, -0.3f - more, 0), new(0.3f - more, 0.3f, 0), new(-more, 0.7f, 0), .. Curve(new(0.4f - more, 1.2f + more, 0),
                new(2, 1.7f + more, 0), new(3.4f, 1.7f + more, 0), new(4 + more, 1, 0), new(3.5f + more, 0.1f - more, 0), new(2, -0.3f - more, 0),
                new(-more, -0.3f - more, 0))]);
        foreach (var end in new[] { 0.3f, 0.8f, 1.3f }) wing.Stroke(paints.Copper, new(0.4f, 0.6f * end - 0.1f, 0.16f),
            new(1.8f, 0.1f + 0.75f * end, 0.16f), new(3.4f, end, 0.05f));
        wing.Show(picture.At(-2.2f, 2.9f).Rises(from, new(0, 9, 0), 0.9f * bar, Ease.OutQuad).Part("Sways", default,
            new(0, 0, 32)).Sways(from, bar / 4, 4, new(0, 0, 24)));
    }

    // He hears the fly, and holds a hand to his ear.
    private void Listen()
    {
        var print = new InkPrint(paints.Paper);
        figures.DrawEar(print.At(-1.5f, 0.2f, 0.94f));
        print.Draw(paints.Ink, [.. Curve(new(-15.6f, 4.6f, 0), new(-14, 5.8f, 0), new(-12, 5.7f, 0), new(-10.4f, 4.7f, 0)),
            .. Curve(new(-10.4f, 4.7f, 0), new(-12, 4.5f, 0), new(-15.6f, 4.6f, 0))]);
        print.Stroke(paints.Ink, new(-16, 7, 0.1f), new(-13, 8, 0.7f), new(-9.4f, 6.6f, 0.06f));
        var picture = Show(print, paints.RedPath, new Slash(33, new(0, 5), 35, 1, 0.6f));
        var hand = new InkPrint();
        // The hand has a thick black edge, because it lies on skin.
        var edge = new InkFigures(paints.Ink, paints.Ink, paints.Ink, paints.Ink);
        foreach (var (x, y) in new[] { (-0.3f, 0f), (-0.2f, 0.2f), (0, 0.3f), (0.2f, 0.2f), (0.3f, 0) }) edge.DrawHand(hand.At(x, y, 0.62f, 5));
        figures.DrawHand(hand.At(0, 0, 0.62f, 5));
        hand.Show(picture.Front.Part("Leaves", default).Leaves(course.Bar(33) + 0.1, new(30, 0, 0), 0.18f).Part("Hand", new(5.3f, 2.9f, 0))
            .Comes(course.Bar(32), new(9, 0, 0), 0.14f, Ease.OutCubic));
    }

    // The blade, in which his eye is reflected, cuts only the thread. The fly is free.
    private void CutTheThread()
    {
        const float lean = 14;
        var (back, print) = (new InkPrint(paints.Red), new InkPrint());
        var blade = print.At(0.3f, 4.6f, 0.86f, lean);
        blade.Draw(paints.Ink, Box(-17, 40, -3, 2.7f));
        blade.Draw(paints.Copper, Box(-17, 40, -2.7f, 2.6f));
        blade.Draw(paints.Paper, [new(40, 2.6f, 0), new(-17, 2.6f, 0), .. Curve([.. Enumerable.Range(0, 30).Select(static i => new Vector3(-17 + 2 * i,
            1.5f + 0.3f * (i % 2), 0))])]);
        blade.Draw(paints.Ink, Box(-18, -17, -4.4f, 4.2f));
        blade.Draw(paints.Ink, Box(-40, -18, -2.4f, 2.2f));
        blade.Draw(paints.Paper, [.. Curve(new(-3.1f, -0.3f, 0), new(-1.4f, 0.75f, 0), new(1, 0.7f, 0), new(3.1f, -0.7f, 0)),
            .. Curve(new(3.1f, -0.7f, 0), new(1, -1, 0), new(-1.4f, -0.95f, 0), new(-3.1f, -0.3f, 0))]);
        blade.Stroke(paints.Ink, new(-3.5f, -0.2f, 0.05f), new(-1.4f, 0.9f, 0.3f), new(1, 0.85f, 0.36f), new(3.4f, -0.7f, 0.05f));
        blade.Draw(paints.Ink, Oval(0, 0, 1.5f, 1.5f));
        var from = appears + 0.3;
        Show(back, paints.BlackPath);
        // The blade is nearer than the end of the path, and hides it.
        var page = course.AddClearPage(from, course.Song.End + 60, default, 52);
        print.Show(page.Part("Blade", default).Rises(course.Song.End - 0.06, new(0, 4.4f, 0), 0.07f, Ease.Linear));
        var fly = new InkPrint();
        fly.Stroke(paints.Paper, new(0, -1.2f, 0.28f), new(0.35f, -2.1f, 0.28f), new(-0.25f, -3, 0.28f), new(0.3f, -4, 0.28f));
        figures.DrawFly(fly, isClipped: true);
        fly.Show(page.Part("Fly", new(-2.5f, 8, -print.Height), new(0, 0, 84)).Comes(course.Song.End, new(2.6f, -5, 0), 0.12f, Ease.OutCubic));
    }

    // Returns the outline of a straight upright stroke with a tip at each end.
    private static string Needle(float half, float length) => FormattableString.Invariant($"0,{-length / 2} {half},0 0,{length / 2} {-half},0");
}
