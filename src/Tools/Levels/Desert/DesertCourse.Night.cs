using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pages from the night to the next noon.
internal sealed partial class DesertCourse
{
    // The beard is the blanket of the sleeping king. The palm stands on his nose, and then lies down on the beard.
    private void Sleep(SceneObject page)
    {
        var liesDown = course.Bar(23);
        for (var i = 0; i < 26; i++)
            page.DrawAt(0, paints.Gold, "0,0.3 0.14,0 0,-0.3 -0.14,0", new(1.4f * (i - 12.5f) + Any(i, 2), 4.6f + 5 * Any(i, 1)), 0.6f + 0.8f * Any(i, 3), 0);
        AddSand(page, 0, 11);
        page.Part("Head", new(0.6f, 2.2f, -0.3f), new(0, 0, 90)).Take(king.Profile(0.54f, isAwake: false));
        var blanket = page.Part("Blanket", new(0, -3, -0.6f)).Swells(course.Bar(21), step, 8, new(1, 1.05f, 1)).Part("Beard", new(0, 3, 0));
        blanket.Draw(0, paints.Beard, DesertKing.Curves("-1.2,0.6 | -1.1,3.2 0.8,4.4 3,5 5,4 7,3.6 9,2.4 11,0 | 11.6,-2.6 | 10.2,-1.6 | 9,-3 | 7.6,-1.8 | "
            + "6.2,-3.3 | 4.8,-2.2 | 3.4,-3.6 | 2,-2.5 | 0.6,-3.8 | -0.8,-2.5 | -2.2,-3.6 | -3.4,-2 | -4.8,-2.8 | -4.6,-0.8 -3.2,0.4"));
        AddLines(blanket, 1, paints.Strand, 0.18f, "0.4,3 -0.8,1 -2.4,-0.6 -3.2,-1.6", "1.4,3 1,0.6 0.4,-2.4", "2.8,2.6 3.2,0 3.4,-2.6",
            "4.6,2.2 5.6,0 6.2,-2.6", "6.6,2.4 8,0.4 9,-2.2");
        Place(page, -1.4f, 4.25f, 3).Shown(0, liesDown).Take(DesertPalm.Running(0.15f, 1, paints, course.Bar(21), step, 8));
        Place(page, 4.4f, 3.6f, 22).Shown(liesDown).Part("Lies", default, new(0, 0, 74)).Take(DesertPalm.Running(0.17f, 1, paints, liesDown, step, 8));
    }

    // The king dreams that he drinks a lake through a straw. The water sinks, and the palm in it has legs.
    private void DrinkTheLake(SceneObject page)
    {
        AddSand(page, 1.4f, 4);
        Place(page, -2.4f, 2.6f, 30).Part("Drinks", default, new(0, 0, -20)).Floats(course.Bar(25), step / 2, 12, new(0, -0.4f, 0))
            .Take(king.Bearded(0.6f, isAwake: false, 0.6f));
        Place(page, 3.6f, -8.6f, 4).Take(DesertPalm.Running(0.34f, 2.4f, paints, course.Bar(25), course.Beat, 21));
        AddLines(page, 20, paints.Gold, 0.4f, "0.1,3.4 1,3.6 1.5,2 1.6,0 1.5,-2.2");
        var lake = Place(page, 0, 1.2f, 22).Steps(new(0, -1.3f, 0), course.Bar(25), course.Bar(25.5), course.Bar(26), course.Bar(26.5), course.Bar(27));
        lake.Draw(0, paints.Lake, Outlines.Box(-20, 20, -14, 0));
    }

