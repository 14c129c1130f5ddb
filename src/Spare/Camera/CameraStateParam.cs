namespace Segno.Game;

/// <summary>An argument for a change of the game state. It multiplies the duration of the camera's movement into the new state.</summary>
public sealed class CameraStateParam(float value)
{
    public float GetValue() => value;
}
