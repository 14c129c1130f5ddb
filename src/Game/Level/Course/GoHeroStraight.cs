namespace Segno.Game;

/// <summary>From here on the line runs straight ahead, whatever the player does.</summary>
public sealed class GoHeroStraight : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNone()?.LiveHaracter().OrNone()?.GoStraightNow();
}
