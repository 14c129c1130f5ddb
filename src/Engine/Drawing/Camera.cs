using System.Numerics;

namespace Segno.Engine;

/// <summary>Looks at the world from its object's place and turn; scaled parents move it but never distort its picture.</summary>
[ForLevels]
public sealed class Camera : Component
{
    private const float SmallestNear = 0.01f;
    private const float SmallestDepth = 0.01f;

    private Matrix4x4? ownProjection;
    private ViewPoint seen, seenBefore;
    private long seenIn = -1;

    /// <summary>The first active camera tagged "MainCamera".</summary>
    public static Camera? Main => Painter.Cameras.Find(static camera => !camera.IsGone && camera.SceneObject.Tag == "MainCamera");

    [Authored] public bool IsOrthographic { get; set; }
    [Authored] public float FieldOfView { get; set; } = 60;

    /// <summary>Half the height of the picture in world units, for the orthographic form.</summary>
    [Authored] public float OrthographicSize { get; set; } = 5;
    [Authored] public float Near { get; set; } = 0.3f;
    [Authored] public float Far { get; set; } = 1000;

    /// <summary>Lower numbers draw first.</summary>
    [Authored] public int Order { get; set; }
    [Authored] public LayerMask Layers { get; set; } = LayerMask.All;
    [Authored] public CameraClear Clear { get; set; } = CameraClear.Color;
    [Authored] public Color Background { get; set; } = Color.Black;

    /// <summary>Shows only the edges of all triangles; lines of a width of their own come from <see cref="Mesh.Lines"/>.</summary>
    [Authored] public bool IsWire { get; set; }

    /// <summary>Part of the target in 0 to 1.</summary>
    [Authored] public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    [Authored] public RenderTexture? Target { get; set; }

    /// <summary>A projection of one's own, in force until reset: left-handed, vectors on the left, depth from 0 to 1.</summary>
    public Matrix4x4 Projection
    {
        get => ownProjection ?? UsualProjection;
        set => ownProjection = value;
    }

    public void ResetProjection() => ownProjection = null;

    /// <summary>Share of the picture's pixels each way that are drawn; less is enough for what is blurred anyway.</summary>
    public float Resolution { get; set; } = 1;

    /// <summary>Passes over the finished picture, in order.</summary>
    public List<Material> Effects { get; } = [];
    public Signal BeforeDrawing { get; set; } = new();
    public Signal AfterDrawing { get; set; } = new();

    /// <summary>Width by height of the picture.</summary>
    public float Aspect => Area is { IsEmpty: false } area ? (float)area.Width / area.Height : 1;

    /// <summary>Kept from frame to frame while it is wanted.</summary>
    internal DepthPicture? Depth { get; set; }

    internal Matrix4x4 View => ViewPoint.View;

    internal ViewPoint ViewPoint => new(Transform.Position, Transform.Rotation, Projection);

    /// <summary>Width and height of its picture in pixels.</summary>
    public Vector2 PixelSize => new(Area.Width, Area.Height);

    /// <summary>Pixels of the target that the picture covers, from the bottom left.</summary>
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

    private Matrix4x4 UsualProjection
    {
        get
        {
            if (IsOrthographic)
            {
                var height = OrthographicSize == 0 ? SmallestDepth : OrthographicSize * 2;
                return Matrix4x4.CreateOrthographicLeftHanded(height * Aspect, height, Near, Math.Max(Far, Near + SmallestDepth));
            }

            var near = Math.Max(Near, SmallestNear);
            return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Math.Clamp(FieldOfView, 1, 179) * Maths.Radians,
                Aspect, near, Math.Max(Far, near + SmallestDepth));
        }
    }

    /// <summary>Draws one picture now, also while disabled.</summary>
    public void Draw() => Painter.Draw(this);

    /// <summary>Remembers how it sees the world in this frame and answers how it did in the last one; as now, if it did not or has jumped.</summary>
    internal ViewPoint Follow(in ViewPoint now)
    {
        if (seenIn != InBetween.NextPicture) seenBefore = seenIn == InBetween.NextPicture - 1 ? seen : now;
        (seen, seenIn) = (now, InBetween.NextPicture);
        return now.IsNear(seenBefore) ? seenBefore : now;
    }

    /// <summary>Pixels from the bottom left; z is the distance in front of the camera.</summary>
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

    /// <summary>0 to 1 over the picture.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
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

    // Where the line behind a pixel enters and leaves the picture's depth, seen from the camera. Holds for any projection.
    private (Vector3 Near, Vector3 Far) LineBehind(Vector2 screenPoint)
    {
        var area = Area;
        Matrix4x4.Invert(Projection, out var back);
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

/// <summary>The buffers that a camera clears before it draws.</summary>
public enum CameraClear { Sky, Color, DepthOnly, Nothing }
