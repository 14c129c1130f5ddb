using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the first day. The oasis runs away in the king's cup.
internal sealed partial class DesertCourse
{
    private static readonly string Drop = DesertKing.Curves("0,1.1 0.42,0 0,-0.46 -0.42,0 0,1.1");

    // The oasis sits on the crown, and a drop hangs over the cup. The oasis jumps down and runs away, and the cup is empty.
    private void WaitForTheDrop(SceneObject page)
    {
        var leaps = course.Bar(3);
        AddMountain(page, 2, "2.4,0.8 6,-1 10.6,-5 17,-12");
        Place(page, 0, -2, 8).Ticks(leaps, Quick, 1, new(0, 0, 9), Ease.OutCubic).Take(king.Front(1.22f));
        AddTongue(page, 9, "0,-1.5,0.8 0.04,-2.1,1 0,-2.8,1.1");
        var waits = page.Shown(0, leaps);
        Offer(waits, 8, "2.6,-9,0.1 4.4,-6,2.4 5.2,-3,2 4.9,-1.4,1.4 4,0,0.6", 0.68f);
        Place(waits, 1.9f, 4, 7).Take(palm.Oasis(0.18f, 0.5f));
        Place(waits, 3.7f, 3.6f, 28).Floats(0, 3.5f * course.Beat, 4, new(0, -0.5f, 0)).Draw(0, paints.Lake, Drop);
        var flees = page.Shown(leaps);
        Offer(flees, 8, "-2.6,-9,0.1 -4.6,-6,2.4 -5.4,-2,2 -5.1,3,1.5 -3.7,6.9,0.6", 0.66f, 172);
        Place(flees, 3.8f, -2, 16).Steps(new(16, 0, 0), course.Bar(4.4)).Take(palm.Oasis(0.25f));
    }

