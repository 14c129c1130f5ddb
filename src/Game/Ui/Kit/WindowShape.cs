namespace Segno.Game;

/// <summary>Lets a screen use the room of its window: arranges it when it shows, and again whenever the window gets another shape.</summary>
public sealed class WindowShape : Component
{
    // In an upright window all stands in one column; from here on there is room for a second one beside it.
    private const float LeastForTwo = 2800;

    private float seen;

    /// <summary>Told the width of the window, in units of the page.</summary>
    [Authored] public Signal<float> Changed { get; set; } = new();

    public static bool HasTwoColumns(float width) => width >= LeastForTwo;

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
