using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The rides that are still whole. They stand on the horizon at both sides of a wide window, in the colour of the floor.</summary>
internal sealed class DistantFair(ParkPaints paints)
{
    private readonly ParkRides rides = new(paints, paints.Shade, paints.Paper);

    /// <summary>Adds the rides that break last. Their floor is at the height of the origin.</summary>
    /// <param name="count">The number of rides, which is 4 at the start.</param>
    public void Add(SceneObject horizon, int count)
    {
        horizon.Add<StaticObjectsContainer>();
        Action<SceneObject>[] all = [AddSwing, AddWheel, AddCarousel, AddStriker];
        foreach (var add in all[^count..]) add(horizon);
    }

    private void AddSwing(SceneObject horizon)
    {
        var swing = horizon.Part("Swing", new(-14.8f, 0, 0));
        rides.AddPlank(swing, 0, new(-2.4f, 5.6f), new(2.4f, 5.6f));
        foreach (var side in Pages.Sides)
        {
            rides.AddPlank(swing, 0, new(2 * side, 5.6f), new(2.6f * side, -0.2f));
            rides.AddLine(swing, 0, new(side, 5.6f), new(side, 1.6f));
        }

        rides.AddPlank(swing, 0, new(-1.3f, 1.6f), new(1.3f, 1.6f));
    }

    private void AddWheel(SceneObject horizon)
    {
        const float high = 6;
        var wheel = horizon.Part("Wheel", new(-9.6f, high, 0));
        foreach (var side in Pages.Sides) rides.AddPlank(wheel, 0, default, new(3 * side, -high - 0.2f));
        rides.AddWheel(wheel, 0, 4, 8);
    }

    private void AddCarousel(SceneObject horizon)
    {
        var carousel = horizon.Part("Carousel", new(9.9f, 0, 0)).Sized(0.72f);
        rides.AddRoof(carousel.Part("Roof", new(0, 6, 0)), 1);
        rides.AddPlank(carousel, 0, new(-5.2f, 0.2f), new(5.2f, 0.2f));
        foreach (var x in new[] { -3.2f, 3 }) rides.AddHorse(carousel.Part("Horse", new(x, 3, 0)), 0, 3, 3);
    }

    private void AddStriker(SceneObject horizon)
    {
        var striker = horizon.Part("Striker", new(16, 0, 0));
        rides.AddPlank(striker, 0, new(0, -0.2f), new(0, 7));
        foreach (var y in new[] { 1, 2.6f, 4.2f, 5.8f }) rides.AddLine(striker, 0, new(-0.8f, y), new(0.8f, y));
        rides.AddBell(striker.Sized(0.7f, new(0, 7, 0)), 0);
    }
}
