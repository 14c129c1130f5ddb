using Segno.Engine;

namespace Segno.Tools;

// The pages of the first day. The oasis runs away in the king's cup.
internal sealed partial class DesertCourse
{
    // The legs of the oasis from very near. They hang down from their hips.
    private const string BackLeg = "-0.9,1 0.9,1 0.2,-11.6 0.4,-12.9 -3.4,-12.9 -3,-11.9 -1.6,-11.4",
        FrontLeg = "-0.9,1 0.9,1 1.8,-11.4 4.2,-11.9 4.6,-12.9 0.2,-12.9";

    private static readonly string Drop = DesertKing.Curves("0,1.1 0.42,0 0,-0.46 -0.42,0 0,1.1");

    // The oasis sits on the crown, and a drop hangs over the cup. Then the whole oasis falls into the cup.
    private void WaitForTheDrop(SceneObject page)
    {
        var falls = course.Bar(3);
        AddMountain(page, 2, "2.4,0.8 6,-1 10.6,-5 17,-12");
        var waits = page.Shown(0, falls);
        Place(waits, 0, -2, 8).Take(king.Front(1.22f));
        AddTongue(waits, 9, "0,-1.5,0.8 0.04,-2.1,1 0,-2.8,1.1");
        Offer(waits, 8, "2.6,-9,0.1 4.4,-6,2.4 5.2,-3,2 4.9,-1.4,1.4 4,0,0.6", 0.68f);
        Place(waits, 1.9f, 4, 7).Take(palm.Oasis(0.18f, 0.5f));
        Place(waits, 3.7f, 3.6f, 28).Floats(0, 3.5f * course.Beat, 4, new(0, -0.5f, 0)).Draw(0, paints.Lake, Drop);
        var gets = page.Shown(falls);
        Place(gets, -1.7f, -2, 8, 8).Take(king.Front(1.22f));
        AddTongue(gets, 9, "-1.6,-1.5,0.8 -1.4,-2.2,1 -0.4,-2.8,1");
        Offer(gets, 12, "2.6,-9,0.1 4.6,-7,2.6 5.5,-4.6,2.2 4.7,-2.8,1.5 2.8,-1.9,0.7", 0.96f, -4, paints.Lake);
        Place(gets, 3.1f, 1.2f, 28).Sways(falls, 3.5f * course.Beat, -1, new(0, 0, 5)).Sized(-1).Take(palm.Palm(7.4f));
    }

    // The inside of the cup. The king looks down at the palm, and his tongue hangs into the water.
    private void LookFromTheCup(SceneObject page)
    {
        AddSand(page, -2.6f, 24);
        foreach (var side in Pages.Sides)
        {
            var half = page.Sized(side);
            half.Draw(18, paints.Skin, Wall(5));
            half.Draw(20, paints.Gold, Wall(5.4f));
            beard.Draw(half, 2, 7, "0,2 0,0 0,-3 0,-6", "2.4,4 4,2.6 5.6,0 7,-4");
        }

        Place(page, 0, 1.6f, 6).Floats(course.Bar(5), 3.5f * course.Beat, 4, new(0, -0.4f, 0)).Take(king.Front(1.62f));
        AddTongue(page, 30, "0,2.4,1.2 0.1,0.6,1.7 -0.2,-1,1.6 0,-2.8,1");
        Place(page, 3.2f, -3.4f, 34).Sways(course.Bar(5), course.Beat, -1, new(0, 0, 2)).Take(palm.Palm(7));
    }

    // The king puts the cup to his lips. The palm in it hides his nose.
    private void DrinkTheOasis(SceneObject page)
    {
        AddSand(page, -2.6f);
        foreach (var side in Pages.Sides)
        {
            beard.Draw(page.Sized(side), 2, 9, "0,0 0,-1 0,-2 0,-2.6", "2.6,2.4 6,1.4 11,-0.4 17,-2.6");
            beard.Lock(page.Sized(side), 20, 4, "6.8,-2.2,0.4 5.6,-0.8,2.4 3.4,-0.5,2.2 1.2,-0.9,1.8 -0.4,-1.1,0.6");
        }

        Place(page, 0, 0.5f, 8).Take(king.Front(1.62f));
        Place(page, 0, -1, 24).Sized(0.86f).Take(cup.Build(paints.Lake));
        Place(page, 0, 1.8f, 36, 6).Sways(course.Bar(7), course.Beat, -1, new(0, 0, 3)).Take(palm.Palm(6.2f));
    }

    // The cup gets legs, and runs away with the oasis. The king crawls behind.
    private void RunAwayWithTheCup(SceneObject page)
    {
        foreach (var side in Pages.Sides)
        {
            beard.Draw(page.Sized(side, new(-2.9f, 0, 0)), 2, 6, "0,0 0,-1 0,-2 0,-2.8", "1.6,2 2.9,1.6 3.9,-0.4 4.2,-2.8");
            beard.Lock(page.Sized(side, new(-2.9f, 0, 0)), 18, 3, "3.2,0.8,0.4 3.3,-0.9,1.4 2.8,-2.3,1.2 1.7,-2.7,0.5");
        }

        beard.Draw(page, 0, 8, "-3,1.4 -7,0.6 -11,2 -15,0.6 -20,1.8", "-3,-2.8 -7,-2.8 -11,-2.8 -15,-2.8 -20,-2.8");
        page.Draw(0, paints.Dune, DesertKing.Curves("6,-2.6 10,-1.2 15,1.6 20,3 | 20,-4"));
        AddSand(page, -2.6f, 6);
        Place(page, -2.9f, -1.2f, 14, -8).Sways(course.Bar(9), course.Beat, -1, new(0, 0, 4)).Take(king.Front(1.1f));
        AddTongue(page, 22, "-2.9,-0.8,0.7 -2.8,-2,0.9 -1.6,-2.7,0.9 0,-2.8,0.8");
        Place(page, 3.1f, -3, 30, 3).Floats(course.Bar(9), course.Beat, 20, new(0, 0.5f, 0)).Take(cup.Running(0.76f));
    }

