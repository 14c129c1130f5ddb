namespace Segno.Game;

/// <summary>Restarts the first animator on or below its object each time the line starts to move, also after a pause.</summary>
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
