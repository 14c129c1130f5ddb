namespace Segno.Game;

/// <summary>Disables or enables taps when the line enters this trigger.</summary>
public sealed class DisableInputTrigger : Trigger
{
    [Authored] public bool Disable = true;

    protected override void Entered(Hero hero)
    {
        if (GameCharacter.Instance is not { } line) return;
        if (Disable) line.DisableInput();
        else line.EnableInput();
    }
}
