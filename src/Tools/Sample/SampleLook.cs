using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of the sample, and the settings of the whole scene: fog, sky and ambient light.</summary>
public sealed class SampleLook : Component
{
    public static readonly Color Haze = new(0.42f, 0.36f, 0.55f);
    public static readonly Color Night = new(0.13f, 0.12f, 0.25f);
    public static readonly Color Stone = new(0.34f, 0.3f, 0.48f);
    public static readonly Color Pale = new(0.78f, 0.73f, 0.88f);
    public static readonly Color Accent = new(1, 0.7f, 0.32f);

    protected override void OnEnable()
    {
        SceneLook.IsFogOn = true;
        SceneLook.FogColor = Haze;
        SceneLook.FogStart = 24;
        SceneLook.FogEnd = 75;
        (SceneLook.AmbientColor, SceneLook.AmbientIntensity) = (new(0.62f, 0.6f, 0.8f), 0.75f);

        // The fog has the sky's lower colour, so that the ground blends into it.
        var sky = new Material(Shaders.Sky) { Color = Haze };
        sky.SetColor("_TopColor", Night);
        sky.SetFloat("_Stars", 0.7f);
        SceneLook.Sky = sky;
    }
}
