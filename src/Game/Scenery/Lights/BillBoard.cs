namespace Segno.Game;

/// <summary>Always faces the viewer: it has the same rotation as the main camera.</summary>
[ForLevels]
public sealed class BillBoard : Component
{
    protected override void Update()
    {
        if (Camera.Main.OrNull() is { } camera) Transform.Rotation = camera.Transform.Rotation;
    }
}
