namespace Segno.Game;

/// <summary>Has shaders ready that its level shows only later. A run would falter where they are first seen.</summary>
[ForLevels]
public sealed class ShadersController : Component
{
    /// <summary>Materials that wear them.</summary>
    [Authored] public List<Material> Collection = [];

    // The engine draws one of each kind in a new scene, also of what is off.
    protected override void Awake()
    {
        var samples = new SceneObject("Samples", SceneObject) { IsActive = false };
        foreach (var material in Collection) samples.Solid("Cube", default, Vector3.One, material);
    }
}
