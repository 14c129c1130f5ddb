namespace Segno.Game;

/// <summary>
/// Splits the view of a run: the main camera draws one part, and the camera on this object draws the rest. This object must be a child of a
/// <see cref="Foreground"/>.
/// </summary>
[ForLevels]
public sealed class SplitView : Component
{
    private Camera? main;
    private Camera other = null!;
    private offsetCam? cut;
    private BlurEffect? blur;

    /// <summary>The main camera's part, as shares of the screen from the bottom left.</summary>
    [Authored] public Rect Kept = new(0, 0, 1, 1);

    /// <summary>
    /// The initial offset of this object's camera. It returns to 0 within `Seconds`, so that this part of the screen slides into place.
    /// </summary>
    [Authored] public Vector3 Slip;
    [Authored] public float Seconds = 0.7f;

    protected override void Awake() => other = SceneObject.Get<Camera>()!;

    protected override void OnEnable()
    {
        main = CameraHolder.INSTANCE?.MainCamera;
        if (main == null) return;
        blur = main.SceneObject.Get<BlurEffect>();
        other.FieldOfView = main.FieldOfView;
        other.Near = main.Near;
        other.Far = main.Far;
        cut = main.SceneObject.Add<offsetCam>(cut => (cut.cut, cut.r) = (true, Kept));
        Transform.LocalPosition = Slip;
        Tween.LocalPosition(this, Transform, Vector3.Zero, Seconds).SetEase(Ease.OutCubic);
        // Restore the whole view after drawing: code that converts positions to the screen needs it.
        Listen(main.AfterDrawing, ShowWhole);
    }

    // Shows the split only while the view is sharp, because a panel over the run blurs the whole screen.
    protected override void LateUpdate()
    {
        if (cut != null) cut.IsEnabled = other.IsEnabled = blur == null || blur.CurrentStatus == BlurEffect.TransitionStatus.Sharp;
    }

    protected override void OnDisable()
    {
        Tween.KillAll(this);
        if (cut != null) cut.RemoveNow();
    }

    private void ShowWhole()
    {
        main!.ResetProjection();
        main.Viewport = new(0, 0, 1, 1);
    }
}
