using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives his only drop to the oasis.
internal sealed partial class DesertCourse
{
    // The oasis is dry. The king weeps, and a tear falls into the cup.
    private void WeepIntoTheCup(SceneObject page)
    {
        var weeps = course.Bar(38);
        AddSand(page, -1.8f);
        var sees = page.Shown(0, weeps);
        AddMountain(sees, 4, "3.4,-0.2 8,-1.8 13,-5 18,-10");
        Place(sees, -0.8f, -1.6f, 8).Take(king.Front(1.6f, KingMood.Sad));
        AddTongue(sees, 18, "-0.8,-1,1 -0.8,-2.2,1.2 -0.6,-3.6,0.9");
        Place(sees, 4, 0.8f, 20, 8).Take(dry.Palm(6, droop: 60));
        beard.Lock(sees, 16, 4, "1,-9,0.6 3.4,-6,2.4 4.8,-3,2 5,-0.4,1.5 4,1.4,0.7");
        beard.Lock(sees, 24, 3, "3.3,0.8,0.4 3.9,1.5,0.9 4.8,1.5,0.2");
        var near = page.Shown(weeps);
        AddCoat(near, "-9,3 -12,0 -16,-5 -20,-12", "-0.4,-1 0.6,-4 -0.6,-8 -1,-12");
        Place(near, -4, 0.4f, 12, -8).Take(king.Profile(1.35f, hasTongue: false));
        Offer(near, 8, "-3,-8,0.1 -1,-7.2,1.8 1.8,-6.6,2.7 4.2,-5.4,2.4 5.2,-3,1.7 3.2,-0.8,0.8", 1.2f, drink: paints.Lake);
        Place(near, 2.6f, 4.4f, 20).Rains(weeps, 3.5f * course.Beat, 6, new(0, 1.4f, 0)).Sized(1.6f).Draw(0, paints.Lake, Drop);
    }

    // The king is about to drink his tear. He gives it to the palm.
    private void GiveTheTear(SceneObject page)
    {
        page = page.Sized(-1);
        var gives = course.Bar(42);
        AddSand(page, -2);
        AddCoat(page, "-5.6,2.4 -9,-1 -13,-5 -18,-12", "-1.4,1.4 -1,-3 -1.8,-7 -2,-12");
        Place(page, -3.2f, 1.8f, 12).Take(king.Profile(0.6f, hasTongue: false));
        Place(page, 3, -2.4f, 10).Take(dry.Palm(5, droop: 60));
        Offer(page.Shown(0, gives), 14, "-3,-6,0.1 -1.6,-3.4,2.4 0.6,-2.6,2.2 1.2,-0.6,1.5 0,0.8,0.7", 0.8f, 16, paints.Lake);
        var pours = page.Shown(gives);
        AddTongue(pours, 13, "-1.8,3.2,1 -1.3,1.6,1 -1.4,-0.6,1 -0.8,-2.3,0.9 0.6,-2.8,0.2");
        Offer(pours, 14, "-3.4,-4,0.1 -2,-1.8,2.4 0.2,-0.4,2.4 1.2,2.4,1.9 1.4,5,1.3 1,7,0.7", 0.9f, -118, paints.Lake);
        Place(pours, 3.7f, 2.9f, 30).Rains(gives, 3.5f * course.Beat, 6, new(0, 0.8f, 0)).Sized(1.6f).Draw(0, paints.Lake, Drop);
    }

    // The palm grows at once, and lifts the king. He embraces it.
    private void GrowThePalm(SceneObject page)
    {
        var hugs = course.Bar(47);
        AddSand(page, -2);
        var grows = page.Shown(0, hugs);
        var lifts = Place(grows, 0, -2.2f, 10).Pops(course.Bar(44 + Fifth), 2 * Quick);
        lifts.Part("King", new(0.4f, 4, -0.6f)).Take(king.Walking(0.24f, course.Beat));
        AddTongue(lifts, 18, "0.9,9.1,0.5 1.3,7.6,0.7 1.1,4.6,0.8 1.3,2,0.85 0.9,0,0.9 0.6,-0.8,0.4");
        var tree = lifts.Part("Palm", new(-1.8f, 0, 0));
        tree.Transform.LocalScale = new(1.7f, 1, 1);
        tree.Take(palm.Palm(7.2f));
        var embraced = page.Shown(hugs);
        AddCoat(embraced, "-5.6,0.4 -9,-2 -13,-6 -18,-12", "-1.4,-0.2 -1.2,-4 -2,-8 -2.4,-12");
        Place(embraced, -2.6f, 0, 12).Take(king.Profile(0.5f, hasTongue: false, isAsleep: true));
        Place(embraced, 2.8f, -2.4f, 16, 14).Sized(-1).Take(palm.Palm(11, droop: 20));
        beard.Lock(embraced, 20, 5, "-4,-4,0.6 -2.4,-1.4,2.4 -0.2,-0.4,2.2 1.8,0,1.8 3.2,0.8,1.2 2.4,1.6,0.3");
    }

    // The oasis sits on the crown again, and its water runs down. At the end, the beard is full of water, and the line reaches the mouth.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        page = Place(page, 0.3f, 0);
        AddMountain(page, 4, "2.4,0.8 6,-1 10.6,-5 17,-12");
        Place(page, 0, -2, 14).Take(king.Front(1.22f, KingMood.Happy));
        AddTongue(page, 18, "0,-1.5,0.8 0.08,-2.4,1 0.28,-4.2,0.9");
        Offer(page, 16, "2,-9,0.1 3.6,-6,2.4 4.6,-3.4,1.9 4.4,-1.6,1.3 3.5,-0.8,0.6", 0.64f, drink: paints.Lake);
        var pours = Place(page, 0, 4.4f, 8).Flows(from + course.Beat, Quick, isUpwards: true, Ease.OutCubic);
        foreach (var side in Pages.Sides)
            water.Draw(pours.Sized(side), 0, 9, "0,0 0.6,-2 1.4,-4 2.4,-6.2", "4.3,0 4.7,-2 5.6,-4.2 8,-6.2", 0.1f);
        var oasis = Place(page, 0, 4.3f, 12);
        oasis.Draw(0, paints.Lake, Outlines.Oval(0, 0, 9.2f, 1.8f));
        oasis.Part("Palm", new(-0.5f, 0.2f, -0.1f)).Sways(from, 3.5f * course.Beat, -1, new(0, 0, 4)).Take(palm.Palm(4.2f));
        // Water continues the line from the end of the path to the mouth.
        course.AddClearPage(course.Song.End, course.Song.End + 60, default, distance: 12).Part("Sip", new(0.5f, -5.2f, 0))
            .Flows(course.Song.End + 0.1, 0.5f, isUpwards: true).Draw(0, paints.Foam, "-0.26,0 0.26,0 0.02,3.7 -0.34,3.7");
    }
}
