namespace Segno.Game;

/// <summary>Sets the parameter "isPlayed" of the animator on its object on request, and clears it at each reset of the level.</summary>
[ForLevels]
public sealed class AnimControll : Component
{
    private Animator? ownAnimator;

    [SceneCallable] public void PlayAnim() => Switch(true);

    protected override void Awake() => ownAnimator = SceneObject.Get<Animator>();

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, _ => Switch(false));

    private void Switch(bool isPlayed)
    {
        if (ownAnimator != null) ownAnimator.SetBool("isPlayed", isPlayed);
    }
}
