namespace Segno.Game;

/// <summary>Always faces the picture: turned as the main camera is.</summary>
[ForLevels]
public sealed class BillBoard : Component
{
    protected override void Update()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.Rotation = camera.Transform.Rotation;
    }
}
