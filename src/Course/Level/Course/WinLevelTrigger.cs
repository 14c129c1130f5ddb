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
            // Only log the error, so that the listeners of this trigger are still called.
            Log.Error("[WinLevelTrigger] error:" + error.Message);
        }
    }
}
