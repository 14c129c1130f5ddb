/*
 * Checks which meshes a camera draws and when an object counts as visible. The tests put boxes
 * into the world and read the draw passes through See, which returns one result for each pass.
 * Some compare this with IsVisible or VisibilityChanged, because being seen and being drawn are
 * not the same thing here. World matrices serve as labels: M43 holds the depth of a box and so
 * tells which box was drawn.
 */
namespace Segno.Engine.Tests;

public class VisibilityTests : DrawingTest
{
    [Fact]
    public void ComingIntoSightAndLeavingItIsToldOnceEach()
    {
        // The box starts in view, so the first steps already report true. Moving it to x = 100
        // reports false, moving it back true, and disabling it false again. The steps after each
        // change would expose a repeated report.
        var box = Box(new(0, 0, 10));
        var heard = new List<bool>();
        box.VisibilityChanged += heard.Add;
        Host.Step(3);
        box.Transform.Position = new(100, 0, 10);
        Host.Step(3);
        box.Transform.Position = new(0, 0, 10);
        Host.Step(2);
        box.IsEnabled = false;
        Host.Step(2);
        Assert.Equal([true, false, true, false], heard);
        Assert.False(box.IsVisible);
    }

    /// <summary>
    /// The cube has edges of length 1. At depth 10 the one at y = 6 reaches down to 5.5 and still
    /// touches the view, while the one at y = 8 ends at 7.5 and misses it. The view is narrower
    /// than it is high, so x = 5 is already outside. Depth 0.2 is too near and 1002 too far.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, true)]
    [InlineData(0, 0, -10, false)]
    [InlineData(0, 0, 0.2f, false)]
    [InlineData(0, 0, 1002, false)]
    [InlineData(0, 6, 10, true)]
    [InlineData(0, 8, 10, false)]
    [InlineData(5, 0, 10, false)]
    public void OnlyWhatMeetsTheViewIsDrawn(float x, float y, float z, bool isSeen)
    {
        var box = Box(new(x, y, z));
        Assert.Equal([isSeen ? 1 : 0], See(pass => pass.Instances.Length));
        Assert.Equal(isSeen, box.IsVisible);
    }

    [Fact]
    public void TheGraphicsDeviceMeetsEverythingOfANewSceneBeforeItIsSeen()
    {
        var root = new SceneObject("Level");
        // Nothing in this scene can be seen: the crowns are inactive and the particles do not
        // play. The three crowns share one mesh, so preparing them takes one instance and not
        // three.
        for (var i = 0; i < 3; i++) new SceneObject("Crown", root) { IsActive = false }.Add<MeshRenderer>(crown => crown.Mesh = Mesh.Shape("Torus 24"));
        new SceneObject("Sparks", root).Add<ParticleSystem>(sparks => sparks.PlaysOnAwake = false);
        File.WriteAllText(Path.Combine(Folder, "level.json"), SceneFile.Write(root));
        World.LoadScene("level");
        // Everything is drawn into the window and into a texture, because drivers may prepare shaders for each of them.
        Assert.Equal([(true, 1, 1, 4), (false, 1, 1, 4), (true, 1280, 0, 0)], See(Describe));
        // The two passes of height 1 must not come back, so preparing happens once for a loaded
        // scene and not in each frame.
        Assert.Equal([(true, 1280, 0, 0)], See(Describe));

        static (bool IsWindow, int Height, int Meshes, int Corners) Describe(DrawPass pass) =>
            (pass.Target is null, pass.Area.Height, pass.Instances.Length, pass.Vertices.Length);
    }

    [Fact]
    public void CamerasSeeTheirLayersOnlyAndNothingOfTheInterface()
    {
        // Each box is kept out for a different reason. The first is on layer 3, whose bit (1 << 3
        // = 8) is taken out of the camera's mask. The second hangs below a Rect object and so
        // belongs to the interface.
        Box(new(0, 0, 10)).SceneObject.Layer = 3;
        Box(new(1, 0, 10)).SceneObject.SetParent(World.Add(SceneObject.Rect("panel")));
        Camera.Layers = LayerMask.All.Without(new(1 << 3));
        Assert.Equal([0], See(pass => pass.Instances.Length));
    }

    [Fact]
    public void AStretchedAndTurnedParentCarriesTheBoundsAlong()
    {
        var box = Box(default);
        var rig = World.Add(new SceneObject("rig"));
        box.SceneObject.SetParent(rig, keepWorldPose: false);
        Assert.Equal(1, box.Bounds.Size.X, 3);
        // The parent stretches its Z axis tenfold, and the quarter turn about Y lays that axis
        // along world X. The unit cube therefore measures 10 along X and 1 along Z. Rounding
        // absorbs the small errors of the rotation.
        rig.Transform.LocalScale = new(1, 1, 10);
        rig.Transform.EulerAngles = new(0, 90, 0);
        rig.Transform.Position = new(0, 2, 0);
        Assert.Equal((10f, 1f, 2f), (MathF.Round(box.Bounds.Size.X, 3), MathF.Round(box.Bounds.Size.Z, 3), box.Bounds.Center.Y));
    }

    [Fact]
    public void WhatGoesAlongWithTheViewDoesNotGrowOutOfTheHaze()
    {
        SceneLook.Ground = -2;
        Box(new(0, 0, 70));
        var moon = Box(default);
        // The flag is set on the parent only, yet the moon's matrix must carry it. M14 is 0 in an
        // ordinary placement matrix and serves here as the mark: 0 for the box at depth 70, 1 for
        // the moon at depth 80.
        moon.SceneObject.SetParent(World.Add(new SceneObject("sky") { GoesAlong = true }));
        moon.Transform.Position = new(0, 0, 80);
        var (ground, marks) = See(pass => (pass.Look.Ground, pass.Instances.ToArray().Select(box => (box.World.M43, box.World.M14)).ToArray()))[0];
        Assert.Equal(-2, ground);
        Assert.Equal([(70, 0), (80, 1)], marks);
    }

    [Fact]
    public void WhatStandsBehindTheSkyIsNotDrawnButCountsAsSeen()
    {
        SceneLook.Ground = -2;
        Box(new(0, 0, 90));
        // Five units of depth make the difference: the box at 90 is drawn and the one at 95 is
        // not. IsVisible stays true for it, so code that relies on visibility does not take it for
        // gone.
        var hidden = Box(new(0, 0, 95));
        Assert.Equal(1, See(pass => pass.Instances.Length)[0]);
        Assert.True(hidden.IsVisible);
    }
    [Fact]
    public void DistantObjectsAboveTheViewAreDrawnIfTheHazeLowersThemIntoView()
    {
        SceneLook.Ground = -2;
        // This box stands at a slope of 30 / 40 = 0.75 and the next at 50 / 80 = 0.625. Only the
        // farther one may appear, so the test also fails if everything above the view is let
        // through.
        Box(new(0, 30, 40));
        Box(new(0, 50, 80));
        Assert.Equal([80], See(pass => pass.Instances.ToArray().Select(box => box.World.M43).ToArray())[0]);
    }
}
