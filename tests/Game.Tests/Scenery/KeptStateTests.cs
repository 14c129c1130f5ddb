/*
 * Builds small scenes in code, calls a component early, twice or after a reset, and checks what it
 * has kept. Most tests add objects to `World`, let `Host` step so that the components can start,
 * make the call under test and run on for a known time. Tests that leave out the step do so to
 * make the call before the first frame. Resets come either from a component's own method or from
 * the shared `LevelBase.LevelResetedEvent`, and several tests check that the two act differently.
 * `MakeWay` supplies the path for components that move along one.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests which state scenery keeps before it first appears, after a reset, and when it is started a second time.</summary>
public class KeptStateTests : GameTest
{
    /// <summary>
    /// Used as the colour to reach, so that it stands out from the gray, black and white that the
    /// objects start with.
    /// </summary>
    private static readonly Color Red = new(1, 0, 0);

    /// <summary>
    /// xUnit creates the class anew for each test, so a test that recolours this material does not
    /// change it for the next one. Two tests read the colour back from a material to see whether a
    /// change has been made.
    /// </summary>
    private readonly Material gray = new(Shaders.Diffuse) { Color = new(0.5f, 0.5f, 0.5f) };

    /// <summary>
    /// Each row pairs a component's name with an action that adds the component and resets it at
    /// once. A path is made inside the action, and so only when the test runs it, not when the rows
    /// are listed. A new component with a reset can be covered by adding a row.
    /// </summary>
    public static TheoryData<string, Action<SceneObject>> Resets => new()
    {
        { nameof(RandomRotation), static thing => thing.Add<RandomRotation>().ResetAnimation() },
        { nameof(ImpulseMovement), static thing => thing.Add<ImpulseMovement>().Reset() },
        { nameof(BackgroundFollowPlayer), static thing => thing.Add<BackgroundFollowPlayer>().Reset() },
        { nameof(EndingPicture), static thing => thing.Add<EndingPicture>().Stop() },
        { nameof(fallowObj_New), static thing => thing.Add<fallowObj_New>().ResetTransform() },
        { nameof(Antigravity), static thing => thing.Add<Antigravity>().ResetAnimation() },
        { nameof(FadedRainFollower), static thing => thing.Add<FadedRainFollower>().Reset() },
        { nameof(BatController), static thing => thing.Add<BatController>().Reset() },
        { nameof(BatsController), static thing => thing.Add<BatsController>().Reset() },
        { nameof(ScissorsController), static thing => thing.Add<ScissorsController>(static made => made.path = MakeWay()).ResetAnimation() },
    };

    [Theory]
    [MemberData(nameof(Resets))]
    public void AResetLeavesAnObjectAloneThatHasNeverAppeared(string component, Action<SceneObject> reset)
    {
        // The object is inactive while the component is added and reset, so the component has not
        // yet had a chance to record a starting pose.
        var thing = World.Add(new SceneObject(component) { IsActive = false });
        // The pose differs from the default in place and angle. A reset that wrote back a pose it
        // had never recorded would move the object to the origin or turn it, and the comparison
        // would show that.
        thing.Transform.SetPose(new(1, 2, 3), Maths.FromEuler(new(0, 40, 0)));
        reset(thing);
        thing.IsActive = true;
        // The steps after activation also catch a reset that leaves something behind which moves
        // the object only once it appears.
        Host.Step(3);
        Assert.Equal((new Vector3(1, 2, 3), 40f), (thing.Transform.Position, MathF.Round(thing.Transform.EulerAngles.Y, 2)));
    }

    [Fact]
    public void TheShadowDistanceChangesAtItsMomentAndReturnsWhenTheAnimatorIsDisabled()
    {
        World.Add(new SceneObject("Colours")).Add<EnvColorEffect>(static colors => colors.initShadowDistance = 0.8f);
        var shadows = World.Add(new SceneObject("Shadows") { IsActive = false }).Add<ShadowDistanceAnimator>(static made => (made.TriggerTime, made.finalShadowDistance) = (1, 0.3f));
        // This animator has never been active, so its reset has nothing to give back and must
        // leave the distance at 0.8.
        shadows.ResetAnimation();
        Assert.Equal(0.8f, EnvColorEffect.INSTANCE!.initShadowDistance);
        shadows.SceneObject.IsActive = true;
        // The time equals `TriggerTime`, which is enough to set the distance to 0.3.
        shadows.UpdateTime(1, false);
        // A reset keeps the new distance of 0.3. The old one returns only below, when the animator
        // is disabled.
        shadows.ResetAnimation();
        Assert.Equal(0.3f, EnvColorEffect.INSTANCE.initShadowDistance);
        shadows.IsEnabled = false;
        Assert.Equal(0.8f, EnvColorEffect.INSTANCE.initShadowDistance);
    }

    [Fact]
    public void AChangeOfColourMayBeginTogetherWithItsObject()
    {
        var leaves = new SceneObject("Leaves") { IsActive = false };
        var crown = World.Add(new SceneObject("Crown") { IsActive = false }.Dress("Cube", gray));
        World.Add(leaves);
        var change = crown.Add<ColorChanger>(made => (made.defaultColor, made.colorTo, made.duration, made.leafs) = (gray, Red, 0.2f, leaves));
        // No step lies between the activation and `StartRender`, so the change begins before the
        // crown's first frame. It must still find the renderer and reach its colour, and it also
        // has to switch on the leaves, which start inactive.
        crown.IsActive = true;
        change.StartRender();
        // Twice the duration of 0.2 seconds, so the change is over when the colour is read.
        Host.RunFor(0.4);
        Assert.Equal((Red, true), (crown.Get<MeshRenderer>()!.Material.Color, leaves.IsActive));
    }

    [Fact]
    public void ASecondCallLeavesAFlightAlone()
    {
        var way = MakeWay();
        var bird = World.Add(new SceneObject("Nest")).Part("Bird", default);
        var flight = World.Add(new SceneObject("Flight")).Add<BezierObjectMovement>(made => (made.path, made.target) = (way, bird.Transform));
        Host.Step();
        flight.InitSpirit();
        Host.RunFor(1);
        // The flight is under way, so this call must not begin it again. At 10 units per second,
        // 1.5 seconds lead to z = 15, while a new start would give only 5.
        flight.InitSpirit();
        Host.RunFor(0.5);
        Assert.Equal(15, bird.Transform.Position.Z, 0.5f);
        // After a level reset the flight may begin again, so the same call now starts from the
        // beginning and 0.5 seconds lead to z = 5.
        LevelBase.LevelResetedEvent.Raise(null!);
        flight.InitSpirit();
        Host.RunFor(0.5);
        Assert.Equal(5, bird.Transform.Position.Z, 0.5f);
    }

    [Fact]
    public void AResetStopsOnlyWhatTheLevelStops()
    {
        var eye = World.Add(new SceneObject("Eye")).Add<GooglyEyesScript>();
        eye.InitGooglyEyeMode();
        // Looking right turns the eye to -60 degrees. The reset must not turn it back, which is
        // why the angle is read only after the reset and 4 more seconds.
        eye.ChangeLookingDirection(GameCharacter.DIRECTION.RIGHT);
        var fan = World.Add(new SceneObject("Fan"));
        World.Add(new SceneObject("Robot")).Add<RoboController>(made => made.fan = fan).ShowFan(true);
        // The hidden colour is black and the shown one red, so a reset that hid the paint again
        // would be seen in the material.
        var paint = World.Add(new SceneObject("Paint")).Add<MaterialColorAnim>(made =>
            made.materialAnimParams = [new() { mat = gray, showParams = { color = Red }, hideParams = { color = Color.Black } }]);
        paint.ShowAnim();
        var row = new SceneObject("Row");
        // With a loop count of -1 the scaling goes on without an end, so it still runs after 4
        // seconds unless the reset stops it.
        var jump = row.Part("Jumper", default).Add<AnimContainer>(static made =>
            (made.loopCount, made.anims) = (-1, [AnimContainer.AnimParameters.Scaling(1, 2, 1, Ease.Linear)]));
        var jumps = World.Add(row).Add<LevelTimeAnim>(made => (made.allTogether, made.animParent) = (true, row.Transform));
        // The row's animations are started only after a step, so that its components are ready
        // when `Action` is called.
        Host.Step();
        jumps.Action();

        // One event reaches the eye, the fan, the paint and the jumper together. None of them may
        // change, neither at once nor during the seconds that follow.
        LevelBase.LevelResetedEvent.Raise(null!);
        Host.RunFor(4);
        Assert.Equal(-60, Maths.DeltaAngle(0, eye.Transform.LocalEulerAngles.Y), 8f);
        Assert.Equal((true, Red, true), (fan.IsActive, gray.Color, jump.isAnim));
    }

    [Fact]
    public void ParticlesOfTwoColoursTakeASingleOne()
    {
        var reference = new Material(Shaders.Unlit) { Color = Red };
        // The line has to be built first, because the next statement reads the hero's material
        // through `GameCharacter.Instance`.
        RunObjects.BuildLine(World.Add(new SceneObject("Main")));
        GameCharacter.Instance!.HeroObject.HeroMaterial!.Color = Red;
        var (lamp, head, rain) = (Add<Lights>(), Add<CharacterColorParticles>(), Add<FadedRainFollower>());
        var (group, changer, note) = (Add<ColorComponent>(), Add<ParticlesColorChanger>(), Add<Note>());
        rain.MaterialColorRef = reference;
        (group.particles, group.defaultColor) = ([group.SceneObject.Get<ParticleSystem>()!], Red);
        (note.ps, note.enabledColor) = (note.SceneObject.Get<ParticleSystem>(), Red);
        Host.Step();
        // The lamp, the rain and the changer need a call to take their colour. The head, the group
        // and the note get none and must have it after the steps alone.
        lamp.SwitchColor(2);
        rain.Play();
        changer.ColorToChange = Red;
        changer.ResetAnimation();
        Host.Step();
        // Both ends of the colour range are compared. If a component set only `StartColor`, the
        // particles would still vary between red and the old second colour.
        Assert.All([lamp, head, (Component)rain, group, changer, note], static thing =>
            Assert.Equal((Red, Red), (thing.SceneObject.Get<ParticleSystem>()!.StartColor, thing.SceneObject.Get<ParticleSystem>()!.StartColorTo)));

        // The particle system is added before the component, so the component can find it on its
        // own object. Its two colours differ from each other and from red, so neither can pass by
        // chance.
        static T Add<T>() where T : Component, new()
        {
            var thing = World.Add(new SceneObject(typeof(T).Name));
            thing.Add<ParticleSystem>(static made => (made.StartColor, made.StartColorTo) = (Color.Black, new(0, 1, 1)));
            return thing.Add<T>();
        }
    }

    [Fact]
    public void APlainWithoutARotatingPartStartsItsAnimations()
    {
        // The plain has only grass as a child and no part that rotates. `StartAnim` has to get by
        // without one and still start the animations of the children.
        var plain = new SceneObject("Plain");
        var grass = plain.Part("Grass", default)
            .Add<AnimContainer>(static made => made.anims = [AnimContainer.AnimParameters.Scaling(1, 2, 1, Ease.Linear)]);
        World.Add(plain).Add<PlainsAnims>().StartAnim();
        // Long enough for the scaling to end, so the grass must stand at its full size of 2.
        Host.RunFor(3);
        Assert.Equal(2, grass.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void JoinedSceneryCanBeHiddenAsAWholeAndInParts()
    {
        var street = new SceneObject("Street");
        var houses = street.Part("Houses", default);
        // Joins the houses below it, which share one material, into a single renderer named
        // "Batch".
        houses.Add<StaticObjectsContainer>();
        for (var i = 0; i < 3; i++) houses.Part("House", new(3 * i, 0, 0)).Dress("Cube", gray).Add<RendererData>();
        var all = street.Add<RendererData>();
        World.Add(street);
        Host.Step();
        // The houses' own renderers are off while the batch stands in for them, so only one name
        // is seen.
        Assert.Equal(["Batch"], Seen());
        all.RendsSwitch(false);
        Assert.Empty(Seen());
        // Showing the whole street must not switch on the houses' own renderers as well, or each
        // house would be drawn twice.
        all.RendsSwitch(true);
        Assert.Equal(["Batch"], Seen());
        // One house cannot be left out of the batch, so hiding it turns the batch off and the
        // other two houses on. When it is shown again, the batch takes over once more.
        houses.Children[0].Get<RendererData>()!.RendsSwitch(false);
        Assert.Equal(["House", "House"], Seen());
        houses.Children[0].Get<RendererData>()!.RendsSwitch(true);
        Assert.Equal(["Batch"], Seen());

        // The names are found anew at each call, because `Where` runs only when the result is
        // read. Disabled renderers are left out, so the list holds what would be drawn.
        IEnumerable<string> Seen() => street.FindAll<Renderer>().Where(static renderer => renderer.IsEnabled).Select(static renderer => renderer.SceneObject.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FiguresReturnToTheirFirstPoseAlsoWhenTheyAreDisabled(bool isDisabledFirst)
    {
        var figure = new SceneObject("Figure");
        // The track moves x from 3 to 5 within a second. The first pose is therefore 3 and not the
        // 0 of a new object, which shows that the pose comes from the clip.
        var clip = new AnimationClip { Length = 1, Tracks = { new("", "LocalPosition.X", new(new(0, 3), new(1, 5))) } };
        var animator = figure.Add<Animator>(made => made.States = new() { Default = "Walk", States = { new("Walk", clip) } });
        var (switches, resets) = (figure.Add<AnimatorEnabler>(), figure.Add<AnimRestetTrigg>());
        World.Add(figure);
        Host.RunFor(0.6);
        Assert.True(figure.Transform.LocalPosition.X > 4);
        // The pose is brought back in two ways: by `RebindAll` on an animator that is already off,
        // or by `DisableAnims(true)` alone. Both must end at x = 3, and `RebindAll` must not turn
        // the animator on again.
        if (isDisabledFirst)
        {
            switches.DisableAnims(false);
            resets.RebindAll();
        }
        else
        {
            switches.DisableAnims(true);
        }

        Assert.Equal((3, false), (figure.Transform.LocalPosition.X, animator.IsEnabled));
    }

    [Fact]
    public void AMascotStaysAsItIsUntilItsSceneResetsIt()
    {
        // The animator is added first, with an empty set of states. That is enough here, since
        // only its "animID" number is read.
        var mascot = World.Add(new SceneObject("Mascot").Add<Animator>(static made => made.States = new()).SceneObject).Add<MascotAnim>();
        Host.Step();
        mascot.PlayAnimation(3);
        // The shared event must leave the number at 3. Only the direct call of `OnLevelRestart`
        // below puts it back to 1.
        LevelBase.LevelResetedEvent.Raise(null!);
        Assert.Equal(3, mascot.SceneObject.Get<Animator>()!.GetInt("animID"));
        mascot.OnLevelRestart(null!);
        Assert.Equal(1, mascot.SceneObject.Get<Animator>()!.GetInt("animID"));
    }

    [Fact]
    public void LightsAndSparksTakeTheirFirstLookAgainAtAResetAndAnnounceIt()
    {
        var thing = new SceneObject("Lamp");
        var (light, sparks) = (thing.Add<Light>(), thing.Add<ParticleSystem>());
        var animators = new TimeAnimator[]
        {
            thing.Add<LightColorChanger>(static made => made.ColorToChange = Red),
            thing.Add<ParticlesColorChanger>(static made => made.ColorToChange = Red),
            thing.Add<AfricaEndingLight>(static made => made.finalIntensity = 2),
        };
        World.Add(thing);
        // The step comes before the handlers are added and the looks are overwritten, so whatever
        // the components do at their start neither counts as an announcement nor hides a reset
        // that does nothing.
        Host.Step();
        var announced = 0;
        foreach (var animator in animators) animator.OnEnabled += () => announced++;
        (light.Color, light.Intensity, sparks.StartColor) = (Color.White, 0, Color.White);
        // Each reset writes the component's own target, red or an intensity of 2, over the white
        // and 0 set above. It also raises `OnEnabled` once, which makes 3 for the three animators.
        foreach (var animator in animators) animator.ResetAnimation();
        Assert.Equal((Red, 2, Red, 3), (light.Color, light.Intensity, sparks.StartColor, announced));
    }

    [Fact]
    public void LevelFilesMayNameMembersThatOnlyAnEditorUses()
    {
        // The calls in `OnTriggered` name the child "Things", which the text describes only after
        // them. The arguments cover several forms: none, numbers, a string, a boolean and lists.
        // The components below add nested objects, colours as text, and `null` for references.
        const string level = """
            { "root": { "name": "Editor's level", "components": [
                { "type": "TimeAnimator", "OnTriggered": [
                    "Things.BackgroundEnter()", "Things.BackgroundExit()", "Things.BackgroundLeaved()", "Things.BackgroundTouched()", "Things.CheckForInput()",
                    "Things.CollectLights(\"All\")", "Things.CollectMaterials(\"All\")", "Things.DirectionChanged()", "Things.FadeVolumeIn()",
                    "Things.FadeVolumeOut()", "Things.InputRecived(1.5)", "Things.Instantiate()", "Things.Killed()", "Things.LevelInitialized()", "Things.Main()",
                    "Things.PrepareAnimation(true)", "Things.ReadEndRot()", "Things.ReadStartRot()", "Things.RemoveAnimation()", "Things.ResetAnimation()",
                    "Things.SaveTransformData([])", "Things.Show([1, 2, 3], 5)", "Things.StartRender()", "Things.StartRender(256, 256, 4)", "Things.StopFading()",
                    "Things.StopLine()", "Things.StopRender()", "Things.TurnOff()", "Things.TurnOffInvoke(1)"
                ] }
            ], "children": [{ "name": "Things", "components": [
                { "type": "AnimContainer", "TEST_START": true, "TEST_STOP": true,
                    "anims": [{ "animName": "Rise", "moveUpInEditor": true, "moveDownInEditor": true, "startTimeEnd": 2 }] },
                { "type": "AnimContainerCloner" },
                { "type": "BackgroundFollowPlayer" },
                { "type": "BatController", "distance": 2 },
                { "type": "BeatDrawer", "audioSource": null },
                { "type": "BezierCamera", "byDist": true },
                { "type": "BezierPath", "DrawHiPointsHandles": false, "color": "#FFFFFF", "lineColor": "#FFFFFF",
                    "points": [{ "lockPointTime": true, "customData": [1, 2] }] },
                { "type": "BezierPathTransformer", "TransformObject": null, "minIndex": 1, "maxIndex": 2 },
                { "type": "BlurEffect", "copyCamera": null },
                { "type": "CameraTrigger", "drawGizmos": true },
                { "type": "CheckpointTextEffect" },
                { "type": "ColorSetEditor", "colorSet": { "AndroidDefaultShader": "Unlit", "DefaultShaders": ["Unlit"], "HeroShininess": 1, "BackgroundShininess": 1,
                    "ObstaclesShininess": 1, "AmbientIntensity": 1, "AmbientColor": "#FFFFFF", "CameraColor": "#FFFFFF", "FogColor": "#FFFFFF", "LightIntensity": 1,
                    "LightColor": "#FFFFFF", "ShadowStrength": 1, "ShadowDistance": 1, "headColorParams2D": [{ "displayName": "Head", "colorType": "HEAD" }] } },
                { "type": "ContinuePoint", "SavePointId": 1 },
                { "type": "ControllAnimationsFrames", "dataTransform": [] },
                { "type": "CrapHelper", "currentTime": 1, "sunLight": null, "objectToMove": null },
                { "type": "CreateStartPointTrigger", "Origin": null },
                { "type": "DebugPercentInfo" },
                { "type": "Diamont", "started": 1 },
                { "type": "EdgeDetScrImport", "edn": "Edges", "lumThreshold": 1, "sensitivityNormals": 1 },
                { "type": "EndlessObstacleContainer", "DifficultyLevel": 1 },
                { "type": "FinalBoatAnim" },
                { "type": "FlyingLeaves", "Speed": 1 },
                { "type": "GamePlayLayerSwitcher", "DiscardChangeOnHeroKilled": true },
                { "type": "GameStateReceive", "isSetFalseObjectOnInit": false },
                { "type": "GuideLineShift" },
                { "type": "HintTapField", "triggerGreatDevTime": 1 },
                { "type": "Jelly" },
                { "type": "JumpGap", "inVolume": 1, "outVolume": 1, "inDuration": 1, "outDuration": 1, "inEase": "Linear", "outEase": "Linear" },
                { "type": "JumpUpAnim", "jumpCoro": null },
                { "type": "LegacyAnimController", "testClipName": "Rise", "testStartFromBegin": true, "testStart": true, "testStop": true,
                    "testStopAndSetPercents": true, "percentage": 0.5 },
                { "type": "LevelBaseTimeMarker", "ConstTime": 1 },
                { "type": "LevelPreviewCharacterAnim" },
                { "type": "LevelTimeHelper", "CurrentPercent": 1, "ABTimeDistance": 1, "APoint": null, "BPoint": null, "TimeTarget": null },
                { "type": "LevelVehicleController", "vehicleHillContainer": null },
                { "type": "LineTailSetting", "NextHaveTail": false },
                { "type": "LoadShaderVariantPerLevel", "shaderVariantCollection": "Level shaders" },
                { "type": "LocalUVAnimator", "ovverideStartValue": true },
                { "type": "LookCamera" },
                { "type": "MatColorChanger", "animateMat": false },
                { "type": "MaterialFinder", "shaderParams": [], "standardShaderParams": {} },
                { "type": "MidiHeroPlayer", "LevelName": "Piano", "LevelSize": [1, 2] },
                { "type": "ModelScanningController", "meshFilters": [], "maxForwardPos": [0, 0, 1], "maxBackPos": [0, 0, -1] },
                { "type": "Obstacle", "AnimateCollision": true, "AllowVerticalCollision": true, "BackgroundLayerName": "Ground" },
                { "type": "PaperPiece" },
                { "type": "PathGenerator", "on1_16Tick": 1, "objectBase": null },
                { "type": "PlayerJumpAnimator", "drawJumpInEditorLenght": 2, "calculateNewTimesInEditor": true },
                { "type": "PreloadShaderCreator", "shaderParams": [], "standardShaderParams": {}, "usedMaterials": [], "usedLights": [] },
                { "type": "RenderToTexture" },
                { "type": "Rotation" },
                { "type": "RuntimeHelpers" },
                { "type": "SceneLabel", "LabelText": "Here", "useChildIndexAsLabel": true },
                { "type": "ScrollUV" },
                { "type": "SetAsLastChildrenEditor" },
                { "type": "Shake", "TEST": true, "defRot": [0, 0, 0, 1] },
                { "type": "ShowCollidersInScene", "showColliders": true, "color": "#FFFFFF", "colliders": [] },
                { "type": "SpecialGemsContainer" },
                { "type": "SpecialGemsItem" },
                { "type": "TentacleAnimator" },
                { "type": "TentaclesAnim" },
                { "type": "TimePlayerTeleport", "BaseFields": true },
                { "type": "TrafficLight" },
                { "type": "Tree", "StartOnlyOnTrigger": true },
                { "type": "UVanim", "ovverideStartValue": true },
                { "type": "WindyTree", "tree": null, "windXPosition": 1, "duration": 1, "rotZ": 1, "rotZPerDeepMultipler": 1, "delayPerX": 1, "TweenEase": "Linear" },
                { "type": "WitchController" },
                { "type": "YachtController", "rotationOffset": 1 }
            ] }] } }
            """;
        // An exception while reading fails the test, so this line alone checks that the whole text
        // is accepted.
        var things = SceneFile.Read(level, "levels/Editor").Child("Things")!;
        // Reads one value out of a nested object, to show that `colorSet` was filled and not
        // merely passed over.
        Assert.Equal("Unlit", things.Get<ColorSetEditor>()!.colorSet.AndroidDefaultShader);
    }

    // Makes a path along the z axis, with a speed of 10 units per second.
    private static BezierPath MakeWay() =>
        CourseBuilder.Trace(World.Add(new SceneObject("Way")), [0, 1, 2, 3, 4], static time => new(0, 0, 10 * (float)time));
}
