/*
 * Switches the main camera to a flat view once, at the start, 30 units high since Size is half the
 * height.
 */
namespace Segno.Game;

/// <summary>Makes the picture flat for good.</summary>
[ForLevels]
public sealed class SetCameraProjection : Component
{
    private const float Size = 15;

    protected override void Start()
    {
        if (Camera.Main.OrNone() is { } camera) (camera.IsOrthographic, camera.OrthographicSize) = (true, Size);
    }
}
