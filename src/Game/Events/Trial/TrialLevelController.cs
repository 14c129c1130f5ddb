namespace Segno.Game;

/// <summary>
/// The point at which a trial of the event's song ends. Each stage of the event has its own point on the course. After buying or unlocking the level,
/// the player continues from here.
/// </summary>
public sealed class TrialLevelController : SavePosition
{
    /// <summary>The wall across the course, visible while this point is enabled.</summary>
    [Authored] public SceneObject? wallObject;

    /// <summary>The stage of the event for which the trial ends at this point.</summary>
    [Authored] public int count = 1;

    /// <summary>Whether the level is open only for a trial, and its event is at `stage`. The free song of the day is no trial.</summary>
    internal static bool IsTried(LevelBase? level, int stage) =>
        level != null && level.HaveTrial && stage == ActivityController.Instance.GetDespcitoStage()
        && level.LevelInAppName == ActivityController.Instance.needUnLockNeme && level.LevelInAppName != LevelsButtonsController.FreeSongLevel
        && !LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName);

    public void HideTrailWall()
    {
        if (wallObject != null) wallObject.IsActive = false;
    }

    public override void InitSavePostion(LevelBase level)
    {
        base.InitSavePostion(level);
        Listen(LevelBase.LevelResetedEvent, _ => OnLevelReset());
        OnLevelReset();
    }

    public override void VolumeEntered(Collider other)
    {
        if (!isEnabled || other.SceneObject.Get<Hero>() is null || !IsTried(LevelsController.INSTANCE.CurrentLevel, count)) return;
        GameCharacter.Instance?.HeroObject.Kill(null);
        GameController.Instance.ChangeState(GameState.TRIAL_INFO_POP_UP_ONLEVEL);
        base.VolumeEntered(other);
    }

    // Enables the end of the trial if the level is open only for a trial, unless the run continues from this point.
    private void OnLevelReset()
    {
        isEnabled = currentLevel != null && currentLevel.IsTrialModeAvailable
            && !(currentLevel.StartingFromCheckpoint && currentLevel.SavePoints.OrNull()?.trialPoint == this);
        if (wallObject != null) wallObject.IsActive = isEnabled;
    }
}
