namespace Segno.Engine;

/// <summary>The one directional light of a scene, or a point light.</summary>
[ForLevels]
public sealed class Light : Component
{
    [Authored] public LightKind Kind { get; set; } = LightKind.Directional;
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored, SceneCallable] public float Intensity { get; set; } = 1;

    /// <summary>How much darker the sides are that turn away from a directional light, 0 to 1.</summary>
    [Authored] public float ShadowStrength { get; set; } = 1;

    /// <summary>The kind of shadows that level data wants. Kept for code that asks; depth comes from colour, fog and light.</summary>
    [Authored] public LightShadows Shadows { get; set; }

    /// <summary>How far a point light reaches.</summary>
    [Authored] public float Range { get; set; } = 10;

    protected override void OnEnable() => Painter.Lights.Add(this);

    protected override void OnDisable() => Painter.Lights.Remove(this);
}

/// <summary>Kinds of light.</summary>
public enum LightKind { Directional, Point }

/// <summary>Kinds of shadow.</summary>
public enum LightShadows { None, Hard, Soft }
