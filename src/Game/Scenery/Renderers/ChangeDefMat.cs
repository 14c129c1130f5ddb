namespace Segno.Game;

/// <summary>Gives another material to all on and below its object that wear the one of a name. Nothing gives the old one back.</summary>
[ForLevels]
public sealed class ChangeDefMat : Component
{
    [Authored] public Material TempMat = null!;

    /// <summary>Of the material to replace.</summary>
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
