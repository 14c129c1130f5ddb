namespace Segno.Game;

/// <summary>Prepares shaders that the level shows only later, so that the run does not stutter when they first appear.</summary>
[ForLevels]
public sealed class ShadersController : Component
{
    /// <summary>Materials with the shaders to prepare.</summary>
    [Authored] public List<Material> Collection = [];

    // The engine prepares the shaders of all objects in a new scene, even of inactive ones. So one inactive cube for each material is enough.
    protected override void Awake()
    {
        var samples = new SceneObject("Samples", SceneObject) { IsActive = false };
        foreach (var material in Collection) samples.Solid("Cube", default, Vector3.One, material);
    }
}
