using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A tiny child with a red scarf. The child leaps as high as the horn's notes.</summary>
internal static class Leaper
{
    // The horn's call: beats from its first bar, and heights in semitones above its first note. The horn misses the octave by a semitone.
    private static readonly (float Beat, int Height)[] Miss = [(1.5f, 7), (3, 0), (4, 11), (8, 7), (9, 3), (10, 2), (12, 0)];

    // The only call in which the horn reaches the octave.
    private static readonly (float Beat, int Height)[] Reach = [(1.5f, 7), (3, 0), (4, 12)];

    // Beat at which the horn repeats the note that it missed the octave with.
    private const float Knock = 6;

    /// <summary>Moves the part with a call of the horn that starts at `time`.</summary>
    /// <param name="octave">The offset of a note that is an octave higher.</param>
    public static SceneObject Leaps(this SceneObject part, double time, float beat, Vector3 octave, bool isReached = false)
    {
        const float seconds = 0.18f;
        var last = 0;
        foreach (var (note, height) in isReached ? Reach : Miss)
        {
            part = part.Part("Leap", default).Floats(time + note * beat, seconds, 1, octave * (height - last) / 12, Ease.OutCubic);
            last = height;
        }

        return isReached ? part : part.Part("Knock", default).Floats(time + Knock * beat - seconds / 2, seconds / 2, 2, octave / 24);
    }

    /// <summary>Draws the child, which is 1.8 `size` high and stands on the origin.</summary>
    /// <param name="scarf">The length of the scarf behind the child. With a negative length, the scarf flies to the right.</param>
    public static SceneObject Draw(SceneObject place, float size, float scarf, Material coat, Material red)
    {
        const int layer = 10;
        var child = place.Part("Child", default);
        child.Transform.LocalScale = new(size, size, 1);
        child.Draw(layer, coat, "-0.4,0.34 0.4,0.34 0.15,1.04 -0.15,1.04");
        foreach (var side in new[] { -1, 1 })
        {
            child.Draw(layer, coat, Ink.Stroke(new(0.16f * side, 0.4f, 0.17f), new(0.24f * side, 0, 0.15f)));
            child.Draw(layer, coat, Ink.Stroke(new(0.06f * side, 0.94f, 0.15f), new(0.5f * side, 1.4f, 0.11f)));
        }

        child.Draw(layer + 1, coat, Oval(0, 1.24f, 0.44f, 0.44f));
        child.Draw(layer + 2, red, "-0.25,1.3 0.25,1.3 0,1.86");
        child.Draw(layer + 2, red, Ink.Stroke(Curve(new(0.2f * MathF.Sign(scarf), 0.98f, 0.2f), new(-0.25f * scarf, 1.12f, 0.2f), new(-0.5f * scarf, 0.86f, 0.22f),
            new(-0.75f * scarf, 1.16f, 0.24f), new(-scarf, 0.92f, 0.26f))));
        return child;
    }
}
