namespace Segno.Game;

/// <summary>Loads the current hat and attaches it to a head.</summary>
public sealed class HatLoader : Component
{
    /// <summary>The skin to which the head belongs.</summary>
    [Authored] public LineCustomizationNames name;
    [Authored] public HatLocation location;

    /// <summary>The parent of every hat except the Santa hat, whose parent is <see cref="hatPointXmas"/>.</summary>
    [Authored] public Transform? hatPoint;
    [Authored] public Transform? hatPointXmas;

    public HatType currentHat { get; private set; }

    /// <summary>Removes the current hat and puts on `hat` if the head can wear it. In the hat shop, the preview line wears `previewHat` instead.</summary>
    public void resetHat(HatType hat)
    {
        var isTriedOn = location == HatLocation.Preview && GameController.Instance.CurrentState == GameState.Ornament_Panel;
        currentHat = isTriedOn ? HatSelectionModel.Instance.previewHat : hat;
        Empty(hatPoint);
        Empty(hatPointXmas);
        var place = currentHat == HatType.SantaHat ? hatPointXmas : hatPoint;
        if (currentHat == HatType.None || place == null || !HatSelectionModel.Instance.CanWearHat(name, currentHat)) return;

        var loader = place.SceneObject.Get<PrefabLoader>() ?? place.SceneObject.Add<PrefabLoader>();
        loader.AllowUnload = true;
        loader.Unload();
        (loader.type, loader.OriginPrefabPath) = (PrefabLoader.LoaderType.Prefab, HatSelectionModel.Instance.GetHatPath(currentHat));
        loader.Load(() => Straighten(place.SceneObject.Children[^1].Transform), null);
    }

    public void setHatShowORHide(bool show)
    {
        if (hatPoint != null) hatPoint.SceneObject.IsActive = show;
        if (hatPointXmas != null) hatPointXmas.SceneObject.IsActive = show;
    }

    public void setHatLocation(HatLocation place) => location = place;

    protected override void Start() => resetHat(HatSelectionModel.Instance.CurrentHat);

    /// <summary>Resets the local position, rotation and scale, so that the object is aligned with its parent.</summary>
    internal static void Straighten(Transform thing)
    {
        thing.LocalPosition = Vector3.Zero;
        thing.LocalRotation = Quaternion.Identity;
        thing.LocalScale = Vector3.One;
    }

    private static void Empty(Transform? place)
    {
        if (place == null) return;
        foreach (var hat in place.SceneObject.Children.ToArray()) hat.Destroy();
    }
}

/// <summary>Where a head is shown.</summary>
public enum HatLocation
{
    Unknown = 0,
    Level = 1,
    Preview = 2,
}
