namespace Segno.Game;

/// <summary>Turns its object to the left and right with the camera, but not up or down. In a <see cref="Backdrop"/>, the children of the object stay ahead of the camera.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class FacesAhead : Component
{
    protected override void LateUpdate()
    {
        if (Camera.Main.OrNull() is not { } camera) return;
        var ahead = camera.Transform.Forward;
        Transform.EulerAngles = new(0, MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees, 0);
    }
}
