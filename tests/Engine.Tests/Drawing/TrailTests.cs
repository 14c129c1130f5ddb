/*
 * Checks how a trail gathers points behind a moving object, lets them fade on the scaled clock and
 * forgets them when switched off.
 */
namespace Segno.Engine.Tests;

public class TrailTests : DrawingTest
{
    [Fact]
    public void PointsStayInTheWorldForTheirLifeAndTheFadedTrailEndsItsObject()
    {
        var mover = new SceneObject("mover");
        mover.Transform.Position = new(0, 0, 10);
        var trail = mover.Add<TrailRenderer>(made => (made.Lifetime, made.DestroysWhenFaded) = (0.5f, true));
        World.Add(mover);
        for (var i = 0; i < 30; i++)
        {
            mover.Transform.Position += new Vector3(0.2f, 0, 0);
            Host.Step();
        }

        // Thirty frames last 0.5 s, just the lifetime of a point, so the oldest may or may not be
        // gone.
        Assert.InRange(trail.PointCount, 29, 30);
        // The bounds include half the trail's width, so adding it back gives the x of the oldest
        // point.
        Assert.Equal(0.2f, trail.Bounds.Min.X + trail.StartWidth / 2, 0.21f);
        Clock.TimeScale = 0;
        Host.RunFor(2);
        Assert.InRange(trail.PointCount, 29, 30);
        Clock.TimeScale = 1;
        Host.RunFor(0.25);
        // Half the lifetime has passed without movement, so about half the points remain.
        Assert.InRange(trail.PointCount, 10, 20);
        Host.RunFor(0.4);
        // A destroyed component compares equal to null through `==`, although the variable still
        // holds a reference.
        Assert.True(trail == null);
    }

    [Fact]
    public void SwitchingOffLeavesNoStreakToTheNextPlace()
    {
        var trail = World.Add(new SceneObject("mover")).Add<TrailRenderer>();
        Host.Step();
        trail.SceneObject.IsActive = false;
        trail.Transform.Position = new(50, 0, 0);
        trail.SceneObject.IsActive = true;
        Host.Step(2);
        // Points kept from before the switch would stretch the bounds to about 50.
        Assert.True(trail.Bounds.Size.X < 1);
    }
}
