namespace Segno.Game;

// A raised shield when the line dies.
public sealed partial class InstantRevivalController
{
    private LevelBase? savedLevel;
    private DelayedCall? end;

    /// <summary>Lets the run go on at once; false for a line that dies while the shield still works.</summary>
    internal bool TrySave(LevelBase level)
    {
        if (savedLevel != null || level.SavePoints.OrNone() is not { } marks)
        {
            Spend();
            return false;
        }

        savedLevel = level;
        marks.StartOver(GoOn);
        return true;
    }

    // The player has time to find into the song again.
    private void GoOn()
    {
        if (savedLevel.OrNone() is not { } level) return;
        level.PlayAlone(true);
        level.StartLevel();
        GameStateInfoController.Instance.Raise(GameStateInfo.OnGamePlayStart);
        CharactersBar.Instance?.ChangeStateUI(false);
        ImmortalityBar.Instance?.ShowFillAnim();
        InstantRevivalGameplayBackButton.Instance?.ShowButton();
        end = After(InstantRevivalAutoPlayDuration, Spend);
    }

    private void Spend()
    {
        IsUsedInstantRevive = false;
        end?.Cancel();
        if (savedLevel == null) return;
        savedLevel.PlayAlone(false);
        savedLevel = null;
        InstantRevivalGameplayBackButton.Instance?.HideButton();
    }
}
