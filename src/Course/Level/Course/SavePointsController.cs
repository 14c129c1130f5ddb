namespace Segno.Game;

/// <summary>Holds the checkpoints of a level and starts runs from them.</summary>
[ForLevels]
public sealed class SavePointsController : Component
{
    private const float FadeTime = 0.25f;

    /// <summary>Raised when the run is about to continue from a checkpoint.</summary>
    internal static Signal Continuing = new();

    /// <summary>Raised when a run is about to start from a crown that the player has chosen.</summary>
    internal static Signal CrownChosen = new();

    private readonly List<SavePosition> savePointList = [];
    private LevelBase? level;
    private PlayerPosition? defaultStartPosition;

    /// <summary>The controller of the level that was loaded last.</summary>
    public static SavePointsController? instances => SceneSingleton<SavePointsController>.Instance;

    /// <summary>The last checkpoint that the run has reached or from which it has started; null if there is none.</summary>
    public SavePosition? rescuePoint { get; private set; }

    /// <summary>The end of a trial from which the run can continue; null if there is none.</summary>
    public SavePosition? trialPoint { get; private set; }
    public bool CanStartFromTrialPoint => trialPoint != null;

    /// <summary>The number of <see cref="rescuePoint"/>, from 1; 0 if that is null.</summary>
    public int SavePointsReached => rescuePoint == null ? 0 : savePointList.IndexOf(rescuePoint) + 1;

    /// <summary>The percentage of the next checkpoint; 100 if only the last checkpoint is left, 0 after it.</summary>
    public float NextCheckpointPercent
    {
        get
        {
            var reached = SavePointsReached;
            if (reached >= savePointList.Count) return 0;
            return reached == savePointList.Count - 1 ? 100 : savePointList[reached].Percent;
        }
    }

    public SavePosition[] SavePoints => [.. savePointList];

    public void Init(LevelBase level)
    {
        SceneSingleton<SavePointsController>.Register(this);
        CheckpointConfig.Instance.Initialize();
        if (this.level != null) return;
        this.level = level;
        defaultStartPosition = level.StartPosition;
        Listen(level.OnDisabled, OnLevelDisabled);
        Listen(level.OnStart, OnLevelStart);
        foreach (var loader in level.LoadedObjectsCollection)
        {
            if (loader.ObstacleContainersHolder.OrNull() is not { } content) continue;
            foreach (var point in content.FindAll<SavePosition>())
            {
                if (!point.IsTrial && !savePointList.Contains(point)) savePointList.Add(point);
                point.InitSavePostion(level);
                Listen(point.OnPositionReached, SavePointReached);
            }
        }

        // The sort is stable, so checkpoints with equal percentages keep their order.
        var sorted = savePointList.OrderBy(static point => point.Percent).ToArray();
        savePointList.Clear();
        savePointList.AddRange(sorted);
        for (var i = 0; i < sorted.Length; i++) sorted[i].SetID(i);
    }

    public void ReInit()
    {
        foreach (var point in savePointList) point.ReInit();
    }

    /// <summary>Resets all checkpoints for a run from the beginning.</summary>
    public void ResetCheckpoints()
    {
        rescuePoint = null;
        trialPoint = null;
        foreach (var point in savePointList) point.ResetCheckpoint();
    }

    public void SavePointReached(SavePosition point)
    {
        if (point.IsTrial) trialPoint = point;
        else rescuePoint = point;
    }

    /// <summary>
    /// Continues from <see cref="trialPoint"/>, or from <see cref="rescuePoint"/> if there is no trial point. A fade starts after `delay` seconds.
    /// Does nothing before the first checkpoint.
    /// </summary>
    public void StartFromLastCheckpoint(float delay)
    {
        if (rescuePoint == null) return;
        Continuing.Raise();
        FadeAndContinue(delay);
    }

    /// <summary>Returns the crown with this index, from 0; null if there is none.</summary>
    public SavePosition? FindCrown(int crownIndex) =>
        savePointList.Where(static point => point.currentSavePostion == SavePointsType.Crown).ElementAtOrDefault(crownIndex);

    /// <summary>Starts from the crown with this index. If the level does not have it, starts from the last reached checkpoint.</summary>
    public void ResurrectionPoint(int crownIndex)
    {
        if (level != null)
        {
            // Remove the listeners that still wait for another start, or they would also run at this start.
            level.OnStart.Clear();
            Listen(level.OnStart, OnLevelStart);
            trialPoint = null;
        }

        StartAnimation.Instance?.PlayAnimationDown();
        foreach (var point in savePointList) point.ResetCheckpoint();
        if (FindCrown(crownIndex).OrNull() is { } crown)
        {
            if (level != null) level.InitStartPosition = crown;
            SavePointReached(crown);
        }

        CrownChosen.Raise();
        StartFromLastCheckpoint(1);
    }

    public bool StartFromTrialPoint()
    {
        if (trialPoint == null) return false;
        FadeAndContinue(0);
        return true;
    }

    private void FadeAndContinue(float delay)
    {
        TimeEffects.INSTANCE.ScaleTo(1, 0.3f, Ease.InSine);
        if (FadeAnimator.Instance is { } fade) fade.Show(FadeTime, FogEffects.INSTANCE.fogColor, ContinueAfterFade, delay);
        else After(delay + FadeTime, ContinueAfterFade);
    }

    private void ContinueAfterFade()
    {
        trialPoint.OrNull()?.HideTrailWall();
        var target = trialPoint == null ? rescuePoint : trialPoint;
        if (target != null && level != null)
        {
            target.Init();
            level.StartFrom(target);
        }
        FadeAnimator.Instance?.Hide(1);
    }

    private void OnLevelStart()
    {
        level!.StartPosition = defaultStartPosition;
        trialPoint = null;
    }

    private void OnLevelDisabled()
    {
        level!.StartPosition = defaultStartPosition;
        level.OnDisabled.Remove(OnLevelDisabled);
    }
}
