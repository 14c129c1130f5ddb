namespace Segno.Game;

/// <summary>How letters in the world find the room that they may take.</summary>
public enum ResizeMode { ManualySetBounds = 0, BoundingRenderer = 1 }

/// <summary>Whether words wrap.</summary>
public enum WrapMode { WrapNotAllowed = 0, WrapAllowed = 1 }

/// <summary>
/// Shows a text by its key, in the language in use, on the label or the letters beside it, and makes it fit its room. Texts of one
/// <see cref="tag"/> share the size of the one that had to shrink the most.
/// </summary>
public sealed partial class TextTranslator : Component
{
    [Authored] public bool bIsAddLine;
    [Authored] public TextFormatting textFormatting;
    [Authored] public string key = "";

    // Keys that stand in for it in two editions of the game.
    [Authored] public string keyChannels = "";
    [Authored] public string keyWendrup = "";

    /// <summary>Values for the places that the text leaves open; without places they follow behind it.</summary>
    [Authored] public string[] textToInsert = [];
    [Authored] public string[] textToReplace = [];
    [Authored] public string tag = "";
    [Authored] public bool resize = true;
    [Authored] public ResizeMode resizeMode;
    [Authored] public Renderer? boundingRendererForTextMesh;

    /// <summary>Part of the room that stays free on each side.</summary>
    [Authored] public float margin;
    [Authored] public float width;
    [Authored] public float height;
    [Authored] public WrapMode wrapMode;

    /// <summary>A phrase whose words stand on lines of their own.</summary>
    [Authored] public string changeSpaceToNewLine = "";
    [Authored] public bool replaceNewLineAndTabs;

    private Text? uiText;
    private TextMesh? textMesh;
    private ITextControl? textControl;
    private string formatedText = "";
    private Rect bounds;
    private bool refreshFlag;

    // The size for the present font, that which fits, and the largest that the group allows, if any.
    private float fontDependentCharSize;
    private float untrimmedCharSize;
    private float maxSize;

    private bool initiated => textControl is not null;

    public void Refresh() => Refresh(withGroup: true);

    public void Refresh(string textToInsert) => Refresh([textToInsert]);

    public void Refresh(string[] mTextToInsert)
    {
        textToInsert = mTextToInsert;
        Refresh();
    }

    /// <summary>For a new language: all groups find their sizes together afterwards.</summary>
    public void RefreshWithoutGroupResizing()
    {
        maxSize = 0;
        Refresh(withGroup: false);
    }

    public void SetKey(string key) => SetKey(key, [], []);

    public void SetKey(string key, string textToInsert) => SetKey(key, [textToInsert], []);

    public void SetKey(string key, string[] textToInsert) => SetKey(key, textToInsert, []);

    public void SetKey(string key, string textToInsert, string textToReplace) => SetKey(key, [textToInsert], [textToReplace]);

    public void SetKey(string mKey, string[] mTextToInsert, string[] mTextToReplace)
    {
        key = mKey;
        textToInsert = mTextToInsert;
        textToReplace = mTextToReplace;
        Refresh();
    }

    protected override void Awake()
    {
        var channel = AdsPlaybackController.Instance;
        var other = channel.IsWendrupChannel() ? keyWendrup : channel.IsChannelCn() ? keyChannels : "";
        if (other.Length > 0) key = other;
    }

    protected override void OnEnable()
    {
        if (refreshFlag) Refresh();
    }

    protected override void Start()
    {
        (uiText, textMesh) = (SceneObject.Get<Text>(), SceneObject.Get<TextMesh>());
        if (textMesh.OrNone() is { } letters) textControl = new TextMeshControl(letters, bounds = FindBounds());
        if (uiText.OrNone() is { } label) textControl = new UITextControl(label);
        if (textControl is null) return;
        if (uiText != null && resize) uiText.Wraps = wrapMode == WrapMode.WrapAllowed;
        Group.Instance.allTranslators.Add(this);
        fontDependentCharSize = textControl.CharacterSize;
        Refresh();
        Listen(Translator.LanguageChanged, _ => RefreshWithoutGroupResizing());
    }

    protected override void OnDestroy() => Group.Instance.allTranslators.Remove(this);

    private void Refresh(bool withGroup)
    {
        refreshFlag = !initiated || !SceneObject.IsActiveInTree || !IsEnabled;
        if (refreshFlag) return;
        textControl!.CharacterSize = fontDependentCharSize;
        var text = Translator.GetString(key, textToReplace, textToInsert, textFormatting);
        if (textMesh.OrNone() is { } letters)
        {
            letters.Text = text;
            Translator.ValidateText(letters);
            formatedText = BreakLines(letters.Text);
            letters.Text = formatedText;
        }

        if (uiText.OrNone() is { } label)
        {
            label.Content = text;
            Translator.ValidateText(label);
            formatedText = label.Content;
            if (changeSpaceToNewLine.Length > 0)
                formatedText = formatedText.Replace(changeSpaceToNewLine, changeSpaceToNewLine.Replace(' ', '\n'), StringComparison.Ordinal);
            formatedText = BreakLines(formatedText);
        }

        // Another font may have brought another size.
        fontDependentCharSize = textControl.CharacterSize;
        Repaint(withGroup);
        if (bIsAddLine && uiText != null) CommonUtils.AddUnderline(uiText);
    }

    private string BreakLines(string text) => replaceNewLineAndTabs ? Translator.BreakLines(text) : text;

    private void Repaint(bool withGroup)
    {
        textControl!.CharacterSize = fontDependentCharSize;
        FillText();
        if (resize) Resize();
        untrimmedCharSize = textControl.CharacterSize;
        if (maxSize > 0 && untrimmedCharSize > maxSize)
        {
            textControl.CharacterSize = maxSize;
            FillText();
        }

        if (withGroup) RefreshSizeForGroup(tag);
    }

    // Labels wrap by themselves, in every script; letters in the world are broken at blanks here.
    private void FillText()
    {
        if (uiText != null || wrapMode == WrapMode.WrapNotAllowed)
        {
            textControl!.DisplayText(formatedText);
            return;
        }

        var (lines, line) = ("", "");
        foreach (var word in formatedText.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var longer = line.Length == 0 ? word : $"{line} {word}";
            textControl!.DisplayText(longer);
            if (line.Length > 0 && textControl.IsTextOutOfBounds)
            {
                lines += line + "\n";
                longer = word;
            }

            line = longer;
        }

        textControl!.DisplayText(lines + line);
    }
}
