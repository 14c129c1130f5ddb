namespace Segno.Game;

// Results of a level and its runs, and their stored records.
public partial class LevelBase
{
    private const int MaxDiamonts = 10;
    private const string roundsPlayedDataName = "LevelBaseRoundsPlayed";

    private readonly List<Diamont> loadedDiamonts = [];
    internal readonly List<SpecialGemTrigger> loadedSpecialGems = [];

    // The diamonds of the won run while `RepeatEnd` runs; otherwise 0.
    private int repeatedDiamonds;
    private string keyTitle = "";

    public LevelPercentInfo PercentInfo => field ??= new(this);
    public LevelStarsController starsControllerData => field ??= new(this);

    /// <summary>The total number of runs in all levels.</summary>
    public static int RoundsPlayed
    {
        get => PlayerDataStore.Instance.GetInt(roundsPlayedDataName, 0);
        private set => PlayerDataStore.Instance.SetInt(roundsPlayedDataName, value);
    }

    /// <summary>The number of runs until the level was completed for the first time.</summary>
    public int PlayerAttempts
    {
        get => PlayerDataStore.Instance.GetInt(PlayerAttemptsDataName, 0);
        private set => PlayerDataStore.Instance.SetInt(PlayerAttemptsDataName, value);
    }

    public bool IsCompleted
    {
        get => PlayerDataStore.Instance.GetBool(LevelCompletedUserDataName, false);
        private set => PlayerDataStore.Instance.SetBool(LevelCompletedUserDataName, value);
    }

    public bool IsPerfectReachedBefore
    {
        get => PlayerDataStore.Instance.GetBool(PerfectReachedBeforeDataName, false);
        private set
        {
            if (value != IsPerfectReachedBefore) PlayerDataStore.Instance.SetBool(PerfectReachedBeforeDataName, value);
        }
    }

    /// <summary>
    /// Whether the run has reached 100 % with all diamonds and crowns. If it has, reading this property sets <see cref="IsPerfectReachedBefore"/>.
    /// </summary>
    public bool IsPerfectOnCurrentRun
    {
        get
        {
            var isPerfect = getActualPercent() == 100 && CurrentDiamontsCollected == MaxDiamonts && CurrentRunStarsCollected == 3;
            if (isPerfect) IsPerfectReachedBefore = true;
            return isPerfect;
        }
    }

    /// <summary>The best result in percent; 100 only if the level was completed.</summary>
    public int Percent => PercentInfo.Percent;

    /// <summary>The duration of the run in whole seconds, without pauses.</summary>
    public int PlayDuration => (int)playDuration;
    public int DiamontsCollected => Math.Clamp(PlayerDataStore.Instance.GetInt(cubesCollectedDataName, 0), 0, MaxDiamonts);
    public int CurrentDiamontsCollected => repeatedDiamonds + loadedDiamonts.Count(static diamond => diamond.IsCollected);

    /// <summary>The number of diamonds collected since this run started, either at the start of the level or at a checkpoint.</summary>
    public int DiamontsSinceStart => CurrentDiamontsCollected - diamontsAtStart;
    public int SpecialGemsCollected => loadedSpecialGems.Count(static gem => gem.IsCollected);
    public int StarsCollected => starsControllerData.StarsCollected;
    public int CurrentRunStarsCollected => IsRunCompleted ? starsControllerData.CurrentRunStars : 0;

    /// <summary>The index of the crown that was collected last; -1 after a reset, or if the level has no crowns.</summary>
    public int CurrentStarID => starsController.OrNull()?.CurrentStarID ?? -1;

