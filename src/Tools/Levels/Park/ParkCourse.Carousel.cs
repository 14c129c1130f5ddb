/*
 * Fills the pages on which the pig rides the carousel, hops off on its pole and lands in the
 * puddle. The page methods work alike: scenery goes onto the page, while the figures go into
 * scenes that begin at a given bar of the song. The bars rise from 1 in the first method to 11.5
 * in the last. Where a page has two scenes, the first ends at the bar where the second starts, so
 * one picture replaces the other.
 */
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pig on the carousel, and its way to the puddle.
internal sealed partial class ParkCourse
{
    private void RideTheCarousel(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddRoof(page);
        fair.AddSwans(page, 0.8f);
        var high = Scene(page, 1, 2.5f);
        // The pole hangs on the scene and not on the moved part, so it stands still while the pig
        // moves. Both use x -0.8, and the pig is only in front of its pole while the two agree.
        pole.Add(high, 2, false, new(-0.8f, Surface - 0.4f), new(-0.8f, 4), new(-0.8f, 12));
        pig.AddSide(Moved(high, -0.5f, 1.75f).Sized(0.71f, new(-0.8f, 4.5f, -0.4f)), PigLegs.Leaping, PigLook.Longing, new(0.6f, -0.8f), -30);
        var low = Scene(page, 2.5f);
        pole.Add(low, 2, false, new(0, Surface - 0.4f), new(0, 4), new(0, 12));
        // Pig and tongue share this part, so they move and scale as one.
        var front = Moved(low, -0.2f, 3, 3.5f).Sized(0.9f, new(0, 4.4f, -0.4f));
        pig.AddFront(front, PigLegs.Dangling, new(0, 1.1f), PigLook.Longing, new(0, -1));
        pig.AddTongue(front, 22, new(0.7f, -1, 0.6f), new(1.5f, -0.9f, 0.7f), new(2, -0.1f, 0.7f));
    }

    private void NearlyTouchTheMud(SceneObject page)
    {
        mud.Add(page, Surface);
        fair.AddFlowers(page, Surface);
        pig.AddHead(Moved(Scene(page, 4), -0.2f, 4.5f).Sized(-1.7f, new(0.8f, 7.5f, -0.4f), 62), PigLook.Longing, new(0.9f, -0.3f), 50);
        mud.AddBubble(page.Part("Bubble", new(-3.1f, Surface + 0.1f, 0)), 2, 0.9f);
    }

    private void RiseAgain(SceneObject page)
    {
        // The mud lies 0.6 lower here, and the poles reach down to Surface - 1, so they still end
        // 0.4 below the mud line, as on the first ride.
        mud.Add(page, Surface - 0.6f);
        fair.AddRoof(page);
        fair.AddSwans(page, -0.8f);
        var up = Scene(page, 5, 7);
        pole.Add(up, 2, false, new(0, Surface - 1), new(0, 4), new(0, 11));
        pig.AddBack(Moved(up, 0.5f, 5.5f, 6).Sized(0.93f, new(0, 4.3f, -0.4f)));
        var reach = Scene(page, 7);
        pole.Add(reach, 2, false, new(-1, Surface - 1), new(-1, 4), new(-1, 11));
        // The pole lifts the pig again.
        var stretched = Moved(reach, 1.4f, 8.5f).Sized(0.72f, new(-1, 5, -0.4f));
        pig.AddSide(stretched, PigLegs.Reaching, PigLook.Wide, new(0.3f, -1), -8);
        // The joints are scaled and placed with the pig. The tip at (6.2, -7) comes to x 0.72 *
        // 6.2 - 1 = 3.5 and y 0.72 * -7 + 5 = 0, before the part moves.
        pig.AddTongue(stretched, 12, new(5.2f, 0.1f, 0.7f), new(5.8f, -2, 0.9f), new(5.4f, -4.6f, 1), new(6.2f, -7, 1.2f));
    }

    // The pig hops away on its pole, towards the puddle in front.
    private void LeaveTheCarousel(SceneObject page)
    {
        AddMeadow(page);
        mud.AddPuddle(page.Part("Puddle", new(1, -5.2f, 0)), 1, 15, 5);
        fair.AddCarousel(page.Sized(0.52f, new(-3.4f, Surface, 0)));
        AddFlowersOnTheRight(page);
        // Pole and pig both hang on this part, so its tilt of -6 turns them together, and the pig
        // leans a further -14 on its own.
        var hop = Scene(page, 9).Sized(0.82f, new(0.9f, 4.4f, -0.8f), -6);
        pole.AddLoose(hop);
        pig.AddFront(hop.Part("Pig", new(0, 0, -0.2f)), PigLegs.Begging, new(0, 0.9f), PigLook.Longing, new(0, -1), -14);
    }

    private void HopOnThePole(SceneObject page)
    {
        AddMeadow(page);
        fair.AddCarousel(page.Sized(0.62f, new(-12.4f, Surface, 0)));
        AddFlowersOnTheRight(page);
        mud.AddPuddle(page.Part("Puddle", new(3, -4.6f, 0)), 1, 17, 5.6f);
        // The holes that the pole has made.
        page.DrawAll(1, paints.Page, new[] { -7.4f, -10.4f, -13.4f, -16.4f }.Select(static x => Oval(x, -2.6f, 1.3f, 0.5f)));
        var hop = Scene(page, 10).Sized(0.74f, new(-0.6f, 5, -0.4f), -26);
        pole.AddLoose(hop);
        pig.AddSide(hop.Part("Pig", new(0, 0, -0.2f)), PigLegs.Flying, PigLook.Longing, new(0.7f, -0.6f), -10, 70);
    }

    /// <summary>
    /// Both meadow pages call this, so the flowers stay in the same places when the page changes.
    /// </summary>
    private void AddFlowersOnTheRight(SceneObject page)
    {
        fair.AddFlower(page.Sized(1, new(9.4f, Surface, 0)));
        fair.AddFlower(page.Sized(-0.7f, new(15.4f, Surface, 0)));
    }

    private void LandInThePuddle(SceneObject page)
    {
        mud.Add(page, Surface, Calm);
        fair.AddFlowers(page, Surface);
        var scene = Scene(page, 11.5f);
        // The splash grows from bar 11.5, the start of its scene, and the two must change
        // together. Read as angles, the first numbers mirror each other: 14 and 166 both have 6.8,
        // 34 and 146 both have 7.2.
        mud.AddSplash(scene.Part("Splash", new(0, Surface - 0.6f, 0)).Grows(course.Bar(11.5), 0.3f), 2, (14, 6.8f), (34, 7.2f), (57, 5.6f), (123, 5.6f),
            (146, 7.2f), (166, 6.8f), (270, 3));
        pole.Add(scene, 3, true, new(0, Surface - 1), new(0, 4), new(0, 9.2f));
        // The foot sits at Surface - 1, where the pole ends, and its layer 5 is above the pole's
        // 3.
        mud.AddFoot(scene.Part("Foot", new(0, Surface - 1, 0)), 5);
        pig.AddFront(scene.Sized(0.8f, new(0, 5, -0.4f)), PigLegs.Spread, new(0, 0.8f), PigLook.Wide, new(0, -1));
    }
}
