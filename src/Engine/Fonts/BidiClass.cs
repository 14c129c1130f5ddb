using System.Globalization;
using System.Text;

namespace Segno.Engine;

/// <summary>The bidirectional class of a character, which decides on its direction. The names are those of Unicode.</summary>
internal enum BidiClass : byte
{
    /// <summary>Strong characters: left-to-right, right-to-left, and right-to-left in Arabic.</summary>
    L, R, AL,

    /// <summary>European and Arabic digits, and the characters that join, end and separate numbers.</summary>
    EN, AN, ES, ET, CS,

    /// <summary>Marks on the previous character, and invisible characters.</summary>
    NSM, BN,

    /// <summary>Paragraph ends, tabs, spaces and all other characters.</summary>
    B, S, WS, ON,

    /// <summary>Control characters that begin or end text that is embedded, isolated or has a forced direction.</summary>
    LRE, RLE, LRO, RLO, PDF, LRI, RLI, FSI, PDI,
}

/// <summary>
/// Finds the bidirectional class of characters, mostly from their Unicode category. For rare characters, the result is only approximate.
/// </summary>
internal static class BidiClasses
{
    private const string JoinNumbers = "+-⁺⁻₊₋−﬩﹢﹣＋－";
    private const string SeparateNumbers = ",./:\u00A0،\u202F⁄﹐﹒﹕，．／：";
    private const string EndNumbers = "#%°±٪؉؊‰‱′″‴℮∓﹟﹪＃％";

    public static BidiClass Of(Rune rune)
    {
        var code = rune.Value;
        if (code <= char.MaxValue && OfSign((char)code) is { } known) return known;
        var category = Rune.GetUnicodeCategory(rune);
        return category switch
        {
            UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => BidiClass.NSM,
            UnicodeCategory.Control or UnicodeCategory.Format => BidiClass.BN,
            UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator => BidiClass.WS,
            UnicodeCategory.CurrencySymbol => BidiClass.ET,
            UnicodeCategory.DecimalDigitNumber when IsDigit(code) => BidiClass.EN,
            UnicodeCategory.DecimalDigitNumber when code is >= 0x660 and <= 0x669 or >= 0x10D30 and <= 0x10D39 => BidiClass.AN,
            UnicodeCategory.MathSymbol or UnicodeCategory.OtherSymbol or UnicodeCategory.ModifierSymbol
                or UnicodeCategory.OpenPunctuation or UnicodeCategory.ClosePunctuation => BidiClass.ON,
            _ when IsArabic(code) => BidiClass.AL,
            _ when IsHebrewOrAlike(code) => BidiClass.R,
            <= UnicodeCategory.OtherLetter or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber =>
                BidiClass.L,
            _ => BidiClass.ON,
        };
    }

    /// <summary>Returns whether a character can cause right-to-left text. A text without such characters needs no reordering.</summary>
    public static bool CanTurn(char character) => character is >= '\u0590' and <= '\u08FF' or '\u200F' or '\u202B' or '\u202E' or '\u2067'
        or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' or '\uD802' or '\uD803' or '\uD83A' or '\uD83B';

    private static BidiClass? OfSign(char sign) => sign switch
    {
        '\n' or '\r' or '\u0085' or '\u2029' or >= '\u001C' and <= '\u001E' => BidiClass.B,
        '\t' or '\v' or '\u001F' => BidiClass.S,
        '\f' => BidiClass.WS,
        '\u200E' => BidiClass.L,
        '\u200F' => BidiClass.R,
        '\u061C' => BidiClass.AL,
        '\u202A' => BidiClass.LRE,
        '\u202B' => BidiClass.RLE,
        '\u202C' => BidiClass.PDF,
        '\u202D' => BidiClass.LRO,
        '\u202E' => BidiClass.RLO,
        '\u2066' => BidiClass.LRI,
        '\u2067' => BidiClass.RLI,
        '\u2068' => BidiClass.FSI,
        '\u2069' => BidiClass.PDI,
        '²' or '³' or '¹' or '⁰' or >= '⁴' and <= '⁹' or >= '₀' and <= '₉' or >= '⒈' and <= '⒛' => BidiClass.EN,
        '٫' or '٬' or '\u06DD' or '\u08E2' or >= '\u0600' and <= '\u0605' => BidiClass.AN,
        _ when JoinNumbers.Contains(sign) => BidiClass.ES,
        _ when SeparateNumbers.Contains(sign) => BidiClass.CS,
        _ when EndNumbers.Contains(sign) => BidiClass.ET,
        _ => null,
    };

    private static bool IsDigit(int code) => code is >= '0' and <= '9' or >= 0x6F0 and <= 0x6F9 or >= 0xFF10 and <= 0xFF19 or >= 0x1D7CE and <= 0x1D7FF;

    private static bool IsArabic(int code) => code is >= 0x600 and <= 0x7BF or >= 0x860 and <= 0x8FF or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFF
        or >= 0x10D00 and <= 0x10D3F or >= 0x10F30 and <= 0x10F6F or >= 0x1EC70 and <= 0x1EEFF;

    private static bool IsHebrewOrAlike(int code) =>
        code is >= 0x590 and <= 0x85F or >= 0xFB1D and <= 0xFB4F or >= 0x10800 and <= 0x10FFF or >= 0x1E800 and <= 0x1EFFF;
}
