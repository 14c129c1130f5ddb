using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Turns parts of the pictures at given times. Positive angles are counterclockwise, in degrees.</summary>
internal static class Turns
{
    private const float Seconds = 0.2f;

    /// <summary>Turns the part at a time.</summary>
    public static SceneObject Tilts(this SceneObject part, float angle, double time) =>
        part.Part("Tilts", default).Ticks(time, Seconds, 1, new(0, 0, angle), Ease.OutBack).Part("Tilted", default);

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
}
