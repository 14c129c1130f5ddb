namespace Segno.Game;

// What is kept of a level and of its runs.
public partial class LevelBase
{
    public static int RoundsPlayed { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int PlayerAttempts => throw new NotImplementedException();
    public bool IsCompleted => throw new NotImplementedException();
    public bool IsPerfectReachedBefore => throw new NotImplementedException();
    public bool IsPerfectOnCurrentRun => throw new NotImplementedException();
    public int Percent => throw new NotImplementedException();
    public int PlayDuration => throw new NotImplementedException();
    public bool IsRunCompleted => throw new NotImplementedException();
    public int DiamontsCollected => throw new NotImplementedException();
    public int CurrentDiamontsCollected => throw new NotImplementedException();
    public int SpecialGemsCollected { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int StarsCollected => throw new NotImplementedException();
    public int CurrentRunStarsCollected => throw new NotImplementedException();
    public int CurrentStarID => throw new NotImplementedException();
    public int RunStarsIncreased => throw new NotImplementedException();
    public SavePointsController? SavePoints { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public int CurrentRunCheckpointsReached => throw new NotImplementedException();
    public bool StartingFromCheckpoint => throw new NotImplementedException();
    public int StartedFromCheckpointsCounter => throw new NotImplementedException();

    public LevelInAppName LevelInAppName => throw new NotImplementedException();
    public bool CanShowHiddenLevel => throw new NotImplementedException();
    public bool IsPremium => throw new NotImplementedException();
    public bool IsTrialModeAvailable => throw new NotImplementedException();
    public virtual MenuColorSet? MenuColorUI => throw new NotImplementedException();
    public virtual Color MenuBackground => throw new NotImplementedException();
    public virtual Color MenuBackgroundInUI => throw new NotImplementedException();
    public Vector3 MenuCharactersBarOffset => throw new NotImplementedException();
    public Vector3 CamStartPos => throw new NotImplementedException();

    public int getActualPercent() => throw new NotImplementedException();
    public void RefreshActualPercent() => throw new NotImplementedException();
    public void StarReached(int index) => throw new NotImplementedException();
    public ColorSet? getColorSet() => throw new NotImplementedException();
    public float getFogMaxDistOnStart() => throw new NotImplementedException();
    public float getFogMinDistOnStart() => throw new NotImplementedException();
    public float getCameraFarClipMultipler() => throw new NotImplementedException();
    public GameCharacter.DIRECTION getStartDirection() => throw new NotImplementedException();
    public string getTitleKey() => throw new NotImplementedException();

    /// <summary>Song time at which the line passes a depth of the course.</summary>
    public static float GetZPosTime(LevelBase? level, float z) => throw new NotImplementedException();
    public static float GetZPosTime(Transform place) => throw new NotImplementedException();
    public static float GetZPosTimeForDistance(Vector3 a, Vector3 b, LevelBase? level) => throw new NotImplementedException();
}
