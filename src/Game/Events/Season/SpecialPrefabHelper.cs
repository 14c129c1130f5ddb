namespace Segno.Game;

/// <summary>Makes an object ready for the content that a season hangs below it.</summary>
public class SpecialPrefabHelper : Component
{
    [Authored] public SpecialEventPrefabType type;

    protected PrefabLoader? prefabLoader;
    protected MeshRenderer? meshRenderer;

    /// <summary>Hangs on what the season has for this place.</summary>
    internal void Wear(SpecialEventType season)
    {
        if (prefabLoader.OrNone() is not { } loader) return;
        loader.Unload();
        loader.OriginPrefabPath = SeasonDress.PathOf(season, type);
        loader.IsEnabled = Resources.Has(loader.OriginPrefabPath);
        if (loader.IsEnabled) loader.Load();
    }

    protected override void Awake() => Prepare();

    protected override void OnDestroy() => prefabLoader.OrNone()?.Unload();

    protected void Prepare()
    {
        if (type == SpecialEventPrefabType.NONE) return;
        prefabLoader = SceneObject.Get<PrefabLoader>()
            ?? SceneObject.Add<PrefabLoader>(static loader =>
            {
                (loader.AllowUnload, loader.type) = (true, PrefabLoader.LoaderType.Prefab);
                // Nobody waits for it while there is nothing to load.
                loader.IsEnabled = false;
            });
        meshRenderer = SceneObject.Get<MeshRenderer>();
        SpecialEventsController.Instance.RegisterHelper(this);
    }
}

/// <summary>The same for objects that code makes, which name their place later.</summary>
public sealed class SpecialPrefabHelperFromCode : SpecialPrefabHelper
{
    public void Init(SpecialEventPrefabType mType)
    {
        type = mType;
        Prepare();
    }

    protected override void Awake() { }
}
