using System.Numerics;

namespace Segno.Engine;

/// <summary>Measures how far colours differ in brightness.</summary>
public static class Contrast
{
    /// <summary>Returns the relative luminance of a colour, from 0 to 1.</summary>
    public static float Brightness(Color color) => Brightness(new Vector3(Light(color.R), Light(color.G), Light(color.B)));

    /// <summary>Returns the relative luminance of linear red, green and blue light, from 0 to 1.</summary>
    public static float Brightness(Vector3 light) => Vector3.Dot(light, new(0.2126f, 0.7152f, 0.0722f));

    /// <summary>Returns the contrast of two colours, from 1 for equal ones to 21 for black and white.</summary>
    public static float Between(Color one, Color other) => Between(Brightness(one), Brightness(other));

    public static float Between(float one, float other) => (Math.Max(one, other) + 0.05f) / (Math.Min(one, other) + 0.05f);

    /// <summary>Converts a colour component from sRGB to linear light.</summary>
    public static float Light(float share) => share <= 0.04045f ? share / 12.92f : MathF.Pow((share + 0.055f) / 1.055f, 2.4f);
}
