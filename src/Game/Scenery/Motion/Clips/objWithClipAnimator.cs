namespace Segno.Game;

/// <summary>Begins its clip anew with every run.</summary>
[ForLevels]
public sealed class objWithClipAnimator : Component
{
    private bool reset;

    protected override void Update()
    {
        var isRunning = GameCharacter.Instance is { HeroObject.Started: true };
        if (isRunning && reset) SceneObject.Find<Animator>().OrNone()?.Rebind();
        reset = !isRunning;
    }
}