    /// <summary>The number of crowns by which a completed run exceeds the previous best.</summary>
    public int RunStarsIncreased { get; private set; }
    public int CurrentRunCheckpointsReached => SavePoints.OrNull()?.SavePointsReached ?? 0;
    public LevelInAppName LevelInAppName => UnlockINAPPName;
    public bool CanShowHiddenLevel => !PermanentHide && (!HideWhenIsLocked || Surroundings.Instance.IsUnlocked(LevelInAppName));
    public bool IsPremium => LevelsController.INSTANCE.IsPremiumLevel(this);
    public bool IsTrialModeAvailable => HaveTrial && !Surroundings.Instance.IsUnlockedPermanently(UnlockINAPPName);
    public Vector3 MenuCharactersBarOffset => InitStartPosition.OrNull()?.MenuCharactersBarOffset ?? Vector3.Zero;
    public Vector3 CamStartPos => StartPosition.OrNull()?.CameraTransform.OrNull()?.Position ?? Vector3.Zero;
    private string PlayerAttemptsDataName => $"PlayerAttempts{DataName}{DataRemixSuffix}";
    private string LevelCompletedUserDataName => $"LevelCompletedUserDataName{DataName}{DataRemixSuffix}";
    private string PerfectReachedBeforeDataName => $"PerfectReached_{DataName}_{DataRemixSuffix}";
    private string cubesCollectedDataName => $"{DataName}checkpointsReached{DataRemixSuffix}";

    public int getActualPercent()
    {
        RefreshActualPercent();
        return PercentInfo.ActualPercent;
    }

    public void RefreshActualPercent()
    {
        if (LevelSoundtrackObject != null) PercentInfo.RefreshActualPercent(LevelSoundtrackObject.Percent);
    }

    public string getTitleKey() => keyTitle;

    /// <summary>Returns the text key of a level's title. The prefix avoids conflicts with skins of the same name.</summary>
    public static string TitleKeyOf(LevelInAppName level) => $"Level {level}";

    /// <summary>Returns the seconds that the line needs from the depth (z) 0 to the depth `z` if it always runs diagonally.</summary>
    public static float GetZPosTime(LevelBase? level, float z) => z / ((level.OrNull()?.HeroSpeed ?? Hero.SPEED) / GameCharacter.DiagonalLength);

    public static float GetZPosTime(Transform place) => GetZPosTime(place.SceneObject.FindAbove<LevelBase>(), place.Position.Z);

    public static float GetZPosTimeForDistance(Vector3 a, Vector3 b, LevelBase? level) => GetZPosTime(level, Vector3.Distance(a, b));

    /// <summary>
    /// Returns the song time in seconds at which a run from the level's start passes a depth (z). Assumes that the line always runs diagonally at normal
    /// speed. Null if the level has no start position.
    /// </summary>
    internal float? TimeAtDepth(float z) =>
        StartPosition.OrNull() is { } start
            ? GetZPosTime(null, z - start.HeadPosition.Z) + start.SoundtrackTime
            : null;

    // Prepares the diamonds. Those before the start position keep their state, so that collected ones stay collected.
    private void InitDiamonts()
    {
        var startTime = StartPosition.OrNull()?.SoundtrackTime ?? 0;
        foreach (var diamond in loadedDiamonts)
        {
            diamond.Init();
            if (diamond.DiamontTime > startTime) diamond.Restart();
            else diamond.RefreshParticles();
        }
    }

    private void InitSpecialGems()
    {
        foreach (var gem in loadedSpecialGems) Guard.Call(gem, static gem => gem.Init());
    }

    /// <summary>
    /// Simulates the end of a won run that an older version has stored: sets its diamonds and crowns, calls `call`, and resets them.
    /// </summary>
    internal void RepeatEnd(int diamonds, int newDiamonds, int crowns, Action call)
    {
        (repeatedDiamonds, diamontsAtStart, IsRunCompleted) = (diamonds, diamonds - newDiamonds, true);
        for (var i = 0; i < Math.Min(crowns, starsControllerData.Stars.Length); i++) starsControllerData.StarReached(i);
        StoreDiamonts();
        call();
        starsControllerData.Reset();
        (repeatedDiamonds, diamontsAtStart, IsRunCompleted) = (0, 0, false);
    }

    private void StoreDiamonts()
    {
        var collected = Math.Min(CurrentDiamontsCollected, MaxDiamonts);
        if (collected > DiamontsCollected) PlayerDataStore.Instance.SetInt(cubesCollectedDataName, collected);
    }

    private void TranslateTitle(string language)
    {
        var title = Translator.GetValidatedString(keyTitle);
        Title = title.Length > 0 ? title : keyTitle;
    }
}
