using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

// The pages from the night to the moment at which the king catches the oasis.
internal sealed partial class DesertCourse
{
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

    // The king wakes up with an empty cup. He throws back his head, but the last drop does not fall.
    private void WaitForTheLastDrop(SceneObject page)
    {
        AddSand(page, -2.4f, 12);
        page.Draw(1, paints.Dry, DesertKing.Curves("0,4.6 0.8,4 2,3.7 3.2,3.2 4,2.3 | 4,1.8 0,1.8"));
        Place(page, 1.3f, 2, 2, 72).Take(king.Skull(0.74f));
        beard.Draw(page, 8, 9, "-1.3,1.6 -2.4,0.6 -4,-0.8 -5.2,-3", "4,2.1 4.3,1.2 4.6,0 4.9,-3");
        page.AddLimb(12, paints.Skin, new(0.7f, 1.9f, 0.6f), new(2.3f, 2, 0.6f), new(3.9f, 2.2f, 0.5f));
        AddTongue(page, 20, "1.1,2.3,0.4 2.1,2.7,0.9 3.3,2.9,1.1 4.1,2,1.1 3.4,0.1,1.1 1.4,-1.6,1 0,-2.8,0.8");
        Offer(page, 22, "3.4,-1.6,0.2 5.6,-0.8,1.8 7.4,2,2.2 7,6,2 5.4,8.3,1.4 3,8.6,0.7", 0.64f, 180);
        Place(page, 2.9f, 5.2f, 40).Scales(new(1, 1.15f, 1), course.Bar(28), course.Bar(28 + Fifth)).Sized(1.2f).Draw(0, paints.Lake, Drop);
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

    // A hand rises out of the sand around the oasis, and closes.
    private void SeizeTheOasis(SceneObject page)
    {
        var closes = course.Bar(32 + Fifth);
        AddSand(page, -2.4f, 20);
        AddCoat(page, "-14.8,2 -16,0 -18,-5 -21,-12", "-9.8,1 -9.2,-3 -9.6,-7 -10,-12");
        Place(page, -12.4f, 0.8f, 14).Take(king.Profile(0.62f));
        beard.Draw(page, 16, 6, "-2.4,-0.9 -2.5,-1.6 -2.6,-2.2 -2.7,-3", "2.4,-0.9 2.5,-1.6 2.6,-2.2 2.7,-3");
        var opens = page.Shown(0, closes);
        Place(opens, 0, 0, 6).Sized(0.96f).Take(hand.Open());
        Place(opens, -0.2f, -2.6f, 28).Sways(course.Bar(31), course.Beat, -1, new(0, 0, 5)).Take(palm.Oasis(0.19f));
        var holds = page.Shown(closes);
        holds.AddLimb(6, paints.Skin, new(0, 3, 4), new(0, 0, 3.4f), new(0, -4, 3.2f));
        Place(holds, -0.6f, 1.4f, 8).Take(palm.Palm(8));
        Place(holds, 0, 3.2f, 12).Sized(1.6f).Take(hand.Fist());
    }

    // The king wrings the palm like a cloth, and all its water runs into the cup. The leaves wither.
    private void WringTheOasis(SceneObject page)
    {
        var withers = course.Bar(34);
        AddSand(page, -2.4f, 8);
        beard.Draw(page, 4, 16, "-3.2,7 -6,5.4 -10.6,1.6 -15,-2.6", "0,7 3.2,4.6 7.4,1 12,-2.6");
        Place(page, -1.9f, 5.5f, 10).Take(king.Front(1.15f));
        AddTwistedTrunk(Place(page, -0.5f, 3.1f, 24, 28));
        Place(page.Shown(0, withers), 3.5f, 5.9f, 14, -16).Take(palm.Crown(9));
        Place(page.Shown(withers), 3.5f, 5.9f, 14, -16).Take(dry.Crown(9, droop: 24));
        Place(page, -3.6f, 1.3f, 50, 28).Sized(0.72f).Take(hand.Fist());
        Place(page, 2.5f, 4.8f, 50, 28).Sized(-0.72f).Take(hand.Fist());
        water.Lock(page, 20, 4, "0,3.4,2.6 0,2.2,2.1 0,0.6,1.5");
        Place(page, 0, -1.2f, 16).Sized(0.56f).Take(cup.Build(paints.Lake));
    }

    // Adds a trunk that is twisted like a rope. Water runs out between its strands.
    private void AddTwistedTrunk(SceneObject part)
    {
        for (var i = -5; i <= 5; i++)
        {
            // The trunk is thickest in the middle.
            var (place, length) = (new Vector2(0.62f * i, 0), 2.3f - 0.1f * Math.Abs(i));
            part.DrawAt(2 * i + 10, paints.Lake, Outlines.Oval(0, 0, 0.95f, length), place, 1, -40);
            part.DrawAt(2 * i + 11, paints.Leaf, Outlines.Oval(0, 0, 0.76f, length), place, 1, -40);
        }
    }
}
