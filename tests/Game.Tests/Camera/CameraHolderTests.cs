/*
 * Drives the camera rig through its movement, quake, rotation and preview calls, and steps the
 * host to see where the rig is in between. Movements act on the holder itself, while quakes and
 * rotations act on the container inside it.
 */
namespace Segno.Game.Tests;

public class CameraHolderTests : StageTest
{
    private static CameraHolder Rig => CameraHolder.INSTANCE!;

    [Fact]
    public void OnlyTheLastMovementCallsBack()
    {
        var calls = "";
        CameraHolder.UsePosAnimation = false;
        // With position animation switched off, a movement that is not forced neither runs nor
        // calls back. The forced ones below still do.
        Rig.AnimateLocalPos(new(9, 0, 0), 0, Ease.Linear, false, () => calls += "unforced");
        Rig.AnimateLocalPos(new(9, 0, 0), 1, Ease.Linear, true, () => calls += "replaced");
        Host.RunFor(0.5);
        // Half of a linear second towards 9 gives about 4.5.
        Assert.InRange(Rig.Transform.Position.X, 4, 5);
        Rig.AnimateLocalPos(new(0, 2, 0), 0.5f, Ease.Linear, true, () => calls += "last");
        Host.RunFor(1);
        Assert.Equal((new Vector3(0, 2, 0), "last"), (Rig.Transform.Position, calls));
    }

    [Fact]
    public void AQuakeRisesAndCalmsDown()
    {
        Rig.AnimateQuake("2, 0.5");
        var largest = new List<float>();
        for (var i = 0; i < 30; i++)
        {
            Host.Step();
            var offset = Rig.CameraContainer.Transform.LocalPosition;
            Assert.True(offset is { X: >= 0, Y: >= 0, Z: >= 0 });
            largest.Add(Math.Max(offset.X, Math.Max(offset.Y, offset.Z)));
        }

        Assert.InRange(largest.Max(), 1, 2);
        // The strength builds up, so the first four frames stay far below the peak of between 1
        // and 2.
        Assert.All(largest.Take(4), strength => Assert.InRange(strength, 0, 0.6f));
        Host.Step(2);
        Assert.Equal(Vector3.Zero, Rig.CameraContainer.Transform.LocalPosition);
    }

    /// <summary>
    /// Only four parts that are all numbers turn the container.
    /// </summary>
    [Theory]
    [InlineData("0,10,0", 0)]
    [InlineData("0,ten,0,0", 0)]
    [InlineData("0,10,0,0", 10)]
    public void TextsWithAWrongCountMoveNothing(string args, float yaw)
    {
        Rig.AnimateRotation(args);
        Assert.Equal(yaw, Rig.CameraContainer.Transform.LocalEulerAngles.Y, 0.001f);
    }

    [Fact]
    public void TheNewSceneIsSeenForFiveFrames()
    {
        var isDone = false;
        Rig.PreRenderScene(() => isDone = true);
        Assert.True(Rig.preRenderCam!.SceneObject.IsActive);
        Host.Step(4);
        Assert.False(isDone);
        Host.Step();
        Assert.Equal((true, false), (isDone, Rig.preRenderCam.SceneObject.IsActive));
    }
}
