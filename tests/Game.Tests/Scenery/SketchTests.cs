/*
 * Covers scenery pieces that have little in common beyond being set off by a call, an event or the
 * first frame. Most tests build a small tree of scene objects, add it to World and step Host,
 * since much of the scenery does its work only once a frame has run. The growing path and the
 * line's materials need a level and so go through Show. The shared material serves as a known
 * value that renderers can be compared against.
 */
namespace Segno.Game.Tests;

/// <summary>Tests scenery that is hidden, drawn as a wire, grown along the path, or merged into one mesh.</summary>
public class SketchTests : RunTest
{
    /// <summary>
    /// The logged text ends in the object's name with no space before it, so it must match the
    /// "Paper" object in the wire test.
    /// </summary>
    private const string Nothing = "No mesh detected atPaper";

    private readonly Material shared = new(Shaders.Diffuse);

    [Fact]
    public void APathGrowsBeforeTheLineInEachRun()
    {
        ScaleAnimator deep = null!, near = null!;
        var course = new TestCourse(8, 3).Add(0, place =>
        {
            // With the place at its parent's origin, the depths given to the parts are measured
            // from there.
            place.Transform.LocalPosition = default;
            near = place.Part("Near", new(0, 0, 4 * TestCourse.Depth)).Add<ScaleAnimator>();
            deep = place.Part("Pieces", default).Part("Deep", new(0, 0, 3 * TestCourse.Depth)).Add<ScaleAnimator>();
            deep.Transform.LocalScale = new(TestCourse.Depth / 2, 2, 3);
            place.Add<ScalePathController>(grow => grow.triggerOffset = -1).ApplyPathScales();
        });
        // Computed while the course is built, before any run. The offset of -1 moves each start
        // ahead of the line: the part at 3 depths starts at 3 - 1 = 2 and the one at 4 depths at
        // 3.
        Assert.Equal((2f, 3f, 0.5f), (MathF.Round(deep.TriggerTime, 3), MathF.Round(near.TriggerTime, 3), MathF.Round(deep.duration, 3)));

        Show(course);
        var pieces = World.Find<ScalePathController>()!.SceneObject.FindAll<ScaleAnimator>().Select(static piece => piece.Transform).ToArray();
        for (var run = 0; run < 2; run++)
        {
            // Near shrinks to nothing, while Deep, inside "Pieces", loses only its X scale and
            // keeps 2 and 3 on the other axes.
            Assert.Equal([Vector3.Zero, new(0, 2, 3)], pieces.Select(static piece => piece.LocalScale));
            Play();
            Assert.True(Host.RunUntil(() => Level.CurrentTime > 2.25f, 5));
            // Deep starts at 2 and takes 0.5 seconds, so at 2.25 it is about half grown.
            Assert.InRange(pieces[1].LocalScale.X, 1, 4);
            Assert.True(Host.RunUntil(() => Level.CurrentTime > 4.5f, 5));
            Assert.Equal([Vector3.One, new(TestCourse.Depth / 2, 2, 3)], pieces.Select(static piece => piece.LocalScale));
            Level.ExitLevel();
            Levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
            Host.Step(2);
        }
    }

    /// <summary>
    /// The three marks stand for the root, a child whose renderer is disabled and a child whose
    /// object is inactive. The third keeps its own flag, which is why it can read as enabled while
    /// its object is off.
    /// </summary>
    [Fact]
    public void GroupsOfModelsAreShownAndHiddenTogether()
    {
        var root = new SceneObject("Group").Dress("Cube", shared);
        var (off, gone) = (root.Solid("Cube", default, Vector3.One, shared).Get<MeshRenderer>()!, root.Solid("Cube", default, Vector3.One, shared));
        (off.IsEnabled, gone.IsActive) = (false, false);
        var (meshes, span, reset) = (root.Add<MeshDisablerEnabler>(), root.Add<HiddenDridgeSpan>(), root.Add<ResetMesh>());
        World.Add(root);
        meshes.DisableMeshes();
        // Before the first frame the call changes nothing yet.
        Assert.Equal("#.#", Seen());
        Host.Step();
        Assert.Equal("..#", Seen());
        meshes.DisableMeshes();
        Assert.Equal("...", Seen());
        span.EnableMeshes();
        // The span reaches the first two renderers but not the one on the inactive object, which
        // the other component does switch on.
        Assert.Equal("##.", Seen());
        meshes.EnableMeshes();
        Assert.Equal("###", Seen());
        reset.IsEnabled = false;
        LevelBase.LevelResetedEvent.Raise(null!);
        // The reset brings back the state seen after the first frame, even though ResetMesh has
        // been disabled.
        Assert.Equal("..#", Seen());

        string Seen() => string.Concat(root.FindAll<MeshRenderer>(includeInactive: true).Select(static renderer => renderer.IsEnabled ? '#' : '.'));
    }

