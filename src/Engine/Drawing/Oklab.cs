using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Blends colours in the Oklab colour space: lightness, green to red, and blue to yellow. Equal distances there look about equally different.
/// </summary>
internal static class Oklab
{
    // Colours with less saturation than this count as grey, without a hue.
    private const float Faint = 0.01f;

    /// <summary>Blends two colours along the shorter arc between their hues, because the straight line can pass through grey.</summary>
    public static Vector3 Mix(Vector3 from, Vector3 to, float share)
    {
        var (a, b) = (Read(from), Read(to));
        var (strength, wanted) = (Strength(a), Strength(b));
        var (hue, next) = (MathF.Atan2(a.Z, a.Y), MathF.Atan2(b.Z, b.Y));
        if (strength < Faint) hue = next;
        if (wanted < Faint) next = hue;
        // The hue changes fastest halfway, so that hues between the two colours show only briefly.
        hue += MathF.IEEERemainder(next - hue, MathF.Tau) * share * share * (3 - 2 * share);
        strength = float.Lerp(strength, wanted, share);
        return Write(new(float.Lerp(a.X, b.X, share), strength * MathF.Cos(hue), strength * MathF.Sin(hue)));
    }

    private static float Strength(Vector3 lab) => new Vector2(lab.Y, lab.Z).Length();

    private static Vector3 Read(Vector3 rgb)
    {
        var (r, g, b) = (Light(rgb.X), Light(rgb.Y), Light(rgb.Z));
        var l = MathF.Cbrt(0.4122214708f * r + 0.5363325363f * g + 0.0514459929f * b);
        var m = MathF.Cbrt(0.2119034982f * r + 0.6806995451f * g + 0.1073969566f * b);
        var s = MathF.Cbrt(0.0883024619f * r + 0.2817188376f * g + 0.6299787005f * b);
        return new(
            0.2104542553f * l + 0.7936177850f * m - 0.0040720468f * s,
            1.9779984951f * l - 2.4285922050f * m + 0.4505937099f * s,
            0.0259040371f * l + 0.7827717662f * m - 0.8086757660f * s);
    }

    private static Vector3 Write(Vector3 lab)
    {
        var l = lab.X + 0.3963377774f * lab.Y + 0.2158037573f * lab.Z;
        var m = lab.X - 0.1055613458f * lab.Y - 0.0638541728f * lab.Z;
        var s = lab.X - 0.0894841775f * lab.Y - 1.2914855480f * lab.Z;
        (l, m, s) = (l * l * l, m * m * m, s * s * s);
        return new(
            Share(4.0767416621f * l - 3.3077115913f * m + 0.2309699292f * s),
            Share(-1.2684380046f * l + 2.6097574011f * m - 0.3413193965f * s),
            Share(-0.0041960863f * l - 0.7034186147f * m + 1.7076147010f * s));
    }

    private static float Light(float share) => share <= 0.04045f ? Math.Max(share, 0) / 12.92f : MathF.Pow((share + 0.055f) / 1.055f, 2.4f);

    private static float Share(float light) => light <= 0.0031308f ? Math.Max(light, 0) * 12.92f : 1.055f * MathF.Pow(light, 1 / 2.4f) - 0.055f;
}
