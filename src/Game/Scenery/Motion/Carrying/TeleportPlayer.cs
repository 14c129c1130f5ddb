namespace Segno.Game;

/// <summary>Moves the running line aside in one step, and the camera with it.</summary>
[ForLevels]
public sealed class TeleportPlayer : Component
{
    private const float HiddenTime = 1;

    private TrailRenderer? trail;

    /// <summary>Where the line then stands from left to right; the camera goes by as much.</summary>
    [Authored] public float offset = 200;

    [SceneCallable]
    public void Teleport()
    {
        if (CameraHolder.INSTANCE is { } rig) rig.Transform.Position += new Vector3(offset, 0, 0);
        if (GameCharacter.Instance is { } line) line.Transform.Position = line.Transform.Position with { X = offset };
        CutTheTail();
    }

    /// <summary>The cloud's trail would reach all the way back.</summary>
    [SceneCallable]
    public void CutTheTail()
    {
        trail = GameCharacter.Instance?.SceneObject.Find<TrailRenderer>();
        if (trail == null || LineCustomizationController.Instance?.CurrentSettings.OrNone()?.Type != LineCustomizationNames.Cloud) return;
        trail.IsEnabled = false;
        After(HiddenTime, ShowTrail);
    }

    protected override void Start() => ShowTrail();

    private void ShowTrail()
    {
        if (trail != null) trail.IsEnabled = true;
    }
}