    [Fact]
    public void AWireIsDrawnAsSoonAsThereIsAMesh()
    {
        var paper = World.Add(new SceneObject("Paper"));
        var wire = paper.Add<StaticWireframeRenderer>();
        Host.Step(2);
        // The missing mesh is reported once per frame and stops nothing, so a mesh that arrives
        // later is still picked up.
        Assert.Equal(2, Host.LogLines.Count(static line => line.Contains(Nothing, StringComparison.Ordinal)));
        paper.Dress("Cube", shared);
        Host.Step(2);
        var lines = paper.Child("Lines")!.Get<MeshRenderer>()!;
        // A cube has 12 triangles with 3 edges each, so 36 edges; at four vertices for each edge,
        // the line mesh has 144.
        Assert.Equal((36, 72 / 2 * 4, Color.Black), (wire.wireVertices!.Count, lines.Mesh.Vertices.Count, lines.SharedMaterial.Color));
        // The wire lies just outside the cube's face at 0.5. The tolerance is smaller than that
        // gap, so a wire exactly on the face would fail.
        Assert.Equal(0.50005f, wire.wireVertices[0].X, 0.00001f);
        wire.IsEnabled = false;
        Assert.False(lines.SceneObject.IsActive);

        var camera = World.Add(new SceneObject("Eye")).Add<Camera>();
        // On an object with a camera the same component switches the whole camera to wire drawing.
        var all = camera.SceneObject.Add<StaticWireframeRenderer>();
        Assert.True(camera.IsWire);
        all.IsEnabled = false;
        Assert.False(camera.IsWire);
    }

    [Fact]
    public void FixedThingsAreDrawnAsOneForEachMaterialAndStretch()
    {
        var (root, other) = (new SceneObject("Fixed"), new Material(Shaders.Diffuse));
        root.Transform.LocalPosition = new(3, 0, 0);
        // The cubes alternate between two materials, and the last four stand far off at depth 100.
        // That makes four groups: three cubes of each material nearby and two of each far away.
        for (var i = 0; i < 10; i++) root.Solid("Cube", new(0, i, i < 6 ? 1 : 100), Vector3.One, i % 2 == 0 ? shared : other);
        // A disabled cube must not be merged. At height 50 it would show up in the bounds checked
        // below.
        root.Solid("Cube", new(0, 50, 0), Vector3.One, shared).Get<MeshRenderer>()!.IsEnabled = false;
        World.Add(root).Add<StaticObjectsContainer>();
        Host.Step();
        var drawn = root.FindAll<MeshRenderer>().Where(static renderer => renderer.IsEnabled).ToArray();
        // A cube has 24 vertices, so three make 72 and two make 48.
        Assert.Equal([72, 72, 48, 48], drawn.Select(static batch => batch.Mesh.Vertices.Count));
        // The first batch holds the cubes at heights 0, 2 and 4, which reach from -0.5 to 4.5. The
        // 3 on the X axis comes from the root, so the bounds are in world space.
        Assert.Equal(new(new(3, 2, 1), new(1, 5, 1)), drawn[0].Bounds);
    }

