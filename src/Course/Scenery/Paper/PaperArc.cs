namespace Segno.Game;

/// <summary>A paper arch. After it has opened, it must be closed before it can open again.</summary>
[ForLevels]
public sealed class PaperArc : Component
{
    private bool isPlayed;

    /// <summary>Name of the animator's state for the opening. `IdleMotion` is the state while closed, `OpenedMotion` the state while open.</summary>
    [Authored] public string OpenMotion = "Open";
    [Authored] public string IdleMotion = "idle";
    [Authored] public string OpenedMotion = "Opened";

    /// <summary>Name of the animator's parameter that selects the state: 0 for `IdleMotion`, 1 for `OpenMotion`, and 2 for `OpenedMotion`.</summary>
    [Authored] public string PlayState = "playState";
    [Authored] public Animator animator = null!;

    [SceneCallable] public void Play() => Change(true, OpenMotion, 1);

    [SceneCallable] public void SetToEndAnimationState() => Change(true, OpenedMotion, 2);

    [SceneCallable] public void Stop() => Change(false, IdleMotion, 0);

    private void Change(bool plays, string motion, int figure)
    {
        if (isPlayed == plays) return;
        isPlayed = plays;
        animator.CrossFade(motion, 0);
        animator.SetInt(PlayState, figure);
    }
}
