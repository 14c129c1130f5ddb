namespace Segno.Game;

/// <summary>Plays one sound of the interface, for controls and animations that are set up without code.</summary>
public sealed class GuiSoundPlayer : Component
{
    [Authored] public GuiSoundType soundType;

    /// <summary>Volume of the sound; 1 and above is full volume.</summary>
    [Authored] public float volume = 100;
    [Authored] public float pitch = 1;
    [Authored] public bool loop;
    [Authored] public float delay;
    [Authored] public float stopFadeDuration;

    [SceneCallable] public void PlaySound() => PlaySound(volume, pitch, loop, delay);

    [SceneCallable] public void PlaySoundWithDelay(float delay) => PlaySound(volume, pitch, loop, delay);

    [SceneCallable] public void PlaySoundWithPitch(float pitch) => PlaySound(volume, pitch, loop, delay);

    [SceneCallable] public void PlaySoundWithVolume(float volume) => PlaySound(volume, pitch, loop, delay);

    public void PlaySound(float volume, float pitch, bool loop, float delay) => GuiSoundManager.Instance?.PlaySound(soundType, volume, pitch, loop, delay);

    [SceneCallable] public void StopSpound() => GuiSoundManager.Instance?.StopSound(soundType, stopFadeDuration);
}
