using System.Globalization;

namespace Segno.Game;

/// <summary>Plays the sounds that belong to a place of the course, by their names.</summary>
public sealed class SoundCenter : Component
{
    // Taps on the course are to be heard at once.
    private const int BufferSize = 256;

    [Authored] public SoundsManager Music = null!;
    [Authored] public SoundsManager Sounds = null!;

    /// <summary>Semitones by which sounds of the course can be moved into the key of a song.</summary>
    public static readonly (int From, int To) Tones = (-6, 5);

    public static SoundCenter? Instance => SceneSingleton<SoundCenter>.Instance;

    /// <summary>Name of a sound that is moved by semitones.</summary>
    public static string Toned(string name, int halfTones) => halfTones == 0 ? name : string.Create(CultureInfo.InvariantCulture, $"{name} {halfTones:+0;-0}");

    /// <summary>The speed at which a sound is so many semitones higher.</summary>
    public static float Pitch(int halfTones) => MathF.Pow(2, halfTones / 12f);

    public void PlaySound(string name, Vector3 position) => Sounds.Play(name, position);

    public void PlayMusic(string name, Vector3 position) => Music.Play(name, position);

    protected override void Awake()
    {
        if (SoundOutput.BufferSize == BufferSize) return;
        SoundOutput.BufferSize = BufferSize;
        Log.Warning($"AudioSettings changed: new 'dsp buffer size' = {BufferSize} , result: {SoundOutput.BufferSize == BufferSize}");
    }
}
