using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the first day. The oasis runs away from the king's cup.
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
        Place(waits, 1.9f, 3.6f, 7).Take(palm.Oasis(0.18f, 0.5f));
        Place(waits, 3.8f, 3.7f, 28).Floats(0, 3.5f * course.Beat, 4, new(0, -0.5f, 0)).Draw(0, paints.Lake, Drop);
        var flees = page.Shown(leaps);
        Offer(flees, 8, "-2.6,-9,0.1 -4.6,-6,2.4 -5.4,-2,2 -5,3,1.5 -3.6,7.6,0.6", 0.72f, 168);
        Place(flees, 3.5f, -1.9f, 16).Steps(new(16, 0, 0), course.Bar(4.4)).Take(palm.Oasis(0.29f));
    }

    // The beard lifts the cup to the oasis on a cliff. The oasis jumps into the cup, and the beard bends under its weight.
    private void LiftTheCup(SceneObject page)
    {
        var jumps = course.Bar(7);
        AddSand(page, -1.6f);
        page.Draw(2, paints.Dune, "2.4,3.6 20,3.6 20,-1.8 3,-1.8");
        AddCoat(page, "-5.2,3 -8,0.6 -12,-4 -18,-12", "-1.8,2.6 -1.6,-1 -2.4,-5 -2.6,-12");
        Place(page, -3.4f, 2.8f, 12).Rises(jumps, new(0, -0.6f, 0), Quick).Take(king.Profile(0.52f, hasTongue: false));
        AddTongue(page, 16, "-2.3,3.9,0.8 -1.9,2.4,0.9 -2,0.2,0.9 -1.4,-1.8,0.9 0,-2.6,0.8 1.2,-2.8,0.2");
        var lifts = page.Shown(0, jumps);
        Offer(lifts, 8, "-3.6,-4,0.1 -2.4,-1.6,2.6 -0.2,-0.6,2.2 1,0.8,1.5 1.3,2.2,0.7", 0.7f);
        Place(lifts, 3.4f, 3.6f, 26).Take(palm.Oasis(0.17f, 0.6f));
        var bends = page.Shown(jumps);
        Offer(bends, 8, "-4,-2,0.1 -2.6,0.8,2.6 -0.2,2.4,2.2 2,1.6,1.6 2.9,-0.6,0.8", 1);
        Place(bends, 2.9f, 2.6f, 22).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 5)).Take(palm.Oasis(0.22f, 0.1f));
    }

    // The oasis wears a false beard, and the king offers it his cup. He gets the beard.
    private void AskThePalm(SceneObject page)
    {
        page = page.Sized(-1);
        var throws = course.Bar(12);
        AddSand(page, -2);
        AddCoat(page, "-5.6,2 -9,-1 -13,-5 -18,-12", "-0.6,0.6 -0.4,-3 -1.6,-7 -2,-12");
        Place(page, -3, 1, 12).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 3)).Take(king.Profile(0.68f, hasTongue: false));
        AddTongue(page, 18, "-1.4,2.5,1.1 -0.9,0.8,1.1 -1.1,-1,1 -0.6,-2.3,0.9 0.4,-2.7,0.8 1.4,-2.8,0.2");
        var asks = page.Shown(0, throws);
        var disguised = Place(asks, 2.8f, -2.6f, 10).Sways(0, 3.5f * course.Beat, -1, new(0, 0, -4));
        disguised.Take(palm.Oasis(0.29f));
        beard.Draw(disguised, 6, 6, "-0.8,6.4 -1.6,5 -1.6,1", "1.4,6.4 2.3,5 2.3,1", 0.24f);
        var gets = page.Shown(throws);
        Offer(gets, 8, "-3,-6,0.1 -1.6,-3.4,2.6 1,-3,2.4 3,-1.6,1.6 2.4,0.6,0.7", 1);
        beard.Draw(gets, 20, 6, "1.4,6 0.2,4.8 0.2,1", "3.4,6 4.5,4.8 4.6,1", 0.24f);
        Place(gets, 3, 4.6f, 10, -10).Rises(throws, new(0, -4, 0), Quick, Ease.OutCubic).Take(palm.Oasis(0.135f));
    }

    // The beard falls from a cliff. The oasis slides down on it, and leaps over the cup.
    private void SlideDownTheBeard(SceneObject page)
    {
        page.Draw(1, paints.Dune, "-20,5.6 0.4,5.6 1,-12 -20,-12");
        Place(page, -2.6f, 6.4f, 12).Take(king.Profile(0.25f, hasTongue: false));
        beard.Draw(page, 6, 9, "-3.6,5.4 -2.6,4.4 -2.4,1 -4,-2.6 -8,-7 -13,-12", "-1.8,6.6 0.6,6.2 1.8,3 3,0 7,-4 15,-12");
        AddTongue(page, 16, "-2.1,7,0.45 -1.5,6.4,0.55 -0.8,4.6,0.65 -0.6,2,0.75 -0.8,-0.6,0.85 -0.4,-2,0.9 0,-2.7,0.3");
        Offer(page, 10, "4,-10,0.1 5.6,-7,2.2 5.8,-4.6,2 5,-2.6,1.4 4,-1.2,0.6", 0.66f);
        Place(page, 0.7f, 5, 20, -30).Steps(new(0.9f, -2.3f, 0), course.Bar(14)).Steps(new(2.4f, 0.6f, 0), course.Bar(15)).Steps(new(16, -1, 0), course.Bar(16))
            .Take(palm.Oasis(0.18f, 0.5f));
    }

    // The king catches the oasis with a lasso, and it pulls him over the sand.
    private void ThrowTheLasso(SceneObject page)
    {
        var pulls = course.Bar(19);
        var throws = page.Shown(0, pulls);
        AddSand(throws, 2.2f);
        beard.Lock(throws, 4, 5, "-4.6,3.6,0.1 -3.8,1.6,1.3 -1,0.8,1.2 2.4,0.4,1.2 4.8,-2,1.4 4.8,-6,1.7 2,-8.8,1.9 -1,-9,1.8 -2.6,-8.4,0.2");
        beard.Lock(throws, 6, 5, "1,-9.1,0.1 -1.4,-8.9,1.7 -4,-7.4,1.8 -5,-4,1.5 -4.2,-1,1.3 -2.4,0.7,1.1 -0.4,0.8,0.2");
        Place(throws, -3.7f, 2.4f, 14).Take(king.Walking(0.24f, course.Beat));
        AddTongue(throws, 26, "-3.1,7.1,0.55 -2.9,5.6,0.7 -3,3.2,0.75 -2.6,0.6,0.85 -1.8,-1.4,0.9 -0.6,-2.6,0.8 0.8,-2.8,0.2");
        Place(throws, 2, -2, 16).Floats(course.Bar(17), course.Beat, 14, new(0, 0.6f, 0)).Take(palm.Oasis(0.27f));
        var skis = page.Shown(pulls);
        AddSand(skis, -2);
        beard.Draw(skis, 4, 8, "-1.8,4.6 -4.4,4.4 -8,6.4 -13,5 -20,7", "-0.4,-0.6 -3.4,-1 -7,0.6 -12,-1.4 -20,0.4");
        beard.Lock(skis, 10, 4, "-3.8,2.4,0.6 -2,3,1.7 0.2,2.4,1.2 2,2.6,1 3.4,3.4,0.9 3.1,4.2,0.3");
        Place(skis, -0.6f, -2, 14, 24).Take(king.Walking(0.3f, course.Beat, 4));
        AddTongue(skis, 26, "-2,4.1,0.65 -1.5,2.8,0.8 -1,0.6,0.85 -0.9,-1.4,0.9 -0.2,-2.5,0.8 1,-2.8,0.2");
        Place(skis, 3.1f, -2, 8, -8).Floats(pulls, course.Beat, 14, new(0, 0.5f, 0)).Take(palm.Oasis(0.27f));
    }
}
