using System.Runtime.CompilerServices;

namespace Segno.Game;

// Each text gets a font that has all its characters.
public static partial class Translator
{
    /// <summary>Replaces the fonts of all interface texts.</summary>
    public static Font? ForceFont
    {
        get => State.Instance.Fonts.Forced;
        set => State.Instance.Fonts.Forced = value;
    }

    /// <summary>How large a font has to be set to look as large as others.</summary>
    public static void SetFontSpecificScale(Font font, float scale) => State.Instance.Fonts.fontSpecificScales[font] = scale;

    /// <summary>The text in the direction of the language in use, also where it begins with a number or a foreign word.</summary>
    public static string ValidateText(string text) =>
        rightToLeft && text.Length > 0 && !text.StartsWith(RightToLeftMark, StringComparison.Ordinal) ? RightToLeftMark + text : text;

    /// <summary>Gives a text the font and the direction that it needs; without a font of its own the fallback is "Arial.ttf".</summary>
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
        // Original fonts of the texts, to return to when the language allows it.
        private readonly ConditionalWeakTable<Component, Font> customFonts = [];
        private readonly Dictionary<(Font Font, string Language), bool> fontOverride = [];

        // Of texts that name none, also while the language in use needs another.
        private readonly Font usual = Font.Default;
        private Font? fallback;

        public Font? Forced { get; set; }
        public Dictionary<Font, float> fontSpecificScales { get; } = [];

        /// <summary>The font to write with, and the factor on the size that comes with the change.</summary>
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

        // One text in another font would stand out among the others of its language.
        private bool ValidateFont(Font font)
        {
            var key = (font, usedLanguage);
            if (!fontOverride.TryGetValue(key, out var lacks))
                fontOverride[key] = lacks = !State.Instance.Texts.All(text => font.HasAll(text.Replace("\u2019", "").Replace("\u00A0", "")));
            return !lacks;
        }
    }
}
