namespace Segno.Game;

// The content of a level, loaded piece by piece.
public partial class LevelBase
{
    public IReadOnlyList<PrefabLoader> LoadedObjectsCollection => throw new NotImplementedException();
    public bool AreResourcesLoaded => throw new NotImplementedException();

    /// <summary>Loads what is missing and calls back once; a failure ends in the menu.</summary>
    public void LoadResources(Action? OnResourcesLoaded) => throw new NotImplementedException();
    public void UnloadResources() => throw new NotImplementedException();
}
