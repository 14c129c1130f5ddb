/*
 * Checks how much of a lens flare remains when a box stands between the camera and a very distant
 * light. One light and one box are moved through the cases, and `Glare` reads the result from a
 * fresh frame each time.
 */
namespace Segno.Engine.Tests;

public class LensFlareTests : DrawingTest
{
    [Fact]
    public void SolidThingsBetweenHideALightButNotItsOwnLamp()
    {
        var light = World.Add(new SceneObject("light"));
        light.Transform.Position = new(0, 0, 5000);
        light.Add<LensFlare>(static flare => flare.Picture = new(new Texture(1, 1)));
        Assert.Equal(1, Glare());

        var wall = Box(new(0, 0, 20));
        Assert.Equal(0, Glare());
        // The unit cube now reaches from x = 0 to 1, so its edge cuts through the line to the
        // light and hides about half.
        wall.Transform.Position = new(0.5f, 0, 20);
        Assert.InRange(Glare(), 0.3f, 0.7f);
        // The cube spans 4999.3 to 5000.3 and so encloses the light, like the housing of a lamp.
        wall.Transform.Position = new(0, 0, 4999.8f);
        Assert.Equal(1, Glare());
        wall.Transform.Position = new(0, 0, 20);
        wall.Material.Color = Color.White.WithAlpha(0.5f);
        Assert.Equal(1, Glare());
        light.Transform.Position = new(0, 0, -10);
        Assert.Equal(0, Glare());

        // Takes the alpha of the flare's first vertex, and 0 if no vertices were drawn, as when
        // the light is behind the camera.
        float Glare() => See(static pass => pass.Vertices.IsEmpty ? 0 : pass.Vertices[0].Color.A)[0];
    }
}
