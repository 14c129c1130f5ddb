namespace Segno.Game;

/// <summary>Blends the animator on its object into a state, chosen by number.</summary>
[ForLevels]
public sealed class AnimatorAnimationsController : Component
{
    private Animator? animator;

    [Authored] public AnimationParams[] animations = [];

    [SceneCallable]
    public void CrossFade(int animationIndex)
    {
        if (animator != null && (uint)animationIndex < animations.Length)
            animator.CrossFade(animations[animationIndex].AnimationName, animations[animationIndex].CrossFadeDuration);
    }

    protected override void Awake() => animator = SceneObject.Get<Animator>();

    /// <summary>A state, and the duration of the blend into it in seconds.</summary>
    public record struct AnimationParams(string AnimationName, float CrossFadeDuration);
}
