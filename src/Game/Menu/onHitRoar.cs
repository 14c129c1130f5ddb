namespace Segno.Game;

/// <summary>Plays the animation "roar" when the line enters the trigger.</summary>
public sealed class onHitRoar : Trigger
{
    [Authored] public Animator animator = null!;

    protected override void Entered(Hero hero) => animator.SetTrigger("roar");
}
