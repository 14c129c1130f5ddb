namespace Segno.Game;

/// <summary>Lowers the quality by one level, from the lowest back to the highest, and shows it.</summary>
public sealed class QualitySettingsButton : ButtonBase
{
    /// <summary>
    /// Raised when code sets <see cref="QualityLevel"/>. A press does not raise it; components read the quality at their next start.
    /// </summary>
    public static Signal<int> OnQualityLevelChanged = new();

    [Authored] public Text ButtonText = null!;
    [Authored] public int MaxQualitySettings = Quality.Highest;

    /// <summary>One mark for each level; those up to the present level are lit.</summary>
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
