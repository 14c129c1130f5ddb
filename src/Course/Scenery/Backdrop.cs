namespace Segno.Game;

/// <summary>
/// Follows the camera's position but not its rotation. Its child objects, such as sun and sky, seem infinitely far away. The component also sets the
/// height of the ground out of which distant objects grow as the camera approaches.
/// </summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Backdrop : Component
{
    // Distance in units from the middle of the line's head down to the path.
    private const float HeadHeight = 0.5f;

    // Distant objects are flattened to this height above the ground, in units. Objects that lie flat on the ground are lower, so they keep their shape.
    private const float Flat = 0.1f;

    // The factor by which the difference in brightness between path and ground is multiplied to get `SceneLook.PathLift`.
    private const float Certainty = 8;

    /// <summary>Distance in units from the path down to the ground. Distant objects grow out of this ground as the camera approaches.</summary>
    [Authored] public float Depth;

    /// <summary>
    /// Distance in units from the path down to the ground on which objects stand. Used only if it is larger than <see cref="Depth"/>.
    /// </summary>
    [Authored] public float Foot;

    /// <summary>Whether the path begins and ends all its climbs at one height, so that the ground lies at one height, too.</summary>
    [Authored] public bool IsLevel;

    /// <summary>How strongly the scenery darkens towards the lower edge of the screen, 0 to 1.</summary>
    [Authored] public float Recess;

    /// <summary>Materials of the path and of the ground. The difference in their brightness sets <see cref="SceneLook.PathLift"/>.</summary>
    [Authored] public Material? Path, Land;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNull() is { } camera) Transform.Position = camera.Transform.Position;
        if (GameCharacter.Instance is { } line) (SceneLook.Head, SceneLook.Recess) = (line.HeroObject.Transform.Position, Recess);
        SceneLook.PathLift = Path is null || Land is null ? 1 : Math.Clamp((Brightness(Path.Color) - Brightness(Land.Color)) * Certainty, -1, 1);
        // Use the height of the camera rig, because it follows the height of the line smoothly. On a road in the air, the ground stays below.
        if (CameraHolder.INSTANCE is not { } rig) return;
        var path = IsLevel ? 0 : rig.Transform.Position.Y - StageObjects.CameraOffset.Y - HeadHeight;
        (SceneLook.Ground, SceneLook.Foot) = (path - Depth + Flat, path - Math.Max(Depth, Foot));
    }

    private static float Brightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    protected override void OnDisable() => (SceneLook.Ground, SceneLook.Head) = (null, null);
}
