/*
 * Builds props from simple shapes, scaled mainly by a `size` or `width`, and returns each as one
 * object to place in a level. Whatever moves sits in a child part of its own, and components such
 * as `Animator` or `SpeakerMembran` drive it. Clips address parts by paths such as `Body/Left`, so
 * part names and clip paths must change together. Private helpers build a speaker cone and a fish.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery and animals for a beach and the water in front of it. Most face the player. Times are seconds of the song.</summary>
public static class Beach
{
    // Outline of an eighth note, in a square of one unit.
    private const string NoteOutline = "0.06,-0.36 0.06,0.2 0.24,0.08 0.3,-0.1 0.36,0.12 0.26,0.3 0.06,0.5 -0.02,0.5 "
        + "-0.02,-0.24 -0.16,-0.22 -0.34,-0.3 -0.4,-0.42 -0.3,-0.5 -0.12,-0.48 0.02,-0.42";

    private const string Gable = "-0.5,0 0.5,0 0,1";

    /// <summary>Builds a stack of loudspeakers below the roof of a bathing hut. Their cones jump to the music.</summary>
    public static SceneObject Tower(IEnumerable<double> beats, int boxes, float width, HutPaints paints, float legs = 0.5f)
    {
        var piece = new SceneObject("Tower");
        // The legs run from -2 up to `legs`, so they also reach 2 units below the piece's origin.
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new(side * width * 0.4f, legs / 2 - 1, 0), new(width * 0.12f, legs + 2, width * 0.5f), paints.Trim);
        // Beats at or before zero are dropped and the rest rounded to milliseconds: 1.23456
        // becomes 1.235. The array is made once and goes to each cone of the tower.
        float[] times = [.. beats.Where(static beat => beat > 0).Select(static beat => MathF.Round((float)beat, 3))];
        var height = width * 0.92f;
        for (var i = 0; i < boxes; i++)
        {
            var middle = new Vector3(0, legs + height * (i + 0.5f), 0);
            piece.Solid("Cube", middle, new(width, height, width * 0.84f), i % 2 == 0 ? paints.Box : paints.Other);
            foreach (var side in new[] { -1, 1 })
                piece.Solid("Cube", middle + new Vector3(side * width * 0.445f, 0, -width * 0.01f),
                    new(width * 0.09f, height * 1.01f, width * 0.86f), paints.Trim);
            // In a stack of two or more, the top box gets two small cones, and the others get one
            // large cone in the middle. A small rim has a radius of 0.198 widths, so at offsets of
            // 0.2 the two just miss each other.
            var isTwin = i == boxes - 1 && boxes > 1;
            foreach (var side in isTwin ? [-1, 1] : new[] { 0 })
                AddCone(piece, middle + new Vector3(side * width * 0.2f, 0, -width * 0.43f), width * (isTwin ? 0.36f : 0.74f), times, paints);
        }

        var top = legs + height * boxes;
        piece.Board(Gable, new(0, top, 0), width, width * 0.42f, width * 0.84f, paints.Trim);
        // The gable climbs 0.42 over a half width of 0.5, which is about 40 degrees, so boards
        // tilted by 40 follow its edges. Change that height factor and this angle together.
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new(side * width * 0.29f, top + width * 0.24f, 0),
                new(width * 0.82f, width * 0.07f, width * 1.04f), paints.Roof, new(0, 0, side * -40));
        return piece;
    }

    /// <summary>Builds a musical note that lights up at its time and throws sparks.</summary>
    public static SceneObject Note(double time, float size, Material dark, Material bright, Color rest, Color shine, float height = 1.2f)
    {
        var piece = new SceneObject("Note");
        var look = piece.Part("Look", new(0, height, 0), new(32, 0, 0)).Board(NoteOutline, default, size, size, 0.3f, dark);
        var sparks = Burst(piece.Part("Sparks", new(0, height, 0)), 7, EmitterShape.Sphere);
        sparks.SetStart(lifetime: new(0.4f, 0.8f), speed: new(2, 4), size: new(0.14f, 0.28f));
        piece.Add<Game.Note>(note =>
        {
            note.TriggerTime = (float)time;
            note.RetriggerOnCheckpoints = false;
            note._renderer = look.Get<MeshRenderer>();
            note.ps = sparks;
            note.disabledMat = dark;
            note.enabledMat = bright;
            note.disabledColor = rest;
            note.enabledColor = shine;
        });
        return piece;
    }

    /// <summary>Builds a parasol of cloth in two colours.</summary>
    public static SceneObject Parasol(float size, Material pole, Material one, Material other)
    {
        // An even number lets the two colours alternate all the way round. With 7 parts, the first
        // and the last would be neighbours of the same colour.
        const int parts = 8;
        var piece = new SceneObject("Parasol");
        var lean = piece.Part("Lean", default, new(-9, 0, 7));
        lean.Solid("Prism 5", new(0, size * 0.4f, 0), new(size * 0.05f, size * 1.1f, size * 0.05f), pole);
        var (sin, cos) = MathF.SinCos(MathF.PI / parts);
        // One eighth of a circle: a tip at 0,0 and corners at 0.383,0.924 and -0.383,0.924. The
        // invariant format is needed because a decimal comma would look like the comma between
        // coordinates.
        var sector = FormattableString.Invariant($"Plate 0,0 {sin:0.###},{cos:0.###} {-sin:0.###},{cos:0.###}");
        for (var i = 0; i < parts; i++)
            lean.Part("Cloth", new(0, size * 0.95f, 0), new(0, i * 360f / parts, 0))
                .Solid(sector, default, new(size * 0.72f, 0.06f, size * 0.68f), i % 2 == 0 ? one : other, new(24, 0, 0));
        return piece;
    }

    /// <summary>Builds a crab that sits still, but dances from side to side and waves its claws from `time` to `until`.</summary>
    public static SceneObject Crab(double time, double until, float beat, float size, Material shell, Material eyes)
    {
        var piece = new SceneObject("Crab");
        // The dance moves the X of `Dancer`, so the piece itself can be placed anywhere without
        // the clip overwriting its position.
        var crab = piece.Part("Crab", default).Part("Dancer", default);
        var body = crab.Part("Body", new(0, 0.42f * size, 0));
        body.Solid("Sphere 10", default, new Vector3(1.5f, 0.6f, 1) * size, shell);
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Prism 5", new Vector3(side * 0.24f, 0.4f, -0.2f) * size, new Vector3(0.07f, 0.4f, 0.07f) * size, shell);
            body.Solid("Sphere 6", new Vector3(side * 0.24f, 0.62f, -0.2f) * size, new(0.22f * size), eyes);
            var arm = body.Part(side < 0 ? "Left" : "Right", new Vector3(side * 0.7f, 0.05f, -0.2f) * size);
            arm.Solid("Prism 5", new Vector3(side * 0.2f, 0.18f, 0) * size, new Vector3(0.14f, 0.6f, 0.14f) * size, shell, new(0, 0, side * -50));
            arm.Solid("Crystal 6", new Vector3(side * 0.5f, 0.52f, 0) * size, new Vector3(0.42f, 0.7f, 0.34f) * size, shell, new(0, 0, side * 14));
            for (var i = 0; i < 3; i++)
                body.Solid("Cone 4", new Vector3(side * 0.8f, -0.14f, 0.26f * (i - 1)) * size,
                    new Vector3(0.12f, 0.7f, 0.12f) * size, shell, new(0, 0, side * (100 + 8 * i)));
        }

        var rest = Clips.Of("Rest", beat, ("Body", "LocalPosition.Y", [(0, 0.42f * size)]));
        // Two beats make one round: out to `size`, back, out to -`size` and back, with four hops,
        // one for each half beat. One claw turns in the first beat, the other in the second. First
        // and last keys are equal, so a repeat shows no jump.
        var dance = Clips.Of("Dance", beat * 2,
            ("", "LocalPosition.X", [(0, 0), (beat / 2, size), (beat, 0), (beat * 1.5f, -size), (beat * 2, 0)]),
            ("Body", "LocalPosition.Y", [(0, 0.42f * size), (beat / 4, 0.8f * size), (beat / 2, 0.42f * size), (beat * 0.75f, 0.8f * size),
                (beat, 0.42f * size), (beat * 1.25f, 0.8f * size), (beat * 1.5f, 0.42f * size), (beat * 1.75f, 0.8f * size), (beat * 2, 0.42f * size)]),
            ("Body/Left", "LocalEulerAngles.Z", [(0, 0), (beat / 2, 45), (beat, 0), (beat * 2, 0)]),
            ("Body/Right", "LocalEulerAngles.Z", [(0, 0), (beat, 0), (beat * 1.5f, -45), (beat * 2, 0)]));
        // Value 1 means rest and 2 means dance. The cues and the reset below pass these same
        // numbers.
        crab.Add<Animator>(animator => animator.States = Clips.States(rest, ("animID", 1, rest), ("animID", 2, dance)));
        var mascot = crab.Add<MascotAnim>();
        // Each moment gets its own `TimeAnimator`, since one holds a single `TriggerTime`: figure
        // 2 starts the dance at `time`, figure 1 ends it at `until`.
        foreach (var (moment, figure) in new[] { (time, 2), (until, 1) })
            piece.Part("Cue", default).Add<TimeAnimator>(cue => cue.TriggerTime = (float)moment).OnTriggered.Wire(mascot, nameof(mascot.PlayAnimation), figure);
        // A reset also puts the crab at rest, so that a dance under way does not go on.
        piece.Add<TimeAnimator>().OnReseted.Wire(mascot, nameof(mascot.PlayAnimation), 1);
        return piece;
    }

    /// <summary>Builds fish that swim in circles.</summary>
    public static SceneObject Shoal(int count, float radius, float size, float speed, Material scales)
    {
        var piece = new SceneObject("Shoal");
        for (var i = 0; i < count; i++)
        {
            // Heights repeat after three fish, and odd ones are 20 degrees ahead, which breaks up
            // the even spacing. With 6 fish, the first four are at 0, 80, 120 and 200 degrees.
            var arm = piece.Part("Arm", new(0, 0.3f * (i % 3), 0), new(0, 360f * i / count + 20 * (i % 2), 0));
            arm.Add<CirclingFish>(fish => fish.speed = speed * (1 + 0.12f * (i % 3)));
            // A positive speed gives the fish a half turn, so that its nose leads in either
            // direction.
            AddFish(arm.Part("Fish", new(radius * (0.8f + 0.2f * (i % 2)), 0, 0), new(0, speed > 0 ? 180 : 0, 0)), size * (0.8f + 0.2f * (i % 3)), scales);
        }

        return piece;
    }

    /// <summary>Builds a sea eagle that sits until it is startled, and then flies along its path.</summary>
    /// <param name="isLeader">Whether the eagle spins while it flies to its first targets.</param>
    public static SceneObject Eagle(float size, Material feathers, Material head, IEnumerable<Transform> way, float speed, bool isLeader = false)
    {
        const float beat = 0.4f;
        // `isLeader` changes this name and nothing else here, so the name is all that sets the
        // leader apart.
        var eagle = new SceneObject(isLeader ? "HowkFather" : "Eagle");
        // The component that moves the eagle expects a model that faces sideways.
        var body = eagle.Part("Body", default, new(0, -90, 0)).Part("Shape", default, new(0, 90, 0));
        body.Solid("Sphere 8", default, new Vector3(0.5f, 0.46f, 1.5f) * size, feathers);
        body.Solid("Sphere 8", new Vector3(0, 0.14f, 0.8f) * size, new(0.46f * size), head);
        body.Solid("Cone 4", new Vector3(0, 0.08f, 1.1f) * size, new Vector3(0.18f, 0.36f, 0.18f) * size, feathers, new(100, 0, 0));
        body.Solid("Prism 3", new Vector3(0, 0, -0.95f) * size, new Vector3(0.9f, 0.06f, 0.8f) * size, head, new(0, -90, 0));
        foreach (var side in new[] { -1, 1 })
            body.Part(side < 0 ? "Left" : "Right", new Vector3(side * 0.16f, 0.1f, 0.1f) * size)
                .Solid("Leaf", new Vector3(side * 1.1f, 0, 0) * size, new Vector3(1.1f, 0.12f, 2.4f) * size, feathers, new(0, side * 82, 0));

        (string, string, (float, float)[])[] Wings(float up, float down) =>
            [("Body/Shape/Left", "LocalEulerAngles.Z", [(0, -up), (beat / 2, -down), (beat, -up)]),
                ("Body/Shape/Right", "LocalEulerAngles.Z", [(0, up), (beat / 2, down), (beat, up)])];
        // Sitting holds the wings at one angle, gliding sways them between 16 and 8 degrees, and
        // flying beats them between 48 and -34. `Wings` negates the angles for the left side to
        // mirror the right. Values 2 and 3 of `animType` both fly.
        var (sits, glides, flies) = (Clips.Of("Sit", beat, Wings(-68, -68)), Clips.Of("Glide", beat, Wings(16, 8)), Clips.Of("Fly", beat, Wings(48, -34)));
        eagle.Add<Animator>(animator =>
            animator.States = Clips.States(sits, ("animType", 0, sits), ("animType", 1, glides), ("animType", 2, flies), ("animType", 3, flies)));
        eagle.Add<EagleMovement>(bird =>
        {
            bird.eagleSpeed = speed;
            bird.targets = [.. way];
            bird.rotateSpeedX = 0;
            bird.rotateSpeedY = 0.6f;
        });
        return eagle;
    }

    /// <summary>Adds a particle system that throws out `count` particles at once.</summary>
    public static ParticleSystem Burst(SceneObject part, int count, EmitterShape shape) => part.Add<ParticleSystem>(burst =>
    {
        burst.PlaysOnAwake = false;
        burst.IsLooping = false;
        burst.Duration = 0.2f;
        // Room for three bursts at once: with a count of 7, up to 21 particles may live together.
        burst.SetFlow(rate: 0, max: 3 * count);
        burst.Shape = shape;
        burst.Bursts = [new(0, count)];
        burst.Gravity = 0.6f;
    });

    private static void AddCone(SceneObject piece, Vector3 place, float size, float[] times, HutPaints paints)
    {
        // The cylinder stands upright, so a quarter turn points its axis at the player. This rim
        // belongs to the piece and keeps still while the cone moves.
        piece.Solid("Cylinder 14", place, new(size * 1.1f, size * 0.1f, size * 1.1f), paints.Trim, new(90, 0, 0));
        var cone = piece.Part("Cone", place);
        cone.Solid("Cylinder 14", default, new(size * 0.92f, size * 0.18f, size * 0.92f), paints.Cone, new(90, 0, 0));
        cone.Solid("Sphere 8", new(0, 0, -size * 0.09f), new(size * 0.4f, size * 0.4f, size * 0.2f), paints.Trim);
        cone.Add<SpeakerMembran>(membrane =>
        {
            membrane.timings = times;
            membrane.duration = 0.07f;
            // The stretch is mainly along Z: the front of the cone's cylinder, 0.09 sizes ahead of
            // its middle, comes forward to 0.234.
            membrane.endScaleValue = new(1.06f, 1.06f, 2.6f);
        });
    }

    private static void AddFish(SceneObject part, float size, Material scales)
    {
        part.Solid("Sphere 8", default, new Vector3(0.42f, 0.6f, 1.4f) * size, scales);
        // The tail lies at negative Z, and `Shoal` relies on that when it turns the fish to match
        // its speed.
        part.Solid("Prism 3", new(0, 0, -0.85f * size), new Vector3(0.8f, 0.1f, 0.7f) * size, scales, new(0, -90, 90));
    }
}

/// <summary>The materials of loudspeakers on the beach.</summary>
public readonly record struct HutPaints(Material Box, Material Other, Material Trim, Material Roof, Material Cone);
