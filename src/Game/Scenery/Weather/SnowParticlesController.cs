/*
 * Snows while a Hero is inside this object's collider, by telling the one SnowParticlesHelper to
 * start and stop. A hero that enters before its run has begun is kept in waitingHero, and the snow
 * then begins with its OnHeroStarted. While heroInside is set, further entries are ignored until a
 * hero leaves.
 */
namespace Segno.Game;

/// <summary>A zone of the course in which it snows around the line.</summary>
[ForLevels]
public sealed class SnowParticlesController : Component, IVolumeListener
{
    private SnowParticlesHelper? snowEmitter;
    private Hero? waitingHero;
    private bool heroInside;

    /// <summary>Writes into the log who comes and goes.</summary>
    [Authored] public bool DEBUG;

    public void VolumeEntered(Collider other)
    {
        if (DEBUG) Log.Error($"{other.SceneObject.Name} has entered the snow");
        if (heroInside || other.SceneObject.Get<Hero>() is not { } hero) return;
        heroInside = true;
        if (hero.Started)
        {
            snowEmitter.OrNone()?.StartParticles(hero);
            return;
        }

        waitingHero = hero;
        Listen(hero.OnHeroStarted, OnWaitingHeroStarted);
    }

    public void VolumeLeft(Collider other)
    {
        if (DEBUG) Log.Error($"{other.SceneObject.Name} has left the snow");
        if (!heroInside || other.SceneObject.Get<Hero>() is null) return;
        heroInside = false;
        // A player who leaves before the start never had any snow.
        if (waitingHero == null) snowEmitter.OrNone()?.StopParticles(false);
        StopWaiting();
    }

    protected override void Start()
    {
        snowEmitter = SnowParticlesHelper.Instance;
        // Without a helper or a collider the zone can do nothing, so it removes itself.
        if (snowEmitter == null || SceneObject.Get<Collider>() is null) this.Remove();
    }

    private void OnWaitingHeroStarted()
    {
        // Copied first, because StopWaiting sets the field to null before the helper gets the
        // hero.
        var hero = waitingHero;
        StopWaiting();
        snowEmitter.OrNone()?.StartParticles(hero);
    }

    private void StopWaiting()
    {
        waitingHero.OrNone()?.OnHeroStarted.Remove(OnWaitingHeroStarted);
        waitingHero = null;
    }
}
