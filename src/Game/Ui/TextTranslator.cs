namespace Segno.Game;

/// <summary>Shows a text by its key on the label or the letters beside it, in the language in use.</summary>
public sealed class TextTranslator : Component
{
    [Authored] public string key = "";
    [Authored] public TextFormatting textFormatting;

    /// <summary>Values for the places that the text leaves open; without places they follow behind it.</summary>
    [Authored] public string[] textToInsert = [];
    [Authored] public string[] textToReplace = [];

    public void Refresh()
    {
        var text = Translator.GetString(key, textToReplace, textToInsert, textFormatting, replaceNewLineAndTabs: true);
        if (SceneObject.Get<Text>() is { } label)
        {
            label.Content = text;
            Translator.ValidateText(label);
        }

        if (SceneObject.Get<TextMesh>() is { } letters)
        {
            letters.Text = text;
            Translator.ValidateText(letters);
        }
    }

    public void Refresh(string textToInsert) => Refresh([textToInsert]);

    public void Refresh(string[] mTextToInsert)
    {
        textToInsert = mTextToInsert;
        Refresh();
    }

    public void SetKey(string key) => SetKey(key, [], []);

    public void SetKey(string key, string textToInsert) => SetKey(key, [textToInsert], []);

    public void SetKey(string key, string[] textToInsert) => SetKey(key, textToInsert, []);

    public void SetKey(string key, string textToInsert, string textToReplace) => SetKey(key, [textToInsert], [textToReplace]);

    public void SetKey(string mKey, string[] mTextToInsert, string[] mTextToReplace)
    {
        (key, textToInsert, textToReplace) = (mKey, mTextToInsert, mTextToReplace);
        Refresh();
    }

    protected override void Awake()
    {
        Listen(Translator.LanguageChanged, _ => Refresh());
        Refresh();
    }
}

/// <summary>Marks a text that keeps its own font in every language.</summary>
public sealed class IgnoreDefaultFont : Component;
