using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The rides that are still whole. They stand at both sides of a wide window, on the ground that sags below the elephant.</summary>
internal sealed class DistantFair(ParkPaints paints)
{
    private readonly ParkRides rides = new(paints, paints.Shade, paints.Paper);

    /// <summary>Adds the rides that break last.</summary>
    /// <param name="height">The height of the ground at a distance from the middle.</param>
    /// <param name="count">The number of rides, which is 4 at the start.</param>
    public void Add(SceneObject page, Func<float, float> height, int count)
    {
        page.Add<StaticObjectsContainer>();
        (float X, Action<SceneObject> Draw)[] all = [(-15.2f, AddSwing), (-9.8f, AddWheel), (10, AddCarousel), (15.8f, AddStriker)];
        foreach (var (x, draw) in all[^count..])
        {
            var slope = MathF.Atan(height(x + 0.5f) - height(x - 0.5f)) / Maths.Radians;
            draw(page.Part("Ride", new(x, height(x) + 0.1f, 0), new(0, 0, slope)));
        }
    }

    private void AddSwing(SceneObject swing)
    {
        rides.AddPlank(swing, 0, new(-2.4f, 5.6f), new(2.4f, 5.6f));
        foreach (var side in Pages.Sides)
        {
            rides.AddPlank(swing, 0, new(2 * side, 5.6f), new(2.6f * side, -0.8f));
            rides.AddLine(swing, 0, new(side, 5.6f), new(side, 1.6f));
        }

        rides.AddPlank(swing, 0, new(-1.3f, 1.6f), new(1.3f, 1.6f));
    }

    private void AddWheel(SceneObject ground)
    {
        const float high = 4.6f;
        var wheel = ground.Part("Wheel", new(0, high, 0));
        foreach (var side in Pages.Sides) rides.AddPlank(wheel, 0, default, new(2.2f * side, -high - 0.8f));
        rides.AddWheel(wheel, 0, 3, 8);
    }

    private void AddCarousel(SceneObject ground) => rides.AddCarousel(ground.Sized(0.7f, new(0, 0.2f, 0)), 0);

    private void AddStriker(SceneObject striker)
    {
        rides.AddPlank(striker, 0, new(0, -0.8f), new(0, 6));
        foreach (var y in new[] { 1, 2.4f, 3.8f, 5.2f }) rides.AddLine(striker, 0, new(-0.8f, y), new(0.8f, y));
        rides.AddBell(striker.Sized(0.7f, new(0, 6, 0)), 0);
    }
}
