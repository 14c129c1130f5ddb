using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the first three phrases. The unit is a twentieth of the screen's height.
internal sealed partial class ParkCourse
{
    // His trunk reaches down to the beginning of the path. The bell of the tuba comes back from below and points at his ear.
    private void BlowIntoThePipe()
    {
        var pops = course.Bar(4);
        var page = Picture(0, 5, new(0, 2), new(20, 19));
        AddSides(page);
        var whole = Nears(Nears(page, course.Bar(3), 1.36f, new(0.9f, -2.6f, 0)), course.Bar(1.5), 1.26f, default).Part("Whole", default).Scaled(0.8f);
        Stage(whole, new(2, -1.4f), 1.04f, part =>
        {
            hero.AddCoat(part.Part("Coat", new(-2.4f, -8, 5)).Scales(new(1.2f, 1.06f, 1.1f), course.Bar(2), course.Bar(3), pops), default,
                new(12, 18, 9), 0.1f);
            var head = hero.AddHead(part, new(-1.3f, 4, 0), 0.84f, 12, new(0, 22, 4), course.Bar(2), course.Bar(3));
            hero.AddTrunk(part, 2.6f, 1.9f, new(-2.3f, 3.6f, -2.8f), new(-2.7f, 1.6f, -4), new(-3.6f, -0.6f, -4.4f), new(-4.8f, -3.4f, -4), new(-6, -8, -3),
                new(-6, -14, -3));
            hero.AddPipe(part, 1.5f, paints.Brass, new(2, -15, -2), new(4.4f, -8, -2), new(4.8f, -2, -3), new(4.8f, 3, -3.4f),
                new(4.8f, 5.6f, -3.4f), new(4.4f, 6.8f, -3.4f));
            hero.AddBell(part, new(4.6f, 6.6f, -3.4f), new(-1, 0, -0.7f), 1.6f);
        });
        // His buttons fly off.
        foreach (var (right, up, size) in new[] { (-4, -7.4f, 2.6f), (3, -6.8f, 2), (2.4f, 0.6f, 1.4f) })
            ParkElephant.AddRivet(page.Part("Button", new(right, up, -7)).Comes(pops, new(-0.8f * right, -4 - 0.5f * up, 4), 0.2f, Ease.OutQuad)
                .Part("Turns", default, new(50, 0, 20 * right)).Ticks(pops, 0.8f, 4, new(0, 0, 90), Ease.Linear), size, paints.Brass);
    }

    // His face fills the picture. With each bar, his cheeks grow, until the rivets fly off.
    private void PopTheRivets()
    {
        var pops = course.Bar(7.5);
        var page = Nears(Picture(5, 9, new(0, 3), new(26, 24)), course.Bar(7), 1.26f, new(0, -1.4f, 0));
        AddSides(page);
        Stage(page, new(1.5f, -1), 1.06f, part =>
        {
            hero.AddHead(part, new(0, 3, 0), 1.06f, -22, default, course.Bar(6), course.Bar(7), pops);
            hero.AddTrunk(part, 3.5f, 2.6f, new(0, 2.2f, -3.9f), new(0, 0, -5.2f), new(0.1f, -4, -5), new(0, -9, -4), new(0, -14, -4));
        });
        foreach (var (i, (right, up)) in new[]
        {
            (-4.6f, 8.4f), (4.4f, 7.4f), (-3, -4.4f), (3.4f, -5.6f), (-4.8f, -0.6f), (4.9f, 1.8f), (11, 5), (-11, 4),
        }.Index())
            ParkElephant.AddRivet(page.Part("Rivet", new(right, up, -6)).Comes(pops, new(-right, 3 - up, 0), 0.2f, Ease.OutQuad)
                .Part("Turns", default, new(40 * i, 0, 70 * i)).Ticks(pops, 0.8f, 8, new(0, 0, 90), Ease.Linear), 1.1f, paints.Seam);
    }

    // He is small, but the lamp in front of him makes a giant of his shadow.
    private void CastShadows()
    {
        var page = Picture(9, 13, new(0, 0), new(60, 60));
        hero.AddPipe(page, 0.6f, paints.Bronze, new(-30, -9.4f, 0), new(0, -9.4f, 0), new(30, -9.4f, 0));
        var small = page.Part("Small", new(-3.3f, -6.6f, 0)).Sways(course.Bar(9), 2 * beat, 8, new(0, 0, 6)).Scaled(0.3f);
        AddPlayer(small);
        var giant = Nears(page, course.Bar(10.5), 1.4f, new(-2.4f, -2, 0)).Leaves(course.Bar(11.5), new(-90, 0, 0), 0.2f)
            .Part("Sways", default).Sways(course.Bar(9), 2 * beat, 8, new(0, 0, 4));
        AddShadow(giant, new(0.4f, 3.4f), 0.76f, AddPlayer);
        // The light shines through at the eye and around the ear.
        var holes = giant.Part("Holes", new(OnWall * new Vector2(0.4f, 3.4f), 12.7f)).Scaled(0.76f * OnWall);
        holes.Draw(0, paints.Pool, Outlines.Oval(-1.6f, 2, 5, 5.2f));
        holes.Draw(2, paints.Page, Outlines.Oval(-1.7f, 2.1f, 4.6f, 4.9f));
        holes.Draw(4, paints.Pool, Outlines.Oval(2.9f, 2.7f, 0.6f, 0.8f));
        // In the end, he holds the handle of a giant parasol.
        foreach (var (right, up, size) in new[] { (-0.7f, 2.4f, 1.75f), (12.6f, -0.6f, 1.6f), (-12.2f, 0.4f, 1.5f) })
            DrawParasol(page.Part("Parasol", new(OnWall * right, OnWall * up, 13)).Comes(course.Bar(11.5), new(0, 40, 0), 0.2f).Part("Sways", default)
                .Sways(course.Bar(11.5), 2 * beat, 8, new(0, 0, 3)).Scaled(OnWall * size));
    }

