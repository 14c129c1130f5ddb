/*
 * Builds the moving props of a concert as trees of objects whose animations are set up here and
 * then run by the time of the song. Each method creates its own root, hangs parts below it and
 * returns it, and the methods share no state. Motions such as rising, swaying and growing sit on
 * the parts, and solids added to a part move with it. The moon, the spotlight and the petals carry
 * a LineCompanion on the root, which keeps them at an offset from the line, while their parts hold
 * the shapes or emitters.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery for a concert, on the stage and in front of it. Times are seconds of the song.</summary>
public static class Concert
{
    /// <summary>Builds a metronome that swings from side to side, once a beat.</summary>
    public static SceneObject Metronome(double time, float beat, int beats, bool isLate, Material wood, Material brass, Material weight)
    {
        var piece = new SceneObject("Metronome");
        var body = piece.Part("Body", default).Comes(time, new(0, -9, 0), 0.7f);
        body.Solid("Cone 4", new(0, 3.1f, 0), new(4.2f, 6.6f, 4.2f), wood, new(0, 45, 0));
        body.Solid("Cube", new(0, 0.1f, 0), new(3.6f, 0.5f, 3.6f), brass);
        // The part's origin is the pivot, low in the body, and both cubes sit above it, so the
        // hand swings from its foot. As a child of the body it also rises with it. isLate only
        // flips the sign of the angle, which makes the swing start towards the other side.
        var hand = body.Part("Hand", new(0, 0.6f, -1.5f), new(12, 0, 0)).Sways(time, beat, beats, new(0, 0, isLate ? -26 : 26));
        hand.Solid("Cube", new(0, 2.7f, 0), new(0.16f, 5.4f, 0.1f), brass);
        hand.Solid("Cube", new(0, 3.9f, 0), new(0.9f, 0.8f, 0.3f), weight);
        return piece;
    }

    /// <summary>
    /// Builds the moon's reflection in a smooth surface below the path. It moves along with the line, as a reflection moves with its viewer.
    /// </summary>
    public static SceneObject Moon(double rises, double sets, Material disc, Material halo)
    {
        var piece = new SceneObject("Moon");
        piece.Add<LineCompanion>(mirror => (mirror.LerpSpeed, mirror.offset) = (new(4), new(-6, -6.1f, 23)));
        var moon = piece.Part("Disc", default).Grows(rises, 2.5f, Ease.OutCubic);
        moon.Solid("Cylinder 48", default, new(12, 0.05f, 18), disc);
        var gone = piece.Part("Halo", new(0, 0.1f, 0)).Grows(rises, 2.5f, Ease.OutCubic);
        gone.Glow(default, 34, halo, tilt: 90);
        // Disc and halo are siblings, so each needs its own shrinking. It drives the same scale as
        // the growth, so sets should be at least rises + 2.5, when the growth has ended.
        foreach (var part in new[] { moon, gone })
            part.Add<LocalScaleAnimator>(set =>
            {
                set.TriggerTime = (float)sets;
                set.duration = 1.5f;
                set.ease = Ease.InCubic;
                set.EndValueType = AnimationEndValueType.NEW;
                set.End = Vector3.Zero;
            });
        return piece;
    }

    /// <summary>Builds a musical note that leaps up when the song plays it.</summary>
    public static SceneObject Note(double time, bool hasFlag, Material ink)
    {
        // The leap starts at time - 0.08 and takes 0.55 seconds, so it ends at time + 0.47. The
        // floating begins at time + 0.6, and the two moves don't overlap.
        var piece = new SceneObject("Note");
        // The note is tilted towards the camera.
        var note = piece.Part("Leap", new(0, 0.6f, 0), new(35, 0, 0)).Comes(time - 0.08, new(0, -6, 0), 0.55f).Floats(time + 0.6, 0.9f, 6, new(0, 0.5f, 0));
        note.Solid("Sphere 14", default, new(1.5f, 1.05f, 0.5f), ink, new(0, 0, 22));
        note.Solid("Cube", new(0.62f, 1.75f, 0), new(0.2f, 3.4f, 0.2f), ink);
        // The stem is 3.4 high around 1.75, so its top is at 3.45, where the flag is attached.
        if (hasFlag)
            note.Solid("Plate 0,0 0.4,-0.5 0.9,-0.9 1.1,-1.5 1,-2.1 0.75,-1.5 0.4,-1.2 0,-1.1", new(0.62f, 3.45f, 0), new(1, 0.2f, 1), ink, new(-90, 0, 0));
        return piece;
    }

    /// <summary>Builds a lamp whose light sweeps over the ground from side to side.</summary>
    public static SceneObject Sweep(double time, float every, int times, bool isRight, Material lamp, Material beam)
    {
        var piece = new SceneObject("Sweep");
        // The beam's outline starts at the pivot and reaches towards positive x. A scale of -1
        // mirrors it to the other side.
        var side = isRight ? -1 : 1;
        piece.Solid("Prism 8", default, new(1.2f, 1.4f, 1.2f), lamp);
        piece.Part("Light", new(0, 0.3f, 0)).Grows(time, 0.3f).Sways(time, every, times, new(0, 38, 0))
            .Solid("Plate 0,0 17,-3.4 17.6,-1.8 17.8,0 17.6,1.8 17,3.4", default, new(side, 0.02f, 1), beam);
        return piece;
    }

    /// <summary>Builds three candles that light up with three notes.</summary>
    public static SceneObject Candles(IReadOnlyList<double> times, Material brass, Material wax, Material fire, Material light)
    {
        var piece = new SceneObject("Candles");
        // The stand arrives 0.1 seconds before the first flame. This needs times[0] to be the
        // earliest of at least three times; further ones are ignored.
        var stand = piece.Part("Stand", default).Comes(times[0] - 0.6, new(0, -8, 0), 0.5f);
        stand.Solid("Prism 8", new(0, 0.2f, 0), new(1.6f, 0.4f, 1.6f), brass);
        stand.Solid("Prism 8", new(0, 1.2f, 0), new(0.3f, 2, 0.3f), brass);
        stand.Solid("Cube", new(0, 1.9f, 0), new(3.2f, 0.25f, 0.3f), brass);
        for (var i = 0; i < 3; i++)
        {
            // The candles stand at x -1.5, 0 and 1.5, the middle one 0.4 higher.
            var place = new Vector3((i - 1) * 1.5f, i == 1 ? 2.7f : 2.3f, 0);
            stand.Solid("Prism 8", place + new Vector3(0, 0.3f, 0), new(0.45f, 1.4f, 0.45f), wax);
            var flame = stand.Part("Flame", place + new Vector3(0, 1.4f, 0)).Grows(times[i], 0.35f, Ease.OutElastic);
            flame.Solid("Crystal 6", default, new(0.55f, 1.1f, 0.55f), fire);
            flame.Glow(default, 4.5f, light, tilt: 45);
        }

        return piece;
    }

    /// <summary>Builds two rows of people, `length` units long, who look to the left. The rows take turns to bounce at the claps.</summary>
    public static SceneObject Audience(IReadOnlyList<double> claps, float length, Material seats, IReadOnlyList<Material> clothes, Material face,
        IReadOnlyList<Material> hair, int first = 0)
    {
        const int people = 3;
        var piece = new SceneObject("Audience");
        for (var row = 0; row < 2; row++)
        {
            var place = new Vector3(row * 7, row * 1.5f, 0);
            piece.Solid("Cube", place + new Vector3(1.8f, -0.6f, length / 2), new(1, 3, length - 0.8f), seats);
            var bench = piece.Part("Row", place);
            // Row 0 answers claps 0, 2, 4 and row 1 answers 1, 3, 5. The filter is lazy and
            // captures the loop variable, so it has to be read before row changes. The seats
            // belong to the root and stay still while the people bounce.
            bench.Answers(claps.Where((_, i) => i % 2 == row).Select(static clap => new PlayedNote(clap, 0, 1)),
                bench => (bench.move, bench.release) = (new(0, 0.9f, 0), 0.4f));
            bench.Add<StaticObjectsContainer>();
            for (var i = 0; i < people; i++)
            {
                // The number decides a person's shift, colours and arms. One call uses six numbers
                // from first on, so audiences side by side need values of first that are 6 apart
                // to avoid repeating people.
                var number = first + row * people + i;
                // Each person gets a third of the length and stands near its middle. With a length
                // of 9, number 0 stands at 1.5 and number 1 at about 3.9 instead of 4.5. The
                // colour index is valid only for a list that isn't empty and a random value below
                // 1.
                var (z, coat) = ((i + 0.5f + 0.2f * MathF.Sin(number * 5)) * length / people, clothes[(int)(Parts.Any(number, 21) * clothes.Count)]);
                bench.Solid("Sphere 8", new(0, -0.3f, z), new(1.9f, 3.4f, 3.2f), coat);
                bench.Solid("Sphere 6", new(-0.3f, 2.2f, z), new(1.4f, 1.7f, 1.4f), face);
                bench.Solid("Sphere 6", new(0.1f, 2.6f, z), new(1.6f, 1.5f, 1.7f), hair[(int)(Parts.Any(number, 22) * hair.Count)]);
                // Only people with a value up to 0.16 get the two raised arms below.
                if (Parts.Any(number, 23) > 0.16f) continue;
                foreach (var side in new[] { -1, 1 }) bench.Solid("Cube", new(-0.3f, 2, z + side * 1.9f), new(0.5f, 3.2f, 0.5f), coat, new(side * 22, 0, 0));
            }
        }

        return piece;
    }

    /// <summary>Builds the light of a spotlight, which follows the line.</summary>
    public static SceneObject Spotlight(Material light)
    {
        var piece = new SceneObject("Spotlight");
        piece.Add<LineCompanion>(spot => (spot.LerpSpeed, spot.offset) = (new(9), new(0, -1.25f, 0.5f)));
        piece.Glow(default, 15, light, tilt: 90);
        return piece;
    }

    /// <summary>Builds petals that fall on both sides of the line, as if the audience threw them.</summary>
    public static SceneObject Petals(double from, double to, Color dark, Color bright)
    {
        var piece = new SceneObject("Petals");
        piece.Add<LineCompanion>(cloud => (cloud.LerpSpeed, cloud.offset) = (new(4), new(0, 9, 18)));
        foreach (var side in new[] { -1, 1 })
        {
            // The emitter box is 18 wide around x 17 or -17, so petals start 8 to 26 units to the
            // side and leave the middle free.
            var petals = piece.Part("Petals", new(side * 17, 0, 0)).Add<ParticleSystem>();
            // The emitters stay idle until the trigger at from plays them, and loop until the one
            // at to stops them.
            petals.PlaysOnAwake = false;
            petals.IsLooping = true;
            petals.Duration = 1;
            petals.RateOverTime = 14;
            petals.SetStart(lifetime: new(2.5f, 4), speed: new(0.2f, 1), size: new(0.35f, 0.65f));
            petals.Gravity = 0.35f;
            petals.RotationSpeed = 90;
            petals.SetEmitter(EmitterShape.Box, new(18, 1, 40));
            petals.ParticleMesh = Mesh.Shape("Plate 0,-0.5 0.38,0 0.24,0.4 0,0.3 -0.24,0.4 -0.38,0");
            (petals.StartColor, petals.StartColorTo) = (dark, bright);
            Switch(petals, from, nameof(ParticleSystem.Play));
            Switch(petals, to, nameof(ParticleSystem.Stop));
        }

        return piece;

        // Each switch gets a part of its own, because a TimeAnimator holds a single trigger time.
        // Two sides with a start and a stop make four such parts.
        void Switch(ParticleSystem petals, double time, string method) =>
            piece.Part(method, default).Add<TimeAnimator>(animator => animator.TriggerTime = (float)time).OnTriggered.Wire(petals, method);
    }
}
