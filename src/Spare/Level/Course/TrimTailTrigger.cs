namespace Segno.Game;

/// <summary>Ends the current tail piece, so that the tail continues with a new one.</summary>
public sealed class TrimTailTrigger : Trigger
{
    protected override void Entered(Hero hero) => hero.SceneObject.FindAbove<GameCharacter>()?.TrimTail();
}
