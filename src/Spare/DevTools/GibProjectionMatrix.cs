namespace Segno.Game;

/// <summary>An authoring tool that exposes the projection matrix of the main camera.</summary>
[ForLevels]
public sealed class GibProjectionMatrix : Component
{
    public Matrix4x4 PM { get; private set; }

    protected override void Update()
    {
        if (Camera.Main.OrNull() is { } camera) PM = camera.Projection;
    }
}
