namespace Segno.Engine;

/// <summary>A loaded scene, addressed by this handle rather than by its name.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => throw new NotImplementedException();
    public bool IsLoaded => throw new NotImplementedException();
}

/// <summary>Progress of a scene that is being loaded or unloaded; a routine can wait for it.</summary>
public sealed class SceneLoading : IWait
{
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public Scene? Scene => throw new NotImplementedException();

    /// <summary>What went wrong, null when nothing did.</summary>
    public string? Error => throw new NotImplementedException();

    bool IWait.IsOver => IsDone;
}
