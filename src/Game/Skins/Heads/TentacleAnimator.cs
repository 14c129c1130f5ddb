namespace Segno.Game;

/// <summary>Tells the animator on its object what a tentacle does.</summary>
[ForLevels]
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
