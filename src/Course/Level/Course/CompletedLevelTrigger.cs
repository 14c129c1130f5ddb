namespace Segno.Game;

/// <summary>Stops the song when the line enters the trigger, and ends the run later.</summary>
public sealed class CompletedLevelTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.CompleteLevel();
}
