/*
 * Ties the shared single-stage logic to one configured record, which names the level and skin of
 * the final reward. `SetUp` looks up that record and opens the event only while the record is
 * open.
 */
namespace Segno.Game;

/// <summary>The World Cup event.</summary>
public sealed class FootballActivityController()
    : SingleStageEvent(new("VZ_CurrentCollectedNum", "VZ_ActivityTaskReceivedState",
        "VZ_IsFirstShowThisPage", "VZ_LastLevelTitle", "VZ_WorldCup_PreSelectLevelNum"))
{
    private const int ConfigId = 3;

    private ActivityTaskRecord? record;

    /// <summary>
    /// Without a record, this level and the skin below stand in.
    /// </summary>
    public override LevelInAppName eventLevel => record?.rewardLevel ?? LevelInAppName.Spring;
    public override LineCustomizationNames rewardSkin => record?.rewardSkin ?? LineCustomizationNames.Line;

    protected override GameState Page => GameState.WORLDCUP;
    protected override UnlockLineSource SkinSource => UnlockLineSource.ActivityWorldCup;

    protected override void SetUp()
    {
        record = ActivityChannelConverter.FromId(ConfigId);
        log = "VZ_WorldCupLog";
        // A second `Open` would subscribe the video and hearts handlers again.
        if (!activityOpen && record is { isOpen: true }) Open(record, log);
    }

    protected override bool IsGreetedBy(BoundleDialogType dialog) => true;
}
