namespace Segno.Engine;

/// <summary>Draws dark lines along the edges of solid objects, for the camera on the same object. It finds the edges in the depth texture.</summary>
[ForLevels]
public sealed class EdgeDetection : Component
{
    private readonly Material effect = new(Shaders.Edges);
    private Camera? camera;

    /// <summary>How strongly edges are darkened. Larger values also show weaker edges.</summary>
    [Authored] public float SensitivityDepth { get => effect.GetFloat("_SensitivityDepth"); set => effect.SetFloat("_SensitivityDepth", value); }

    /// <summary>The exponent of the darkness of an edge. Larger values fade weak edges more than strong ones.</summary>
    [Authored] public float EdgeExponent { get => effect.GetFloat("_EdgeExponent"); set => effect.SetFloat("_EdgeExponent", value); }

    /// <summary>The distance in pixels between the points whose depths are compared. Larger values make wider lines.</summary>
    [Authored] public float SampleDistance { get => effect.GetFloat("_SampleDistance"); set => effect.SetFloat("_SampleDistance", value); }

    /// <summary>How far the background colour replaces the image between the edges, 0 to 1.</summary>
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
