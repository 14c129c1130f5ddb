/*
 * Runs the Intro level for 1.2 seconds with a wall in the way and the ordinary player turned off,
 * once with an AIController attached to the line and once without. Only the steered line may still
 * be alive at the end.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

public class AIControllerTests : GameTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyASteeredLineGetsPastAWall(bool isSteered)
    {
        var level = LevelTour.Begin("Intro", () => Host.Step(), static player => player.IsEnabled = false);
        var line = level.LiveHaracter()!;
        var wall = new SceneObject("Wall") { Layer = Layers.Define("ENDLESS_OBSTACLE") };
        // Equal offsets in X and Z and a yaw of 45° put the wall squarely across the diagonal,
        // about 8.5 units from the head.
        wall.Transform.Position = line.GetPosition + new Vector3(6, 0, 6);
        wall.Transform.EulerAngles = new(0, 45, 0);
        wall.Add<BoxCollider>(static box => box.Size = new(8, 2, 0.5f));
        World.Add(wall);
        if (isSteered)
        {
            var driver = new SceneObject("Driver", line.HeroObject.SceneObject);
            driver.Transform.LocalEulerAngles = new(0, 180, 0);
            driver.Add<AIController>(driver => driver.Haracter = line);
        }

        Host.RunFor(1.2);
        Assert.Equal(isSteered, level.LiveHaracter() != null);
    }
}
