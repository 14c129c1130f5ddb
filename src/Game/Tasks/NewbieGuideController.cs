using static Segno.Game.GuideEnum;

namespace Segno.Game;

/// <summary>
/// Guides a new player step by step through a special level, and through the medals when the player first opens them. The level is guided only if the
/// settings ask for it (<see cref="CloudStringKey.NewGuideUseNewGuide"/>); otherwise it is a normal level.
/// </summary>
public sealed partial class NewbieGuideController : Singleton<NewbieGuideController>
{
    private const string Settings = CloudStringKey.NewGuideSession;
    private const LevelInAppName guideLevel = LevelInAppName.PlayerGudie;

    /// <summary>Raised with the current step when the screen that listens should continue the guide.</summary>
    public static Signal<GuideEnum> OnRefreshGuideStatus = new();

    // The level times in seconds that are reported once each, and the numbers that identify them in the reports.
    private readonly Queue<(float Time, int Scene)> timePoints = new([(0.2f, 7), (2.267144f, 9), (4.36843f, 11), (7.148849f, 14), (44, 15)]);

    private Signal statusChanged = new();
    private bool useGuide = true;
    private bool running;
    private bool hasLed;
    private bool freePlayFlag;
    private bool freeReviveFlag;
    private bool cantClickShown;
    private bool shieldActive;
    private int pausePointIndex;
    private float lineTime = 2;
    private float autoLineTime = 3;
    private float continueTime = 1;

    public static bool IsInGuideLevel => Instance.IsGuideLevel(LevelInAppName.LENGTH);

    public GuideEnum currentStep { get; private set; }

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel;

    public void ReadRemoteConfig()
    {
        useGuide = QVXSDKBindings.getRemoteBoolValue(Settings, CloudStringKey.NewGuideUseNewGuide, false);
        lineTime = QVXSDKBindings.getRemoteFloatValue(Settings, CloudStringKey.NewGuideLineTime, 2);
        autoLineTime = QVXSDKBindings.getRemoteFloatValue(Settings, CloudStringKey.NewGuideAutoLine, 3);
        continueTime = QVXSDKBindings.getRemoteFloatValue(Settings, CloudStringKey.clickContineGuide, 1);
    }

    public bool IsEnabled() => useGuide;

    public void SetRunning(bool value) => running = value;

    public bool IsRunning() => running && useGuide;

    /// <summary>
    /// Whether the level is the guided one. <see cref="LevelInAppName.LENGTH"/> stands for the current level, which counts only if the guide is
    /// running or has run.
    /// </summary>
    public bool IsGuideLevel(LevelInAppName level) =>
        level == LevelInAppName.LENGTH ? (IsRunning() || hasLed) && Level.OrNull()?.LevelInAppName == guideLevel : level == guideLevel;

    /// <summary>
    /// Shows the given step, or the next one for <c>Guide_None</c>. Without a target, the step becomes the current one, but shows nothing. Does
    /// nothing unless the guide is running.
    /// </summary>
    public void ShowStepOn(SceneObject? target, GuideEnum step)
    {
        if (!IsRunning()) return;
        hasLed = true;
        ForceStep(target, step == Guide_None ? Advance() : step);
    }

    /// <summary>Sets the current step, even if the guide is not running. Does nothing if the settings disable the guide.</summary>
    public void SetStep(SceneObject? target, GuideEnum step)
    {
        if (!useGuide) return;
        if (step == Guide_All_Finish)
        {
            currentStep = step;
            ClearGuideObjects();
            SetFreeReviveFlag(false);
            SetFreePlayFlag(false);
        }
        else
        {
            ForceStep(step != Guide_NextLevel || IsInGuideLevel ? target : null, step);
        }
    }

    public void ForceStep(SceneObject? target, GuideEnum step)
    {
        currentStep = step;
        if (target != null) ShowCurrentStep(target);
        else ClearGuideObjects();
        if (step == Guide_Finish) FinishGuide();
    }

    /// <summary>Pauses a guided run when the line reaches a point that waits for a tap.</summary>
    public void PauseAtGuidePoint(int index, bool isFinish)
    {
        if (!IsRunning()) return;
        pausePointIndex = index;
        ReportPoint(1);
        LevelsController.INSTANCE.PauseGame(true);
        ShowStepOn(null, isFinish ? Guide_NotifyGuideFinish : Guide_Pause);
    }

    public void CheckTimePoint(float levelTime)
    {
        if (!IsRunning() || !timePoints.TryPeek(out var next) || levelTime < next.Time) return;
        EventsSender.NewGuideReport(timePoints.Dequeue().Scene, 1);
    }

    /// <summary>
    /// The effect of a tap in a run: 0 turns the line, 1 continues the guide and turns the line, 2 only continues the guide, 3 does nothing.
    /// </summary>
    public int GetPauseKind() => currentStep is Guide_Pause or Guide_NotifyGuideFinish ? 1 : !shieldActive ? 0 : cantClickShown ? 3 : 2;

    public int GetLastGuidePointCount() => pausePointIndex;

    public bool IsCurrentStepNextLevel() => currentStep == Guide_NextLevel;

    /// <summary>Whether the current level is the guided one and its runs cost nothing.</summary>
    public bool IsFreePlayActive() => IsInGuideLevel && freePlayFlag;

    /// <summary>Whether the current level is the guided one and continuing its runs costs nothing.</summary>
    public bool IsFreeReviveActive() => IsInGuideLevel && freeReviveFlag;

    /// <summary>Reports a moment of a screen that the guide leads through; does nothing outside the guided level.</summary>
    public static void Report(ReportedMoment moment)
    {
        if (IsInGuideLevel) EventsSender.Report(moment);
    }

    public void SetFreePlayFlag(bool value)
    {
        freePlayFlag = value;
        statusChanged.Raise();
    }

    public void SetFreeReviveFlag(bool value)
    {
        freeReviveFlag = value;
        statusChanged.Raise();
    }

    public void AddStatusChanged(Action listener) => statusChanged += listener;

    public void RemoveStatusChanged(Action listener) => statusChanged -= listener;

    public void RaiseGuideStatus() => OnRefreshGuideStatus.Raise(currentStep);

    private GuideEnum Advance()
    {
        switch (currentStep)
        {
            case < Guide_StartBtn or Guide_PlayDes or Guide_Hand_Start or Guide_NotifyGuideFinish:
                return currentStep + 1;
            case Guide_StartBtn:
                EventsSender.Report(ReportedMoment.GuideStartPressed);
                return Guide_PlayDes;
            case Guide_Shield_Click when !cantClickShown && Level.OrNull()?.getPauseStatus() == false:
                cantClickShown = true;
                return Guide_CantClick;
            case Guide_Pause:
                if (Level == null) return Guide_Shield_Click;
                Level.ResumeLevel(0);
                ReportPoint(6);
                return Guide_Shield_Click;
            case Guide_CantClick:
                return Guide_Shield_Click;
            default:
                return currentStep;
        }
    }

    private void FinishGuide()
    {
        running = shieldActive = false;
        cantClickShown = true;
        NewGameController.Instance.SetFirstEnterReport(true);
        Level.OrNull()?.ResumeLevel(0);
    }

    private void ReportPoint(int action)
    {
        if (pausePointIndex is >= 1 and <= 4) EventsSender.NewGuideReport(pausePointIndex switch { 1 => 8, 2 => 10, 3 => 12, _ => 13 }, action);
    }
}
