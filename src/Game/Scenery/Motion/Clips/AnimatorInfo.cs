namespace Segno.Game;

/// <summary>An animator and the state to play on it.</summary>
[Authored]
public sealed class AnimatorInfo
{
    public Animator? animator;
    public string needPlayName = "";

    /// <summary>Shows the first frame of the state, and plays on from there or stops.</summary>
    public void Show(bool plays)
    {
        if (animator == null) return;
        // A disabled animator shows no pose.
        animator.IsEnabled = true;
        animator.Play(needPlayName);
        animator.IsEnabled = plays;
    }
}
