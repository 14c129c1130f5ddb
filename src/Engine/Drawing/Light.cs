namespace Segno.Engine;

/// <summary>A directional light or a point light.</summary>
[ForLevels]
public sealed class Light : Component
{
    [Authored] public LightKind Kind { get; set; } = LightKind.Directional;
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored, SceneCallable] public float Intensity { get; set; } = 1;

    /// <summary>The share of a directional light that a surface loses if it faces away from the light, from 0 to 1.</summary>
    [Authored] public float ShadowStrength { get; set; } = 1;

    /// <summary>The kind of shadows that level data asks for. It has no effect, because the engine draws no shadows.</summary>
    [Authored] public LightShadows Shadows { get; set; }

    /// <summary>The range of a point light in world units.</summary>
    [Authored] public float Range { get; set; } = 10;

    protected override void OnEnable() => Painter.Lights.Add(this);

    protected override void OnDisable() => Painter.Lights.Remove(this);
}

/// <summary>How a light shines: `Directional` in one direction everywhere, `Point` from its position to all sides.</summary>
public enum LightKind { Directional, Point }

/// <summary>The kinds of shadow that level data can ask for. They have no effect, because the engine draws no shadows.</summary>
public enum LightShadows { None, Hard, Soft }
