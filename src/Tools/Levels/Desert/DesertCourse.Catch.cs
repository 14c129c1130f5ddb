using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the moment at which the king catches the oasis.
internal sealed partial class DesertCourse
{
    // The locks of the beard that seize the oasis like the fingers of a hand, open and closed.
    private static readonly string[] Fingers =
    [
        "1.4,-0.6,0.4 0.4,1.2,1.4 -0.9,3.4,1.4 -1,6,1.2 0.2,7.6,0.2", "2,-0.4,0.4 1.6,2,1.5 1.1,5,1.5 1.4,7.8,1.2 2.4,9.2,0.2",
        "2.6,-0.4,0.4 3.2,2,1.5 3.9,4.6,1.4 4.1,7,1.2 3.3,8.8,0.2",
    ];

    // One turn of the beard that is wound around the oasis.
    private const string Turn = "-2.2,-0.7,0.2 -1.2,-0.4,1.3 0,0,1.6 1.2,0.4,1.3 2.2,0.7,0.2";

    // The king sleeps. The oasis steals over his beard, and a drop falls on his nose.
    private void SleepInTheDesert(SceneObject page)
    {
        var drips = course.Bar(23);
        AddSand(page, -1.4f);
        beard.Draw(page, 4, 10, "-0.4,0.4 1.2,2 4,3 8,2.6 15,3.4 30,1", "-0.4,-0.4 0.8,-1.8 2,-4 3.2,-7 6,-14 10,-28");
        Place(page, 0.8f, 0.2f, 10, 90).Take(king.Profile(0.55f, hasTongue: false, isAsleep: true));
        AddTongue(page, 20, "-0.3,1.7,0.6 0.3,1.2,0.8 0.5,-0.2,0.9 0.2,-1.6,0.9 0,-2.7,0.4");
        Place(page.Shown(0, drips), 3, 2.5f, 14, 6).Take(cup.Running(0.43f));
        var stands = page.Shown(drips);
        Place(stands, 2.2f, 2.4f, 14, 42).Take(cup.Running(0.46f, -40));
        Place(stands, -1, 3, 13).Draw(0, paints.Lake, Drop);
    }

    // The king dreams that his beard soaks up a lake. The beard swells, the water sinks, and the palm in it has legs.
    private void DreamOfALake(SceneObject page)
    {
        double[] sips = [course.Bar(24 + Fifth), course.Bar(25), course.Bar(25 + Fifth), course.Bar(26), course.Bar(26 + Fifth)];
        AddSand(page, -3.2f);
        Place(page, -1.8f, 3.4f, 14).Take(king.Profile(0.56f, hasTongue: false));
        beard.Draw(Place(page, -1.6f, 4, 4).Scales(new(1.12f, 1, 1), sips), 0, 9, "-1.2,0 -2.4,-2 -3.4,-6 -5,-16", "1.4,0 2.2,-2 3,-6 4.4,-16");
        Offer(page, 18, "-1,-4,0.1 0.4,-1.6,2 2,-0.6,1.8 3.2,0.8,1.2 3,2.4,0.6", 0.9f, drink: paints.Lake);
        AddTongue(page, 26, "-0.5,4.6,0.9 0.6,5,1 1.8,6.2,1 2.8,6,0.9 3,5.2,0.9");
    }

    // The king wakes up and drinks. Only sand runs out of the cup, and it heaps up on his tongue.
    private void DrinkSand(SceneObject page)
    {
        page = page.Sized(-1);
        AddSand(page, -2.2f);
        AddCoat(page, "-5.8,1 -9,-2 -13,-6 -18,-12", "-0.6,-0.4 -0.6,-3 -1.4,-7 -2,-12");
        Place(page, -3, -0.4f, 12, 12).Take(king.Profile(0.62f, hasTongue: false));
        AddTongue(page, 24, "-1.9,1.3,1 -0.4,0.8,1.1 1.4,0.7,1.1 3.2,0.6,1.1 4,0.1,0.6");
        page.Draw(22, paints.Ground, DesertKing.Curves("-0.6,1 0.9,2.4 1.7,3 | 1.7,4 2.3,4 | 2.3,3 3,2.4 4.2,0.8"));
        Offer(page, 8, "7,-8,0.1 6.4,-4,2.6 5.8,1,2.4 5.4,5,1.9 4,7.1,1.4 2,7.1,0.7", 0.95f, 180);
    }

