namespace Segno.Game;

/// <summary>Fades the level's song to another volume when the line enters this area.</summary>
[ForLevels]
public sealed class SoundFadeAnim : Component, IVolumeListener
{
    [Authored] public float FadeTime = 5;
    [Authored] public float Volume;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null) return;
        LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.setFadeSound(FadeTime, Volume);
    }
}
