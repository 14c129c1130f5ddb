using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.EndlessBodies;

namespace Segno.Tools;

// The pages on which the piano and the trumpet quarrel. The height of a page is 20 units.
internal sealed partial class AllAboutUsCourse
{
    // The width of the long tube of the trumpet.
    private const float TubeWidth = 1.9f;

    // Returns shouts on the given beats of each bar, from the bar `bar` on. The first beat of a bar is 0.
    private PlayedNote[] Shouts(int bar, int bars, params ReadOnlySpan<double> beats)
    {
        var shouts = new List<PlayedNote>();
        for (var i = bar; i < bar + bars; i++)
            foreach (var beat in beats) shouts.Add(new(course.Bar(i) + beat * course.Beat, 60, 1));
        return [.. shouts];
    }

    // Turns a part by an angle at a time.
    private static SceneObject Turns(SceneObject part, double time, float angle, float seconds = 0.4f) =>
        part.Part("Turns", default).Ticks(time, seconds, 1, new(0, 0, angle)).Part("Turned", default);

    // The piano and the trumpet shout at each other. After two bars, the piano bites the bell of the trumpet.
    private void BiteTheBell(SceneObject page)
    {
        var bites = course.Bar(3);
        var apart = page.Shown(0, bites);
        AddPiano(apart.Sized(0.5f, new(-2.4f, 2.6f, 0), 4), 14);
        AddTrumpet(apart.Part("Trumpet", new(3.1f, 5.9f, -0.4f)), 0.37f, 60);
        var together = page.Shown(bites);
        AddPiano(together.Sized(0.72f, new(-0.8f, 3, 0), 6), 30);
        AddTrumpet(together.Part("Trumpet", new(3.5f, 5.5f, -0.4f)).Part("Struggles", default).Sways(bites, course.Beat, 8, new(0, 0, 4)),
            0.5f, 24);

        void AddPiano(SceneObject piano, float open)
        {
            piano.AddPiano(paints.Small, paints.Blue, open, Shouts(1, 4, 0, 1));
            piano.AddKeyTail(paints.Small, paints.Blue, Way(TailRoot, 180, (5, 50, 6.6f), (1, -112, 6), (2, 60, 6.6f), (30, 0, 0)), bare: 2.2f);
        }

        void AddTrumpet(SceneObject place, float size, float turn)
        {
            var trumpet = place.Sized(size, default, turn);
            trumpet.AddTrumpet(paints.Small, paints.Yellow, Shouts(1, 4, 2, 3));
            trumpet.AddTube(paints.Yellow, [new(11.8f, 0, 0.9f), .. Way(new(14, 0, TubeWidth), 0, (0, -90 - turn, 6), (14, 180, 5), (60, 0, 0))]);
        }
    }

    // The trumpet blows the piano up to the top of the page.
    private void BlowThePianoAway(SceneObject page)
    {
        const float bell = -6.2f;
        var trumpet = page.Sized(0.64f, new(-3.7f, -6.6f, 0), -102);
        trumpet.Part("Sound", new(bell, 0, 0)).Scales(new(1, 1.5f, 1), course.Bar(7))
            .Draw(0, paints.Yellow, new(0, 3), new(-40, 40), new(-40, -40), new(0, -3));
        trumpet.AddTrumpet(paints.Small, paints.Yellow, Shouts(5, 4, 0, 2));
        var piano = page.Part("Piano", new(0.2f, 4.2f, -0.4f)).Steps(new(-0.1f, 0.6f, 0), course.Bar(6), course.Bar(7), course.Bar(8));
        piano = Turns(Turns(piano, course.Bar(6), -20), course.Bar(7), -140).Scales(new(0.9f, 0.9f, 1), course.Bar(7))
            .Part("Flutters", default).Sways(course.Bar(5), course.Beat, 16, new(0, 0, 7));
        piano = piano.Sized(0.68f, default, -14);
        piano.AddPiano(paints.Small, paints.Blue, 12, Shouts(5, 4, 1, 3));
        piano.AddKeyTail(paints.Small, paints.Blue, Way(TailRoot, 180, (2.6f, 70, 6), (1, -80, 6), (2, 50, 6), (30, 0, 0)), bare: 3.4f);
    }

    // The piano snaps at the trumpet above it like a crocodile, and catches it.
    private void CatchTheTrumpet(SceneObject page)
    {
        var snap = course.Bar(11);
        var piano = page.Sized(0.63f, new(0.6f, 3.3f, 0));
        piano.AddPiano(paints.Small, paints.Blue, 52, Shouts(9, 2, 1, 3), snap);
        piano.AddKeyTail(paints.Small, paints.Blue, Way(TailRoot, 180, (10.6f, -180, 5), (0, -260, 3))
            .Shaped(static place => 1.02f - place * place * place), bare: 3);
        page.AddTube(paints.Yellow, Way(new(8, 14, TubeWidth), -90, (18, 180, 3.2f), (30, 0, 0)));
        var trumpet = page.Part("Trumpet", new(3.3f, 7.3f, -0.4f)).Steps(new(-0.3f, -0.2f, 0), snap);
        Turns(trumpet, snap, -12, 0.2f).Part("Struggles", default)
            .Sways(course.Bar(9), course.Beat, 16, new(0, 0, 5)).Sized(0.3f, default, -92).AddTrumpet(paints.Small, paints.Yellow, Shouts(9, 4, 0, 2));
    }