    // The king opens an eye. The palm on the tip of his nose runs away.
    private void WakeUp(SceneObject page)
    {
        AddSand(page, -1.4f, 11);
        page.Part("Head", new(4.2f, -2.3f, -0.3f), new(0, 0, 90)).Take(king.Profile(1.35f, isAwake: true));
        page.Draw(12, paints.Ground, DesertKing.Curves("-20,-0.6 -12,-1.2 -6,-0.6 -2,-1.6 4,-2.2 10,-1.4 20,-2 | 20,-12 -20,-12"));
        page.Draw(14, paints.Beard, DesertKing.Curves("1,0 1.4,2.4 3,4.2 7,5 11,3.4 13,0 | 13.4,-3 | 12,-1.8 | 10.6,-3.4 | 9,-2 | 7.4,-3.8 | 5.8,-2.4 | "
            + "4.4,-4 | 3.2,-2.7 | 2,-4.2 | 1,-2.9 | 0,-4.3 | -1,-2.9 | -2.2,-3.8 | -1.8,-2.4 0,-1.4 1,0"));
        AddLines(page, 15, paints.Strand, 0.2f, "1.6,1 1,-1 -0.4,-2.6", "2.6,2.2 2.4,0 1.8,-2.6", "4.2,3 4.4,0.4 4.4,-2.4", "6.6,3.2 7.2,0.6 7.4,-2.2",
            "9,2.8 10,0.6 10.6,-1.8");
        Place(page, -0.4f, 2.9f, 20).Steps(new(16, 2, 0), course.Bar(28.6)).Take(DesertPalm.Running(0.165f, 1, paints, course.Bar(27), course.Beat, 16));
    }

    // The king runs after the palm.
    private void ChaseThePalm(SceneObject page)
    {
        const float ground = -2.6f;
        AddSand(page, -1.6f, 5);
        AddTail(page, 4, "-1.6,0.4 -4.4,0.6 -5,-1 -3,-2.4 0,-2.6", 1.3f);
        Place(page, -1.6f, ground, 12).Floats(course.Bar(29), course.Beat, 14, new(0, 0.7f, 0))
            .Take(king.Walking(0.36f, course.Bar(29), course.Beat, 14, 55, -24));
        Place(page, 4, ground - 0.6f, 18).Steps(new(-0.8f, 0, 0), course.Bar(30)).Floats(course.Bar(29), course.Beat, 14, new(0, 0.9f, 0))
            .Take(DesertPalm.Running(0.17f, 1, paints, course.Bar(29), course.Beat, 14));
    }

    // The palm is a giant. The path leads between its legs to the king, who is far behind.
    private void RunBetweenTheLegs(SceneObject page)
    {
        AddSand(page, -1, 6);
        AddTail(page, 4, "0,-1.4 0.3,-2.2 0,-2.6", 1);
        Place(page, 0, -2.8f, 10).Scales(new(1.25f, 1.25f, 1), course.Bar(32), course.Bar(33)).Floats(course.Bar(31), course.Beat, 21, new(0, 0.3f, 0))
            .Take(king.Walking(0.11f, course.Bar(31), course.Beat, 21, 40));
        AddGiant(page, 3.4f, course.Bar(31), course.Beat, 21, 5);
    }

    private static readonly string giantLeg = DesertKing.Curves("-0.7,0 -0.2,-2.4 0.9,-4.6 0.7,-7 0.2,-9.8 | 0.2,-10.8 | 2.6,-10.8 | 2.4,-10 1.3,-9.6 | "
        + "1.8,-7 2.1,-4.6 1.2,-2.2 0.8,0");

    // Adds a giant oasis, which stands over the path.
    private void AddGiant(SceneObject page, float hip, double from, float every, int steps, float swing)
    {
        var giant = Place(page, 0, hip, 18).Floats(from, every, steps, new(0, 0.3f, 0));
        foreach (var side in Pages.Sides)
            giant.Part("Leg", new(2.6f * side, 0, 0)).Sways(from, every, steps, new(0, 0, swing * side)).Sized(side)
                .Draw(0, paints.Leaf, giantLeg);
        giant.Draw(1, paints.Lake, DesertKing.Both("0,-0.6 | 0.5,-0.7 0.8,-1.3 1.1,-0.7 2.2,-0.6 2.6,-1.1 3,-0.5 4.4,-0.2 5.2,0.4 4.4,0.9 2,1.05 0,1.1"));
        giant.Part("Palm", new(-0.9f, 0.5f, -0.1f)).Take(DesertPalm.Build(4.4f, 1, paints.Leaf));
    }

