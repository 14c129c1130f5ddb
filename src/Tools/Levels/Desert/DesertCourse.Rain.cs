using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives his only drop to the oasis.
internal sealed partial class DesertCourse
{
    private static readonly string giantLeg = DesertKing.Curves("-0.7,0 -0.2,-2.4 0.9,-4.6 0.7,-7 0.2,-9.8 | 0.2,-10.8 | 2.6,-10.8 | 2.4,-10 1.3,-9.6 | "
        + "1.8,-7 2.1,-4.6 1.2,-2.2 0.8,0");

    // The oasis is dry. The king weeps, and a tear falls into the cup.
    private void WeepIntoTheCup(SceneObject page)
    {
        var weeps = course.Bar(38);
        AddSand(page, -1.8f);
        var sees = page.Shown(0, weeps);
        AddCoat(sees, "-6.6,3 -10,0 -14,-5 -18,-12", "-1,0.4 -0.6,-3 -1.6,-7 -2,-12");
        Place(sees, -2.8f, 1, 12, -12).Take(king.Profile(0.74f, isThirsty: false));
        AddTongue(sees, 16, "-0.8,2.3,1.2 -0.5,0.6,1.2 -0.9,-1,1.1 -0.4,-2.4,0.9 0.6,-2.7,0.8 1.6,-2.8,0.2");
        Place(sees, 2.6f, -2.2f, 12).Take(dry.Palm(6, droop: 60));
        var near = page.Shown(weeps);
        AddCoat(near, "-9,3 -12,0 -16,-5 -20,-12", "-0.4,-1 0.6,-4 -0.6,-8 -1,-12");
        Place(near, -4, 0.4f, 12, -8).Take(king.Profile(1.35f, isThirsty: false));
        Offer(near, 8, "-0.6,-9,0.6 1.6,-6.4,2.8 4,-5.6,2.4 5.2,-3,1.7 3.2,-0.8,0.8", 1.2f, drink: paints.Lake);
        Place(near, 2.6f, 4.4f, 20).Rains(weeps, 3.5f * course.Beat, 6, new(0, 1.4f, 0)).Sized(1.6f).Draw(0, paints.Lake, drop);
    }

    // The king is about to drink his tear. He gives it to the palm.
    private void GiveTheTear(SceneObject page)
    {
        var gives = course.Bar(42);
        AddSand(page, -2);
        AddCoat(page, "-5.6,2.4 -9,-1 -13,-5 -18,-12", "-1.4,1.4 -1,-3 -1.8,-7 -2,-12");
        Place(page, -3.2f, 1.8f, 12).Take(king.Profile(0.6f));
        Place(page, 2.6f, -2.4f, 10).Take(dry.Palm(5, droop: 60));
        Offer(page.Shown(0, gives), 14, "-3,-6,0.6 -1.6,-3.4,2.4 0.6,-2.6,2.2 1.2,-0.6,1.5 0,0.8,0.7", 0.8f, 16, paints.Lake);
        var pours = page.Shown(gives);
        Offer(pours, 14, "-3.4,-4,0.6 -2,-1.6,2.6 -0.2,0.4,2.4 0,4,1.9 0.6,7.4,1.4 2.2,8.2,0.7", 0.85f, -172, paints.Lake);
        Place(pours, 2.4f, 2.9f, 20).Rains(gives, 3.5f * course.Beat, 6, new(0, 1.4f, 0)).Sized(1.6f).Draw(0, paints.Lake, drop);
    }

    // The palm grows at once, and embraces the king.
    private void GrowThePalm(SceneObject page)
    {
        var hugs = course.Bar(47);
        AddSand(page, -2);
        AddCoat(page, "-5.6,0.4 -9,-2 -13,-6 -18,-12", "-1.4,-0.2 -1.2,-4 -2,-8 -2.4,-12");
        var grows = page.Shown(0, hugs);
        grows.Draw(4, paints.Lake, Outlines.Oval(2.4f, -2.2f, 9, 1.6f));
        Place(grows, -3, -0.2f, 12, 12).Take(king.Profile(0.5f));
        Place(grows, 0.4f, -2.2f, 10).Pops(course.Bar(44 + Fifth), 2 * Quick).Take(palm.Palm(10.4f));
        var embraced = page.Shown(hugs);
        embraced.Draw(4, paints.Lake, Outlines.Oval(2.4f, -2.2f, 14, 1.8f));
        Place(embraced, -2.6f, 0, 12).Take(king.Profile(0.5f, isThirsty: false, isAsleep: true));
        Place(embraced, 2.8f, -2.4f, 16, 14).Sized(-1).Take(palm.Palm(11, droop: 20));
        beard.Lock(embraced, 20, 5, "-4,-4,0.6 -2.4,-1.4,2.4 -0.2,-0.4,2.2 1.8,0,1.8 3.2,0.8,1.2 2.4,1.6,0.3");
    }

    // The oasis stands over the king and gives him a shower. At the end, his beard is full of water.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        AddMountain(page, 10, "2,-0.8 6,-2.4 11,-6 17,-12");
        Place(page, -1.4f, -1.4f, 14).Take(king.Profile(0.62f, isThirsty: false));
        AddTongue(page, 20, "0,0,1 0.5,-0.9,1.1 1,-1.8,1.1 1.1,-3.2,1.1");
        Offer(page.Shown(0, course.Song.End), 14, "0,-8,0.6 2,-5,2.4 3.6,-2.4,1.8 2.9,0.4,0.7", 0.8f);
        Offer(page.Shown(course.Song.End), 14, "0,-8,0.6 2,-5,2.4 3.6,-2.4,1.8 2.9,0.4,0.7", 0.8f, drink: paints.Lake);
        AddGiant(page, 5.2f, from);
        const int streams = 14;
        for (var i = 0; i < streams; i++)
            Place(page, 0.5f * (i - (streams - 1) / 2f), -2.4f, 3).Rains(from + 0.07 * (i * 5 % streams), 0.5f, 80, new(0, 7, 0))
                .Draw(0, paints.Foam, "-0.15,0 0.15,0 0.15,2.4 -0.15,2.4");
    }

    // Adds a giant oasis, which stands over the path.
    private void AddGiant(SceneObject page, float hip, double from)
    {
        var giant = Place(page, 0, hip, 12).Floats(from, course.Beat, 20, new(0, 0.3f, 0));
        foreach (var side in Pages.Sides) giant.Part("Leg", new(3.6f * side, 0, 0)).Sized(side).Draw(0, paints.Leaf, giantLeg);
        giant.Draw(1, paints.Lake, DesertKing.Both("0,-0.6 | 0.5,-0.7 0.8,-1.3 1.1,-0.7 2.2,-0.6 2.6,-1.1 3,-0.5 4.8,-0.3 6,0.4 5,0.9 2,1.05 0,1.1"));
        giant.Part("Palm", new(-0.9f, 0.5f, -0.1f)).Take(palm.Palm(3.5f));
    }
}
