namespace Segno.Game;

/// <summary>Puts the song in step with the line again, wherever its head enters this volume.</summary>
[ForLevels]
public sealed class JumpSoundAnim : Component, IVolumeListener
{
    /// <summary>Place in the song that is to be heard here, in seconds.</summary>
    [Authored] public float jumpTime;

    /// <summary>Finds the time by how far the head has come from the level's start.</summary>
    [Authored] public bool isAutoCalute;

    public void VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null || LevelsController.INSTANCE.CurrentLevel.OrNone() is not { } level) return;
        if (isAutoCalute && GameCharacter.Instance is { } line) jumpTime = level.TimeAtDepth(line.GetPosition.Z) ?? jumpTime;
        level.MoveSong(jumpTime);
    }
}