    // The beard lifts the cup to the oasis on a cliff. The oasis jumps into the cup, and the beard bends under its weight.
    private void LiftTheCup(SceneObject page)
    {
        var jumps = course.Bar(7);
        AddSand(page, -1.6f);
        page.Draw(2, paints.Dune, "2.2,3.6 20,3.6 20,-1.8 2.8,-1.8");
        AddCoat(page, "-5.2,3 -8,0.6 -12,-4 -18,-12", "-1.8,2.6 -1.6,-1 -2.4,-5 -2.6,-12");
        Place(page, -3.4f, 2.8f, 12).Rises(jumps, new(0, -0.6f, 0), Quick).Take(king.Profile(0.52f, hasTongue: false));
        AddTongue(page, 16, "-2.3,3.9,0.8 -1.9,2.4,0.9 -2,0.2,0.9 -1.4,-1.8,0.9 0,-2.6,0.8 1.2,-2.8,0.2");
        var lifts = page.Shown(0, jumps);
        Offer(lifts, 8, "-3.6,-4,0.1 -2.4,-1.6,2.6 -0.4,-0.6,2.2 0.7,0.6,1.5 0.9,1.9,0.7", 0.7f);
        Place(lifts, 3.2f, 3.6f, 26).Take(palm.Oasis(0.17f, 0.6f));
        var bends = page.Shown(jumps);
        Offer(bends, 8, "-4,-2,0.1 -2.6,0.8,2.6 -0.2,2.4,2.2 2,1.6,1.6 2.9,-0.6,0.8", 1);
        Place(bends, 2.9f, 2.6f, 22).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 5)).Take(palm.Oasis(0.22f, 0.1f));
    }

    // The king is about to drink the oasis. It gets legs, and runs away with the cup.
    private void DrinkTheOasis(SceneObject page)
    {
        page = page.Sized(-1);
        var flees = course.Bar(12);
        AddSand(page, -2);
        var drinks = page.Shown(0, flees);
        AddCoat(drinks, "-6,2 -9,0 -13,-5 -18,-12", "-0.8,0.2 -0.4,-3 -1.2,-7 -1.6,-12");
        Place(drinks, -3.7f, 0.6f, 12).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 3)).Take(king.Profile(0.82f, hasTongue: false));
        Offer(drinks, 14, "-4,-4,0.1 -2,-2.4,2.4 0.6,-2,2 2.6,-1.7,1.3 2.5,-0.5,0.7", 0.92f, 10, paints.Lake);
        Place(drinks, 2.2f, 2.3f, 30, 2).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 5)).Take(palm.Palm(5.4f));
        var misses = page.Shown(flees);
        AddCoat(misses, "-6,1.6 -9,-1 -13,-5 -18,-12", "-1.8,0.4 -1.8,-3 -2.8,-7 -3,-12");
        Place(misses, -3.6f, 0.8f, 12, -8).Take(king.Profile(0.56f, hasTongue: false));
        AddTongue(misses, 18, "-2,2,0.9 -1.5,0.4,1 -1.6,-1,0.9 -0.8,-2.3,0.9 0.6,-2.8,0.2");
        Place(misses, 2.5f, -2.4f, 22, -8).Floats(flees, course.Beat, 14, new(0, 0.5f, 0)).Take(cup.Running(0.74f));
    }

    // The beard is a slope, and the oasis slides down on it in the cup.
    private void SlideDownTheBeard(SceneObject page)
    {
        Place(page, -3.6f, 3.6f, 12).Take(king.Profile(0.5f, hasTongue: false));
        beard.Draw(page, 6, 11, "-5,4 -7,2.4 -12,-1 -22,-6", "-1.8,4.4 -0.2,2.8 3,0.6 8,-1.2 22,-5");
        AddSand(page, -2.4f, 10);
        AddTongue(page, 18, "-2.5,4.9,0.8 -2,3.6,0.85 -1.8,1.4,0.9 -1.2,-0.8,0.9 -0.6,-2.2,0.9 0.2,-2.8,0.3");
        Place(page, 0.2f, 2.2f, 24, -24).Steps(new(0.8f, -0.6f, 0), course.Bar(14), course.Bar(15)).Steps(new(14, -5, 0), course.Bar(16.4))
            .Take(cup.Running(0.5f));
    }

    // The king catches the oasis with a lock of his beard, and it pulls him over the sand.
    private void ThrowTheLasso(SceneObject page)
    {
        var pulls = course.Bar(19);
        AddSand(page, -2);
        var holds = page.Shown(0, pulls);
        AddCoat(holds, "-6,1.6 -9,-1 -13,-5 -18,-12", "-2,0.6 -2.4,-3 -3.2,-7 -3.6,-12");
        Place(holds, -3.6f, 0.8f, 12, 8).Take(king.Profile(0.56f, hasTongue: false));
        AddTongue(holds, 26, "-2.4,2.4,0.85 -1.8,0.9,0.9 -1.7,-1,0.9 -1,-2.2,0.9 0.2,-2.8,0.3");
        beard.Lock(holds, 8, 4, "-5,-1,0.4 -3,0.6,2.2 -0.6,1.6,1.5 1.4,1.2,1.1 2.8,1,1");
        Place(holds, 2.2f, -2.2f, 14, -14).Sways(course.Bar(17), course.Beat, -1, new(0, 0, 4)).Take(cup.Running(0.66f));
        beard.Lock(holds, 36, 3, "1.6,1,0.3 2.3,0.6,0.9 3.2,0.7,0.9 3.8,1.3,0.2");
        var skis = page.Shown(pulls);
        beard.Draw(skis, 4, 8, "-1.6,5.2 -4.4,5 -8,6.8 -13,5.4 -20,7.2", "-0.4,-0.6 -3.4,-1 -7,0.6 -12,-1.4 -20,0.4");
        beard.Lock(skis, 10, 4, "-3.6,2.6,0.6 -1.8,3.2,1.9 0.2,2.6,1.3 1.8,1.8,1 2.9,1.4,0.9 3.6,1,0.3");
        Place(skis, -1.2f, -2, 14, 14).Take(king.Walking(0.36f, course.Beat, 4));
        AddTongue(skis, 26, "-1.8,5.5,0.75 -1.3,4,0.85 -1,1.4,0.9 -0.9,-1,0.9 -0.2,-2.4,0.8 1,-2.8,0.2");
        Place(skis, 2.9f, -2, 8, -12).Floats(pulls, course.Beat, 14, new(0, 0.5f, 0)).Take(cup.Running(0.66f));
    }
}
