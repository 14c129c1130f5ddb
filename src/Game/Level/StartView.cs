namespace Segno.Game;

/// <summary>
/// Shifts the camera's image up before a run if the buttons would cover the head of the line. The shift ends while the buttons fade out.
/// </summary>
public sealed class StartView : Component
{
    // The height above the lower edge of the window that must stay free for the buttons, and the largest shift, in interface units.
    private const float Free = BeforePlayButtonsController.Height + 180;
    private const float MaxShift = 500;

    // The share of the remaining way that the image moves in a second, as an exponent.
    private const float Speed = 8;

    private float shift;

    [Authored] public UiAnimation buttons = null!;

    protected override void OnEnable() => shift = 0;

    protected override void LateUpdate()
    {
        if (Camera.Main is not { } camera || SceneObject.FindAbove<Canvas>() is not { } canvas) return;
        var window = canvas.SceneObject.RectTransform;
        camera.Shift = default;
        var wanted = RunView.FindHead(window) is { } head ? Math.Clamp(Free - window.Size.Y / 2 - head.Y, 0, MaxShift) : 0;
        shift = Maths.Lerp(wanted, shift, MathF.Exp(-Speed * Clock.RealFrameTime));
        camera.Shift = new(0, shift / window.Size.Y * (buttons.canvasGroup.OrNull()?.Alpha ?? 1));
    }

    protected override void OnDisable()
    {
        if (Camera.Main is { } camera) camera.Shift = default;
    }
}
