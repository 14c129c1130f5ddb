/*
 * Builds small attractions from simple shapes and connects them to the song. Some movements are
 * set directly for a time, while others belong to game components that get a trigger time or are
 * wired to the events of a TimeAnimator, which start them and undo them at a reset. The organ
 * pipes show the path for rows: first the children are built, then each gets an animation, then
 * PlayInTurn spreads the times over these animations. The class keeps no state, and most materials
 * come from the caller.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Game.AnimContainer;

namespace Segno.Tools;

/// <summary>Small attractions, such as a fountain that changes its colour. Times are seconds of the song.</summary>
public static class Gadgets
{
    /// <summary>Builds a row of organ pipes. At each of the times, the next pipe jumps.</summary>
    public static SceneObject Pipes(IEnumerable<double> times, int count, float size, Material chest, params ReadOnlySpan<Material> pipes)
    {
        var piece = new SceneObject("Pipes");
        piece.Solid("Cube", new(0, 0.3f * size, 0), new((0.6f * count + 0.3f) * size, 0.6f * size, 0.8f * size), chest);
        // The row starts 0.1 * size below the top of the chest, so the feet of resting pipes are
        // hidden in it.
        var row = piece.Part("Row", new(0, 0.5f * size, 0));
        for (var i = 0; i < count; i++)
        {
            // The pipes rise towards the middle: five pipes of size 1 are 1.2, 1.5, 1.8, 1.5 and
            // 1.2 high.
            var height = (1.2f + 0.3f * Math.Min(i, count - 1 - i)) * size;
            var pipe = row.Part("Pipe", new((i - (count - 1) / 2f) * 0.6f * size, 0, 0));
            pipe.Solid("Cylinder 12", new(0, height / 2, 0), new(0.46f * size, height, 0.46f * size), pipes[i % pipes.Length]);
        }

        // Has to come after the loop, because only children that already exist get an animation.
        // The chest is outside the row and so stays still.
        row.AddJumps(0.8f * size).PlayInTurn(piece, times);
        return piece;
    }

    /// <summary>Gives each child of `row` an animation that makes the child jump.</summary>
    public static List<AnimContainer> AddJumps(this SceneObject row, float height) =>
        row.AddAnimations(AnimType.LocalPosition, static part => part.LocalPosition, place => place + new Vector3(0, height, 0));

    /// <summary>Gives each child of `row` an animation that scales the child to `scale` times its size and back.</summary>
    public static List<AnimContainer> AddSwells(this SceneObject row, float scale) =>
        row.AddAnimations(AnimType.Scale, static part => part.LocalScale, size => size * scale);

    /// <summary>Plays the animations in turn, one at each of the times.</summary>
    public static void PlayInTurn(this List<AnimContainer> animations, SceneObject piece, IEnumerable<double> times)
    {
        // Goes round the list in its order: three animations and five times give 0, 1, 2, 0, 1.
        // The list must not be empty if there are any times.
        foreach (var (i, time) in times.Index()) piece.CallsOnce(time, animations[i % animations.Count], nameof(AnimContainer.StartAnim));
    }

    /// <summary>
    /// Returns one animation per direct child, in the order of the children. `from` must read the
    /// same property that `kind` animates. The rest value is read here, once, so children have to
    /// be in their final place and size before the call.
    /// </summary>
    private static List<AnimContainer> AddAnimations(this SceneObject row, AnimType kind, Func<Transform, Vector3> from, Func<Vector3, Vector3> to)
    {
        List<AnimContainer> animations = [];
        foreach (var child in row.Children)
        {
            var rest = from(child.Transform);
            animations.Add(child.Add<AnimContainer>(act =>
            {
                act.useIndependentTime = false;
                // Two loops of 0.16 s lead to the end value and back, so the child is at rest
                // again after 0.32 s. An odd number of loops would leave it at the end value.
                act.anims = [new()
                {
                    animType = kind,
                    animEase = Ease.OutQuad,
                    duration = 0.16f,
                    loopCount = 2,
                    loopType = LoopKind.Yoyo,
                    startValue = rest,
                    endValue = to(rest)
                }];
            }));
        }

        return animations;
    }

    /// <summary>Builds a fountain whose water and lamp change their colour at `time`.</summary>
    public static SceneObject Fountain(double time, float size, Material basin, Color before, Color then)
    {
        var piece = new SceneObject("Fountain");
        piece.Solid("Cylinder 16", new(0, 0.2f * size, 0), new(2.6f * size, 0.4f * size, 2.6f * size), basin);
        piece.Solid("Cylinder 10", new(0, 0.7f * size, 0), new(0.4f * size, 1.4f * size, 0.4f * size), basin);
        var water = piece.Part("Water", new(0, 1.4f * size, 0));
        water.Add<ParticleSystem>(drops =>
        {
            drops.RateOverTime = 50;
            // Speed and gravity both grow with the size, so a drop's flight takes equally long in
            // every fountain and the fixed lifetime fits them all.
            drops.SetStart(lifetime: new(0.9f, 1.1f), speed: new(5 * size, 5.6f * size), size: new(0.16f * size, 0.26f * size));
            drops.ShapeSize = new(0.24f);
            drops.Gravity = 0.8f * size;
            drops.SetLook(Mesh.Shape("Crystal 5"), new(Shaders.Unlit, "Drops"));
        });
        var lamp = piece.Part("Lamp", new(0, 1.8f * size, -size));
        lamp.Add<Light>(light => (light.Kind, light.Range) = (LightKind.Point, 5 * size));
        // The negative time sets the first colour before each run.
        foreach (var (moment, color) in new[] { (-1f, before), ((float)time, then) })
        {
            // Each object gets one changer per moment. The drops are unlit, so the lamp's light
            // can't colour them and they need changers of their own.
            water.Add<ParticlesColorChanger>(change => (change.TriggerTime, change.ColorToChange) = (moment, color));
            lamp.Add<LightColorChanger>(change => (change.TriggerTime, change.ColorToChange) = (moment, color));
        }

        return piece;
    }

    /// <summary>Builds a flight of steps that come out of the ground one after another.</summary>
    public static SceneObject Steps(double time, float every, int count, float size, params ReadOnlySpan<Material> stones)
    {
        var piece = new SceneObject("Steps");
        var row = piece.Part("Row", default);
        for (var i = 0; i < count; i++)
        {
            var height = 0.5f * (i + 1) * size;
            // Each step starts lower by its own height, so its top is level with the ground at
            // first. All steps get the same time; their delay is left to the component on the row,
            // which receives `every`.
            row.Part("Step", new((i - (count - 1) / 2f) * size, 0, 0))
                .Rises(time, new(0, -height, 0), 0.4f)
                .Solid("Cube", new(0, height / 2, 0), new(0.96f * size, height, 1.6f * size), stones[i % stones.Length]);
        }

        row.Add<SideCubes>(steps => steps.cubeGap = every);
        return piece;
    }

    /// <summary>Builds a string of lamps that change their colour at `time`.</summary>
    public static SceneObject Garland(double time, float width, float height, Material poles, Material light, Color before, Color then)
    {
        const int lamps = 7;
        var piece = new SceneObject("Garland");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 5", new(side * width / 2, height / 2, 0), new(0.14f, height, 0.14f), poles);
        var bulb = piece.Solid("Sphere 10", new(-width / 2, height, 0), new(0.5f), new Material(Shaders.Unlit, "Bulb") { Color = before })
            .Lights(time, then, 1);
        // The later colour is given only to the bulb, while the lamps below get `before`. This
        // reference to the bulb's material is their only link to the change.
        piece.Add<AllAboutUsGlowLightsController>(glow => glow.MatColorRef = bulb.Get<MeshRenderer>()!.SharedMaterial);
        for (var i = 0; i < lamps; i++)
        {
            // Runs from -1 at the left pole to 1 at the right. Its square makes the string sag,
            // from 0.98 of the height at the poles to 0.72 in the middle, where the lamps are also
            // half as opaque.
            var share = 2f * i / (lamps - 1) - 1;
            piece.Glow(new(share * width / 2, height * (0.72f + 0.26f * share * share), -0.2f), 1.8f, light, before.WithAlpha(0.5f + 0.5f * MathF.Abs(share)));
        }

        return piece;
    }

    /// <summary>Builds an owl whose head faces the camera.</summary>
    public static SceneObject Owl(float size, Material feathers, Material face, Material dark)
    {
        var piece = new SceneObject("Owl");
        piece.Solid("Sphere 12", new(0, 0.8f * size, 0), new Vector3(1.1f, 1.6f, 1) * size, feathers);
        var head = piece.Part("Head", new(0, 1.75f * size, 0));
        // Only the head turns, so beak, eyes and ears must be its children. Its front is +z,
        // whereas Face looks towards -z.
        head.Add<LookAtPlayer>(static look => look.camera = true);
        head.Solid("Sphere 12", default, new Vector3(1.1f, 0.9f, 0.9f) * size, feathers);
        head.Solid("Cone 5", new Vector3(0, -0.1f, 0.5f) * size, new Vector3(0.16f, 0.3f, 0.16f) * size, dark, new(110, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Cylinder 14", new Vector3(0.26f * side, 0.06f, 0.42f) * size, new Vector3(0.46f, 0.08f, 0.46f) * size, face, new(90, 0, 0));
            head.Solid("Cylinder 10", new Vector3(0.26f * side, 0.06f, 0.47f) * size, new Vector3(0.2f, 0.06f, 0.2f) * size, dark, new(90, 0, 0));
            head.Solid("Cone 4", new Vector3(0.36f * side, 0.5f, 0) * size, new Vector3(0.24f, 0.4f, 0.24f) * size, feathers, new(0, 0, -16 * side));
        }

        return piece;
    }

    /// <summary>Builds a laughing face on a stand. From `time` on its eyes roll to the side to which the line turns.</summary>
    public static SceneObject Face(double time, float size, Material skin, Material eyes, Material dark, Material nose)
    {
        var piece = new SceneObject("Face");
        piece.Solid("Cylinder 8", new(0, 0.5f * size, 0), new(0.2f * size, size, 0.2f * size), dark);
        var face = piece.Part("Face", new(0, 1.7f * size, 0), new(12, 0, 0));
        face.Solid("Cylinder 24", default, new Vector3(2, 0.3f, 2) * size, skin, new(90, 0, 0));
        face.Solid("Sphere 10", new Vector3(0, -0.1f, -0.25f) * size, new(0.4f * size), nose);
        face.Board("-0.6,0 -0.3,-0.2 0,-0.27 0.3,-0.2 0.6,0 0.34,-0.42 0,-0.55 -0.34,-0.42",
            new Vector3(0, -0.24f, -0.17f) * size, size, size, 0.06f * size, dark);
        var start = piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = face.Part("Eye", new Vector3(0.42f * side, 0.36f, -0.1f) * size);
            eye.Solid("Sphere 14", default, new(0.66f * size), eyes);
            // The pupil sits in front of the eye's centre and sticks out of the white ball.
            // Turning the eye therefore moves the pupil, while the ball looks unchanged.
            eye.Solid("Sphere 10", new Vector3(0, 0, -0.24f) * size, new(0.28f * size), dark);
            var roll = eye.Add<GooglyEyesScript>(static roll => roll.speed = 0.16f);
            // Both eyes hang on the same trigger. The reset switches the rolling off, so that the
            // next run begins with still eyes.
            start.OnTriggered.Wire(roll, nameof(roll.InitGooglyEyeMode));
            start.OnReseted.Wire(roll, nameof(roll.DisableGooglyEyeMode));
            // This animator never moves the eye. At a reset it restores the eye's first rotation.
            eye.Add<LocalRotAnimator>();
        }

        return piece;
    }

    /// <summary>Builds a box that turns, folds flat and unfolds again. Only the first run that reaches `time` shows this.</summary>
    public static SceneObject FoldingBox(double time, float size, Material cloth, Material ribbon)
    {
        var piece = new SceneObject("Folding box");
        // This holder keeps the box and its folding inactive until `time`. The trigger sits on the
        // root instead, which stays active and can switch the holder on.
        var waits = piece.Part("Waits", default);
        var box = waits.Part("Box", new(0, 0.5f * size, 0));
        box.Solid("Cube", default, new(size), cloth);
        // The two bands are 3 % larger than the box, so they stand out from its faces, and they
        // cross on its top.
        foreach (var turn in new[] { 0, 90 }) box.Solid("Cube", default, new(0.24f * size, 1.03f * size, 1.03f * size), ribbon, new(0, turn, 0));
        waits.Add<Sequences>(fold => fold.target = box.Transform);
        waits.IsActive = false;
        var start = piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time);
        start.OnTriggered.Wire(waits.Transform, "IsActive", true);
        start.OnReseted.Wire(waits.Transform, "IsActive", false);
        return piece;
    }

    /// <summary>Builds surf that runs over a board endlessly.</summary>
    public static SceneObject Stream(float length, float width, Material bed, Material foam)
    {
        var piece = new SceneObject("Stream");
        piece.Solid("Cube", new(0, 0.1f, 0), new(length, 0.2f, width), bed);
        // Two strips, each half as wide as the board, lie side by side: for width 4 their middles
        // are at -1 and 1. Their different speeds keep the foam from moving as one sheet.
        foreach (var (side, speed) in new[] { (-1, 0.2f), (1, 0.3f) })
            piece.Surf(new(0, 0.23f, side * width / 4), length, width / 2, foam).Add<ScrollUV>(run => (run.scrollSpeed_X, run.scrollSpeed_Y) = (speed, 0));
        return piece;
    }
}
