namespace Segno.Game;

/// <summary>Sets the trigger "roar" of an animator when the line enters this volume.</summary>
public sealed class onHitRoar : Trigger
{
    [Authored] public Animator animator = null!;

    protected override void Entered(Hero hero) => animator.SetTrigger("roar");
}
