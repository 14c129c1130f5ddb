/*
 * Drives `Rotate` and `Shake` through simulated time and checks where they leave their object.
 * `isAnim` has to agree with the transform at each stage: while turning, waiting, returning and
 * after a stop.
 */
namespace Segno.Game.Tests;

/// <summary>Tests rotations and shaking that start on request.</summary>
public class RepeatedTweenTests : GameTest
{
    /// <summary>
    /// A single turn is over by 1.1 s. With a return, the object is then on its way back and
    /// arrives by 2.2 s. With a loop, 1.3 s falls into the pause of 0.5 s, where the angle is 0
    /// again but `isAnim` stays true.
    /// </summary>
    [Theory]
    [InlineData(false, false, 1.1f, 180, false)]
    [InlineData(false, true, 1.1f, 180, true)]
    [InlineData(false, true, 2.2f, 0, false)]
    [InlineData(true, false, 1.3f, 0, true)]
    public void ATurnEndsStaysReturnsOrBeginsAgain(bool loops, bool returns, float after, float angle, bool isTurning)
    {
        var thing = Add<Rotate>(rotate =>
        {
            rotate.loop = loops;
            rotate.onStopPlayBackwards = returns;
            rotate.loopDelayFrom = 0.5f;
            rotate.loopDelayTo = 0.5f;
        });
        thing.StartRotate();
        Host.RunFor(after);

        var off = MathF.Abs(Maths.DeltaAngle(angle, thing.Transform.LocalEulerAngles.Z));
        // On the way back the angle has already left 180 a little, hence the wider tolerance.
        Assert.True(off < (isTurning && returns ? 10 : 0.1f), $"{off}");
        Assert.Equal(isTurning, thing.isAnim);
    }

    [Fact]
    public void StoppedBeforeItsDelayIsOverATurnIsGone()
    {
        var thing = Add<Rotate>(rotate => (rotate.delayAtStart, rotate.onStopPlayBackwards) = (2, true));
        thing.StartRotate();
        Host.RunFor(0.5f);
        thing.StopRotate();
        Assert.False(thing.isAnim);
        // This runs past the delay of 2 s, so a turn that was still waiting would show.
        Host.RunFor(3);
        Assert.Equal(0, thing.Transform.LocalEulerAngles.Z);
    }

    [Theory]
    [InlineData(ShakeType.POSITION)]
    [InlineData(ShakeType.ROTATION)]
    [InlineData(ShakeType.SCALE)]
    public void AShakeLeavesNothingBehindWheneverItStops(ShakeType type)
    {
        var thing = Add<Shake>(shake =>
        {
            shake.shakeType = type;
            shake.startOnEnable = true;
            shake.loop = true;
            shake.strength = new(5);
        });
        // The whole matrix is compared, so one check covers position, rotation and scale.
        // Repeating it would also reveal a small remainder that adds up with each stop.
        var rest = thing.Transform.LocalToWorld;
        for (var i = 0; i < 5; i++)
        {
            Host.RunFor(0.7f);
            Assert.NotEqual(rest, thing.Transform.LocalToWorld);
            thing.SceneObject.IsActive = false;
            Assert.Equal((rest, false), (thing.Transform.LocalToWorld, thing.isAnim));
            thing.SceneObject.IsActive = true;
        }
    }

    private static T Add<T>(Action<T> fill) where T : Component, new() => World.Add(new("thing")).Add(fill);
}
