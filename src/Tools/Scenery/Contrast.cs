using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>How far colours differ for an eye that sees only grey.</summary>
public static class Contrast
{
    /// <summary>Brightness as eyes judge it, from 0 to 1.</summary>
    public static float Brightness(Color color) => Brightness(new Vector3(Light(color.R), Light(color.G), Light(color.B)));

    /// <summary>The same of the light that red, green and blue give.</summary>
    public static float Brightness(Vector3 light) => Vector3.Dot(light, new(0.2126f, 0.7152f, 0.0722f));

    /// <summary>From 1 for equal ones to 21 for black and white.</summary>
    public static float Between(Color one, Color other) => Between(Brightness(one), Brightness(other));

    public static float Between(float one, float other) => (Math.Max(one, other) + 0.05f) / (Math.Min(one, other) + 0.05f);

    /// <summary>How much light a part of a colour gives.</summary>
    public static float Light(float share) => share <= 0.04045f ? share / 12.92f : MathF.Pow((share + 0.055f) / 1.055f, 2.4f);
}
