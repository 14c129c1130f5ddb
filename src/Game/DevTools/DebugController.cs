namespace Segno.Game;

/// <summary>Short cuts for trying features out. A scene without it has none; it never goes into a release, since what it opens stays open.</summary>
public sealed class DebugController : Component
{
    private const int AnniversaryStages = 6;

    /// <summary>The shop unlocks every skin that it shows.</summary>
    [Authored] public bool OnShopLine { get; set; }

    /// <summary>No level is free for the day.</summary>
    [Authored] public bool OffTodayFreeLevel { get; set; }

    /// <summary>Runs after which the activities open.</summary>
    [Authored] public int OpenActivityPlayLevel { get; set; } = 1;
    [Authored] public bool OpenActivityAnn3rd { get; set; } = true;

    /// <summary>Percent at which a level of a tower counts as passed.</summary>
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
