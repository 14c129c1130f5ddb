using static Segno.Game.CoinsController;

namespace Segno.Game;

/// <summary>The missions of a run, one after the other: those just done, whose coins fly, then those still open show how far they are.</summary>
public sealed class MissionRows : Component
{
    private const int MostOpenShown = 3;

    private List<MissionSlotAnim> missionSlots = [];
    private int slotsUsed;
    private float slotDelayCursor;

    [Authored] public float slotStartDelay { get; set; } = 0.5f;
    [Authored] public float slotDelayOffset { get; set; } = 0.3f;
    [Authored] public float undoneSlotDelayOffset { get; set; } = 0.3f;
    [Authored] public float slotDuration { get; set; } = 0.3f;

    /// <summary>Of many open missions the later ones stand there at once, and nobody waits for them.</summary>
    public void Play(float delay, List<CoinsRewardParams> done, List<CoinsRewardParams> open, Action lastShown, Action thirdOpenShown)
    {
        missionSlots = SceneObject.FindAll<MissionSlotAnim>(includeInactive: true);
        slotsUsed = 0;
        slotDelayCursor = slotStartDelay + delay;
        for (var i = 0; i < done.Count; i++) ShowSlot(done[i], slotDelayOffset, i == done.Count - 1 && open.Count == 0 ? lastShown : null);
        for (var i = 0; i < open.Count; i++)
        {
            var finished = i != Math.Min(open.Count, MostOpenShown) - 1 ? null : open.Count > MostOpenShown ? thirdOpenShown : lastShown;
            var slot = ShowSlot(open[i], undoneSlotDelayOffset, finished);
            if (i >= MostOpenShown && slot != null) slot.SkipAnim(true);
        }
    }

    /// <summary>Ends what still moves.</summary>
    public void Hurry()
    {
        foreach (var slot in missionSlots.Take(slotsUsed)) slot.SkipAnim(true);
    }

    /// <summary>For the next run, where the panel outlives this one.</summary>
    public void Clear()
    {
        foreach (var slot in missionSlots)
        {
            slot.ShowNow();
            slot.HideNow();
            slot.SceneObject.Parent!.IsActive = false;
        }
    }

    private MissionSlotAnim? ShowSlot(CoinsRewardParams mission, float pause, Action? finished)
    {
        if (slotsUsed == missionSlots.Count) return null;
        var slot = missionSlots[slotsUsed++];
        slot.SceneObject.Parent!.IsActive = true;
        slot.Delay = slotDelayCursor;
        slot.ShowHideDuration = slotDuration;
        slotDelayCursor += pause;
        slot.ShowAnim(mission.shortDescription, mission.reward, mission.percent_0_1, mission.IsDiamont, mission.doneType, finished, null);
        return slot;
    }
}
