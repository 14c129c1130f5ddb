using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws the world as seen from its object. Scaled parents move the camera but do not distort its image.</summary>
[ForLevels]
public sealed class Camera : Component
{
    private const float MinNear = 0.01f;
    private const float MinDepth = 0.01f;

    private Matrix4x4? ownProjection;
    private ViewPoint seen, seenBefore;
    private long seenIn = -1;

    /// <summary>The first active camera tagged "MainCamera".</summary>
    public static Camera? Main => Painter.Cameras.Find(static camera => !camera.IsGone && camera.SceneObject.Tag == "MainCamera");

    [Authored] public bool IsOrthographic { get; set; }
    [Authored] public float FieldOfView { get; set; } = 60;

    /// <summary>Half the height of the view in world units, for orthographic cameras.</summary>
    [Authored] public float OrthographicSize { get; set; } = 5;
    [Authored] public float Near { get; set; } = 0.3f;
    [Authored] public float Far { get; set; } = 1000;

    /// <summary>The drawing order of cameras; lower numbers draw first.</summary>
    [Authored] public int Order { get; set; }
    [Authored] public LayerMask Layers { get; set; } = LayerMask.All;
    [Authored] public CameraClear Clear { get; set; } = CameraClear.Color;
    [Authored] public Color Background { get; set; } = Color.Black;

    /// <summary>Whether the camera draws only the edges of triangles.</summary>
    [Authored] public bool IsWire { get; set; }

    /// <summary>The part of the target that the camera draws into, from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    [Authored] public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    [Authored] public RenderTexture? Target { get; set; }

    /// <summary>
    /// The projection matrix: left-handed, for row vectors, with a depth of 0 to 1. Setting it overrides <see cref="FieldOfView"/> and similar settings
    /// until <see cref="ResetProjection"/>.
    /// </summary>
    public Matrix4x4 Projection
    {
        get => ownProjection ?? UsualProjection;
        set => ownProjection = value;
    }

    public void ResetProjection() => ownProjection = null;

    /// <summary>Shifts the image to the right and up, in shares of its width and height.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>A factor on the number of pixels drawn in each direction, 0 to 1. Smaller values are faster but less sharp.</summary>
    public float Resolution { get; set; } = 1;

    /// <summary>Materials of full-screen effects. They are applied to the finished image in this order.</summary>
    public List<Material> Effects { get; } = [];
    public Signal BeforeDrawing { get; set; } = new();
    public Signal AfterDrawing { get; set; } = new();

    /// <summary>The width of the image divided by its height.</summary>
    public float Aspect => Area is { IsEmpty: false } area ? (float)area.Width / area.Height : 1;

    /// <summary>The depth texture; null if no shader needed it when the camera last drew.</summary>
    internal DepthPicture? Depth { get; set; }

    internal Matrix4x4 View => ViewPoint.View;

    internal ViewPoint ViewPoint => new(Transform.Position, Transform.Rotation, ShiftedProjection);

    /// <summary>The width and height of the image on the target, in pixels.</summary>
    public Vector2 PixelSize => new(Area.Width, Area.Height);

    /// <summary>The part of the target that the image covers, in pixels from the bottom left.</summary>
    internal PixelArea Area
    {
        get
        {
            var whole = Painter.WholeOf(Target);
            int left = (int)MathF.Round(whole.Width * Viewport.X), low = (int)MathF.Round(whole.Height * Viewport.Y);
            return new PixelArea(left, low, (int)MathF.Round(whole.Width * Viewport.Right) - left, (int)MathF.Round(whole.Height * Viewport.Top) - low)
                .And(whole);
        }
    }

    private Matrix4x4 ShiftedProjection => Shift == default ? Projection : Projection * new Matrix4x4
    {
        M11 = 1,
        M22 = 1,
        M33 = 1,
        M44 = 1,
        M41 = 2 * Shift.X,
        M42 = 2 * Shift.Y
    };

    private Matrix4x4 UsualProjection
    {
        get
        {
            if (IsOrthographic)
            {
                var height = OrthographicSize == 0 ? MinDepth : OrthographicSize * 2;
                return Matrix4x4.CreateOrthographicLeftHanded(height * Aspect, height, Near, Math.Max(Far, Near + MinDepth));
            }

            var near = Math.Max(Near, MinNear);
            return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Math.Clamp(FieldOfView, 1, 179) * Maths.Radians,
                Aspect, near, Math.Max(Far, near + MinDepth));
        }
    }

    /// <summary>Draws the camera's image, even if the camera is disabled.</summary>
    public void Draw() => Painter.Draw(this);

    /// <summary>
    /// Stores this frame's view and returns that of the last frame. Returns `now` if the last frame stored none, or if the camera has jumped.
    /// </summary>
    internal ViewPoint Follow(in ViewPoint now)
    {
        if (seenIn != InBetween.NextPicture) seenBefore = seenIn == InBetween.NextPicture - 1 ? seen : now;
        (seen, seenIn) = (now, InBetween.NextPicture);
        return now.IsNear(seenBefore) ? seenBefore : now;
    }

    /// <summary>Converts a world position to pixels from the bottom left; z is the distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var share = WorldToViewport(point);
        var area = Area;
        return new(area.X + share.X * area.Width, area.Y + share.Y * area.Height, share.Z);
    }

    public Vector3 ScreenToWorld(Vector3 point)
    {
        var (near, far) = LineBehind(new(point.X, point.Y));
        var factor = far.Z == near.Z ? 0 : (point.Z - near.Z) / (far.Z - near.Z);
        return ToWorld(near + (far - near) * factor);
    }

    /// <summary>
    /// Converts a world position to a position in the image, from (0, 0) at the bottom left to (1, 1) at the top right. Z is the distance in front of
    /// the camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), ShiftedProjection);
        var w = clip.W == 0 ? float.Epsilon : clip.W;
        return new(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, seen.Z);
    }

    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 screenPoint)
    {
        var (near, far) = LineBehind(screenPoint);
        var origin = ToWorld(near);
        return (origin, Vector3.Normalize(ToWorld(far) - origin));
    }

    protected override void OnEnable() => Painter.Cameras.Add(this);

    protected override void OnDisable() => Painter.Cameras.Remove(this);

    // Returns the points where the ray through a pixel crosses the near and the far plane, in the camera's space.
    private (Vector3 Near, Vector3 Far) LineBehind(Vector2 screenPoint)
    {
        var area = Area;
        Matrix4x4.Invert(ShiftedProjection, out var back);
        var (x, y) = ((screenPoint.X - area.X) / Math.Max(area.Width, 1) * 2 - 1, (screenPoint.Y - area.Y) / Math.Max(area.Height, 1) * 2 - 1);
        return (At(0), At(1));

        Vector3 At(float depth)
        {
            var point = Vector4.Transform(new Vector4(x, y, depth, 1), back);
            return new Vector3(point.X, point.Y, point.Z) / point.W;
        }
    }

    private Vector3 ToWorld(Vector3 seen) => Vector3.Transform(seen, Transform.Rotation) + Transform.Position;
}

/// <summary>What a camera clears before it draws. `Sky` and `Color` clear colours and depth. `DepthOnly` keeps the colours that were drawn before.</summary>
public enum CameraClear { Sky, Color, DepthOnly, Nothing }
