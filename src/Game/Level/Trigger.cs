namespace Segno.Game;

/// <summary>A volume on the course that acts when the line's head enters it, once each time it is armed.</summary>
public class Trigger : Component, IVolumeListener
{
    /// <summary>What is told, with all below it.</summary>
    [Authored] public SceneObject? TrigerableContainer;
    [Authored] public Signal Event { get; set; } = new();

    public bool Enabled { get; set; }

    public virtual void VolumeEntered(Collider other) => throw new NotImplementedException();
}

/// <summary>Scenery that a trigger can set off.</summary>
public interface ITrigerable
{
    void TriggerMe(Trigger trigger);
}
