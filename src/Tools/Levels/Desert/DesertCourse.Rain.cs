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
        AddSand(page, -1);
        AddCoat(page);
        var near = page.Shown(0, runs);
        AddLeafyKing(near, -3.2f, -1.2f, 1.02f);
        AddTongue(near, 24, "-1.7,0.4,0.9 -0.4,0.5,1.3 0.6,-0.3,1.4 0.5,-1.8,1.3 0,-3.3,1");
        Place(near, 0.6f, 2, 24).Rises(course.Bar(36), new(-0.9f, 0.5f, 0), Quick).Sized(1.35f).Draw(0, paints.Lake, drop);
        var far = page.Shown(runs);
        AddLeafyKing(far, -3.7f, 1.3f, 0.55f);
        AddTongue(far, 24, "-2.9,2.3,0.7 -2.2,2.1,0.8 -1.4,1.1,1 -1.1,-0.8,1 0,-3.3,1");
        Place(far, -0.9f, 2, 24).Sized(1.5f).Draw(0, paints.Lake, drop);
        AddDryPalm(far, 3, -1.8f, 1);
    }

    // The king stands on the dry palm, and his tear falls into the crown. The palm grows at once, and lifts him.
    private void GiveTheTear(SceneObject page)
    {
        var grows = course.Bar(43);
        AddSand(page, -1.8f);
        var dries = page.Shown(0, grows);
        AddDryPalm(dries.Sized(-1), 1.8f, -2.4f, 1.25f);
        Place(dries, 0.4f, 4.9f, 20).Take(king.Walking(0.16f, course.Beat, hasCrown: false));
        beard.Lock(dries, 16, 4, "0.5,7.6,0.4 -1,7,1.5 -4,7.6,2 -8,6.4,2.4 -14,8,2.6 -21,6.6,2.6");
        AddTongue(dries, 26, "0.7,8.3,0.3 1.4,8.2,0.45 2.8,7.2,0.6 3.7,4.4,0.75 3.2,0.6,0.9 1.4,-1.6,0.9 0,-3.3,0.9");
        Place(dries, 0, 0.8f, 18).Rains(course.Bar(41), 3.5f * course.Beat, 4, new(0, 2.4f, 0)).Sized(1.5f).Draw(0, paints.Lake, drop);
        var lifts = Place(page.Shown(grows), -1.6f, -2.2f, 10).Pops(grows, Quick);
        lifts.Take(palm.Palm(8));
        lifts.Part("Loot", new(0.1f, 0, -0.4f)).Take(king.Crown(0.66f));
        lifts.Part("King", new(1.2f, 6.6f, -0.6f)).Take(king.Walking(0.17f, course.Beat, hasCrown: false));
        beard.Lock(lifts, 11, 4, "1.2,9.4,0.4 -0.2,8.8,1.5 -3,8,2 -7,9.4,2.4 -13,8,2.6 -20,9.6,2.6");
        AddTongue(lifts, 18, "1.5,10.1,0.3 2,10,0.5 2.6,9,0.6 3,5.6,0.75 3,2,0.9 2.2,0.2,0.9 1.5,-0.9,0.9");
    }

    // The palm puts the crown on the king's head. He lays his head and his beard around it.
    private void ReturnTheCrown(SceneObject page)
    {
        var hugs = course.Bar(47);
        AddSand(page, -1.8f);
        AddCoat(page);
        var returns = page.Shown(0, hugs);
        returns.Draw(8, paints.Leaf, Stroke("4.2,-2.4,1.2 4.4,2,0.9 3.2,5.6,0.8 0.6,7.4,0.7"));
        Place(returns, 0.6f, 7.4f, 9, 50).Take(palm.Crown(1));
        Place(returns, -3, -0.2f, 12).Take(king.Profile(0.6f, hasCrown: false));
        AddTongue(returns, 24, "-2.1,0.9,0.8 -1.3,0.9,0.9 -0.5,0.3,1 -0.5,-1.4,1 0,-3.3,0.9");
        Place(returns, -3, 3.8f, 20).Rises(course.Bar(46), new(1.4f, 1.8f, 0), Quick, Ease.InQuad).Take(king.Crown(0.66f));
        var hug = page.Shown(hugs);
        hug.Draw(8, paints.Leaf, Stroke("3,-2.4,1.6 2.9,1,1.3 2.6,4,1.1 2,7,1"));
        Place(hug, 2, 7, 9).Take(palm.Crown(1.5f));
        Place(hug, -1.8f, -0.4f, 12, -6).Take(king.Profile(0.66f, isAsleep: true));
        AddTongue(hug, 24, "-0.7,0.7,0.8 0.1,0.6,0.9 0.8,-0.2,1 0.6,-1.6,1 0,-3.3,0.9");
        foreach (var coil in new[] { "-3.6,-1.6,0.6 -1.4,-1.9,1.4 1.4,-1.5,1.4 3.7,-0.9,1.3", "2.2,0.3,1.1 3.6,0.9,1.1", "2.15,1.9,0.8 3.5,2.4,0.8", "2.1,3.2,0.5 3.3,3.6,0.4" })
            beard.Lock(hug, 10, 3, coil);
    }

    // The oasis is on the king's crown, and its water runs down. At the end, the line reaches his mouth.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        AddMountain(page, 2, "2.4,2.6 6,0.9 11,0 20,-1.4");
        face.Draw(Place(page, 0, -0.9f, 8).Sized(0.66f), 0, isHappy: true);
        Place(page, 0, 5, 5).Draw(0, paints.Lake, Outlines.Oval(0, 0, 6.6f, 1.3f));
        Place(page, -0.4f, 4.8f, 6).Sways(from, 3.5f * course.Beat, -1, new(0, 0, 4)).Take(palm.Palm(4.2f));
        // Water continues the line from the end of the path to the mouth.
        course.AddClearPage(course.Song.End, course.Song.End + 60, default, distance: 12).Part("Sip", new(0.5f, -5.2f, 0))
            .Flows(course.Song.End + 0.1, 0.5f, isUpwards: true).Draw(0, paints.Foam, "-0.26,0 0.26,0 0.08,2.9 -0.3,2.9");
    }
}
