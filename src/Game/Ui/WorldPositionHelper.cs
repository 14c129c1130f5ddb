namespace Segno.Game;

/// <summary>Keeps an interface element over a point of the world.</summary>
public sealed class WorldPositionHelper : Component
{
    private RectTransform? canvasRect;
    private bool isAnimating;

    /// <summary>Where the element moves when it is initialised.</summary>
    [Authored] public SceneObject? parentToSet;

    /// <summary>Without one, what shows the models of the interface.</summary>
    [Authored] public Camera? camera3D;
    [Authored] public Transform? targetObject3D;

    /// <summary>The element's anchored position over a point of the world.</summary>
    public static Vector2 WorldToCanvasPosition(RectTransform canvas, Camera camera, Vector3 point)
    {
        var view = camera.WorldToViewport(point);
        return canvas.Size * (new Vector2(view.X, view.Y) - canvas.Pivot);
    }

    /// <summary>Only the first call with a canvas above has an effect.</summary>
    public void Init(Transform? target)
    {
        if (canvasRect != null) return;
        if (parentToSet != null) SceneObject.SetParent(parentToSet, keepWorldPose: false);
        if (target != null) targetObject3D = target;
        if (SceneObject.FindAbove<Canvas>() is not { } canvas) return;
        camera3D = camera3D.OrNone() ?? CameraGui3D.Instance?.cameraGui3D.OrNone() ?? canvas.Camera;
        canvasRect = canvas.SceneObject.RectTransform;
    }

    public void StartAnim()
    {
        Init(null);
        isAnimating = true;
    }

    public void StopAnim()
    {
        Init(null);
        isAnimating = false;
    }

    protected override void LateUpdate()
    {
        if (isAnimating && canvasRect != null && camera3D != null && targetObject3D != null)
            SceneObject.RectTransform.AnchoredPosition = WorldToCanvasPosition(canvasRect, camera3D, targetObject3D.Position);
    }
}
