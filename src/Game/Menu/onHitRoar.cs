namespace Segno.Game;

/// <summary>An object that roars when the line comes near.</summary>
public sealed class onHitRoar : Trigger
{
    [Authored] public Animator animator = null!;

    protected override void Entered(Hero hero) => animator.SetTrigger("roar");
}
