namespace Segno.Game;

/// <summary>Knows the marks of a level and lets a run go on from them.</summary>
public sealed class SavePointsController : Component
{
    /// <summary>That of the level loaded last.</summary>
    public static SavePointsController? instances => SceneSingleton<SavePointsController>.Instance;

    /// <summary>The last mark that the run has reached.</summary>
    public SavePosition? rescuePoint => throw new NotImplementedException();
    public TrialLevelController? trialPoint => throw new NotImplementedException();
    public bool CanStartFromTrialPoint => throw new NotImplementedException();
    public int SavePointsReached => throw new NotImplementedException();
    public float NextCheckpointPercent => throw new NotImplementedException();
    public SavePosition[] SavePoints => throw new NotImplementedException();

    public void Init(LevelBase level) => throw new NotImplementedException();
    public void ReInit() => throw new NotImplementedException();
    public void ResetCheckpoints() => throw new NotImplementedException();
    public void SavePointReached(SavePosition point) => throw new NotImplementedException();
    public void StartFromLastCheckpoint(float delay) => throw new NotImplementedException();
    public void ResurrectionPoint(int crownIndex) => throw new NotImplementedException();
    public bool StartFromTrialPoint() => throw new NotImplementedException();
}
