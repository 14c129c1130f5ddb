namespace Segno.Game;

/// <summary>Particles of a head that point in the direction of the line.</summary>
public sealed class ModuleCharacter : Component
{
    [Authored] public ParticleSystem[] pss = [];

    /// <summary>The transform whose direction the particles take.</summary>
    [Authored] public Transform resultTransform = null!;

    protected override void Update()
    {
        var heading = resultTransform.EulerAngles.Y;
        foreach (var particles in pss) particles.StartAngles = (particles.StartAngles ?? default) with { Y = heading };
    }
}
