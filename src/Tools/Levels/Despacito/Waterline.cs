using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Shows the surface of the sea as it passes the camera: a crest of foam with clear water below.</summary>
internal static class Waterline
{
    // The distance from the camera in world units.
    private const float Distance = 8;

    /// <param name="time">The time in seconds when the crest is in the middle of the screen.</param>
    /// <param name="isRising">Whether the crest rises, as it does when the camera dives.</param>
    public static void Pass(SceneObject parent, double time, bool isRising, DespacitoPaint paint)
    {
        const float seconds = 0.5f, speed = 17;
        var line = parent.Part("Waterline", new(0, -200, 0));
        line.Add<Foreground>(static near => near.Corner = new(0, 0, Distance));
        var way = line.Part("Passes", default).Passes(time, new(0, isRising ? speed : -speed, 0), seconds, seconds);
        var passes = way.Get<LocalPosAnimator>()!;
        (passes.DisableRendB4Anim, passes.DisableRendAftAnim) = (true, true);
        foreach (var (i, (from, to, material)) in new[]
        {
            (0, 0.28f, paint.Crest), (0.28f, 0.55f, paint.Spray), (0.55f, 1.6f, paint.Clear), (0.55f, 2.9f, paint.Clear)
        }.Index())
            way.Board(Wave(from, to), new(0, 0, 0.02f * i), 1, 1, 0.01f, material);
    }

    private static string Wave(float from, float to)
    {
        const int steps = 96;
        const float half = 13;
        var places = Enumerable.Range(0, steps + 1).Select(static step => half * (2f * step / steps - 1)).ToArray();
        return string.Join(' ', places.Select(x => Corner(x, to)).Concat(places.Reverse().Select(x => Corner(x, from))));

        static string Corner(float x, float below) => FormattableString.Invariant(
            $"{x:0.##},{0.3f * MathF.Sin(1.3f * x) + 0.14f * MathF.Sin(2.9f * x + below) - below:0.##}");
    }
}
