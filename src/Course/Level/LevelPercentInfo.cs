namespace Segno.Game;

/// <summary>The best result of a level and the result of the current run, in percent. Results are never rounded up to 100.</summary>
public sealed class LevelPercentInfo(LevelBase level)
{
    private int percent;
    private int actualPercents;
    private bool Loaded;
    private bool started;

    public int Percent
    {
        get
        {
            LoadData();
            return level.IsCompleted ? 100 : Math.Min(percent, 99);
        }
    }

    public int ActualPercent => level.IsRunCompleted ? 100 : Math.Min(actualPercents, 99);

    /// <summary>Whether the measured percentage of the run has exceeded the previous best.</summary>
    public bool ReachedHighScore { get; private set; }

    private string paramName => $"{level.DataName}percent{level.DataRemixSuffix}";

    public void initData()
    {
        level.Listen(CloudSave.LoadCompleteHandler, LoadPercent);
        level.Listen(level.OnStop, Save);
        GameSettings.Instance.WhenReady(LoadData);
    }

    public void LoadData()
    {
        if (!Loaded) LoadPercent();
    }

    public void LoadPercent()
    {
        Loaded = true;
        percent = Math.Max(PlayerDataStore.Instance.GetInt(paramName, 0), 0);
    }

    /// <summary>Reads the stored best result again. Call this after changing the level's data name.</summary>
    public void RefreshValue() => LoadPercent();

    public void StartCounting()
    {
        // Read the stored best result, because an automatic run may have changed `percent`.
        LoadPercent();
        started = true;
        ReachedHighScore = false;
    }

    public void StopCounting() => started = false;

    public void RefreshActualPercent(float percent)
    {
        if (!started) return;
        actualPercents = (int)percent;
        if (actualPercents <= this.percent) return;
        ReachedHighScore = true;
        this.percent = actualPercents;
    }

    public void Reached100Percent()
    {
        percent = 100;
        Save();
    }

    /// <summary>Stores the best result, except in automatic play.</summary>
    public void Save()
    {
        if (!AutoPlayControllerToggle.ToggleFlag) PlayerDataStore.Instance.SetInt(paramName, percent);
    }
}
