namespace Segno.Game;

/// <summary>How a <see cref="TimePlayerTeleport"/> calculates the line's new position in the world.</summary>
public enum TeleportType { offset_X = 0, New_X = 1, New_X_Y = 2, New_Position = 3, Trans_X_Y_Z = 4 }

/// <summary>
/// Moves the line to another position at its trigger time in the song. It has no effect if the run starts more than 0.25 seconds after this time.
/// </summary>
[IgnoredMembers("BaseFields")]
public sealed class TimePlayerTeleport : TimeAnimator
{
    private GameCharacter? line;

    [Authored] public TeleportType type;
    [Authored] public float posXoffset;
    [Authored] public float newX;
    [Authored] public Vector2 newXY;
    [Authored] public Vector3 newPosition;
    [Authored] public Vector3 transXYZ;

    /// <summary>Direction of the line after the jump.</summary>
    [Authored] public GameCharacter.DIRECTION newDir;

    protected override void Start()
    {
        base.Start();
        RetriggerOnCheckpoints = false;
        line = GameCharacter.Instance;
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        if (line == null) return;
        line.StopTheLine();
        var head = line.HeroObject.Transform;
        head.Position = type switch
        {
            TeleportType.offset_X => head.Position + new Vector3(posXoffset, 0, 0),
            TeleportType.New_X => head.Position with { X = newX },
            TeleportType.New_X_Y => new(newXY, head.Position.Z),
            TeleportType.New_Position => newPosition,
            TeleportType.Trans_X_Y_Z => head.Position + transXYZ,
            _ => head.Position,
        };
        line.ChangeDirection(false);
        line.direction = newDir;
    }
}
