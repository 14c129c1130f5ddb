using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The rides of the morning.
internal sealed partial class ParkCourse
{
    // The elephant holds the small carousel in his trunk and wants to ride it. It breaks, and its roof is his hat.
    private void WishForARide(SceneObject page)
    {
        AddGround(page, -5, 0);
        var wish = Scene(page, 1, 2.25f);
        elephant.AddHill(wish.Sized(1.16f, new(-8, -5, 0)), ParkMood.Hopeful, [new(8.4f, 5.4f, 2.2f), new(10.4f, 5.3f, 1.7f), new(12, 6.6f, 1.2f)]);
        rides.AddCarousel(wish.Sized(0.4f, new(2.7f, 2.7f, 0)), 14);
        AddMouse(wish, 2.7f, 6.5f, -0.8f);

        var hat = Scene(page, 2.25f, 4);
        elephant.AddBust(hat.Sized(0.95f, new(0, 2.7f, 0)), ParkMood.Shocked, Curled);
        rides.AddRoof(hat.Sized(0.7f, new(0.2f, 4.9f, 0), -6), 14);
        foreach (var side in Pages.Sides) rides.AddHorse(hat.Sized(1.5f * side, new(12 * side, 3, 0), 40 * side), 0, 3, 3);
        AddMouse(hat, 0.4f, 7.2f, 0.8f);

        var ticket = Scene(page, 4);
        elephant.AddHill(ticket.Sized(-1.16f, new(7.4f, -6, 0)), ParkMood.Hopeful, ParkElephant.High);
        rides.AddRoof(ticket.Sized(0.5f, new(1.3f, 5, -1), -8), 0);
        rides.AddTicket(ticket.Sized(0.9f, new(-3.4f, 6.6f, 0), 14), 14);
        AddMouse(ticket, 1.6f, 6.7f, -0.8f);
    }

    // The beam of the swing sinks below him. When it breaks, the mouse swings on his trunk.
    private void RideTheSwing(SceneObject page)
    {
        AddGround(page, -0.2f, 1);
        var still = Scene(page, 5, 7);
        foreach (var side in Pages.Sides) rides.AddPlank(still, 0, new(5 * side, 8.2f), new(5 * side, -1));
        rides.AddPlank(still, 2, new(-5, 8.2f), new(-2.8f, 6.8f), new(0, 6.3f), new(2.8f, 6.8f), new(5, 8.2f));
        var swing = still.Part("Swing", new(0, 6.6f, 0), new(0, 0, -1)).Sways(course.Bar(5), 2 * course.Beat, 4, new(0, 0, 2.5f));
        elephant.AddSitting(swing.Sized(0.48f, new(0, -6.2f, 0)), ParkMood.Glad, ParkElephant.Hanging);
        foreach (var side in Pages.Sides) rides.AddRope(swing, 0, new(3 * side, 0.2f), new(3 * side, -6.2f));
        rides.AddPlank(swing, 13, new(-3.4f, -6.2f), new(3.4f, -6.2f));
        AddMouse(still, 0, 6.5f, 0.9f);

        var broken = Scene(page, 7);
        rides.AddPlank(broken, 0, new(-5, -1), new(-4.4f, 8));
        elephant.AddHill(broken.Sized(1.05f, new(-8, -5.4f, -0.2f)), ParkMood.Shocked,
            [new(8, 7.4f, 2.1f), new(8.7f, 10, 1.7f), new(10, 12.2f, 1.4f), new(12, 12.2f, 1.1f)]);
        var seat = broken.Part("Seat", new(3.9f, 7.2f, -0.1f)).Sways(course.Bar(7), course.Beat, 8, new(0, 0, 12));
        foreach (var side in Pages.Sides) rides.AddRope(seat, 0, default, new(1.1f * side, -5.4f));
        rides.AddPlank(seat, 1, new(-1.5f, -5.4f), new(1.5f, -5.4f));
        AddMouse(seat, 0.1f, -5.1f, 0.9f);
    }

