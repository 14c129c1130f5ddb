using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the last four phrases. The unit is a twentieth of the screen's height.
internal sealed partial class ParkCourse
{
    // He stands on the pipe himself, and the note that cannot pass swells it.
    private void StandOnThePipe()
    {
        var page = Picture(17, 21, new(0, 2), new(24, 20));
        AddSides(page);
        Stage(Nears(page, course.Bar(18.5), 1.2f, new(0.6f, -0.9f, 0)), new(1.6f, -0.8f), 1.04f, part =>
        {
            hero.AddCoat(part, new(0.6f, 1.2f, 4), new(10, 10, 8), 0.1f);
            hero.AddHead(part, new(0.2f, 5, -0.6f), 0.76f, 14, new(-12, 26, 6));
            hero.AddTrunk(part, 2, 1.2f, new(-0.8f, 4, -2.8f), new(-1.4f, 2.4f, -4), new(-2.8f, 0.8f, -4.6f), new(-4.4f, 1, -4.6f), new(-4.6f, 2.6f, -4.6f));
            hero.AddLeg(part.Part("Leg", new(-2.4f, -1.4f, 5.4f)), 8.6f, 4);
            hero.AddLeg(part.Part("Raised leg", new(3, -1, 3.4f)), 4.8f, 4.4f);
            hero.AddPipe(part, 2.2f, paints.Brass, new(-40, -7.4f, 2.8f), new(0, -7.4f, 2.8f), new(40, -7.4f, 2.8f));
            part.Part("Swells", new(-3.8f, -6.6f, 1)).Scales(new(1.26f), course.Bar(18), course.Bar(19), course.Bar(19.5), course.Bar(20), course.Bar(20.5))
                .Solid("Sphere 48", default, new(4, 3.6f, 3.6f), paints.Brass);
        });
    }

    // Seen from inside the bell, he looks for the note. He comes nearer, until only one eye fits into the opening.
    private void LookIntoTheBell()
    {
        var page = Picture(21, 25, new(0, 3), new(26, 26));
        var face = Nears(Nears(page, course.Bar(23.5), 1.8f, new(-5, -4.8f, 6)), course.Bar(22), 1.5f, new(0.6f, -2.3f, 0)).Part("Face", new(0, 5, 5))
            .Part("Tilts", default).Sways(course.Bar(21), 2 * beat, 8, new(0, 0, 7));
        hero.AddHead(face, default, 0.9f, 16, default);
        hero.AddTrunk(face, 2.4f, 1.6f, new(0, -0.6f, -3), new(0.2f, -2.6f, -4), new(1.2f, -4.4f, -4.4f), new(2.8f, -4.6f, -4.6f), new(3.6f, -3.4f, -5));
        foreach (var (i, radius) in new[] { 8.2f, 10.6f, 13.8f, 18, 23 }.Index())
            page.Part("Ring", new(0, 4 - 0.7f * i, 3 - 1.4f * i), new(90, 0, 0))
                .Answers(Beats(21, 25), static blow => (blow.stretch, blow.release) = (new(1.04f, 1, 1.04f), 0.4f))
                .Solid("Torus 40", default, new(2.3f * radius, 1.6f * radius, 2.3f * radius), i % 2 == 0 ? paints.Coat : paints.Throat);
    }

