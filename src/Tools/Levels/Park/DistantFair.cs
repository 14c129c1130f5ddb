using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The rides at both sides of a wide window. They stand on the ground, which sags below the elephant, until he breaks them.</summary>
internal sealed class DistantFair(ParkRides rides)
{
    /// <summary>Adds the rides.</summary>
    /// <param name="height">The height of the ground at a distance from the middle.</param>
    /// <param name="broken">The number of rides that lean and have sunk into the ground.</param>
    public void Add(SceneObject page, Func<float, float> height, int broken)
    {
        const float lean = 34, sunk = 2.4f;
        page.Add<StaticObjectsContainer>();
        (float X, Action<SceneObject> Draw)[] all = [(11, AddCarousel), (-16, AddSwing), (-11.4f, AddWheel), (16.2f, AddStriker)];
        foreach (var (i, (x, draw)) in all.Index())
        {
            var slope = MathF.Atan(height(x + 0.5f) - height(x - 0.5f)) / Maths.Radians;
            var isBroken = i < broken;
            draw(page.Part("Ride", new(x, height(x) + (isBroken ? -sunk : 0.1f), 0), new(0, 0, slope + (isBroken ? MathF.CopySign(lean, x) : 0))));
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
