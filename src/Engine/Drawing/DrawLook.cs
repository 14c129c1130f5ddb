using System.Numerics;

namespace Segno.Engine;

/// <summary>The fog, the light and the scenery effects of a render pass.</summary>
public struct DrawLook
{
    public const int MaxPointLights = 4;

    public bool HasFog;
    public Color FogColor;
    public float FogStart;
    public float FogEnd;

    /// <inheritdoc cref="SceneLook.Ground"/>
    public float? Ground;

    /// <inheritdoc cref="SceneLook.Foot"/>
    public float Foot;

    /// <inheritdoc cref="SceneLook.Head"/>
    public Vector3? Head;

    /// <inheritdoc cref="SceneLook.Recess"/>
    public float Recess;

    /// <inheritdoc cref="SceneLook.PathLift"/>
    public float PathLift;
    public Color Ambient;

    /// <summary>The direction in which the main light shines.</summary>
    public Vector3 LightDirection;
    public Color LightColor;

    /// <summary>The share of the main light that a surface loses if it faces away from the light, from 0 to 1.</summary>
    public float ShadowStrength;
    public int PointLightCount;
    public PointLights Points;

    /// <summary>A point light: its position, its range in world units and its colour.</summary>
    public record struct PointLight(Vector3 Position, float Range, Color Color);

    /// <summary>A fixed-size buffer for the point lights.</summary>
    [System.Runtime.CompilerServices.InlineArray(MaxPointLights)]
    public struct PointLights
    {
        private PointLight first;
    }
}
