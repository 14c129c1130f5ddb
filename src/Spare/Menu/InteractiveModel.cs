/*
 * Rotates through groups of images, one step per Awake. Awake advances the stored index, hides the
 * object and registers Refresh for when the plugins are ready. Refresh then sets the visibility,
 * brings the index into range and fills the images.
 */
namespace Segno.Game;

/// <summary>Images that open the web pages of partners. They are always hidden in this version.</summary>
public sealed class InteractiveModel : Component
{
    /// <summary>
    /// The stored key is this constant's own name, so renaming it would lose the saved index.
    /// </summary>
    private const string currentIndexString = nameof(currentIndexString);

    [Authored] public List<Image> objList = [];
    [Authored] public List<ImageGroupTurnToH5> sprite_list_ApplicationTreasure = [];
    [Authored] public List<ImageGroupTurnToH5> sprite_list = [];

    public int currentIndex { get; private set; } = -1;

    private static AdsPlaybackController Store => AdsPlaybackController.Instance;

    private static bool IsOffered => Store.IsChannelCn() && (Store.AlwaysFalse() || Store.AlwaysFalse2());

    private List<ImageGroupTurnToH5> Groups => Store.AlwaysFalse() ? sprite_list : sprite_list_ApplicationTreasure;

    [SceneCallable] public void Show() => Refresh();

    public void Refresh()
    {
        SceneObject.IsActive = IsOffered;
        // Without a group, the indexing below would fail.
        if (!IsOffered || Groups.Count == 0) return;
        // Must precede the lookup, because Awake can leave the index past the end: 5 with 3 groups
        // becomes 2.
        Keep(RefreshByDate());
        // Zip ends with the shorter list, so surplus images keep their sprite.
        foreach (var (image, picture) in objList.Zip(Groups[currentIndex].sprite)) image.Sprite = picture;
    }

    /// <summary>Returns the index of the current group of images.</summary>
    public int RefreshByDate() =>
        !Store.AlwaysFalse() && !Store.AlwaysFalse2() ? 0 : Groups.Count == 0 ? Math.Abs(currentIndex) : Math.Abs(currentIndex % Groups.Count);

    /// <summary>Opens the web page of a partner.</summary>
    [SceneCallable]
    public void OnClick(int slot) =>
        App.OpenAddress(PluginManager.GetLocalParameter((Store.AlwaysFalse() ? "interactiveAdPage" : "applicationTreasurePage") + slot));

    protected override void Awake()
    {
        // The default of -1 makes the first index 0.
        Keep(PlayerDataStore.Instance.GetInt(currentIndexString, -1) + 1);
        PluginManager.WhenReady(Refresh);
        SceneObject.IsActive = false;
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= Refresh;

    private void Keep(int index) => PlayerDataStore.Instance.SetInt(currentIndexString, currentIndex = index);
}

/// <summary>Images that are shown together.</summary>
[Authored]
public sealed class ImageGroupTurnToH5
{
    public List<Sprite> sprite = [];
}
