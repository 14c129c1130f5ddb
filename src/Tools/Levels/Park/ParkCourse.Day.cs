/*
 * Fills the pages of the elephant and the mouse from bar 1 to bar 16.5: seesaw, ticket, swing,
 * wheel and balloons. A ride starts with a scene in which it still works, and later scenes on the
 * same page show what becomes of it. Scenes follow each other without a gap, because one ends at
 * the bar where the next begins. Coordinates are local to the part they are given to, so a figure
 * added to a tilted or scaled part tilts or scales with it. AddBalloon serves the balloon page
 * only.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the morning.
internal sealed partial class ParkCourse
{
    // The elephant stands on the low end of a seesaw, and the mouse sits at the high end. Then the plank bends below him.
    private void RideTheSeesaw(SceneObject page)
    {
        AddFloor(page, -3.4f, 4);
        const float slope = 26;
        var still = Scene(page, 1, 2);
        // The top of this support, (1.4, 1), is also the origin of the plank, so the plank turns
        // about the point on which it rests.
        still.Draw(0, paints.Hide, new(1.4f, 1), new(-1, -5), new(3.8f, -5));
        // Elephant, mouse and handle are added to the plank and share its slope. The left end lies
        // 10 from the pivot, so it comes to y 1 - 10 * sin 26° = -3.4, which is the height of the
        // floor. Another slope or length lifts it off the floor or sinks it.
        var plank = still.Part("Plank", new(1.4f, 1, 0), new(0, 0, slope));
        rides.AddPlank(plank, 2, new(-10, 0), new(4.8f, 0));
        rides.AddHandle(plank.Part("Handle", new(0.7f, 0, 0)), 2);
        elephant.AddSide(plank.Sized(0.74f, new(-4.2f, 0.3f, 0)), ParkMood.Glad, ParkElephant.High);
        AddMouse(plank, 2.9f, 0.3f, -1.3f, -20);

        var bent = Scene(page, 2);
        bent.Draw(0, paints.Hide, new(0, -3.6f), new(-1.8f, -7.6f), new(1.8f, -7.6f));
        // The plank is now a curve with its lowest point at (0, -3.8), just below the top of the
        // support. The elephant sits in the bend at y -3.3, and the mouse is up at the right end.
        rides.AddPlank(bent, 2, new(-4.7f, 6.4f), new(-4.5f, 1.4f), new(-3.2f, -2.6f), new(0, -3.8f), new(3.2f, -2.6f), new(4.5f, 1.4f), new(4.7f, 6.4f));
        elephant.AddSitting(bent.Sized(0.64f, new(0, -3.3f, -0.2f)), ParkMood.Shocked, ParkElephant.Hanging, -20);
        AddMouse(bent, 4.1f, 6.2f, -1);
    }

    // The elephant wants to try the next ride, and gives the mouse another ticket.
    private void BuyAnotherTicket(SceneObject page)
    {
        AddFloor(page, -3.4f, 4);
        var scene = Scene(page, 4);
        // The list stands in for a ready shape such as ParkElephant.High, so that it can reach the
        // ticket. Its last point (10.2, 5) comes to x 1.06 * 10.2 - 7 = 3.8 and y 1.06 * 5 - 3.4 =
        // 1.9, just under the ticket at (3.7, 2.7).
        elephant.AddSide(scene.Sized(1.06f, new(-7, -3.4f, 0)), ParkMood.Hopeful, [new(7.8f, 5.2f, 2), new(9, 4.7f, 1.5f), new(10.2f, 5, 1.2f)]);
        rides.AddTicket(scene.Sized(0.8f, new(3.7f, 2.7f, 0), 14), 14);
        AddMouse(scene, 4, -3.4f, -1.5f, 0, new(0.5f, 3));
    }

    // The beam of the swing breaks, and the ropes wrap the elephant like a parcel.
    private void RideTheSwing(SceneObject page)
    {
        AddFloor(page, -5, 3);
        const float beam = 6.9f, half = 3.3f;
        var still = Scene(page, 5, 7);
        rides.AddPlank(still, 2, new(-5.2f, beam), new(5.2f, beam));
        foreach (var side in Pages.Sides) rides.AddPlank(still, 0, new(4.7f * side, beam), new(5.4f * side, -6));
        // The origin lies on the beam, so everything added to the swing turns about the beam. The
        // posts, the beam and the mouse are added to the scene instead and keep still.
        var swing = still.Part("Swing", new(0, beam, 0), new(0, 0, -1)).Sways(course.Bar(5), 2 * course.Beat, 4, new(0, 0, 2.5f));
        elephant.AddSitting(swing.Sized(0.64f, new(0, -9.7f, 0)), ParkMood.Glad, ParkElephant.Hanging);
        foreach (var side in Pages.Sides) rides.AddRope(swing, 0, new(half * side, 0), new(half * side, -9.8f));
        rides.AddPlank(swing, 13, new(-half - 0.4f, -9.8f), new(half + 0.4f, -9.8f));
        AddMouse(still, 0, beam - 0.2f, 0.9f);

        var parcel = Scene(page, 7).Sized(0.8f, new(0, -7.2f, 0));
        elephant.AddSitting(parcel, ParkMood.Shocked, [new(0, -3.2f, 2.1f), new(0.2f, -4.4f, 1.7f)]);
        // The ropes lie between his belly and his feet.
        var ropes = parcel.Part("Ropes", new(0, 0, -0.02f));
        foreach (var y in new[] { 5.5f, 3.9f, 2.3f }) rides.AddRope(ropes, 2, new(-5.1f, y + 0.5f), new(0, y - 0.4f), new(5.1f, y + 0.5f));
        // These are the loose ends of the rope. They start at the body and run out to x 24, which
        // is 19.2 on the page after the scale of 0.8.
        foreach (var side in Pages.Sides)
            rides.AddRope(parcel, 0, new(4.8f * side, 4.3f), new(7 * side, 2), new(9 * side, 0.6f), new(12 * side, 1.8f), new(15 * side, 0.2f),
                new(24 * side, 1.4f));
        rides.AddBow(parcel.Part("Bow", new(0, 13.8f, 0)), 14);
        // The mouse is placed in the parcel's own measure: y 14.9 becomes 0.8 * 14.9 - 7.2 = 4.7
        // on the page, just above the bow.
        AddMouse(parcel, 0, 14.9f);
    }

    // The big wheel rolls away with the elephant in it, and becomes his tutu.
    private void RideTheWheel(SceneObject page)
    {
        AddFloor(page, -3.4f, 2);
        var still = Scene(page, 9, 10);
        foreach (var side in Pages.Sides) rides.AddPlank(still, 0, new(0, 3.1f), new(4.6f * side, -3.6f));
        rides.AddWheel(still.Part("Wheel", new(0, 3.1f, 0)), 1, 4.4f, 8);
        elephant.AddFace(still.Sized(0.58f, new(0, 1.2f, 0)), ParkMood.Glad, ParkElephant.Hanging);
        // The car is drawn on layers 14 and 15 over the elephant, so he looks out above its edge
        // at y -1.
        still.Draw(14, paints.White, Blob(1, (-2.9f, -1), (-2.4f, -3.4f), (0, -4.2f), (2.4f, -3.4f), (2.9f, -1), (0, -0.8f)));
        rides.AddPlank(still, 15, new(-3, -1), new(3, -1));
        AddMouse(still, 0, 6.6f, 0.9f);

        var rolls = Scene(page, 10, 12);
        // Eight ticks of -45 degrees make one full turn. Only the wheel is on the ticking part;
        // the elephant and the mouse are added to the scene and stay upright.
        rides.AddWheel(rolls.Part("Wheel", new(0, 1.9f, 0)).Ticks(course.Bar(10), (float)course.Beat, 8, new(0, 0, -45)), 0, 5, 8);
        elephant.AddSide(rolls.Sized(0.54f, new(-0.8f, -2.4f, 0)), ParkMood.Shocked, ParkElephant.High);
        // The supports stay behind on the left. Their top is at x -11.2, and the feet stand 4.4 to
        // either side of it.
        foreach (var x in new[] { -15.6f, -6.8f }) rides.AddPlank(rolls, 0, new(-11.2f, 3.6f), new(x, -3.6f));
        AddMouse(rolls, 0, 6.9f, 0.9f);

        var tutu = Scene(page, 12).Sized(0.76f, new(0, -3.2f, 0));
        elephant.AddTorso(tutu);
        elephant.AddDancingLegs(tutu);
        elephant.AddFace(tutu.Part("Face", new(0, 10, 0)), ParkMood.Glad, [new(0.4f, -3, 2), new(2, -4.4f, 1.6f), new(3.6f, -3.4f, 1.2f)], 10);
        // The wheel comes last and on layer 14, so that it lies around the dancer, who is put
        // together from torso, legs and face.
        rides.AddTutu(tutu.Part("Wheel", new(0, 3.4f, 0)), 14, new(6.4f, 1.6f));
        AddMouse(tutu, 0, 13.5f, 1.1f);
    }

    // Balloons lift the mouse, but only the ears of the elephant. They burst, and their strings are his hair.
    private void FlyWithBalloons(SceneObject page)
    {
        AddFloor(page, -2.6f, 2);
        var still = Scene(page, 13, 15);
        // The last bit of i is 0 for -2 and 0 and 1 for -1 and 1, also for negative numbers. The
        // four balloons so stand at x -4.2, -2.1, 0 and 2.1, with heights 5.6 and 6.3 in turn.
        for (var i = -2; i <= 1; i++) AddBalloon(still, new(-1.6f, 3), new(2.1f * i, 5.6f + 0.7f * (i & 1)), 2.2f, 3);
        AddBalloon(still, new(4.2f, 5.2f), new(4.3f, 6.8f), 1.8f, 2.4f);
        elephant.AddSide(still.Sized(0.62f, new(-1, -2.8f, 0)), ParkMood.Hopeful, ParkElephant.Low);
        AddMouse(still, 4.2f, 3.2f, -1, 0, new(0, 2.2f));

        var ears = Scene(page, 15, 16.5f);
        elephant.AddSitting(ears.Sized(0.76f, new(0, -8, 0)), ParkMood.Shocked, ParkElephant.Hanging, 66, 1.4f);
        foreach (var side in Pages.Sides)
            foreach (var (x, y) in new[] { (1.5f, 6.4f), (4.2f, 6) }) AddBalloon(ears, new(2.2f * side, 4.6f), new(x * side, y), 2.4f, 3.2f);
        AddMouse(ears, 0, 2.6f, 0.9f);

        var hair = Scene(page, 16.5f);
        elephant.AddFace(hair.Sized(1.25f, new(0, 1.4f, 0)), ParkMood.Sad, [new(0, -4, 2.2f), new(0.2f, -8, 1.8f), new(0, -14, 1.6f)]);
        // Steps from -3.5 to 3.5 give eight hairs and never hit zero, so the sign always pushes a
        // hair away from the middle. The one at 0.5 bends at x 0.8, the one at 3.5 at x 2.6 and
        // lower.
        for (var i = -3.5f; i < 4; i++)
            rides.AddLine(hair, 14, new(0, 6), new(0.6f * i + 0.5f * MathF.Sign(i), 7 - 0.1f * i * i), new(1.3f * i, 4.6f), new(1.4f * i, 2.9f));
        AddMouse(hair, 0, 6.6f, 0.9f);
    }

    /// <summary>
    /// Ties a balloon to a knot. The string ends at the balloon's origin, and the balloon on layer
    /// 1 covers that end.
    /// </summary>
    private void AddBalloon(SceneObject page, Vector2 knot, Vector2 place, float width, float height)
    {
        rides.AddLine(page, 0, knot, place);
        rides.AddBalloon(page.Part("Balloon", new(place, 0)), 1, width, height);
    }
}
