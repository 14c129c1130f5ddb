namespace Segno.Game;

/// <summary>The finish line: marks the run as 100 percent complete.</summary>
public sealed class WinLevelTrigger : Trigger
{
    [Authored] public bool GoStraightAtTheEnd = true;
    [Authored] public bool DisableInput;

    protected override void Entered(Hero hero)
    {
        try
        {
            if (GoStraightAtTheEnd) GameCharacter.Instance?.GoStraight();
            if (DisableInput) GameCharacter.Instance?.DisableInput();
            LevelsController.INSTANCE.CurrentLevel.OrNull()?.Reached100();
        }
        catch (Exception error)
        {
            // Only log the error: the listeners of this trigger must still be called, or the level would never end.
            Log.Error("[WinLevelTrigger] error:" + error.Message);
        }
    }
}
