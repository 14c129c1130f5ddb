namespace Segno.Game;

/// <summary>
/// Ends the trial of an event's song at this point of the level, during one stage of the event. A player who then unlocks the level can continue from this
/// point.
/// </summary>
public sealed class TrialLevelController : SavePosition
{
    /// <summary>The wall across the course where the trial ends.</summary>
    [Authored] public SceneObject? wallObject;

    /// <summary>The number of the event's stage in which the trial ends at this point.</summary>
    [Authored] public int count = 1;

    /// <summary>
    /// Whether runs of the level can end at the trial point for `stage`. Always false for a permanently unlocked level and for the free song of the
    /// day.
    /// </summary>
    internal static bool IsTried(LevelBase? level, int stage) =>
        level != null && level.HaveTrial && stage == ActivityController.Instance.GetDespcitoStage()
        && level.LevelInAppName == ActivityController.Instance.needUnLockNeme && level.LevelInAppName != LevelsButtonsController.FreeSongLevel
        && !LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName);

    public override bool IsTrial => true;

    public override void HideTrailWall()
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

    // Enables this point if the level has trials and is not unlocked permanently. Disables this point for a run that starts from it.
    private void OnLevelReset()
    {
        isEnabled = currentLevel != null && currentLevel.IsTrialModeAvailable
            && !(currentLevel.StartingFromCheckpoint && currentLevel.SavePoints.OrNull()?.trialPoint == this);
        if (wallObject != null) wallObject.IsActive = isEnabled;
    }
}
