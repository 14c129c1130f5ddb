namespace Segno.Game;

/// <summary>Changes the field of view of the camera on the same object if the screen has a notch.</summary>
public sealed class SafeAreaCameraHelper : Component
{
    /// <summary>The vertical field of view in degrees.</summary>
    [Authored] public float fieldOfView = 90;

    protected override void Awake()
    {
        if (SceneObject.Get<Camera>() is { } camera && SafeAreaController.Instance.IsPhoneWithEars) camera.FieldOfView = fieldOfView;
        else this.Remove();
    }
}
