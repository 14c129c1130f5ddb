namespace Segno.Game;

/// <summary>A dragon that moves when the head of the line enters its volume, each time anew.</summary>
public sealed class DragonAnim : Component, IVolumeListener
{
    [Authored] public List<LocalPosAnimator> animPosToTriger = [];
    [Authored] public List<LocalRotAnimator> animRotToTriger = [];

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null) return;
        foreach (var animator in animPosToTriger) Start(animator, "Pos", other);
        foreach (var animator in animRotToTriger) Start(animator, "Rot", other);
    }

    private static void Start(AnimatorBase animator, string kind, Collider other)
    {
        animator.StartAnimation();
        Log.Info($"Anim {kind} Started in {other.SceneObject.Name}");
    }
}
