namespace Segno.Game;

/// <summary>
/// Switches for testing features. They apply only if a scene contains this component. Never ship it: content that it unlocks stays unlocked.
/// </summary>
public sealed class DebugController : Component
{
    private const int AnniversaryStages = 6;

    /// <summary>Whether the shop unlocks every skin while it opens.</summary>
    [Authored] public bool OnShopLine { get; set; }

    /// <summary>Whether to disable the free level of the day.</summary>
    [Authored] public bool OffTodayFreeLevel { get; set; }

    /// <summary>The number of runs from which a player no longer counts as a beginner.</summary>
    [Authored] public int OpenActivityPlayLevel { get; set; } = 1;
    [Authored] public bool OpenActivityAnn3rd { get; set; } = true;

    /// <summary>The percentage at which a tower level counts as passed.</summary>
    [Authored] public int PassLevelPercent { get; set; } = 2;

    public static DebugController? Instance => SceneSingleton<DebugController>.Instance;

    protected override void Awake()
    {
        SceneSingleton<DebugController>.Register(this);
        ActivityController.GamePlateNumber = OpenActivityPlayLevel;
        if (!OpenActivityAnn3rd) return;
        for (var stage = 1; stage <= AnniversaryStages; stage++) AnniversaryEventController.Instance.SetStageOpen(stage, true);
    }
}
