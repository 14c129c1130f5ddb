namespace Segno.Game;

/// <summary>Moves the line and the camera sideways without a transition.</summary>
[ForLevels]
public sealed class TeleportPlayer : Component
{
    private const float HiddenTime = 1;

    private TrailRenderer? trail;

    /// <summary>New x position of the line, and the distance in units that the camera moves along the x axis.</summary>
    [Authored] public float offset = 200;

    [SceneCallable]
    public void Teleport()
    {
        if (CameraHolder.INSTANCE is { } rig) rig.Transform.Position += new Vector3(offset, 0, 0);
        if (GameCharacter.Instance is { } line) line.Transform.Position = line.Transform.Position with { X = offset };
        CutTheTail();
    }

    /// <summary>Hides the trail of the cloud skin for a moment, so that it does not reach back to the old position.</summary>
    [SceneCallable]
    public void CutTheTail()
    {
        trail = GameCharacter.Instance?.SceneObject.Find<TrailRenderer>();
        if (trail == null || LineCustomizationController.Instance?.CurrentSettings.OrNull()?.Type != LineCustomizationNames.Cloud) return;
        trail.IsEnabled = false;
        After(HiddenTime, ShowTrail);
    }

    protected override void Start() => ShowTrail();

    private void ShowTrail()
    {
        if (trail != null) trail.IsEnabled = true;
    }
}
