namespace Segno.Game;

/// <summary>Owns the level that the menu has in focus, and starts it.</summary>
public sealed class LevelsButtonsController : Component
{
    [Authored] public UiAnimation? mainPanel;
    [Authored] public UiAnimation? bottomBarButtons;

    public bool isUnLockTempEnterLevel;
    public bool isShowAds = true;

    public Signal<LevelBase> OnLevelChangedEvent { get; set; } = new();
    public Signal<LevelBase> OnLevelChangedFadeCompletedEvent { get; set; } = new();

    /// <summary>A level that the menu has started is loaded and shown.</summary>
    public Signal<LevelBase> OnLevelLoaded { get; set; } = new();

    public static LevelsButtonsController? Instance => SceneSingleton<LevelsButtonsController>.Instance;

    public LevelBase? CurrentFocusedLevel => throw new NotImplementedException();

    public void ShowLevel(LevelBase level) => throw new NotImplementedException();
    public void ShowLevel(int index, bool skipHidden) => throw new NotImplementedException();
    public void NextLevel(bool skipHidden) => throw new NotImplementedException();
    public void PrevLevel(bool skipHidden) => throw new NotImplementedException();
    public void NextLevel() => throw new NotImplementedException();
    public void PrevLevel() => throw new NotImplementedException();
    public void ShowCurrent() => throw new NotImplementedException();
    public void RefreshLastChoosedLevel() => throw new NotImplementedException();
    public LevelBase? GetLevel(LevelInAppName id) => throw new NotImplementedException();
    public LevelBase? GetNextLevel(LevelBase level) => throw new NotImplementedException();
    public LevelBase? GetPreviousLevel(LevelBase level) => throw new NotImplementedException();
    public LevelBase? GetTheMostSimpleNotClearance(TaskType taskType) => throw new NotImplementedException();
    public LevelBase? PercentageClearance() => throw new NotImplementedException();
    public bool CanStartCurrentLevel() => throw new NotImplementedException();
    public void StartLevel(GameMode gameMode) => throw new NotImplementedException();
    public void StartLevelAfterCameraAnim() => throw new NotImplementedException();
    public void UnlockLevelTemoporarly() => throw new NotImplementedException();
    public void UnlockLevelTemoporarlyScoreMode(LevelInAppName id) => throw new NotImplementedException();
}
