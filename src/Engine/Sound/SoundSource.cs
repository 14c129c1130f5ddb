using System.Numerics;

namespace Segno.Engine;

/// <summary>Plays a clip at the position of its object. The clip stops when the component is disabled.</summary>
[ForLevels]
public sealed class SoundSource : Component
{
    private Playback? playback;
    private bool endsWithSound;

    [Authored] public SoundClip? Clip { get; set; }

    /// <summary>The volume, clamped to 0 to 1.</summary>
    [Authored, SceneCallable] public float Volume { get; set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1); } = 1;
    [Authored, SceneCallable] public float Pitch { get; set; } = 1;
    [Authored] public bool IsLooping { get; set; }
    [Authored] public bool PlaysOnAwake { get; set; }

    /// <summary>The distance from the camera, in world units, at which the sound becomes silent. 0 makes it equally loud everywhere.</summary>
    [Authored] public float MaxDistance { get; set; }

    /// <summary>Whether the clip plays. This is also true during the delay of <see cref="Play"/>.</summary>
    public bool IsPlaying => playback is { IsPlaying: true };

    /// <summary>The position in the clip in seconds; 0 after the end.</summary>
    public float Position
    {
        get => playback is { IsOver: false } ? (float)playback.Position : 0;
        set => Prepare()?.Seek(value);
    }

    /// <summary>Plays the clip after `delay` seconds. A paused clip continues. A playing clip starts again from its beginning.</summary>
    [SceneCallable]
    public void Play(float delay = 0)
    {
        if (!IsEnabled || IsGone || !SceneObject.IsOn) return;
        if (IsPlaying) Stop();
        Prepare()?.Play(delay);
    }

    [SceneCallable] public void Pause() => playback?.Pause();

    [SceneCallable]
    public void Stop()
    {
        Pause();
        playback = null;
    }

    /// <summary>Plays another sound once, without stopping the clip.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1) => new Playback(clip) { Volume = volume * HeardVolume, Pitch = Pitch }.Play();

    /// <summary>Plays a sound once at a position in the world. The object that is created for it is destroyed at the end.</summary>
    public static SoundSource PlayAt(SoundClip clip, Vector3 place, float volume = 1, float maxDistance = 0)
    {
        var holder = new SceneObject("Sound");
        holder.Transform.Position = place;
        var source = holder.Add<SoundSource>(source =>
        {
            source.Clip = clip;
            source.Volume = volume;
            source.MaxDistance = maxDistance;
            source.PlaysOnAwake = source.endsWithSound = true;
        });
        World.Add(holder);
        return source;
    }

    /// <summary>Fills `bands` with the current strength of each frequency, from low to high.</summary>
    public void Spectrum(Span<float> bands, SpectrumWindow window = SpectrumWindow.Hanning)
    {
        bands.Clear();
        if (playback is { IsHeard: true }) Engine.Spectrum.Read(playback.Clip, playback.Position, bands, window);
    }

    protected override void OnEnable()
    {
        if (PlaysOnAwake && !IsPlaying) Play();
    }

    protected override void Update()
    {
        if (IsPlaying) Tune(playback!);
        else if (endsWithSound) SceneObject.Destroy();
    }

    protected override void OnDisable() => Stop();

    private float HeardVolume
    {
        get
        {
            var camera = MaxDistance > 0 ? Camera.Main : null;
            if (camera == null) return Volume;
            return Volume * Math.Clamp(1 - Vector3.Distance(camera.Transform.Position, Transform.Position) / MaxDistance, 0, 1);
        }
    }

    // Returns the playback of `Clip`, and creates it if necessary. Null without a clip.
    private Playback? Prepare()
    {
        if (Clip is null) return null;
        if (playback?.Clip != Clip)
        {
            Stop();
            playback = new(Clip);
        }

        Tune(playback);
        return playback;
    }

    private void Tune(Playback target)
    {
        target.Volume = HeardVolume;
        target.Pitch = Pitch;
        target.IsLooping = IsLooping;
    }
}
