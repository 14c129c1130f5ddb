using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Turns parts of the pictures at given times. Positive angles are counterclockwise, in degrees.</summary>
internal static class Turns
{
    private const float Seconds = 0.2f;

    /// <summary>Turns the part by the same angle at each of the times.</summary>
    public static SceneObject Tilts(this SceneObject part, float angle, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Tilt(angle, time);
        return part;
    }

    /// <summary>Turns the part at the first time, back at the second time, and so on. The times are equally far apart.</summary>
    public static SceneObject Toggles(this SceneObject part, float angle, params double[] times)
    {
        if (times.Length == 0) return part;
        var every = times.Length > 1 ? times[1] - times[0] : 2 * Seconds;
        var turned = part.Part("Toggles", default);
        turned.Add<LocalRotAnimator>(turn =>
        {
            (turn.Local, turn.RotateModeValue) = (true, RotateMode.Fast);
            (turn.EndValueType, turn.End) = (AnimationEndValueType.NEW, new(0, 0, angle));
            // The part moves quickly around each of the times and rests in between.
            (turn.TriggerTime, turn.duration, turn.ease) = ((float)Math.Max(times[0] - every / 2, 0), (float)every, Ease.InOutQuint);
            (turn.loops, turn.loopsType) = (times.Length, LoopKind.Yoyo);
        });
        return turned;
    }

    /// <summary>Mirrors the part at each of the times, from left to right.</summary>
    public static SceneObject Flips(this SceneObject part, params ReadOnlySpan<double> times)
    {
        // No frame shows the part while it is narrow.
        const float seconds = 0.001f;
        foreach (var time in times) part = part.Part("Flips", default).Swells(time, seconds, 1, new(-1, 1, 1), Ease.Linear);
        return part;
    }

    /// <summary>Turns the part for a moment at each of the times.</summary>
    public static SceneObject Nods(this SceneObject part, float angle, IEnumerable<double> times) =>
        part.Part("Nods", default).Answers(PlayedNote.At(times), nod => (nod.turn, nod.release) = (new(0, 0, angle), 0.6f));

    private static SceneObject Tilt(this SceneObject part, float angle, double time) =>
        part.Part("Tilts", default).Ticks(time, Seconds, 1, new(0, 0, angle), Ease.OutBack).Part("Tilted", default);
}
