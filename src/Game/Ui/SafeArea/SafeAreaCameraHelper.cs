namespace Segno.Game;

/// <summary>Gives the camera beside it another angle of view on screens with a notch.</summary>
public sealed class SafeAreaCameraHelper : Component
{
    /// <summary>Degrees from the lower to the upper edge.</summary>
    [Authored] public float fieldOfView = 90;

    protected override void Awake()
    {
        if (SceneObject.Get<Camera>() is { } camera && SafeAreaController.Instance.IsPhoneWithEars) camera.FieldOfView = fieldOfView;
        else this.Remove();
    }
}
