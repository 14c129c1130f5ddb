using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the last four phrases. The unit is a twentieth of the screen's height.
internal sealed partial class ParkCourse
{
    // Seen from behind, he swings his hips below a parasol.
    private void SwingTheHips()
    {
        var page = Nears(Picture(17, 21), course.Bar(19), 0.5f, new(0, 1, 0));
        AddOnlookers(page, 5, 9.2f, 17, 21);
        var hips = page.Part("Hips", new(-1.6f, 0, 0)).Floats(course.Bar(17), 2 * beat, 8, new(3.2f, 0, 0));
        hero.AddBall(hips, new(0, 5.6f, 4), new(6.4f, 6.4f, 5));
        foreach (var side in Sides)
        {
            hero.AddEar(hips, new(1.8f * side, 6, 4), 6, side, 0, true);
            hero.AddLeg(hips.Part("Leg", new(3 * side, -4, 0)), 7, 5);
            hero.AddBall(hips, new(2.7f * side, -2.2f, 0), new(7.4f, 9, 8));
        }

        hero.AddBall(hips, new(0, 0.6f, 1.4f), new(10.4f, 9.6f, 8));
        var tail = hips.Part("Tail", new(0, 2.4f, -2.6f)).Sways(course.Bar(17), 2 * beat, 8, new(0, 0, -26));
        tail.Solid("Cylinder 24", new(0, 1.2f, 0), new(0.8f, 2.4f, 0.8f), paints.Hide);
        tail.Solid("Sphere 24", new(0, 2.6f, 0), new(1.2f), paints.Ink);
        tail.AddStick(5.2f, 3, 0.24f, paints.Ivory);
        tail.Part("Parasol", new(0, 3.6f, 0)).Answers(Beats(17, 21, 2), static open => (open.stretch, open.release) = (new(1.2f, 0.7f, 1.2f), 0.7f))
            .AddParasol(3, 1.6f, paints.Canvas, paints.Cloth);
    }

