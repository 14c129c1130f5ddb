/*
 * Draws the last pages of the story, one method for each page, onto the scene object that the
 * caller passes in. A page with a turn in its story splits into two groups, shown before and after
 * the same bar, so that one drawing replaces the other without a gap. Animations start from the
 * times of the song, and the pages share the king, the palm and the paints with the rest of the
 * class. The shower page gets its giant from a helper, which hangs legs, water and palm on one
 * floating part.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day.
internal sealed partial class DesertCourse
{
    private static readonly string tear = DesertKing.Curves("0,0.9 0.36,0 0,-0.4 -0.36,0 0,0.9");

    /// <summary>
    /// The hip is at height 0 and the sole at -10.8. The toes point to positive x, so a mirrored
    /// copy gives the other leg.
    /// </summary>
    private static readonly string giantLeg = DesertKing.Curves("-0.7,0 -0.2,-2.4 0.9,-4.6 0.7,-7 0.2,-9.8 | 0.2,-10.8 | 2.6,-10.8 | 2.4,-10 1.3,-9.6 | "
        + "1.8,-7 2.1,-4.6 1.2,-2.2 0.8,0");

    // The beard covers a pit. The oasis crosses it, and the king falls into it.
    private void FallIntoTheTrap(SceneObject page)
    {
        // Mirrors the page. What follows is drawn on the mirrored part, so the king at x = -3.8
        // stands on the right.
        page = page.Sized(-1);
        var falls = course.Bar(37);
        page.Draw(4, paints.Dune, Outlines.Box(-20, 20, -12, 3.2f));
        page.Draw(5, paints.Ground, "-3.8,3.2 3.8,3.2 4.6,-4 6,-12 -6,-12 -4.6,-4");
        var waits = page.Shown(0, falls);
        Place(waits, -3.8f, 4.6f).Take(king.Profile(0.36f));
        // The beard reaches from -5.4 to 5.4 and so overlaps the pit, which is 3.8 wide to each
        // side, by 1.6 at both rims.
        waits.Draw(7, paints.Beard, DesertKing.Curves("-5.4,3.2 -3.8,3.7 0,3.3 3,3.4 5.4,3.6 | 5.4,3.1 3.8,3.1 | 3.2,1.6 | 2.4,2.6 | 1.4,0.8 | 0.4,2.4 | "
            + "-0.6,0.6 | -1.6,2.4 | -2.6,1.4 | -3.8,3.1"));
        Place(waits, -0.4f, 3.3f, 12).Steps(new(2, 0, 0), course.Bar(36)).Take(palm.Oasis(0.17f));
        var trapped = page.Shown(falls);
        // These bars time both the glances of the king and the jumps of the oasis, so the two stay
        // together.
        double[] hops = [course.Bar(38), course.Bar(39), course.Bar(40)];
        // The king starts 9 units higher and drops to his place. His beard hangs on the same part
        // and falls with him.
        var sinks = Place(trapped, 0, -1.4f, 9).Rises(falls, new(0, 9, 0), Quick, Ease.InQuad);
        sinks.Take(king.Front(0.95f, glances: hops));
        sinks.Draw(-1, paints.Beard, DesertKing.Both("0,1.6 | 1.6,1.6 3,0 4.4,-1.4 | 3,-1.2 | 2,-2.4 | 1,-1.4 | 0,-2.6"));
        // Each oasis is visible until the next one replaces it on the other side: bars 37 to 38,
        // 38 to 39, 39 to 40, and from 40 on. The last has no following hop, hence the check
        // against the length.
        foreach (var (i, side) in new[] { -1, 1, -1, 1 }.Index())
            Place(page.Shown(i == 0 ? falls : hops[i - 1], i < hops.Length ? hops[i] : double.MaxValue), 3.4f * side, 3.1f, 12, 16 * side)
                .Take(palm.Oasis(0.2f));
    }

    // The beard is a spring. The king jumps into the oasis, and spills its water.
    private void BounceOnTheBeard(SceneObject page)
    {
        var falls = course.Bar(43);
        var bounces = page.Shown(0, falls);
        bounces.Draw(1, paints.Ground, Outlines.Box(-20, 20, -12, -1.6f));
        AddTip(bounces, 2);
        // The origin of the spring is on the ground, so squeezing it to 0.86 keeps its foot in
        // place, while the king's origin sinks from 8.2 to about 7.05.
        var spring = Place(bounces, 0, -2.6f, 4).Swells(0, course.Beat, -1, new(1, 0.86f, 1));
        Place(spring, -0.6f, 8.2f, 4, -8).Take(king.Profile(0.39f));
        AddLock(spring, 1, "0,6.8 3.4,6.2 0,5.2 -3.8,4.5 0,3.7 3.2,3 0,2.2 -2.8,1.4 -1.2,0.5 0,0.1", 0.9f);
        Place(bounces, 3.9f, -2.4f, 12).Take(palm.Oasis(0.13f));
        var fallen = page.Shown(falls);
        fallen.Draw(1, paints.Ground, Outlines.Box(-20, 20, -12, -0.6f));
        Place(fallen, 0, -0.6f, 2).Pops(falls, 2 * Quick, Ease.OutCubic)
            .Draw(0, paints.Lake, DesertKing.Both("0,-1 | 1.6,-1 2.2,-3 2.9,-4.6 3.6,-3.4 4.2,-5.4 4.9,-8.4 5.8,-6 "
            + "6.6,-3 8,-2.4 9,-4.4 10,-2.4 12,-1.6 13,-3 14.4,-1.7 17,-1 | 17,-0.6 0,0"));
        AddTail(fallen, 4, "0,-1 0.2,-1.6 0,-2.6", 1.2f);
        // The crown starts 6 units lower, at -0.6, which is the surface of the ground, and flies
        // up out of the splash.
        Place(fallen, 0.2f, 5.4f, 4, 14).Rises(falls, new(0, -6, 0), Quick, Ease.OutCubic).Sized(0.72f).Draw(0, paints.Gold, DesertKing.CrownShape);
        var splash = Place(fallen, 0, -1, 10).Pops(falls, Quick, Ease.OutBack);
        splash.Draw(0, paints.Lake, DesertKing.Both("0,1.4 | 0.9,5.4 | 1.7,2 | 3.8,8.4 | 3.2,1.6 | 7.4,5.4 | 6.2,1.4 | 12,6.4 | 9.4,1.2 | 16,3.4 | 12,0 | "
            + "18,0.4 | 10,-0.7 2.6,-0.9 0,-1"));
        foreach (var side in Pages.Sides)
        {
            // The legs are children of the splash and pop up with it. The side flips place, tilt,
            // swing and shape, so both boots point outwards.
            var leg = splash.Part("Leg", new(0.7f * side, 0, -0.2f), new(0, 0, -10 * side)).Sways(0, course.Beat, -1, new(0, 0, 14 * side)).Sized(side);
            leg.Draw(0, paints.Skin, Outlines.Box(-0.34f, 0.34f, 0, 4));
            leg.Draw(1, paints.Gold, "-0.6,3.4 0.6,3.4 0.6,4.8 1.7,5 1.7,5.8 -0.6,5.8");
        }
    }

    // The oasis is dry. The king weeps, and his tears make it a giant.
    private void WaterThePalm(SceneObject page)
    {
        page = page.Sized(-1);
        var (from, grows) = (course.Bar(44 + Fifth), course.Bar(47));
        AddSand(page, -1.8f);
        var weeps = page.Shown(0, grows);
        weeps.Draw(2, paints.Beard, DesertKing.Curves("-20,7 -14,7 -9,6 -6,4.2 -4,2 | -3,-1.8 | -20,-1.8"));
        Place(weeps, -3, 2.6f, 4, -12).Take(king.Profile(1.1f));
        Place(weeps, 3.2f, -2.4f, 12).Take(new DesertPalm(paints.Dry, paints.Dry, course.Beat).Palm(3, droop: 60));
        // Each stream drops a tear every 3.5 beats. The second starts 1.75 beats later, so the
        // tears alternate evenly. They start at (1, 7) by the king's face and land at (3, -1),
        // over the dry palm.
        for (var i = 0; i < 2; i++)
            Place(weeps, 3, -1, 14).Rains(from + 1.75 * i * course.Beat, 3.5f * course.Beat, 5, new(-2, 8, 0)).Sized(2).Draw(0, paints.Lake, tear);
        var green = page.Shown(grows);
        green.Draw(4, paints.Lake, Outlines.Oval(-1, -2, 8, 1.4f));
        Place(green, -1.8f, -2.2f, 10).Pops(grows, Quick, Ease.OutCubic).Take(palm.Palm(11.6f));
        // The king shrinks from 1.1 to 0.2, which makes the palm look gigantic.
        Place(green, 3.4f, 0.2f, 14).Sways(0, 1.75f * course.Beat, -1, new(0, 0, 8)).Take(king.Walking(0.2f, course.Beat, 40));
    }

    // The oasis stands over the king and gives him a shower.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        Place(page, -0.2f, -1.6f, 4).Take(king.Profile(0.6f));
        // He laughs at the end.
        var laugh = Place(page.Shown(course.Song.End), 1.1f, -0.3f, 8).Grows(course.Song.End, Quick);
        laugh.Draw(0, paints.Ink, DesertKing.Curves("-1.1,0.3 0,0.2 1,0.5 | 0.9,-0.5 0.2,-1.1 -0.7,-0.7 -1.1,0.3"));
        laugh.Draw(1, paints.Sky, DesertKing.Curves("-0.5,-0.7 0,-0.4 0.7,-0.6 | 0.2,-1 -0.5,-0.7"));
        page.Draw(10, paints.Beard, DesertKing.Curves("-20,-3.4 -12,-2.6 -6,-2.4 -3,-1.9 -1.8,-1.2 | 0.4,-1.6 | 2.3,-1.4 3,-2.1 6,-2.7 12,-2.4 20,-3.4 | "
            + "20,-12 -20,-12"));
        foreach (var side in Pages.Sides) AddHairs(page.Sized(side), 11, "1.6,-2 3,-5 3.4,-10.4", "3.4,-2.9 6,-5 7,-10.4", "6,-3.2 10,-5.4 12,-10.4",
            "10,-3 14,-5 17,-10.4");
        AddGiant(page, 5.2f, from);
        const int streams = 14;
        // The streams are centred, from x = -2.86 to 2.86. Since 5 and 14 have no common factor, i
        // * 5 % 14 gives each stream its own delay in a mixed order: 0, 5, 10, 1, 6 and so on.
        // With 15 streams, only three different delays would remain.
        for (var i = 0; i < streams; i++)
            Place(page, 0.44f * (i - (streams - 1) / 2f), -2.4f, 3).Rains(from + 0.07 * (i * 5 % streams), 0.5f, 80, new(0, 7, 0))
                .Draw(0, paints.Foam, "-0.12,0 0.12,0 0.12,1.6 -0.12,1.6");
    }

    // Adds a giant oasis, which stands over the path.
    private void AddGiant(SceneObject page, float hip, double from)
    {
        // With the hip at 5.2, the soles are at -5.6, so the king fits between the legs.
        var giant = Place(page, 0, hip, 12).Floats(from, course.Beat, 20, new(0, 0.3f, 0));
        foreach (var side in Pages.Sides) giant.Part("Leg", new(2.6f * side, 0, 0)).Sized(side).Draw(0, paints.Leaf, giantLeg);
        // The water lies one layer above the legs and reaches below height 0, which hides their
        // flat upper ends.
        giant.Draw(1, paints.Lake, DesertKing.Both("0,-0.6 | 0.5,-0.7 0.8,-1.3 1.1,-0.7 2.2,-0.6 2.6,-1.1 3,-0.5 4.4,-0.2 5.2,0.4 4.4,0.9 2,1.05 0,1.1"));
        giant.Part("Palm", new(-0.9f, 0.5f, -0.1f)).Take(palm.Palm(3.5f));
    }
}
