namespace Segno.Game;

/// <summary>Can limit its camera to a part of the screen, without moving the visible objects, and can mirror the view.</summary>
[ForLevels]
public sealed class offsetCam : Component
{
    private static readonly Rect Whole = new(0, 0, 1, 1);

    private Camera? ownCamera;

    /// <summary>Whether left and right are swapped.</summary>
    [Authored] public bool mirror;
    [Authored] public bool cut;

    /// <summary>The visible part, as shares of the screen from the bottom left.</summary>
    [Authored] public Rect r = Whole;

    /// <summary>
    /// Limits a camera to a part of the screen. For a rectangle without a size, the camera draws the whole screen. The camera must have its default projection.
    /// </summary>
    public static void SetScissorRect(Camera camera, Rect rect)
    {
        var (x, y) = (Math.Max(rect.X, 0), Math.Max(rect.Y, 0));
        var (width, height) = (Math.Min(1 - x, rect.Right - x), Math.Min(1 - y, rect.Top - y));
        camera.Viewport = Whole;
        if (width <= 0 || height <= 0) return;
        var projection = camera.Projection;
        camera.Viewport = new(x, y, width, height);
        var enlarged = Matrix4x4.CreateScale(1 / width, 1 / height, 1);
        (enlarged.M41, enlarged.M42) = ((1 - 2 * x) / width - 1, (1 - 2 * y) / height - 1);
        camera.Projection = projection * enlarged;
    }

    protected override void Awake() => ownCamera = SceneObject.Get<Camera>();

    protected override void OnEnable()
    {
        if (ownCamera != null) Listen(ownCamera.BeforeDrawing, Prepare);
    }

    protected override void OnDisable()
    {
        if (ownCamera == null) return;
        ownCamera.ResetProjection();
        if (cut) ownCamera.Viewport = Whole;
    }

    // Applies the limit and the mirroring before each drawing. Mirroring reverses the winding order of triangles, which the renderer itself corrects.
    private void Prepare()
    {
        ownCamera!.ResetProjection();
        if (cut) SetScissorRect(ownCamera, r);
        if (mirror) ownCamera.Projection = Matrix4x4.CreateScale(-1, 1, 1) * ownCamera.Projection;
    }
}
