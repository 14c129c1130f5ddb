/*
 * Filters the colliders that enter by their `Hero` component, then starts the position animators
 * and after them the rotation animators, in list order.
 */
namespace Segno.Game;

/// <summary>Starts the animations of a dragon each time the line's head enters this volume.</summary>
[ForLevels]
public sealed class DragonAnim : Component, IVolumeListener
{
    [Authored] public List<LocalPosAnimator> animPosToTriger = [];
    [Authored] public List<LocalRotAnimator> animRotToTriger = [];

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null) return;
        // Neither list may contain null: the exception would leave the animators after it
        // unstarted.
        foreach (var animator in animPosToTriger)
        {
            animator.StartAnimation();
            Log.Info("Anim Pos Started in " + other.SceneObject.Name);
        }

        foreach (var animator in animRotToTriger)
        {
            animator.StartAnimation();
            Log.Info("Anim Rot Started in " + other.SceneObject.Name);
        }
    }
}
