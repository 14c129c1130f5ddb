/*
 * Switches the main camera to an orthographic view once at the start, if there is one.
 */
namespace Segno.Game;

/// <summary>Makes the view orthographic.</summary>
[ForLevels]
public sealed class SetCameraProjection : Component
{
    private const float Size = 15;

    protected override void Start()
    {
        if (Camera.Main.OrNull() is { } camera) (camera.IsOrthographic, camera.OrthographicSize) = (true, Size);
    }
}
