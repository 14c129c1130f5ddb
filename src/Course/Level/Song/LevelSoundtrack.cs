namespace Segno.Game;

/// <summary>Plays the song of a level: a repeated preview in the menu, and the song without repetition during a run.</summary>
[UpdateOrder(-30)]
public sealed class LevelSoundtrack : Component
{
    private const float PreviewDelay = 0.5f;
    private const float PreviewEndFade = 0.25f;
    private const float ParkingFade = 0.25f;

    // Seconds of silence at the start of every run, even in the middle of a song. The player first sees the line start.
    private const float SilentStart = 0.7f;

    private readonly HeardLatency latency = new();
    private LevelBase? myLevelBase;
    private LevelInAppName levelname = LevelInAppName.ComingSoon;
    private Tween? volumeTween;
    private Routine? loading;
    private Routine? releasing;
    private DelayedCall? coming;
    private int request;
    private bool waitingForRelease;
    private bool stoppedByApp;

    private bool isInRun;
    private long runFrame;
    private int timeCheckCount;
    private float songTime;
    private float gameplayTime;

    // The settings from here to `MenuFadeOut` are read from the table of level sounds. Times are in seconds.
    [Authored] public float VolumeFadeInDuration = 2;
    [Authored] public float VolumeFadeOutDuration = 2;
    [Authored] public float MaxVolume = 1;

    /// <summary>The number of seconds that are added to the song's duration when the progress in percent is calculated.</summary>
    [Authored] public float PercentDurationOffset;
    [Authored] public float MenuStartTime;
    [Authored] public float MenuEndTime;
    [Authored] public float MenuFadeIn;
    [Authored] public float MenuFadeOut;

    /// <summary>The path of a short clip for the menu, used while the level is not downloaded.</summary>
    public string SoundtrackPathNonDownloaded => $"Sounds/{levelname}/track_loop.ogg";

    public LevelBase? MyLevelBase
    {
        get
        {
            if (myLevelBase == null) myLevelBase = SceneObject.FindAbove<LevelBase>();
            return myLevelBase;
        }
    }

    /// <summary>The song's number in the music player; -1 for none.</summary>
    public int MusicID { get; private set; } = -1;
    public bool Loaded => MusicID >= 0;

    /// <summary>Whether the last requested song is missing or damaged.</summary>
    public bool IsUnreadable { get; private set; }
    public bool IsPaused { get; set; }
    public float LevelSpeed { get; set; }
    public bool IsPlayingMenuMusic { get; private set; }

    /// <summary>Whether the preview is a short clip, because the level is not downloaded.</summary>
    public bool isCoomingSoonTrack { get; private set; }

    /// <summary>The position in the song or clip that plays as a preview, in seconds; 0 if no preview plays.</summary>
    public float MenuMusicTime => IsPlayingMenuMusic ? (float)MusicPlayer.ExactPosition(MusicID) : 0;

    public float Volume
    {
        get;
        set
        {
            field = value;
            MusicPlayer.SetVolume(MusicID, value);
        }
    }

    /// <summary>The position in the song in seconds, updated during a run. Setting it jumps within the song.</summary>
    public float CurrentTime { get => songTime; set => MoveTo(value); }

    /// <summary>The time of the run in seconds, corrected by the latency of the sound.</summary>
    public float GameplayTime => gameplayTime - latency.Seconds * Clock.TimeScale;

    public float Duration => MusicPlayer.Length(MusicID) / 1000f;
    public int Percent => GetPercentForTime(CurrentTime);

    /// <summary>Whether there is a new measurement of the song's position for <see cref="AudioCalibration"/>.</summary>
    internal bool updateSynchro { get; set; }

    public int GetPercentForTime(float time)
    {
        var length = Duration + PercentDurationOffset;
        return time < 0 || length <= 0 ? 0 : time >= length ? 100 : (int)(time / length * 100);
    }

    /// <summary>Starts a run at a song time in seconds. `delay` is not used.</summary>
    public void PlaySoundtrack(float time, float delay)
    {
        EndPreview();
        KeepTrack();
        StopSoundtrack(false);
        isInRun = true;
        runFrame = Clock.FrameCount;
        songTime = time;
        gameplayTime = time * LevelSpeed;
        if (!Loaded) return;
        MusicPlayer.SetLooping(MusicID, false);
        Seek(time);
        MusicPlayer.Play(MusicID);
        coming = After(SilentStart, () => Volume = 1);
    }

