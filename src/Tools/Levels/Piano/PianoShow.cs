using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>What happens in and on the piano: something new with every phrase.</summary>
internal sealed class PianoShow(PianoParts parts, PianoPaint paint, PianoNotes notes)
{
    /// <summary>Half a bar of the lid over the keys: two doors that part when it is time.</summary>
    public SceneObject Doors(double time)
    {
        var piece = new SceneObject("Doors");
        var (width, length) = ((PianoParts.KeysTo - PianoParts.KeysFrom) / 2, parts.Octave / 2);
        foreach (var side in new[] { -1, 1 })
        {
            var door = piece.Part("Door", default).Leaves(time, new(side * (width + 1.2f), -0.4f, 0), 0.8f, Ease.InOutCubic);
            var middle = (PianoParts.KeysFrom + PianoParts.KeysTo) / 2 + side * width / 2;
            door.Solid("Cube", new(middle, -1.15f, length / 2), new(width - 0.06f, 0.3f, length - 0.1f), paint.Wood);
            door.Solid("Cube", new(middle - side * (width / 2 - 0.35f), -0.98f, length / 2), new(0.14f, 0.06f, length - 0.1f), paint.Brass);
        }

        return piece;
    }

    /// <summary>Swings from side to side, once a beat.</summary>
    public SceneObject Metronome(double time, float beat, int beats, bool isLate)
    {
        var piece = new SceneObject("Metronome");
        var body = piece.Part("Body", default).Comes(time, new(0, -9, 0), 0.7f);
        body.Solid("Cone 4", new(0, 3.1f, 0), new(4.2f, 6.6f, 4.2f), paint.Felt, new(0, 45, 0));
        body.Solid("Cube", new(0, 0.1f, 0), new(3.6f, 0.5f, 3.6f), paint.Brass);
        var hand = body.Part("Hand", new(0, 0.6f, -1.5f), new(12, 0, 0)).Sways(time, beat, beats, new(0, 0, isLate ? -26 : 26));
        hand.Solid("Cube", new(0, 2.7f, 0), new(0.16f, 5.4f, 0.1f), paint.Brass);
        hand.Solid("Cube", new(0, 3.9f, 0), new(0.9f, 0.8f, 0.3f), paint.Glow);
        return piece;
    }

    /// <summary>A bar of the great lid over the strings, which swings up on its far side.</summary>
    public SceneObject Lid(double time)
    {
        const float hinge = -36, width = 22;
        var piece = new SceneObject("Lid");
        var lid = piece.Part("Hinge", new(hinge, -1.6f, 0), new(0, 0, 68)).Unfolds(time, new(0, 0, -68), 2.2f, Ease.InOutCubic);
        lid.Solid("Cube", new(width / 2, 0, parts.Octave / 2), new(width, 0.5f, parts.Octave), paint.Black);
        lid.Solid("Cube", new(width - 0.4f, 0.3f, parts.Octave / 2), new(0.2f, 0.1f, parts.Octave), paint.Brass);
        lid.Solid("Cube", new(width / 2, -0.3f, parts.Octave / 2), new(width - 2, 0.1f, parts.Octave), paint.White);
        return piece;
    }

    /// <summary>The moon in the lacquer below the strings; like every mirror image it goes along with whoever looks at it.</summary>
    public SceneObject Moon(double rises, double sets)
    {
        var piece = new SceneObject("Moon");
        piece.Add<LineCompanion>(mirror => (mirror.LerpSpeed, mirror.offset) = (new(4), new(-6, -6.1f, 23)));
        var moon = piece.Part("Disc", default).Grows(rises, 2.5f, Ease.OutCubic);
        moon.Solid("Cylinder 48", default, new(12, 0.05f, 18), paint.Moon);
        var gone = piece.Part("Halo", new(0, 0.1f, 0), new(90, 0, 0)).Grows(rises, 2.5f, Ease.OutCubic);
        AddLight(gone, 34, paint.Spot);
        foreach (var part in new[] { moon, gone })
            part.Add<LocalScaleAnimator>(set => (set.TriggerTime, set.duration, set.ease, set.EndValueType, set.End) = ((float)sets, 1.5f, Ease.InCubic, AnimationEndValueType.NEW, Vector3.Zero));
        return piece;
    }

