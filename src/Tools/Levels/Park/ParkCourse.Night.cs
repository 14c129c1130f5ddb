using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The evening, the night, and the fair that the elephant becomes.
internal sealed partial class ParkCourse
{
    // The outline of a small lamp.
    private const string Lamp = "0.5,0.2 0.2,0.5 -0.2,0.5 -0.5,0.2 -0.5,-0.2 -0.2,-0.5 0.2,-0.5 0.5,-0.2";

    // The elephant puts a foot on the striker, and its bell flies away.
    private void HitTheStriker(SceneObject page)
    {
        var still = Scene(page, 25, 27);
        rides.AddLine(still, 0, new(-4.2f, -12), new(-4.2f, 7));
        still.Draw(1, paints.White, Oval(-4.2f, 7.4f, 2.2f, 2.2f));
        AddFeet(still, 0.9f, new(1.9f, 3.4f));
        AddMouse(still, -1.6f, 0);

        var down = Scene(page, 27);
        rides.AddLine(down, 0, new(-4.2f, -12), new(-4.2f, -3), new(-3, 2), new(-4.6f, 5), new(-3.6f, 9));
        AddFeet(down, 1.1f, new(1.6f, -1));
        AddMouse(down, -3.4f, 6.6f, 1.1f, 40);
    }

    // Draws the foot above the striker. Wide windows show another foot and his belly.
    private void AddFeet(SceneObject page, float size, Vector2 place)
    {
        elephant.AddFoot(page.Sized(size, new(place, 0)));
        elephant.AddFoot(page.Sized(size, new(place.X + 12, -6, 0)));
        page.Draw(2, paints.Hide, Blob(1, (place.X, 9), (place.X + 6, 7.8f), (place.X + 12, 9), (place.X + 12, 14), (place.X, 14)));
    }

    // The bell has put out the light. Only the white parts of the elephant are visible.
    private void PutOutTheLight(SceneObject page)
    {
        elephant.AddFace(page.Sized(1.3f, new(0, 3.6f, 0)), [new(0, -4, 2.2f)]);
        AddMouse(page, -3.4f, 6.4f, 1.2f, -30);
    }

    // The elephant sits before the fair with his back to us. He is visible because he hides the lamps.
    private void SitBeforeTheFair(SceneObject page)
    {
        const int rings = 23;
        const float apart = 0.95f, size = 0.42f, high = 3.4f;
        var lamps = page.Part("Lamps", new(0, high, 0));
        lamps.Add<StaticObjectsContainer>();
        for (var ring = 1; ring < rings; ring++)
            for (var i = 0; i < 6 * ring; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / (6 * ring));
                var place = apart * ring * new Vector2(sin, cos);
                if (MathF.Abs(place.Y + high) < 10.5f) lamps.DrawAt(0, paints.Rail, Lamp, place, size, 0);
            }

        elephant.AddBack(page.Sized(0.86f, new(0, -7, 0)));
    }

    // The mouse holds up a ticket, because it wants to ride the elephant.
    private void BuyATicket(SceneObject page)
    {
        elephant.AddSide(page.Sized(-1.3f, new(8, -3, 0)), [new(7.9f, 5.8f, 2.1f), new(8.7f, 4.4f, 1.6f), new(8.3f, 3.2f, 1.2f)]);
        rides.AddTicket(page.Sized(0.9f, new(-3.3f, 0.6f, 0), 14), 6);
        AddMouse(page, -3.8f, -3.4f, 1.6f);
    }

    // Mice slide down the trunk.
    private void SlideDownTheTrunk(SceneObject page)
    {
        elephant.AddSide(page.Sized(2.4f, new(-15.6f, -11, 0)), [new(7.4f, 4.7f, 2.2f), new(9, 3.9f, 1.7f), new(10.8f, 3.9f, 1.4f), new(12.4f, 5, 1.1f)]);
        AddMouse(page, 0.6f, 4, 1.3f, -50);
        AddMouse(page, 3.4f, 1.6f, 1.3f, -20);
        AddMouse(page, 8.2f, 0.1f, 1.3f);
        AddMouse(page, 11.8f, 0.7f, 1.3f, 24);
    }

    // Mice climb the elephant, and he becomes a carousel. The white line runs up his trunk to the mouse on the roof.
    private void BecomeTheRide(SceneObject page)
    {
        const float rim = 4.1f, tip = -2.9f;
        page.Draw(0, paints.Hide, Blob(1, (-3, 2), (-5.4f, -4), (-5.8f, -14), (0, -15), (5.8f, -14), (5.4f, -4), (3, 2)));
        page.AddLimb(1, paints.Paper, new(0, 0, 2.7f), new(0.1f, -2.5f, 2.2f));
        elephant.AddFace(page.Sized(0.9f, new(0, 1.8f, 0)), [new(0, -4, 2.2f), new(0.2f, -5.2f, 1.8f)], folds: 0);

        var climb = Scene(page, 35, 36);
        foreach (var (x, y, turn) in new[]
        {
            (0f, 5.2f, 0), (-3.4f, 4.8f, 10), (3.6f, 4.8f, -10), (-3.8f, -5, 20), (4, -6, -20), (-4.4f, 0, 10), (4.2f, 0, -20),
        })
            AddMouse(climb, x, y, x > 0 ? -1.1f : 1.1f, turn);

        var ride = Scene(page, 36);
        rides.AddRoof(ride.Part("Roof", new(0, rim, 0)), 8);
        AddMouse(ride, 0, rim + 3.4f, 1);
        page.Part("Line", new(0.2f, tip, 0)).Flows(course.Song.End + 2 * course.Beat, 0.2f, isUpwards: true, Ease.OutQuad)
            .Draw(7, paints.White, new(-0.3f, 0), new(0.3f, 0), new(0.3f, rim - tip), new(-0.7f, rim - tip));
        foreach (var side in Pages.Sides)
            foreach (var (x, turn) in new[] { (4.2f, 0), (5, 50), (5.2f, 76) })
            {
                var car = ride.Part("Chain", new(x * side, rim, 0), new(0, 0, turn * side)).Sways(course.Bar(36), course.Beat, 16, new(0, 0, 4));
                var length = 3.4f + 0.08f * turn;
                rides.AddLine(car, 6, default, new(0, -length));
                rides.AddCar(car.Part("Car", new(0, -length, 0)), 14);
                AddMouse(car, 0, -length - 0.8f, side);
            }
    }
}
