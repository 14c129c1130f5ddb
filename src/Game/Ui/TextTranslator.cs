namespace Segno.Game;

/// <summary>Shows a text by its key, in the language in use.</summary>
public sealed class TextTranslator : Component
{
    [Authored] public string key = "";
    [Authored] public TextFormatting textFormatting;

    /// <summary>Values for the places that the text leaves open.</summary>
    [Authored] public string[] textToInsert = [];
    [Authored] public string[] textToReplace = [];

    public void Refresh() => throw new NotImplementedException();
    public void Refresh(string textToInsert) => throw new NotImplementedException();
    public void Refresh(string[] mTextToInsert) => throw new NotImplementedException();
    public void SetKey(string key) => throw new NotImplementedException();
    public void SetKey(string key, string textToInsert) => throw new NotImplementedException();
    public void SetKey(string key, string[] textToInsert) => throw new NotImplementedException();
    public void SetKey(string key, string textToInsert, string textToReplace) => throw new NotImplementedException();
    public void SetKey(string mKey, string[] mTextToInsert, string[] mTextToReplace) => throw new NotImplementedException();
}

/// <summary>Marks a text that keeps its own font in every language.</summary>
public sealed class IgnoreDefaultFont : Component;
