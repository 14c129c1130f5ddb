namespace Segno.Game;

/// <summary>Ends a won run.</summary>
public sealed class CompletedLevelTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNone()?.CompleteLevel();
}
