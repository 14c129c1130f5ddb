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

    // Seconds for which the last picture stays after the song.
    private const double Remains = 60;

    // Number of the pictures in the pile so far.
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
        CutTheBoat();
        CutTheClothes();
        HideBehindTheHat();
        CutTheHair();
        StrikeAtRandom();
        AimAtTheHead();
        LookAtTheSword();
        CatchTheFly();
        LieAwake();
        CompleteTheFly();
    }

    // Adds a picture to the pile, and the colours of the path on it. `cuts` names the bar of each cut. The last one removes the picture.
    private ShownPrint Show(InkPrint print, ColorSet look, params Slash[] cuts) => Show(null, print, look, cuts);

    // `back` is visible through the gaps of the picture.
    private ShownPrint Show(InkPrint? back, InkPrint print, ColorSet look, params Slash[] cuts)
    {
        Slash[] slashes = [.. cuts.Select(InSeconds)];
        var to = slashes.Length > 0 ? slashes[^1].Time : course.Song.End + Remains;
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

    private double[] TapsBetween(double from, double to) => [.. course.Song.Taps.Where(tap => tap > from && tap < to)];

    // Adds a fly in front of a picture. It flies down to the line before the first cut.
    private static void ChaseAway(InkPrint fly, ShownPrint picture)
    {
        const float seconds = 0.1f;
        fly.Show(picture.Front.Part("Fly", default).Leaves(picture.Cuts[0].Time - seconds, new(0, -9, 0), seconds));
    }

    // Returns the outline of a strip that is wider than the widest window.
    private static string Strip(float bottom, float top) => Box(-40, 40, bottom, top);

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
        print.Stroke(paints.Copper, new(4, 2.3f, 1.3f), new(2.9f, 1.2f, 1.3f), new(0.4f, -0.2f, 0.8f));
        print.Stroke(paints.Paper, new(-3.5f, 2.5f, 1.9f), new(-1.8f, 1.1f, 1.8f), new(2.6f, -0.9f, 0.05f));
        print.Stroke(paints.Copper, new(-3.8f, 2.3f, 1.3f), new(-2, 0.9f, 1.2f), new(2.3f, -1, 0.05f));
        foreach (var (x, y, lean) in new[] { (-8f, -1.2f, -0.8f), (-11, -3, -2.4f), (8.6f, -1, 1.2f), (12, -3, 2.4f) })
            print.Stroke(paints.Paper, new(x, y, 0.03f), new(x + 0.6f * lean, y - 3.4f, 0.4f), new(x + lean, y - 9, 0.04f));
        figures.DrawHat(print.At(0, 5, 0.62f));
        var picture = Show(print, paints.RedPath, new Slash(3, new(0, 7.2f), 24, -2), new Slash(4, new(0, 1), -34, 1.4f, 0.5f));
        var (fly, wakes) = (new InkPrint(), course.Bar(2.5));
        figures.DrawSittingFly(fly.At(-1.75f, 7.35f, -0.6f, 40));
        ChaseAway(fly, picture);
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

    // The fly crawls over the moon. He cuts the moon into quarters, and draws the sword back, so that the gaps are visible.
    private void CutTheMoon()
    {
        const float lean = -32;
        var (print, middle) = (new InkPrint(paints.Ink), new Vector2(-0.7f, 4.6f));
        print.Draw(paints.Paper, Oval(middle.X, middle.Y, 10.4f, 10.4f));
        var picture = Show(new InkPrint(paints.Ink), print, paints.RedPath, new Slash(5, middle, lean, -1.7f, 0.3f), new Slash(6, middle, 90 + lean, 1.5f, 0.3f),
            new Slash(7, new(0, 3), 62, 1, 0.6f));
        var (fly, sword) = (new InkPrint(), new InkPrint());
        figures.DrawFly(fly.At(0.5f, 6.9f, 1, 50));
        ChaseAway(fly, picture);
        figures.DrawSword(sword.At(0, 0, 1, 180), 9.6f, 1.1f);
        figures.DrawSleeve(sword);
        sword.Show(picture.Front.Part("Sword", new(0, 0, -fly.Height)).Leaves(course.Bar(7) + 0.1, new(30, -12, 0), 0.18f)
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
        figures.DrawMaskedFace(print.At(0, 5.3f));
        print.Draw(paints.Red, [new(-30, -14, 0), new(-30, -2, 0), .. Curve(new(-18, 0.4f, 0), new(-9, 2.6f, 0), new(-4, 1.9f, 0), new(0, 1.2f, 0),
            new(4, 1.9f, 0), new(9, 2.6f, 0), new(18, 0.4f, 0)), new(30, -2, 0), new(30, -14, 0)]);
        foreach (var (x, y) in new[] { (-12f, -0.4f), (-15, -5) })
            foreach (var side in Pages.Sides) print.Stroke(paints.Ink, new(x * side, y, 0.04f), new((x + 3.4f) * side, y - 1.8f, 0.5f),
                new((x + 6) * side, y - 4.4f, 0.05f));
        var picture = Show(print, paints.GreenPath, new Slash(9, new(0, 1.6f), -28, 1.4f, 0.5f));
        var taps = TapsBetween(course.Bar(7) + 0.1, course.Bar(9) - 0.1);
        foreach (var side in Pages.Sides)
        {
            var pupil = picture.At(1.9f * side, 4.85f);
            foreach (var tap in taps) pupil = pupil.Part("Looks", default).Floats(tap, 0.12f, 1, new(0.9f * course.Way.Heading(course.Way.LegAt(tap)).X, 0, 0));
            pupil.Draw(0, paints.Ink, Oval(0, 0, 1.5f, 1.6f));
        }
    }

    // His shadow falls on a paper screen, on which the fly sits. He cuts the screen, and looks through the gap.
    private void CutTheScreen()
    {
        const float lean = 24;
        var print = new InkPrint(paints.Paper);
        var shadow = print.At(0.2f, 1.9f, 0.8f);
        shadow.Draw(paints.Copper, [new(-7, -14, 0), .. Curve(new(-6.4f, -6, 0), new(-5.6f, 0, 0), new(-4.2f, 3, 0), new(-1.4f, 4.3f, 0)),
            .. Curve(new(1, 4.3f, 0), new(2.4f, 4.9f, 0), new(3.2f, 6.4f, 0), new(3.3f, 7.6f, 0)), .. Curve(new(4.6f, 7.6f, 0), new(5.2f, 5.4f, 0),
            new(4.6f, 2.6f, 0), new(4.4f, 0, 0), new(5, -6, 0)), new(6, -14, 0)]);
        shadow.Draw(paints.Copper, Oval(-0.8f, 5, 2.6f, 3));
        figures.DrawShadowOfHat(shadow.At(-0.8f, 5.5f, 0.42f, 6));
        shadow.Stroke(paints.Copper, new(5.2f, 7.2f, 0.5f), new(3.9f, 7.9f, 0.6f), new(0.4f, 9.1f, 0.75f), new(-3, 9.4f, 0.7f), new(-5.2f, 9.1f, 0.04f));
        shadow.Stroke(paints.Copper, new(2.7f, 7.4f, 0.4f), new(3.2f, 9.2f, 0.4f));
        // Wide windows also show the shadows of bamboo.
        print.Strokes(paints.Copper, new[] { -15.8f, -10.6f, 11.4f, 16.4f }.SelectMany(static x => new Vector3[][]
        {
            [new(x, -1, 0.9f), new(x + 0.3f, 5, 0.8f), new(x + 1.2f, 12, 0.7f)],
            [new(x + 0.4f, 6.4f, 0.1f), new(x + 1.9f, 6.6f, 0.8f), new(x + 3.2f, 5, 0.04f)],
            [new(x + 0.4f, 6.2f, 0.1f), new(x + 1.2f, 5.2f, 0.7f), new(x + 1.5f, 3.4f, 0.04f)],
            [new(x + 0.6f, 8.6f, 0.1f), new(x - 1, 8.9f, 0.8f), new(x - 2.3f, 7.4f, 0.04f)],
        }));
        for (var i = -6; i <= 6; i++) print.Draw(paints.Ink, Box(3.7f * i - 0.1f, 3.7f * i + 0.1f, -0.6f, 14));
        for (var i = 0; i < 5; i++) print.Draw(paints.Ink, Strip(3.4f * i - 2.4f, 3.4f * i - 2.24f));
        for (var i = -2; i <= 2; i++) print.Draw(paints.Ink, Box(14.8f * i + 7, 14.8f * i + 7.8f, -14, 14));
        print.Draw(paints.Red, Strip(-24, -0.6f));
        print.Draw(paints.Ink, Strip(-0.8f, -0.2f));
        var (back, middle) = (new InkPrint(paints.Ink), new Vector2(0, 5));
        foreach (var side in Pages.Sides)
        {
            var eye = back.At(middle.X, middle.Y, 1, lean).At(2.6f * side, 0, side);
            eye.Draw(paints.Paper, [.. Curve(new(-1.9f, -0.3f, 0), new(-0.7f, 0.62f, 0), new(0.8f, 0.7f, 0), new(2, 0.1f, 0)),
                .. Curve(new(2, 0.1f, 0), new(0.8f, -0.7f, 0), new(-0.7f, -0.8f, 0), new(-1.9f, -0.3f, 0))]);
            eye.Draw(paints.Ink, Oval(-0.5f, -0.35f, 1.05f, 1.1f));
        }

        var picture = Show(back, print, paints.BlackPath, new Slash(10.75, middle, lean, 0.6f, 1.25f), new Slash(12, new(0.4f, 0), 86, 1.2f, 0.6f));
        var fly = new InkPrint();
        figures.DrawFly(fly.At(-2.4f, 3.4f, 1.2f, -35));
        ChaseAway(fly, picture);
    }

    // He has struck, and stands with his arms in his sleeves. Then his hat breaks in two, and his trousers fall.
    private void CutTheClothes()
    {
        const float size = 0.91f, low = 0.35f, ground = -1.5f;
        var print = new InkPrint(paints.Red);
        var man = print.At(0, low, size);
        figures.DrawLegs(man);
        figures.DrawRobe(man);
        figures.DrawSternHead(man.At(0, 4.2f, 0.58f));
        var picture = Show(print, paints.BlackPath, new Slash(18, new(0, 4), 20, 1, 0.6f));
        var (trousers, belt, hat, fallenHat) = (new InkPrint(), new InkPrint(), new InkPrint(), new InkPrint());
        var (cutsHat, cutsBelt) = (InSeconds(new(16, new(0, 8), 80, 0, 0.6f)), InSeconds(new(16.75, new(0, 3), -70, 0, 0.5f)));
        figures.DrawTrousers(trousers.At(0, -ground * size, size));
        trousers.Show(picture.At(0, low + ground * size).Swells(cutsBelt.Time, 0.12f, 1, new(1, 0.45f, 1), Ease.InQuad));
        belt.At(0, low, size).Draw(paints.Red, Box(-2.45f, 2.45f, 2.5f, 3.3f));
        belt.Show(picture.Front.Part("Belt", new(0, 0, -trousers.Height)), cutsBelt);
        var head = hat.At(0, low, size);
        figures.DrawMask(head.At(0, 5.2f, 1.05f), isFrightened: false);
        figures.DrawHat(head.At(0, 7.5f, 0.39f));
        hat.Show(picture.Front.Part("Hat", new(0, 0, -trousers.Height - belt.Height)), cutsHat);
        foreach (var cut in new[] { cutsHat, cutsBelt }) Flash(cut);

        // The halves of the hat fall beside him. They are visible in wide windows.
        figures.DrawHat(fallenHat.At(0, 0, 0.7f));
        fallenHat.Halved(new(0, default, 90, 0, 8)).Show(picture.Front.Leaves(picture.Cuts[0].Time, default, 0.01f)
            .Part("Falls", default).Comes(cutsHat.Time, new(0, 12, 0), 0.24f, Ease.InQuad));
    }
}
