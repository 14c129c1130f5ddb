namespace Segno.Game;

/// <summary>An argument of a change of state: a factor on the time that the camera takes.</summary>
public sealed class CameraStateParam(float value)
{
    public float GetValue() => value;
}
