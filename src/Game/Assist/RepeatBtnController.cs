using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>The main button of a result: "play again", "get energy" for players without energy, or the next level after a finished run.</summary>
public sealed class RepeatBtnController : Component
{
    private Button? repeatButton;
    private LevelBase? nextLevel;

    [Authored] public SceneObject RepeatBtn = null!;
    [Authored] public SceneObject GetCubesBtn = null!;

    /// <summary>The button for the next level.</summary>
    [Authored] public SceneObject NewLevelUnlocked = null!;

    public static RepeatBtnController? Instance => SceneSingleton<RepeatBtnController>.Instance;

    public Button? RepeatButton
    {
        get
        {
            if (repeatButton == null) repeatButton = RepeatBtn.Find<Button>(includeInactive: true);
            return repeatButton;
        }
    }

    public void GoToNextLevel()
    {
        if (nextLevel.OrNull() is not { } next) return;
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        LevelsButtonsController.Instance?.ShowLevel(next);
        ActivityController.Instance.OLDLevelClear();
        FadeAnimator.ChangeScreen(static () => GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade),
            next.MenuBackgroundInUI);
        isJumpLevel(next.LevelInAppName);
    }

    /// <summary>
    /// Makes the next return to the menu start the focused level, if `level` is `Piano`, `Beginning` or `SpringAwake`. This works only once for each of
    /// them.
    /// </summary>
    public void isJumpLevel(LevelInAppName level)
    {
        if (level is Piano or Beginning or SpringAwake) LevelStarter.Instance.JumpOnce(level);
        else ChestCollectController.Instance.SetCollectType(true);
    }

    protected override void Awake() => SceneSingleton<RepeatBtnController>.Register(this);

    protected override void OnEnable()
    {
        OnEnergyChanged(EnergyController.Instance?.Energy ?? 0);
        if (EnergyController.Instance is { } energy) Listen(energy.OnEnergyChangedEvent, OnEnergyChanged);
        nextLevel = LevelStarter.FindNextAfterRun();
        if (nextLevel.OrNull() is not { } next || next.LevelInAppName is ComingSoon or ScoreMode) return;
        NewLevelUnlocked.IsActive = true;
        RepeatBtn.IsActive = GetCubesBtn.IsActive = false;
    }

    private void OnEnergyChanged(int energy)
    {
        NewLevelUnlocked.IsActive = false;
        RepeatBtn.IsActive = energy > 0 || EnergyController.Instance is { InfinityMode: true };
        GetCubesBtn.IsActive = !RepeatBtn.IsActive;
    }
}
