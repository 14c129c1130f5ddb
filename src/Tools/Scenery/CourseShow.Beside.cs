/*
 * Places exhibits on and beside the path of the self-running course and schedules what they do as
 * the line goes by. Every Show method starts with Leg, which reserves three seconds and returns
 * their start, and then counts its places and moments from that start. The order in which Fill
 * calls these methods therefore decides when each exhibit comes up. The objects are built in
 * advance, while cues, CallsOnce and trigger volumes act later, during the run. Figure builds the
 * jumping figures for the start and for the animation leg.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Scenery, checkpoints, skies and sounds, and the start and the end of a run.
public sealed partial class CourseShow
{
    /// <summary>
    /// Fill calls this before the other Show methods, so its leg starts at 0. Most of it follows
    /// game states instead of times: the sign appears at LEVEL_PICK and goes away on a press, or
    /// 0.4 seconds after GAMEPLAY.
    /// </summary>
    private void ShowStart()
    {
        var time = Leg(nameof(Button3D), nameof(GameStateTrigger), nameof(DisableOnGameState), nameof(DisableOnStart), nameof(GameStatePlayAnimation),
            nameof(ParticlesStateController),
            nameof(RotateParticles), nameof(HeroFollower), nameof(GameStateReceive));
        var ready = course.Put(new SceneObject("Ready"), course.Side(time + 1, isLeft: true, 3).Straight);
        var sign = ready.Part("Sign", new(0, 1.2f, 0));
        sign.Solid("Cube", default, new(3, 1.4f, 0.3f), rose);
        sign.Add<BoxCollider>(static box => box.SetTrigger(default, new(3, 1.4f, 1)));
        sign.Add<Button3D>().OnDown.Wire(sign.Transform, "IsActive", false);
        sign.Add<DisableOnStart>(static shown => shown.enabledOnStart = true);
        sign.Add<DisableOnGameState>(static until => (until.gameState, until.delay) = (GameState.GAMEPLAY, 0.4f));
        // Listens on the parent, which stays active while the sign is hidden, so a later
        // LEVEL_PICK can show the sign again.
        ready.Add<GameStateTrigger>(static state => state.TriggerGameStates = [GameState.LEVEL_PICK])
            .OnTriggered.Wire(sign.Transform, "IsActive", true);

        // A ring that follows the line.
        var ring = course.Put(new SceneObject("Ring"), course.On(0).Up(2));
        ring.Solid("Torus 24", default, new(1), rose);
        ring.Add<HeroFollower>();

        // The name "Wave" links three places: the jump state of this figure, the argument of Play
        // and AnimaName below. Change them together, or the state is no longer found.
        var flag = Figure(ready, new(3, 0, 0), gold, "Wave");
        ready.Add<GameStateReceive>(static state => state.gameStateInfo = [GameStateInfo.OnGamePlayPillarsDownCompleted])
            .OnStateChanage.Wire(flag, nameof(flag.Play), "Wave");
        var waves = ready.Add<GameStatePlayAnimation>(waves => waves.GameStateInfoList =
            [new() { GameState = GameStateInfo.OnGamePlayPillarsReadyStartDown, Animator = flag, AnimaName = "Wave" }]);
        // The component's event calls a method of the same component, so the listed state leads
        // straight to the animation.
        waves.OnStateChanage.Wire(waves, nameof(waves.PlayStateAnimation));

        // Sparks come with PlaysOnAwake off, so the state controller is what has to start them in
        // GAMEPLAY.
        var fire = Sparks("Fire", gold).SceneObject;
        course.Put(fire, course.Side(time + 1.4, isLeft: false, 3));
        fire.Add<ParticlesStateController>(static fire => fire.showOnStates = [GameState.GAMEPLAY]);
        var wheel = course.Put(new SceneObject("Wheel"), course.Side(time + 2, isLeft: false, 4).Up(2).Straight);
        var rim = wheel.Part("Rim", default);
        // Sits 1.6 from the hub, so a turning rim carries the sparks round in a circle. Without
        // keepWorldPose: false they would stay where Sparks built them instead of moving to "End".
        Sparks("Squib", rose).SceneObject.SetParent(rim.Part("End", new(1.6f, 0, 0)), keepWorldPose: false);
        wheel.Add<RotateParticles>(spin =>
            (spin.showOnStates, spin.particlesParent, spin.rotateSpeed, spin.angleToRotate) = ([GameState.GAMEPLAY], rim.Transform, 6, 0));
    }

    /// <summary>
    /// The figures share one jump but take it under different parameter names, to suit the
    /// component that starts each of them. The timed starts lie between 0.8 and 1.2 seconds into
    /// the leg.
    /// </summary>
    private void ShowFigures()
    {
        var time = Leg(nameof(PlayAnimation), nameof(objWithClipAnimator), nameof(onHitRoar), nameof(TimeVireoAnimatorNew), nameof(ObjBlink));
        var row = course.Put(new SceneObject("Figures"), course.Side(time + 1.8, isLeft: true, 4).Straight);
        var played = Figure(row, new(-3, 0, 0), rose, "Jump", "PlayIt").SceneObject.Add<PlayAnimation>();
        row.CallsOnce(time + 0.8, played, nameof(played.PlayMe));
        row.Part("Restless", default).Add<objWithClipAnimator>();
        // "Rest" is the parameter that starts the jump here, not the resting clip of that name in
        // Figure. Child finds the part made just above, so that part has to exist first.
        Figure(row.Child("Restless")!, new(-1, 0, 0), gold, "Jump", "Rest");
        var roaring = Figure(row, new(1, 0, 0), pale, "Jump", "roar");
        // The component sits on the volume that the line crosses, while the animator it drives
        // belongs to a figure beside the path.
        Gate<onHitRoar>(time + 1, roar => roar.animator = roaring);
        Figure(row, new(3, 0, 0), dark, "Jump").SceneObject.Add<TimeVireoAnimatorNew>(moment =>
        {
            moment.TriggerTime = (float)time + 1.2f;
            moment.animParams = [new() { animName = "Jump" }];
        });
        var lamp = row.Solid("Sphere 10", new(5, 0, 0), new(1), dark);
        lamp.Add<ObjBlink>(blink =>
        {
            (blink.TriggerTime, blink.loopsNr, blink.frstMat, blink.SecMat) = ((float)time + 1, 3, dark, gold);
            blink.objToBlink = [lamp.Get<MeshRenderer>()!];
        });
    }

    // Shows a creature that has waving arms and follows the line. Its name stands above it.
    private void ShowCreature()
    {
        var time = Leg(nameof(EyeController), nameof(TentaclesAnim), nameof(TentacleAnimator), nameof(WorldPositionHelper));
        var place = course.Put(new SceneObject("Creature"), course.Side(time + 2, isLeft: true, 5).Straight);
        var eye = place.Part("Eye", new(0, 1, 0));
        eye.Solid("Sphere 14", default, new(2), pale);
        eye.Solid("Sphere 10", new(0, 0.3f, -0.8f), new(0.8f), dark);
        // Kinematic, so gravity and collisions do not move the eye.
        eye.Add<Body>(static body => body.IsKinematic = true);
        // Starts disabled, as Play is not called until 0.6 seconds into the leg.
        var slide = eye.Add<EyeController>(static slide => (slide.moveSpeed, slide.IsEnabled) = (3, false));
        // Six arms in steps of 60 degrees, from 0 to 300, fill the circle evenly. They share the
        // name "Arm", so a lookup by name cannot tell them apart.
        for (var i = 0; i < 6; i++)
        {
            var arm = eye.Part("Arm", default, new(0, 60 * i, 0));
            arm.Part("Joint", new(0, -0.6f, 1)).Solid("Cone 5", new(0, 0, 0.8f), new(0.5f, 1.8f, 0.5f), rose, new(90, 0, 0));
            // The last key repeats the first value, -30, so the wave can loop without a jerk.
            var wave = Clips.Of("Wave", 1.2f, ("Joint", "LocalEulerAngles.X", [(0, -30), (0.6f, 30), (1.2f, -30)]));
            var still = Clips.Of("Still", 1, ("Joint", "LocalEulerAngles.X", [(0, 0)]));
            // Parameter "tentacle" selects the still clip with 1 and the waving clip with 2.
            arm.Add<Animator>(animator => animator.States = Clips.States(wave, ("tentacle", 1, still), ("tentacle", 2, wave)));
        }

        var arms = eye.Add<TentaclesAnim>();
        var first = eye.Child("Arm")!.Add<TentacleAnimator>();
        place.CallsOnce(time + 0.6, arms, nameof(arms.Show), nameof(arms.Hide));
        place.CallsOnce(time + 0.6, slide, nameof(slide.Play), nameof(slide.Stop));
        // The argument 1 is the value tied to the still clip above. Only the arm that Child
        // returned gets this call.
        place.CallsOnce(time + 1.8, first, nameof(first.PlayAnimation), argument: 1);

        var name = caption.SceneObject.Parent!.AddNode("Name");
        var label = name.AddLabel("").At(UiKit.Middle, 0, 110);
        var over = name.Add<WorldPositionHelper>(over => over.targetObject3D = eye.Transform);
        // The main camera is looked up when the cue fires, because the camera of the run need not
        // exist while the course is being built. The label stays empty until then.
        Cue(time, () =>
        {
            label.Content = "Eye";
            over.camera3D = Camera.Main;
            over.StartAnim();
        });
        // The following stops at the same moment as the name is switched off.
        Cue(time + LegTime, over.StopAnim);
        place.SwitchesOn(name, time, time + LegTime);
    }

    private void ShowSwitches()
    {
        var time = Leg(nameof(PlayActionTimeAnimatior), nameof(EnabledMeshRendererComponent), nameof(MeshRendererExtended), nameof(ShadowSwitch),
            nameof(RigidAnimation), nameof(TrianglesLine), nameof(GroundWave));
        var row = course.Put(new SceneObject("Switches"), course.Side(time + 1.8, isLeft: true, 4).Straight);
        var lamp = row.Solid("Crystal 6", new(-3, 1, 0), new(1.4f), gold);
        // All three events set the lamp, so a reset puts it into a definite state too, and not
        // only the trigger time at 1 second.
        var shines = row.Part("Shines", default).Add<PlayActionTimeAnimatior>(moment => moment.TriggerTime = (float)time + 1);
        shines.OnResetedByTimeInit.Wire(lamp.Transform, "IsActive", false);
        shines.OnResetedByTimeContinue.Wire(lamp.Transform, "IsActive", true);
        shines.OnTriggered.Wire(lamp.Transform, "IsActive", true);

        var half = row.Part("Half", new(-1, 1, 0));
        half.Solid("Sphere 12", default, new(1.2f), pale);
        half.Part("Ring", default).Dress("Torus 24", rose);
        // Has to match the name of the part above, which is how the component is told what to act
        // on.
        half.Add<EnabledMeshRendererComponent>(static hides => hides.ComponentName = "Ring");

        var tower = row.Solid("Cube", new(1, 2, 0), new(1, 4, 1), rose);
        var shadow = tower.Add<MeshRendererExtended>();
        // Off at 0.8 and on again at 1.6, so the tower leaves the leg with its shadow.
        row.CallsOnce(time + 0.8, shadow, nameof(shadow.EnableShadows), argument: false);
        row.CallsOnce(time + 1.6, shadow, nameof(shadow.EnableShadows), argument: true);
        var spot = row.Part("Spot", new(1, 5, 0), new(60, 0, 0));
        spot.Add<Light>(static light => light.Intensity = 0.2f);
        var casts = spot.Add<ShadowSwitch>();
        // The mode is passed as text. Taking it from the enum with nameof keeps the spelling right
        // if the member is renamed.
        row.CallsOnce(time + 0.8, casts, nameof(casts.Change), argument: nameof(LightShadows.None));

        var die = row.Solid("Cube", new(-4.6f, 0.6f, 0), new(1.2f), pale);
        die.Add<Obstacle>();
        // Kinematic, so the die does not fall or get pushed before TriggerMe is called at 1.2
        // seconds.
        die.Add<Body>(static body => body.IsKinematic = true);
        var flight = die.Add<RigidAnimation>(static thrown => thrown.ForceVector = new(-3, 9, 2));
        row.CallsOnce(time + 1.2, flight, nameof(flight.TriggerMe));

        var posts = row.Part("Posts", new(3, 0, 0));
        posts.Add<TrianglesLine>(static line => line.delayGap = 0.2f);
        // All five posts get the same time and start 3 below their places, so nothing in this loop
        // staggers them. The gap of 0.2 is set on the parent.
        for (var i = 0; i < 5; i++) posts.Solid("Prism 3", new(0.9f * i, 0.8f, 0), new(0.7f, 1.6f, 0.7f), gold).Rises(time + 1, new(0, -3, 0));

        var waves = course.Put(new SceneObject("Waves"), course.Side(time, isLeft: true, 5).Up(-2).Straight);
        // One crystal for each of the three calls below. The calls come 0.7 seconds apart and a
        // wave lasts 9, so the first is still under way when the last begins.
        for (var i = 0; i < 3; i++) waves.Solid("Crystal 8", default, new(6, 1.4f, 1.2f), pale);
        var sender = waves.Add<GroundWave>(static wave => wave.duration = 9);
        for (var i = 0; i < 3; i++) row.CallsOnce(time + 0.4 + 0.7 * i, sender, nameof(sender.Animate));
    }

    /// <summary>
    /// The save point, the camera volume, the mark, the trigger and the number all belong to the
    /// moment 1.5 seconds into the leg. Move them together, or the effects no longer meet the line
    /// at the checkpoint.
    /// </summary>
    private void ShowMark()
    {
        var time = Leg(nameof(SavePointsExtension), nameof(ContinuePoint), nameof(ContinuePointText), nameof(CheckpointTextEffect),
            nameof(CheckpointCameraTrigger));
        course.AddMark<SavePointsExtension>(time + 1.5);
        var ball = course.Put(new SceneObject("Passed"), course.On(time + 1.5));
        ball.Add<SphereCollider>(static ball => (ball.Radius, ball.IsTrigger) = (2, true));
        ball.Add<CheckpointCameraTrigger>();
        var mark = course.Put(new SceneObject("Mark"), course.Side(time + 1.5, isLeft: true, 1.5f).Straight);
        // Add runs the callback before it returns, which is why the next line can already read
        // both particle systems.
        var point = mark.Add<ContinuePoint>(point => (point.PlayOnStart, point.IdlePS, point.TakePS) = (true, Sparks("Waits", pale), Sparks("Taken", gold)));
        foreach (var sparks in new[] { point.IdlePS, point.TakePS }) sparks.SceneObject.SetParent(mark, keepWorldPose: false);
        // The mark stands beside the path where the line does not touch it, so a volume across the
        // path reports the arrival to it.
        Gate<Trigger>(time + 1.5).Get<Trigger>()!.Event.Wire(point, nameof(point.Reached));
        var label = mark.Part("Label", new(0, 2.2f, 0), new(45, 0, 0));
        label.Add<TextMesh>(static text => text.Text = "Checkpoint");
        label.Add<ContinuePointText>(text => (text.DefaultMaterial, text.DefaultFont) = (pale, Font.Default!));
        var number = course.Root.Part("Number", default).Add<CheckpointTextEffect>(static number => number.text = number.SceneObject.Add<TextMesh>());
        Cue(time + 1.5, () => number.Show(course.On(time + 1.5).Place, 1));
    }

    private void ShowSkies()
    {
        var time = Leg(nameof(SkyboxIngameChanger), nameof(SkyboxChanger));
        var (evening, night) = (Daybreak.Sky("Evening", 0.3f), Daybreak.Sky("Night", 0.3f));
        (evening.Color, night.Color) = (rose.Color, dark.Color);
        var skies = course.Put(new SceneObject("Skies"), course.On(time));
        // The list has a single entry, so 0 is the only index that ChangeSkybox can use below.
        var sky = skies.Add<SkyboxIngameChanger>(skies => skies.toChangeSkybox = [evening]);
        skies.CallsOnce(time + 0.4, sky, nameof(sky.ChangeSkybox), argument: 0);
        skies.CallsOnce(time + 2.6, sky, nameof(sky.ResetSkybox));
        // The options and the skyboxes on the next line are in the same order, so index 1 means
        // "Night" in both. Keep them aligned.
        var list = skies.Part("List", default).Add<DropDown>(list => (list.Label, list.Options) = (new SceneObject("Label").Add<Text>(), ["Evening", "Night"]));
        var chosen = list.SceneObject.Add<SkyboxChanger>(skies => skies.Skyboxes = [evening, night]);
        // Has to come before ChangeSkybox at 1.5 seconds, so that the new choice is already in
        // place. The reset at 2.6 follows both changes.
        Cue(time + 1.4, () => list.Value = 1);
        skies.CallsOnce(time + 1.5, chosen, nameof(chosen.ChangeSkybox));
    }

    private void ShowSounds()
    {
        var time = Leg(nameof(SoundFadeAnim), nameof(SoundCaller), nameof(TimeLevelController));
        // Fades to 0.2 between 0.4 and 0.9 seconds. The second volume brings back full volume
        // between 2 and 2.5, so the following leg is not left quiet.
        Gate<SoundFadeAnim>(time + 0.4, static fade => (fade.FadeTime, fade.Volume) = (0.5f, 0.2f));
        Gate<SoundFadeAnim>(time + 2, static fade => (fade.FadeTime, fade.Volume) = (0.5f, 1));
        var calls = course.Put(new SceneObject("Sounds"), course.On(time));
        var sound = calls.Add<SoundCaller>();
        // Falls into the quiet stretch between the two fades.
        calls.CallsOnce(time + 1, sound, nameof(sound.CallSound), argument: "Water");
        var sparks = Sparks("Perfect", gold);
        course.Put(sparks.SceneObject, course.Side(time + 1.6, isLeft: true, 2));
        var speed = calls.Add<TimeLevelController>(speed => speed.perfectParticles = [sparks]);
        calls.CallsOnce(time + 0.6, speed, nameof(speed.TogglePerfectMode), argument: true);
        calls.CallsOnce(time + 2.6, speed, nameof(speed.TogglePerfectMode), argument: false);
    }

    // Shows the end of a run: the line runs straight on, and a picture appears.
    private void ShowEnd()
    {
        var time = Leg(nameof(GoHeroStraight), nameof(PlayerContainer), nameof(LevelCameraOffset), nameof(EndingPicture), nameof(SetLevelColorScript));
        // Fill in the constructor's taps ends at least one second before the song does, so no
        // corner comes after this volume.
        Gate<GoHeroStraight>(course.Song.End - 0.05);
        var end = course.Put(new SceneObject("End"), course.On(time));
        end.Add<LevelCameraOffset>(static near => near.offset = new(0, 0, 1));
        var home = end.Part("Home", default);
        home.Add<PlayerContainer>(static home => home.incactiveGameStates = [GameState.GAME_OVER]);
        // The switch-off time is twice the length of the song, so the container stays on for the
        // rest of the run.
        end.SwitchesOn(home, time, course.Song.End * 2);

        // The quad and EndingPicture get the same material, so the colour that the component
        // changes is the one on the quad. It starts clear and therefore unseen, and reaches rose
        // at about 1.3 seconds into the leg.
        var look = new Material(Shaders.Sprite, "Picture") { Color = Color.Clear };
        var screen = course.Put(new SceneObject("Picture"), course.On(time + 1.6).Straight.Moved(8, 0).Up(4));
        screen.Part("Turned", default, new(28, 0, 0)).Solid("Quad", default, new(4), look);
        var picture = screen.Add<EndingPicture>(picture =>
            (picture.imageMat, picture.startColor, picture.endColor, picture.duration) = (look, Color.Clear, rose.Color, 0.8f));
        screen.CallsOnce(time + 0.5, picture, nameof(picture.Play), nameof(picture.Stop));

        // Underlines the caption in the level's colour for `HEAD`.
        var canvas = SceneObject.Rect("Underline", course.Root);
        canvas.Add<Canvas>();
        var line = canvas.AddNode("Line").Add<Image>().Sized(400, 12).At(UiKit.Top, 0, -560);
        canvas.Add<SetLevelColorScript>(colors => colors.toColor = [new() { colorType = ColorType.HEAD, images = [line] }]);
    }

    // Builds a figure that jumps when its animator receives `parameter` or plays the state `act`.
    private static Animator Figure(SceneObject row, Vector3 place, Material look, string act, string parameter = "act")
    {
        var figure = row.Part("Figure", place);
        // The crystal is a child of "Body", raised by half its height of 1.8 to stand on the
        // ground. The clips set the height of "Body" itself, so they leave this offset alone.
        figure.Part("Body", default).Solid("Crystal 7", new(0, 0.9f, 0), new(1.2f, 1.8f, 1.2f), look);
        var rest = Clips.Of("Rest", 1, ("Body", "LocalPosition.Y", [(0, 0)]));
        // Rises to 2 at 0.3 seconds, lands at 0.6, bounces to 0.6 and rests at 0.9. The final key
        // is at the clip's full length and height 0, so the return to rest shows no step.
        var jump = Clips.Once(act, 0.9f, ("Body", "LocalPosition.Y", [(0, 0), (0.3f, 2), (0.6f, 0), (0.75f, 0.6f), (0.9f, 0)]));
        return figure.Add<Animator>(animator => animator.States = Clips.States(rest, (parameter, 1, jump)));
    }
}
