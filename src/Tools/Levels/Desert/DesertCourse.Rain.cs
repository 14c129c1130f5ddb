using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives his only drop to the oasis, and gets his crown and all the water.
internal sealed partial class DesertCourse
{
    // The king weeps. His tear runs to the tip of his nose, and hangs over the dry palm.
    private void WeepForThePalm(SceneObject page)
    {
        var runs = course.Bar(38);
        AddSand(page, -1.8f);
        AddCoat(page, "-6,2.4 -10,1.4 -15,0.4 -20,-2", "-1.8,-0.6 -3,-4 -6,-8 -12,-12");
        AddLeafyKing(page, -3, -0.8f, 0.86f);
        AddTongue(page, 24, "-1.8,0.7,1 -0.7,0.7,1.2 0.3,0,1.2 0.3,-1.4,1.1 0,-2.9,1");
        Place(page.Shown(0, runs), -0.9f, 1.2f, 24).Sized(1.5f).Draw(0, paints.Lake, drop);
        Place(page.Shown(runs), 1.3f, 0.4f, 24).Sized(1.9f).Draw(0, paints.Lake, drop);
        AddDryPalm(page, 3.6f, -2.4f, 0.7f);
    }

    // The tear falls into the crown. The palm grows at once, and lifts the king.
    private void GiveTheTear(SceneObject page)
    {
        var grows = course.Bar(43);
        AddSand(page, -1.8f);
        var dries = page.Shown(0, grows).Sized(-1);
        AddCoat(dries, "-5.6,3.6 -9,2 -14,1 -20,-2", "-3.2,2.2 -3.4,-2 -6,-6 -11,-12");
        AddLeafyKing(dries, -4, 2.4f, 0.42f);
        AddTongue(dries, 24, "-3.4,3.1,0.6 -2.6,2.9,0.8 -2,1.6,0.9 -1.4,-1,0.9 0,-2.9,0.9");
        AddDryPalm(dries, 2.4f, -2.4f, 1.2f);
        Place(dries, 2.4f, 6, 24).Rains(course.Bar(41), 3.5f * course.Beat, 4, new(0, 3, 0)).Sized(1.6f).Draw(0, paints.Lake, drop);
        var lifts = Place(page.Shown(grows), -1.6f, -2.2f, 10).Pops(grows, Quick);
        lifts.Take(palm.Palm(8));
        lifts.Part("Loot", new(0.1f, 0, -0.4f)).Take(king.Crown(0.66f));
        lifts.Part("King", new(1.2f, 6.6f, -0.6f)).Take(king.Walking(0.17f, course.Beat, hasCrown: false));
        AddTongue(lifts, 18, "1.5,10.1,0.3 2,10,0.5 2.6,9,0.6 3,5.6,0.75 3,2,0.9 2.2,0.2,0.9 1.5,-0.6,0.9");
    }

    // The palm holds the crown over the king's head, and puts it on.
    private void ReturnTheCrown(SceneObject page)
    {
        var lands = course.Bar(47);
        AddSand(page, -1.8f);
        AddCoat(page, "-5.6,2.4 -9,0.4 -14,-0.4 -20,-2.6", "-2.6,0.8 -3.2,-2.4 -5.6,-6 -10,-12");
        page.Draw(8, paints.Leaf, Stroke("4.2,-2.4,1.2 4.4,2,0.9 3.2,5.6,0.8 0.6,7.4,0.7"));
        Place(page, 0.6f, 7.4f, 9, 50).Take(palm.Crown(1));
        Place(page, -3, -0.2f, 12).Take(king.Profile(0.6f, hasCrown: false));
        AddTongue(page, 24, "-2.1,0.9,0.8 -1.3,0.9,0.9 -0.5,0.3,1 -0.5,-1.4,1 0,-2.9,0.9");
        Place(page, -3, 3.8f, 20).Rises(lands, new(1.4f, 1.8f, 0), Quick, Ease.InQuad).Take(king.Crown(0.66f));
    }

    // The oasis is on the king's crown, and its water runs down. At the end, the line reaches his mouth.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        AddMountain(page, 2, "2.4,2.6 6,0.9 11,0 20,-1.4");
        face.Draw(Place(page, 0, -0.9f, 8).Sized(0.66f), 0, isHappy: true);
        Place(page, 0, 5, 5).Draw(0, paints.Lake, Outlines.Oval(0, 0, 6.6f, 1.3f));
        Place(page, -0.4f, 4.8f, 6).Sways(from, 3.5f * course.Beat, -1, new(0, 0, 4)).Take(palm.Palm(4.7f));
        // Water continues the line from the end of the path to the mouth.
        course.AddClearPage(course.Song.End, course.Song.End + 60, default, distance: 12).Part("Sip", new(0.5f, -5.2f, 0))
            .Flows(course.Song.End + 0.1, 0.5f, isUpwards: true).Draw(0, paints.Foam, "-0.26,0 0.26,0 0.08,2.9 -0.3,2.9");
    }
}