    // The king trips over his beard and rolls down a dune as a ball of hair.
    private void RollDownTheDune(SceneObject page)
    {
        AddSand(page, -1.6f, 7);
        page.Draw(4, paints.Ground, DesertKing.Curves("-20,6 -12,3.4 -6,0 -2,-2.4 3,-3.4 20,-4 | 20,-12 -20,-12"));
        AddTail(page, 5, "-1,0 -1.4,-2 0,-2.6");
        var ball = Place(page, 0.2f, 1, 12).Part("Rolls", default, new(0, 0, -120)).Ticks(course.Bar(34), course.Beat, 7, new(0, 0, -50));
        ball.Part("Head", new(-0.3f, 1.9f, 0)).Take(king.Profile(0.38f, isAwake: true));
        foreach (var x in new[] { -0.8f, 0.9f }) ball.Part("Boot", new(x, -3.6f, 0), new(0, 0, 8 * x))
            .Draw(0, paints.Gold, "-0.4,1 0.4,1 0.4,-0.2 1.2,-0.4 1.2,-0.9 -0.4,-0.9");
        ball.Draw(5, paints.Beard, Outlines.Oval(0, 0, 6, 6));
        AddLines(ball, 6, paints.Strand, 0.2f, "-2.5,1 -0.8,1.8 1.2,1.5 2.5,0.4", "-2.7,-0.4 -0.8,0.6 1.2,0.3 2.5,-1", "-2.1,-1.6 -0.6,-0.8 1,-1.1 1.8,-2");
        Place(page, 4.2f, -3.6f, 20).Take(DesertPalm.Running(0.15f, 1, paints, course.Bar(34), course.Beat, 7));
    }

    // The king sinks into the sand until only his crown is visible. The palm comes back and looks for him.
    private void SinkIntoTheSand(SceneObject page)
    {
        AddSand(page, 1.4f, 8);
        var sinks = Place(page, 0, 0.6f, 4);
        foreach (var (bar, depth) in new[] { (36, 0.9f), (37, 1), (38, 1.1f), (40, 3.45f) }) sinks = sinks.Steps(new(0, -depth, 0), course.Bar(bar));
        sinks.Take(king.Profile(0.85f, isAwake: true));
        page.Draw(12, paints.Ground, DesertKing.Curves("-20,-1.4 -12,0 -6,-1 0,-0.2 6,-1 12,0.2 20,-1.2 | 20,-12 -20,-12"));
        var buried = course.Bar(40);
        var beard = page.Shown(0, buried);
        beard.Draw(13, paints.Beard, DesertKing.Both("0,0.9 | 1.6,0.8 2.7,0 3.4,-1.6 3.8,-3.2 | 2.5,-2.7 | 1.8,-3.9 | 0.8,-2.9 | 0,-4.1"));
        AddLines(beard, 14, paints.Strand, 0.18f, "-1.2,0 -2.2,-1.2 -2.6,-2.4", "-0.4,0 -0.8,-1.6 -0.9,-2.6", "0.4,0 0.8,-1.6 0.9,-2.6",
            "1.2,0 2.2,-1.2 2.6,-2.4");
        page.Shown(buried).Draw(13, paints.Beard, DesertKing.Both("0,-0.9 | 0.5,-1.8 1.5,-2.6 2.3,-3.9 | 1.5,-3.2 | 1.1,-4.2 | 0.55,-3.3 | 0,-4.3"));
        Place(page, 4.2f, 1.4f, 3).Steps(new(0.3f, 0.6f, 0), course.Bar(36)).Steps(new(16, 0, 0), course.Bar(37.5))
            .Take(DesertPalm.Running(0.12f, 1, paints, course.Bar(35), course.Beat, 42));
        Place(page, -4, -1.4f, 26).Rises(course.Bar(38.5), new(-18, 0, 0), 2 * course.Beat, Ease.OutCubic).Part("Looks", default, new(0, 0, -10))
            .Take(DesertPalm.Running(0.24f, 1, paints, course.Bar(39), course.Beat, 14));
    }
}
