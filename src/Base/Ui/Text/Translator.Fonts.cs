using System.Runtime.CompilerServices;

namespace Segno.Game;

// Chooses the fonts of texts in the current language.
public static partial class Translator
{
    /// <summary>The font that interface texts try first, instead of their own; null for none.</summary>
    public static Font? ForceFont
    {
        get => State.Instance.Fonts.Forced;
        set => State.Instance.Fonts.Forced = value;
    }

    /// <summary>Sets how large texts in this font are, relative to the same texts in the fallback font.</summary>
    public static void SetFontSpecificScale(Font font, float scale) => State.Instance.Fonts.fontSpecificScales[font] = scale;

    /// <summary>
    /// Returns the text. In a language that is written from right to left, a mark for this direction comes first, unless the text is empty.
    /// </summary>
    public static string ValidateText(string text) =>
        rightToLeft && text.Length > 0 && !text.StartsWith(RightToLeftMark, StringComparison.Ordinal) ? RightToLeftMark + text : text;

    /// <summary>Gives a text the font and the direction that it needs. If `mDefaultFont` is null, the fallback is "Arial.ttf".</summary>
    public static void ValidateText(Text text, float defaultFontScale = 1, Font? mDefaultFont = null)
    {
        var (font, factor) = State.Instance.Fonts.Choose(text, text.Font, ForceFont, text.Content, defaultFontScale, mDefaultFont);
        if (factor != 1) text.FontSize = (int)(text.FontSize * factor);
        text.Font = font;
        text.Content = ValidateText(text.Content);
    }

    /// <inheritdoc cref="ValidateText(Text, float, Font)"/>
    public static void ValidateText(TextMesh text, float defaultFontScale = 1, Font? mDefaultFont = null)
    {
        var (font, factor) = State.Instance.Fonts.Choose(text, text.Font, null, text.Text, defaultFontScale, mDefaultFont);
        (text.Font, text.CharacterSize) = (font, text.CharacterSize * factor);
        text.Text = ValidateText(text.Text);
    }

    private sealed class FontChoice
    {
        // The font that each text had when it was first checked; `usual` if it had none.
        private readonly ConditionalWeakTable<Component, Font> customFonts = [];
        private readonly Dictionary<(Font Font, string Language), bool> fontOverride = [];

        // The original default font, for texts without their own font. `Font.Default` changes with the language.
        private readonly Font usual = Font.Default;
        private Font? fallback;

        public Font? Forced { get; set; }
        public Dictionary<Font, float> fontSpecificScales { get; } = [];

        /// <summary>Returns the font for the text, and the factor by which the size of the text changes with the font.</summary>
        public (Font Font, float Factor) Choose(Component text, Font? present, Font? forced, string content, float defaultFontScale, Font? defaultFont)
        {
            var own = customFonts.GetValue(text, _ => present ?? usual);
            present ??= Font.Default;
            var candidate = forced ?? own;
            var scale = fontSpecificScales.GetValueOrDefault(candidate, 1);
            if (ValidateFont(candidate) && candidate.HasAll(content)) return (candidate, ReferenceEquals(candidate, present) ? 1 : scale / defaultFontScale);
            defaultFont ??= fallback ??= Resources.Load<Font>("Arial.ttf") ?? Font.Default;
            return (defaultFont, ReferenceEquals(defaultFont, present) ? 1 : defaultFontScale / scale);
        }

        // Returns whether the font has the characters of all texts in the language. Curly apostrophes and no-break spaces do not count.
        private bool ValidateFont(Font font)
        {
            var key = (font, usedLanguage);
            if (!fontOverride.TryGetValue(key, out var lacks))
                fontOverride[key] = lacks = !State.Instance.Texts.All(text => font.HasAll(text.Replace("\u2019", "").Replace("\u00A0", "")));
            return !lacks;
        }
    }
}