    // The oasis steals past on tiptoe. The king looks over a dune behind it.
    private void HideBehindTheDune(SceneObject page)
    {
        AddSand(page, -2.4f, 12);
        page.Draw(10, paints.Dune, DesertKing.Curves("20,-1 12,1 6,1.6 2,1.2 -2,0.3 -6,-0.6 -12,-1.4 -20,-1.6 | -20,-4 | 20,-4"));
        Place(page, 2.8f, -1.1f, 2).Rises(course.Bar(12), new(0, -5, 0), 2 * Quick).Sized(-1).Take(king.Front(1.75f));
        Place(page, -2.8f, -3, 16, -3).Floats(course.Bar(12), course.Beat, 8, new(0, 0.4f, 0)).Take(cup.Running(0.78f));
    }

    // The oasis runs over the king, who lies on the sand. Only its legs are visible.
    private void RunOverTheKing(SceneObject page)
    {
        foreach (var side in Pages.Sides) beard.Draw(page.Sized(side), 0, 9, "0,0 0,-1 0,-2 0,-2.6", "1.8,1.6 6,0.8 12,-0.6 19,-2.6");
        AddSand(page, -2.4f, 12);
        Place(page, 0, -1.9f, 1).Take(king.Front(1.2f));
        AddTongue(page, 18, "0,-1.4,0.7 0.1,-2.2,0.9 0,-2.8,0.9");
        foreach (var side in Pages.Sides)
        {
            var hip = Place(page, 2.9f * side, 10.2f, 26 + side).Sways(course.Bar(13), course.Beat, -1, new(0, 0, 6 * side));
            hip.Draw(0, paints.Leaf, side < 0 ? BackLeg : FrontLeg);
        }

        page.Draw(32, paints.Gold, DesertKing.Both("0,12 | 0.8,12 1.2,10 3.8,8.8 4.6,7.6 | 0,7.6"));
    }

    // The king catches the oasis with a lock of his beard, and it pulls him over the sand.
    private void ThrowTheLasso(SceneObject page)
    {
        var pulls = course.Bar(19);
        AddSand(page, -2, 2);
        var holds = page.Shown(0, pulls);
        holds.Draw(0, paints.Dune, DesertKing.Curves("-20,3.4 -15,2.4 -10,-0.6 -5.8,-2 | -5.8,-4 | -20,-4"));
        holds.Draw(0, paints.Dune, DesertKing.Curves("6,-2 10,-1 15,1 20,1.6 | 20,-4 | 6,-4"));
        Place(holds, -2.3f, 0.6f, 14, 6).Take(king.Back(1.2f));
        foreach (var side in Pages.Sides) beard.Draw(holds.Sized(side, new(-2.3f, 0, 0)), 0, 7, "0,3 0,1 0,-1 0,-2.2", "1.6,3.4 2.4,2 3,0 3.3,-2.2");
        beard.Finger(holds, 4, "0.8,2,0.8 1,3.2,0.8 2.7,3.9,0.7 4.4,3.3,0.8 4.7,2.4,0.8");
        Place(holds, 2.8f, -2, 8, -2).Sways(course.Bar(17), course.Beat, -1, new(0, 0, 4)).Take(cup.Running(0.7f));
        beard.Finger(holds, 30, "-3.3,3,0.1 -2.8,1.2,0.8 -1.6,0.5,1.2 -0.2,1.2,1.1 1.1,1.5,0.9 2.7,1,0.8 4.4,1.4,0.8 4.7,2.4,0.8");
        var skis = page.Shown(pulls);
        beard.Draw(skis, 4, 8, "-1.8,5.2 -4.4,5 -8,6.8 -13,5.4 -20,7.2", "-2,0.6 -4,-0.4 -7,1.4 -12,-0.6 -20,1.2");
        beard.Lock(skis, 10, 4, "-3.6,2.6,0.6 -1.8,3.2,1.9 0.2,2.6,1.3 1.8,1.8,1 2.9,1.4,0.9 3.6,1,0.3");
        foreach (var x in new[] { -5.5f, -3.1f })
        {
            var leg = Place(skis, x, 1.4f, 4).Sways(pulls, course.Beat, -1, new(0, 0, 4));
            leg.AddLimb(0, paints.Skin, new(0, 0, 0.9f), new(0.7f, -1.4f, 0.8f), new(1, -2.8f, 0.6f));
            leg.Draw(1, paints.Gold, DesertKing.Curves("0.5,-2.4 1.5,-2.4 | 1.6,-3 2.6,-3.3 2.9,-3.9 | 0.5,-3.9"));
        }

        Place(skis, -3, 4, 14, 14).Take(king.Profile(0.42f, hasTongue: false));
        AddTongue(skis, 26, "-2.1,5.1,0.6 -1.2,4.8,0.8 -0.7,3.8,0.9 -1.1,2.4,0.9 -0.6,0.9,0.9 0.2,-0.4,0.9 0.2,-2.8,0.7");
        Place(skis, 2.9f, -2, 8, -12).Floats(pulls, course.Beat, 14, new(0, 0.5f, 0)).Take(cup.Running(0.66f));
    }
}
