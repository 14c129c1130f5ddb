namespace Segno.Game;

/// <summary>The crowns of a level: those of the current run and the best result.</summary>
public sealed class LevelStarsController(LevelBase level)
{
    private readonly string StarsCollectedDataName = $"{level.DataName}_StarsCollectedDataName{level.DataRemixSuffix}";

    public LevelStar[] Stars { get; } = new LevelStar[3];

    /// <summary>The number of crowns that were reached and not used to continue the run.</summary>
    public int CurrentRunStars => Stars.Count(static star => star is { Reached: true, Used: false });

    /// <summary>The player's best number of crowns in this level. Setting a smaller number changes nothing.</summary>
    public int StarsCollected
    {
        get
        {
            var stored = PlayerDataStore.Instance.GetInt(StarsCollectedDataName, -1);
            if (stored >= 0) return Math.Min(stored, Stars.Length);
            if (!level.IsCompleted) return 0;
            Store(Stars.Length);
            return Stars.Length;
        }
        set
        {
            if (value >= StarsCollected) Store(value);
        }
    }

    public void Reset() => Array.Clear(Stars);

    public void StarReached(int index)
    {
        if (!Stars[index].Used) Stars[index].Reached = true;
    }

    public bool IsStarUsed(int index) => Stars[index].Used;

    public void StarUsed(int index)
    {
        if (index >= 0 && index < Stars.Length && Stars[index].Reached) Stars[index].Used = true;
    }

    public void Save() => StarsCollected = CurrentRunStars;

    private void Store(int count) => PlayerDataStore.Instance.SetInt(StarsCollectedDataName, count);
}

/// <summary>The state of a crown in a run.</summary>
public struct LevelStar
{
    public bool Reached;
    public bool Used;
}
