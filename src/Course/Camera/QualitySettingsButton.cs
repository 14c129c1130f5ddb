namespace Segno.Game;

/// <summary>A button that lowers the quality by one level and shows the new level. After the lowest level, the highest follows.</summary>
public sealed class QualitySettingsButton : ButtonBase
{
    /// <summary>Raised when code sets <see cref="QualityLevel"/>, but not when the player presses the button.</summary>
    public static Signal<int> OnQualityLevelChanged = new();

    [Authored] public Text ButtonText = null!;
    [Authored] public int MaxQualitySettings = Quality.Highest;

    /// <summary>One mark for each quality level. The marks up to the current level are lit.</summary>
    [Authored] public Graphic[] marks = [];

    public int QualityLevel
    {
        get => QualityManager.Instance.SavedQualityLevel;
        set
        {
            QualityManager.Instance.SetQualityLevel(value);
            OnQualityLevelChanged.Raise(value);
            UpdateButtonText();
        }
    }

    [SceneCallable]
    public void ButtonClicked()
    {
        QualityManager.Instance.ChangeQualityLevel(Quality.Level > 0 ? Quality.Level - 1 : MaxQualitySettings);
        UpdateButtonText();
    }

    protected override void Start()
    {
        Listen(Translator.LanguageChanged, _ => UpdateButtonText());
        UpdateButtonText();
    }

    private void UpdateButtonText()
    {
        var name = QualityLevel switch { < 1 => "LOW", 1 => "MEDIUM", 2 => "HIGH", _ => "ULTRA" };
        ButtonText.Content = $"{Translator.GetString("QUALITY:")}{Translator.GetString(name)}";
        Translator.ValidateText(ButtonText);
        for (var i = 0; i < marks.Length; i++) marks[i].Color = i <= Quality.Level ? Style.Accent : Style.Surface;
    }
}
