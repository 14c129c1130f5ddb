using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the next noon.
internal sealed partial class DesertCourse
{
    // The beard is the night, and the crown is a lamp. Its light finds nothing, until the oasis stands before it as a giant shadow.
    private void SearchTheNight(SceneObject page)
    {
        var finds = course.Bar(23);
        var lamp = Place(page, 0, 0.2f, 4, -42).Ticks(finds, Quick, 1, new(0, 0, 42), Ease.OutCubic);
        lamp.Draw(-4, paints.Skin, "-2,2 2,2 14,30 -14,30");
        lamp.Take(king.Crown(0.8f));
        Place(page.Shown(0, finds), -4, -0.4f, 6).Take(palm.Oasis(0.19f));
        var shadow = page.Shown(finds);
        Place(shadow, -0.2f, 3.5f, 2).Take(new DesertPalm(paints.Beard, paints.Beard, course.Beat).Oasis(0.18f));
        Place(shadow, 0, 0.4f, 10).Take(palm.Oasis(0.07f));
    }

    // The king dreams that his beard soaks up a lake. The water sinks, and the palm in it has legs.
    private void DrinkTheLake(SceneObject page)
    {
        page = page.Sized(-1);
        double[] sips = [course.Bar(24 + Fifth), course.Bar(25), course.Bar(25 + Fifth), course.Bar(26), course.Bar(26 + Fifth)];
        Place(page, -2.2f, 3.7f, 2).Take(king.Profile(0.56f));
        var beard = Place(page, -2, 0, 6);
        foreach (var (i, part) in new[] { "-4.2,-6 4.3,-6 3.4,-0.6 -3.3,-0.6", "-3.3,-0.6 3.4,-0.6 3,1 -2.8,1", "-2.8,1 3,1 2.3,2.4 -2.2,2.4",
            "-2.2,2.4 2.3,2.4 1.9,3.4 -1.7,3.2" }.Index())
        {
            beard.Draw(0, paints.Beard, part);
            beard.Shown(sips[Math.Max(i - 1, 0)]).Draw(1, paints.Lake, part);
        }

        AddLines(beard, 2, paints.Strand, 0.16f, "-1,2.8 -1.8,0.6 -3,-5", "0,2.8 -0.1,0.6 -0.8,-5", "0.9,2.8 1.6,0.6 2.3,-5");
        Place(page, 3.4f, -5.8f, 4).Take(palm.Oasis(0.32f, 2.4f));
        Place(page, 0, 1.2f, 12).Steps(new(0, -0.85f, 0), sips).Draw(0, paints.Lake, Outlines.Box(-20, 20, -14, 0));
    }

    // The king opens his eyes. The oasis runs in them.
    private void OpenTheEye(SceneObject page)
    {
        var opens = course.Bar(27 + Fifth);
        foreach (var x in new[] { 0, 13.2f })
        {
            var eye = Place(page, x, 3.2f, 2).Pops(opens, Quick, Ease.OutCubic);
            eye.Draw(0, paints.Ink, "-5,0.2 0,4.2 5,-0.2 0,-3.8");
            Place(eye, -1.6f, -2, 4).Floats(opens, 7 * course.Beat, 1, new(2.6f, 0, 0), Ease.Linear)
                .Take(new DesertPalm(paints.Lake, paints.Lake, course.Beat).Oasis(0.13f));
        }

        page.Draw(2, paints.Ink, "-5.4,8.4 4.8,7.6 4.8,8.8 -5.4,9.8");
        page.Draw(2, paints.Ink, "18.6,8.4 8.4,7.6 8.4,8.8 18.6,9.8");
        page.Draw(2, paints.Ink, "6,8.4 7.2,8.4 8.2,0 5.7,0");
        page.Draw(3, paints.Beard, DesertKing.Curves("-20,12 -8,12 | -7.4,6 -7.6,2 -5.6,-0.8 -3,-2.4 2,-2.6 6.6,-1.8 11,-2.6 16,-2 20,0 | 20,-12 -20,-12"));
    }

