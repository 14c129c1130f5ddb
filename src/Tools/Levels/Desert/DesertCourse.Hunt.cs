using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the day. The oasis is always near the king's tongue, and runs away.
internal sealed partial class DesertCourse
{
    private static readonly string drop = DesertKing.Curves("0,1.1 0.42,0 0,-0.46 -0.42,0 0,1.1");

    // The oasis stands on the king's nose, and a drop hangs over his tongue. The oasis jumps down and runs away.
    private void WaitForTheDrop(SceneObject page)
    {
        var leaps = course.Bar(3);
        AddSand(page, -1.6f);
        AddCoat(page);
        Place(page, -2.3f, -0.7f, 12).Ticks(leaps, Quick, 1, new(0, 0, -7), Ease.OutCubic).Take(king.Profile(0.78f));
        AddTongue(page, 22, "-1.4,0.8,0.9 -0.5,0.9,1.2 0.5,0.3,1.3 0.7,-1.1,1.2 0.2,-3.3,1");
        var waits = page.Shown(0, leaps);
        Place(waits, 1.2f, 2.4f, 28).Sized(-1).Take(palm.Oasis(0.17f, 0.8f));
        Place(waits, 2.4f, 1.8f, 28).Floats(0, 3.5f * course.Beat, 4, new(0, -0.6f, 0)).Sized(1.4f).Draw(0, paints.Lake, drop);
        Place(page.Shown(leaps), 3.2f, -1.8f, 16).Take(palm.Oasis(0.26f));
    }

    // The oasis walks over the king's moustache, and his eyes follow it.
    private void PassTheEyes(SceneObject page)
    {
        var turns = course.Bar(6 + Fifth);
        AddMountain(page, 2, "3.2,4.4 5.4,2.2 11,0.6 20,-1");
        face.Draw(Place(page.Shown(0, turns), 0, -0.2f, 8).Sized(0.88f), -1);
        face.Draw(Place(page.Shown(turns), 0, -0.2f, 8).Sized(0.88f), 1);
        Place(page, -3, 0.7f, 20).Steps(new(0.6f, 0.3f, 0), course.Bar(5 + Fifth)).Steps(new(4.4f, 0, 0), turns).Steps(new(0.8f, -0.3f, 0), course.Bar(8))
            .Take(palm.Oasis(0.17f));
    }

    // The oasis stands on the king's tongue. It ties a knot into it and runs away.
    private void KnotTheTongue(SceneObject page)
    {
        var ties = course.Bar(11 + Fifth);
        AddSand(page, -1.8f);
        AddCoat(page, 1.2f);
        Place(page, -3.5f, 2.2f, 12).Take(king.Profile(0.52f));
        var stands = page.Shown(0, ties);
        AddTongue(stands, 22, "-2.8,3,0.7 -1.6,3.1,1.1 0.4,2.9,1.2 2,1.5,1.2 1.6,-0.8,1.1 0,-3.3,1");
        Place(stands, 0.6f, 3.4f, 20, -6).Take(palm.Oasis(0.17f, 0.5f));
        var knotted = page.Shown(ties);
        knotted.Draw(22, paints.Tongue, Stroke("-2.8,3,0.7 -1.2,2,1 0.6,1.4,1.1 2,2,1.2 2,3.6,1.2 0.8,4.2,1.2 -0.2,3.2,1.1"));
        knotted.Draw(23, paints.Groove, Stroke("-0.2,3.2,1.1 -0.3,1.6,1.6 0.1,0,1.6 0.3,-0.8,1.2"));
        AddTongue(knotted, 24, "0.8,4.2,1 -0.2,3.2,1.15 -0.3,1.6,1.2 0.1,0,1.2 0.4,-1.4,1.1 0,-3.3,1");
        Place(knotted, 3.9f, -2, 30).Steps(new(0.4f, 0, 0), course.Bar(12 + Fifth)).Take(palm.Oasis(0.14f));
    }

    // The king throws his crown over the oasis. The crown gets up.
    private void ThrowTheCrown(SceneObject page)
    {
        page = page.Sized(-1);
        var (lands, rises) = (course.Bar(14), course.Bar(16));
        AddSand(page, -1.8f);
        AddCoat(page);
        Place(page, -3.4f, 0.8f, 12).Take(king.Profile(0.56f, hasCrown: false));
        AddTongue(page, 22, "-2.6,1.7,0.7 -1.8,1.6,0.9 -1,0.7,1 -0.8,-1,1 0,-3.3,0.9");
        var stands = page.Shown(0, rises);
        Place(stands, 2.5f, -2.2f, 10).Take(palm.Oasis(0.24f));
        Place(stands, 2.5f, -2.2f, 20).Rises(lands, new(-1, 9, 0), Quick, Ease.InQuad).Take(king.Crown(0.74f));
        Place(page.Shown(rises), 2.5f, -2.2f, 10).Take(Thief(0.24f));
    }

    // The oasis runs away with the crown.
    private void ChaseTheCrown(SceneObject page)
    {
        AddSand(page, -1.4f);
        Place(page, -3.6f, -1.4f, 12).Take(king.Walking(0.26f, course.Beat, hasCrown: false));
        beard.Lock(page, 10, 4, "-3.2,2.6,0.6 -4.4,2.4,2.2 -6.4,3.6,2.8 -10,2.4,3 -15,4.2,3.2 -21,2.6,3.4");
        AddTongue(page, 26, "-3.1,4.1,0.5 -2.4,4,0.7 -1.9,3,0.8 -1.8,0.6,0.9 -1,-1.6,0.9 0,-3.3,0.8");
        Place(page, 1.7f, -1.6f, 16, -4).Floats(course.Bar(17), course.Beat, 14, new(0, 0.5f, 0)).Take(Thief(0.29f));
    }

    // The king from behind. The crown disappears behind the horizon.
    private void LoseTheCrown(SceneObject page)
    {
        page.Draw(1, paints.Dune, Outlines.Box(-20, 20, -12, 2.6f));
        AddMountain(page, 4, "0.4,1.8 2.4,1 4.4,0 9,-1.4 20,-3");
        Place(page, -1.4f, 0.6f, 10).Take(king.Back(0.8f));
        AddTongue(page, 26, "0.2,2.4,0.5 1,2.4,1 1.4,1.2,1.2 0.9,-0.8,1.2 0,-3.3,1");
        Place(page, 3, 2.4f, 2).Steps(new(0.8f, 0, 0), course.Bar(20)).Take(Thief(0.17f));
    }

    // Builds the oasis that wears the king's crown.
    private SceneObject Thief(float size, bool hasLeaves = true)
    {
        var thief = palm.Oasis(size, 1, hasLeaves);
        thief.Part("Loot", new(0, 6 * size, -0.2f)).Take(king.Crown(2.7f * size));
        return thief;
    }
}
