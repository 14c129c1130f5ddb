namespace Segno.Engine;

/// <summary>A scene and its root objects.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    public bool IsLoaded { get; internal set; }

    internal List<SceneObject> RootList { get; } = [];
}
