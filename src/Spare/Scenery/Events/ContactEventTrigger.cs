namespace Segno.Game;

/// <summary>
/// Reports when another object touches this object or enters its volume. The reports can be limited to some layers or to a single object.
/// </summary>
[ForLevels]
public sealed class ContactEventTrigger : Component, IContactListener, IVolumeListener
{
    /// <summary>The only object that is reported; null for any object. In both cases, the object's layer must be in <see cref="CollisionMask"/>.</summary>
    [Authored] public SceneObject? ColisionTriggerObject;
    [Authored] public Signal ContactEntryEvent { get; set; } = new();
    [Authored] public Signal TriggerEntryEvent { get; set; } = new();
    [Authored] public LayerMask CollisionMask;

    void IContactListener.ContactBegan(Contact contact) => Tell(ContactEntryEvent, contact.Other.SceneObject);

    void IVolumeListener.VolumeEntered(Collider other) => Tell(TriggerEntryEvent, other.SceneObject);

    private void Tell(Signal news, SceneObject other)
    {
        if (CollisionMask.Has(other.Layer) && (ColisionTriggerObject == null || ColisionTriggerObject == other)) news.Raise();
    }
}
