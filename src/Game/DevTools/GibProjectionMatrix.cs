namespace Segno.Game;

/// <summary>Shows whoever builds a level how the main camera projects.</summary>
[ForLevels]
public sealed class GibProjectionMatrix : Component
{
    public Matrix4x4 PM { get; private set; }

    protected override void Update()
    {
        if (Camera.Main.OrNone() is { } camera) PM = camera.Projection;
    }
}
