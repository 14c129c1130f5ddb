namespace Segno.Game.Tests;

/// <summary>A dragon that leads, and what else a festival by the river shows.</summary>
public class FestivalTests : RunTest
{
    [Fact]
    public void ScenesTellBothKindsOfLightningApart()
    {
        var sky = new SceneObject("Sky");
        sky.Add<Lightining>();
        sky.Add<Obstacles.Lightining>(static strike => (strike.HitPlace, strike.LightiningPS) = (strike.SceneObject, strike.SceneObject.Add<ParticleSystem>()));
        var text = SceneFile.Write(sky);
        // Older levels know the flash by its name alone.
        Assert.Contains("\"Lightining\"", text);
        var read = SceneFile.Read(text, "Sky");
        Assert.NotNull(read.Get<Lightining>());
        Assert.NotNull(read.Get<Obstacles.Lightining>());
    }
}
