namespace Segno.Game;

/// <summary>Plays the sounds that belong to a place of the course, by their names.</summary>
public sealed class SoundCenter : Component
{
    // Taps on the course are to be heard at once.
    private const int BufferSize = 256;

    [Authored] public SoundsManager Music = null!;
    [Authored] public SoundsManager Sounds = null!;

    public static SoundCenter? Instance => SceneSingleton<SoundCenter>.Instance;

    public void PlaySound(string name, Vector3 position) => Sounds.Play(name, position);

    public void PlayMusic(string name, Vector3 position) => Music.Play(name, position);

    protected override void Awake()
    {
        if (SoundOutput.BufferSize == BufferSize) return;
        SoundOutput.BufferSize = BufferSize;
        Log.Warning($"AudioSettings changed: new 'dsp buffer size' = {BufferSize} , result: {SoundOutput.BufferSize == BufferSize}");
    }
}
