using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the day.
internal sealed partial class ParkCourse
{
    // The elephant stands on the low end of a seesaw, and the mouse sits at the high end. The plank bends, and then it breaks.
    private void RideTheSeesaw(SceneObject page)
    {
        var still = Scene(page, 1, 2);
        AddSeesaw(still, new(1.4f, 1.6f), new(-12, -11.8f), new(1.4f, 1.6f), new(5.2f, 5.4f));
        elephant.AddSide(still.Sized(0.72f, new(-1.7f, -1.3f, 0), 45), [new(8, 6, 2.1f), new(10, 5.6f, 1.7f), new(12, 6.6f, 1.2f)]);
        AddMouse(still, 4.3f, 4.8f, 1.2f, 45);

        var bent = Scene(page, 2, 4);
        AddSeesaw(bent, new(1.6f, -0.2f), new(-9, -6), new(-3, -4.6f), new(1.6f, -0.2f), new(4, 4.6f), new(4.4f, 9));
        elephant.AddSide(bent.Sized(0.94f, new(-3, -4.2f, 0), 32), ParkElephant.Glad);
        AddMouse(bent, 4.1f, 8, 1.2f, 80);

        var broken = Scene(page, 4);
        broken.Draw(1, paints.Rail, new(-6.4f, 9.6f), new(-5.8f, 8.8f), new(-5.1f, 9.2f), new(-1.6f, -3), new(-2.6f, -3));
        broken.Draw(1, paints.Rail, new(6.2f, 7.6f), new(5.5f, 7.4f), new(5, 8.2f), new(1.6f, -3), new(2.6f, -3));
        elephant.AddSide(broken.Sized(-0.86f, new(-0.8f, 2.6f, 0), 180), ParkElephant.Sad);
        AddMouse(broken, 0.4f, 6, 1.3f, -30);
    }

    private void AddSeesaw(SceneObject page, Vector2 pivot, params Vector2[] plank)
    {
        page.Draw(0, paints.Shade, pivot, new(pivot.X - 6, -14), new(pivot.X + 6, -14));
        page.AddLine(1, paints.Rail, 0.5f, plank);
    }

    // The seat of a swing is too small for the elephant. The beam breaks, and the ropes wrap him like a parcel.
    private void RideTheSwing(SceneObject page)
    {
        var still = Scene(page, 5, 6);
        rides.AddLine(still, 0, new(-20, 8.4f), new(-6, 8.2f), new(0, 7), new(6, 8.2f), new(20, 8.4f));
        elephant.AddBack(still.Sized(0.9f, new(0, -5.4f, 0)));
        AddSwing(still, 7.4f, -5);
        AddMouse(still, -3.9f, 7.7f, 1.1f);

        var low = Scene(page, 6, 7);
        rides.AddLine(low, 0, new(-20, 9), new(-5, 8), new(0, 3), new(5, 8), new(20, 9));
        elephant.AddBack(low.Sized(0.98f, new(0, -9.4f, 0)));
        AddSwing(low, 5.4f, -9);
        AddMouse(low, 0, 3.2f, 1.1f);

        var parcel = Scene(page, 7).Sized(0.96f, new(0, -8, 0));
        elephant.AddBack(parcel);
        parcel.AddLine(7, paints.Rail, 0.5f, new(-3.4f, 7), new(0, 6.3f), new(3.4f, 7));
        parcel.AddLine(7, paints.Rail, 0.5f, new(-5.3f, 3.2f), new(0, 2.5f), new(5.3f, 3.2f));
        foreach (var side in Pages.Sides)
        {
            // The rope cuts into him.
            parcel.Draw(5, paints.Paper, new(6.5f * side, 4.2f), new(5.3f * side, 3.2f), new(6.5f * side, 2.2f));
            rides.AddLine(parcel, 0, new(5.3f * side, 3.2f), new(7 * side, 2), new(9 * side, 0.6f), new(12 * side, 1.6f), new(15 * side, 0.2f), new(20 * side, 1));
        }

        rides.AddBow(parcel.Part("Bow", new(0, 12.6f, 0)), 6);
        AddMouse(parcel, 0, 13.6f);
    }

    // Draws the ropes and the seat of the swing.
    private void AddSwing(SceneObject page, float top, float seat)
    {
        const float half = 3;
        foreach (var side in Pages.Sides) rides.AddLine(page, 7, new(half * side, top), new(half * side, seat));
        page.AddLine(7, paints.Rail, 0.5f, new(-half, seat), new(0, seat - 0.8f), new(half, seat));
    }

