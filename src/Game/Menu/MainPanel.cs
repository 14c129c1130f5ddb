namespace Segno.Game;

/// <summary>The main menu.</summary>
public sealed class MainPanel : Component
{
    [Authored] public Signal initDoneEvent { get; set; } = new();

    public static MainPanel? Instance => SceneSingleton<MainPanel>.Instance;

    public UiAnimation UiAnim => throw new NotImplementedException();
    public LevelPreviewButton? CurrentLevelButton => throw new NotImplementedException();

    public void Init() => throw new NotImplementedException();
    public IEnumerator LoadLevelMode() => throw new NotImplementedException();

    /// <summary>Scrolls to a level and focuses it; immediate jumps there.</summary>
    public void ShowLevel(LevelInAppName id, bool immediate) => throw new NotImplementedException();
    public void RefreshMenuSlider() => throw new NotImplementedException();
    public void SetSliderState(bool on) => throw new NotImplementedException();
    public void refreshScollView(float value) => throw new NotImplementedException();
    public void refreshBanner() => throw new NotImplementedException();
    public void RefreshLevelAchieventIocn() => throw new NotImplementedException();
    public void ShowActivityPanel() => throw new NotImplementedException();
    public void Report() => throw new NotImplementedException();
}
