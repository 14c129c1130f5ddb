using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The night, and the fair that the elephant becomes.
internal sealed partial class ParkCourse
{
    // No ride is left. One sees only the cuts of the elephant, who is sad.
    private void StayAlone(SceneObject page)
    {
        var near = Scene(page, 28.5f, 30);
        elephant.AddSide(near.Sized(1.24f, new(-6.6f, -5.6f, 0)), ParkMood.Sad, ParkElephant.Low);
        AddVisitor(near, 12.5f, -5.6f);

        var alone = Scene(page, 30);
        elephant.AddSitting(alone.Sized(0.84f, new(0, -7, 0)), ParkMood.Sad, ParkElephant.Hanging, -16);
        rides.AddTicket(alone.Sized(0.6f, new(3.6f, -2.6f, 0), -10), 14);
        AddMouse(alone, 4.6f, -7, -1.3f, 0, new(0.7f, 3));
    }

    // Adds a mouse with a ticket, which only wide windows show.
    private void AddVisitor(SceneObject scene, float x, float floor)
    {
        rides.AddTicket(scene.Sized(0.5f, new(x, floor + 3.6f, 0), 10), 14);
        AddMouse(scene, x, floor, -1.2f, 0, new(0, 2.9f));
    }

    // The mouse holds up a ticket, because it wants to ride the elephant.
    private void TakeATicket(SceneObject page)
    {
        AddFloor(page, -3.4f);
        var scene = Scene(page, 31.5f);
        elephant.AddSide(scene.Sized(-1.3f, new(8.9f, -5, 0)), ParkMood.Shocked, ParkElephant.High);
        rides.AddTicket(scene.Sized(0.84f, new(-3.3f, 0.8f, 0), 10), 14);
        AddMouse(scene, -3.6f, -3.4f, 1.3f, 0, new(0.3f, 2.9f));
    }

    // Mice slide down the trunk.
    private void SlideDownTheTrunk(SceneObject page)
    {
        AddFloor(page, -8.5f);
        elephant.AddSide(page.Sized(1.8f, new(-11.6f, -8.6f, -0.2f)), ParkMood.Glad,
            [new(7.4f, 4.7f, 2.2f), new(9, 3.9f, 1.7f), new(10.8f, 3.9f, 1.4f), new(12.4f, 5, 1.1f)]);
        foreach (var (x, y, turn) in new[] { (1.3f, 3.3f, -50), (3, 1.3f, -42), (4.9f, 0, -20), (7.6f, -0.4f, 10), (10.3f, 1.2f, 30) })
            AddMouse(page, x, y, 1.1f, turn);
    }

    // Mice climb the elephant, and he becomes a carousel. The white line runs up his trunk to the mouse on the roof.
    private void BecomeTheRide(SceneObject page)
    {
        const float rim = 3.7f, tip = -2.9f;
        AddFloor(page, -5);
        elephant.AddTorso(page.Sized(1.2f, new(0, -11, -0.2f)));
        elephant.AddFace(page.Sized(0.9f, new(0, 1.6f, -0.2f)), ParkMood.Glad, [new(0, -4, 2.2f), new(0.2f, -5.2f, 1.8f)], hasRings: false);

        var climb = Scene(page, 35, 36);
        foreach (var (x, y, turn) in new[]
        {
            (0f, 5.2f, 0), (-3.4f, 4.8f, 10), (3.6f, 4.8f, -10), (-3.8f, -5, 20), (4, -6, -20), (-4.4f, 0, 10), (4.2f, 0, -20),
        })
            AddMouse(climb, x, y, x > 0 ? -1.1f : 1.1f, turn);
        foreach (var x in new[] { 8.8f, 11.7f, 14.6f }) AddVisitor(climb, x, -5);

        var ride = Scene(page, 36);
        rides.AddRoof(ride.Part("Roof", new(0, rim, 0)), 14);
        AddMouse(ride, 0, rim + 3.4f, 0.9f);
        page.Part("Line", new(0.2f, tip, 0)).Flows(course.Song.End + 2 * course.Beat, 0.2f, isUpwards: true, Ease.OutQuad)
            .Draw(16, paints.White, new(-0.3f, 0), new(0.3f, 0), new(0.3f, rim - tip), new(-0.7f, rim - tip));
        foreach (var side in Pages.Sides)
            foreach (var (x, turn) in new[] { (3.9f, 0), (5, 50), (5.2f, 76) })
            {
                var car = ride.Part("Chain", new(x * side, rim, 0), new(0, 0, turn * side)).Sways(course.Bar(36), course.Beat, 16, new(0, 0, 4));
                var length = 3.4f + 0.08f * turn;
                rides.AddLine(car, 13, default, new(0, -length));
                rides.AddCar(car.Part("Car", new(0, -length, 0)), 26);
                AddMouse(car, 0, -length - 0.8f, -side);
            }
    }
}
