namespace Segno.Game;

/// <summary>How a text in the world finds the area that it may use.</summary>
public enum ResizeMode { ManualySetBounds = 0, BoundingRenderer = 1 }

/// <summary>Whether words wrap.</summary>
public enum WrapMode { WrapNotAllowed = 0, WrapAllowed = 1 }

/// <summary>
/// Shows a text by its key in the current language, on the label or text mesh of the same object. Can fit the text into its area. Texts with a
/// common <see cref="tag"/> get the size of the smallest one.
/// </summary>
public sealed partial class TextTranslator : Component
{
    [Authored] public bool bIsAddLine;
    [Authored] public TextFormatting textFormatting;
    [Authored] public string key = "";

    // Replaces `key` in builds for the store "cn". `keyWendrup` replaces it in builds for the store "wendrup".
    [Authored] public string keyChannels = "";
    [Authored] public string keyWendrup = "";

    /// <summary>Values that replace the placeholders in `textToReplace`. Values without a placeholder are appended to the text.</summary>
    [Authored] public string[] textToInsert = [];
    [Authored] public string[] textToReplace = [];
    [Authored] public string tag = "";
    [Authored] public bool resize = true;
    [Authored] public ResizeMode resizeMode;
    [Authored] public Renderer? boundingRendererForTextMesh;

    /// <summary>The share of the area that stays free on each side. Used only for texts in the world.</summary>
    [Authored] public float margin;
    [Authored] public float width;
    [Authored] public float height;
    [Authored] public WrapMode wrapMode;

    /// <summary>A phrase in the text whose words are put on separate lines. Used only for labels.</summary>
    [Authored] public string changeSpaceToNewLine = "";
    [Authored] public bool replaceNewLineAndTabs;

    private Text? uiText;
    private TextMesh? textMesh;
    private ITextControl? textControl;
    private string formatedText = "";
    private Rect bounds;
    private bool refreshFlag;

    // The size for the current font, before the text is fitted into its area. `untrimmedCharSize` is the size after that. `maxSize` is the maximum
    // size in the group; 0 for no maximum.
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

    /// <summary>Updates the text for a new language, but not the size of its group. All groups are updated together afterwards.</summary>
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
        if (textMesh.OrNull() is { } letters) textControl = new TextMeshControl(letters, bounds = FindBounds());
        if (uiText.OrNull() is { } label) textControl = new UITextControl(label);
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
        if (textMesh.OrNull() is { } letters)
        {
            letters.Text = text;
            Translator.ValidateText(letters);
            formatedText = BreakLines(letters.Text);
            letters.Text = formatedText;
        }

        if (uiText.OrNull() is { } label)
        {
            label.Content = text;
            Translator.ValidateText(label);
            formatedText = label.Content;
            if (changeSpaceToNewLine.Length > 0)
                formatedText = formatedText.Replace(changeSpaceToNewLine, changeSpaceToNewLine.Replace(' ', '\n'), StringComparison.Ordinal);
            formatedText = BreakLines(formatedText);
        }

        // Read the size again, because a change of the font may have changed it.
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

    // Shows the text. Labels wrap by themselves, but a text in the world needs line breaks, which are inserted here if it may wrap.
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
