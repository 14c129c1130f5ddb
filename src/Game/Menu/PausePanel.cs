namespace Segno.Game;

/// <summary>The pause screen. It counts down before the run continues.</summary>
public sealed partial class PausePanel : Component
{
    private const float FadeDuration = 0.5f;

    private Component[] panelButtons = [];
    private bool timerRunning;
    private float timerElapsed;
    private float timerDuration;
    private int shownSeconds;

    [Authored] public CanvasGroup PopUp = null!;
    [Authored] public CanvasGroup? Timer;
    [Authored] public Image? Clock;
    [Authored] public Text? Seconds;
    [Authored] public Button? BackButton;

    /// <summary>Starts the countdown. `seconds` is real time, which continues during the pause.</summary>
    public void LaunchTimer(float seconds)
    {
        timerDuration = seconds;
        timerElapsed = 0;
        InterfaceInput.Selected = null;
        PlaceTimer();
        SetCounting(true);
    }

    protected override void Start()
    {
        panelButtons = [.. SceneObject.FindAll<Button>(includeInactive: true), .. SceneObject.FindAll<BackButton>(includeInactive: true)];
        if (BackButton != null && NewbieGuideController.IsInGuideLevel) BackButton.SceneObject.IsActive = false;
        Listen(App.Paused, OnPaused);
    }

    protected override void Update()
    {
        if (!timerRunning) return;
        var step = Engine.Clock.RealFrameTime;
        timerElapsed += step;
        if (Clock != null) Clock.FillAmount = Math.Max(0, 1 - Maths.SafeRatio(timerElapsed, timerDuration));
        ShowSeconds((int)MathF.Ceiling(timerDuration - timerElapsed));
        PopUp.Alpha = Math.Max(0, PopUp.Alpha - step / FadeDuration);
        if (Timer != null) Timer.Alpha = Math.Min(1, Timer.Alpha + step / FadeDuration);
    }

    // Hides the countdown when the player leaves the window. `ResumeButton` then does not continue the run.
    private void OnPaused(bool isPaused)
    {
        if (!isPaused || !timerRunning) return;
        SetCounting(false);
        PopUp.Alpha = 1;
        if (Timer != null) Timer.Alpha = 0;
    }

    private void ShowSeconds(int seconds)
    {
        if (Seconds == null || shownSeconds == seconds || seconds <= 0) return;
        shownSeconds = seconds;
        Seconds.Content = seconds.ToString();
        UiSounds.Play(UiSound.Countdown);
    }

    private void SetCounting(bool isCounting)
    {
        timerRunning = isCounting;
        // The course is sharp during the countdown, because players look for their line.
        if (CameraBlurController.Instance is { } blur) blur.SetBlur(!isCounting, isCounting ? blur.hideDuration : blur.showDuration);
        foreach (var button in panelButtons) button.IsEnabled = !isCounting;
    }
}
