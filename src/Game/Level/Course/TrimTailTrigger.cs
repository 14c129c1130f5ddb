namespace Segno.Game;

/// <summary>Cuts the tail: what is laid from here on is a new piece.</summary>
public sealed class TrimTailTrigger : Trigger
{
    protected override void Entered(Hero hero) => hero.SceneObject.FindAbove<GameCharacter>()?.TrimTail();
}
