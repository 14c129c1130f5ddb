namespace Segno.Game;

/// <summary>Plays the sounds of the interface on a pool of sources. The pool grows when all sources are busy.</summary>
public sealed class GuiSoundManager : Component
{
    private const string ClipFolder = "Sounds/GUI/";

    // Duration in seconds in which a fading sound returns to its volume when it is played again.
    private const float ReturnDuration = 0.3f;

    private readonly SoundClip?[] clips = new SoundClip?[(int)GuiSoundType.LENGTH];
    private readonly List<SoundSource> sources = [];
    private readonly List<Tween?> fadeTweens = [];

    [Authored] public int audioSourcesCount = 30;

    public static GuiSoundManager? Instance => SceneSingleton<GuiSoundManager>.Instance;

    public void PlaySound(GuiSoundType type) => PlaySound(type, 1, 1, false, 0);

    public void PlaySound(GuiSoundType type, bool loop) => PlaySound(type, 1, 1, loop, 0);

    public void PlaySound(GuiSoundType type, float pitch) => PlaySound(type, 1, pitch, false, 0);

    public void PlaySound(GuiSoundType type, int volumePercent) => PlaySound(type, volumePercent * 0.01f, 1, false, 0);

    /// <summary>Plays a sound. If the same sound is fading out, its volume only returns to `volume`, and the other values have no effect.</summary>
    public void PlaySound(GuiSoundType type, float volume, float pitch, bool loop, float delay)
    {
        if (type == GuiSoundType.LENGTH) return;
        for (var i = 0; i < sources.Count; i++)
        {
            if (fadeTweens[i] is null || !Plays(i, type)) continue;
            Fade(i, Math.Clamp(volume, 0, 1), ReturnDuration, null);
            return;
        }

        var free = sources.FindIndex(static source => !source.IsPlaying);
        if (free < 0)
        {
            Log.Info("CREATE NEW AUDIOSOURCE!");
            free = sources.Count;
            AddSource();
            audioSourcesCount = sources.Count;
        }

        // Ends the fade of the previous sound, which would otherwise change the volume of the new one.
        EndFade(free);
        var source = sources[free];
        source.Clip = clips[(int)type];
        source.Volume = volume;
        source.Pitch = pitch;
        source.IsLooping = loop;
        source.Play(delay);
    }

    public void PlayRandomSound(params GuiSoundType[] types) => PlayRandomSound(1f, 1f, types);

    public void PlayRandomSound(float pitch, params GuiSoundType[] types) => PlayRandomSound(1f, pitch, types);

    public void PlayRandomSound(int volumePercent, params GuiSoundType[] types) => PlayRandomSound(volumePercent * 0.01f, 1, types);

    /// <summary>Plays one of the sounds at random. With fewer than two `types` nothing is played.</summary>
    public void PlayRandomSound(float volume, float pitch, params GuiSoundType[]? types)
    {
        if (types is { Length: >= 2 }) PlaySound(types[Chance.Range(0, types.Length)], volume, pitch, false, 0);
    }

    public void StopSound(GuiSoundType type) => StopSound(type, 0);

    /// <summary>Stops all sources that play this sound, with a fade of `fadeDuration` seconds.</summary>
    public void StopSound(GuiSoundType type, float fadeDuration)
    {
        if (type == GuiSoundType.LENGTH) return;
        for (var i = 0; i < Math.Min(audioSourcesCount, sources.Count); i++)
        {
            if (!Plays(i, type)) continue;
            if (fadeDuration <= 0) StopSource(i);
            else Fade(i, 0, fadeDuration, StopSource);
        }
    }

    public bool IsPlaying(GuiSoundType type)
    {
        for (var i = 0; i < Math.Min(audioSourcesCount, sources.Count); i++)
            if (Plays(i, type)) return true;
        return false;
    }

    protected override void Awake()
    {
        for (var i = 0; i < clips.Length; i++) clips[i] = Resources.Load<SoundClip>(ClipFolder + (GuiSoundType)i);
        for (var i = 0; i < audioSourcesCount; i++) AddSource();
    }

    private bool Plays(int index, GuiSoundType type) =>
        type != GuiSoundType.LENGTH && clips[(int)type] is { } clip && ReferenceEquals(sources[index].Clip, clip) && sources[index].IsPlaying;

    private void AddSource()
    {
        sources.Add(SceneObject.Add<SoundSource>());
        fadeTweens.Add(null);
    }

    private void Fade(int index, float volume, float duration, Action<int>? completed)
    {
        EndFade(index);
        fadeTweens[index] = Tween.Volume(this, sources[index], volume, duration).OnComplete(() =>
        {
            fadeTweens[index] = null;
            completed?.Invoke(index);
        });
    }

    private void EndFade(int index)
    {
        fadeTweens[index]?.OnComplete(null).Kill();
        fadeTweens[index] = null;
    }

    private void StopSource(int index)
    {
        EndFade(index);
        sources[index].Stop();
        sources[index].Clip = null;
    }
}