    // Draws the shadow of a parasol. The origin is in the middle of its rim. The light shines through along the ribs.
    private void DrawParasol(SceneObject part)
    {
        const int steps = 24, waves = 4;
        const float low = -3.7f;
        part.Draw(0, paints.Page, Outlines.Box(-0.07f, 0.07f, low, 2.5f));
        Vector2[] outside = [.. Arc().Select(static at => new Vector2(0.42f * at.X - 0.35f, low - 0.42f * at.Y))];
        var middle = new Vector2(-0.35f, low);
        part.Draw(0, paints.Page, [.. outside, .. outside.Reverse().Select(at => Vector2.Lerp(middle, at, 0.67f))]);
        Vector2[] rim = [.. Enumerable.Range(1, steps - 1).Select(static i => (float)i / steps)
            .Select(static share => new Vector2(5.6f * share - 2.8f, 0.5f * MathF.Abs(MathF.Sin(waves * MathF.PI * share))))];
        part.Draw(0, paints.Page, [.. Arc().Select(static at => new Vector2(2.8f * at.X, 2.1f * at.Y)), .. rim]);
        foreach (var side in Pages.Sides)
            part.Draw(2, paints.Pool, [new(0, 2), new(0.95f * side, 1.3f), new(1.4f * side, 0.1f), new(0.85f * side, 1.3f)]);

        // Returns points on the upper half of a circle, from right to left.
        static IEnumerable<Vector2> Arc() =>
            Enumerable.Range(0, steps + 1).Select(static i => MathF.SinCos(MathF.PI * i / steps)).Select(static at => new Vector2(at.Cos, at.Sin));
    }

    // Adds the whole elephant from the side. He raises his trunk, which holds a horn.
    private void AddPlayer(SceneObject part)
    {
        hero.AddCoat(part, new(-3.4f, -1.4f, 1), new(9, 7.4f, 6));
        foreach (var right in new[] { -6f, -1 }) hero.AddLeg(part.Part("Leg", new(right, -3, 0)), 4.4f, 2.7f);
        hero.AddBall(part, new(1.4f, 1.6f, 0), new(5.4f, 5.4f, 5));
        hero.AddEar(part, new(0.6f, 2.2f, -2.4f), 4.8f, -1);
        hero.AddEye(part, new(2.6f, 2.5f, -2), 0.7f, -12);
        hero.AddTrunk(part, 2, 1, new(3.4f, 1.4f, -0.6f), new(4.8f, 0.2f, -0.6f), new(6.2f, 0.8f, -0.6f), new(6.6f, 3, -0.6f), new(6.2f, 5, -0.6f));
        hero.AddBell(part, new(6.2f, 4.6f, -0.6f), new(-0.1f, 1, -0.3f), 1.9f);
    }

    // He sleeps on the coils of the pipe. They are a spring, and the alarm throws him into the air.
    private void SleepOnThePipe()
    {
        var wakes = course.Bar(16.5);
        var page = Picture(13, 17, new(0, 5), new(17, 15));
        AddSides(page);
        var sinks = course.Bar(15);
        var spring = page.Part("Spring", new(0, -14, 4)).Swells(sinks, 0.6f, 1, new(1, 0.92f, 1))
            .Part("Jumps", default).Swells(wakes, 0.2f, 1, new(1, 1.4f, 1), Ease.OutBack);
        const int turns = 8, corners = 12;
        hero.AddPipe(spring, 1.3f, paints.Steel, [.. Enumerable.Range(0, turns * corners + 1).Select(static i => (i, MathF.SinCos(MathF.Tau * i / corners)))
            .Select(static at => new Vector3(4.2f * at.Item2.Sin, 16.4f - 2.1f * at.i / corners, 2.6f * at.Item2.Cos))]);
        Stage(page, new(1, -1), 1.05f, part =>
        {
            var body = part.Part("Sinks", new(0.4f, 3.6f, 0)).Floats(sinks, 0.6f, 1, new(0, -1.4f, 0))
                .Part("Wakes", default).Floats(wakes, 0.2f, 1, new(0, 4, 0), Ease.OutQuad).Ticks(wakes, 0.2f, 1, new(0, 0, 24), Ease.OutQuad)
                .Part("Breathes", default).Answers(Beats(13, 16, 4),
                    static breath => (breath.stretch, breath.attack, breath.release) = (new(1.04f, 1.14f, 1.04f), 0.8f, 1.6f))
                .Scaled(0.62f);
            hero.AddCoat(body, new(2.4f, 1.8f, 0), new(9.4f, 6, 6), 0.2f);
            foreach (var (i, right) in new[] { 0.4f, 4.8f }.Index())
                hero.AddLeg(body.Part("Leg", new(right, 0, -2.6f), new(0, 0, i == 0 ? -16 : 20)), 3.6f, 2.4f);
            hero.AddBall(body, new(-3.4f, 1.6f, -1.4f), new(5.4f, 5, 5));
            hero.AddEar(body, new(-2.4f, 2.4f, -3.6f), 4.6f, 1, -30);
            body.Solid("Sphere 24", new(-4.6f, 1.7f, -3.5f), new(1.5f, 0.3f, 0.5f), paints.Ink, new(0, 0, 10));
            hero.AddTrunk(body, 2, 1.2f, new(-5, 0.8f, -2.4f), new(-6.4f, -0.6f, -2.6f), new(-6.8f, -3, -2.4f), new(-6.4f, -5, -2));
        });
    }
}
