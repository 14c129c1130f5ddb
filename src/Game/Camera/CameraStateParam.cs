namespace Segno.Game;

/// <summary>Goes along with a change of state and makes the camera's way there longer or shorter.</summary>
public sealed class CameraStateParam(float value)
{
    public float GetValue() => value;
}
