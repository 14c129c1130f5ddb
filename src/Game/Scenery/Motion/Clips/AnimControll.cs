namespace Segno.Game;

/// <summary>Switches the animator of its object on when it is told to, and off at each reset.</summary>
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
