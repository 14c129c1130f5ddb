namespace Segno.Game;

/// <summary>Owns the list of levels and the one that is shown.</summary>
public sealed partial class LevelsController : Component
{
    public const float DURATION_PER_LEVEL_CHANGE = 0.5f;

    /// <summary>Fades the picture of a run; the gameplay fade fills them.</summary>
    public static Signal<GamePlayFade> gamePlayFadeAnimatorShow = new();
    public static Signal<float> gamePlayFadeAnimatorHide = new();

    [Authored] public bool IsOpenHelloWeenColor;
    [Authored] public Material[] shareMaterial = [];
    [Authored] public List<LevelInAppName> levelsNotAddTaskSystem = [];
    [Authored] public List<LevelInAppName> levelsOnlyInApp = [];

    /// <summary>Called by the next level that is shown, then forgotten.</summary>
    public Signal OnNewLevelShownOnce = new();

    public static LevelsController INSTANCE => throw new NotImplementedException();
    public IReadOnlyList<LevelBase> Levels => throw new NotImplementedException();
    public IReadOnlyList<LevelBase> HiddenLevels => throw new NotImplementedException();
    public IReadOnlyList<LevelBase> PremiumLevels => throw new NotImplementedException();
    public LevelBase? CurrentLevel { get; set; }
    public int ProgressToCompleteTutorial => 10;
    public bool IsInTutorialMode => throw new NotImplementedException();
    public bool CanShow => throw new NotImplementedException();

    public LevelBase? Level(LevelInAppName id) => throw new NotImplementedException();
    public bool CanAddLevel(LevelBase level, string location) => throw new NotImplementedException();
    public bool IsPremiumLevel(LevelInAppName id) => throw new NotImplementedException();
    public bool IsPremiumLevel(LevelBase level) => throw new NotImplementedException();
    public bool IsTrialModeAvailable(LevelInAppName id) => throw new NotImplementedException();
    public bool IsAvailableFromLuckyBox(LevelInAppName id) => throw new NotImplementedException();
    public int getPassLevelnum() => throw new NotImplementedException();
    public int getLevelNumByPercent(double fPercent) => throw new NotImplementedException();
    public Material? getShareMat(string matStr) => throw new NotImplementedException();
    public void ShowLevel(int levelNumber, bool animation, GameState startFromState) => throw new NotImplementedException();
    public void ShowLevel(LevelBase level, bool animation, GameState startFromState) => throw new NotImplementedException();
    public void ShowNextLevel() => throw new NotImplementedException();
    public void ShowPrevLevel() => throw new NotImplementedException();
    public void LoadFirstLevel(object[] args) => throw new NotImplementedException();
    public void SetCurrentLevel(int levelNumber) => throw new NotImplementedException();
    public void PlayLevel() => throw new NotImplementedException();
    public void StartCurrentLevel() => throw new NotImplementedException();
    public void StopCurrentLevel() => throw new NotImplementedException();
    public void PauseGame(bool isHide) => throw new NotImplementedException();
    public void ResumeGame() => throw new NotImplementedException();
    public void setGameMode(GameMode mode) => throw new NotImplementedException();
    public GameMode getGameMode() => throw new NotImplementedException();
    public void setCurrentGetDiamondNum(int count) => throw new NotImplementedException();
    public int getCurrentGetDiamonNum() => throw new NotImplementedException();
    public void showGamePlayFadeAnimator(float showDuration, float hideDuration, Color color, Action? hideevent) => throw new NotImplementedException();
    public void hideGamePlayFadeAnimator(float time) => throw new NotImplementedException();
}

/// <summary>A fade over the picture of a run.</summary>
public readonly record struct GamePlayFade(float ShowDuration, float HideDuration, Color Color, Action? Hidden);
