namespace Segno.Engine;

/// <summary>The handle of a loaded scene.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    public bool IsLoaded { get; internal set; }

    internal List<SceneObject> RootList { get; } = [];
}