    // The tube of the trumpet winds through the page, row by row, until the piano is behind bars.
    private void TieUpThePiano(SceneObject page)
    {
        const float width = 1.15f, pitch = 2.8f, top = 8;
        var piano = page.Sized(0.8f, new(-0.2f, 2.4f, 0));
        piano.AddPiano(paints.Small, paints.Blue, 30, Shouts(13, 2, 3), course.Bar(15));
        piano.AddKeyTail(paints.Small, paints.Blue, Way(TailRoot, 180, (3, 20, 12.5f), (2.5f, -40, 12.5f), (40, 0, 0)), bare: 2.6f);
        page.AddTube(paints.Yellow, Way(new(-7.6f, -14, width), 90, (20, 180, pitch / 2), (12, -180, pitch / 2), (12, 180, pitch / 2), (30, 0, 0)));
        page.AddTube(paints.Yellow, Way(new(8, top, width), 0, (4, -180, 3), (2, 180, 3), (30, 0, 0)));
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var row = page.Part("Row", new(0, top - pitch * i, 0));
            if (i > 2) row = row.Comes(course.Bar(13.5 + 0.5 * (i - 2)), new(-side * 40, 0, 0), 0.4f, Ease.OutCubic);
            row.Draw(0, paints.Yellow, Ink.Stroke([new(-4.1f * side, 0, width), .. Outlines.Curve(new(4 * side, 0, width), new(4.9f * side, -0.4f, width),
                new(5.2f * side, -pitch / 2, width), new(4.9f * side, 0.4f - pitch, width), new(4 * side, -pitch, width)), new(3.6f * side, -pitch, width)]));
        }

        page.Sized(0.5f, new(2.6f, top, -0.4f)).AddTrumpet(paints.Small, paints.Yellow, Shouts(13, 4, 0, 1, 2));
    }

    // The page is a playing card with the piano and the trumpet. It turns upside down, and the two lands push over each other.
    private void TurnTheCard(SceneObject page)
    {
        double[] pushes = [course.Bar(18), course.Bar(19), course.Bar(20)];
        var card = Turns(Turns(page, course.Bar(18), 180), course.Bar(20), 180);
        foreach (var (paint, side) in new[] { (paints.Yellow, 1), (paints.Blue, -1) })
            card.Part("Land", default).Steps(new(0, -0.7f * side, 0), pushes)
                .Draw(0, paint, new(-50, 50 * side), new(50, 50 * side), new(50, 5), new(-50, -5));
        var piano = card.Sized(0.72f, new(-0.3f, 4, -0.1f), 4);
        piano.AddPiano(paints.Small, paints.SolidBlue, 26, Shouts(17, 4, 1, 3));
        piano.AddKeyTail(paints.Small, paints.SolidBlue, Way(TailRoot, 180, (3.6f, -40, 7), (2, 80, 7), (2, -40, 7), (30, 0, 0)), bare: 4.1f);
        var trumpet = card.Sized(0.74f, new(0.5f, -4.8f, -0.1f), 184);
        trumpet.AddTrumpet(paints.Small, paints.SolidYellow, Shouts(17, 4, 0, 2));
        trumpet.AddTube(paints.SolidYellow, [new(8, 0, 0.9f), .. Way(new(12, 0, TubeWidth), 0, (1, 90, 2.4f), (0, -180, 2.4f), (0, 90, 2.4f), (30, 0, 0))]);
    }

    // Both fight in a cloud of blue and yellow dust. At the end, an eye opens where the cloud is green.
    private void Fight(SceneObject page)
    {
        double[] bars = [course.Bar(22), course.Bar(23), course.Bar(24)];
        var (change, small) = (course.Bar(23), new Vector3(0.6f, 0.6f, 1));
        foreach (var (side, ink, puffs) in new[] { (-1, paints.Yellow, 9), (1, paints.Blue, 8) })
            page.Part("Cloud", new(2.3f * side, 1.9f + 0.5f * side, 0)).Steps(new(-0.5f * side, 0, 0), bars).Steps(new(-0.4f * side, -0.9f, 0), change)
                .Scales(new(1.08f, 1.08f, 1), bars).Scales(new(1.3f, 1.3f, 1), change)
                .Part("Rolls", default).Ticks(course.Bar(21), course.Beat, 16, new(0, 0, -17 * side)).Draw(0, ink, Cloud(puffs, 3.4f));

        // Both become small as the green grows.
        var piano = page.Part("Piano", new(-2.5f, 4, -0.3f)).Steps(new(-1, 3, 0), change).Scales(small, change).Sized(0.44f, default, 6);
        piano.AddPiano(paints.Small, paints.SolidBlue, 34, Shouts(21, 4, 0, 2));
        piano.AddKeyTail(paints.Small, paints.SolidBlue, Way(TailRoot, 180, (4, 60, 7), (3, -120, 7), (3, 50, 7), (50, 0, 0)), bare: 4.4f);
        var trumpet = page.Part("Trumpet", new(2.2f, 6, -0.5f)).Steps(new(1.2f, 2, 0), change).Scales(small, change).Sized(0.36f, default, 50);
        trumpet.AddTrumpet(paints.Small, paints.SolidYellow, Shouts(21, 4, 1, 3));
        trumpet.AddTube(paints.SolidYellow, [new(8, 0, 0.9f), .. Way(new(12, 0, TubeWidth), 0, (0, -110, 4), (7, 90, 4), (60, 0, 0))]);
        page.Part("Opens", new(0.2f, 3.2f, -0.8f)).Grows(change).Sized(2.4f).AddSleepyEye(paints);
    }

    // Returns the outline of a cloud whose edge consists of round puffs.
    private static string Cloud(int puffs, float radius)
    {
        const int steps = 12;
        return Ink.Shape(Enumerable.Range(0, puffs * steps).Select(i =>
        {
            var angle = MathF.Tau * i / (puffs * steps);
            var (sin, cos) = MathF.SinCos(angle);
            return radius * (1 + 0.2f * MathF.Abs(MathF.Sin(angle * puffs / 2))) * new Vector2(cos, sin);
        }));
    }
}