    // His trunk is wound round the pole of a parasol, and he swings to and fro around it.
    private void WindRoundThePole()
    {
        const float radius = 2.5f, turns = 4;
        var page = Nears(Picture(21, 25), course.Bar(22), 1.25f, new(0.6f, -1.6f, 0));
        page.Solid("Cylinder 48", new(0, 0, 0), new(2.6f, 40, 2.6f), paints.Ivory);
        page.Part("Parasol", new(0, 8.6f, 0)).Floats(course.Bar(23.5), 0.4f, 1, new(0, -6.2f, 0), Ease.InQuad)
            .Part("Turns", default).Ticks(course.Bar(21), 4 * beat, 4, new(0, 90, 0), Ease.Linear)
            .AddParasol(7.6f, 6, paints.Canvas, paints.Cloth, stripes: 16);
        var round = page.Part("Round", default).Sways(course.Bar(21), 4 * beat, 4, new(0, 26, 0));
        var head = round.Part("Head", new(-2.3f, 5.4f, -2.6f));
        hero.AddBall(head, default, new(4.4f, 4.4f, 4));
        hero.AddBall(head, new(-5.6f, 0.4f, 2.4f), new(10, 7, 7));
        hero.AddEar(head, new(-0.6f, 0.4f, -1.9f), 4.2f, -1);
        hero.AddEye(head, new(0.9f, 0.8f, -1.9f), 0.85f, 16);
        Vector3[] coil = [.. Enumerable.Range(0, 33).Select(static i => i / 32f).Select(static share =>
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI / 2 + turns * MathF.Tau * share);
            return new Vector3(radius * cos, 3 - 10 * share, radius * sin);
        })];
        hero.AddTrunk(round, 1.9f, 0.5f, 2, [new(-1.4f, 4.6f, -3.4f), .. coil, new(2.6f, -7.2f, -3.4f), new(4, -6, -3.4f)]);
    }

    // The bell of the tuba is so near that it fills the picture, and parasols fly out of it.
    private void BlowAtThePlayer()
    {
        var page = Picture(25, 29);
        // Later, the whole bell is visible, and the elephant looks over its edge.
        var whole = Nears(page, course.Bar(27), 0.28f, new(0, -0.7f, 0));
        hero.AddBall(whole, new(0, 12, 16), new(40, 40, 3));
        foreach (var side in Sides)
        {
            hero.AddEar(whole, new(14 * side, 16, 17), 26, side);
            hero.AddEye(whole, new(6 * side, 25, 14.2f), 4.4f, -10 * side);
        }

        whole.Part("Throat", new(0, 0, 8)).Solid("Sphere 48", default, new(15, 15, 0.2f), paints.Throat);
        foreach (var (i, radius) in new[] { 6.4f, 8.2f, 10.6f, 13.8f, 18 }.Index())
            whole.Part("Ring", new(0, 0, 7.4f - 1.3f * i), new(90, 0, 0))
                .Answers(Beats(25, 29), static blow => (blow.stretch, blow.release) = (new(1.05f, 1, 1.05f), 0.4f))
                .Solid("Torus 64", default, new(2.3f * radius, 1.6f * radius, 2.3f * radius), paints.Brass);
        foreach (var (i, (right, up, turn)) in new[]
        {
            (-2.3f, 5.4f, 20f), (2.6f, 1.4f, -40), (-2.6f, -3.6f, 130), (3, -5.6f, -140), (-3.4f, -0.6f, 60), (3.2f, 0.6f, -60),
        }.Index())
        {
            var (comes, next) = (course.Bar(25 + 0.5 * i), course.Bar(26.5 + 0.5 * i));
            page.Part("Goes", default).Bursts(next, 8, 0.6f).Part("Comes", default).Grows(comes, 0.8f, Ease.OutQuad)
                .Part("Parasol", new(right, up, -3), new(-50, 0, turn)).Ticks(comes, 4 * beat, 3, new(0, 90, 0), Ease.Linear)
                .AddStick(1.4f, 4, 0.2f, paints.Ivory).AddParasol(2.7f, 1.5f, paints.Canvas, paints.Cloth);
        }

        page.Part("Lid", new(0, 0, -5), new(-78, 0, 0)).Comes(course.Bar(28.5), new(0, 26, 0), 0.3f, Ease.OutQuad)
            .AddParasol(12, 4, paints.Canvas, paints.Cloth);
    }

    // His last note blows away all parasols, and the visitors below them carry him.
    private void PlayTheLastNote()
    {
        // The elephant hides the finish as long as it is far away.
        const float distance = 92;
        var page = Picture(29, 40, distance);
        HoldHisBreath(page);
        OpenTheSea(page);
        CarryHim(page);
        ScatterParasols(page);
    }

    // He breathes in until he is round like a balloon. Then he rises and comes near.
    private void HoldHisBreath(SceneObject page)
    {
        var balloon = page.Part("Flies away", new(0, 4.2f, 9.5f)).Leaves(course.Song.End, new(-34, 26, 0), 0.8f, Ease.InQuad)
            .Part("Rises", default).Floats(course.Bar(33), 1.2f, 1, new(0, 3.4f, 0))
            .Part("Nears", default).Floats(course.Bar(34.7), 0.4f, 1, new(0, -5, 2.5f))
            .Part("Grows", default).Swells(course.Bar(34.7), 0.4f, 1, new(1.5f))
            .Scales(new(1.1f), course.Bar(30), course.Bar(31), course.Bar(32), course.Bar(33)).Scaled(1.2f);
        hero.AddBall(balloon, default, new(7.4f, 7.4f, 6.4f));
        foreach (var side in Sides)
        {
            hero.AddLeg(balloon.Part("Leg", new(1.3f * side, -2.6f, -0.8f)).Part("Kicks", default)
                .Sways(course.Bar(29), beat, 24, new(24 * side, 0, 0)), 1.6f, 1.3f);
            hero.AddEar(balloon, new(3 * side, 1.4f, 0.6f), 3.4f, side);
            hero.AddEye(balloon, new(1.2f * side, 1.5f, -2.8f), 0.8f, -12 * side);
        }

        var mouth = hero.AddTrunk(balloon, 1.5f, 0.5f, 1.3f, new(0, 0.4f, -3), new(0.2f, -0.8f, -3.9f), new(1.3f, -1.2f, -4.1f),
            new(2.1f, -0.4f, -4), new(2.3f, 0.8f, -3.8f));
        mouth.Part("Parasol", new(0, 0.5f, 0)).Lands(course.Bar(32.5), 14, 0.6f).AddParasol(1.5f, 1, paints.Canvas, paints.Cloth);
    }

    // He falls onto the hands of the visitors and lies there on his back.
    private void CarryHim(SceneObject page)
    {
        var end = course.Song.End;
        var body = page.Part("Carried", new(1.5f, 1.2f, 1)).Lands(end + 1.1, 16, 0.8f).Answers(PlayedNote.At(course.Beats(end + 1.2, end + 12, 2)),
            static hop => (hop.move, hop.release) = (new(0, 1, 0), 0.5f)).Scaled(0.62f);
        hero.AddBall(body, default, new(10, 6, 6));
        foreach (var (i, right) in new[] { -3f, -1, 1.8f, 3.6f }.Index())
            hero.AddLeg(body.Part("Leg", new(right, 1.4f, i % 2 * 2 - 1), new(0, 0, 180 + 8 * right)), 3.6f, 2.2f, true);
        foreach (var side in Sides)
        {
            hero.AddEar(body, new(-5.6f + 1.6f * side, 0.8f, -1), 4.6f, side, side < 0 ? -20 : 62);
            hero.AddHappyEye(body, new(-5.6f + 1.3f * side, 1, -3.3f), 1);
        }

        hero.AddBall(body, new(-5.6f, 0.6f, -1.2f), new(5.4f, 5.2f, 4.8f));
        hero.AddTrunk(body, 1.7f, 0.5f, 2.2f, new(-5.6f, -0.2f, -3.2f), new(-5.5f, 1.4f, -4.4f), new(-5.9f, 4, -4),
            new(-5.4f, 6.4f, -3.4f), new(-4.6f, 8.4f, -3));
    }

    // Adds the parasols that stay in the sky after the last note. Wide windows show more of them.
    private void ScatterParasols(SceneObject page)
    {
        var end = course.Song.End;
        foreach (var (i, (right, up, size)) in new[]
        {
            (3.6f, 8.2f, 2.4f), (-4.4f, 8.8f, 1.6f), (-9, 6, 2.6f), (9.4f, 5.4f, 2), (14, 8.4f, 2.8f), (-14.6f, 8.2f, 2), (17, 3.6f, 1.6f), (-17, 3.4f, 2.2f),
        }.Index())
            page.Part("Floats", new(right, up, 4)).Comes(end + 0.1f * i, new(-0.4f * right, -14, 0), 1.6f, Ease.OutCubic)
                .Part("Sways", default, new(-12, 0, -2 * right)).Sways(end, 2 * beat, 12, new(0, 0, 12))
                .AddStick(0.6f * size, 1.6f * size, 0.1f * size, paints.Ivory).AddParasol(size, 0.6f * size, paints.Canvas, paints.Cloth);
    }

    // Adds rows of parasols from the middle of the picture to its lower edge. Below each of them stand two visitors, who dance after the last note.
    private void OpenTheSea(SceneObject page)
    {
        const int rows = 5;
        var end = course.Song.End;
        for (var row = 0; row < rows; row++)
        {
            var (apart, radius) = (4 + 0.5f * row, 2.5f + 0.3f * row);
            var count = (int)(19 / apart);
            var wave = page.Part("Row", new(0, -0.6f - 2.3f * row, 5 - 1.6f * row));
            for (var i = -count; i <= count; i++)
            {
                var (number, right) = (20 * row + i, (i + (row % 2 == 0 ? 0 : 0.5f)) * apart);
                wave.Part("Flies", new(right, 0, 0)).Leaves(end + 0.3 * Parts.Any(number, 1), new(0.7f * right, 24, -4), 1.3f)
                    .Part("Bobs", default).Answers(Beats(29, 36, 2), bob => (bob.move, bob.release, bob.attack) = (new(0, 0.5f, 0), 0.5f, 0.05f + 0.03f * row))
                    .AddParasol(radius, 1.7f, paints.Dusk, paints.Gloom, 2);
                var dance = PlayedNote.At(course.Beats(end + 0.5 + i % 2 * beat, end + 14, 2));
                var pair = wave.Part("Pair", new(right, -2.4f, 0.4f)).Answers(dance, static hop => (hop.move, hop.release) = (new(0, 0.7f, 0), 0.4f));
                pair.Add<StaticObjectsContainer>();
                foreach (var side in Sides)
                    pair.AddGuest(new(0.25f * apart * side, 0, 0), 0.8f + 0.08f * row, paints, (number + side) % 3 == 0 ? paints.Canvas : paints.Cloth, true);
            }
        }
    }
}
