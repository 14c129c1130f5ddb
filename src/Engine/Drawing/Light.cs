namespace Segno.Engine;

/// <summary>The one directional light of a scene, or a point light.</summary>
public sealed class Light : Component
{
    [Authored] public LightKind Kind { get; set; } = LightKind.Directional;
    [Authored] public Color Color { get; set; } = Color.White;
    [Authored] public float Intensity { get; set; } = 1;
    [Authored] public float ShadowStrength { get; set; } = 1;
    [Authored] public float Range { get; set; } = 10;
}

/// <summary>Kinds of light.</summary>
public enum LightKind { Directional, Point }

/// <summary>Fog, ambient light and sky, shared by all cameras.</summary>
public static class SceneLook
{
    public static bool IsFogOn { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static Color FogColor { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static float FogStart { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static float FogEnd { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static Color AmbientColor { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static float AmbientIntensity { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static Material? Sky { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
