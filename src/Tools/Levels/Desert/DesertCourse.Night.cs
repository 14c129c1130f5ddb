using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the next noon. The king gets as near to the water as he can.
internal sealed partial class DesertCourse
{
    // The king sleeps, and a drop hangs over his mouth. He turns over, and the drop falls on his neck.
    private void SleepInTheDesert(SceneObject page)
    {
        var turns = course.Bar(22 + Fifth);
        AddSand(page, -1.8f);
        beard.Draw(page, 4, 5, "2.6,0.8 4,2.8 7,3.2 11,1.8 15,3 21,1", "2.6,-1.4 5,-3 8,-3.4 11,-4 15,-4 21,-5");
        Place(page.Shown(0, turns), 3, -0.6f, 10, 90).Take(king.Profile(0.78f, Mood.Asleep));
        Place(page.Shown(turns), 3, 1.1f, 10, 90).Sized(-1).Take(king.Profile(0.78f, Mood.Asleep));
        Place(page, 0.1f, 3.3f, 14).Take(palm.Oasis(0.15f, 1.5f));
        AddDrop(Place(page.Shown(0, turns), 1.85f, 2.6f, 16), 1.2f);
        AddSplash(page.Shown(turns), 3.7f, 3);
    }

    private void AddSplash(SceneObject page, float x, float y)
    {
        var splash = Place(page, x, y, 20);
        splash.Draw(0, paints.Lake, Outlines.Oval(0, 0, 2.4f, 0.6f));
        foreach (var (aside, height, turn) in new[] { (-1, 0.9f, 35), (0.1f, 1.4f, 0), (1.2f, 0.9f, -35) })
            splash.DrawAt(0, paints.Lake, drop, new(aside, height), 0.7f, turn);
    }

    // The king leaps at the oasis with an open mouth. It steps aside.
    private void LeapAtTheOasis(SceneObject page)
    {
        AddSand(page, -1.8f);
        beard.Lock(page, 4, 5, "-2.4,4,2.4 -4.4,5.6,4.4 -7,7,5.4 -12,6.8,6 -21,9,7");
        Place(page, -3, 4, 12, -42).Rises(course.Bar(25), new(-4, 4, 0), Quick, Ease.OutCubic).Take(king.Profile(0.7f));
        Place(page, 2.5f, -2.6f, 16).Steps(new(0.6f, 0, 0), course.Bar(26)).Take(palm.Oasis(0.18f));
    }

    // The king's mouth is full of sand. The oasis looks over his beard.
    private void BiteTheSand(SceneObject page)
    {
        AddMountain(page, 2, "3.2,4 5.4,2 11,0.4 20,-1");
        Place(page, 4.2f, 1.6f).Floats(0, course.Beat, -1, new(0, 0.4f, 0)).Take(palm.Oasis(0.17f));
        face.DrawFull(Place(page, -0.6f, 0.6f, 8).Sized(0.78f));
    }

    // The oasis stands on the king's tongue, and ties a knot into it. Then it ties up his mouth.
    private void KnotTheTongue(SceneObject page)
    {
        var (knots, ties) = (course.Bar(31 + Fifth), course.Bar(33 + Fifth));
        ReachForTheWater(page.Shown(0, knots));
        var knotted = page.Shown(knots, ties);
        AddReachingKing(knotted);
        knotted.Draw(22, paints.Tongue, Stroke("-2.8,3,0.7 -1.2,2,1 0.6,1.4,1.1 2,2,1.2 2,3.6,1.2 0.8,4.2,1.2 -0.2,3.2,1.1"));
        knotted.Draw(23, paints.Groove, Stroke("-0.2,3.2,1.1 -0.3,1.6,1.6 0.1,0,1.6 0.3,-0.8,1.2"));
        AddTongue(knotted, 24, "0.8,4.2,1 -0.2,3.2,1.15 -0.3,1.6,1.2 0.1,0,1.2 0.4,-1.4,1.1 0,-3.3,1");
        Place(knotted, 4, -2.3f, 30).Take(palm.Oasis(0.13f));
        var tied = page.Shown(ties);
        AddMountain(tied, 2, "3.2,2.4 5.4,1 11,0 20,-1.4");
        face.DrawTied(Place(tied, 0, -0.6f, 8).Sized(0.6f));
        Place(tied, 0.2f, 5, 6).Floats(0, course.Beat, -1, new(0, 0.3f, 0)).Take(palm.Oasis(0.115f));
    }

    private void ReachForTheWater(SceneObject page)
    {
        AddReachingKing(page);
        AddTongue(page, 22, "-2.8,3,0.7 -1.6,3.1,1.1 0.4,2.9,1.2 2,1.5,1.2 1.6,-0.8,1.1 0,-3.3,1");
        Place(page, 0.6f, 3.4f, 20, -6).Take(palm.Oasis(0.17f, 0.5f));
    }

    private void AddReachingKing(SceneObject page)
    {
        AddSand(page, -1.8f);
        AddCoat(page, 1.2f);
        Place(page, -3.5f, 2.2f, 12).Take(king.Profile(0.52f));
    }
}
