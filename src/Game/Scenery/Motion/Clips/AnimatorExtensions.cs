namespace Segno.Game;

internal static class AnimatorExtensions
{
    /// <summary>Shows the default pose, also on a disabled animator, and plays on from there or stops.</summary>
    public static void ShowDefault(this Animator animator, bool plays)
    {
        // A disabled animator writes no pose.
        animator.IsEnabled = true;
        animator.Rebind();
        animator.IsEnabled = plays;
    }
}
