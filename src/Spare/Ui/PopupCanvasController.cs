/*
 * Counts the panels below it from `OnShow` to `OnHideEnd`, so the canvas stays on until the last
 * panel has finished hiding.
 */
namespace Segno.Game;

/// <summary>Disables a canvas while none of its panels shows.</summary>
public sealed class PopupCanvasController : Component
{
    private int shownPanelCount;
    private Canvas? canvas;

    [Authored] public bool controllAlsoCamera { get; set; }

    /// <summary>Whether the whole object is deactivated instead of the canvas.</summary>
    [Authored] public bool disableObject { get; set; }

    protected override void Awake()
    {
        canvas = SceneObject.Get<Canvas>();
        // Inactive panels are included, because they may be shown later and must be counted.
        foreach (var panel in SceneObject.FindAll<UiAnimation>(includeInactive: true))
        {
            Listen(panel.OnShow, OnPanelShow);
            Listen(panel.OnHideEnd, OnPanelHideEnd);
        }

        SetCanvas(false);
    }

    private void SetCanvas(bool on)
    {
        if (controllAlsoCamera && canvas != null) canvas.Camera.IsEnabled = on;
        if (disableObject) SceneObject.IsActive = on;
        else if (canvas != null) canvas.IsEnabled = on;
    }

    private void OnPanelShow()
    {
        if (shownPanelCount++ == 0) SetCanvas(true);
        AdsIconShowController.HideIcon();
    }

    private void OnPanelHideEnd()
    {
        // A hide without a counted show would give -1. Setting the count to 0 lets the next show
        // switch the canvas on again.
        if (--shownPanelCount > 0) return;
        shownPanelCount = 0;
        SetCanvas(false);
    }
}
