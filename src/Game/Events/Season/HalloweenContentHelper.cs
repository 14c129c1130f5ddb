/*
 * Turns Halloween content on and off as a pair of opposite steps. Initialize only marks the
 * component as ready; OnEnable then passes the state of the season to ApplyHalloween, which does
 * the work if that state has changed.
 */
namespace Segno.Game;

/// <summary>Adds an object during Halloween, and swaps another object for its Halloween version.</summary>
public sealed class HalloweenContentHelper : Component
{
    private SceneObject? loadedContent;
    private bool isInitialized;
    /// <summary>
    /// Starts as false, so a first call with false changes nothing and the objects stay as
    /// authored.
    /// </summary>
    private bool isHalloweenShown;

    /// <summary>The path of the template of the added object.</summary>
    [Authored] public string contentToLoadPath = "Halloween/";
    [Authored] public SceneObject? objectToHide;
    [Authored] public SceneObject? objectToShow;

    public void ApplyHalloween(bool halloween)
    {
        // Without this check, each enabling during Halloween would load another copy and lose the
        // reference to the previous one.
        if (halloween == isHalloweenShown) return;
        isHalloweenShown = halloween;
        if (halloween && contentToLoadPath.Length > 0)
        {
            loadedContent = Resources.Load<SceneObject>(contentToLoadPath);
            loadedContent.OrNull()?.SetParent(SceneObject, keepWorldPose: false);
        }
        else
        {
            // Also reached during Halloween if the path is empty; there is then nothing to
            // destroy.
            loadedContent.OrNull()?.Destroy();
            loadedContent = null;
        }

        if (objectToHide != null) objectToHide.IsActive = !halloween;
        if (objectToShow != null) objectToShow.IsActive = halloween;
    }

    protected override void Awake() => PluginManager.WhenReady(Initialize);

    protected override void OnEnable()
    {
        if (isInitialized) ApplyHalloween(SpecialEventsController.Instance.IsEvent(SpecialEventType.HALLOWEEN));
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= Initialize;

    private void Initialize() => isInitialized = true;
}
