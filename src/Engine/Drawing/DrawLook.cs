using System.Numerics;

namespace Segno.Engine;

/// <summary>Fog and light of a pass.</summary>
public struct DrawLook
{
    public const int MostPointLights = 4;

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

    /// <summary>The way the main light shines.</summary>
    public Vector3 LightDirection;
    public Color LightColor;

    /// <summary>How much darker the sides are that turn away from the main light, 0 to 1.</summary>
    public float ShadowStrength;
    public int PointLightCount;
    public PointLights Points;

    /// <summary>A lamp: its place, how far it reaches, its colour.</summary>
    public record struct PointLight(Vector3 Position, float Range, Color Color);

    /// <summary>Room for the point lights.</summary>
    [System.Runtime.CompilerServices.InlineArray(MostPointLights)]
    public struct PointLights
    {
        private PointLight first;
    }
}
