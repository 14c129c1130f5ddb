namespace Segno.Game;

/// <summary>Sets the colour of new particles on its object to one of three colours.</summary>
[ForLevels]
public sealed class Lights : Component
{
    private ParticleSystem? particles;

    /// <summary>Sets the colour of new particles: 1 is blue, 2 red, 3 green. Other values change nothing.</summary>
    [SceneCallable]
    public void SwitchColor(int code)
    {
        Color? color = code switch { 1 => new(0, 0, 1), 2 => new(1, 0, 0), 3 => new(0, 1, 0), _ => null };
        if (particles != null && color is { } light) (particles.StartColor, particles.StartColorTo) = (light, light);
    }

    protected override void Start() => particles = SceneObject.Get<ParticleSystem>();
}
