namespace Segno.Game;

internal static class AnimatorExtensions
{
    /// <summary>Shows the default pose of the animator. If `plays` is true, the animator then continues to play.</summary>
    public static void ShowDefault(this Animator animator, bool plays)
    {
        // Enable the animator, because a disabled animator does not apply its pose.
        animator.IsEnabled = true;
        animator.Rebind();
        animator.IsEnabled = plays;
    }
}
