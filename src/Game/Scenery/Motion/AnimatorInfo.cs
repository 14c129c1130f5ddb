namespace Segno.Game;

/// <summary>An animator and the state to play on it.</summary>
[Authored]
public sealed class AnimatorInfo
{
    public Animator? animator;
    public string needPlayName = "";

    /// <summary>Shows the first frame of the state, and goes on from it or stays there.</summary>
    public void Show(bool plays)
    {
        if (animator == null) return;
        // Switched off it would show nothing.
        animator.IsEnabled = true;
        animator.Play(needPlayName);
        animator.IsEnabled = plays;
    }
}