    /// <summary>A written note that leaps up when it is played.</summary>
    public SceneObject Note(double time, bool hasFlag)
    {
        var piece = new SceneObject("Note");
        // Turned towards the eye.
        var note = piece.Part("Leap", new(0, 0.6f, 0), new(35, 0, 0)).Comes(time - 0.08, new(0, -6, 0), 0.55f).Floats(time + 0.6, 0.9f, 6, new(0, 0.5f, 0));
        note.Solid("Sphere 14", default, new(1.5f, 1.05f, 0.5f), paint.Glow, new(0, 0, 22));
        note.Solid("Cube", new(0.62f, 1.75f, 0), new(0.2f, 3.4f, 0.2f), paint.Glow);
        if (hasFlag) note.Solid("Plate 0,0 0.4,-0.5 0.9,-0.9 1.1,-1.5 1,-2.1 0.75,-1.5 0.4,-1.2 0,-1.1", new(0.62f, 3.45f, 0), new(1, 0.2f, 1), paint.Glow, new(-90, 0, 0));
        return piece;
    }

    /// <summary>A bar of the cloth that keeps the dust off the keys. Their light shines through its folds, until somebody pulls it away.</summary>
    public SceneObject Cloth(int bar, double pulled)
    {
        var piece = new SceneObject("Cloth");
        var (width, middle) = (PianoParts.KeysTo - PianoParts.KeysFrom + 0.8f, (PianoParts.KeysFrom + PianoParts.KeysTo) / 2);
        foreach (var (i, tone) in PianoNotes.WhiteTones.Index())
        {
            var z = PianoNotes.Keys[tone] * parts.Key;
            var fold = piece.Part("Fold", default).Leaves(pulled + i * 0.03, new(34, -7, 0), 0.9f, Ease.InCubic);
            var cloth = fold.Solid("Prism 3", new(middle, -1.2f, z), new(1.1f, width, parts.Key / 0.866f), paint.Felt, new(0, 0, 90));
            PianoNotes.Play(cloth, notes.Around(bar, tone), cloth => (cloth.move, cloth.glow, cloth.release) = (new(0, -0.3f, 0), paint.Brass, 0.5f));
            foreach (var edge in new[] { -1, 1 })
                if (i % 2 == 0) fold.Solid("Cube", new(middle + edge * width / 2, -0.95f, z), new(0.5f, 0.5f, 0.9f), paint.Brass);
        }

        return piece;
    }

    /// <summary>A hammer in a gap of the path that throws the line on at that time.</summary>
    public SceneObject Thrower(double time, float width)
    {
        const float length = 1.9f;
        var piece = new SceneObject("Thrower");
        var hammer = piece.Part("Hammer", new(0, 0, -length / 2));
        PianoNotes.Play(hammer, [new(time, 60, 1)], static hammer => (hammer.move, hammer.attack, hammer.release) = (new(0, 0.9f, 0), 0.02f, 0.5f));
        hammer.Solid("Cube", new(0, -0.2f, 0), new(width, 0.4f, length), paint.Path);
        hammer.Solid("Cube", new(0, -1.1f, 0), new(width * 0.8f, 1.4f, length * 0.8f), paint.Felt);
        hammer.Solid("Cube", new(0, -3.2f, 0), new(0.4f, 3, 0.4f), paint.Brass);
        return piece;
    }

    /// <summary>A lamp on the edge of the keys whose light sweeps over them, once a bar.</summary>
    public SceneObject Sweep(double time, float every, int times, bool isRight)
    {
        var piece = new SceneObject("Sweep");
        var side = isRight ? -1 : 1;
        piece.Solid("Prism 8", default, new(1.2f, 1.4f, 1.2f), paint.Brass);
        piece.Part("Light", new(0, 0.3f, 0)).Grows(time, 0.3f).Sways(time, every, times, new(0, 38, 0))
            .Solid("Plate 0,0 17,-3.4 17.6,-1.8 17.8,0 17.6,1.8 17,3.4", default, new(side, 0.02f, 1), paint.Beam);
        return piece;
    }

    /// <summary>Three candles that light up with three notes.</summary>
    public SceneObject Candles(IReadOnlyList<double> times)
    {
        var piece = new SceneObject("Candles");
        var stand = piece.Part("Stand", default).Comes(times[0] - 0.6, new(0, -8, 0), 0.5f);
        stand.Solid("Prism 8", new(0, 0.2f, 0), new(1.6f, 0.4f, 1.6f), paint.Brass);
        stand.Solid("Prism 8", new(0, 1.2f, 0), new(0.3f, 2, 0.3f), paint.Brass);
        stand.Solid("Cube", new(0, 1.9f, 0), new(3.2f, 0.25f, 0.3f), paint.Brass);
        for (var i = 0; i < 3; i++)
        {
            var place = new Vector3((i - 1) * 1.5f, i == 1 ? 2.7f : 2.3f, 0);
            stand.Solid("Prism 8", place + new Vector3(0, 0.3f, 0), new(0.45f, 1.4f, 0.45f), paint.White);
            var flame = stand.Part("Flame", place + new Vector3(0, 1.4f, 0)).Grows(times[i], 0.35f, Ease.OutElastic);
            flame.Solid("Crystal 6", default, new(0.55f, 1.1f, 0.55f), paint.Glow);
            AddLight(flame.Part("Light", default, new(45, 0, 0)), 4.5f, paint.Candle);
        }

        return piece;
    }

