/*
 * Gives the listed particle systems a shared colour at start, and again when the property receives
 * a different value.
 */
namespace Segno.Game;

/// <summary>Sets one colour for several particle systems.</summary>
[ForLevels]
public sealed class ColorComponent : Component
{
    [Authored] public List<ParticleSystem> particles = [];
    /// <summary>
    /// A direct write to this field after Start recolours nothing by itself; set the property
    /// instead.
    /// </summary>
    [Authored] public Color defaultColor = Color.White;

    public Color Color
    {
        get => defaultColor;
        set
        {
            if (value == defaultColor) return;
            defaultColor = value;
            Apply();
        }
    }

    protected override void Start() => Apply();

    private void Apply()
    {
        foreach (var system in particles)
            if (system != null) (system.StartColor, system.StartColorTo) = (defaultColor, defaultColor);
    }
}
