namespace Segno.Game;

/// <summary>From here on taps do nothing, or turn the line again.</summary>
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
