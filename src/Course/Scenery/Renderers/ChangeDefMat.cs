namespace Segno.Game;

/// <summary>Replaces a material, found by name, on its object and the active objects below it. The old material is not restored.</summary>
[ForLevels]
public sealed class ChangeDefMat : Component
{
    [Authored] public Material TempMat = null!;

    /// <summary>Name of the material to replace.</summary>
    [Authored] public string name = "";

    public Renderer[] allRends { get; private set; } = [];
    public List<Renderer> rendsToChange { get; private set; } = [];

    [SceneCallable]
    public void FindAll()
    {
        allRends = [.. SceneObject.FindAll<Renderer>()];
        rendsToChange = [.. allRends.Where(renderer => renderer.SharedMaterial.Name == name)];
    }

    [SceneCallable]
    public void ChangeAll()
    {
        foreach (var renderer in rendsToChange) renderer.SharedMaterial = TempMat;
    }

    protected override void Awake()
    {
        FindAll();
        ChangeAll();
    }
}
