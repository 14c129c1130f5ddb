using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the day.
internal sealed partial class ParkCourse
{
    // The elephant stands on the low end of a seesaw, and the mouse sits at the high end. The plank bends at a right angle, and its halves are his skis.
    private void RideTheSeesaw(SceneObject page)
    {
        var still = Scene(page, 1, 2);
        AddSeesaw(still, new(1.4f, 1.6f), new(-12, -11.8f), new(1.4f, 1.6f), new(5.2f, 5.4f));
        elephant.AddSide(still.Sized(0.72f, new(-1.7f, -1.3f, 0), 45), [new(8, 6, 2.1f), new(10, 5.6f, 1.7f), new(12, 6.6f, 1.2f)]);
        AddMouse(still, 4.3f, 4.8f, 1.2f, 45);

        var bent = Scene(page, 2, 4);
        AddSeesaw(bent, new(3.6f, -4.2f), new(-20, -4), new(-3, -4), new(2, -4), new(4.3f, -3), new(4.9f, 0), new(4.9f, 6.4f));
        elephant.AddSide(bent.Sized(0.92f, new(-3.4f, -3.8f, 0)), [new(7.9f, 6, 2.1f), new(9, 7.8f, 1.7f), new(8.8f, 10.6f, 1.2f)]);
        AddMouse(bent, 4.5f, 6.4f, -1.2f);

        const float slope = -24;
        var skis = Scene(page, 4).Part("Slope", new(0, -0.6f, 0), new(0, 0, slope));
        skis.Draw(0, paints.Shade, Box(-24, 24, -24, -0.3f));
        rides.AddPlank(skis, 6, new(-4.8f, 0), new(2.8f, 0), new(4, 0.2f), new(4.7f, 1.1f));
        elephant.AddSide(skis.Sized(0.68f, new(-1.2f, 0.1f, 0)), ParkElephant.Glad);
        AddMouse(skis, -4, 6);
    }

    private void AddSeesaw(SceneObject page, Vector2 pivot, params Vector2[] plank)
    {
        page.Draw(0, paints.Shade, pivot, new(pivot.X - 6, -14), new(pivot.X + 6, -14));
        rides.AddPlank(page, 1, plank);
    }

    // The seat of a swing is too small for the elephant. The beam bends, and at last the ropes wrap him like a parcel.
    private void RideTheSwing(SceneObject page)
    {
        var still = Scene(page, 5, 6);
        rides.AddLine(still, 0, new(-20, 7.6f), new(-6, 7.4f), new(0, 6.2f), new(6, 7.4f), new(20, 7.6f));
        elephant.AddBack(still.Sized(0.86f, new(0, -5.4f, 0)));
        AddSwing(still, 6.7f, -5);
        AddMouse(still, -3.8f, 7, 1.1f);

        var low = Scene(page, 6, 7);
        rides.AddLine(low, 0, new(-20, 9), new(-5, 8), new(0, 3), new(5, 8), new(20, 9));
        elephant.AddBack(low.Sized(0.98f, new(0, -9.4f, 0)));
        AddSwing(low, 5.4f, -9);
        AddMouse(low, 0, 3.2f, 1.1f);

        var parcel = Scene(page, 7).Sized(0.96f, new(0, -8, 0));
        elephant.AddBack(parcel);
        rides.AddPlank(parcel, 7, new(-4, 7), new(0, 6.3f), new(4, 7));
        rides.AddPlank(parcel, 7, new(-5.3f, 3.2f), new(0, 2.5f), new(5.3f, 3.2f));
        foreach (var side in Pages.Sides)
        {
            // The rope cuts into him.
            parcel.Draw(5, paints.Paper, new(6.5f * side, 4.2f), new(5.3f * side, 3.2f), new(6.5f * side, 2.2f));
            rides.AddLine(parcel, 0, new(5.3f * side, 3.2f), new(7 * side, 2), new(9 * side, 0.6f), new(12 * side, 1.6f), new(15 * side, 0.2f),
                new(20 * side, 1));
        }

        rides.AddBow(parcel.Part("Bow", new(0, 12.6f, 0)), 6);
        AddMouse(parcel, 0, 13.6f);
    }