    public void Pause()
    {
        IsPaused = true;
        MusicPlayer.Pause(MusicID);
    }

    /// <summary>Continues the song at `resumeTime`, in seconds. A negative value means the current position.</summary>
    public void Resume(float resumeTime)
    {
        if (Loaded)
        {
            if (resumeTime >= 0) Seek(resumeTime);
            MusicPlayer.Play(MusicID);
            if (isInRun)
            {
                songTime = (float)MusicPlayer.ExactPosition(MusicID);
                gameplayTime = songTime * LevelSpeed;
                latency.EndGap();
            }
        }

        IsPaused = updateSynchro = false;
        timeCheckCount = 0;
    }

    public void PrepareStart(float time) => Seek(time);

    /// <summary>Ends the run and mutes the song, at once or with a fade.</summary>
    public void StopSoundtrack(bool withFade)
    {
        IsPaused = false;
        coming?.Cancel();
        if (withFade) Fade(0, VolumeFadeOutDuration, AudioStopped);
        else AudioStopped();
    }

    /// <summary>Sets the position of both the song and the level clock, in seconds.</summary>
    [SceneCallable]
    public void setMusicTime(float time)
    {
        if (!Loaded) return;
        MoveTo(time);
        gameplayTime = time;
    }

    [SceneCallable]
    public void setFadeSound(float time, float volume) => Fade(volume, time);

    /// <summary>Loads and plays the preview of a level's song. Cancels earlier requests.</summary>
    public void LoadAndPlayMenuMusic(LevelInAppName level)
    {
        if (Loaded) StopMenuMusic(true, true);
        EndPreview();
        levelname = level;
        ReadTable();
        myLevelBase = LevelsController.INSTANCE.Level(level);
        LevelSpeed = myLevelBase.OrNull() is { changeSoundrackPitch: true } owner ? owner.LevelSpeed : 1;
        IsPlayingMenuMusic = true;
        IsUnreadable = false;
        isCoomingSoonTrack = !Surroundings.Instance.IsDownloaded(level);
        if (isCoomingSoonTrack) SetAudio(MusicPlayer.Load(SoundtrackPathNonDownloaded));
        else LoadFullSong(request);
    }

    /// <summary>Ends the run and fades in the preview of the song.</summary>
    public void ResetMenuMusic()
    {
        KeepTrack();
        EndRun();
        // Without a loaded song, keep the value. It is already true while a preview is loading.
        IsPlayingMenuMusic |= Loaded;
        Fade(MaxVolume, MenuFadeIn);
        if (loading is { IsRunning: true }) return;
        MusicPlayer.SetLooping(MusicID, true);
        MusicPlayer.Play(MusicID);
    }

    /// <summary>Stops the preview, at once or with a fade. With `releaseAudio`, the song is then unloaded.</summary>
    public void StopMenuMusic(bool releaseAudio, bool forceStopMusic)
    {
        EndPreview();
        if (waitingForRelease) FreeTrack();
        volumeTween?.Kill();
        waitingForRelease = releaseAudio;
        switch (releaseAudio, forceStopMusic)
        {
            case (true, true):
                ReleaseAudio();
                break;
            case (true, false):
                Fade(0, MenuFadeOut);
                releasing = Run(WaitForRelease());
                break;
            case (false, true):
                Volume = 0;
                MusicPlayer.Pause(MusicID);
                break;
            default:
                Fade(0, ParkingFade, () => MusicPlayer.Pause(MusicID));
                break;
        }
    }

    /// <summary>Silences the song, and unloads it if that was requested.</summary>
    public void ReleaseAudio()
    {
        AudioStopped();
        if (waitingForRelease) FreeTrack();
    }

    protected override void Awake() => Listen(App.Paused, AppPaused);

    protected override void Update()
    {
        if (isInRun) AdvanceRun();
        if (IsPlayingMenuMusic && !isCoomingSoonTrack && MenuEndTime > MenuStartTime) RepeatPreview();
        if (IsPaused && MusicPlayer.IsPlaying(MusicID)) MusicPlayer.Pause(MusicID);
    }

