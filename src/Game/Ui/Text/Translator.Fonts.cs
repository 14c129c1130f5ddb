using System.Runtime.CompilerServices;

namespace Segno.Game;

// Gives each text a font that contains all its characters.
public static partial class Translator
{
    /// <summary>The font that interface texts use instead of their own if it has all characters of the language; null for none.</summary>
    public static Font? ForceFont
    {
        get => State.Instance.Fonts.Forced;
        set => State.Instance.Fonts.Forced = value;
    }

    /// <summary>Sets the factor with which a font looks as large as the other fonts.</summary>
    public static void SetFontSpecificScale(Font font, float scale) => State.Instance.Fonts.fontSpecificScales[font] = scale;

    /// <summary>Returns the text, marked with the direction of the current language if that is right to left.</summary>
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
        // The original font of each text.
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

        // A font must have the characters of all texts in the language, so that no single text stands out in another font.
        private bool ValidateFont(Font font)
        {
            var key = (font, usedLanguage);
            if (!fontOverride.TryGetValue(key, out var lacks))
                fontOverride[key] = lacks = !State.Instance.Texts.All(text => font.HasAll(text.Replace("\u2019", "").Replace("\u00A0", "")));
            return !lacks;
        }
    }
}
