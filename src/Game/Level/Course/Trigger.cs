namespace Segno.Game;

/// <summary>A volume on the course that acts when the line's head enters it, once each time it is armed.</summary>
[ForLevels]
public class Trigger : Component, IVolumeListener
{
    /// <summary>The object that is told, with all below it.</summary>
    [Authored] public SceneObject? TrigerableContainer;
    [Authored] public Signal Event { get; set; } = new();

    /// <summary>Armed.</summary>
    public bool Enabled { get; set; }

    public void VolumeEntered(Collider other)
    {
        if (!Enabled || other.SceneObject.Get<Hero>() is not { } hero) return;
        Entered(hero);
        Fire();
    }

    protected override void Start()
    {
        var box = SceneObject.Get<BoxCollider>() ?? SceneObject.Add<BoxCollider>();
        box.IsTrigger = true;
    }

    /// <summary>This kind of trigger's own action, before it tells the others.</summary>
    protected virtual void Entered(Hero hero) { }

    private void Fire()
    {
        if (!Enabled) return;
        if (TrigerableContainer != null)
        {
            TrigerableContainer.Get<ITrigerable>()?.TriggerMe(this);
            foreach (var receiver in TrigerableContainer.FindAll<ITrigerable>()) receiver.TriggerMe(this);
        }

        Enabled = false;
        Event.Raise();
    }
}
