using System.Numerics;

namespace Segno.Engine;

/// <summary>Small calculations for movement, rotation and progress.</summary>
public static class Maths
{
    public const float Degrees = 180 / MathF.PI;
    public const float Radians = MathF.PI / 180;

    /// <summary>Returns `part / whole`, or 1 if `whole` is 0, so that a duration of 0 counts as finished.</summary>
    public static float SafeRatio(float part, float whole) => whole == 0 ? 1 : part / whole;

    public static float Lerp(float from, float to, float factor) => from + (to - from) * Math.Clamp(factor, 0, 1);
    public static Vector3 Lerp(Vector3 from, Vector3 to, float factor) => Vector3.Lerp(from, to, Math.Clamp(factor, 0, 1));

    /// <summary>Blends two angles in degrees in the shorter direction; the factor is clamped to 0 to 1.</summary>
    public static float LerpAngle(float from, float to, float factor) => from + DeltaAngle(from, to) * Math.Clamp(factor, 0, 1);
    public static float DeltaAngle(float from, float to) => Repeat(to - from + 180, 360) - 180;

    /// <summary>Wraps the value into the range from 0 to `length`.</summary>
    public static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;

    public static float MoveTowards(float from, float to, float step) => MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        return length <= step || length == 0 ? to : from + way / length * step;
    }

    /// <summary>
    /// Moves a value towards a target like a critically damped spring. From rest, the value covers about 60 % of the way in `time` seconds. `seconds`
    /// is the length of this step.
    /// </summary>
    public static float SmoothDamp(float from, float to, ref float speed, float time, float seconds)
    {
        if (seconds <= 0) return from;
        var omega = 2 / Math.Max(time, 0.0001f);
        var x = omega * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var step = (speed + omega * change) * seconds;
        speed = (speed - omega * step) * decay;
        var result = to + (change + step) * decay;
        if (to - from > 0 != result > to) return result;
        speed = 0;
        return to;
    }

    /// <summary>Converts Euler angles in degrees to a rotation: first about z, then x, then y.</summary>
    public static Quaternion FromEuler(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(degrees.Y * Radians, degrees.X * Radians, degrees.Z * Radians);

    /// <summary>Returns the Euler angles of a rotation, each from 0 to 360 degrees.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        var sinX = Math.Clamp(-m.M32, -1, 1);
        // If the rotation looks straight up or down, y and z rotate about the same axis, so the whole angle goes to y.
        var (y, z) = MathF.Abs(sinX) > 0.99999f
            ? (MathF.Atan2(-m.M13, m.M11), 0)
            : (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22));
        return new(Repeat(MathF.Asin(sinX) * Degrees, 360), Repeat(y * Degrees, 360), Repeat(z * Degrees, 360));
    }

    /// <summary>Returns the rotation whose z axis points along `forward`.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
    {
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        // If `forward` is parallel to `up`, the cross product is 0, so the world's x axis is used instead.
        x = x.LengthSquared() < 1e-9f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Returns the angle between two rotations in degrees.</summary>
    public static float Angle(Quaternion from, Quaternion to) => 2 * MathF.Acos(Math.Min(MathF.Abs(Quaternion.Dot(from, to)), 1)) * Degrees;

    /// <summary>Blends two rotations linearly in the shorter direction; the factor is clamped to 0 to 1.</summary>
    public static Quaternion Lerp(Quaternion from, Quaternion to, float factor) => Quaternion.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
