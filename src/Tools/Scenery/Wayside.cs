/*
 * Assembles objects beside the path from parts, and connects events of their components to methods
 * of other components. The events come from a trigger volume, a set time, a reset, a renderer that
 * comes into view, or a part that is enabled. Methods set the fields of a component while they add
 * it, then wire it by method name. Animator clips find parts, and triggers find switches, by plain
 * strings, so these must agree within a method. The two objects that react to the line share
 * `AddVolume`.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery beside the path. Most of it reacts to the line, to the camera or to the song.</summary>
internal static class Wayside
{
    // Width of the trigger volumes. Each volume belongs to an object beside the path, and must reach across the path.
    private const float Reach = 40;

    /// <summary>Builds a barrier that opens when the line passes, and is closed again before each run.</summary>
    public static SceneObject Barrier(float length, Material post, Material beam, Material stripes)
    {
        var piece = new SceneObject("Barrier");
        piece.Solid("Cube", new(0, 0.6f, 0), new(0.5f, 1.2f, 0.5f), post);
        var arm = piece.Part("Arm", new(0, 1, -0.3f));
        arm.Solid("Cube", new(length / 2, 0, 0), new(length, 0.22f, 0.14f), beam);
        for (var x = 0.6f; x < length; x += 1.1f) arm.Solid("Cube", new(x, 0, 0), new(0.5f, 0.24f, 0.16f), stripes);

        const string turn = "LocalEulerAngles.Z";
        // Both clips hold a single key, so each is a fixed pose of 0 or 76 degrees. They find the
        // part by its name "Arm", and "isOpen" must be spelled the same in the states and in the
        // trigger.
        var (closed, open) = (Clips.Of("Closed", 1, ("Arm", turn, [(0, 0)])), Clips.Of("Open", 1, ("Arm", turn, [(0, 76)])));
        var motor = piece.Add<Animator>(motor => motor.States = Clips.States(closed, 0.5f, ("isOpen", 1, open), ("isOpen", 0, closed)));
        AddVolume(piece).Add<AnimTrigger>(volume => (volume.animator, volume.SwitchName) = (motor, "isOpen"));
        var reset = piece.Add<AnimRestetTrigg>();
        // This component gets no trigger time, as just its reset event is needed: it rebinds the
        // animator, which puts the arm back to closed.
        piece.Add<TimeAnimator>().OnReseted.Wire(reset, nameof(reset.RebindAll));
        return piece;
    }

    /// <summary>Builds a post that lights up when the line passes and stays lit until the time `until`.</summary>
    public static SceneObject Beacon(double until, float height, Material post, Material glow, Color light)
    {
        var piece = new SceneObject("Beacon");
        piece.Solid("Prism 6", new(0, height / 2, 0), new(0.3f, height, 0.3f), post);
        piece.Solid("Crystal 6", new(0, height + 0.3f, 0), new(0.6f), post);
        var shine = piece.Part("Shine", default);
        shine.Glow(new(0, height + 0.3f, -0.4f), 3.4f, glow, light).Get<Renderer>()!.IsEnabled = false;
        var lamp = shine.Add<RendererData>();
        // The search runs after `Glow` has made its renderer and covers `shine` alone, so the post
        // and its crystal stay visible when the glow goes out.
        shine.Add<RendsOff>(off => (off.TriggerTime, off.mRenderer) = ((float)until, [.. shine.FindAll<Renderer>()]));
        AddVolume(piece).Add<ContactEventTrigger>(static volume => volume.CollisionMask = LayerMask.Of("HARACTER"))
            .TriggerEntryEvent.Wire(lamp, nameof(lamp.RendsSwitch), true);
        return piece;
    }

    /// <summary>Builds a mast with two arms that change their signal at each of the times.</summary>
    public static SceneObject Semaphore(IEnumerable<double> times, float height, Material mast, Material arms)
    {
        var piece = new SceneObject("Semaphore");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.24f, height, 0.24f), mast);
        // Each part has its origin at the mast and its cube is moved outwards, so an arm turns
        // about its inner end. With a height of 10, the cube reaches from 0.1 to 4.3.
        foreach (var (name, side) in new[] { ("Left", -1), ("Right", 1) })
            piece.Part(name, new(0, height * 0.94f, -0.2f)).Solid("Cube", new(side * height * 0.22f, 0, 0), new(height * 0.42f, 0.4f, 0.1f), arms);

        (float Left, float Right)[] signs = [(60, -60), (0, 0), (-50, 10), (-50, 50), (50, 50)];
        var clips = signs.Select(static (sign, i) =>
            Clips.Of($"Sign {i}", 1, ("Left", "LocalEulerAngles.Z", [(0, sign.Left)]), ("Right", "LocalEulerAngles.Z", [(0, sign.Right)])))
            .ToArray();
        piece.Add<Animator>(animator =>
        {
            animator.States = Clips.States(clips[0]);
            // These states get no transitions, since the signaller fades to them by index. Its
            // list is made from the same array, so index 0 is the first state in both.
            animator.States.States.AddRange(clips[1..].Select(static clip => new AnimatorStates.State(clip.Name, clip)));
        });
        var signaller = piece.Add<AnimatorAnimationsController>(signaller =>
            signaller.animations = [.. clips.Select(static clip => new AnimatorAnimationsController.AnimationParams(clip.Name, 0.25f))]);
        foreach (var (i, time) in times.Index())
        {
            var call = piece.Part("Call", default).Add<TimeAnimator>(call => call.TriggerTime = (float)time);
            // Calls run through signs 1 to 4 and leave out sign 0, which is kept for the reset:
            // calls 0 to 3 give 1 to 4, and call 4 gives 1 again. They count in the order of
            // `times`, which isn't sorted here.
            call.OnTriggered.Wire(signaller, nameof(signaller.CrossFade), i % (signs.Length - 1) + 1);
            call.OnReseted.Wire(signaller, nameof(signaller.CrossFade), 0);
        }

        return piece;
    }

    /// <summary>Builds a hot spring that spouts only while its rock is in view.</summary>
    public static SceneObject Geyser(float size, Material rock, Material water)
    {
        var piece = new SceneObject("Geyser");
        var mouth = piece.Solid("Cone 7", new(0, size * 0.2f, 0), new(size, size * 0.4f, size), rock);
        var jet = piece.Part("Jet", new(0, size * 0.36f, 0)).Add<ParticleSystem>(jet =>
        {
            jet.SetLook(Mesh.Shape("Sphere 6"), water);
            jet.Shape = EmitterShape.Circle;
            jet.PlaysOnAwake = false;
            jet.Gravity = 1.6f;
            jet.SetFlow(rate: 40, max: 60);
            jet.SetStart(lifetime: new(0.7f, 0.9f), speed: new(0.4f, 1), size: new(0.12f, 0.3f));
            jet.Velocity = new(0, size * 2.6f, 0);
        });
        // The helper must sit on the rock, whose renderer it watches. The jet doesn't play on
        // awake, so it waits for the first of these events.
        var eye = mouth.Add<RendererVisibleHelper>();
        eye.OnVisibleEvent.Wire(jet, nameof(jet.Play));
        eye.OnInvisibleEvent.Wire(jet, nameof(jet.Stop));
        return piece;
    }

    /// <summary>Builds a sloping chute with foam that moves over it endlessly.</summary>
    public static SceneObject Chute(float height, Material boards, Material posts)
    {
        var piece = new SceneObject("Chute");
        var slide = piece.Part("Slide", new(0, height / 2, 0), new(-40, 0, 0));
        // The slide is the hypotenuse over `height`: 4 units of height need a length of about
        // 6.22. The angle of 40 degrees must be the same here and in the rotation of the part.
        var length = height / MathF.Sin(40 * Maths.Radians);
        slide.Solid("Cube", default, new(height * 0.5f, 0.12f, length), boards);
        foreach (var side in new[] { -1, 1 })
        {
            slide.Solid("Cube", new(side * height * 0.26f, 0.2f, 0), new(0.12f, 0.5f, length), posts);
            piece.Solid("Cube", new(side * height * 0.2f, height * 0.45f, length * 0.36f), new(0.2f, height * 0.9f, 0.2f), posts);
        }

        // The material is made anew for each chute, because `UVAnimation` moves the material
        // itself. With a shared one, the foam of other objects would move too.
        var foam = new Material(Shaders.Sprite, "Chute foam");
        slide.Surf(new(0, 0.1f, 0), height * 0.5f, length, foam).Add<UVAnimation>(run => (run.matToAnim, run.speed) = (foam, 60));
        return piece;
    }

    /// <summary>Makes an object follow the object with the name `whom` for a while, `height` units above it.</summary>
    public static SceneObject Escorts(this SceneObject thing, string whom, float height, double from, double to)
    {
        var piece = new SceneObject("Escort");
        var guide = piece.Part("Guide", default);
        guide.Part("Lift", new(0, height, 0)).Take(thing);
        guide.Add<TimeAnimator>(seen => (seen.TriggerTime, seen.DisableRendB4Anim) = ((float)from, true));
        var follower = guide.Add<FallowObjWithOffset>(follower => follower.Obj = whom);
        foreach (var (time, isOn) in new[] { (from, true), (to, false) })
            piece.Part("Call", default)
                .Add<TimeAnimator>(call => call.TriggerTime = (float)time)
                .OnTriggered.Wire(follower, nameof(follower.ToggleFallow), isOn);
        return piece;
    }

    /// <summary>Rotates the main light for a while, and switches the lamps on during that time.</summary>
    public static SceneObject Evening(double from, double to, Vector3 light, params ReadOnlySpan<RendererData> lamps)
    {
        var piece = new SceneObject("Evening");
        var evening = piece.Part("Light", default);
        evening.Add<ValentinesLights>(sun => sun.lightQuaternion = light);
        var change = evening.Add<SceneObjectExtended>();
        foreach (var lamp in lamps)
        {
            change.OnEnabled.Wire(lamp, nameof(lamp.RendsSwitch), true);
            change.OnDisabled.Wire(lamp, nameof(lamp.RendsSwitch), false);
        }

        // The part is enabled between `from` and `to`, and its two events carry the lamps along.
        // So the sun and the event component must both be on this part, not on `piece`.
        piece.SwitchesOn(evening, from, to);
        return piece;
    }

    /// <summary>
    /// Returns the volume rather than the piece, so that the caller can put its trigger component
    /// next to the collider. The box reaches 20 units to either side, so the path must run within
    /// that distance.
    /// </summary>
    private static SceneObject AddVolume(SceneObject piece)
    {
        var volume = piece.Part("Volume", default);
        volume.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(Reach, 6, 0.5f), true));
        return volume;
    }
}
