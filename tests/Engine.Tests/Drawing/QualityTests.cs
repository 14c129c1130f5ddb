/*
 * Checks what the quality settings leave out of a pass: lamps, things and pixels. `Look` runs a
 * frame after each change and returns the target's width, the number of point lights and the
 * number of instances.
 */
namespace Segno.Engine.Tests;

public class QualityTests : DrawingTest
{
    [Fact]
    public void OnlyLampsThatLightSomethingInThePictureCount()
    {
        foreach (var (place, intensity) in new[] { (20f, 1f), (20, 0), (-20, 1) })
            World.Add(new SceneObject("lamp") { Transform = { Position = new(0, 0, place) } })
                .Add<Light>(light => (light.Kind, light.Intensity) = (LightKind.Point, intensity));
        // One lamp has no intensity and one is behind the camera, so only the first counts.
        Assert.Equal([1], See(static pass => pass.Look.PointLightCount));
    }

    [Fact]
    public void LowerQualityDrawsFewerPixelsLightsAndThings()
    {
        for (var i = 0; i < 3; i++) World.Add(new SceneObject("lamp")).Add<Light>(static light => light.Kind = LightKind.Point);
        var beam = Box(new(0, 0, 10), material: new(Shaders.ParticleAdditive));
        var crumb = Box(new(0, 0, 20));
        crumb.Transform.LocalScale = new(0.1f);
        Box(new(0, 0, 10));
        Assert.Equal((null, 3, 3), Look());

        Quality.Level = 1;
        Quality.Detail = 0.3f;
        Quality.PointLights = 1;
        Assert.Equal((null, 1, 1), Look());
        // At least one of these two was left out of the pass, yet both remain visible as far as
        // `IsVisible` tells.
        Assert.True(beam.IsVisible && crumb.IsVisible);

        // Mirrors the picture, which makes the horizontal scale negative. Sizes judged on the
        // screen must not depend on that sign.
        Camera.Projection = Matrix4x4.CreateScale(-1, 1, 1) * Camera.Projection;
        Assert.Equal((null, 1, 1), Look());
        Camera.ResetProjection();

        (Quality.Level, Quality.PointLights) = (0, 0);
        // The lowest level draws into a picture of half the width, rounded up by integer division.
        Assert.Equal(((Screen.Width + 1) / 2, 0, 1), Look());
        Camera.Target = new(64, 64);
        // A camera with its own target keeps the full 64 pixels.
        Assert.Equal((64, 0, 1), Look());

        (int? Width, int Lamps, int Things) Look() => See(static pass => (pass.Target?.Width, pass.Look.PointLightCount, pass.Instances.Length))[0];
    }
}
