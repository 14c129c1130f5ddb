namespace Segno.Game;

/// <summary>Starts a container when the button is pressed, unless the container is already playing.</summary>
[ForLevels]
public sealed class AnimContainerButton : Component
{
    /// <summary>The container to start; if null, the one on this object.</summary>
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
