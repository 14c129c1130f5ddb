namespace Segno.Game;

/// <summary>An animator and the state to play on it.</summary>
[Authored]
public sealed class AnimatorInfo
{
    public Animator? animator;
    public string needPlayName = "";

    /// <summary>Shows the first frame of the state. With `plays` the animator continues from there.</summary>
    public void Show(bool plays)
    {
        if (animator == null) return;
        // Enable the animator, because a disabled animator does not apply its pose.
        animator.IsEnabled = true;
        animator.Play(needPlayName);
        animator.IsEnabled = plays;
    }
}