    /// <summary>A bar of people who listen in the dark, and cannot sit still when they clap.</summary>
    public SceneObject Audience(IReadOnlyList<double> claps)
    {
        const int people = 3;
        var piece = new SceneObject("Audience");
        for (var row = 0; row < 2; row++)
        {
            var place = new Vector3(33 + row * 7, -9 + row * 1.5f, 0);
            piece.Solid("Cube", place + new Vector3(1.8f, -0.6f, parts.Octave / 2), new(1, 3, parts.Octave - 0.8f), paint.Felt);
            var bench = piece.Part("Row", place);
            PianoNotes.Play(bench, claps.Where((_, i) => i % 2 == row).Select(static clap => new PlayedNote(clap, 0, 1)), bench => (bench.move, bench.release) = (new(0, 0.9f, 0), 0.4f));
            for (var i = 0; i < people; i++)
            {
                var z = (i + 0.5f + 0.2f * MathF.Sin(i * 5 + row)) * parts.Octave / people;
                bench.Solid("Sphere 10", new(0, -0.1f, z), new(1.9f, 3.6f, 2.9f), paint.White);
                bench.Solid("Sphere 10", new(-0.2f, 2.3f, z), new(1.4f, 1.6f, 1.4f), paint.White);
            }
        }

        return piece;
    }

    /// <summary>A spotlight on whoever plays.</summary>
    public SceneObject Spotlight()
    {
        var piece = new SceneObject("Spotlight");
        piece.Add<LineCompanion>(light => (light.LerpSpeed, light.offset) = (new(9), new(0, -1.25f, 0.5f)));
        AddLight(piece.Part("Light", default, new(90, 0, 0)), 15, paint.Spot);
        return piece;
    }

    /// <summary>Petals that the audience throws. They fall to both sides of the line.</summary>
    public SceneObject Petals(double from, double to)
    {
        var piece = new SceneObject("Petals");
        piece.Add<LineCompanion>(cloud => (cloud.LerpSpeed, cloud.offset) = (new(4), new(0, 9, 18)));
        foreach (var side in new[] { -1, 1 })
        {
            var petals = piece.Part("Petals", new(side * 17, 0, 0)).Add<ParticleSystem>();
            (petals.PlaysOnAwake, petals.IsLooping, petals.Duration, petals.RateOverTime) = (false, true, 1, 14);
            (petals.StartLifetime, petals.StartSpeed, petals.StartSize, petals.Gravity, petals.RotationSpeed) = (new(2.5f, 4), new(0.2f, 1), new(0.35f, 0.65f), 0.35f, 90);
            (petals.Shape, petals.ShapeSize, petals.ParticleMesh) = (EmitterShape.Box, new(18, 1, 40), Mesh.Shape("Plate 0,-0.5 0.38,0 0.24,0.4 0,0.3 -0.24,0.4 -0.38,0"));
            (petals.StartColor, petals.StartColorTo) = (new(0.9f, 0.16f, 0.24f), new(1, 0.6f, 0.3f));
            Switch(petals, from, nameof(ParticleSystem.Play));
            Switch(petals, to, nameof(ParticleSystem.Stop));
        }

        return piece;

        void Switch(ParticleSystem petals, double time, string method) =>
            piece.Part(method, default).Add<TimeAnimator>(animator => animator.TriggerTime = (float)time).OnTriggered.Wire(petals, method);
    }

    /// <summary>The whole instrument, small and on a stage, with a lid that opens.</summary>
    public SceneObject Grand(double time)
    {
        var piece = new SceneObject("Grand");
        var piano = GrandPiano.Build(paint.Black, paint.Brass, paint.Glow, paint.White, paint.Black);
        piano.SetParent(piece);
        piano.Transform.LocalScale = new(0.62f);
        piece.Solid("Cylinder 40", new(0, -0.5f, 4.5f), new(17, 1, 17), paint.Wood);
        piece.Solid("Cylinder 40", new(0, -0.2f, 4.5f), new(17.5f, 0.2f, 17.5f), paint.Brass);
        AddLight(piece.Part("Light", new(0, 0.1f, 4.5f), new(90, 0, 0)), 18, paint.Spot);
        piano.Child("Lid")!.Unfolds(time, new(0, 0, -60), 1.6f, Ease.OutBack);
        return piece;
    }

    private static void AddLight(SceneObject part, float size, Material light)
    {
        var picture = part.Part("Glow", default);
        picture.Transform.LocalScale = new(size / 2.56f);
        picture.Add<SpriteRenderer>(glow => (glow.Sprite, glow.SharedMaterial) = (Resources.Load<Sprite>("pictures/glow"), light));
    }
}