    // Draws the ropes and the seat of the swing.
    private void AddSwing(SceneObject page, float top, float seat)
    {
        const float half = 3;
        foreach (var side in Pages.Sides) rides.AddLine(page, 7, new(half * side, top), new(half * side, seat));
        rides.AddPlank(page, 7, new(-half, seat), new(0, seat - 0.8f), new(half, seat));
    }

    // The elephant stands in the lowest car of the big wheel. The wheel becomes an egg, and then his tutu.
    private void RideTheWheel(SceneObject page)
    {
        AddWheel(Scene(page, 9, 10), 4, new(3.9f, 3.9f), new(-0.6f, -5.4f), 0.72f);
        AddWheel(Scene(page, 10, 12), 2.4f, new(2.1f, 5.2f), new(-1.2f, -10.6f), 0.98f);

        var tutu = Scene(page, 12).Sized(0.86f, new(0, -3.6f, 0));
        elephant.AddBack(tutu);
        elephant.AddDancingLegs(tutu);
        rides.AddTutu(tutu.Part("Wheel", new(0, 7, 0)), 6, new(6, 1.3f));
        AddMouse(tutu, 0, 12.4f);
    }

    // Draws the wheel around a point at the height `middle`, and the elephant in its lowest car.
    private void AddWheel(SceneObject page, float middle, Vector2 radius, Vector2 floor, float size)
    {
        const float half = 5.6f;
        rides.AddWheel(page.Part("Wheel", new(0, middle, 0)), 0, radius, 8);
        foreach (var side in Pages.Sides) rides.AddLine(page, 0, new(0, middle - radius.Y), floor + size * new Vector2(half * side, 0));
        rides.AddPlank(page, 7, floor - new Vector2(half * size, 0), floor + new Vector2(half * size, 0));
        elephant.AddSide(page.Sized(size, new(floor, 0)), ParkElephant.Sad);
        AddMouse(page, 0, middle + radius.Y - 0.6f, 1.1f);
    }

    // Balloons do not lift the elephant. They become longer and burst, and their strings are his hair.
    private void FlyWithBalloons(SceneObject page)
    {
        var still = Scene(page, 13, 15);
        AddBalloons(still, new(-3.4f, 0.4f), 2.3f, 3.2f, 6.2f);
        elephant.AddSide(still.Sized(0.62f, new(0.4f, -2.4f, 0)), ParkElephant.Glad);
        AddMouse(still, -0.2f, 3.8f);

        var tight = Scene(page, 15, 16.5f);
        AddBalloons(tight, new(-2.6f, 3), 1.3f, 7, 5.2f);
        elephant.AddSide(tight.Sized(0.9f, new(2.6f, -6, 0)), ParkElephant.Glad, [new(-6, 7.6f, 0.4f), new(-5.8f, 9, 0.34f)]);
        AddMouse(tight, 1.6f, 3.2f);

        var hair = Scene(page, 16.5f);
        elephant.AddFace(hair.Sized(0.94f, new(0, 2.4f, 0)), [new(0, -4, 2.2f), new(0.2f, -8, 1.8f), new(0, -14, 1.6f)]);
        for (var i = -3.5f; i < 4; i++)
            rides.AddLine(hair, 7, new(0, 6.4f), new(0.7f * i, 7.4f - 0.1f * i * i), new(1.1f * i, 5), new(1.2f * i, 3.2f));
        AddMouse(hair, 0, 7.2f, 1);
    }

    private void AddBalloons(SceneObject page, Vector2 knot, float width, float height, float bottom)
    {
        for (var i = -2; i <= 2; i++)
        {
            var end = new Vector2((width + 0.2f) * i, bottom - 0.6f * Math.Abs(i) + (i % 2 == 0 ? 0.8f : 0));
            rides.AddLine(page, 0, knot, end);
            rides.AddBalloon(page.Part("Balloon", new(end, 0)), 1, width, height);
        }
    }