    // He runs in the big wheel as a hamster does. Then it turns on his trunk, and its last cars are his earrings.
    private void RideTheWheel(SceneObject page)
    {
        AddGround(page, -1, 2);
        var still = Scene(page, 9, 10);
        foreach (var side in Pages.Sides) rides.AddPlank(still, 0, new(0, 4.2f), new(4.2f * side, -1.6f));
        rides.AddWheel(still.Part("Wheel", new(0, 4.2f, 0)).Ticks(course.Bar(9), (float)course.Beat, 4, new(0, 0, -45)), 2, 4.6f, 8);
        elephant.AddSide(still.Sized(0.5f, new(-0.6f, 0.4f, -0.5f)), ParkMood.Glad, ParkElephant.High);
        AddMouse(still, 4.4f, -0.8f, -1);

        var hoop = Scene(page, 10, 12);
        rides.AddWheel(hoop.Part("Wheel", new(-1.5f, 5.3f, 0)).Ticks(course.Bar(10), (float)course.Beat, 8, new(0, 0, -45)), 0, 3.3f, 6);
        elephant.AddHill(hoop.Sized(-1.05f, new(8.2f, -6.2f, -0.4f)), ParkMood.Shocked, [new(8, 6.4f, 2.1f), new(9.3f, 7.6f, 1.6f), new(9.1f, 10.4f, 1.2f)]);
        AddMouse(hoop, 3.2f, 4, -0.9f);

        var jewels = Scene(page, 12);
        elephant.AddBust(jewels.Sized(0.9f, new(0, 3.6f, 0), 6), ParkMood.Glad, Curled, 12);
        foreach (var side in Pages.Sides)
        {
            var jewel = jewels.Part("Jewel", new(3.6f * side, 2.8f, 0)).Sways(course.Bar(12), course.Beat, 4, new(0, 0, 10));
            rides.AddLine(jewel, 14, default, new(0, -1.8f));
            rides.AddCar(jewel.Sized(1.3f, new(0, -1, 0)), 26);
            AddMouse(jewel, 0, -2, -side);
        }
    }

    // Balloons lift only his trunk. When they have gone, it is too long.
    private void FlyWithBalloons(SceneObject page)
    {
        AddGround(page, -0.4f, 3);
        var still = Scene(page, 13, 14.5f);
        foreach (var (x, y) in new[] { (-0.4f, 6.4f), (1.6f, 7), (3.8f, 6.2f) }) AddBalloon(still, new(1.9f, 4.9f), new(x, y), 2, 2.7f);
        elephant.AddSide(still.Sized(0.56f, new(-2.6f, -0.4f, -0.2f)), ParkMood.Hopeful, ParkElephant.High);
        AddMouse(still, 4, 1, -1);

        var pulled = Scene(page, 14.5f, 16);
        foreach (var (x, y) in new[] { (-3.9f, 6.2f), (3.9f, 6), (-1.4f, 6.9f), (1.5f, 6.7f) }) AddBalloon(pulled, new(0, 5.4f), new(x, y), 2.1f, 2.7f);
        elephant.AddBust(pulled.Sized(0.85f, new(0, 2, 0)), ParkMood.Shocked, [new(0, 1.2f, 1.8f), new(0, 3, 1.4f), new(0.1f, 4.4f, 1.1f)]);

        var hose = Scene(page, 16);
        elephant.AddBust(hose.Sized(0.9f, new(-1.2f, 2.8f, 0)), ParkMood.Sad,
            [new(0, 1.2f, 1.8f), new(0.6f, 3.8f, 1.5f), new(3.2f, 5.2f, 1.4f), new(5.5f, 3.6f, 1.4f), new(5.9f, -2, 1.4f),
                new(6.8f, -8, 1.4f), new(12, -9.6f, 1.3f), new(16, -8, 1.1f)]);
        AddMouse(hose, 1.6f, 7.3f, 0.8f);
    }

    private void AddBalloon(SceneObject page, Vector2 knot, Vector2 place, float width, float height)
    {
        rides.AddLine(page, 0, knot, place);
        rides.AddBalloon(page.Part("Balloon", new(place, 0)), 1, width, height);
    }
}
