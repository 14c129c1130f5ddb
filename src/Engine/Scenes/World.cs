namespace Segno.Engine;

/// <summary>All loaded scenes: searches over them, loading and unloading.</summary>
public static class World
{
    /// <summary>The scene that lives as long as the program; objects without a parent join it.</summary>
    public static Scene PermanentScene => throw new NotImplementedException();
    public static IReadOnlyList<Scene> Scenes => throw new NotImplementedException();

    public static Signal<Scene> SceneLoaded = new();

    /// <summary>Raised while the scene still counts among the loaded ones.</summary>
    public static Signal<Scene> SceneUnloaded = new();

    /// <summary>Lets a finished tree enter a scene: all <c>Awake</c>s, then all <c>OnEnable</c>s run inside this call.</summary>
    public static SceneObject Add(SceneObject root, Scene? scene = null) => throw new NotImplementedException();

    /// <summary>Builds the template registered under the path and lets it enter the world; null and one log line when there is none.</summary>
    public static SceneObject? Create(string templatePath, SceneObject? parent = null, Action<SceneObject>? fill = null) => throw new NotImplementedException();

    /// <summary>Loads a scene file in the background; its objects enter the world in one frame.</summary>
    public static SceneLoading LoadScene(string path) => throw new NotImplementedException();

    public static SceneLoading UnloadScene(Scene scene) => throw new NotImplementedException();

    /// <summary>Runs every due <c>Start</c> until none is left.</summary>
    public static void RunPendingStarts() => throw new NotImplementedException();

    /// <summary>First component of the type on an active object, disabled ones included.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class => throw new NotImplementedException();
    public static SceneObject? FindObject(string name, bool includeInactive = false) => throw new NotImplementedException();
    public static SceneObject? FindByTag(string tag, bool includeInactive = false) => throw new NotImplementedException();
}
