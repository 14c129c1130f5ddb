using static Segno.Game.CoinsController;

namespace Segno.Game;

/// <summary>Shows the missions of a run one after another: first those that are complete, then the open ones.</summary>
public sealed class MissionRows : Component
{
    private const int MaxOpenShown = 3;
    private const float MaxScale = 1.6f;

    private List<MissionSlotAnim> missionSlots = [];
    private int slotsUsed;
    private float slotDelayCursor;

    [Authored] public float slotStartDelay { get; set; } = 0.5f;
    [Authored] public float slotDelayOffset { get; set; } = 0.3f;
    [Authored] public float undoneSlotDelayOffset { get; set; } = 0.3f;
    [Authored] public float slotDuration { get; set; } = 0.3f;

    /// <summary>The area for the rows in units. The rows are enlarged to fill it, up to a largest scale. If it is (0, 0), they keep their size.</summary>
    internal Vector2 Space { get; set; }

    /// <summary>Shows finished missions, then open missions, one after another. Open missions after the third appear immediately.</summary>
    public void Play(float delay, List<CoinsRewardParams> done, List<CoinsRewardParams> open, Action lastShown, Action thirdOpenShown)
    {
        missionSlots = SceneObject.FindAll<MissionSlotAnim>(includeInactive: true);
        slotsUsed = 0;
        slotDelayCursor = slotStartDelay + delay;
        for (var i = 0; i < done.Count; i++) ShowSlot(done[i], slotDelayOffset, i == done.Count - 1 && open.Count == 0 ? lastShown : null);
        for (var i = 0; i < open.Count; i++)
        {
            var finished = i != Math.Min(open.Count, MaxOpenShown) - 1 ? null : open.Count > MaxOpenShown ? thirdOpenShown : lastShown;
            var slot = ShowSlot(open[i], undoneSlotDelayOffset, finished);
            if (i >= MaxOpenShown && slot != null) slot.SkipAnim(true);
        }
    }

    /// <summary>Completes the animations of all rows immediately.</summary>
    public void Hurry()
    {
        foreach (var slot in missionSlots.Take(slotsUsed)) slot.SkipAnim(true);
    }

    /// <summary>Hides all rows before the next run, for panels that are used again.</summary>
    public void Clear()
    {
        foreach (var slot in missionSlots)
        {
            slot.ShowNow();
            slot.HideNow();
            slot.SceneObject.Parent!.IsActive = false;
        }
    }

    protected override void LateUpdate()
    {
        if (Space == default || SceneObject.RectTransform.Size.Y is var height && height <= 0) return;
        var scale = Math.Clamp(Space.Y / height, 1, MaxScale);
        Transform.LocalScale = new(scale);
        // Skips rows without a mission, which may not be initialised yet.
        for (var i = 0; i < slotsUsed; i++) missionSlots[i].SetWidth(Space.X / scale);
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
