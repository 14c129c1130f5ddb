namespace Segno.Engine;

/// <summary>All loaded scenes: searches over them, loading and unloading.</summary>
public static partial class World
{
    private static readonly List<Scene> Loaded = [];
    private static readonly List<SceneEntity> Dying = [];
    private static readonly HashSet<ISignal> Swept = [];
    private static readonly List<SceneLoading> Loadings = [];

    /// <summary>The scene that lives as long as the program; objects without a parent join it.</summary>
    public static Scene PermanentScene { get; private set; } = new("MainUI");
    public static IReadOnlyList<Scene> Scenes => Loaded;

    public static Signal<Scene> SceneLoaded = new();

    /// <summary>Raised while the scene still counts among the loaded ones.</summary>
    public static Signal<Scene> SceneUnloaded = new();

    /// <summary>Lets a finished tree enter a scene: all <c>Awake</c>s, then all <c>OnEnable</c>s run inside this call.</summary>
    public static SceneObject Add(SceneObject root, Scene? scene = null)
    {
        scene ??= PermanentScene;
        scene.RootList.Add(root);
        root.Join(scene);
        return root;
    }

    /// <summary>Builds the template registered under the path and lets it enter the world; null and one log line when there is none.</summary>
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

    /// <summary>Builds the template as a detached tree.</summary>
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

    /// <summary>Loads a scene file in the background; its objects enter the world in one frame, after the scenes that are going have gone.</summary>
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

    /// <summary>One of its listeners has ended. All that end with it are dropped together.</summary>
    internal static void SweepLater(ISignal signal) => Swept.Add(signal);

    // Objects that are destroyed while others end wait for the same pass.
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
            // Objects that have joined the scene since it was told to go.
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
            Painter.Introduce(root);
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
