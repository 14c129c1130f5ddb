/*
 * Fades the canvas group on its own object with a single tween, started by a call to Play or when
 * the component is enabled with StartOnEnable. Play kills the earlier tween before it creates the
 * next, and disabling the component kills it too.
 */
namespace Segno.Game;

/// <summary>Fades a group of the interface.</summary>
[ForLevels]
public sealed class CanvasGroupAnimator : Component
{
    private CanvasGroup? canvasGroup;
    private Tween? tween;

    [Authored] public bool StartOnEnable;
    [Authored] public float Duration;
    [Authored] public float Delay;
    [Authored] public float AlphaStartValue;
    [Authored] public float AlphaEndValue;
    [Authored] public Ease Ease;
    [Authored] public int Loops;
    [Authored] public LoopKind LoopType;
    [Authored] public Signal OnStarted { get; set; } = new();
    [Authored] public Signal OnCompleted { get; set; } = new();

    [SceneCallable]
    public void Play()
    {
        Stop();
        if (canvasGroup == null) canvasGroup = SceneObject.Get<CanvasGroup>();
        if (canvasGroup == null) return;
        // Set directly rather than by the tween, so the group already has its start value during
        // Delay.
        canvasGroup.Alpha = AlphaStartValue;
        tween = Tween.Alpha(this, canvasGroup, AlphaEndValue, Duration)
            .SetDelay(Delay).SetEase(Ease).SetLoops(Loops, LoopType).OnStart(OnStarted.Raise).OnComplete(OnCompleted.Raise);
    }

    [SceneCallable] public void Stop() => tween?.Kill();

    protected override void OnEnable()
    {
        if (StartOnEnable) Play();
    }

    protected override void OnDisable() => Stop();
}
