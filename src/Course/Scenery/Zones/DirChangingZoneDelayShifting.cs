namespace Segno.Game;

/// <summary>Measures how many seconds too late the line turns in this area.</summary>
public sealed class DirChangingZoneDelayShifting : Zone
{
    private LevelBase? cachedLevel;
    private float intervalStartTime;
    private bool firstTapTaken;
    private bool intervalOpen;

    /// <summary>The level time in seconds at which the first turn should happen.</summary>
    [Authored] public float perfectTapTime;

    /// <summary>The measured delay in seconds; below 0 for an early turn. The value is kept until the next measurement.</summary>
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
        if (Level.OrNull() is not { } level) return;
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
