namespace Segno.Game;

/// <summary>Particles of a head that point where the line is heading.</summary>
public sealed class ModuleCharacter : Component
{
    [Authored] public ParticleSystem[] pss = [];

    /// <summary>Whose heading they take.</summary>
    [Authored] public Transform resultTransform = null!;

    protected override void Update()
    {
        var heading = resultTransform.EulerAngles.Y;
        foreach (var particles in pss) particles.StartAngles = (particles.StartAngles ?? default) with { Y = heading };
    }
}
