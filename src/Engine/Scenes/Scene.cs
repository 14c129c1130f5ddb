namespace Segno.Engine;

/// <summary>A scene and its root objects.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    public bool IsLoaded { get; internal set; }

    /// <summary>Whether the scene comes from a package. Its work is then limited.</summary>
    internal bool IsFromPackage { get; init; }

    internal List<SceneObject> RootList { get; } = [];
}
