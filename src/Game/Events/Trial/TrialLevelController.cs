namespace Segno.Game;

/// <summary>
/// Where a run through the level of the song event ends for whoever does not own it, one mark for each stage of the event. Once the level was
/// bought or lent, the run goes on from here.
/// </summary>
public sealed class TrialLevelController : SavePosition
{
    /// <summary>Shown while the level can only be tried.</summary>
    [Authored] public SceneObject? wallObject;

    /// <summary>The stage of the event at which a trial ends here.</summary>
    [Authored] public int count = 1;

    /// <summary>A level is tried as far as this stage of its event, unless it is the free song of the day.</summary>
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

    // A run that goes on from here is not to end here again.
    private void OnLevelReset()
    {
        isEnabled = currentLevel != null && currentLevel.IsTrialModeAvailable
            && !(currentLevel.StartingFromCheckpoint && currentLevel.SavePoints.OrNone()?.trialPoint == this);
        if (wallObject != null) wallObject.IsActive = isEnabled;
    }
}
