using System.Numerics;

namespace Segno.Engine;

/// <summary>The root of an interface, which covers the whole window. By default, at least 1080 x 1920 units are visible in every window.</summary>
[ForLevels]
public sealed class Canvas : Component, IOverlay
{
    public const float UnitsPerWorldUnit = 192;
    public static readonly Vector2 Reference = new(1080, 1920);

    // The position of all canvases in the world: away from the levels, but near enough for exact calculations.
    private static readonly Vector3 Place = new(0, 0, -1000);

    private const float SightDepth = 50;

    private static readonly List<Canvas> Active = [];

    private Camera? camera;
    private Vector2 referenceResolution = Reference;

    /// <summary>The drawing order of canvases; higher numbers cover lower ones.</summary>
    [Authored] public int Order { get; set; }

    /// <summary>The size in units that every window shows completely. Twice the default size makes everything on the canvas half as large.</summary>
    [Authored]
    public Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set
        {
            referenceResolution = value;
            TakePlace();
        }
    }

    /// <summary>The number of pixels in one unit.</summary>
    public float ScaleFactor => ScaleFor(referenceResolution);

    /// <summary>An orthographic camera whose view has the size of the canvas.</summary>
    public Camera Camera
    {
        get
        {
            camera ??= SceneObject.Get<Camera>() ?? SceneObject.Add<Camera>(static made =>
            {
                made.IsOrthographic = true;
                made.Clear = CameraClear.DepthOnly;
                // The near plane lies behind the camera, because the camera is on the canvas's own object.
                made.Near = -SightDepth;
                made.Far = SightDepth;
                made.IsEnabled = false;
            });
            camera.OrthographicSize = Area.Height / 2 / UnitsPerWorldUnit;
            return camera;
        }
    }

    /// <summary>The active canvases, the topmost one last.</summary>
    internal static List<Canvas> Shown
    {
        get
        {
            // An insertion sort, because the list is almost sorted and canvases of equal order must keep their sequence.
            for (var i = 1; i < Active.Count; i++)
                for (var j = i; j > 0 && Active[j].Order < Active[j - 1].Order; j--)
                    (Active[j], Active[j - 1]) = (Active[j - 1], Active[j]);
            return Active;
        }
    }

    /// <summary>The rectangle of the window, with (0, 0) in its middle, in the units of a canvas with the default `ReferenceResolution`.</summary>
    internal static Rect Area
    {
        get
        {
            var size = new Vector2(Screen.Width, Screen.Height) / UnitScale;
            return new(-size.X / 2, -size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>The number of pixels in one unit of a canvas with the default `ReferenceResolution`.</summary>
    internal static float UnitScale => ScaleFor(Reference);

    /// <summary>The rectangle of the window in units of this canvas, with (0, 0) in its middle.</summary>
    internal Rect OwnArea
    {
        get
        {
            var (area, unit) = (Area, UsualUnits);
            return new(area.X / unit, area.Y / unit, area.Width / unit, area.Height / unit);
        }
    }

    // The factor from units of this canvas to units of a canvas with the default resolution.
    private float UsualUnits => ScaleFactor / UnitScale;

    /// <summary>
    /// Finds where `camera` shows a world position in the window, and returns the point of this canvas at the same place, in world space.
    /// </summary>
    public Vector3 PlaceFor(Camera camera, Vector3 worldPoint)
    {
        var share = camera.WorldToViewport(worldPoint);
        var area = OwnArea;
        return Transform.ToWorld(new(area.Position + area.Size * new Vector2(share.X, share.Y), 0));
    }

    /// <summary>Draws the canvas into a texture, with the layout for a window of the texture's size. Works even if this component is disabled.</summary>
    public void Draw(RenderTexture picture)
    {
        Screen.Measure(picture.Width, picture.Height, () =>
        {
            TakePlace();
            CanvasPainter.Arrange(SceneObject);
            var list = new DrawList();
            CanvasPainter.Paint(this, list);
            Camera.Target = picture;
            Painter.Draw(Camera, list);
            Camera.Target = null;
        });
        TakePlace();
    }

    internal static void Reset() => Active.Clear();

    // Converts a world position on the canvas to pixels from the lower left corner of the window.
    internal static Vector2 ToScreen(Canvas? canvas, Vector3 worldPoint)
    {
        var point = canvas is null ? worldPoint : canvas.Transform.ToLocal(worldPoint) * canvas.UsualUnits;
        return (new Vector2(point.X, point.Y) - Area.Position) * UnitScale;
    }

    internal static Vector3 FromScreen(Canvas? canvas, Vector2 screenPoint)
    {
        var point = new Vector3(screenPoint / UnitScale + Area.Position, 0);
        return canvas is null ? point : canvas.Transform.ToWorld(point / canvas.UsualUnits);
    }

    /// <summary>Returns the offset from a world position on a canvas to the nearest whole pixel, in world units.</summary>
    internal static Vector3 WayToPixel(Vector3 worldPlace)
    {
        var scale = UnitsPerWorldUnit * UnitScale;
        var pixel = new Vector2(worldPlace.X - Place.X, worldPlace.Y - Place.Y) * scale + new Vector2(Screen.Width, Screen.Height) / 2;
        return new((new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / scale, 0);
    }

    /// <summary>Runs the layouts of all active canvases.</summary>
    internal static void ArrangeAll()
    {
        GlyphAtlas.Trim();
        foreach (var canvas in Active) CanvasPainter.Arrange(canvas.SceneObject);
    }

    /// <summary>Updates all canvases and rectangles after the window has changed its size.</summary>
    internal static void Resize()
    {
        foreach (var scene in World.Scenes)
            foreach (var root in scene.RootList) Remeasure(root);

        static void Remeasure(SceneObject here)
        {
            if (here.Get<Canvas>() is { } canvas) canvas.TakePlace();
            else if (here.Transform is RectTransform rectangle) rectangle.MarkRectChanged();
            foreach (var child in here.ChildList) Remeasure(child);
        }
    }

    void IOverlay.Fill(DrawList list) => CanvasPainter.Paint(this, list);

    protected override void OnEnable()
    {
        Active.Add(this);
        Overlays.Add(this);
    }

    protected override void OnDisable()
    {
        Active.Remove(this);
        Overlays.Remove(this);
    }

    protected override void Awake() => TakePlace();

    private static float ScaleFor(Vector2 reference) => Math.Min(Screen.Width / reference.X, Screen.Height / reference.Y);

    private void TakePlace()
    {
        Transform.SetWorldPose(Place, Quaternion.Identity, new(UsualUnits / UnitsPerWorldUnit));
        SceneObject.RectTransform.MarkRectChanged();
    }
}
