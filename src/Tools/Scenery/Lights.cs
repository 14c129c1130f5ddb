using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Scenery that shines or moves with the music. Times are seconds of the song.</summary>
public static class Lights
{
    /// <summary>Builds a lantern that floats in the air and lights up at `time`.</summary>
    public static SceneObject Lantern(double time, Material frame, Material paper, Color light, float size = 1, float height = 1.8f)
    {
        var piece = new SceneObject("Lantern");
        var lantern = piece.Part("Lantern", new(0, height, 0)).Floats(0, 1.7f + (float)(time % 0.7), -1, new(0, 0.5f * size, 0));
        lantern.Solid("Sphere 8", default, new Vector3(1.3f, 1.1f, 1.3f) * size, paper).Lights(time, light, 0.15f);
        foreach (var end in new[] { -1, 1 }) lantern.Solid("Prism 6", new(0, end * 0.52f * size, 0), new Vector3(0.6f, 0.2f, 0.6f) * size, frame);
        return piece;
    }

    /// <summary>Builds a flat ring of sparks that spreads and then disappears.</summary>
    public static SceneObject Ripple(double time, float radius, Material material, int sparks = 12, float seconds = 0.7f)
    {
        var piece = new SceneObject("Ripple");
        for (var i = 0; i < sparks; i++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, 360f * i / sparks, 0)));
            piece.Solid("Cube", way * radius, new(0.3f), material, new(0, 360f * i / sparks, 0)).Comes(time, way * -radius * 0.9f, seconds, Ease.OutCubic)
                .Get<LocalPosAnimator>()!.DisableRendAftAnim = true;
        }

        return piece;
    }

    /// <summary>Builds a row of bars that pulse with the beat, like the level meter of an amplifier.</summary>
    public static SceneObject Meter(double time, float beat, int beats, int bars, Material body, Material low, float width = 0.9f)
    {
        var piece = new SceneObject("Meter");
        for (var i = 0; i < bars; i++)
        {
            // Every third bar pulses once a beat. The others pulse twice as often or half as often.
            var isLow = i % 3 == 0;
            var every = isLow ? beat : i % 3 == 1 ? beat / 2 : beat * 2;
            var height = 0.8f + 0.5f * MathF.Abs(MathF.Sin(i * 1.3f));
            piece.Part("Bar", new(0, -2, i * width * 1.9f)).Beats(time, every, (int)(beats * beat / every), new(1, isLow ? 1.9f : 1.5f, 1))
                .Solid("Cube", new(0, height + 0.8f, 0), new(width, height * 2 + 1.6f, width), isLow ? low : body);
        }

        return piece;
    }

    /// <summary>Builds a row of keys. Each of the given notes presses a key.</summary>
    public static SceneObject Keys(IEnumerable<double> notes, int count, Material white, Material black, Color light, float width = 1.1f, float length = 4)
    {
        var piece = new SceneObject("Keys");
        var keys = new List<SceneObject>();
        for (var i = 0; i < count; i++)
        {
            var isBlack = i % 7 is 1 or 2 or 4 or 5 or 6;
            keys.Add(piece.Solid("Cube", new(0, -0.4f, i * width), new(length, 0.8f, width - 0.08f), white));
            if (isBlack) piece.Solid("Cube", new(length * 0.2f, 0.2f, (i - 0.5f) * width), new(length * 0.6f, 0.5f, width * 0.55f), black);
        }

        foreach (var (i, note) in notes.Index())
        {
            // The notes run up and down the row in steps of three keys.
            var way = i * 3 % (2 * count - 2);
            var key = keys[way < count ? way : 2 * count - 2 - way];
            key.Floats(note, 0.12f, 2, new(0, -0.35f, 0));
            if (key.Get<MaterialAnimator>() is null) key.Lights(note, light, 0.12f, 2);
        }

        return piece;
    }

    /// <summary>Builds a group of crystals that suddenly grow at `time`.</summary>
    public static SceneObject Crystals(double time, float size, Material dark, Material bright)
    {
        var piece = new SceneObject("Crystals");
        Vector4[] spikes = [new(0, 4, 0, 1), new(-0.7f, -16, 18, 0.66f), new(0.8f, 20, -22, 0.74f), new(0.2f, -30, -12, 0.5f), new(-0.3f, 28, 26, 0.45f)];
        foreach (var (i, spike) in spikes.Index())
            piece.Part("Spike", new(spike.X * size * 0.5f, -1, (i % 3 - 1) * size * 0.25f), new(spike.Y, i * 50, spike.Z))
                .Grows(time + i * 0.05, 0.6f, Ease.OutElastic)
                .Solid("Cone 5", new(0, spike.W * size * 1.2f, 0),
                    new(size * 0.6f * spike.W, spike.W * size * 2.4f, size * 0.6f * spike.W), i % 2 == 0 ? bright : dark);
        return piece;
    }
}
