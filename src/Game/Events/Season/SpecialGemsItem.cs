namespace Segno.Game;

/// <summary>A gem of an event on the course. Touched, it goes out with a spark and counts at once.</summary>
[ForLevels]
public sealed class SpecialGemsItem : Component, IVolumeListener
{
    private const float TurnSpeed = 40;

    private SavePosition? lastCrown;

    [Authored] public SpecialGemsItemType Itemtype;
    [Authored] public SceneObject look = null!;
    [Authored] public ParticleSystem? ItemEffects;

    internal bool IsShown { get => look.IsActive; set => look.IsActive = value; }

    /// <summary>A full bar takes no more.</summary>
    internal bool IsCounted { get; private set; }

    /// <summary>Taken since the run has passed its last crown.</summary>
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

/// <summary>Whose gem it is.</summary>
public enum SpecialGemsItemType { NONE = 0, DROPWATER = 1 }
