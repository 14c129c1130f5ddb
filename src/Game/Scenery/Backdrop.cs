namespace Segno.Game;

/// <summary>Goes with the camera without turning with it: what hangs on it seems endlessly far away, like sun and sky.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Backdrop : Component
{
    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.Position = camera.Transform.Position;
    }
}
