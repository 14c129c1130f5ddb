namespace Segno.Game;

/// <summary>Makes the line run straight ahead, and disables taps.</summary>
public sealed class GoHeroStraight : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.LiveHaracter().OrNull()?.GoStraightNow();
}
