namespace Segno.Game;

/// <summary>Leads a new player through a level of its own; that level is switched off.</summary>
public sealed class NewbieGuideController : Singleton<NewbieGuideController>
{
    public static bool IsInGuideLevel => Instance.IsGuideLevel(LevelInAppName.LENGTH);

    public GuideEnum currentStep => GuideEnum.Guide_None;

    public bool IsEnabled() => false;
    public bool IsRunning() => false;
    /// <summary><see cref="LevelInAppName.LENGTH"/> stands for the level that is shown.</summary>
    public bool IsGuideLevel(LevelInAppName level) => false;
    public bool IsCurrentStepNextLevel() => false;
    public bool IsFreePlayActive() => false;
    public bool IsFreeReviveActive() => false;
    public void SetFreePlayFlag(bool value) { }
    public void SetFreeReviveFlag(bool value) { }
    public int GetPauseKind() => 0;
    public int GetLastGuidePointCount() => 0;

    public void Initialize() { }
    public void ReadRemoteConfig() { }
    public void SetRunning(bool value) { }
    public void CheckTimePoint(float levelTime) { }
    public void PauseAtGuidePoint(int index, bool isFinish) { }
    public void ShowStepOn(SceneObject? target, GuideEnum step) { }
    public void SetStep(SceneObject? target, GuideEnum step) { }
    public void RaiseGuideStatus() { }
    public void AddStatusChanged(Action listener) { }
    public void RemoveStatusChanged(Action listener) { }
}

/// <summary>A place where a practice course stops the run and waits for the tap.</summary>
public sealed class TutorialTrigger : Trigger
{
    public static bool UseTutorial => false;
}

/// <summary>Daily tasks and score goals, some of which unlock levels; no level waits for one.</summary>
public sealed class TaskController : Singleton<TaskController>
{
    public void Init() { }

    public void AddScore(int points) { }

    public void LevelIsCanPlayMode(LevelInAppName level, out int mode, out int score) => (mode, score) = (1, 0);
}
