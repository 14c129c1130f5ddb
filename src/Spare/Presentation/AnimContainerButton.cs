namespace Segno.Game;

/// <summary>Starts an <see cref="AnimContainer"/> when <see cref="Clicked"/> is called, unless the container is already playing.</summary>
[ForLevels]
public sealed class AnimContainerButton : Component
{
    /// <summary>The container to start; if null, the container on this object.</summary>
    [Authored] public AnimContainer? anim;

    [SceneCallable]
    public void Clicked()
    {
        if (anim != null && !anim.isAnim) anim.StartAnim();
    }

    protected override void Awake()
    {
        if (anim == null) anim = SceneObject.Get<AnimContainer>();
        if (anim == null) this.Remove();
    }
}
