/*
 * Checks how the camera turns places in the world into places on the screen and back, and when and
 * in what order cameras draw. The tests start from the base class's camera, which stands at the
 * origin, looks along +Z and has its near plane at 1. The mapping tests call the camera directly
 * and need no frame. The drawing tests read the passes that reach the graphics device, either
 * through `See`, which runs a frame, or through their own `Drawn` callback.
 */
namespace Segno.Engine.Tests;

public class CameraTests : DrawingTest
{
    [Theory]
    [InlineData("perspective")]
    [InlineData("orthographic")]
    [InlineData("part of the window")]
    [InlineData("into a picture")]
    [InlineData("own projection")]
    [InlineData("moved picture")]
    [InlineData("below a scaled rig")]
    public void PlacesOnTheScreenLeadBackToTheirPlacesInTheWorld(string form)
    {
        Camera.Transform.Position = new(3, 17, -17);
        Camera.Transform.EulerAngles = new(45, 30, 10);
        switch (form)
        {
            case "orthographic": Camera.IsOrthographic = true; break;
            case "part of the window": Camera.Viewport = new(0.5f, 0.25f, 0.5f, 0.5f); break;
            case "into a picture": Camera.Target = new(256, 128); break;
            // `Lerp` takes 0.6 of the orthographic matrix and 0.4 of the camera's own, so w has a
            // constant part as well as one that grows with depth. An inverse that assumes either
            // pure form fails here.
            case "own projection": Camera.Projection = Matrix4x4.Lerp(Matrix4x4.CreateOrthographicLeftHanded(9, 16, 1, 100), Camera.Projection, 0.4f); break;
            case "moved picture": Camera.Shift = new(0.2f, -0.1f); break;
            case "below a scaled rig":
                var rig = World.Add(new SceneObject("rig"));
                rig.Transform.LocalScale = new(2, 3, 4);
                Camera.SceneObject.SetParent(rig);
                break;
        }

        // Computed after the switch, so that it follows the transform as the chosen case left it.
        // `Right` and `Up` are perpendicular to `Forward`, so the depth stays 12.
        var place = Camera.Transform.Position + Camera.Transform.Forward * 12 + Camera.Transform.Right * 1.5f - Camera.Transform.Up * 2;
        var onScreen = Camera.WorldToScreen(place);
        // Z is the distance along the camera's forward axis in world units, not a value between 0
        // and 1 from the depth buffer.
        Assert.Equal(12, onScreen.Z, 3);
        AssertNear(place, Camera.ScreenToWorld(onScreen));
        var (origin, direction) = Camera.ScreenRay(new(onScreen.X, onScreen.Y));
        // Drops `place` onto the ray, which works wherever on the ray the origin lies but needs a
        // direction of length 1.
        AssertNear(place, origin + direction * Vector3.Dot(place - origin, direction));
    }

    [Fact]
    public void TheScreenCountsFromTheBottomLeft()
    {
        Assert.Equal(new Vector3(360, 640, 10), Camera.WorldToScreen(new(0, 0, 10)));
        var upperRight = Camera.WorldToScreen(new(1, 1, 10));
        Assert.True(upperRight.X > 360 && upperRight.Y > 640);
        Camera.FieldOfView = 90;
        // With a vertical angle of 90 degrees, half the picture's height at depth 10 is 10 * tan
        // 45° = 10, so y = 10 lies on the upper edge, at 1.
        AssertNear(new(0.5f, 1, 10), Camera.WorldToViewport(new(0, 10, 10)));
        Assert.Equal(720f / 1280, Camera.Aspect);
        Camera.Shift = new(0.25f, 0.1f);
        // The shift is a share of the picture's size: 0.5 + 0.25 and 0.5 + 0.1.
        AssertNear(new(0.75f, 0.6f, 10), Camera.WorldToViewport(new(0, 0, 10)));
    }

    [Fact]
    public void AnOwnProjectionHoldsUntilReset()
    {
        var usual = Camera.Projection;
        Camera.Projection = Matrix4x4.CreateOrthographicLeftHanded(9, 16, 1, 100);
        Camera.FieldOfView = 20;
        // M22 of an orthographic matrix is 2 / height, so 16 shows that the new field of view did
        // not replace the matrix.
        Assert.Equal(16, 2 / Camera.Projection.M22, 3);
        // `usual` was read before the angle changed, so the angle must be back at 60 for the reset
        // to give an equal matrix.
        Camera.FieldOfView = 60;
        Camera.ResetProjection();
        Assert.Equal(usual, Camera.Projection);
    }

    [Fact]
    public void CamerasDrawInTheirOrderAndHooksFrameTheirPictureOnly()
    {
        var second = World.Add(new SceneObject("second")).Add<Camera>(camera => (camera.Order, camera.Background) = (-1, new(0.2f, 0.2f, 0.2f)));
        (SceneLook.IsFogOn, SceneLook.FogEnd) = (true, 80);
        second.BeforeDrawing += () => SceneLook.FogEnd = 20;
        // `FogEnd` is shared by the cameras. Without this line the main camera, drawn second,
        // would also see 20.
        second.AfterDrawing += () => SceneLook.FogEnd = 80;
        Assert.Equal([(0.2f, 20), (0, 80)], See(pass => (pass.Background.R, pass.Look.FogEnd)));
    }

    [Fact]
    public void OnePictureOnDemandIsDrawnWhileTheCameraIsOff()
    {
        Box(new(0, 0, 10));
        Camera.IsEnabled = false;
        Camera.Target = new(64, 64);
        Assert.Null(Camera.Main);
        var count = 0;
        ((HeadlessDevices.Graphics)Painter.Device).Drawn = pass => count += pass.Instances.Length;
        // No frame is run here, so the one instance counted comes from this call alone.
        Camera.Draw();
        Assert.Equal(1, count);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
