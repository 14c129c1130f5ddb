namespace Segno.Game;

/// <summary>Puts the hat on a head that has a place for one.</summary>
public sealed class HatLoader : Component
{
    /// <summary>The skin that the head belongs to.</summary>
    [Authored] public LineCustomizationNames name;
    [Authored] public HatLocation location;

    /// <summary>Where hats sit; one of them hangs down and has a place of its own.</summary>
    [Authored] public Transform? hatPoint;
    [Authored] public Transform? hatPointXmas;

    public HatType currentHat { get; private set; }

    /// <summary>Takes the present hat off and puts on this one; in the hat shop that which is tried on.</summary>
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

    /// <summary>Lets a thing stand as the place that it hangs on says.</summary>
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

/// <summary>Where a head is seen.</summary>
public enum HatLocation
{
    Unknown = 0,
    Level = 1,
    Preview = 2,
}
