using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The sky behind a level. Its heights are relative to the camera, so a height of 0 is the true horizon.</summary>
public static class Daybreak
{
    // The distance from the camera, straight ahead, at which `At` returns positions. In world units.
    public const float Distance = 84;
    private const float MistHeight = -0.3f;

    public static Material Sky(string name, float high) => Melting(name, MistHeight, high);

    /// <summary>Returns a material whose colour fades into the mist towards its lower end.</summary>
    public static Material Melting(string name, float low, float high)
    {
        var material = new Material(Shaders.Sky, name);
        material.SetColor("_TopColor", Color.White);
        material.SetFloat("_Low", low);
        material.SetFloat("_High", high);
        return material;
    }

    /// <summary>Returns a part of the backdrop that follows when the camera turns aside, so that the sun or moon stays in view.</summary>
    /// <param name="turns">The angles of the camera in degrees, and the time at which each turn begins.</param>
    public static SceneObject ComesAlong(this SceneObject backdrop, IEnumerable<(double Time, float Angle)> turns, float seconds)
    {
        var (part, angle) = (backdrop.Part("Coming along", default), 0f);
        foreach (var (time, next) in turns)
        {
            if (next != angle) part = part.Part("Turn", default).Ticks(time, seconds, 1, new(0, next - angle, 0), Ease.InOutSine);
            angle = next;
        }

        return part;
    }

    /// <summary>
    /// Returns a position on the backdrop. `right` is the distance from the middle in world units, and `elevation` the height as an angle in degrees;
    /// 0 is the true horizon.
    /// </summary>
    public static Vector3 At(float right, float elevation) => new(right, Distance * MathF.Tan(elevation * Maths.Radians), Distance);
}
