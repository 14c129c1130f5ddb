using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives the only water back to the palm.
internal sealed partial class DesertCourse
{
    // The king holds the full cup and the dry palm. He is about to drink, and sees both of them in the water.
    private void SeeTheDryPalm(SceneObject page)
    {
        var (drinks, looks) = (course.Bar(37), course.Bar(39));
        var weighs = page.Shown(0, drinks);
        AddMountain(weighs, 2, "2.6,0.4 6,-1.4 10.6,-5 17,-12");
        Place(weighs, 0, -2, 8).Take(king.Front(1.3f, KingMood.Sad));
        AddTongue(weighs, 18, "0,-1.5,0.9 0.04,-2.2,1 0,-3.4,0.9");
        Offer(weighs, 16, "-2.4,-9,0.1 -3.8,-6,2.4 -4.6,-3,2 -4.6,-0.6,1.4 -3.8,1.4,0.6", 0.64f, drink: paints.Lake);
        Place(weighs, 3.8f, 1, 20, 12).Take(dry.Palm(5.6f, droop: 60));
        beard.Lock(weighs, 16, 4, "2.4,-9,0.6 3.8,-6,2.4 4.8,-3,2 5,-0.4,1.5 4,1.4,0.7");
        beard.Lock(weighs, 28, 3, "3.2,1,0.4 3.8,1.7,0.9 4.7,1.7,0.2");
        var near = page.Shown(drinks, looks);
        AddSand(near, -2.4f);
        AddCoat(near, "-9,3 -12,0 -16,-5 -20,-12", "-0.4,-1 0.2,-4 -1,-8 -1.4,-12");
        Place(near, -4, 0.4f, 12, -8).Take(king.Profile(1.35f, hasTongue: false));
        Offer(near, 8, "-3,-8,0.1 -1,-7.2,1.8 1.8,-6.6,2.7 4.2,-5.4,2.4 5.2,-3,1.7 3.2,-0.8,0.8", 1.2f, 12, paints.Lake);
        LookIntoTheCup(page.Shown(looks));
    }

    // The cup from above. The king and the dry palm are reflected in the water.
    private void LookIntoTheCup(SceneObject page)
    {
        foreach (var side in Pages.Sides)
            beard.Lock(page.Sized(side), 9, 6, "22,-8,8 15,-5,6 9,-2.6,4 5,-1.4,2.6 1.6,-1,1.8 -0.6,-1.4,0.4");
        page.Draw(5, paints.Gold, DesertKing.Both("0,5 | 5.2,5 4.9,2.6 3.2,0.4 0.9,-0.6 | 0.9,-2.8 | 0,-2.8"));
        page.Draw(6, paints.Gold, Outlines.Oval(0, 5.3f, 10.5f, 7.8f));
        page.Draw(7, paints.Lake, Outlines.Oval(0, 5.3f, 9.3f, 6.6f));
        Place(page, -1, 3.6f, 14).Take(king.Front(0.8f, KingMood.Sad));
        Place(page, 1.8f, 3.2f, 10).Take(dry.Palm(4, droop: 50));
    }

    // The king holds the cup out to the palm, and gives it all the water.
    private void GiveTheWater(SceneObject page)
    {
        page = page.Sized(-1);
        var gives = course.Bar(42);
        AddSand(page, -2);
        AddCoat(page, "-5.6,2.4 -9,-1 -13,-5 -18,-12", "-1.4,1.4 -1,-3 -1.8,-7 -2,-12");
        Place(page, -3.6f, 1.4f, 12).Take(king.Profile(0.6f, hasTongue: false));
        Place(page, 4.3f, -2.4f, 10).Sized(-1).Take(dry.Palm(5.4f, droop: 60));
        Offer(page.Shown(0, gives), 14, "-4,-4,0.1 -2.2,-2.2,2.4 -0.2,-1.7,2 0.9,-0.4,1.4 0.2,0.9,0.7", 0.74f, 10, paints.Lake);
        var pours = page.Shown(gives);
        AddTongue(pours, 13, "-1.8,3.2,1 -1.3,1.6,1 -1.4,-0.6,1 -0.8,-2.3,0.9 0.6,-2.8,0.2");
        Offer(pours, 14, "-3.4,-4,0.1 -2,-1.8,2.4 0,-0.4,2.4 0.7,2.4,1.9 0.6,5,1.2 1.1,7.1,0.5", 0.84f, -112, paints.Lake);
        pours.Draw(6, paints.Lake, DesertKing.Curves("2.9,5 3.3,4 3.4,2 3.2,-2 | 4.7,-2 4.5,3 4.3,5 3.6,6"));
        pours.Draw(6, paints.Lake, Outlines.Oval(4, -2.2f, 4.4f, 1));
    }

    // The palm grows at once, higher than the king. He embraces it.
    private void GrowThePalm(SceneObject page)
    {
        var hugs = course.Bar(47);
        AddSand(page, -2, 26);
        foreach (var (x, height) in new[] { (-16.5f, 9.5f), (-10.5f, 7), (8.6f, 8), (14, 10) }) Place(page, x, -2.4f, 1).Take(palm.Palm(height));
        var grows = page.Shown(0, hugs);
        AddCoat(grows, "-5.6,0.4 -7,-1 -8,-3 -9,-12", "-1.8,-0.4 -1.6,-2 -2,-7 -2.4,-12");
        Place(grows, -3, -0.6f, 12, 14).Take(king.Profile(0.54f, hasTongue: false));
        AddTongue(grows, 30, "-2,0.9,0.85 -1.2,0,0.9 -0.9,-1.2,0.9 -0.4,-2.3,0.9 0.5,-2.8,0.3");
        Place(grows, 0.8f, -2.4f, 8).Pops(course.Bar(44 + Fifth), 2 * Quick).Take(palm.Palm(10.4f));
        var embraced = page.Shown(hugs).Sized(-1);
        AddCoat(embraced, "-6,1 -7,-1 -8,-3 -9,-12", "-1,-0.2 -0.8,-2 -1.2,-7 -1.4,-12");
        Place(embraced, -2.6f, 0.4f, 12, -8).Take(king.Profile(0.7f, hasTongue: false, isAsleep: true));
        Place(embraced, 0.6f, -2.6f, 6).Take(palm.Palm(12.5f));
        beard.Lock(embraced, 20, 5, "-4,-4,0.6 -2.4,-1.6,2.4 -0.4,-1,2.2 1.8,-0.7,1.6 3.2,0.3,1.1 2.7,1.5,0.3");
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