    // The elephant sinks into the trampoline, until only his trunk is above the ground.
    private void SinkIntoTheTrampoline(SceneObject page)
    {
        var still = Scene(page, 17, 18);
        rides.AddLine(still, 0, new(-20, 3), new(-5.3f, 3), new(-4.8f, -2.6f), new(-3.4f, -5.6f), new(0, -6.4f), new(3.4f, -5.6f), new(4.8f, -2.6f),
            new(5.3f, 3), new(20, 3));
        elephant.AddBack(still.Sized(0.66f, new(0, -6, 0)));
        AddMouse(still, 4.3f, 3, -1.2f);

        var deep = Scene(page, 18);
        foreach (var side in Pages.Sides)
            rides.AddLine(deep, 0, new(20 * side, 6), new(5.2f * side, 6), new(4.4f * side, 0), new(4.8f * side, -12));
        elephant.AddBack(deep.Sized(0.8f, new(0, -10.6f, 0)));
        elephant.AddTrunk(deep, 2, [new(0, -2, 2), new(-0.6f, 1.4f, 1.5f), new(0.4f, 4, 1.1f), new(1.6f, 4.6f, 0.9f)]);
        AddMouse(deep, 4.2f, 6, -1.2f);
    }

    // The elephant is tiny in the sky, and his shadow grows with each beat. At last, one sees only his soles.
    private void FallFromTheSky(SceneObject page)
    {
        var sky = Scene(page, 19, 20.5);
        elephant.AddSide(sky.Sized(0.2f, new(0, 6.6f, 0)), ParkElephant.Glad);
        sky.Part("Shadow", new(0, -4, 0)).Scales(new(1.36f, 1.36f, 1), [.. course.Beats(course.Bar(19.25), course.Bar(20.5))])
            .Draw(0, paints.Hide, Oval(0, 0, 3, 1.4f));
        AddMouse(sky, 3, 0.6f, -1.2f, -30);
        elephant.AddSoles(Scene(page, 20.5));
    }

    // The carousel tilts, and all horses slide towards the elephant. In the end, its roof is his hat.
    private void RideTheCarousel(SceneObject page)
    {
        AddCarousel(Scene(page, 21, 22), 0, new(-0.4f, 0.7f), -4.6f);
        AddCarousel(Scene(page, 22, 24), 24, new(1.2f, 0.56f), -3.2f, -5.8f, -8.4f, -11, -14.6f);

        var hat = Scene(page, 24);
        elephant.AddSide(hat.Sized(1.6f, new(-6.6f, -10.6f, 0)), ParkElephant.Sad);
        rides.AddRoof(hat.Part("Roof", new(0.6f, 3.7f, 0), new(0, 0, -12)), 8);
        AddMouse(hat, 1.4f, 7.1f, 1.1f, -12);
    }

    // Draws the carousel, turned by `turn` degrees. `rider` is the position and the size of the elephant, and the mouse rides the first horse.
    private void AddCarousel(SceneObject page, float turn, (float X, float Size) rider, params float[] horses)
    {
        var plate = page.Sized(-0.92f, new(0, 1.9f, 0), turn);
        rides.AddRoof(plate.Part("Roof", new(0, 4.6f, 0)), 8);
        rides.AddLine(plate, 6, new(-26, -1.8f), new(-5, -1.9f), new(rider.X - 2.6f, -3.2f), new(rider.X + 2, -3.2f), new(5, -1.9f), new(26, -1.8f));
        AddMouse(plate, horses[0], 0.3f, 1);
        foreach (var x in horses) rides.AddHorse(plate.Part("Horse", new(x, 0, 0)), 6, 4);
        elephant.AddSide(plate.Sized(rider.Size, new(rider.X, -3, 0)), ParkElephant.Sad);
    }
}
