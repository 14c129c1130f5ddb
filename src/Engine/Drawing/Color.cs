/*
 * Holds a colour as four floats and converts it to and from vectors and hex text. Every operation
 * returns a new value, and components stay unclamped until ToHex limits them. TryParse turns names
 * and short forms into eight hex digits first, so a single path decodes them all.
 */
using System.Globalization;
using System.Numerics;

namespace Segno.Engine;

/// <summary>A colour: red, green, blue and alpha, usually 0 to 1 each.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Values need exactly six digits without "#", because TryParse appends the opaque alpha to
    /// them. Keys ignore case.
    /// </summary>
    private static readonly Dictionary<string, string> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "FFFFFF", ["silver"] = "C0C0C0", ["grey"] = "808080", ["gray"] = "808080", ["black"] = "000000",
        ["red"] = "FF0000", ["maroon"] = "800000", ["brown"] = "A52A2A", ["orange"] = "FFA500", ["yellow"] = "FFFF00", ["olive"] = "808000",
        ["lime"] = "00FF00", ["green"] = "008000", ["teal"] = "008080", ["aqua"] = "00FFFF", ["cyan"] = "00FFFF",
        ["lightblue"] = "ADD8E6", ["blue"] = "0000FF", ["darkblue"] = "0000A0", ["navy"] = "000080",
        ["purple"] = "800080", ["magenta"] = "FF00FF", ["fuchsia"] = "FF00FF",
    };

    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Clear => new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Blends two colours linearly; the factor is clamped to 0 to 1.</summary>
    public static Color Lerp(Color from, Color to, float factor)
    {
        factor = Math.Clamp(factor, 0, 1);
        return new(from.R + (to.R - from.R) * factor, from.G + (to.G - from.G) * factor, from.B + (to.B - from.B) * factor, from.A + (to.A - from.A) * factor);
    }

    /// <summary>
    /// Blends two colours in the Oklab colour space, along the shorter arc between their hues. <see cref="Lerp"/> can pass through grey.
    /// </summary>
    public static Color Blend(Color from, Color to, float factor)
    {
        // The ends return the inputs themselves, so no rounding from the conversion to Oklab and
        // back can alter them.
        if (factor <= 0 || from == to) return from;
        if (factor >= 1) return to;
        var mixed = Oklab.Mix(from.ToVector().AsVector3(), to.ToVector().AsVector3(), factor);
        return new(mixed.X, mixed.Y, mixed.Z, float.Lerp(from.A, to.A, factor));
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Alpha is scaled too: opaque white times 0.5 has alpha 0.5. Apply WithAlpha afterwards to
    /// keep the opacity.
    /// </summary>
    public static Color operator *(Color a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    public Vector4 ToVector() => new(R, G, B, A);
    public static Color From(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>Reads "#RGB", "#RRGGBB", "#RRGGBBAA" or a common colour name.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        // On failure the caller gets all zeros, alpha included, since default bypasses the
        // constructor's alpha of 1.
        color = default;
        if (text is null) return false;
        // Only names are trimmed. Text without a leading "#" must be a known name; otherwise the
        // empty result fails the length check below.
        var digits = text.StartsWith('#') ? text[1..] : Names.GetValueOrDefault(text.Trim(), "");
        // Doubles each digit, so "#F80" becomes "FF8800" and then "FF8800FF".
        if (digits.Length == 3) digits = $"{digits[0]}{digits[0]}{digits[1]}{digits[1]}{digits[2]}{digits[2]}";
        if (digits.Length == 6) digits += "FF";
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        // Red is in the highest byte; "80" gives 128 / 255, about 0.502.
        color = new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>Returns the colour as "RRGGBBAA".</summary>
    public string ToHex()
    {
        return $"{Level(R):X2}{Level(G):X2}{Level(B):X2}{Level(A):X2}";

        // Clamping first keeps each component at two digits; 0.5 gives 127.5, which rounds to 128,
        // "80".
        static int Level(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }
}
