namespace Segno.Game;

/// <summary>Lets the line leave a wake on the water, whether the water is solid or a trigger.</summary>
[ForLevels]
public sealed class Water : Component, IContactListener, IVolumeListener
{
    private SceneObject? trailObj;

    /// <summary>Template of the wake.</summary>
    [Authored] public SceneObject? TrailOrigin;

    /// <summary>Detaches the wake, which stays behind and fades.</summary>
    public void Disabled()
    {
        if (trailObj == null) return;
        trailObj.FindAbove<Hero>()?.OnHeroStoped.Remove(Disabled);
        trailObj.SetParent(trailObj.Root);
        if (trailObj.Get<TrailRenderer>() is { } trail) trail.DestroysWhenFaded = true;
        trailObj = null;
    }

    void IContactListener.ContactBegan(Contact contact) => Touched(contact.Other);

    void IContactListener.ContactEnded(Collider other) => Left(other);

    void IVolumeListener.VolumeEntered(Collider other) => Touched(other);

    void IVolumeListener.VolumeLeft(Collider other) => Left(other);

    private void Touched(Collider other)
    {
        if (TrailOrigin == null || other.SceneObject.Get<Hero>() is not { } hero) return;
        Disabled();
        Listen(hero.OnHeroStoped, Disabled);
        trailObj = TrailOrigin.Clone(hero.SceneObject);
        trailObj.Transform.LocalPosition = Vector3.Zero;
        trailObj.IsActive = true;
    }

    private void Left(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is not null) Disabled();
    }
}
