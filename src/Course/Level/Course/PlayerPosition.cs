namespace Segno.Game;

/// <summary>A position on the course where the line can start.</summary>
[ForLevels]
public class PlayerPosition : Component
{
    /// <summary>An offset for the skin bar. Nothing applies it in this version.</summary>
    [Authored] public Vector3 MenuCharactersBarOffset;

    /// <summary>The first entry is the position of the head at the start. Other entries are not used.</summary>
    [Authored] public List<Transform> PlayerPositions = [];
    [Authored] public GameCharacter.DIRECTION Direction;
    [Authored] public float SoundtrackTime;
    [Authored] public float SoundtrackPlayDelay;

    /// <summary>Position, rotation and scale of the camera rig for a start from this position.</summary>
    [Authored] public Transform? CameraTransform;

    /// <summary>The position of the head at the start. Without entries in `PlayerPositions`, the position of this object.</summary>
    internal Vector3 HeadPosition => (PlayerPositions.FirstOrDefault().OrNull() ?? Transform).Position;

    /// <summary>Activates the triggers of this start position.</summary>
    public void Init() => SwitchTriggers(true);

    public void Disable() => SwitchTriggers(false);

    private void SwitchTriggers(bool on)
    {
        foreach (var trigger in SceneObject.FindAll<Trigger>(includeInactive: true))
        {
            trigger.SceneObject.IsActive = on;
            trigger.Enabled = on;
        }
    }
}
