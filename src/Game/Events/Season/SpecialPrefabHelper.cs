namespace Segno.Game;

/// <summary>Prepares an object so that a season can add content below it.</summary>
public class SpecialPrefabHelper : Component
{
    [Authored] public SpecialEventPrefabType type;

    protected PrefabLoader? prefabLoader;
    protected MeshRenderer? meshRenderer;

    /// <summary>Loads the season's content for this position, if there is any.</summary>
    internal void Wear(SpecialEventType season)
    {
        if (prefabLoader.OrNull() is not { } loader) return;
        loader.Unload();
        loader.OriginPrefabPath = SeasonDress.PathOf(season, type);
        loader.IsEnabled = Resources.Has(loader.OriginPrefabPath);
        if (loader.IsEnabled) loader.Load();
    }

    protected override void Awake() => Prepare();

    protected override void OnDestroy() => prefabLoader.OrNull()?.Unload();

    protected void Prepare()
    {
        if (type == SpecialEventPrefabType.NONE) return;
        prefabLoader = SceneObject.Get<PrefabLoader>()
            ?? SceneObject.Add<PrefabLoader>(static loader =>
            {
                (loader.AllowUnload, loader.type) = (true, PrefabLoader.LoaderType.Prefab);
                // Disable the loader while there is nothing to load, or other code would wait for it.
                loader.IsEnabled = false;
            });
        meshRenderer = SceneObject.Get<MeshRenderer>();
        SpecialEventsController.Instance.RegisterHelper(this);
    }
}

/// <summary>
/// A variant of <see cref="SpecialPrefabHelper"/> for code that first adds the component and then sets the position with <see cref="Init"/>.
/// </summary>
public sealed class SpecialPrefabHelperFromCode : SpecialPrefabHelper
{
    public void Init(SpecialEventPrefabType mType)
    {
        type = mType;
        Prepare();
    }

    protected override void Awake() { }
}
