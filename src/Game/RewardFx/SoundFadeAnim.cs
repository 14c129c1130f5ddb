namespace Segno.Game;

/// <summary>Fades the song of the level when the line comes by.</summary>
[ForLevels]
public sealed class SoundFadeAnim : Component, IVolumeListener
{
    [Authored] public float FadeTime = 5;
    [Authored] public float Volume;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is null) return;
        LevelsController.INSTANCE.CurrentLevel.OrNone()?.LevelSoundtrackObject.OrNone()?.setFadeSound(FadeTime, Volume);
    }
}
