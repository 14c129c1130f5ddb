namespace Segno.Engine;

/// <summary>All loaded scenes: searches, loading and unloading.</summary>
public static partial class World
{
    private static readonly List<Scene> Loaded = [];
    private static readonly List<SceneEntity> Dying = [];
    private static readonly HashSet<ISignal> Swept = [];
    private static readonly List<SceneLoading> Loadings = [];

    /// <summary>The scene that exists as long as the program. Objects without a parent belong to it.</summary>
    public static Scene PermanentScene { get; private set; } = new("MainUI");
    public static IReadOnlyList<Scene> Scenes => Loaded;

    public static Signal<Scene> SceneLoaded = new();

    /// <summary>Raised when a scene is unloaded, while it is still in the list of loaded scenes.</summary>
    public static Signal<Scene> SceneUnloaded = new();

    /// <summary>Adds a detached tree to a scene. First all <c>Awake</c>, then all <c>OnEnable</c> callbacks run inside this call.</summary>
    public static SceneObject Add(SceneObject root, Scene? scene = null)
    {
        scene ??= PermanentScene;
        scene.RootList.Add(root);
        root.Join(scene);
        return root;
    }

    /// <summary>Creates the template at this path and adds it to the world. Returns null and logs a line if there is no such template.</summary>
    public static SceneObject? Create(string templatePath, SceneObject? parent = null, Action<SceneObject>? fill = null)
    {
        if (Build(templatePath) is not { } root) return null;
        fill?.Invoke(root);
        root.SetParent(parent, keepWorldPose: false);
        return root;
    }

    /// <summary>The paths of all templates.</summary>
    public static IEnumerable<string> Templates => TypeTable.Templates.Keys;

    public static bool HasTemplate(string path) => TypeTable.Templates.ContainsKey(path);

    /// <summary>Creates the template as a detached tree. Returns null and logs a line if there is no such template.</summary>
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

    /// <summary>
    /// Loads a scene file in the background. Its objects enter the world in one frame, after all scenes that are being unloaded have gone.
    /// </summary>
    public static SceneLoading LoadScene(string path)
    {
        var loading = SceneLoading.OfFile(path);
        Loadings.Add(loading);
        return loading;
    }

    /// <summary>Destroys the scene's objects at the end of this frame.</summary>
    public static SceneLoading UnloadScene(Scene scene)
    {
        if (Loadings.Find(loading => loading.IsUnloading && loading.Scene == scene) is { } under) return under;
        var unloading = SceneLoading.Away(scene);
        foreach (var root in scene.RootList.ToArray()) root.Destroy();
        Loadings.Add(unloading);
        return unloading;
    }

    internal static void DestroyLater(SceneObject root) => Dying.Add(root);

    internal static void RemoveLater(Component component) => Dying.Add(component);

    /// <summary>Queues a signal whose listener was destroyed. All signals are cleaned up together at the end of the frame.</summary>
    internal static void QueueListenerCleanup(ISignal signal) => Swept.Add(signal);

    // Finishes all destroyed objects, also those that are destroyed during this pass.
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
            // Destroys the objects that joined the scene after it was told to unload.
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
            var scene = new Scene(loading.Name) { IsLoaded = true };
            Loaded.Add(scene);
            Add(root, scene);
            Painter.Prewarm(root);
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
