namespace Segno.Game;

/// <summary>Decides which levels may be played.</summary>
public sealed class LevelUnlockController : Singleton<LevelUnlockController>
{
    /// <summary>A level is open for good.</summary>
    public static Signal<LevelInAppName> UnlockLevelHandler = new();

    public bool HasUnlockedLevels => throw new NotImplementedException();

    public void Load() => throw new NotImplementedException();
    public void ResetAndLoad() => throw new NotImplementedException();
    public bool IsUnlockedPermanently(LevelInAppName level) => throw new NotImplementedException();
    public bool IsUnlockedTemporarily(LevelInAppName level) => throw new NotImplementedException();
    public bool IsUnlocked(LevelInAppName level) => throw new NotImplementedException();
    public bool IsUnlocked(LevelBase level) => throw new NotImplementedException();
    public IReadOnlyList<LevelInAppName> GetUnlockedLevels() => throw new NotImplementedException();
    public IReadOnlyList<LevelInAppName> GetLockedLevels() => throw new NotImplementedException();
    public IReadOnlyList<LevelInAppName> GetLockedHiddenLevels() => throw new NotImplementedException();
    public IReadOnlyList<LevelInAppName> GetLockedHiddenLuckyBoxLevels() => throw new NotImplementedException();
    public IReadOnlyList<LevelInAppName> GetLockedLuckyBoxLevels() => throw new NotImplementedException();
    public LevelBase? GetLastNewlyUnlockedLevel() => throw new NotImplementedException();
    public void UnlockLevel(LevelInAppName level) => throw new NotImplementedException();
    public void UnlockLevel(LevelBase level) => throw new NotImplementedException();
    public void UnlockTemporarily(LevelInAppName level) => throw new NotImplementedException();
    public void UnlockTemporarily(LevelBase level) => throw new NotImplementedException();
    public void EndTemporaryUnlock(LevelInAppName level) => throw new NotImplementedException();
    public void ClearNewlyUnlocked() => throw new NotImplementedException();
}
