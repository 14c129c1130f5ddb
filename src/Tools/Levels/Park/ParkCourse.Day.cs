using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the first three phrases. The unit is a twentieth of the screen's height.
internal sealed partial class ParkCourse
{
    // The trunk surrounds the path, and a parasol floats down into the bell.
    private void CatchTheParasol()
    {
        var caught = course.Bar(4.5);
        var page = Nears(Picture(0, 5), course.Bar(3), 1.3f, new(-1.9f, -2.2f, 0));
        hero.AddBall(page, new(-14, -2.5f, 3), new(18, 15, 9));
        foreach (var right in new[] { -19f, -9.5f }) hero.AddLeg(page.Part("Leg", new(right, -4, 0.5f)), 10, 5);
        var head = page.Part("Head", new(-3.5f, 4.6f, 0)).Swells(caught, 0.25f, 1, new(1.14f, 1.1f, 1.1f), Ease.OutBack);
        hero.AddBall(head, default, new(6.6f, 6.8f, 6));
        hero.AddEar(head, new(-0.6f, 0.4f, -3), 7.4f, -1);
        hero.AddEye(head, new(1.5f, 1.2f, -2.7f), 1.15f, 8);
        hero.AddTrunk(page, 3, 0.5f, 2.5f, new(-2.2f, 3.8f, -1.4f), new(-3.3f, 0.4f, -1.6f), new(-3.1f, -4.2f, -1.6f), new(0, -7.3f, -1.6f),
            new(3.1f, -5.2f, -1.6f), new(3.5f, -2.6f, -1.6f), new(3.2f, -0.4f, -1.6f));
        var parasol = page.Part("Parasol", new(3.1f, 5.3f, -1.6f)).Rises(course.Bar(2), new(-0.4f, 3.4f, 0), (float)(caught - course.Bar(2)), Ease.InOutSine)
            .Part("Sways", default).Sways(0, 2 * beat, 8, new(0, 0, 14));
        parasol.AddStick(2.2f, 5, 0.26f, paints.Ivory);
        parasol.AddParasol(3.4f, 2.2f, paints.Canvas, paints.Cloth);
    }

    // Seen from below, he hangs from the parasol. Then he falls towards the player.
    private void HangInTheAir()
    {
        var falls = course.Bar(7);
        var page = Picture(5, 9);
        page.Part("Parasol", new(0, 1, 5), new(80, 0, 0)).Shrinks(falls, new(0.2f), 0.7f)
            .Part("Turns", default).Ticks(course.Bar(5), 4 * beat, 2, new(0, 40, 0), Ease.Linear).AddParasol(13, 4, paints.Canvas, paints.Cloth);
        // Wide windows show other parasols beside him.
        foreach (var (right, up, size) in new[] { (-15.5f, 4.6f, 4f), (15, -4, 4.6f), (17, 8.6f, 3), (-17.6f, -7, 3.4f) })
            page.Part("Other parasol", new(right, up, 4), new(76, 0, 0)).Ticks(course.Bar(5), 4 * beat, 4, new(0, -40, 0), Ease.Linear)
                .AddParasol(size, 0.4f * size, paints.Canvas, paints.Cloth);
        var body = page.Part("Falls", new(0, 0.5f, 0)).Swells(falls, 0.6f, 1, new(1.4f), Ease.InQuad).Floats(falls, 0.6f, 1, new(0, -2.4f, 0), Ease.InQuad)
            .Part("Sways", default).Sways(course.Bar(5), 2 * beat, 8, new(0, 0, 9));
        foreach (var side in Sides)
        {
            hero.AddEar(body, new(1.6f * side, 5.4f, 0), 4.2f, side);
            hero.AddEye(body, new(0.95f * side, 6, -2.2f), 0.8f, -16 * side);
        }

        hero.AddBall(body, new(0, 5.4f, 0), new(4.6f, 4.6f, 4));
        hero.AddTrunk(body, 1.3f, 0.9f, 0.8f, new(0, 5.6f, -2), new(0, 7, -2.6f), new(0.2f, 9, -1.6f), new(0, 11, 1));
        hero.AddBall(body, new(0, -0.6f, 0.6f), new(7, 8.6f, 5));
        foreach (var (x, y) in new[] { (-2.9f, 1.2f), (2.9f, 1.2f), (-2.4f, -4), (2.4f, -4) })
            hero.AddLeg(body.Part("Leg", new(x, y, -1.6f), new(90, 0, 0)).Part("Kicks", default)
                .Sways(course.Bar(5), beat, 16, new(9 * MathF.Sign(x * y), 0, 0)), 1.4f, 2.5f, true);
    }

