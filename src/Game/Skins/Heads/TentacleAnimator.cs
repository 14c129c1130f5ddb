namespace Segno.Game;

/// <summary>Passes the state of a tentacle on to the animator on the same object.</summary>
[ForLevels]
public sealed class TentacleAnimator : Component
{
    private Animator? tentacleAnimator;

    [SceneCallable]
    public void PlayAnimation(int value)
    {
        if (tentacleAnimator != null) tentacleAnimator.SetInt("tentacle", value);
    }

    /// <summary>Does nothing. Level files can still name this method.</summary>
    [SceneCallable] public void ResetAnimation() { }

    protected override void Awake() => tentacleAnimator = SceneObject.Get<Animator>();
}
