namespace Segno.Game;

// Stored records of a level and of its runs, for others to read.
public partial class LevelBase
{
    private const int MostDiamonts = 10;
    private const string roundsPlayedDataName = "LevelBaseRoundsPlayed";

    private readonly List<Diamont> loadedDiamonts = [];
    internal readonly List<SpecialGemTrigger> loadedSpecialGems = [];

    // Diamonds of a won run that an earlier program has played; the course is not loaded then.
    private int repeatedDiamonds;
    private string keyTitle = "";

    public LevelPercentInfo PercentInfo => field ??= new(this);
    public LevelStarsController starsControllerData => field ??= new(this);

    /// <summary>Runs of all levels together.</summary>
    public static int RoundsPlayed
    {
        get => PlayerDataStore.Instance.GetInt(roundsPlayedDataName, 0);
        private set => PlayerDataStore.Instance.SetInt(roundsPlayedDataName, value);
    }

    /// <summary>Runs until the level was completed.</summary>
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

    /// <summary>Whether the run has reached 100 % with all diamonds and crowns.</summary>
    public bool IsPerfectOnCurrentRun => getActualPercent() == 100 && CurrentDiamontsCollected == MostDiamonts && CurrentRunStarsCollected == 3;

    /// <summary>The best so far; 100 only when the level was completed.</summary>
    public int Percent => PercentInfo.Percent;

    /// <summary>Whole seconds of the run.</summary>
    public int PlayDuration => (int)playDuration;
    public int DiamontsCollected => Math.Clamp(PlayerDataStore.Instance.GetInt(cubesCollectedDataName, 0), 0, MostDiamonts);
    public int CurrentDiamontsCollected => repeatedDiamonds + loadedDiamonts.Count(static diamond => diamond.IsCollected);

    /// <summary>Without those that a run which goes on from a mark has brought along.</summary>
    public int DiamontsSinceStart => CurrentDiamontsCollected - diamontsAtStart;
    public int SpecialGemsCollected => loadedSpecialGems.Count(static gem => gem.IsCollected);
    public int StarsCollected => starsControllerData.StarsCollected;
    public int CurrentRunStarsCollected => IsRunCompleted ? starsControllerData.CurrentRunStars : 0;

    /// <summary>The crown that was taken last, -1 for none.</summary>
    public int CurrentStarID => starsController.OrNone()?.CurrentStarID ?? -1;

    /// <summary>Crowns by which the run has beaten the best one.</summary>
    public int RunStarsIncreased { get; private set; }
    public int CurrentRunCheckpointsReached => SavePoints.OrNone()?.SavePointsReached ?? 0;
    public LevelInAppName LevelInAppName => UnlockINAPPName;
    public bool CanShowHiddenLevel => !PermanentHide && (!HideWhenIsLocked || LevelUnlockController.Instance.IsUnlocked(this));
    public bool IsPremium => LevelsController.INSTANCE.IsPremiumLevel(this);
    public bool IsTrialModeAvailable => HaveTrial && !LevelUnlockController.Instance.IsUnlockedPermanently(UnlockINAPPName);
    public Vector3 MenuCharactersBarOffset => InitStartPosition.OrNone()?.MenuCharactersBarOffset ?? Vector3.Zero;
    public Vector3 CamStartPos => StartPosition.OrNone()?.CameraTransform.OrNone()?.Position ?? Vector3.Zero;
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

    /// <summary>Skins and levels may have the same name, and then not the same title.</summary>
    public static string TitleKeyOf(LevelInAppName level) => $"Level {level}";

    /// <summary>Song time at which the line passes a depth of the course.</summary>
    public static float GetZPosTime(LevelBase? level, float z) => z / ((level.OrNone()?.HeroSpeed ?? Hero.SPEED) / GameCharacter.DiagonalLength);

    public static float GetZPosTime(Transform place) => GetZPosTime(place.SceneObject.FindAbove<LevelBase>(), place.Position.Z);

    public static float GetZPosTimeForDistance(Vector3 a, Vector3 b, LevelBase? level) => GetZPosTime(level, Vector3.Distance(a, b));

    /// <summary>Song time at which a run from the level's start passes a depth; null without a start.</summary>
    internal float? TimeAtDepth(float z) =>
        StartPosition.OrNone() is { PlayerPositions.Count: > 0 } start
            ? GetZPosTime(null, z - start.PlayerPositions[0].Position.Z) + start.SoundtrackTime
            : null;

    // Diamonds behind the start of the run stay as they were.
    private void InitDiamonts()
    {
        var startTime = StartPosition.OrNone()?.SoundtrackTime ?? 0;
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

    /// <summary>Shows the level to the call as it stood behind the finish of a won run.</summary>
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
        var collected = Math.Min(CurrentDiamontsCollected, MostDiamonts);
        if (collected > DiamontsCollected) PlayerDataStore.Instance.SetInt(cubesCollectedDataName, collected);
    }

    private void TranslateTitle(string language)
    {
        var title = Translator.GetValidatedString(keyTitle);
        Title = title.Length > 0 ? title : keyTitle;
    }
}
