/*
 * Switches between authored Halloween colours and the colours that the text and image had at
 * first. Initialize records the latter once the plugin manager is ready, and OnEnable then picks a
 * set by asking SpecialEventsController.
 */
namespace Segno.Game;

/// <summary>Gives a text and an image other colours during Halloween. The season is checked when the component is enabled.</summary>
public sealed class HalloweenColorHelper : Component
{
    private Color defaultTextColor;
    private Color defaultImageColor;
    private bool isInitialized;

    [Authored] public Color imageColor;
    [Authored] public Color textColor;
    [Authored] public Image? image;
    [Authored] public Text? text;

    public void ApplyHalloween(bool halloween)
    {
        if (text != null) text.Color = halloween ? textColor : defaultTextColor;
        if (image != null) image.Color = halloween ? imageColor : defaultImageColor;
    }

    protected override void Awake() => PluginManager.WhenReady(Initialize);

    protected override void OnEnable()
    {
        // Before Initialize has run, the default colours are unset, and applying them would
        // overwrite the real ones.
        if (isInitialized) ApplyHalloween(SpecialEventsController.Instance.IsEvent(SpecialEventType.HALLOWEEN));
    }

    /// <summary>
    /// Stops a late ready event from calling a destroyed component.
    /// </summary>
    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= Initialize;

    private void Initialize()
    {
        if (text != null) defaultTextColor = text.Color;
        if (image != null) defaultImageColor = image.Color;
        isInitialized = true;
    }
}
