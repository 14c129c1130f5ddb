namespace Segno.Game;

/// <summary>The camera for 3D models in the interface; its object can be shown and hidden like a panel.</summary>
public sealed class CameraGui3D : UiAnimation
{
    /// <summary>The camera; null for the camera on this object or below it.</summary>
    [Authored] public Camera? cameraGui3D;

    /// <summary>The camera for 3D models in the interface; null if the canvas draws the models itself.</summary>
    public static CameraGui3D? Instance => SceneSingleton<CameraGui3D>.Instance;

    protected override void OnCreated()
    {
        SceneSingleton<CameraGui3D>.Register(this);
        cameraGui3D = cameraGui3D.OrNull() ?? SceneObject.Find<Camera>(includeInactive: true);
        base.OnCreated();
    }
}
