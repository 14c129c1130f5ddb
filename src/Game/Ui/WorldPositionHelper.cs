namespace Segno.Game;

/// <summary>Keeps an interface element over a position in the world.</summary>
public sealed class WorldPositionHelper : Component
{
    private RectTransform? canvasRect;
    private bool isAnimating;

    /// <summary>The new parent of the element after its initialisation; null to keep the parent.</summary>
    [Authored] public SceneObject? parentToSet;

    /// <summary>The camera that sees the target. If null, `Init` chooses a camera.</summary>
    [Authored] public Camera? camera3D;
    [Authored] public Transform? targetObject3D;

    /// <summary>Returns where a point of the world appears on the canvas, in canvas units from the pivot of the canvas.</summary>
    public static Vector2 WorldToCanvasPosition(RectTransform canvas, Camera camera, Vector3 point)
    {
        var view = camera.WorldToViewport(point);
        return canvas.Size * (new Vector2(view.X, view.Y) - canvas.Pivot);
    }

    /// <summary>Sets the target and finds the canvas of the element. Has no effect if the canvas was already found.</summary>
    public void Init(Transform? target)
    {
        if (canvasRect != null) return;
        if (parentToSet != null) SceneObject.SetParent(parentToSet, keepWorldPose: false);
        if (target != null) targetObject3D = target;
        if (SceneObject.FindAbove<Canvas>() is not { } canvas) return;
        camera3D = camera3D.OrNull() ?? CameraGui3D.Instance?.cameraGui3D.OrNull() ?? canvas.Camera;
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
