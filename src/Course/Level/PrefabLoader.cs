namespace Segno.Game;

/// <summary>Loads and unloads a scene or a template.</summary>
public sealed class PrefabLoader : Component
{
    private SceneObject? loadedPref;
    private bool isPrefabWanted;
    private BundleLoadProgress? asyncOperation;
    private Scene? loadedScene;
    private Action? onCompleted;
    private Action? onFail;

    /// <summary>The kinds of content that can be loaded.</summary>
    public enum LoaderType { Scene = 0, Prefab = 1 }

    [Authored] public LoaderType type;

    /// <summary>The path of the template that becomes a child of this object. Only used if `type` is `Prefab`.</summary>
    [Authored] public string OriginPrefabPath = "";

    /// <summary>The name of the scene without the prefix "Level".</summary>
    [Authored] public string SceneName = "";
    [Authored] public bool AllowUnload = true;

    public bool Loaded => type == LoaderType.Scene ? loadedScene is not null : loadedPref != null;
    public float LoadedProgress => Loaded ? 1 : asyncOperation?.GetProgress() ?? 0;

    /// <summary>The root of the loaded content: the first object of a scene, or the loader's own object for a template.</summary>
    public SceneObject? ObstacleContainersHolder { get; set; }

    public string getSceneName() => "Level" + SceneName;

    public void Load() => Load(null, null);

    /// <summary>Loads the content. If it is already loaded, does nothing and calls neither callback.</summary>
    public void Load(Action? onCompleted, Action? onFail)
    {
        if (Loaded) return;
        (this.onCompleted, this.onFail) = (onCompleted, onFail);
        if (type == LoaderType.Prefab)
        {
            ObstacleContainersHolder = SceneObject;
            isPrefabWanted = true;
        }
        else
        {
            var level = LevelsController.FocusedOrCurrentLevel;
            if (level == null) level = SceneObject.FindAbove<LevelBase>();
            asyncOperation = Surroundings.Instance.LoadScene(level.OrNull()?.LevelInAppName ?? LevelInAppName.LENGTH, getSceneName());
        }
    }

    public void Unload()
    {
        if (!AllowUnload) return;
        ObstacleContainersHolder = null;
        onCompleted = onFail = null;
        isPrefabWanted = false;
        loadedPref.OrNull()?.DestroyNow();
        loadedPref = null;
        asyncOperation?.Drop();
        asyncOperation = null;
        if (loadedScene is null) return;
        World.UnloadScene(loadedScene);
        loadedScene = null;
        CameraHolder.INSTANCE?.setPostProcessingDisable();
    }

    protected override void Update()
    {
        if (isPrefabWanted)
        {
            isPrefabWanted = false;
            loadedPref = Resources.Load<SceneObject>(OriginPrefabPath);
            if (loadedPref != null) loadedPref.SetParent(SceneObject, keepWorldPose: false);
            Finish(loadedPref != null);
        }
        else if (asyncOperation is { } operation && operation.IsDone())
        {
            asyncOperation = null;
            loadedScene = operation.Scene;
            ObstacleContainersHolder = loadedScene?.Roots.FirstOrDefault();
            if (ObstacleContainersHolder != null) CameraHolder.INSTANCE?.setPostProcessing();
            Finish(ObstacleContainersHolder != null);
        }
    }

    private void Finish(bool isThere)
    {
        var (completed, fail) = (onCompleted, onFail);
        onCompleted = onFail = null;
        if (isThere)
        {
            completed?.Invoke();
            return;
        }

        if (fail is not null) Run(OnFail(fail));
        Unload();
    }

    private IEnumerator OnFail(Action fail)
    {
        Log.Error($"Fail to load '{type}' from path: {OriginPrefabPath}");
        yield return Wait.EndOfFrame;
        fail();
    }
}
