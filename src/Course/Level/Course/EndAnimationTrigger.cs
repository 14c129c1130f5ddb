namespace Segno.Game;

/// <summary>Disables taps when the line enters this volume.</summary>
public sealed class EndAnimationTrigger : Trigger
{
    protected override void Entered(Hero hero) => LevelsController.INSTANCE.CurrentLevel.OrNull()?.LiveHaracter().OrNull()?.DisableInput();
}
