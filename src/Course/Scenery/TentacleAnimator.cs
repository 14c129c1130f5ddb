namespace Segno.Game;

/// <summary>Passes the state of a tentacle on to the animator on the same object.</summary>
[ForLevels]
[IgnoredMembers("ResetAnimation")]
public sealed class TentacleAnimator : Component
{
    private Animator? tentacleAnimator;

    [SceneCallable]
    public void PlayAnimation(int value)
    {
        if (tentacleAnimator != null) tentacleAnimator.SetInt("tentacle", value);
    }

    protected override void Awake() => tentacleAnimator = SceneObject.Get<Animator>();
}
