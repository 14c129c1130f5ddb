using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The night, and the fair that the elephant becomes.
internal sealed partial class ParkCourse
{
    // No ride is left. The mouse brings a ticket, and is as large as his eye.
    private void StayAlone(SceneObject page)
    {
        AddGround(page, -5, 4);
        var alone = Scene(page, 28.5f, 30);
        elephant.AddHill(alone.Sized(1.1f, new(-8.6f, -6.2f, 0)), ParkMood.Sad,
            [new(7.8f, 5.4f, 2.1f), new(10, 4.7f, 1.8f), new(14, 4.6f, 1.6f), new(19, 5, 1.4f), new(22, 6.4f, 1.1f)]);
        AddMoon(alone);

        var near = Scene(page, 30);
        elephant.AddHill(near.Sized(2.1f, new(-12.8f, -10.6f, 0)), ParkMood.Sad, [new(8.8f, 5.9f, 2.2f), new(11, 5.9f, 1.7f), new(13, 7.2f, 1.2f)]);
        rides.AddTicket(near.Sized(0.7f, new(2.6f, 7.8f, 0), -10), 14);
        AddMouse(near, 3.6f, 3.6f, -1.5f, 0, new(0.5f, 2.8f));
    }

    // The mouse rides on his trunk, and then the others slide down it.
    private void CarryTheMice(SceneObject page)
    {
        AddGround(page, -1.4f, 4);
        var first = Scene(page, 31.5f, 33);
        elephant.AddHill(first.Sized(-1.2f, new(8.4f, -5.2f, 0)), ParkMood.Shocked, ParkElephant.High);
        AddMouse(first, -3.2f, 6.6f, 1);

        var slide = Scene(page, 33);
        elephant.AddHill(slide.Sized(1.4f, new(-10, -6.6f, 0)), ParkMood.Glad, [new(8.4f, 5.6f, 2.2f), new(10.4f, 5, 1.7f), new(12.6f, 5.6f, 1.2f)]);
        foreach (var (x, y, turn) in new[] { (-2.4f, 6.9f, -4), (0.4f, 4.4f, -50), (2.4f, 2.2f, -30), (4.6f, 1.4f, 0) }) AddMouse(slide, x, y, 1, turn);
    }

    // Adds a mouse with a ticket.
    private void AddVisitor(SceneObject scene, float x, float y)
    {
        var side = -MathF.Sign(x);
        rides.AddTicket(scene.Sized(0.5f, new(x + 0.6f * side, y + 3.4f, 0), 10), 14);
        AddMouse(scene, x, y, 1.1f * side, 0, new(0.5f, 2.9f));
    }

    // He wears all the rides, and the white line runs up his trunk to the mouse on the roof.
    private void BecomeTheFair(SceneObject page)
    {
        const float rim = 4.5f, tip = -1.6f;
        AddGround(page, -0.8f, 4);
        var open = Scene(page, 35, 36);
        elephant.AddSide(open.Sized(0.56f, new(-0.7f, -0.6f, 0)), ParkMood.Glad, ParkElephant.High);
        rides.AddCarousel(open.Sized(0.36f, new(-1.6f, 5, 0)), 14);
        foreach (var x in new[] { -16, -13, -10, -7, 8, 11, 14, 17 }) AddVisitor(open, x, 1.4f);

        var ride = Scene(page, 36);
        elephant.AddBust(ride.Sized(0.9f, new(0, 2.4f, -0.2f)), ParkMood.Glad, [new(0, -4, 2.2f), new(0.2f, -5.2f, 1.8f)]);
        rides.AddRoof(ride.Sized(0.86f, new(0, rim, 0)), 14);
        AddMouse(ride, 0, rim + 2.8f, 0.7f);
        page.Part("Line", new(0.2f, tip, -2)).Flows(course.Song.End + 2 * course.Beat, 0.2f, isUpwards: true, Ease.OutQuad)
            .Draw(16, paints.White, new(-0.3f, 0), new(0.3f, 0), new(0.3f, rim - tip), new(-0.7f, rim - tip));
        foreach (var side in Pages.Sides)
            foreach (var (x, turn) in new[] { (3.7f, 0), (4.2f, 50), (4.4f, 76) })
            {
                var car = ride.Part("Chain", new(x * side, rim, 0), new(0, 0, turn * side)).Sways(course.Bar(36), course.Beat, 16, new(0, 0, 4));
                var length = 3.4f + 0.06f * turn;
                rides.AddLine(car, 13, default, new(0, -length));
                rides.AddCar(car.Part("Car", new(0, -length, 0)), 26);
                AddMouse(car, 0, -length - 0.8f, -side);
            }
    }
}
