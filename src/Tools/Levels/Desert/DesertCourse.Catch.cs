using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the moment at which the king catches the oasis.
internal sealed partial class DesertCourse
{
    // The fingers of the hand that seizes the oasis from above, and of the fist that wrings it.
    private static readonly string[] Claw =
    [
        "-0.9,8,2 -1.6,6.4,1.9 -1.4,4.7,1.4", "1.2,8,2 1.6,6.6,1.9 1.4,5,1.4", "-2.9,8,2.1 -4.3,5.4,2 -4.5,2.4,1.8 -3.3,0,1.3",
        "3,8.2,2.3 4.7,5.6,2.3 4.8,2.4,2 3.5,0,1.4",
    ];
    private static readonly string[] Fist =
    [
        "2.8,2.4,1.5 0.4,2.3,1.5 -1.3,2.5,1.4", "3,3.9,1.6 0.4,3.8,1.6 -1.6,4,1.5", "3,5.4,1.6 0.4,5.4,1.6 -1.5,5.5,1.5",
        "2.8,6.8,1.5 0.6,6.8,1.5 -1.1,6.8,1.4",
    ];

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

    // The king wakes up. Only sand runs out of the cup, and buries him.
    private void DrinkSand(SceneObject page)
    {
        Place(page, 0, -1.7f, 2).Take(king.Front(1.35f));
        page.Draw(16, paints.Ground, DesertKing.Curves("-20,-2.4 -10,-1.6 -5,-0.4 -2,0.1 0,0.2 2,0.1 5,-0.4 10,-1.6 20,-2.4 | 20,-12 | -20,-12"));
        page.Draw(18, paints.Ink, Outlines.Oval(0, -0.8f, 2.4f, 0.7f));
        AddTongue(page, 20, "0,-0.8,1.2 0.1,-1.6,1.3 0,-2.8,0.9");
        page.Draw(14, paints.Ground, DesertKing.Both("0,7.6 | 0.5,7.6 0.5,5 1,4.2 2.4,3 | 0,3"));
        Offer(page, 12, "7,-6,0.4 6.6,0,2.6 6,5,2.4 3.4,9,1.9 0,9,0.8", 0.62f, 180);
    }

    // The king's moustache is a bridge between two cliffs. The oasis crosses it, past his eyes.
    private void CrossTheMoustache(SceneObject page)
    {
        AddSand(page, -2.4f);
        foreach (var side in Pages.Sides) page.Sized(side).Draw(12, paints.Dune, "20,2.6 5,2.6 4.4,-2.4 5.4,-12 20,-12");
        beard.Draw(page, 4, 7, "0.4,2 0,0.6 -0.8,-1 -1.4,-2.4", "2.6,2 3,0.6 3.6,-1 4.2,-2.4");
        Place(page, 1.5f, 1.4f, 8).Take(king.Front(1.45f));
        AddTongue(page, 16, "1.5,1.9,1 1.4,0.6,1.1 0.9,-1,1 0.3,-2.8,0.9");
        foreach (var side in Pages.Sides)
            beard.Lock(page.Sized(side, new(1.5f, 0, 0)), 20, 4, "-0.2,2.7,0.5 1.2,2.5,1.5 3,2,1.7 5,2.4,1.6 8,3.4,1.5 13,3.1,1.6 22,3.8,1");
        var crosses = Place(page, -8, 3.4f, 30).Steps(new(4.6f, -0.9f, 0), course.Bar(29 + Fifth));
        crosses.Steps(new(8, 0.2f, 0), course.Bar(30 + Fifth)).Take(palm.Oasis(0.18f));
    }

    // A hand of hair closes around the oasis.
    private void SeizeTheOasis(SceneObject page)
    {
        AddSand(page, -2.4f);
        AddCoat(page, "-14.8,2 -16,0 -18,-5 -21,-12", "-9.8,1 -9.2,-3 -9.6,-7 -10,-12");
        Place(page, -12.4f, 0.8f, 14).Take(king.Profile(0.62f));
        beard.Lock(page, 4, 7, "-12,-2,0.6 -9.4,-1,3 -7.4,2.4,3 -7.6,6.4,3.4 -5,10,4 0,10,3.4 3,10,3");
        foreach (var (i, finger) in Claw.Index()) beard.Finger(page, 10 + 3 * i, finger);
        beard.Finger(page, 23, "-3,9.3,3.2 0,9.5,3.6 3,9.3,3.2");
        Place(page, 0.3f, -2.4f, 28).Sways(course.Bar(31), course.Beat, -1, new(0, 0, 5)).Take(palm.Oasis(0.175f));
    }

    // The fist wrings the oasis like a cloth, and its water runs into the cup.
    private void WringTheOasis(SceneObject page)
    {
        AddSand(page, -2.4f);
        Place(page, -0.8f, 1.2f, 2).Take(dry.Palm(7.8f, droop: 24));
        beard.Lock(page, 4, 8, "16,-2,4 11,1,5 6.4,3.4,5.4 2.6,4.6,5.8");
        foreach (var (i, finger) in Fist.Index()) beard.Finger(page, 12 + 3 * i, finger);
        page.Draw(8, paints.Lake, DesertKing.Both("0,2 | 0.9,2 0.5,1.2 0.4,0.2 | 0,0.2"));
        Place(page, 0, -1.4f, 6).Sized(0.6f).Take(cup.Build(paints.Lake));
    }
}
