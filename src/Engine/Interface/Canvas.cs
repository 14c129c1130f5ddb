using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Root of an interface: 1080 x 1920 units upright, scaled by the smaller ratio and centred, its rectangle covering the whole window.
/// 192 units are one world unit.
/// </summary>
[ForLevels]
public sealed class Canvas : Component, IOverlay
{
    public const float UnitsPerWorldUnit = 192;
    public static readonly Vector2 Reference = new(1080, 1920);

    // Behind everything that the course's cameras look at, and near enough for exact sums.
    private static readonly Vector3 Place = new(0, 0, -1000);

    private const float SightDepth = 50;

    private static readonly List<Canvas> Active = [];

    private Camera? camera;
    private Vector2 referenceResolution = Reference;

    /// <summary>Lower numbers lie below.</summary>
    [Authored] public int Order { get; set; }

    /// <summary>Units that every window shows whole; more of them than usual make everything on the canvas smaller.</summary>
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

    /// <summary>Pixels of one unit.</summary>
    public float ScaleFactor => ScaleFor(referenceResolution);

    /// <summary>The orthographic camera that shows the canvas.</summary>
    public Camera Camera
    {
        get
        {
            camera ??= SceneObject.Get<Camera>() ?? SceneObject.Add<Camera>(static made =>
            {
                made.IsOrthographic = true;
                made.Clear = CameraClear.DepthOnly;
                // It stands in the canvas itself, so that the two can never come apart.
                made.Near = -SightDepth;
                made.Far = SightDepth;
                made.IsEnabled = false;
            });
            camera.OrthographicSize = Area.Height / 2 / UnitsPerWorldUnit;
            return camera;
        }
    }

    /// <summary>The canvases that are on, from the lowest to the topmost.</summary>
    internal static List<Canvas> Shown
    {
        get
        {
            // Mostly in order already; equal ones stay as they came.
            for (var i = 1; i < Active.Count; i++)
                for (var j = i; j > 0 && Active[j].Order < Active[j - 1].Order; j--)
                    (Active[j], Active[j - 1]) = (Active[j - 1], Active[j]);
            return Active;
        }
    }

    /// <summary>The rectangle of every canvas, in usual units around its middle.</summary>
    internal static Rect Area
    {
        get
        {
            var size = new Vector2(Screen.Width, Screen.Height) / UnitScale;
            return new(-size.X / 2, -size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>Pixels of one usual unit.</summary>
    internal static float UnitScale => ScaleFor(Reference);

    /// <summary>The canvas's rectangle in its own units.</summary>
    internal Rect OwnArea
    {
        get
        {
            var (area, unit) = (Area, UsualUnits);
            return new(area.X / unit, area.Y / unit, area.Width / unit, area.Height / unit);
        }
    }

    // The size of one unit of this canvas in usual ones.
    private float UsualUnits => ScaleFactor / UnitScale;

    /// <summary>A place of the interface for a point that another camera sees.</summary>
    public Vector3 PlaceFor(Camera camera, Vector3 worldPoint)
    {
        var share = camera.WorldToViewport(worldPoint);
        var area = OwnArea;
        return Transform.ToWorld(new(area.Position + area.Size * new Vector2(share.X, share.Y), 0));
    }

    /// <summary>Draws itself into a picture as it would look in a window of that size, also while it is disabled.</summary>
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

    // Without a canvas above, an object is taken to lie in the world as it would lie in one.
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

    /// <summary>The way from a place to the next whole pixel, in world units.</summary>
    internal static Vector3 WayToPixel(Vector3 worldPlace)
    {
        var scale = UnitsPerWorldUnit * UnitScale;
        var pixel = new Vector2(worldPlace.X - Place.X, worldPlace.Y - Place.Y) * scale + new Vector2(Screen.Width, Screen.Height) / 2;
        return new((new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / scale, 0);
    }

    /// <summary>Places everything that layouts decide.</summary>
    internal static void ArrangeAll()
    {
        GlyphAtlas.Trim();
        foreach (var canvas in Active) CanvasPainter.Arrange(canvas.SceneObject);
    }

    /// <summary>The window has a new size: every rectangle is measured anew.</summary>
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
