namespace Segno.Engine;

/// <summary>All loaded scenes. Loads and unloads scenes, and finds objects in them.</summary>
public static partial class World
{
    private static readonly List<Scene> Loaded = [];
    private static readonly List<SceneEntity> Dying = [];
    private static readonly HashSet<ISignal> Swept = [];
    private static readonly List<SceneLoading> Loadings = [];

    /// <summary>The scene that exists as long as the game runs. Objects that are added without a parent or another scene belong to it.</summary>
    public static Scene PermanentScene { get; private set; } = new("MainUI");
    public static IReadOnlyList<Scene> Scenes => Loaded;

    /// <summary>Whether a scene from a file is loaded.</summary>
    internal static bool HasLevel => Loaded.Count > 1;

    public static Signal<Scene> SceneLoaded = new();

    /// <summary>Raised when a scene is unloaded, while it is still in the list of loaded scenes.</summary>
    public static Signal<Scene> SceneUnloaded = new();

    /// <summary>
    /// Adds a detached tree to a scene. Before this method returns, components on active objects run <c>Awake</c>, and then the enabled ones run
    /// <c>OnEnable</c>.
    /// </summary>
    public static SceneObject Add(SceneObject root, Scene? scene = null)
    {
        scene ??= PermanentScene;
        scene.RootList.Add(root);
        root.Join(scene);
        return root;
    }

    /// <summary>
    /// Creates an object from the template at this path, below `parent` or in the permanent scene. If there is no such template, logs an error and returns
    /// null.
    /// </summary>
    public static SceneObject? Create(string templatePath, SceneObject? parent = null, Action<SceneObject>? fill = null)
    {
        if (Build(templatePath) is not { } root) return null;
        fill?.Invoke(root);
        root.SetParent(parent, keepWorldPose: false);
        return root;
    }

    public static IEnumerable<string> Templates => TypeTable.Templates.Keys;

    public static bool HasTemplate(string path) => TypeTable.Templates.ContainsKey(path);

    /// <summary>Creates a detached object from the template at this path. If there is no such template, logs an error and returns null.</summary>
    public static SceneObject? Build(string templatePath)
    {
        if (!TypeTable.Templates.TryGetValue(templatePath, out var build))
        {
            Log.Error($"There is no template {templatePath}");
            return null;
        }

        var root = build();
        root.Template = templatePath;
        return root;
    }

    /// <summary>Starts to load a scene file. All its objects enter the world in the same frame, after pending unloads are finished.</summary>
    public static SceneLoading LoadScene(string path)
    {
        var loading = SceneLoading.OfFile(path);
        Loadings.Add(loading);
        return loading;
    }

    /// <summary>Unloads a scene: its objects are destroyed at the end of this frame.</summary>
    public static SceneLoading UnloadScene(Scene scene)
    {
        if (Loadings.Find(loading => loading.IsUnloading && loading.Scene == scene) is { } under) return under;
        var unloading = SceneLoading.Away(scene);
        foreach (var root in scene.RootList.ToArray()) root.Destroy();
        Loadings.Add(unloading);
        return unloading;
    }

    /// <summary>Whether a scene file is just being loaded.</summary>
    internal static bool IsLoading => Loadings.Exists(static loading => !loading.IsUnloading);

    /// <summary>Whether a scene from a package is loaded or just being loaded.</summary>
    internal static bool HasPackage =>
        Loaded.Exists(static scene => scene.IsFromPackage) || Loadings.Exists(static loading => loading.IsFromPackage);

    internal static void DestroyLater(SceneObject root) => Dying.Add(root);

    internal static void RemoveLater(Component component) => Dying.Add(component);

    /// <summary>Queues a signal that has a destroyed listener. All queued signals are cleaned up together at the end of the frame.</summary>
    internal static void QueueListenerCleanup(ISignal signal) => Swept.Add(signal);

    // Completes the destruction of objects and components, and the unloading of scenes.
    internal static void FinishDestroyed()
    {
        for (var i = 0; i < Dying.Count; i++)
        {
            if (Dying[i] is SceneObject root) root.Finish();
            else if (Dying[i] is Component { IsFinished: false } component) component.SceneObject.EndComponent(component);
        }

        Dying.Clear();
        foreach (var signal in Swept) signal.DropDead();
        Swept.Clear();
        foreach (var unloading in Loadings.ToArray())
        {
            if (!unloading.IsUnloading) continue;
            // Destroys the objects that were added to the scene after the request to unload it.
            foreach (var root in unloading.Scene!.RootList.ToArray()) root.DestroyNow();
            SceneUnloaded.Raise(unloading.Scene!);
            Loaded.Remove(unloading.Scene!);
            unloading.Scene!.IsLoaded = false;
            unloading.Finish(null);
            Loadings.Remove(unloading);
        }

        ForgetFinished();
    }

    internal static void ContinueLoading()
    {
        if (Loadings.Exists(static loading => loading.IsUnloading)) return;
        for (var i = 0; i < Loadings.Count; i++)
        {
            var loading = Loadings[i];
            if (loading.IsUnloading || !loading.IsRead) continue;
            Loadings.RemoveAt(i--);
            if (loading.Build() is not { } root) continue;
            var scene = new Scene(loading.Name) { IsLoaded = true, IsFromPackage = loading.IsFromPackage };
            Loaded.Add(scene);
            LevelBudget.BeginLevel();
            Add(root, scene);
            LevelBudget.BeginDrawing();
            Painter.Prewarm(root);
            LevelBudget.EndDrawing();
            loading.Finish(scene);
            SceneLoaded.Raise(scene);
        }
    }

    internal static void Reset()
    {
        Loaded.Clear();
        Dying.Clear();
        Swept.Clear();
        Loadings.Clear();
        ResetRegistry();
        PermanentScene = new("MainUI") { IsLoaded = true };
        Loaded.Add(PermanentScene);
    }

    internal static void Close()
    {
        foreach (var scene in Loaded.AsEnumerable().Reverse().ToArray())
            foreach (var root in scene.RootList.ToArray())
                root.DestroyNow();
        FinishDestroyed();
    }
}
