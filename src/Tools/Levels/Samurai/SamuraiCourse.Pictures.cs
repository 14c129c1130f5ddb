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
        LookAtTheNose();
        StandStill();
        CutTheHorizon();
        Fight();
        Cross();
        StrikeAtRandom();
        SeeFromAbove();
        StandAlone();
        HoldOutTheHand();
        Listen();
        HoldTheBlade();
    }

    // Adds a picture to the pile, and the colours of the path on it. `cuts` names the bar of each cut. The last one removes the picture.
    private ShownPrint Show(InkPrint print, ColorSet look, params Slash[] cuts)
    {
        Slash[] slashes = [.. cuts.Select(cut => cut with { Time = course.Bar(cut.Time) })];
        var to = slashes.Length > 0 ? slashes[^1].Time : course.Song.End + 60;
        var page = course.AddClearPage(pictures > 0 ? firstCut - 0.1 : 0, to + 1, default, Pages.Distance + Apart * pictures);
        print.Show(Flatten("Print", 0), slashes);
        course.Wear(look, appears, Pages.Cut);
        foreach (var cut in slashes) Flash(cut);
        if (slashes.Length > 0) (firstCut, appears) = (slashes[0].Time, slashes[^1].Time);
        pictures++;
        return new(Flatten("Front", -0.12f), slashes);

        SceneObject Flatten(string name, float height)
        {
            var flat = page.Part(name, new(0, 0, height));
            flat.Transform.LocalScale = new(1, 1, Thin);
            return flat;
        }
    }

    // A thin light runs along a cut.
    private void Flash(Slash cut)
    {
        const float length = 44;
        var page = course.AddClearPage(cut.Time - 0.2, cut.Time + 0.6, default, Pages.Distance - 2);
        page.Part("Cut", new(cut.Through - length / 2 * cut.Along, 0), new(0, 0, cut.Angle - 90)).Shrinks(cut.Time + 0.06, new(0.02f, 1, 1), 0.16f)
            .Part("Comes", default).Flows(cut.Time - 0.07, 0.1f, isUpwards: true).Part("Light", new(0, length / 2, 0))
            .Draw(0, paints.Paper, Needle(0.35f, length));
    }

    // Adds a fly that jumps from place to place. It escapes upwards at the bar `goes`. `isClipped` says whether a piece of its wing is missing.
    private void AddFly(ShownPrint picture, float size, Material body, Material wing, Material eye, double goes, bool isClipped,
        params (double Bar, float X, float Y)[] places)
    {
        var fly = picture.Front.Part("Fly", new(places[0].X, places[0].Y, 0)).Leaves(course.Bar(goes), new(3, 24, 0), 0.3f);
        for (var i = 1; i < places.Length; i++)
            fly = fly.Part("Jumps", default).Floats(course.Bar(places[i].Bar) - 0.05, 0.2f, 1,
                new(places[i].X - places[i - 1].X, places[i].Y - places[i - 1].Y, 0), Ease.OutCubic);
        var print = new InkPrint();
        InkFigures.DrawFly(print.At(0, 0, size), body, wing, eye, isClipped);
        print.Show(fly);
    }

    // A man sleeps under a large hat. He cuts the hat, because a fly sits on it.
    private void SleepUnderTheHat()
    {
        var print = new InkPrint(paints.Red);
        print.Stroke(paints.Ink, new(-18, -2.4f, 0.5f), new(0, 2.4f, 0.7f), new(17, 5.6f, 0.7f));
        print.Draw(paints.Copper, "9.4,2.6 10,2.7 9.6,5.6 9,5.5");
        print.Draw(paints.Ink, [new(-24, -14, 0), .. Curve(new(-19, -9, 0), new(-14.5f, -2.5f, 0), new(-8, 1, 0), new(-3, 3.4f, 0)),
            .. Curve(new(4, 3.4f, 0), new(9, 1, 0), new(15.5f, -2.5f, 0), new(20, -9, 0)), new(25, -14, 0)]);
        print.Stroke(paints.Copper, new(4.4f, 3.4f, 1.3f), new(2.6f, 0.4f, 1.3f), new(0.9f, -2.6f, 1.2f));
        print.Stroke(paints.Paper, new(-3.4f, 3.6f, 1.9f), new(-0.6f, -0.8f, 1.9f), new(2, -5.6f, 1.9f), new(4.4f, -12, 1.9f));
        print.Stroke(paints.Copper, new(-3.7f, 3.4f, 1.3f), new(-0.9f, -1, 1.3f), new(1.7f, -5.8f, 1.3f), new(4.1f, -12.2f, 1.3f));
        foreach (var (x, y, lean) in new[] { (-8f, -1.2f, -0.8f), (-11, -3, -2.4f), (8.6f, -1, 1.2f), (12, -3, 2.4f) })
            print.Stroke(paints.Paper, new(x, y, 0.03f), new(x + 0.6f * lean, y - 3.4f, 0.4f), new(x + lean, y - 9, 0.04f));
        figures.DrawHat(print.At(0.4f, 3.5f, 0.68f));
        var picture = Show(print, paints.RedPath, new Slash(3, new(0.4f, 6.2f), 24, 2), new Slash(4, new(0, 1), -34, 1.4f, 0.5f));
        AddFly(picture, 0.75f, paints.Ink, paints.Copper, paints.Paper, 3.9, isClipped: false, (1, 0.4f, 8.4f), (2, 2.4f, 6.9f), (3, -2.8f, 7.6f));
    }

    private void CutTheMoon()
    {
        const float lean = -32;
        var print = new InkPrint(paints.Ink);
        print.Draw(paints.Paper, Oval(-0.7f, 4.2f, 12, 12));
        figures.DrawSword(print.At(3, 1.9f, 1, 180 + lean), 9.6f, 1.1f);
        figures.DrawSleeve(print.At(3, 1.9f, 1, lean));
        var picture = Show(print, paints.RedPath, new Slash(5.5, new(-1, 6.7f), lean, -2.4f), new Slash(7, new(0, 3), 62, 1, 0.6f));
        AddFly(picture, 0.8f, paints.Ink, paints.Copper, paints.Red, 6.9, isClipped: false, (4, 2, 6.2f), (5, 0.6f, 7.8f), (5.5, 3.6f, 7.4f),
            (6, 0.8f, 7.6f));
    }

    // The fly sits on his nose, and then on the brim of his hat. His eyes follow it.
    private void LookAtTheNose()
    {
        var print = new InkPrint(paints.Ink);
        Vector3[] brim = Curve(new(-22, 9.8f, 0), new(-10, 7.9f, 0), new(0, 7.4f, 0), new(10, 7.8f, 0), new(22, 9.4f, 0));
        print.Draw(paints.Paper, [new(-30, 14, 0), .. brim, new(30, 14, 0)]);
        for (var i = -7; i <= 7; i++) print.Stroke(paints.Ink, new(2.7f * i, 8.1f + 0.036f * i * i, 0.42f),
            new(2.2f * i, 9.8f + 0.02f * i * i, 0.3f), new(1.6f * i, 12, 0.1f));
        print.Stroke(paints.Ink, [.. brim.Where(static (_, i) => i % 10 == 0).Select(static place => new Vector3(place.X, place.Y + 0.28f, 0.14f))]);
        (float X, float Mirror)[] eyes = [(-1.6f, 1), (9.4f, -1)];
        foreach (var (x, mirror) in eyes)
        {
            var eye = print.At(x, 5.1f, mirror);
            eye.Draw(paints.Paper, [.. Curve(new(-3.3f, 0.5f, 0), new(-1.6f, 1.15f, 0), new(0.8f, 0.65f, 0), new(3.1f, -0.85f, 0)),
                .. Curve(new(3.1f, -0.85f, 0), new(1, -0.9f, 0), new(-1.4f, -0.6f, 0), new(-3.3f, 0.5f, 0))]);
            eye.Stroke(paints.Paper, new(-3.6f, 1.6f, 0.05f), new(-1.4f, 1.95f, 0.3f), new(1.6f, 1.15f, 0.42f), new(3.2f, 0.3f, 0.05f));
        }

        print.Draw(paints.Red, [new(5.4f, -14, 0), .. Curve(new(3, -2, 0), new(6, 0.8f, 0), new(12, 2.8f, 0), new(22, 3.4f, 0)), new(30, -14, 0)]);
        print.Draw(paints.Paper, [new(-30, -14, 0), .. Curve(new(-22, 4.2f, 0), new(-10, 3.7f, 0), new(-2, 1.9f, 0), new(8, -2.5f, 0),
            new(18, -9, 0)), new(24, -14, 0)]);
        print.Draw(paints.Red, [new(-30, -14, 0), .. Curve(new(-22, 3.4f, 0), new(-10, 3, 0), new(-2, 1.2f, 0), new(8, -3.2f, 0), new(18, -9.8f, 0)),
            new(24, -14, 0)]);
        foreach (var (x, y) in new[] { (-15f, 0.6f), (-9, -3.4f), (-13, -7) })
            print.Stroke(paints.Ink, new(x, y, 0.04f), new(x + 7, y - 1.8f, 0.5f), new(x + 15, y - 6.4f, 0.05f));
        var picture = Show(print, paints.GreenPath, new Slash(9, new(0, 1.6f), -28, 1.4f, 0.5f));
        foreach (var (x, mirror) in eyes)
            picture.At(x + 1.5f * mirror, 5.05f).Steps(new(mirror > 0 ? -2.4f : -0.3f, 0.2f, 0), course.Bar(8)).Draw(0, paints.Ink, Oval(0, 0, 1.7f, 1.9f));
        AddFly(picture, 0.8f, paints.Red, paints.Paper, paints.Paper, 8.9, isClipped: false, (7, 3.2f, 4.6f), (8, -3.4f, 7.9f));
    }

    // The fly sits on his toe. He cuts his own shoe.
    private void StandStill()
    {
        var print = new InkPrint(paints.Copper);
        print.Draw(paints.Ink, Box(-60, 60, -40, -6.6f));
        print.Stroke(paints.Ink, new(2, 11, 0.8f), new(10, 7.4f, 0.8f), new(17, 3, 0.7f));
        figures.DrawShoe(print.At(-13, 0.9f, 0.8f));
        figures.DrawShoe(print.At(0, 0.9f, 0.8f));
        var picture = Show(print, paints.BlackPath, new Slash(10.75, new(0, -0.2f), 4, -2.4f), new Slash(12, new(0.4f, 0), 86, 1.2f, 0.6f));
        AddFly(picture, 0.8f, paints.Ink, paints.Paper, paints.Red, 11.9, isClipped: false, (9, 4.2f, 4.9f), (10, 2.6f, 6.4f), (10.75, 4, 7.4f),
            (11, 2, 4.9f));
    }

    // The fly escapes over the horizon. He cuts it, and the land behind the cut sinks.
    private void CutTheHorizon()
    {
        var print = new InkPrint(paints.Paper);
        print.Draw(paints.Ink, Box(-60, 60, -40, 4.6f));
        var picture = Show(print, paints.RedPath, new Slash(13.5, new(0.9f, 4.4f), -102, 3), new Slash(15, new(0, 4), 10, 1, 0.6f));
        var runner = new InkPrint();
        figures.DrawRunner(runner.At(0, 0, 1.3f));
        runner.Show(picture.At(-2.4f, 4.5f).Rises(course.Bar(12), new(-1.8f, 0, 0), (float)(1.4 * course.Song.BarLength), Ease.Linear));
        AddFly(picture, 0.8f, paints.Ink, paints.Copper, paints.Red, 14.9, isClipped: false, (12, 0, 8.4f), (12.75, 1.8f, 7.4f), (13.5, 3.6f, 8),
            (14.5, 2.6f, 6.4f));
    }

    // The duel. Each stroke moves one part of the picture up or down.
    private void Fight()
    {
        var print = new InkPrint(paints.Red);
        print.Draw(paints.Paper, "-3.5,-40 60,-40 60,40 4.2,40");
        figures.DrawRival(print);
        figures.DrawGiant(print);
        Show(print, paints.GreenPath, new Slash(16, new(0.65f, 3), -95.5f, 1.3f), new Slash(17, new(-2.6f, 3), 84.5f, 1.4f),
            new Slash(18, new(4, 3), -95.5f, -1.8f), new Slash(19, new(0, 4), 20, 1, 0.6f));
    }

    // The blade and a leg of the fly meet.
    private void Cross()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawSword(print.At(-20, 8.6f, 1, -9), 24.6f, 1.5f);
        figures.DrawLeg(print, new(12, 19, 3.2f), new(8.4f, 14.6f, 2.8f), new(4.6f, 11, 2), new(1.6f, 6.4f, 1.4f), new(-0.6f, 3.2f, 0.9f),
            new(-2.6f, 2.9f, 0.1f));
        figures.DrawLeg(print, new(22, 5, 3.8f), new(14, 5.4f, 3.4f), new(6.4f, 2.6f, 2.6f), new(3.6f, -3, 1.9f), new(2.8f, -9, 1.3f),
            new(0.8f, -10.4f, 0.3f));
        Show(print, paints.BlackPath, new Slash(20, new(-1.6f, 6), 70, 1.8f), new Slash(21, new(0, 3), -50, 1, 0.6f));
    }

    // He strikes at random. Each tap leaves a cut in the dark.
    private void StrikeAtRandom()
    {
        var print = new InkPrint(paints.Ink);
        var picture = Show(print, paints.RedPath, new Slash(24, new(0, 3), 30, 1, 0.6f));
        var (from, to) = (course.Bar(21) - 0.05, course.Bar(24) - 0.05);
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > from && tap < to).Index())
        {
            var angle = (i % 2 == 0 ? 1 : -1) * (18 + 41 * i % 53);
            picture.Front.Part("Stroke", new(-4 + 37 * (i + 1) % 80 / 10f, 7.5f - 29 * (i + 1) % 90 / 10f, 0),
                new(0, 0, angle - 90)).Leaves(to + 0.05, default, 0.02f)
                .Part("From", new(0, -20, 0)).Flows(tap - 0.05, 0.1f, isUpwards: true).Part("Stroke", new(0, 20, 0))
                .Draw(i, paints.Paper, Needle(0.2f + 0.12f * (i % 4), 44));
        }

        AddFly(picture, 1, paints.Red, paints.Copper, paints.Paper, 23.9, isClipped: false, (21, 0, 7), (21.5, -3, 5), (22.3, 3, 8), (22.6, -1, 4.6f),
            (23, 2.6f, 6), (23.5, -2.6f, 8));
    }

    // The hat from above, with the fly on its tip. After a silence, he strikes.
    private void SeeFromAbove()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawFromAbove(print);
        var picture = Show(print, paints.GreenPath, new Slash(26.75, new(0.5f, 4.6f), -38, 0.8f, 0.7f), new Slash(27, new(0.4f, 3), 52, 1, 0.6f));
        AddFly(picture, 0.9f, paints.Ink, paints.Copper, paints.Red, 26.75, isClipped: false, (24, 0.5f, 4.6f));
        // The sword rises above the fly, and waits until the silence ends.
        var sword = new InkPrint();
        figures.DrawSword(sword.At(0, 0, 1, 142), 13, 1.3f);
        figures.DrawSleeve(sword.At(0, 0, 1, -38));
        sword.Show(picture.Front.Part("Sword", new(6, 4.9f, -1)).Leaves(course.Bar(26.75) - 0.06, new(-14, -18, 0), 0.14f)
            .Rises(course.Bar(25), new(12, 16, 0), 0.3f, Ease.OutCubic));
    }

    // He stands alone. Only his own shadow is left to cut.
    private void StandAlone()
    {
        const float x = 2, y = 4.6f;
        var print = new InkPrint(paints.Paper);
        InkFigures.DrawStander(print.Bent(static place => new(x + place.X * (1.4f + 1.1f * place.Y) - 1.5f * place.Y, y - 3.5f * place.Y)), paints.Ink);
        InkFigures.DrawStander(print.At(x, y, 1.3f), paints.Ink);
        print.At(x, y, 1.3f).Draw(paints.Red, "-0.5,1.44 0.5,1.44 0.52,1.66 -0.52,1.66");
        Show(print, paints.RedPath, new Slash(28, new(0, 1.6f), 194, 2.2f), new Slash(29, new(0, 5), -20, 1, 0.6f));
    }

    // He has hit only a piece of a wing. It falls into his empty hand.
    private void HoldOutTheHand()
    {
        var print = new InkPrint(paints.Red);
        figures.DrawHand(print);
        var picture = Show(print, paints.BlackPath, new Slash(31, new(0, 5), 26, 1, 0.6f));
        var (from, bar) = (course.Bar(29.25), (float)course.Song.BarLength);
        var wing = new InkPrint();
        wing.Draw(paints.Copper, [new(0, -0.3f, 0), .. Curve(new(0.4f, 1.2f, 0), new(2, 1.7f, 0), new(3.4f, 1.7f, 0), new(4, 1, 0),
            new(3.5f, 0.1f, 0), new(2, -0.3f, 0), new(0, -0.3f, 0))]);
        foreach (var end in new[] { 0.3f, 0.8f, 1.3f }) wing.Stroke(paints.Ink, new(0.1f, 0.6f * end - 0.1f, 0.1f),
            new(1.8f, 0.1f + 0.75f * end, 0.09f), new(3.4f, end, 0.03f));
        wing.Show(picture.At(-2.2f, 2.9f).Rises(from, new(0, 9, 0), 0.9f * bar, Ease.OutQuad).Part("Sways", default,
            new(0, 0, 32)).Sways(from, bar / 4, 4, new(0, 0, 24)));
    }

    // He hears something.
    private void Listen()
    {
        var print = new InkPrint(paints.Paper);
        figures.DrawEar(print.At(-1.5f, 0.2f, 0.94f));
        print.Draw(paints.Ink, [.. Curve(new(-15.6f, 4.6f, 0), new(-14, 5.8f, 0), new(-12, 5.7f, 0), new(-10.4f, 4.7f, 0)),
            .. Curve(new(-10.4f, 4.7f, 0), new(-12, 4.5f, 0), new(-15.6f, 4.6f, 0))]);
        print.Stroke(paints.Ink, new(-16, 7, 0.1f), new(-13, 8, 0.7f), new(-9.4f, 6.6f, 0.06f));
        var trail = Curve(new(19, 2, 0), new(15, 4, 0), new(12, 8.4f, 0), new(9, 8, 0), new(9.4f, 5, 0), new(11.6f, 5.4f, 0), new(10.4f, 8.6f, 0),
            new(7, 9.2f, 0), new(4.8f, 9, 0));
        for (var i = 0; i < trail.Length - 6; i += 10) print.Stroke(paints.Paper, trail[i] with { Z = 0.14f }, trail[i + 5] with { Z = 0.14f });
        var picture = Show(print, paints.RedPath, new Slash(33, new(0, 5), 35, 1, 0.6f));
        AddFly(picture, -0.9f, paints.Red, paints.Paper, paints.Paper, 32.9, isClipped: true, (31, 14, 9), (31.5, 3.9f, 7.8f), (32, 4.4f, 6.2f),
            (32.5, 3.4f, 4.6f));
    }

    // The fly lands on the blade, in which his eye is reflected.
    private void HoldTheBlade()
    {
        const float lean = 20;
        var print = new InkPrint(paints.Red);
        var blade = print.At(0, 4.9f, 1, lean);
        blade.Draw(paints.Ink, Box(-17, 40, -3, 2.7f));
        blade.Draw(paints.Copper, Box(-17, 40, -2.7f, 2.6f));
        blade.Draw(paints.Paper, [new(40, 2.6f, 0), new(-17, 2.6f, 0), .. Curve([.. Enumerable.Range(0, 30).Select(static i => new Vector3(-17 + 2 * i,
            1.5f + 0.3f * (i % 2), 0))])]);
        blade.Draw(paints.Ink, Box(-18, -17, -4.4f, 4.2f));
        blade.Draw(paints.Ink, Box(-40, -18, -2.4f, 2.2f));
        blade.Draw(paints.Paper, [.. Curve(new(-3.1f, -0.3f, 0), new(-1.4f, 0.75f, 0), new(1, 0.7f, 0), new(3.1f, -0.7f, 0)),
            .. Curve(new(3.1f, -0.7f, 0), new(1, -1, 0), new(-1.4f, -0.95f, 0), new(-3.1f, -0.3f, 0))]);
        blade.Stroke(paints.Ink, new(-3.5f, -0.2f, 0.05f), new(-1.4f, 0.9f, 0.3f), new(1, 0.85f, 0.36f), new(3.4f, -0.7f, 0.05f));
        var picture = Show(print, paints.BlackPath);
        picture.At(0.4f, 4.9f).Steps(new(-0.9f, 0.1f, 0), course.Song.End).Draw(0, paints.Ink, Oval(0, 0, 1.5f, 1.5f));
        AddFly(picture, 1, paints.Ink, paints.Paper, paints.Paper, 90, isClipped: true, (33, 12, 14), (33.6, 2.6f, 9.4f), (34, -2.4f, 6.8f));
    }

    // Returns the outline of a straight upright stroke with a tip at each end.
    private static string Needle(float half, float length) => FormattableString.Invariant($"0,{-length / 2} {half},0 0,{length / 2} {-half},0");
}
