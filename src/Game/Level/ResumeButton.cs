namespace Segno.Game;

/// <summary>Lets a paused run go on after a countdown.</summary>
public sealed class ResumeButton : Component
{
    [Authored] public PausePanel pausePanel = null!;

    /// <summary>Seconds of the countdown.</summary>
    [Authored] public float TimeForResume = 3;

    public void Clicked()
    {
        if (NewbieGuideController.Instance.currentStep == GuideEnum.Guide_Pause) return;
        pausePanel.LaunchTimer(TimeForResume);
        Run(ResumeAfterCountdown());
    }

    protected override void Awake() => Listen(App.Paused, EndCountdown);

    private IEnumerator ResumeAfterCountdown()
    {
        yield return Wait.RealSeconds(TimeForResume);
        LevelsController.INSTANCE.CurrentLevel.OrNone()?.ResumeLevel(TimeForResume);
    }

    // A run must not go on while nobody looks.
    private void EndCountdown(bool isPaused)
    {
        if (isPaused) Routine.StopAll(this);
    }
}
