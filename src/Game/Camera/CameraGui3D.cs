namespace Segno.Game;

/// <summary>The camera for models inside the interface; its object can be shown and hidden like a panel.</summary>
public sealed class CameraGui3D : UiAnimation
{
    /// <summary>The one on this object or below it, if none is given.</summary>
    [Authored] public Camera? cameraGui3D;

    /// <summary>None in a game whose models are drawn by the canvas.</summary>
    public static CameraGui3D? Instance => SceneSingleton<CameraGui3D>.Instance;

    protected override void OnCreated()
    {
        SceneSingleton<CameraGui3D>.Register(this);
        cameraGui3D = cameraGui3D.OrNone() ?? SceneObject.Find<Camera>(includeInactive: true);
        base.OnCreated();
    }
}
