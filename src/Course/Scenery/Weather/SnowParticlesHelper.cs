namespace Segno.Game;

/// <summary>The snow of a level. It falls around the line in the areas of <see cref="SnowParticlesController"/>, and stops when the line crashes.</summary>
[ForLevels]
public sealed class SnowParticlesHelper : Component
{
    private List<ParticleSystem> snowSystems = [];
    private SceneObject? home;

    public static SnowParticlesHelper? Instance => SceneSingleton<SnowParticlesHelper>.Instance;

    /// <summary>Number of areas that currently keep the snow on.</summary>
    public int playCount { get; private set; }

    public void StartParticles(Hero? hero)
    {
        if (hero == null || playCount++ > 0) return;
        SceneObject.SetParent(hero.SceneObject);
        (Transform.LocalPosition, Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        foreach (var system in snowSystems) system.Play();
    }

    /// <summary>
    /// Ends the snow of one area. The snow stops when no area is left, or immediately if `force` is true. Existing flakes continue to fall.
    /// </summary>
    public void StopParticles(bool force)
    {
        if (playCount < 1 || --playCount > 0 && !force) return;
        playCount = 0;
        SceneObject.SetParent(null);
        foreach (var system in snowSystems) system.Stop();
    }

    protected override void Awake()
    {
        home = SceneObject.Parent;
        snowSystems = SceneObject.FindAll<ParticleSystem>(includeInactive: true);
        if (snowSystems.Count == 0)
        {
            SceneObject.Destroy();
            return;
        }

        foreach (var system in snowSystems) system.Stop(clear: true);
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroDied, StopOnDeath);
        // Put the snow back into its level, so that it is unloaded with the level.
        Listen(LevelBase.LevelUnloadedEvent, GoHome);
    }

    private void StopOnDeath() => StopParticles(true);

    private void GoHome(LevelBase level)
    {
        StopParticles(true);
        if (home != null) SceneObject.SetParent(home);
    }
}
