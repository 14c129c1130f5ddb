/*
 * Shows the dot if at least one skin is new or a stored request is pending. Enabling the object, a
 * completed cloud load and a press all lead to `Refresh`, whose routine reads both sources one
 * frame later. Two factory methods build the rotating picture and the dot itself.
 */
namespace Segno.Game;

/// <summary>Shows a dot on the button of the skin shop for new skins, and when another feature requests the dot.</summary>
public sealed class HeadShopButtonImage : Component
{
    private const string RequestKey = "HeadShopButtonImagesClicked";

    private Routine? refreshing;

    [Authored] public SceneObject RedDotImage = null!;

    public static HeadShopButtonImage? Instance => SceneSingleton<HeadShopButtonImage>.Instance;

    /// <summary>Requests the dot. The request lasts until the player presses the button, even after a restart.</summary>
    public static void ShowRedDotAnimationTillClicked()
    {
        PlayerDataStore.Instance.SetBool(RequestKey, true);
        // The request is stored first, so if the button is missing or hidden now, a later
        // `Refresh` still shows the dot.
        if (Instance is { SceneObject.IsActiveInTree: true } image) image.RedDotImage.IsActive = true;
    }

    public void Clicked()
    {
        // A press ends only the request. The dot stays as long as a skin is new.
        PlayerDataStore.Instance.SetBool(RequestKey, false);
        Refresh();
    }

    protected override void Awake()
    {
        SceneSingleton<HeadShopButtonImage>.Register(this);
        Listen(CloudSave.LoadCompleteHandler, Refresh);
    }

    protected override void OnEnable() => PluginManager.WhenReady(Refresh);

    protected override void OnDisable()
    {
        // Withdraw a refresh that still waits for the plugins, so that it does not reach a
        // disabled object.
        PluginManager.PluginManagerIsReadyEvent -= Refresh;
        RedDotImage.IsActive = false;
    }

    internal static SceneObject MakePicture()
    {
        const float unit = 27;
        var root = SceneObject.Rect("Skins");
        var line = root.Part("Line", Vector3.Zero, new(-28, 0, 0));
        line.Transform.LocalScale = new(unit);
        var turned = line.Part("Turned", Vector3.Zero);
        var (white, accent) = (new Material(Shaders.Diffuse), new Material(Shaders.Diffuse) { Color = Palette.Main.Accent });
        turned.Solid("Cube", new(-0.75f, 0, 0), new(1.1f, 0.9f, 0.9f), white);
        turned.Solid("Cube", new(0.55f, 0.1f, 0), new(1.2f), accent);
        // The single entry is the parent of both cubes, so they turn together as a pair.
        root.Add<HeadShopButton>(button => (button.cubes, button.rotationSpeed) = ([turned.Transform], new(0, 0.6f, 0)));
        return root;
    }

    internal static SceneObject MakeDot()
    {
        var root = SceneObject.Rect("Dot");
        root.RectTransform.Size = default;
        root.Add<HeadShopButtonImage>(image => image.RedDotImage = root.AddRedDot());
        return root;
    }

    protected override void Start()
    {
        if (SceneObject.FindAbove<Button>() is { } tab) Listen(tab.Clicked, Clicked);
    }

    private void Refresh()
    {
        // Stop the previous routine, so that several refreshes in one frame end in a single
        // update.
        refreshing?.Stop();
        if (SceneObject.IsActiveInTree) refreshing = Run(RefreshSoon());
    }

    private IEnumerator RefreshSoon()
    {
        yield return Wait.NextFrame;
        // Without a controller the comparison gives false, and the request alone decides.
        var hasNew = LineCustomizationController.Instance?.Settings.Any(static skin => skin.IsNew) == true;
        RedDotImage.IsActive = hasNew || PlayerDataStore.Instance.GetBool(RequestKey, false);
    }
}
