namespace Segno.Game;

/// <summary>
/// Reports when a finger or the mouse button is released inside an area of the screen. The area is in pixels from the upper left corner.
/// </summary>
public sealed class PMTouchArea : Component
{
    private Rect monitoredArea;
    private bool isMonitoring;

    public Signal AreaTouchUpEvent = new();

    /// <summary>Sets the observed area. An area without width and height is ignored.</summary>
    public void Initialize(Rect area)
    {
        if (area.Size == default) return;
        monitoredArea = area;
        isMonitoring = true;
    }

    public void SetAreaToMonitor(float x, float y, float width, float height)
    {
        Initialize(new(x, y, width, height));
        PMLogger.Log($"SetMonitoredArea: {monitoredArea}", PMLogLevel.LOW, this);
    }

    public void Enable() => IsEnabled = true;
    public void Disable() => IsEnabled = false;

    protected override void Update()
    {
        if (!isMonitoring) return;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            if (touch.Phase == TouchPhase.Ended && monitoredArea.Contains(new(touch.Position.X, Screen.Height - touch.Position.Y))) RaiseAreaTouchUp();
        }
    }

    private void RaiseAreaTouchUp()
    {
        PMLogger.Log($"Touch up on {SceneObject.Name}. Area: {monitoredArea}", PMLogLevel.LOW, this);
        AreaTouchUpEvent.Raise();
    }
}
