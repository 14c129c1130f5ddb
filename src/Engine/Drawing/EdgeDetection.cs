namespace Segno.Engine;

/// <summary>Draws the edges of solid objects, found by depth, over the picture of the camera on the same object.</summary>
[ForLevels]
public sealed class EdgeDetection : Component
{
    private readonly Material effect = new(Shaders.Edges);
    private Camera? camera;

    /// <summary>How sensitive the edge detection is to depth: larger values find smaller steps.</summary>
    [Authored] public float SensitivityDepth { get => effect.GetFloat("_SensitivityDepth"); set => effect.SetFloat("_SensitivityDepth", value); }

    /// <summary>How much weak edges fade compared with strong ones: larger values fade them more.</summary>
    [Authored] public float EdgeExponent { get => effect.GetFloat("_EdgeExponent"); set => effect.SetFloat("_EdgeExponent", value); }

    /// <summary>The width of the edges in pixels.</summary>
    [Authored] public float SampleDistance { get => effect.GetFloat("_SampleDistance"); set => effect.SetFloat("_SampleDistance", value); }

    /// <summary>0 shows the whole picture, 1 shows only the edges on the background colour.</summary>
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
