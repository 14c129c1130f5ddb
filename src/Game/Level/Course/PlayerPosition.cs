namespace Segno.Game;

/// <summary>A place where the line can start.</summary>
[ForLevels]
public class PlayerPosition : Component
{
    /// <summary>Where the skin bar stands while the level is shown from here.</summary>
    [Authored] public Vector3 MenuCharactersBarOffset;

    /// <summary>The first is where the head stands.</summary>
    [Authored] public List<Transform> PlayerPositions = [];
    [Authored] public GameCharacter.DIRECTION Direction;
    [Authored] public float SoundtrackTime;
    [Authored] public float SoundtrackPlayDelay;

    /// <summary>Place, turn and scale of the camera rig for a start from here.</summary>
    [Authored] public Transform? CameraTransform;

    /// <summary>Arms the triggers of this place.</summary>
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
