/*
 * Reacts to a collider on the "HARACTER" layer by stopping the line, moving its head and then
 * setting the direction. The authored type decides which of the position fields is used; the
 * others are ignored.
 */
namespace Segno.Game;

/// <summary>Moves the head of the line to another position each time the head enters this volume.</summary>
[ForLevels]
public sealed class TriggerPlayerTeleport : Component, IVolumeListener
{
    /// <summary>The coordinates that the teleport changes.</summary>
    public enum TeleportType { offset_X = 0, New_X = 1, New_X_Y = 2, New_Position = 3 }

    [Authored] public TeleportType type;
    [Authored] public float posXoffset;
    [Authored] public float newX;
    [Authored] public Vector2 newXY;
    [Authored] public Vector3 newPosition;
    [Authored] public GameCharacter.DIRECTION newDir;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (Layers.NameOf(other.SceneObject.Layer) != "HARACTER" || GameCharacter.Instance is not { } line) return;
        line.StopTheLine();
        var head = line.HeroObject.Transform;
        var place = head.Position;
        // With offset_X, a posXoffset of 3 moves a head from X 5 to X 8 and keeps Y and Z.
        head.Position = type switch
        {
            TeleportType.offset_X => place with { X = place.X + posXoffset },
            TeleportType.New_X => place with { X = newX },
            TeleportType.New_X_Y => place with { X = newXY.X, Y = newXY.Y },
            _ => newPosition,
        };
        line.ChangeDirection(false);
        // Comes after ChangeDirection, so that newDir is the direction that remains.
        line.direction = newDir;
    }
}
