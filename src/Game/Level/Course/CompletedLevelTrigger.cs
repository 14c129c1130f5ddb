namespace Segno.Game;

/// <summary>Ends the run when the line enters the trigger: stops the song, and later opens the result.</summary>
public sealed class CompletedLevelTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.CompleteLevel();
}
