namespace Segno.Game;

/// <summary>The finish: the run counts as complete.</summary>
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
            LevelsController.INSTANCE.CurrentLevel.OrNone()?.Reached100();
        }
        catch (Exception error)
        {
            // Whatever fails here, the level must still learn of its end.
            Log.Error("[WinLevelTrigger] error:" + error.Message);
        }
    }
}
