namespace Segno.Game;

/// <summary>Gives the coming particles of its object one of three colours.</summary>
[ForLevels]
public sealed class Lights : Component
{
    private ParticleSystem? particles;

    /// <summary>1 is blue, 2 red, 3 green.</summary>
    [SceneCallable]
    public void SwitchColor(int code)
    {
        Color? color = code switch { 1 => new(0, 0, 1), 2 => new(1, 0, 0), 3 => new(0, 1, 0), _ => null };
        if (particles != null && color is { } light) (particles.StartColor, particles.StartColorTo) = (light, light);
    }

    protected override void Start() => particles = SceneObject.Get<ParticleSystem>();
}
