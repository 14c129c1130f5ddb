/*
 * Two of these tests build a stage and read the main camera, one during a flight along two paths
 * and one while two layers change places. The third raises quality events and needs no camera. The
 * stage must be in the world before Eye is read, because Eye goes through the holder's static
 * instance.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests a camera that flies along a path, and components that decide which scenery the camera sees.</summary>
public class BezierCameraTests : RunTest
{
    private static Camera Eye => CameraHolder.INSTANCE!.MainCamera;

    [Fact]
    public void TheCameraFliesWithItsLevelAndGoesHome()
    {
        var stage = new SceneObject("Main");
        StageObjects.Build(stage);
        World.Add(stage);
        // Taken before the flight borrows the camera, so that the last assertion can compare
        // parent and local position with it.
        var home = (Eye.SceneObject.Parent, Eye.Transform.LocalPosition);
        Show(new TestCourse(9, 2, 6).AddCrown(2.5f).Add(0, static thing =>
        {
            // The path runs along Z at a constant height with 10 units per second, so Z is 20
            // after two seconds.
            BezierPath AddPath(float height) => CourseBuilder.Trace(thing.Part("Path", default), [0, 9], time => new(0, height, 10 * (float)time));
            thing.Add<BezierCamera>(flight =>
            {
                flight.rotPath = AddPath(20);
                flight.posPath = AddPath(0);
                flight.beizerCameraPos = thing.Part("Eye", default).Transform;
                flight.camLookAt = thing.Part("Target", default).Transform;
            });
        }));
        var flight = World.Find<BezierCamera>()!;
        // The camera starts at height 20, the height of rotPath. The target follows the path at
        // height 0 right below, so the forward direction is straight down.
        Assert.Equal((flight.SceneObject, new Vector3(0, 20, 0)), (Eye.SceneObject.Parent, Eye.Transform.Position));
        Play();
        Host.RunFor(2);
        // The camera is about 0.08 s behind its path, which is 0.8 units at 10 units per second.
        Assert.Equal(20 - 0.8f, Eye.Transform.Position.Z, 0.3f);
        Assert.Equal(-1, Eye.Transform.Forward.Y, 0.01f);

        // A forced target turns the camera gradually. The range below excludes both a view that is
        // still straight down and one that is level.
        flight.cameraLookAtSpeed = 2;
        flight.camLookAtForceObject = Line.HeroObject.Transform;
        Host.RunFor(1);
        Assert.InRange(Eye.Transform.Forward.Y, -0.99f, -0.3f);
        // When a run continues from a crown, the camera is at its position on the path at once.
        Line.HeroObject.Kill(null);
        Await(GameState.RESCUE);
        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        Await(GameState.LEVEL_PICK);
        Assert.Equal(10 * Level.InitStartPosition!.SoundtrackTime, Eye.Transform.Position.Z, 0.01f);

        Level.UnloadResources();
        Host.Step(2);
        Assert.Equal(home, (Eye.SceneObject.Parent, Eye.Transform.LocalPosition));
    }

    /// <summary>
    /// The lower bound is inclusive and the upper one exclusive: 2 to 4 shows the woods at 2, but 2
    /// to 3 hides them at 3.
    /// </summary>
    [Theory]
    [InlineData(-1, 100, 0, true)]
    [InlineData(2, 4, 1, false)]
    [InlineData(2, 4, 2, true)]
    [InlineData(2, 3, 3, false)]
    public void SceneryFollowsTheQualityOfThePictures(int from, int to, int level, bool isSeen)
    {
        var woods = World.Add(new SceneObject("Woods"));
        woods.Add<SceneObjectActivator>(made => (made.MinQualityLevel, made.MaxQualityLevel) = (from, to));
        Host.Step();
        foreach (var quality in new[] { 0, 3, level })
        {
            // For the range 2 to 4, quality 0 hides the woods and 3 shows them again, so the
            // component must also answer while its object is inactive.
            QualitySettingsButton.OnQualityLevelChanged.Raise(quality);
            if (quality == level) Assert.Equal(isSeen, woods.IsActive);
        }
    }

    [Fact]
    public void TwoLayersChangePlacesUntilTheirSwitchGoes()
    {
        var stage = new SceneObject("Main");
        StageObjects.Build(stage);
        World.Add(stage);
        var (day, night) = (Layers.Define("DAY"), Layers.Define("NIGHT"));
        var change = World.Add(new SceneObject("Change"))
            .Add<GamePlayLayerSwitcher>(static made => (made.ShowLayerMask, made.HideLayerMask) = ("NIGHT", "DAY"));
        Assert.Equal((true, false), (Eye.Layers.Has(day), Eye.Layers.Has(night)));
        change.Play();
        Assert.Equal((false, true), (Eye.Layers.Has(day), Eye.Layers.Has(night)));
        change.SceneObject.IsActive = false;
        Assert.Equal(LayerMask.All, Eye.Layers);
    }
}
