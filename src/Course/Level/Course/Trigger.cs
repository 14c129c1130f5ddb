namespace Segno.Game;

/// <summary>A trigger volume on the course. It acts when the head of the line enters it, once each time it is enabled.</summary>
[ForLevels]
public class Trigger : Component, IVolumeListener
{
    /// <summary>The trigger notifies this object and the active objects below it.</summary>
    [Authored] public SceneObject? TrigerableContainer;
    [Authored] public Signal Event { get; set; } = new();

    /// <summary>Whether the trigger reacts to the line.</summary>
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

    /// <summary>Called when the head of the line enters the trigger, before other objects are notified.</summary>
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
