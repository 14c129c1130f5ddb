namespace Segno.Game;

/// <summary>What becomes of the letters of a text that is looked up.</summary>
public enum TextFormatting { None = 0, ForceLowerCase = 1, ForceUpperCase = 2, ForceTileCase = 3 }

/// <summary>Finds the texts of the game by their keys, in the language in use.</summary>
public static class Translator
{
    public static Signal<string> LanguageWillChange = new();
    public static Signal<string> LanguageChanged = new();

    public static string usedLanguage => nameof(SystemLanguage.English);
    public static SystemLanguage? usedLanguageSL => SystemLanguage.English;
    public static bool rightToLeft => false;

    /// <summary>Replaces the fonts of all interface texts.</summary>
    public static Font? ForceFont { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public static void Init() => throw new NotImplementedException();
    public static void UseLanguage(string language) { }
    public static void UseLanguage(SystemLanguage language) { }

    /// <summary>Empty for a key that there is not.</summary>
    public static string GetString(string key, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();
    public static string GetString(string key, bool forceUppercase, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();
    public static string GetString(string key, string newVal, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();
    public static string GetString(string key, string[] newVals, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();

    /// <summary>The text with the new values in the places of the old ones; new ones without a place follow behind.</summary>
    public static string GetString(string key, string[] oldVals, string[] newVals, TextFormatting textFormatting = TextFormatting.None, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();
    public static string GetValidatedString(string key, bool replaceNewLineAndTabs = false) => throw new NotImplementedException();

    public static string ValidateText(string text) => text;
    public static void ValidateText(Text text, float defaultFontScale = 1, Font? mDefaultFont = null) { }
    public static void ValidateText(TextMesh text, float defaultFontScale = 1, Font? mDefaultFont = null) { }
}
