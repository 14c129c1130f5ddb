namespace Segno.Game;

/// <summary>Measures by how much the first turn in it misses its moment. Each further pair of turns adds the time between its two.</summary>
public sealed class DirChangingZoneDelayShifting : Zone
{
    private LevelBase? cachedLevel;
    private float intervalStartTime;
    private bool firstTapTaken;
    private bool intervalOpen;

    /// <summary>Level time of the first turn.</summary>
    [Authored] public float perfectTapTime;

    /// <summary>Seconds, above 0 for a late turn; kept until the next one is measured.</summary>
    public float timeDelta { get; private set; }

    private LevelBase? Level
    {
        get
        {
            if (cachedLevel == null) cachedLevel = LevelsController.INSTANCE.CurrentLevel;
            return cachedLevel;
        }
    }

    protected override void ApplyEffect()
    {
        if (Level.OrNone() is not { } level) return;
        if (!firstTapTaken)
        {
            (timeDelta, firstTapTaken) = (level.CurrentTime - perfectTapTime, true);
        }
        else if (!intervalOpen)
        {
            (intervalStartTime, intervalOpen) = (level.CurrentTime, true);
        }
        else
        {
            timeDelta += (GameCharacter.Instance?.CurrentTime ?? intervalStartTime) - intervalStartTime;
            intervalOpen = false;
        }
    }

    protected override void OnLevelReset(LevelBase level)
    {
        firstTapTaken = intervalOpen = false;
        base.OnLevelReset(level);
    }
}
