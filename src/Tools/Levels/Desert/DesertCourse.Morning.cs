/*
 * Draws five picture pages as layered outlines, hairs and figures hung under the page object that
 * each method receives. Four of the pages change at one bar: the time from course.Bar goes to
 * Shown, which swaps one state of the picture for the next, and to the movements that start with
 * it, so both must keep using the same variable. The slide has no such swap and moves the oasis in
 * steps. The king, palm, paints and course are shared with the rest of the class.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the first day. The king hunts the oasis with his beard.
internal sealed partial class DesertCourse
{
    // The oasis stands on the crown. It jumps down, so that the crown slips over his eyes, and runs away over the beard.
    private void WearTheOasis(SceneObject page)
    {
        // The tick of the head, the slip of the crown and the swap of the small oasis for the
        // large one all take this time, so they happen together.
        var leaps = course.Bar(3);
        var head = Place(page, 0, -2.4f, 6).Ticks(leaps, Quick, 1, new(0, 0, 12), Ease.OutCubic);
        head.Take(king.Front(1.5f, slips: leaps));
        page.Draw(2, paints.Beard, DesertKing.Both("0,0.9 | 3.2,1 5.8,-0.5 9,-1.4 13,-3.2 20,-3.8 | 20,-12 0,-12"));
        // The hairs are written for positive x only, and Sized(side) mirrors them for the other
        // half of the beard.
        foreach (var side in Pages.Sides)
            AddHairs(page.Sized(side), 3, "0.5,-2.6 0.9,-5 0.8,-10.4", "1.7,-2 3,-5 3,-10.4", "2.7,0.1 5,-3 6,-10.4", "4,-0.2 8,-3.4 10,-10.4",
                "7,-1.6 12,-5 14,-10.4",
                "12,-3.6 16,-6 18,-10.4");
        Place(page, 0.1f, 5.6f, 10).Shown(0, leaps).Take(palm.Oasis(0.11f));
        Place(page, 3.9f, -1.9f, 16).Shown(leaps).Steps(new(16, 0, 0), course.Bar(4.4)).Take(palm.Oasis(0.31f));
    }

    // The beard is the land between the king and the oasis. It rises as a wave, and the oasis surfs on it.
    private void MakeWaves(SceneObject page)
    {
        var rises = course.Bar(7);
        var calm = page.Shown(0, rises);
        Place(calm, -3.2f, 4, 2).Take(king.Profile(0.2f));
        calm.Draw(4, paints.Beard, DesertKing.Curves("-20,0.4 -10,1.6 -5,3.2 -2.6,2.8 0,0.2 4,-1 9,0 14,1.4 20,0.2 | 20,-12 -20,-12"));
        AddHairs(calm, 5, "-20,-1 -10,0.2 -4.6,1.6 -1,-0.8 4,-2.4 10,-1.4 20,-1.2", "-20,-3 -10,-2 -4.6,-0.4 -1,-2.6 4,-4.2 10,-3.4 20,-3");
        Place(calm, 3.5f, -1, 8).Take(palm.Oasis(0.1f));
        // The wave starts 7 to the left of its place and 8 below it. The hairs, the king and the
        // oasis hang under this part, so they come up with it.
        var wave = page.Shown(rises).Part("Wave", default).Rises(rises, new(-7, -8, 0), Quick, Ease.OutCubic);
        wave.Draw(4, paints.Beard, DesertKing.Curves("-24,-3 -12,-1.4 -7.6,1.4 -5.6,5 -3,7.6 -0.4,8.2 1.6,7.2 2.6,5.4 | 1.2,5.6 -0.6,4.8 -1.9,3 -2,0.6 "
            + "-0.6,-1.6 2.6,-2.8 10,-3.2 24,-2.4 | 24,-24 -24,-24"));
        AddHairs(wave, 5, "-17,-4 -9,-1 -5.6,3.4 -3,6 -0.4,6.9 1.4,6.2", "-15,-6 -8,-3.4 -4.6,1.6 -2.6,4.6 -0.6,5.7 0.8,5.8",
            "-13,-8.4 -7,-6 -3.6,-1 -2.7,2.6");
        Place(wave, 2.3f, 5.8f, 10, -40).Take(king.Profile(0.34f));
        Place(wave, 2.4f, -2.3f, 16, 14).Floats(rises, course.Beat, 14, new(0.3f, 0.4f, 0)).Take(palm.Oasis(0.16f, 0.4f));
    }

    // The oasis wears a false beard, and the king asks it for the way. It throws the beard over his eyes.
    private void AskThePalm(SceneObject page)
    {
        var throws = course.Bar(12);
        page.Draw(4, paints.Beard, DesertKing.Curves("-20,5 -14,4.6 -9,3.2 -5,1 | 0,-1.5 | 1.2,-2.5 8,-2.8 20,-2 | 20,-12 -20,-12"));
        AddHairs(page, 5, "-4.6,-1.6 -3.6,-4 -3.4,-10.4", "-2.4,-2.2 -1.2,-5 -1,-10.4", "-8,0.6 -6,-4 -5.4,-10.4", "-11,2.4 -8.6,-3 -8,-10.4",
            "-14,3.4 -11.4,-2 -10.6,-10.4", "-18,3.8 -14.6,-2 -13.4,-10.4");
        Place(page, -3, 1, 4).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 3)).Take(king.Profile(0.7f));
        var asks = page.Shown(0, throws);
        var disguised = Place(asks, 2.6f, -2.6f, 10).Sways(0, 3.5f * course.Beat, -1, new(0, 0, -4));
        disguised.Take(palm.Oasis(0.32f));
        // Hung under the disguised oasis, the beard sways with it. After the throw it hangs under
        // another part, because it has to move alone.
        AddFalseBeard(Place(disguised, 0.5f, 2.8f, 8));
        var thrown = page.Shown(throws);
        // The beard comes from 5 to the right, so it flies from x 2.1, near the oasis that wore it
        // at x 3.1, to x -2.9 on the king.
        AddFalseBeard(Place(thrown, -2.9f, 1.1f, 12).Rises(throws, new(5, 0, 0), Quick, Ease.OutCubic).Sized(0.88f));
        Place(thrown, 3.4f, -2.6f, 10, -14).Take(palm.Oasis(0.2f));
    }

    /// <summary>
    /// Draws the beard around the origin of the part, so the caller alone decides its place, size
    /// and movement.
    /// </summary>
    private void AddFalseBeard(SceneObject part)
    {
        part.Draw(0, paints.Beard, DesertKing.Both("0,4.4 | 1.2,5 1.8,3.8 2,1.6 1.9,-0.2 | 1.2,0.6 | 0.7,-0.8 | 0,0.3"));
        AddHairs(part, 1, "-1,3.8 -1.2,2 -1.2,0.8", "0,3.6 0,1", "1,3.8 1.2,2 1.2,0.8");
    }

    // The beard falls from a cliff, and the oasis slides down on it.
    private void SlideDownTheBeard(SceneObject page)
    {
        // From here on the page is mirrored, so positive x points to the left in the picture, for
        // the steps of the oasis too.
        page = page.Sized(-1);
        page.Draw(1, paints.Dune, "-20,5.6 -0.6,5.6 0,-12 -20,-12");
        Place(page, -2.8f, 6.6f, 2).Take(king.Profile(0.24f));
        page.Draw(10, paints.Beard, DesertKing.Curves("-3.4,5.5 -1.6,6.2 0.2,6 1.4,4.6 2,2.2 2.9,-0.2 5.2,-1.9 10,-2.6 20,-2.7 | 20,-12 -20,-12 | -20,-2.7 "
            + "-7,-2.5 -3.6,-1.6 -2.4,1 -2,3.4 -2,4.6 -3.4,5.1"));
        AddHairs(page, 11, "-2.2,5.5 -1.2,5.2 -1,3 -1.6,-0.6 -3.4,-3 -8,-4", "-1.2,5.8 -0.2,5.2 0.1,3 0.2,-0.6 0,-4 -0.4,-10.4",
            "-0.2,5.7 0.7,4.6 1.2,2 2,-0.8 4.4,-3 12,-4");
        // The steps add up and follow the slope of the beard: from (0.8, 5.9) to (2.8, 2.5), then
        // (4.8, -0.3), and at last far aside to (20.8, -1.3).
        Place(page, 0.8f, 5.9f, 12, -30).Steps(new(2, -3.4f, 0), course.Bar(14)).Steps(new(2, -2.8f, 0), course.Bar(15)).Steps(new(16, -1, 0), course.Bar(16))
            .Take(palm.Oasis(0.19f, 0.5f));
    }

    // The king throws his beard as a lasso, and catches himself.
    private void ThrowTheBeard(SceneObject page)
    {
        var catches = course.Bar(19);
        AddSand(page, -2);
        var throws = page.Shown(0, catches);
        AddTail(throws, 4, "-4.2,-0.2 -4,-1.8 -2,-2.7 0,-2.7", 0.8f);
        Place(throws, -4.3f, -2.6f, 10).Take(king.Walking(0.14f, course.Beat));
        AddLock(throws, 8, "-4,-0.1 -2.4,-0.5 0.6,-0.5", 1);
        // The two halves of the noose share their ends, (0.6, -0.5) and (1, 8.7), and the rope
        // above ends at the first of them. Move a shared point in all the strings, or the noose
        // opens.
        AddLock(throws, 8, "0.6,-0.5 3.4,0.6 4.8,3.6 4.2,6.9 2.6,8.4 1,8.7", 1);
        AddLock(throws, 8, "0.6,-0.5 -1.9,1.2 -2.9,3.8 -2.4,6.6 -0.9,8.3 1,8.7", 1);
        Place(throws, 1, 1, 10).Floats(course.Bar(17), course.Beat, 14, new(0, 0.8f, 0)).Take(palm.Oasis(0.2f));
        // The two offsets of 14 cancel out, so what hangs here keeps the coordinates of the page,
        // while the swing turns around a point 14 above its middle.
        var hangs = page.Shown(catches).Part("Swings", new(0, 14, 0)).Sways(0, 3.5f * course.Beat, -1, new(0, 0, 3)).Part("Hangs", new(0, -14, 0));
        AddLock(hangs, 2, "0,16 0,12 0,7.4", 0.9f);
        Place(hangs, 0, 7.7f, 6, 180).Take(king.Walking(0.34f, course.Beat, 14));
        AddLock(hangs, 14, "-1,7.3 0,7.1 1,7.3", 0.8f);
        // This oasis is put on the page and not under the swinging part, so it floats without
        // following the king.
        Place(page.Shown(catches), 4, -2.8f, 10).Floats(catches, course.Beat, 14, new(0, 0.6f, 0)).Take(palm.Oasis(0.13f));
    }
}
