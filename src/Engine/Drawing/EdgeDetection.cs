namespace Segno.Engine;

/// <summary>Draws the edges of solid things over the picture of the camera on its object, found by depth.</summary>
[ForLevels]
public sealed class EdgeDetection : Component
{
    private readonly Material effect = new(Shaders.Edges);
    private Camera? camera;

    /// <summary>The larger, the smaller steps in depth are edges.</summary>
    [Authored] public float SensitivityDepth { get => effect.GetFloat("_SensitivityDepth"); set => effect.SetFloat("_SensitivityDepth", value); }

    /// <summary>The larger, the fainter weak edges are against strong ones.</summary>
    [Authored] public float EdgeExponent { get => effect.GetFloat("_EdgeExponent"); set => effect.SetFloat("_EdgeExponent", value); }

    /// <summary>How wide the edges are, in pixels.</summary>
    [Authored] public float SampleDistance { get => effect.GetFloat("_SampleDistance"); set => effect.SetFloat("_SampleDistance", value); }

    /// <summary>0 shows the whole picture, 1 only its edges over the background's colour.</summary>
    [Authored] public float EdgesOnly { get => effect.GetFloat("_EdgesOnly"); set => effect.SetFloat("_EdgesOnly", value); }
    [Authored] public Color Background { get => effect.GetColor("_BackgroundColor"); set => effect.SetColor("_BackgroundColor", value); }

    protected override void OnEnable()
    {
        camera = SceneObject.Get<Camera>();
        if (camera != null) camera.Effects.Add(effect);
    }

    protected override void OnDisable()
    {
        if (camera != null) camera.Effects.Remove(effect);
    }
}
