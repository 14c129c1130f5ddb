/*
 * Shows changes to the view: camera moves, projections, extra cameras, fog, colours and light.
 * ShowViews takes three legs of its own and then calls the methods for projections, pictures and
 * the map; Fill calls ShowAir and ShowLight after it. The camera, fog and shadow changes are
 * paired with a later step that brings the usual values back, because the following legs are seen
 * through the same camera and light. Keep such pairs inside their leg when times change.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Components that change the view, such as cameras, light and fog.
public sealed partial class CourseShow
{
    private void ShowViews()
    {
        var time = Leg(nameof(CameraTriggerRotation), nameof(CameraTrigger));
        // These two parts are never seen. They only carry a scale, and `near` also a rotation, for
        // the triggers to aim at.
        var (far, near) = (course.Root.Part("Far", default).Transform, course.Root.Part("Near", default).Transform);
        (far.LocalScale, near.LocalScale) = (new(2.2f), new(course.Zoom));
        // Zooms out to 2.2 and turns by -40 degrees from 0.3 to 1.1 seconds.
        Gate<CameraTriggerRotation>(time + 0.3, view =>
        {
            view.isUseRoatationPos = true;
            view.roatationPos = new(0, -40, 0);
            view.EndScale = far;
            view.duration = 0.8f;
        });
        // Returns to the zoom of the course and to no rotation by 2.7 seconds, before the next leg
        // begins.
        Gate<CameraTrigger>(time + 1.9, view => (view.EndRot, view.EndScale, view.duration) = (near, near, 0.8f));

        time = Leg(nameof(Cam360o));
        // The turn ends at 2.7 seconds. The lambda reads `time`, which is assigned again below, so
        // it depends on Add running it at once.
        course.Put(new SceneObject("Turn"), course.On(time + 0.3)).Add<Cam360o>(turn => (turn.TriggerTime, turn.duration) = ((float)time + 0.3f, 2.4f));

        time = Leg(nameof(QuakesAndFlashes));
        var storm = course.Put(new SceneObject("Storm"), course.On(time));
        var quakes = storm.Add<QuakesAndFlashes>(static quakes => (quakes.checkpointTime, quakes.quakePower, quakes.strength) = (1000, 1, 0.2f));
        storm.CallsOnce(time + 0.6, quakes, nameof(quakes.FlashEffects));
        storm.CallsOnce(time + 0.8, quakes, nameof(quakes.ShakeCamera), nameof(quakes.ResetEffects));
        ShowProjection();
        ShowPictures();
        ShowMap();
    }

    // Changes from perspective to an orthographic projection and back, once with each of two components.
    private void ShowProjection()
    {
        const float away = 40, size = 12;
        var time = Leg(nameof(ProjectionBlender));
        var blender = course.Put(new SceneObject("Blender"), course.On(time)).Add<ProjectionBlender>();
        var usual = Matrix4x4.Identity;
        // The usual projection is saved here, just before the first blend, and the cue at 1.8
        // seconds reads it. Until this cue has run, `usual` is only the identity.
        Cue(time + 0.4, () =>
        {
            var camera = Camera.Main!;
            usual = camera.Projection;
            // The view is 24 units high and as wide as the screen's shape asks: 1080 by 1920
            // pixels give 24 * 1080 / 1920 = 13.5.
            blender.BlendTo(Matrix4x4.CreateOrthographicLeftHanded(2 * size * camera.PixelSize.X / camera.PixelSize.Y, 2 * size, 0.3f, 4 * away), 0.6f);
        });
        Cue(time + 1.8, () => blender.BlendTo(usual, 0.6f));
        // Comes after the second blend, which ends at 2.4 seconds, and hands the projection back
        // to the camera instead of leaving a fixed matrix in it.
        Cue(time + 2.6, static () => Camera.Main!.ResetProjection());

        time = Leg(nameof(CameraProjectionChange));
        var flat = course.Put(new SceneObject("Flat"), course.On(time));
        var change = flat.Add<CameraProjectionChange>();
        // The same method switches there and back, so the number of calls has to stay even.
        foreach (var after in new[] { 0.4, 1.8 }) flat.CallsOnce(time + after, change, nameof(change.Change));
    }

    // Shows the images of two additional cameras on the screen until the next leg.
    private void ShowPictures()
    {
        var time = Leg(nameof(RenderToTexture), nameof(RenderToTextureScript));
        var canvas = SceneObject.Rect("Pictures", course.Root);
        canvas.Add<Canvas>();
        // The pictures are 420 wide with centres at -260 and 260, which leaves a gap of 100
        // between them.
        var (first, second) = (AddPicture<RenderToTexture>(-260), AddPicture<RenderToTextureScript>(260));
        Cue(time + 0.2, () => Show(true));
        Cue(time + LegTime, () => Show(false));

        void Show(bool on)
        {
            foreach (var picture in new CameraPicture[] { first, second })
            {
                // The image is made active before rendering starts. AddPicture leaves it inactive,
                // so nothing shows before the first cue.
                picture.linePreviewTexture.SceneObject.IsActive = on;
                if (on) picture.StartRender();
                else picture.StopRender();
            }
        }

        T AddPicture<T>(float right) where T : CameraPicture, new()
        {
            var eye = course.Put(new SceneObject("Eye"), course.On(time + 2.8).Straight.Up(7));
            // Stands ahead on the path and looks down and back at the approaching line. The left
            // picture looks straight back, the right one 30 degrees to the side.
            eye.Transform.LocalEulerAngles = new(35, course.On(time + 1).Yaw + (right < 0 ? 180 : 150), 0);
            // The camera itself stays disabled, and drawing is left to StartRender and StopRender.
            var camera = eye.Add<Camera>(camera => (camera.IsEnabled, camera.Background) = (false, dark.Color));
            var picture = canvas.AddNode("Picture").Add<TextureImage>().Sized(420, 420).At(UiKit.Bottom, right, 320);
            picture.SceneObject.IsActive = false;
            return eye.Add<T>(drawn => (drawn.linePreviewCamera, drawn.linePreviewTexture) = (camera, picture));
        }
    }

    // Shows the whole course from above at the edge of the screen during the run.
    private void ShowMap()
    {
        var (from, to) = (course.Way.At(0), course.Way.At(course.Song.End));
        // Hangs 60 above the midpoint between start and end and looks straight down. Half the
        // length in Z plus the width of the widest floor then covers the course with a margin at
        // both ends.
        var eye = course.Root.Part("Map", (from + to) / 2 + new Vector3(0, 60, 0), new(90, 0, 0));
        eye.Add<Camera>(camera =>
        {
            camera.Order = 1;
            // A narrow strip at the right edge, from 0.9 to 0.98 of the width.
            camera.Viewport = new(0.9f, 0.1f, 0.08f, 0.8f);
            (camera.IsOrthographic, camera.OrthographicSize) = (true, (to.Z - from.Z) / 2 + WideFloor);
            camera.Background = dark.Color;
            camera.IsEnabled = false;
        });
        // Lists every state except GAMEPLAY as invalid, so a state added to the enum later is
        // excluded too. The camera starts disabled to match.
        eye.Add<CameraActivator>(static active =>
            active.inValidGameStates = [.. Enum.GetValues<GameState>().Where(static state => state is not GameState.GAMEPLAY)]);
    }

    private void ShowAir()
    {
        var time = Leg(nameof(FogChangeTrigger), nameof(FogTrigg));
        Gate<FogChangeTrigger>(time + 0.3, static fog => (fog.startDist, fog.endDist, fog.duration) = (14, 52, 0.7f));
        // These are the distances that Build gives the level at its start, so the fog is back to
        // normal at 2.7 seconds.
        Gate<FogTrigg>(time + 2, static fog => (fog.startDist, fog.endDist, fog.duration) = (50, 130, 0.7f));

        time = Leg(nameof(FadeTimeAnimator));
        course.Put(new SceneObject("Fade"), course.On(time)).Add<FadeTimeAnimator>(fade =>
        {
            fade.TriggerTime = (float)time + 0.8f;
            fade.showDuration = 0.4f;
            fade.hideDuration = 0.6f;
            fade.color = dark.Color;
        });

        time = Leg(nameof(RapidColorChanging));
        var lights = new SceneObject("Rapid colours");
        // The usual colour comes last. Six times for three sets make two full rounds if the sets
        // are taken in order, and the floor then ends in its normal colour.
        ColorSetEditor[] sets = [.. new[] { rose.Color, gold.Color, Usual }.Select(color =>
            lights.Part("Set", default).Add<ColorSetEditor>(set => set.colorSet = Look(color)))];
        lights.Add<RapidColorChanging>(change =>
        {
            // Gives 0.4 to 2.4 seconds in steps of 0.4, so each transition of 0.1 is over before
            // the next begins.
            change.TriggerTimes = [.. Enumerable.Range(1, 6).Select(i => (float)time + 0.4f * i)];
            change.ColorSets = [.. sets];
            change.TransitionDuration = 0.1f;
        });
        course.Put(lights, course.On(time));
    }

    private void ShowLight()
    {
        var time = Leg(nameof(AllAboutUsLightController), nameof(ShadowsToogle));
        var lamp = new SceneObject("Other light");
        lamp.Add<AllAboutUsLightController>(static light => light.lightQuaternion = Maths.FromEuler(new(25, 120, 0)));
        var switches = course.Put(new SceneObject("Light"), course.On(time));
        // The lamp is a child of the object that switches it, so that object stays active while
        // the lamp is off.
        lamp.SetParent(switches);
        switches.SwitchesOn(lamp, time + 0.4, time + 1.6);
        var shadows = switches.Add<ShadowsToogle>();
        switches.CallsOnce(time + 1.8, shadows, nameof(shadows.Toggle), argument: nameof(LightShadows.None));
        // Brings soft shadows back before the next leg, which is about shadows too.
        switches.CallsOnce(time + 2.6, shadows, nameof(shadows.Toggle), argument: nameof(LightShadows.Soft));

        time = Leg(nameof(Sunrise), nameof(DynamicShadowDistanceController));
        switches = course.Put(new SceneObject("Morning"), course.On(time));
        var dawn = switches.Part("Sunrise", default);
        var sun = dawn.Add<Sunrise>();
        switches.SwitchesOn(dawn, time + 0.2, time + 2.8);
        // Called 0.1 seconds after its object is switched on, so the object is already active.
        switches.CallsOnce(time + 0.3, sun, nameof(sun.SunriseAnim));
        var reach = switches.Add<DynamicShadowDistanceController>(static reach => (reach.limit, reach.offset) = (60, 10));
        switches.CallsOnce(time + 0.2, reach, nameof(reach.Play));
        switches.CallsOnce(time + 2.8, reach, nameof(reach.StopAndReset));
    }
}