    // The beard is a bridge, which the king holds while the oasis crosses it.
    private void CrossTheBeard(SceneObject page)
    {
        AddSand(page, 2.6f);
        page.Draw(3, paints.Dune, "-20,3.4 -2.6,3.4 -3.8,-12 -20,-12");
        page.Draw(3, paints.Dune, "20,3.7 4.1,3.7 5,-12 20,-12");
        Place(page, -3.6f, 4, 14).Take(king.Profile(0.45f, hasTongue: false));
        AddTongue(page, 26, "-2.6,4.9,0.7 -2.2,3.4,0.8 -2.3,0.8,0.9 -1.6,-1.4,0.9 -0.4,-2.6,0.8 0.8,-2.8,0.2");
        beard.Lock(page, 10, 6, "-20,6,3.4 -12,4.4,3 -6,4,2.6 -3,3,2.4 -0.6,1.6,2.4 2,1.4,2.2 4.4,3.5,2 9,3.8,2.2 14,4.6,2 20,4,1.6");
        Place(page, 0.5f, 2.2f, 18).Steps(new(0.4f, 0, 0), course.Bar(29 + Fifth), course.Bar(30))
            .Steps(new(1.4f, 0.6f, 0), course.Bar(30 + Fifth)).Take(palm.Oasis(0.185f));
    }

    // The beard seizes the oasis like a hand, and wrings its water into the cup.
    private void SqueezeTheOasis(SceneObject page)
    {
        var squeezes = course.Bar(34);
        AddSand(page, -2.4f);
        AddCoat(page, "-5,1.6 -8,-0.6 -13,-5 -18,-12", "-2.8,0.4 -2.4,-3 -3.4,-7 -4,-12");
        Place(page, -3.6f, 0.6f, 14).Take(king.Profile(0.42f, hasTongue: false));
        AddTongue(page, 26, "-2.6,1.6,0.75 -2.1,0.4,0.85 -2,-1.2,0.9 -1.2,-2.4,0.8 0.4,-2.8,0.2");
        var holds = page.Shown(0, squeezes);
        beard.Lock(holds, 6, 7, "-5.4,1.4,0.6 -4.2,0,2.2 -2.2,-1.4,2.6 0.6,-1.6,2.8 2.2,0,3.6 2.2,1.8,3.4");
        foreach (var finger in Fingers) beard.Lock(holds, 8, 3, finger);
        Place(holds, 1.8f, 1.2f, 12).Sways(0, course.Beat, -1, new(0, 0, 6)).Take(palm.Oasis(0.2f));
        beard.Lock(holds, 18, 3, "2.6,-1.4,0.4 3.6,-0.2,1.6 4.3,1.6,1.6 3.4,2.9,1.3 1.6,2.9,0.2");
        var wrings = page.Shown(squeezes);
        beard.Lock(wrings, 6, 5, "-5.4,1.4,0.6 -4.2,0,2.2 -2.2,-1.4,2.2 0.8,-1.8,2 3.6,-1.4,2 4.9,0.8,1.7 4.6,3.4,1.5 2.6,4.6,1.2");
        Place(wrings, 0.5f, 5, 5).Take(dry.Palm(4.6f, droop: 40));
        wrings.Draw(11, paints.Beard, Outlines.Oval(1.2f, 5.6f, 2.8f, 4.6f));
        foreach (var (i, size) in new[] { 0.7f, 0.95f, 1.05f, 0.9f }.Index()) beard.Lock(wrings.Sized(size, new(1.2f, 4 + 1.15f * i, 0)), 12 + 2 * i, 4, Turn);
        Place(wrings, 1.2f, 0.4f, 12).Sized(0.64f).Take(cup.Build(paints.Lake));
        wrings.Draw(16, paints.Lake, "0.9,4 1.6,4 1.7,2.5 0.7,2.5");
    }
}
