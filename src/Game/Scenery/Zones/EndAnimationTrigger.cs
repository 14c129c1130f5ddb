namespace Segno.Game;

/// <summary>From here on taps do nothing.</summary>
public sealed class EndAnimationTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNone()?.LiveHaracter().OrNone()?.DisableInput();
}
