namespace Segno.Game;

internal static class AnimatorExtensions
{
    /// <summary>Shows the default pose, also on a disabled animator. With `plays` the animator continues from there.</summary>
    public static void ShowDefault(this Animator animator, bool plays)
    {
        // Enable the animator, because a disabled animator does not apply its pose.
        animator.IsEnabled = true;
        animator.Rebind();
        animator.IsEnabled = plays;
    }
}
