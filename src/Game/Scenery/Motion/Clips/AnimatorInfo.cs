namespace Segno.Game;

/// <summary>An animator and the state to play on it.</summary>
[Authored]
public sealed class AnimatorInfo
{
    private const float Turnover = 0.12f;

    public Animator? animator;
    public string needPlayName = "";

    /// <summary>Shows the first frame of the state, and goes on from it or stays there. What is on its way to another state turns over softly.</summary>
    public void Show(bool plays)
    {
        if (animator == null) return;
        // Switched off it would show nothing.
        animator.IsEnabled = true;
        animator.CrossFade(needPlayName, plays && animator.CurrentState != needPlayName ? Turnover : 0);
        animator.IsEnabled = plays;
    }
}
