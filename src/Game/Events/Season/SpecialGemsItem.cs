namespace Segno.Game;

/// <summary>An event gem on the course. The gem disappears when the line touches it. It counts immediately, if the event's bar has room.</summary>
[ForLevels]
[IgnoredMembers("Instantiate")]
public sealed class SpecialGemsItem : Component, IVolumeListener
{
    private const float TurnSpeed = 40;

    private SavePosition? lastCrown;

    [Authored] public SpecialGemsItemType Itemtype;
    [Authored] public SceneObject look = null!;
    [Authored] public ParticleSystem? ItemEffects;

    internal bool IsShown { get => look.IsActive; set => look.IsActive = value; }

    /// <summary>Whether the gem was added to the event's bar when it was last collected; false if the bar was full.</summary>
    internal bool IsCounted { get; private set; }

    /// <summary>
    /// Whether the gem was collected after the last checkpoint. If the run continues from this checkpoint, the gem is ahead of the line again.
    /// </summary>
    internal bool LiesAhead => !IsShown && lastCrown == LastCrown;

    private static SavePosition? LastCrown => SavePointsController.instances?.rescuePoint;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (Itemtype != SpecialGemsItemType.DROPWATER || !IsShown || other.SceneObject.Get<Hero>() is null) return;
        if (ItemEffects != null) ItemEffects.Play();
        IsShown = false;
        SoundCenter.Instance?.PlaySound("Diamond", Transform.Position);
        var drops = DropsWaterGameController.Instance;
        var before = drops.CurrentSpecialGemsCount;
        drops.Increase(1);
        IsCounted = drops.CurrentSpecialGemsCount > before;
        lastCrown = LastCrown;
        if (IsCounted) drops.IncreaseTemp(1);
    }

    protected override void Update() => Transform.Rotate(new(0, TurnSpeed * Clock.FrameTime, 0), inWorld: false);
}

/// <summary>The event to which the gem belongs.</summary>
public enum SpecialGemsItemType { NONE = 0, DROPWATER = 1 }
