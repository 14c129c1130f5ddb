namespace Segno.Game;

/// <summary>An area of the course in which it snows around the line.</summary>
[ForLevels]
public sealed class SnowParticlesController : Component, IVolumeListener
{
    private SnowParticlesHelper? snowEmitter;
    private Hero? waitingHero;
    private bool heroInside;

    /// <summary>Whether to log objects that enter and leave the area.</summary>
    [Authored] public bool DEBUG;

    public void VolumeEntered(Collider other)
    {
        if (DEBUG) Log.Error($"{other.SceneObject.Name} has entered the snow");
        if (heroInside || other.SceneObject.Get<Hero>() is not { } hero) return;
        heroInside = true;
        if (hero.Started)
        {
            snowEmitter.OrNull()?.StartParticles(hero);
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
        // If the line left the area before the run started, there is no snow to stop.
        if (waitingHero == null) snowEmitter.OrNull()?.StopParticles(false);
        StopWaiting();
    }

    protected override void Start()
    {
        snowEmitter = SnowParticlesHelper.Instance;
        if (snowEmitter == null || SceneObject.Get<Collider>() is null) this.Remove();
    }

    private void OnWaitingHeroStarted()
    {
        var hero = waitingHero;
        StopWaiting();
        snowEmitter.OrNull()?.StartParticles(hero);
    }

    private void StopWaiting()
    {
        waitingHero.OrNull()?.OnHeroStarted.Remove(OnWaitingHeroStarted);
        waitingHero = null;
    }
}
