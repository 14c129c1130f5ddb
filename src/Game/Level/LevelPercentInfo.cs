namespace Segno.Game;

/// <summary>The best percent of a level and that of the run under way. 100 always means finished, never nearly so.</summary>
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

    /// <summary>The run has beaten the best one.</summary>
    public bool ReachedHighScore { get; private set; }

    private string paramName => $"{level.DataName}percent{level.DataRemixSuffix}";

    public void initData()
    {
        level.Listen(CloudSave.LoadCompleteHandler, LoadPercent);
        level.Listen(level.OnStop, Save);
        PluginManager.WhenReady(LoadData);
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

    /// <summary>For callers that have changed the level's data name.</summary>
    public void RefreshValue() => LoadPercent();

    public void StartCounting()
    {
        // A run that played by itself may have left its own.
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

    /// <summary>A run that plays itself leaves no trace.</summary>
    public void Save()
    {
        if (!AutoPlayControllerToggle.ToggleFlag) PlayerDataStore.Instance.SetInt(paramName, percent);
    }
}
