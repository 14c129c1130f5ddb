namespace Segno.Game;

/// <summary>Loads one piece of content when asked and lets it go again.</summary>
public sealed class PrefabLoader : Component
{
    /// <summary>What a loader loads.</summary>
    public enum LoaderType { Scene = 0, Prefab = 1 }

    [Authored] public LoaderType type;
    [Authored] public string OriginPrefabPath = "";

    /// <summary>The scene is called "Level" and this.</summary>
    [Authored] public string SceneName = "";
    [Authored] public bool AllowUnload = true;

    public bool Loaded => throw new NotImplementedException();
    public float LoadedProgress => throw new NotImplementedException();

    /// <summary>Root of what was loaded: the scene's first object, or the loader's own.</summary>
    public SceneObject? ObstacleContainersHolder { get; set; }

    public string getSceneName() => "Level" + SceneName;
    public void Load() => Load(null, null);
    public void Load(Action? onCompleted, Action? onFail) => throw new NotImplementedException();
    public void Unload() => throw new NotImplementedException();
}
