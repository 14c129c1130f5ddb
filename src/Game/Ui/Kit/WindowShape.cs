namespace Segno.Game;

/// <summary>Reports the width of the window when a screen first appears, and after each change. Screens then rearrange their parts.</summary>
public sealed class WindowShape : Component
{
    // The minimum width of a window with two columns, in units.
    private const float MinForTwo = 2800;

    private float seen;

    /// <summary>Raised with the width of the window, in units of the canvas.</summary>
    [Authored] public Signal<float> Changed { get; set; } = new();

    public static bool HasTwoColumns(float width) => width >= MinForTwo;

    protected override void OnEnable() => Look();

    protected override void Update() => Look();

    private void Look()
    {
        var width = Math.Max(Canvas.Reference.Y * Screen.Width / Screen.Height, Canvas.Reference.X);
        if (width == seen) return;
        seen = width;
        Changed.Raise(width);
    }
}
