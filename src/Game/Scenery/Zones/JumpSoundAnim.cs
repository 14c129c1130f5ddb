namespace Segno.Game;

/// <summary>Synchronises the song with the line when the line's head enters this volume.</summary>
[ForLevels]
public sealed class JumpSoundAnim : Component, IVolumeListener
{
    /// <summary>Position in the song at this volume, in seconds.</summary>
    [Authored] public float jumpTime;

    /// <summary>Whether `jumpTime` is calculated from the depth (z) of the head.</summary>
    [Authored] public bool isAutoCalute;

    public void VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null || LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        if (isAutoCalute && GameCharacter.Instance is { } line) jumpTime = level.TimeAtDepth(line.GetPosition.Z) ?? jumpTime;
        level.MoveSong(jumpTime);
    }
}
