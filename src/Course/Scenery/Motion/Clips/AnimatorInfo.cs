namespace Segno.Game;

/// <summary>An animator and the state to play on it.</summary>
[Authored]
public sealed class AnimatorInfo
{
    public Animator? animator;
    public string needPlayName = "";

    /// <summary>Shows the first frame of the state. If `plays` is true, the animator then continues to play.</summary>
    public void Show(bool plays)
    {
        if (animator == null) return;
        // Enable the animator, because a disabled animator does not apply its pose.
        animator.IsEnabled = true;
        animator.Play(needPlayName);
        animator.IsEnabled = plays;
    }
}
