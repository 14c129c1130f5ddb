namespace Segno.Game;

/// <summary>The button that continues a paused run after a countdown.</summary>
public sealed class ResumeButton : Component
{
    [Authored] public PausePanel pausePanel = null!;

    /// <summary>The duration of the countdown in seconds.</summary>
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
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.ResumeLevel(TimeForResume);
    }

    // Cancels the countdown when the game goes to the background, or the run would continue unseen.
    private void EndCountdown(bool isPaused)
    {
        if (isPaused) Routine.StopAll(this);
    }
}
