namespace Segno.Game;

/// <summary>Has the shaders of a level ready before they are seen.</summary>
public sealed class ShadersController : Component
{
    /// <summary>Materials that wear them.</summary>
    [Authored] public List<Material> Collection = [];

    protected override void Awake()
    {
        foreach (var material in Collection) _ = material.Shader;
    }
}
