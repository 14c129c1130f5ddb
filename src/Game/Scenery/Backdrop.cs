namespace Segno.Game;

/// <summary>
/// Goes with the camera without turning with it: what hangs on it seems endlessly far away, like sun and sky. The course comes out of the haze before
/// it, and grows there.
/// </summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Backdrop : Component
{
    // From the middle of the line's head down to the path.
    private const float HeadHeight = 0.5f;

    // What lies flat on the ground must stay there.
    private const float Flat = 0.1f;

    // While colours change, the path is for a moment neither brighter nor darker than the ground.
    private const float Certainty = 8;

    /// <summary>From the path down to the ground that the course grows out of.</summary>
    [Authored] public float Depth;

    /// <summary>From the path down to what things stand on, if that is deeper.</summary>
    [Authored] public float Foot;

    /// <summary>How much darker the scenery is at the lower edge of the picture, 0 to 1.</summary>
    [Authored] public float Recess;

    /// <summary>What path and ground are made of; without the ground, the path counts as brighter.</summary>
    [Authored] public Material? Path, Land;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.Position = camera.Transform.Position;
        if (GameCharacter.Instance is { } line) (SceneLook.Head, SceneLook.Recess) = (line.HeroObject.Transform.Position, Recess);
        SceneLook.PathLift = Path is null || Land is null ? 1 : Math.Clamp((Brightness(Path.Color) - Brightness(Land.Color)) * Certainty, -1, 1);
        // The rig takes no part in the line's leaps.
        if (CameraHolder.INSTANCE is not { } rig) return;
        var path = rig.Transform.Position.Y - StageObjects.CameraOffset.Y - HeadHeight;
        (SceneLook.Ground, SceneLook.Foot) = (path - Depth + Flat, path - Math.Max(Depth, Foot));
    }

    private static float Brightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    protected override void OnDisable() => (SceneLook.Ground, SceneLook.Head) = (null, null);
}
