namespace Segno.Game;

/// <summary>Prepares shaders that the level shows only later. Otherwise the run would stutter when they first appear.</summary>
[ForLevels]
public sealed class ShadersController : Component
{
    /// <summary>Materials with the shaders to prepare.</summary>
    [Authored] public List<Material> Collection = [];

    // Creates an inactive cube for each material. The engine draws each mesh and shader of a new scene once, even those of inactive objects, so the
    // shaders are ready before the run.
    protected override void Awake()
    {
        var samples = new SceneObject("Samples", SceneObject) { IsActive = false };
        foreach (var material in Collection) samples.Solid("Cube", default, Vector3.One, material);
    }
}