    // A parasol sticks in the bell. He pulls at it, until it opens.
    private void PullOutTheParasol()
    {
        var opens = course.Bar(28);
        var page = Picture(25, 29, new(0, 5), new(19, 17));
        AddSides(page);
        Stage(page, new(1.6f, -0.8f), 1.04f, part =>
        {
            // He ducks below the open parasol.
            hero.AddHead(part.Part("Ducks", default).Floats(opens, 0.15f, 1, new(-0.6f, -0.7f, 0)), new(-1.6f, 4.6f, 9), 1.2f, 14, new(0, -16, 0));
            // His trunk holds the stick of the parasol.
            hero.AddTrunk(part, 2.8f, 1.3f, new(-1, 4, 5), new(-0.6f, 2.6f, 2.4f), new(0.6f, 1.4f, 0), new(2.2f, 1.2f, -0.4f),
                new(3.4f, 1.7f, 0.6f), new(3.2f, 2.2f, 2));
            hero.AddBell(part, new(0, -9.4f, 3), new(0, 1, -0.28f), 6.2f, paints.Coat);
            var parasol = part.Part("Rises", new(2.2f, -1, 1.5f)).Steps(new(0, 1, 0), course.Bar(26), course.Bar(26.5), course.Bar(27), course.Bar(27.5));
            parasol.AddStick(7, 9, 0.4f, paints.Ivory);
            parasol.Part("Opens", new(0, 1.4f, 0)).Floats(opens, 0.15f, 1, new(-0.7f, 1.8f, 3.4f)).Swells(opens, 0.15f, 1, new(4.4f, 0.9f, 4.4f))
                .AddParasol(1.5f, 5, paints.Canvas, paints.Cloth, 4, 12);
        });
    }

    // The note arrives at the bell beside his ear and blows him onto the hands of the visitors.
    private void PlayTheLastNote()
    {
        // The elephant hides the finish as long as it is far away.
        const float distance = 92;
        var end = course.Song.End;
        var page = Picture(29, 40, new(0, 4), new(21, 18), distance);
        AddSides(page);
        // The visitors are gone while he plays his last notes. The blast shows them again.
        OpenTheSea(page.Part("Sea", default).Floats(course.Bar(35), 0.2f, 1, new(0, -16, 0))
            .Part("Returns", default).Floats(end - 0.1, 0.1f, 1, new(0, 16, 0)));
        Stage(page, new(1.4f, -0.5f), 1.04f, part =>
        {
            var hero = part.Part("Flies away", new(-1, 3.4f, 7)).Leaves(end, new(-44, 14, 0), 0.5f, Ease.InQuad)
                .Part("Nears", default).Floats(course.Bar(33), 0.2f, 1, new(0.2f, -1, 0)).Part("Grows", default).Swells(course.Bar(33), 0.2f, 1, new(1.4f))
                .Part("Again", default).Swells(course.Bar(35), 0.2f, 1, new(1.15f));
            this.hero.AddCoat(hero.Part("Coat", default).Comes(course.Bar(35), default, 0.01f), new(0, -7, 2), new(11, 12, 7));
            this.hero.AddHead(hero, default, 0.9f, -10, default, course.Bar(30), course.Bar(31), course.Bar(33));
            this.hero.AddTrunk(hero, 2.5f, 1.6f, new(0, -0.6f, -3), new(0, -2.8f, -4), new(-1, -4.4f, -4.4f), new(-2.8f, -4.5f, -4.4f),
                new(-3.8f, -3, -4.4f));
            this.hero.AddPipe(hero, 1.2f, paints.Brass, new(-3.8f, -3.4f, -4.4f), new(-4, -1.4f, -4.4f), new(-5.2f, -0.2f, -4.4f),
                new(-6.6f, -1.4f, -4.4f), new(-6.8f, -6, -4), new(-6.8f, -16, -4));
            var tuba = part.Part("Tuba", default).Rises(course.Bar(31), new(0, -26, 0), 0.2f)
                .Part("Nears", default).Floats(course.Bar(33), 0.2f, 1, new(0.4f, 0, -6))
                .Part("Returns", default).Floats(end + 0.6, 0.2f, 1, new(0.2f, 0.4f, 5));
            this.hero.AddPipe(tuba, 1.7f, paints.Brass, new(6.4f, -18, 6), new(6.4f, -6, 6), new(6.6f, 2, 6), new(6.6f, 6, 6), new(6, 8, 6));
            this.hero.AddBell(tuba, new(6.4f, 7.6f, 6), new(-1, -0.1f, -0.5f), 2.4f);
        });
        // The note flies out of the bell.
        for (var i = 0; i < 4; i++)
            page.Part("Note", new(3.6f, 6 - 0.4f * i, 0)).Comes(end + 0.07 * i, new(1, 0, 0), 0.05f).Part("Flies", default, new(0, -24, 84))
                .Leaves(end + 0.07 * i, new(-40, 4, 0), 0.7f).Part("Grows", default).Swells(end + 0.07 * i, 0.7f, 1, new(2.4f))
                .Solid("Torus 32", default, new(3.4f, 2, 3.4f), paints.Ivory);
        CarryHim(page);
        ScatterParasols(page);
    }