    // The beard is a bridge, which the king holds while the oasis crosses it.
    private void CrossTheBeard(SceneObject page)
    {
        page.Draw(3, paints.Dune, "-20,3.4 -2.6,3.4 -3.8,-12 -20,-12");
        page.Draw(3, paints.Dune, "20,3.7 4.1,3.7 5,-12 20,-12");
        Place(page, -3.7f, 4.7f).Take(king.Profile(0.42f));
        page.Draw(10, paints.Beard, DesertKing.Curves("-4.8,3.6 -3,4 -1.4,2.8 0.8,2.2 2.8,2.8 4.4,4.3 8,4.4 | 9.4,3.6 | 4.2,3.5 | 3.7,1.6 | 2.9,2 | 2.2,0 "
            + "| 1.4,1 | 0,-2.9 | -0.3,0.9 | -1.2,-0.2 | -1.6,1.7 | -2.5,1 | -2.8,3.2"));
        Place(page, 0.5f, 2.1f, 12).Steps(new(0.4f, 0, 0), course.Bar(29 + Fifth), course.Bar(30))
            .Steps(new(1.4f, 0.6f, 0), course.Bar(30 + Fifth)).Take(palm.Oasis(0.2f));
    }

    // The oasis is a giant, and hunts the king.
    private void FleeFromTheOasis(SceneObject page)
    {
        var treads = course.Bar(32 + Fifth);
        AddSand(page, -0.6f);
        Place(page, 1.2f, -2.6f, 2).Scales(new(1.5f, 1.5f, 1), treads).Draw(0, paints.Dune, Outlines.Oval(0, 0, 7.4f, 2.6f));
        AddTip(page, 4);
        Place(page, 0.9f, -2.5f, 10).Steps(new(-4, 0, 0), treads).Take(king.Walking(0.12f, course.Beat / 2, 40));
        AddGiantFoot(Place(page, -12, -3.6f, 16));
        AddGiantFoot(Place(page, -1.6f, 2.4f, 12, 10).Ticks(treads, Quick, 1, new(0, 0, -10), Ease.InQuad).Steps(new(0, -4.8f, 0), treads));
        page.Draw(20, paints.Lake, DesertKing.Curves("-20,8.4 -14,8 -12,8.2 -10.4,6.6 -9,8 -5,8.2 -4,7.2 -3,8 0,7.9 1.4,8 2.6,6.4 3.6,8 9,7.8 10.4,6.6 "
            + "11.4,8 20,8.4 | 20,14 -20,14"));
    }

    // Adds a leg whose sole is at the origin. It is as high as the page.
    private void AddGiantFoot(SceneObject part) =>
        part.Draw(0, paints.Leaf, DesertKing.Curves("0,0 | 5.4,0 | 5.2,1.2 4.4,1.8 2.8,2 | 2.9,5 3.4,8 3.2,16 | 0.4,16 0.6,8 0.1,4 0,0"));

    // The king trips over his beard and rolls down a dune as a ball of hair.
    private void RollDownTheDune(SceneObject page)
    {
        page.Draw(1, paints.Ground, DesertKing.Curves("-20,5 -12,2 -6,-0.6 0,-2.4 5,-3.2 20,-4 | 20,-12 -20,-12"));
        var ball = Place(page, -0.4f, 3, 12).Part("Rolls", default, new(0, 0, 215)).Ticks(course.Bar(34), course.Beat, 7, new(0, 0, -50));
        ball.Part("Head", new(-0.3f, 1.8f, 0)).Take(king.Profile(0.5f));
        ball.Draw(5, paints.Beard, Outlines.Oval(0, -0.6f, 9.6f, 8.6f));
        AddLines(ball, 6, paints.Strand, 0.24f, "-4.2,0.6 -1.4,2 2,1.6 4.2,-0.2", "-4.4,-1.4 -1.4,0 2,-0.4 4.2,-2.4", "-3.4,-3.4 -1,-2.2 1.8,-2.8 3,-3.8");
        Place(page, 4.1f, -3.4f, 14).Take(palm.Oasis(0.14f));
    }
}
