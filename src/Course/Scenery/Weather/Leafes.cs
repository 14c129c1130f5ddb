namespace Segno.Game;

/// <summary>Leaves that blow around the camera. The wind changes with the direction of the line.</summary>
public sealed class Leafes : RigPassenger
{
    private static readonly Vector3 leftWindRot = new(0, 90, 0);
    private static readonly Vector3 rightWindRot = new(0, -90, 0);
    private static readonly Vector3 straightWindRot = new(0, 180, 0);

    private GameCharacter? character;

    // Initial position in the world, later used as the local position on the camera rig.
    private Vector3 startPos;

    [Authored] public ParticleSystem? LeafesParticles;
    [Authored] public WindZone? windZone;

    public override void StartObstacle()
    {
        base.StartObstacle();
        if (!started || CameraHolder.INSTANCE is not { } rig) return;
        Ride(rig.SceneObject);
        Transform.LocalPosition = startPos;
        LeafesParticles.OrNull()?.Play();
        character = LevelsController.FocusedOrCurrentLevel.OrNull()?.Haracter;
        if (character == null) return;
        Listen(character.OnDirectionChanged, DirectionChanged);
        DirectionChanged(character.direction);
    }

    public override void RestartObstacle()
    {
        character.OrNull()?.OnDirectionChanged.Remove(DirectionChanged);
        character = null;
        base.RestartObstacle();
        LeafesParticles.OrNull()?.Stop(clear: true);
    }

    /// <summary>Changes the direction of the wind when the line changes its direction.</summary>
    public void DirectionChanged(GameCharacter.DIRECTION dir)
    {
        if (windZone == null) return;
        windZone.Transform.LocalEulerAngles = dir switch
        {
            GameCharacter.DIRECTION.RIGHT => rightWindRot,
            GameCharacter.DIRECTION.LEFT => leftWindRot,
            _ => straightWindRot,
        };
    }

    protected override void Awake() => startPos = Transform.Position;
}
