namespace Segno.Game;

/// <summary>Completes the level when the line reaches it.</summary>
public sealed class CompletedLevelTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.CompleteLevel();
}
