using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages from the night to the moment at which the king and the oasis have changed crowns.
internal sealed partial class DesertCourse
{
    // The king sleeps, and his face is a mountain. The oasis climbs on his nose.
    private void SleepInTheDesert(SceneObject page)
    {
        var climbs = course.Bar(23);
        AddSand(page, -1.8f);
        beard.Draw(page, 4, 5, "0.4,0.6 2,2.2 5,2.6 9,1.4 14,2.4 20,0.6", "0.4,-1.4 3,-3 6,-3.4 10,-4 15,-4 20,-5");
        Place(page, 0.8f, -0.6f, 10, 90).Take(king.Profile(0.62f, hasCrown: false, isAsleep: true));
        AddTongue(page, 20, "-0.5,0.7,0.5 0,1.2,0.8 0.7,0.4,1 0.6,-1.2,1 0,-3.3,0.9");
        Place(page.Shown(0, climbs), 3.4f, 2.3f, 14, 6).Take(Thief(0.18f));
        Place(page.Shown(climbs), -1.5f, 2.4f, 14).Take(Thief(0.19f));
    }

    // The king wakes up and holds the palm between his teeth.
    private void CatchThePalm(SceneObject page)
    {
        AddMountain(page, 2, "2.4,3.4 6,1.4 11,0 20,-1.4");
        face.Draw(Place(page, 0, 0.8f, 8).Sized(0.74f), 0, hasCrown: false);
        page.Draw(14, paints.Leaf, Stroke("-3.3,-0.4,0.5 -1.6,-0.1,0.5 1,-0.1,0.6 3.4,-0.4,0.7"));
        Place(page, -3.2f, -0.4f, 16, 90).Take(palm.Crown(0.52f));
        var thief = Place(page, 5.2f, -0.4f, 18, 90).Sways(0, course.Beat, -1, new(0, 0, 8));
        thief.Take(palm.Legs(0.2f));
        thief.Part("Loot", new(0, 1.4f, -0.1f)).Take(king.Crown(0.46f));
    }

    // The king has bitten off the leaves. The oasis runs away with a bare trunk.
    private void BiteOffTheLeaves(SceneObject page)
    {
        AddSand(page, -1.8f);
        AddCoat(page, 1.4f);
        Place(page, -3.4f, 2.2f, 12, 8).Take(king.Profile(0.66f, hasCrown: false));
        AddTongue(page, 22, "-2.6,3,0.7 -2,2.2,0.9 -1.4,0.4,1 -1,-1.4,1 0,-3.3,0.9");
        Place(page, -1.9f, 3.3f, 28, -96).Sways(0, course.Beat, -1, new(0, 0, 5)).Take(palm.Crown(0.8f));
        Place(page, 3, -2, 16).Floats(0, course.Beat, -1, new(0, 0.4f, 0)).Take(Thief(0.21f, hasLeaves: false));
    }

    // The king wears the leaves of the palm.
    private void WearTheLeaves(SceneObject page)
    {
        AddSand(page, -1.4f);
        AddMountain(page, 4, "2.4,0.8 6,-0.6 11,-1.6 20,-3");
        var head = Place(page, -0.4f, -1.4f, 8).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 4));
        head.Take(king.Front(1.7f, isHappy: true, hasCrown: false));
        head.Part("Leaves", new(0, 5.8f, -0.5f)).Take(palm.Crown(1.15f));
        AddTongue(page, 22, "-0.4,-0.8,1 -0.4,-1.6,1.1 0,-3.3,1");
    }

    // The oasis without leaves is dry. It sinks to the ground.
    private void SeeTheTrunk(SceneObject page)
    {
        page = page.Sized(-1);
        var sinks = course.Bar(34);
        const float size = 0.25f;
        AddSand(page, -1.4f);
        Place(page, -3.4f, -1.6f, 12).Take(king.Walking(size, course.Beat, hasCrown: false));
        Place(page, -3.4f, -1.6f + 5.4f * size, 18).Sways(0, course.Beat, -1, new(0, 0, 2)).Part("Leaves", new(0, 21.6f * size, 0)).Take(palm.Crown(0.42f));
        beard.Lock(page, 10, 4, "-3.2,1.6,0.4 -4,0,1.8 -5.6,-0.6,1.6 -9,-0.4,1.9 -14,-0.7,2 -21,-0.4,2");
        AddTongue(page, 26, "-3,3.6,0.4 -2.3,3.5,0.7 -1.8,2.6,0.8 -1.7,0.4,0.9 -1,-1.6,0.9 0,-3.3,0.8");
        Place(page.Shown(0, sinks), 2, -1.8f, 16).Take(Thief(0.28f, hasLeaves: false));
        AddDryPalm(page.Shown(sinks), 2.7f, -2, 1.2f);
    }

    private void AddLeafyKing(SceneObject page, float x, float y, float size)
    {
        var head = Place(page, x, y, 12);
        head.Take(king.Profile(size, hasCrown: false));
        head.Part("Leaves", new(0, 8.4f * size, -0.3f)).Take(palm.Crown(1.2f * size));
    }

    // Adds the crown on the sand with the trunk, which hangs down.
    private void AddDryPalm(SceneObject page, float x, float y, float size)
    {
        var pot = Place(page, x, y, 10).Sized(size);
        pot.Draw(0, paints.Dry, Stroke("0,0.6,0.7 0.1,3,0.6 -0.3,5,0.5 -1.6,5.8,0.45 -2.6,4.8,0.4 -2.7,3.2,0.35"));
        pot.Part("Loot", new(0, 0, -0.2f)).Take(king.Crown(0.66f));
    }
}
