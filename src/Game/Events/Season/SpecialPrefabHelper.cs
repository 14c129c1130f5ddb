namespace Segno.Game;

/// <summary>Makes an object ready for the content that a season hangs below it.</summary>
public class SpecialPrefabHelper : Component
{
    [Authored] public SpecialEventPrefabType type;

    protected PrefabLoader? prefabLoader;
    protected MeshRenderer? meshRenderer;

    protected override void Awake() => Prepare();

    protected override void OnDestroy() => prefabLoader.OrNone()?.Unload();

    protected void Prepare()
    {
        if (type == SpecialEventPrefabType.NONE) return;
        prefabLoader = SceneObject.Get<PrefabLoader>()
            ?? SceneObject.Add<PrefabLoader>(static loader => (loader.AllowUnload, loader.type) = (true, PrefabLoader.LoaderType.Prefab));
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
