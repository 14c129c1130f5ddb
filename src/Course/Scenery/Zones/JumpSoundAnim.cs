namespace Segno.Game;

/// <summary>Moves the song to `jumpTime` when the line's head enters this volume.</summary>
[ForLevels]
public sealed class JumpSoundAnim : Component, IVolumeListener
{
    /// <summary>The position in the song, in seconds, that belongs to this volume.</summary>
    [Authored] public float jumpTime;

    /// <summary>Whether `jumpTime` is calculated from the position of the line's head.</summary>
    [Authored] public bool isAutoCalute;

    public void VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null || LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        if (isAutoCalute && GameCharacter.Instance is { } line) jumpTime = level.TimeAtDepth(line.GetPosition.Z) ?? jumpTime;
        level.MoveSong(jumpTime);
    }
}
