namespace Segno.Game;

/// <summary>Enables the animator on its object on request, and disables it at each reset.</summary>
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
