namespace Segno.Game;

/// <summary>Gives its object the rotation of the main camera, so that the object faces the viewer.</summary>
[ForLevels]
public sealed class BillBoard : Component
{
    protected override void Update()
    {
        if (Camera.Main.OrNull() is { } camera) Transform.Rotation = camera.Transform.Rotation;
    }
}
