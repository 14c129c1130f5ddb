namespace Segno.Game;

/// <summary>Steps the quality of the pictures down, from the lowest back to the highest, and shows it.</summary>
public sealed class QualitySettingsButton : ButtonBase
{
    /// <summary>Somebody has set <see cref="QualityLevel"/>. A press does not tell: what adapts to the quality does so when it next starts.</summary>
    public static Signal<int> OnQualityLevelChanged = new();

    [Authored] public Text ButtonText = null!;
    [Authored] public int MaxQualitySettings = Quality.Highest;

    /// <summary>One for each level, lit up to the one in force.</summary>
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