    // He falls onto the hands of the visitors and lies there on his back, with all legs in the air.
    private void CarryHim(SceneObject page)
    {
        var end = course.Song.End;
        var body = page.Part("Carried", new(0.2f, 0.5f, -1), new(0, 0, -6)).Lands(end + 0.9, 16, 0.5f)
            .Answers(PlayedNote.At(course.Beats(end + 1.2, end + 12, 2)), static hop => (hop.move, hop.release) = (new(0, 0.8f, 0), 0.5f)).Scaled(0.6f);
        hero.AddCoat(body, new(2.4f, 1.4f, 0), new(10, 7, 7), 0.2f);
        foreach (var (right, turn, behind) in new[] { (0.6f, 14, 1.6f), (2, -2, -1.4f), (4, -12, 1.6f), (5.2f, -20, -1.4f) })
            hero.AddLeg(body.Part("Leg", new(right, 3, behind), new(0, 0, 180 + turn)), 4, 2.3f, true);
        hero.AddBall(body, new(-3.6f, 1.8f, -1.4f), new(6, 5.6f, 5.6f));
        hero.AddEar(body, new(-2.3f, 2, -4), 4, 1, -36);
        hero.AddEye(body, new(-4.6f, 2.6f, -3.9f), 0.8f, 12);
        hero.AddTrunk(body, 2.2f, 1.3f, new(-5.4f, 1.2f, -2.4f), new(-6.8f, 0.8f, -2.6f), new(-7.6f, 2.4f, -2.6f), new(-7.2f, 4.6f, -2.6f),
            new(-5.8f, 6, -2.6f));
    }

    // Adds the parasols that stay in the sky after the last note. Wide windows show more of them.
    private void ScatterParasols(SceneObject page)
    {
        var end = course.Song.End;
        foreach (var (i, (right, up, size)) in new[]
        {
            (-0.6f, 8.6f, 2.2f), (-4.4f, 7.4f, 1.4f), (-9, 6, 2.6f), (9.4f, 5.4f, 2), (14, 8.4f, 2.8f), (-14.6f, 8.2f, 2), (17, 3.6f, 1.6f), (-17, 3.4f, 2.2f),
        }.Index())
            page.Part("Floats", new(right, up, 4)).Comes(end + 0.1f * i, new(-0.4f * right, -14, 0), 1.6f, Ease.OutCubic)
                .Part("Sways", default, new(-12, 0, -2 * right)).Sways(end, 2 * beat, 12, new(0, 0, 12))
                .AddStick(0.6f * size, 1.6f * size, 0.1f * size, paints.Ivory).AddParasol(size, 0.6f * size, paints.Canvas, paints.Cloth);
    }

    // Adds rows of parasols from the middle of the picture to its lower edge. After the last note, two visitors dance in the place of each.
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
                    .AddParasol(radius, 1.9f, paints.Dusk, paints.Gloom, 2);
                var dance = PlayedNote.At(course.Beats(end + 0.5 + i % 2 * beat, end + 14, 2));
                var pair = wave.Part("Pair", new(right, -2.4f, 0.4f)).Comes(end - 0.1, default, 0.01f)
                    .Part("Dances", default).Answers(dance, static hop => (hop.move, hop.release) = (new(0, 0.7f, 0), 0.4f));
                pair.Add<StaticObjectsContainer>();
                foreach (var side in Pages.Sides)
                    pair.AddGuest(new(0.25f * apart * side, 0, 0), 0.8f + 0.08f * row, paints, (number + side) % 3 == 0 ? paints.Canvas : paints.Cloth, true);
            }
        }
    }
}