    [Fact]
    public void PartsSetOffInStepsWithTheirTurns()
    {
        var tree = new SceneObject("Tree");
        for (var i = 0; i < 3; i++)
        {
            var part = tree.Part("Part", default);
            part.Add<LocalPosAnimator>();
            part.Add<LocalRotAnimator>();
        }

        World.Add(tree).Add<CubedTree>(start => (start.triggerTime, start.gap) = (10, 0.25f));
        Host.Step();
        // Both animators of a part share one time, and each further part starts one gap later.
        Assert.Equal([10, 10, 10.25f, 10.25f, 10.5f, 10.5f], tree.FindAll<AnimatorBase>().Select(static part => part.TriggerTime));
    }

    [Fact]
    public void SomethingLeapsAfterItsTargetAndHome()
    {
        var goal = World.Add(new SceneObject("Goal"));
        goal.Transform.Position = new(8, 0, 0);
        var leap = World.Add(new SceneObject("Leap")).Add<ImpulseMovement>(leap => (leap.targetPos, leap.speed) = (goal.Transform, 0.5f));
        Host.Step();
        leap.StartMovement();
        Host.Step();
        // Each frame covers the fraction speed of the way that is left: 8 * 0.5 = 4, then 4 + 4 *
        // 0.5 = 6.
        Assert.Equal(4, leap.Transform.Position.X);
        Host.Step();
        Assert.Equal(6, leap.Transform.Position.X);
        leap.Reset();
        Host.Step(3);
        Assert.Equal(0, leap.Transform.Position.X);
    }

    [Fact]
    public void TheSceneHearsWhenItsToolBeginsAndWhenRunsDo()
    {
        var seen = new List<string>();
        // Created inactive so that the handlers are attached before it is first enabled; otherwise
        // "on" would be missed.
        var tool = new SceneObject("Tool") { IsActive = false }.Add<ResetTriggerTool>(tool => tool.OnInitTriggeredTime = 2);
        tool.OnEnabled += () => seen.Add("on");
        tool.OnDisabled += () => seen.Add("off");
        tool.OnIniTriggered += () => seen.Add($"init {Clock.FrameCount}");
        tool.OnReseted += () => seen.Add("run");
        World.Add(tool.SceneObject).IsActive = true;
        Host.Step();
        var begun = Clock.FrameCount;
        Host.Step(4);
        LevelBase.LevelStarted.Raise(null!);
        tool.IsEnabled = false;
        LevelBase.LevelStarted.Raise(null!);
        tool.SceneObject.DestroyNow();
        LevelBase.LevelStarted.Raise(null!);
        // The start time of 2 is counted in frames. The second "run" shows that a disabled tool
        // still hears level starts, and the lack of a third that a destroyed one does not.
        Assert.Equal(["on", $"init {begun + 2}", "run", "off", "run"], seen);
    }

    [Fact]
    public void BodiesFallWhenTheyMayAndTheLineWearsWhatItIsGiven()
    {
        var cargo = new SceneObject("Cargo");
        var body = cargo.Part("Box", default).Add<Body>(static body => body.UsesGravity = false);
        World.Add(cargo).Add<PhysicActivator>(static fall => fall.SetUseGravity = true).ActivatePhysics();
        Host.RunFor(0.5);
        // At 9.81 units per second squared, half a second of falling gives about 1.2 units.
        Assert.True(body.Transform.Position.Y < -1);

        Show(new TestCourse(9, 2));
        var own = Worn();
        var dress = World.Add(new SceneObject("Dress")).Add<HeroMatChanger>(dress => (dress.OriginMat, dress.NewHeroMat) = (shared, new(Shaders.Unlit)));
        foreach (var (change, expected) in new (Action, Material)[] { (dress.ChangedMat, dress.NewHeroMat), (dress.RestoreMat, shared) })
        {
            change();
            Assert.All(Worn(), material => Assert.Same(expected, material));
        }

        dress.SceneObject.DestroyNow();
        // RestoreMat puts on OriginMat, which is not what the line wore at first; destroying the
        // changer gives back the line's own materials.
        Assert.Equal(own, Worn());

        List<Material> Worn() => Line.SceneObject.FindAll<Renderer>(includeInactive: true).ConvertAll(static renderer => renderer.SharedMaterial);
    }
}
