namespace Segno.Game;

/// <summary>A part of the path to tap along, which comes into view a few seconds before the line gets there.</summary>
[ForLevels]
public abstract class HintPart : Component
{
    private const float FromTheStart = -100;

    /// <summary>Level time; below 0 it is found at the first start.</summary>
    [Authored] public float visibleTime = FromTheStart;

    /// <summary>Its entry among the colours of the whole path.</summary>
    [Authored] public int ColorIndex;

    protected LevelBase? level { get; private set; }

    /// <summary>Level time at which the coming run begins.</summary>
    protected float StartTime => level.OrNone()?.InitStartPosition.OrNone()?.SoundtrackTime ?? 0;

    /// <summary>When the line gets there.</summary>
    private protected abstract float Moment { get; }

    /// <summary>A run is about to start, perhaps from a crown.</summary>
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

    /// <summary>The colour of the index; white for a path without.</summary>
    private protected Color ColorOf(Color[] colors) => colors.ElementAtOrDefault(ColorIndex) is { A: > 0 } color ? color : Color.White;
}
