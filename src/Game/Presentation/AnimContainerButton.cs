namespace Segno.Game;

/// <summary>Starts a container at a press, unless it already plays.</summary>
[ForLevels]
public sealed class AnimContainerButton : Component
{
    /// <summary>Without one it is that of its own object.</summary>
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