    // He sticks in an open parasol, and the visitors look out beside him.
    private void FallOnHisHead()
    {
        var page = Nears(Picture(9, 13), course.Bar(10.25), 0.7f, new(0, 0.6f, 0));
        AddOnlookers(page, 4, 12, 9, 13);
        var bowl = page.Part("Tips", new(0, -9, 0)).Ticks(course.Bar(11), 0.4f, 1, new(0, 0, -17))
            .Part("Rocks", default).Sways(course.Bar(9), 2 * beat, 8, new(0, 0, 7));
        bowl.Part("Parasol", new(0, 8, 0), new(180, 0, 0)).AddParasol(7.6f, 8, paints.Canvas, paints.Cloth);
        var rump = bowl.Part("Rump", new(0, 10, 0)).Answers(Beats(9, 13), static hop => (hop.move, hop.release) = (new(0, 0.7f, 0), 0.4f));
        hero.AddBall(rump, default, new(9, 9.6f, 8));
        var tail = rump.Part("Tail", new(0, 3.6f, -2.6f)).Sways(course.Bar(9), beat / 2, 32, new(0, 0, 36));
        tail.Solid("Cylinder 24", new(0, 1.4f, 0), new(0.55f, 3, 0.55f), paints.Hide);
        tail.Solid("Sphere 24", new(0, 3.2f, 0), new(1.1f, 1.7f, 1), paints.Ink);
        foreach (var side in Sides)
            hero.AddLeg(rump.Part("Leg", new(2.3f * side, 3, 0), new(-18, 0, 180 - 16 * side)).Part("Kicks", default)
                .Sways(course.Bar(9), beat, 16, new(16 * side, 0, 0)), 4.6f, 3.2f, true);
        hero.AddTrunk(bowl, 1.6f, 0.05f, 1.8f, new(4, 6, 1), new(4.6f, 9, 0), new(4.4f, 11, -0.4f));
        foreach (var (i, right) in new[] { -5.6f, -3.6f, 3, 5.4f }.Index())
            bowl.Part("Looks out", new(right, 7.4f, -3.4f)).Steps(new(0, 1.6f, 0), course.Bar(10 + 0.25 * i)).Part("Low", new(0, -2.8f, 0))
                .AddGuest(default, 1.2f, paints, paints.Cloth, false);
    }

    // Alone on top of a huge parasol, he clings to its tip while it closes. Then it opens and throws him into the sky.
    private void SitAlone()
    {
        const float rises = 1.9f;
        var (closes, opens) = (course.Bar(15), course.Bar(16.5));
        var page = Picture(13, 17);
        page.Part("Closes", new(0, -13, 3)).Swells(closes, 0.9f, 1, new(0.4f, 1.1f, 0.4f), Ease.InOutCubic)
            .Part("Opens", default).Swells(opens, 0.2f, 1, new(2.5f, 0.8f, 2.5f), Ease.OutBack)
            .Part("Turned", default, new(0, 11.25f, 0)).AddParasol(15, 19, paints.Pink, paints.Cloth, 5, 16);
        var lonely = page.Part("Rides", new(0, 5.6f, 2)).Floats(closes, 0.9f, 1, new(0, rises, 0), Ease.InOutCubic)
            .Part("Flies", default).Floats(opens, 0.5f, 1, new(2.6f, -0.6f, -1), Ease.OutQuad)
            .Part("Tumbles", default).Ticks(opens, 0.5f, 1, new(0, 0, -150), Ease.OutQuad).Scaled(0.32f);
        hero.AddSitting(lonely, -20, new(0, 6, -2.6f), new(0, 3, -4.4f), new(1, 0.8f, -4.8f), new(3.4f, 0.6f, -4.6f), new(5, 1.6f, -4.4f));
    }
}
