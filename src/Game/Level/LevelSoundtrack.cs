/*
 * Serves LevelBase as the player of a run's song and the source of its time. To begin a run,
 * LevelBase sets the speed and calls PlaySoundtrack, then reads GameplayTime and adds its own
 * offset to time taps and animators. Pause and Resume enclose a break, and StopSoundtrack ends the
 * song.
 */
namespace Segno.Game;

/// <summary>Plays the song of a level, as a preview in the menu and in runs, and gives the level its clock.</summary>
[UpdateOrder(-30)]
public sealed class LevelSoundtrack : Component
{
    [Authored] public float VolumeFadeInDuration = 2;
    [Authored] public float VolumeFadeOutDuration = 2;
    [Authored] public float MaxVolume = 1;
    [Authored] public float PercentDurationOffset;
    [Authored] public float MenuStartTime;
    [Authored] public float MenuEndTime;
    [Authored] public float MenuFadeIn;
    [Authored] public float MenuFadeOut;

    public LevelBase? MyLevelBase => throw new NotImplementedException();
    public int MusicID => throw new NotImplementedException();
    public bool Loaded => throw new NotImplementedException();
    public bool IsPaused { get; set; }
    /// <summary>
    /// Must be set before PlaySoundtrack, whose start time the caller has already divided by it: a
    /// mark at 30 song seconds with speed 1.5 arrives as 20.
    /// </summary>
    public float LevelSpeed { get; set; }
    public bool IsPlayingMenuMusic => throw new NotImplementedException();
    public float MenuMusicTime => throw new NotImplementedException();
    public float Volume { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Song seconds as last read from the player; writing seeks.</summary>
    public float CurrentTime { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The level clock.</summary>
    public float GameplayTime => throw new NotImplementedException();
    public float Duration => throw new NotImplementedException();
    public int Percent => throw new NotImplementedException();

    public int GetPercentForTime(float time) => throw new NotImplementedException();
    public void PlaySoundtrack(float time, float delay) => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    /// <summary>
    /// LevelBase has already added the line's latency and raised a negative result to 0.
    /// </summary>
    public void Resume(float resumeTime) => throw new NotImplementedException();
    /// <summary>
    /// StartFrom passes plain song seconds here, not divided by the level speed as for
    /// PlaySoundtrack.
    /// </summary>
    public void PrepareStart(float time) => throw new NotImplementedException();
    /// <summary>
    /// LevelBase calls this when the line dies or the level completes, and again when the run is
    /// left, so a repeated call must do no harm.
    /// </summary>
    public void StopSoundtrack(bool withFade) => throw new NotImplementedException();
    public void setMusicTime(float time) => throw new NotImplementedException();
    public void setFadeSound(float time, float volume) => throw new NotImplementedException();
    public void LoadAndPlayMenuMusic(LevelInAppName level) => throw new NotImplementedException();
    public void ResetMenuMusic() => throw new NotImplementedException();
    public void StopMenuMusic(bool releaseAudio, bool forceStopMusic) => throw new NotImplementedException();
    public void ReleaseAudio() => throw new NotImplementedException();
}
