namespace Segno.Game;

/// <summary>Restarts its clip at each start of a run.</summary>
[ForLevels]
public sealed class objWithClipAnimator : Component
{
    private bool reset;

    protected override void Update()
    {
        var isRunning = GameCharacter.Instance is { HeroObject.Started: true };
        if (isRunning && reset) SceneObject.Find<Animator>().OrNull()?.Rebind();
        reset = !isRunning;
    }
}
