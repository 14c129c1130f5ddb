namespace Segno.Game;

/// <summary>Sells the focused level for coins, or lets the player try it. To try some levels, the player must first watch a video.</summary>
public sealed partial class LevelUnlockPanel : UiAnimation
{
    private LevelInAppName currentLevelInAppName = LevelInAppName.LENGTH;

    [Authored] public SceneObject? VideoButtonContent;

    /// <summary>The note that the lucky box may contain the level.</summary>
    [Authored] public SceneObject? LuckyBoxContent;
    [Authored] public TextTranslator? LuckyBoxTitleTranslator;
    [Authored] public SceneObject WatchVideoButton = null!;
    [Authored] public SceneObject UnlockLevelButton = null!;

    /// <summary>The condition for unlocking the level, or a text about its purchase.</summary>
    [Authored] public Text openScoreText = null!;

    private static LevelBase? Level => LevelsButtonsController.FocusedLevel;

    public void OnClickTryPlay()
    {
        if (NeedsVideo(currentLevelInAppName)) watchVideoBtn.WatchVideo();
        else LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
    }

    public void CloseButtonClicked()
    {
        if (Level.OrNull() is { } level) EventsSender.LevelUnlockInterfaceReport(level, "Close button clicked");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        // The state change that created this panel has already been raised, so handle it here.
        OnGameStateChanged(GameController.Instance.CurrentState, []);
        if (Level.OrNull() is not { } level) return;
        ShowWays(level);
        Listen(CoinsController.Instance.CoinsCounterChangeEvent, _ => ShowSavings());
    }

    private static bool NeedsVideo(LevelInAppName level) =>
        LevelConfigController.Instance.GetConfig(level) is { WatchVideo: true } && !ActivityController.Instance.IsPlayedFree(level);

    private void ShowWays(LevelBase level)
    {
        ShowModel(level);
        ShowTry(level);
        TaskController.Instance.LevelIsCanPlayMode(level.LevelInAppName, out var mode, out var score);
        UnlockLevelButton.IsActive = mode >= 0;
        openScoreText.Content = mode < 1
            ? string.Format(System.Globalization.CultureInfo.CurrentCulture, Translator.GetValidatedString("UnlockScore"), score)
            : Translator.GetValidatedString("Unlock this level now?");
        ShowSavings();
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        currentLevelInAppName = LevelInAppName.LENGTH;
        if (state != GameState.LEVEL_UNLOCK || Level.OrNull() is not { } level) return;
        currentLevelInAppName = level.LevelInAppName;
        EventsSender.LevelUnlockInterfaceReport(level, "Display of the interface");
        if (VideoButtonContent != null) VideoButtonContent.IsActive = !level.IsPremium;
        if (LuckyBoxContent == null) return;
        LuckyBoxContent.IsActive = level.OrNull() is { LevelInAppName: LevelInAppName.Faded8bit, IsPremium: true };
        if (LuckyBoxContent.IsActive) LuckyBoxTitleTranslator.OrNull()?.SetKey("Open lucky box and may get {0}!", level.Title, "{0}");
    }
}
