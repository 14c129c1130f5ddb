namespace Segno.Game;

/// <summary>Shows a newly unlocked level. A click opens this level in the menu. The game does not use this component.</summary>
public sealed class NewLevelUnlockedBanner : Component
{
    private const string TranslatorNewLevelUnlockedKey = "New level unlocked:";

    private LevelBase? _lastLevel;
    private Vector2? _buttonsParentStartPos;

    [Authored] public SceneObject Content { get; set; } = null!;
    [Authored] public Text LevelNameText { get; set; } = null!;
    [Authored] public RectTransform ButtonsParent { get; set; } = null!;

    /// <summary>The offset of the buttons while there is no level to show.</summary>
    [Authored] public Vector2 PosDiff { get; set; } = new(0, 200);

    [SceneCallable]
    public void BannerClicked()
    {
        if (_lastLevel.OrNull() is not { } level) return;
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        GameController.Instance.ChangeState(GameState.MENU);
        LevelsButtonsController.Instance?.ShowLevel(level);
    }

    protected override void OnEnable() => Refresh();

    protected override void Start() => Listen(Translator.LanguageChanged, LanguageChanged);

    private void LanguageChanged(string language) => Refresh();

    private void Refresh()
    {
        var place = _buttonsParentStartPos ??= ButtonsParent.AnchoredPosition;
        _lastLevel = LevelUnlockController.Instance.GetLastNewlyUnlockedLevel();
        Content.IsActive = _lastLevel != null;
        ButtonsParent.AnchoredPosition = _lastLevel == null ? place + PosDiff : place;
        if (_lastLevel != null) LevelNameText.Content = $"{Translator.GetString(TranslatorNewLevelUnlockedKey)}{_lastLevel.Title}";
        Translator.ValidateText(LevelNameText);
    }
}
