namespace Segno.Game;

/// <summary>A part of the hint path: the mark of a corner, or the dashes between two corners.</summary>
[ForLevels]
public abstract class HintPart : Component
{
    private const float FromTheStart = -100;

    /// <summary>The level time in seconds at which the part appears. If below 0, the time is computed before the run.</summary>
    [Authored] public float visibleTime = FromTheStart;

    /// <summary>The index of this part's colour in the colours of the path.</summary>
    [Authored] public int ColorIndex;

    protected LevelBase? level { get; private set; }

    /// <summary>The level time in seconds at which the current or the next run starts.</summary>
    protected float StartTime => level.OrNull()?.InitStartPosition.OrNull()?.SoundtrackTime ?? 0;

    /// <summary>The level time in seconds at which the line reaches this part.</summary>
    private protected abstract float Moment { get; }

    /// <summary>Prepares the part for a run, which can also start from a checkpoint.</summary>
    public virtual void LevelInited()
    {
        if (visibleTime >= 0 || HintPathSettingController.Instance is not { } settings || level == null) return;
        var (inAdvance, onStart) = settings.GetHintPathInAdvanceTime(level.LevelInAppName);
        if (inAdvance == 0) (inAdvance, onStart) = (settings.hintPathDefaultShowTime, settings.hintPathDefaultShowTimeOnLevelStart);
        visibleTime = onStart > 0 && Moment <= onStart ? FromTheStart : Moment - inAdvance;
    }

    public abstract void LevelReseted();

    public abstract void ApplySetting(HintPathSetting setting);

    public abstract void ApplyColor(Color[] colors, int sortOrder);

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        if (level == null) return;
        Listen(level.OnInited, LevelInited);
        Listen(level.OnReseted, LevelReseted);
    }

    /// <summary>Returns the colour with this part's index, or white if that colour is missing or fully transparent.</summary>
    private protected Color ColorOf(Color[] colors) => colors.ElementAtOrDefault(ColorIndex) is { A: > 0 } color ? color : Color.White;
}
