namespace Segno.Game;

/// <summary>Tells when something touches its object or enters its volume: anything on some layers, or one certain thing.</summary>
[ForLevels]
public sealed class ContactEventTrigger : Component, IContactListener, IVolumeListener
{
    /// <summary>The only thing that counts; without one all do.</summary>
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
