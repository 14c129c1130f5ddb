namespace Segno.Game;

/// <summary>
/// While it is on, the picture is cut in two: the main camera draws one part of the screen, and the camera of this object, which hangs on a
/// <see cref="Foreground"/>, what is left. Together they cost no more pixels than one.
/// </summary>
[ForLevels]
public sealed class SplitView : Component
{
    private Camera? main;
    private Camera other = null!;
    private offsetCam? cut;
    private BlurEffect? blur;

    /// <summary>The main camera's part, in shares of the screen from the bottom left.</summary>
    [Authored] public Rect Kept = new(0, 0, 1, 1);

    /// <summary>By how much the other part has slipped at first, and the seconds in which it finds its place again.</summary>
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
        // Code that asks where something is in the picture means the whole of it.
        Listen(main.AfterDrawing, ShowWhole);
    }

    // A panel over the run blurs the whole picture, which is one again for that.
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