    // The elephant sits in the lowest car of the big wheel. The wheel becomes an egg, and then his tutu.
    private void RideTheWheel(SceneObject page)
    {
        var still = Scene(page, 9, 10);
        rides.AddWheel(still.Part("Wheel", new(0, 3, 0)), 0, new(4.6f, 4.6f), 8);
        elephant.AddBack(still.Sized(0.84f, new(0, -11, 0)));
        AddMouse(still, 0, 7, 1.1f);

        var egg = Scene(page, 10, 12);
        rides.AddWheel(egg.Part("Wheel", new(0, 0, 0)), 0, new(2.6f, 7.6f), 8);
        elephant.AddBack(egg.Sized(1.1f, new(0, -15, 0)));
        AddMouse(egg, 0, 7, 1.1f);

        var tutu = Scene(page, 12).Sized(0.86f, new(0, -3.6f, 0));
        elephant.AddBack(tutu);
        elephant.AddHindLegs(tutu);
        rides.AddTutu(tutu.Part("Wheel", new(0, 7, 0)), 6, new(6, 1.3f));
        AddMouse(tutu, 0, 12.4f);
    }

    // Balloons do not lift the elephant. They become longer and burst, and their strings are his hair.
    private void FlyWithBalloons(SceneObject page)
    {
        foreach (var (from, to, width, height, bottom) in new[] { (13, 15, 3.4f, 4.2f, 5f), (15, 16.5f, 1.9f, 7.4f, 2.4f) })
        {
            var scene = Scene(page, from, to);
            AddBalloons(scene, new(-3.4f, -0.6f), width, height, bottom);
            elephant.AddSide(scene.Sized(0.62f, new(0.4f, -3.2f, 0)), ParkElephant.Glad);
        }

        var hair = Scene(page, 16.5f);
        elephant.AddFace(hair.Sized(0.94f, new(0, 2.4f, 0)), [new(0, -4, 2.2f), new(0.2f, -8, 1.8f), new(0, -14, 1.6f)]);
        for (var i = -3.5f; i < 4; i++)
            rides.AddLine(hair, 7, new(0, 6.4f), new(0.7f * i, 7.4f - 0.1f * i * i), new(1.1f * i, 5), new(1.2f * i, 3.2f));
    }

    private void AddBalloons(SceneObject page, Vector2 knot, float width, float height, float bottom)
    {
        for (var i = -4; i <= 4; i++)
        {
            var end = new Vector2(2.5f * i, bottom - 0.6f * Math.Abs(i) + (i % 2 == 0 ? 0.8f : 0));
            rides.AddLine(page, 0, knot, end);
            rides.AddBalloon(page.Part("Balloon", new(end, 0)), 1, width, height);
        }
    }

    // The elephant sinks into the trampoline, until only his trunk is above the ground.
    private void SinkIntoTheTrampoline(SceneObject page)
    {
        var still = Scene(page, 17, 18);
        rides.AddLine(still, 0, new(-20, 3), new(-5, 3), new(-3.4f, -3), new(0, -6), new(3.4f, -3), new(5, 3), new(20, 3));
        elephant.AddBack(still.Sized(0.66f, new(0, -5.8f, 0)));
        AddMouse(still, 4.6f, 3);

        var deep = Scene(page, 18);
        foreach (var side in Pages.Sides)
            rides.AddLine(deep, 0, new(20 * side, 6), new(5.2f * side, 6), new(4.4f * side, 0), new(4.8f * side, -12));
        elephant.AddBack(deep.Sized(0.8f, new(0, -10.6f, 0)));
        deep.AddLimb(2, paints.Hide, new(0, -2, 2), new(-0.6f, 1.4f, 1.5f), new(0.4f, 4, 1.1f), new(1.6f, 4.6f, 0.9f));
        AddMouse(deep, 4.4f, 6, -1.2f);
    }

    // The elephant is tiny in the sky, and his shadow grows with each beat.
    private void FallFromTheSky(SceneObject page)
    {
        elephant.AddSide(page.Sized(0.2f, new(0, 6.6f, 0)), ParkElephant.Glad);
        page.Part("Shadow", new(0, -4, 0)).Scales(new(1.36f, 1.36f, 1), [.. course.Beats(course.Bar(19.25), course.Bar(21))]).Draw(0, paints.Hide, Oval(0, 0, 3, 1.4f));
        AddMouse(page, 3.4f, 0.6f, -1.2f, -30);
    }

    // The carousel tilts, and all horses slide towards the elephant. In the end, its roof is his hat.
    private void RideTheCarousel(SceneObject page)
    {
        foreach (var (from, to, turn) in new[] { (21, 22, 0), (22, 24, -24) })
        {
            var plate = Scene(page, from, to).Part("Plate", new(0, 1, 0), new(0, 0, turn));
            rides.AddRoof(plate.Part("Roof", new(0, 4.6f, 0)), 8);
            rides.AddLine(plate, 0, new(-6, -3), new(6, -3));
            foreach (var x in turn == 0 ? [-4.4f, 4.4f] : new[] { 1.6f, 4 }) rides.AddHorse(plate.Part("Horse", new(x, 0, 0)), 6, 4);
            elephant.AddSide(plate.Sized(0.76f, new(turn == 0 ? -1 : 0, -3, 0)), ParkElephant.Sad);
        }

        var hat = Scene(page, 24);
        elephant.AddSide(hat.Sized(1.6f, new(-6.6f, -10.6f, 0)), ParkElephant.Sad);
        rides.AddRoof(hat.Part("Roof", new(0.6f, 4.2f, 0), new(0, 0, -12)), 8);
    }
}
