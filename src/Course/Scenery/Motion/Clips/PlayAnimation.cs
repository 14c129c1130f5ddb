namespace Segno.Game;

/// <summary>Sets the parameter "PlayIt" of the animator on its object on request, and clears it at each reset of the level.</summary>
[ForLevels]
public sealed class PlayAnimation : Component
{
    private Animator? animator;

    [SceneCallable] public void PlayMe() => Switch(true);

    public void CancelAnim(LevelBase level) => Switch(false);

    protected override void OnEnable() => Listen(LevelBase.LevelResetedEvent, CancelAnim);

    protected override void Start() => animator = SceneObject.Get<Animator>();

    private void Switch(bool plays)
    {
        if (animator != null) animator.SetBool("PlayIt", plays);
    }
}