    protected override void OnDestroy() => FreeTrack();

    // The preview ends at a bar line. A short fade before it keeps long notes from breaking off.
    private void RepeatPreview()
    {
        var left = MenuEndTime - MenuMusicTime;
        if (left < 0) Seek(MenuStartTime);
        MusicPlayer.SetVolume(MusicID, left < 0 ? Volume : Volume * Math.Min(left / PreviewEndFade, 1));
    }

    private void AdvanceRun()
    {
        if (timeCheckCount % AudioCalibration.MusicTimeFrequency == 0)
        {
            if (Loaded) songTime = (float)MusicPlayer.ExactPosition(MusicID);
            updateSynchro = MusicPlayer.IsPlaying(MusicID);
            timeCheckCount = 0;
        }

        timeCheckCount++;
        // Count only the frames after the one in which the run started.
        if (IsPaused || runFrame == Clock.FrameCount) return;
        gameplayTime += Clock.FrameTime;
        latency.Follow(MyLevelBase);
    }

    // Jumps within the song, and reports the jump to the latency measurement, which would otherwise take the jump for a delay.
    private void MoveTo(float time)
    {
        Seek(time);
        AudioCalibration.Instance?.GoOnFrom(time);
    }

    private void Seek(float time) => MusicPlayer.Seek(MusicID, (int)(time * 1000));

    private void Fade(float volume, float seconds, Action? completed = null)
    {
        volumeTween?.Kill();
        volumeTween = Tween.Value(this, () => Volume, value => Volume = value, volume, seconds).OnComplete(completed);
    }

    private void AudioStopped()
    {
        EndRun();
        Volume = 0;
    }

    private void EndRun()
    {
        volumeTween?.Kill();
        coming?.Cancel();
        isInRun = updateSynchro = false;
        timeCheckCount = 0;
        songTime = gameplayTime = 0;
        latency.Set(0);
    }

    private void EndPreview()
    {
        request++;
        loading?.Stop();
        IsPlayingMenuMusic = false;
    }

    // Cancels a requested unload.
    private void KeepTrack()
    {
        releasing?.Stop();
        waitingForRelease = false;
    }

    private void FreeTrack()
    {
        KeepTrack();
        MusicPlayer.Release(MusicID);
        MusicID = -1;
    }

    private IEnumerator WaitForRelease()
    {
        yield return Wait.RealSeconds(MenuFadeOut);
        ReleaseAudio();
    }

    private void LoadFullSong(int wanted) => Surroundings.Instance.LoadSong(levelname, song =>
    {
        if (wanted == request) SetAudio(MusicPlayer.Load(song));
    }, () => IsUnreadable |= wanted == request);

    private void SetAudio(int song)
    {
        FreeTrack();
        MusicID = song;
        if (Loaded) loading = Run(PlayPreview());
    }

    // Plays the preview after a delay, so that scrolling past a level is silent. Waits while the game is in the background.
    private IEnumerator PlayPreview()
    {
        yield return Wait.RealSeconds(PreviewDelay);
        while (App.IsPaused) yield return Wait.NextFrame;
        volumeTween?.Kill();
        Volume = 1;
        MusicPlayer.SetLooping(MusicID, true);
        Seek(MenuStartTime);
        MusicPlayer.Play(MusicID);
    }

    private void ReadTable()
    {
        foreach (var row in LocalModelManager.Instance.LevelConfig_level_sound.GetAllBeans())
        {
            if (row.Name != levelname.ToString()) continue;
            VolumeFadeInDuration = row.VolumeFadeInduration;
            VolumeFadeOutDuration = row.VolumeFadeOutDuration;
            MaxVolume = row.MaxVolume;
            MenuStartTime = row.MenuStartTime;
            MenuEndTime = row.MenuEndTime;
            MenuFadeIn = row.MenuFadeIn;
            MenuFadeOut = row.MenuFadeOut;
            PercentDurationOffset = row.PercentDurationOffset;
            return;
        }
    }

    private void AppPaused(bool paused)
    {
        if (paused)
        {
            stoppedByApp = MusicPlayer.IsPlaying(MusicID);
            MusicPlayer.Pause(MusicID);
        }
        else if (stoppedByApp && !IsPaused)
        {
            MusicPlayer.Play(MusicID);
        }
    }
}
