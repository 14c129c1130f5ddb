using System.Numerics;

namespace Segno.Engine;

/// <summary>Looks at the world from its object's place and turn; scaled parents move it but never distort its picture.</summary>
public sealed class Camera : Component
{
    /// <summary>The first active camera tagged "MainCamera".</summary>
    public static Camera? Main => throw new NotImplementedException();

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

    /// <summary>Part of the target in 0 to 1.</summary>
    [Authored] public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    [Authored] public RenderTexture? Target { get; set; }

    /// <summary>A projection of one's own, in force until reset.</summary>
    public Matrix4x4 Projection { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void ResetProjection() => throw new NotImplementedException();

    /// <summary>Passes over the finished picture, in order.</summary>
    public List<Material> Effects { get; } = [];
    public Signal BeforeDrawing { get; set; } = new();
    public Signal AfterDrawing { get; set; } = new();

    /// <summary>Width by height of the picture.</summary>
    public float Aspect => throw new NotImplementedException();

    /// <summary>Draws one picture now, also while disabled.</summary>
    public void Draw() => throw new NotImplementedException();

    /// <summary>Pixels from the bottom left; z is the distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point) => throw new NotImplementedException();
    public Vector3 ScreenToWorld(Vector3 point) => throw new NotImplementedException();

    /// <summary>0 to 1 over the picture.</summary>
    public Vector3 WorldToViewport(Vector3 point) => throw new NotImplementedException();
    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 screenPoint) => throw new NotImplementedException();
}

/// <summary>What a camera wipes before it draws.</summary>
public enum CameraClear { Sky, Color, DepthOnly, Nothing }
