using System.Numerics;

namespace Segno.Engine;

/// <summary>Red, green, blue and alpha, 0 to 1 each.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>A blend; the factor is held in 0 to 1.</summary>
    public static Color Lerp(Color from, Color to, float factor)
    {
        factor = Math.Clamp(factor, 0, 1);
        return new(from.R + (to.R - from.R) * factor, from.G + (to.G - from.G) * factor, from.B + (to.B - from.B) * factor, from.A + (to.A - from.A) * factor);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator *(Color a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    public Vector4 ToVector() => new(R, G, B, A);
    public static Color From(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>Reads "#RGB", "#RRGGBB", "#RRGGBBAA" or a common colour name.</summary>
    public static bool TryParse(string? text, out Color color) => throw new NotImplementedException();

    /// <summary>"RRGGBBAA".</summary>
    public string ToHex() => throw new NotImplementedException();
}
