namespace Segno.Game;

/// <summary>Toggles a parameter of an animator each time the line enters its volume.</summary>
[ForLevels]
public sealed class AnimTrigger : Component, IVolumeListener
{
    [Authored] public Animator animator = null!;
    [Authored] public string SwitchName = "";

    public void VolumeEntered(Collider other)
    {
        if (Layers.NameOf(other.SceneObject.Layer) == "HARACTER") animator.SetBool(SwitchName, !animator.GetBool(SwitchName));
    }
}
