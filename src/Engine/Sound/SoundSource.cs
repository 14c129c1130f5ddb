namespace Segno.Engine;

/// <summary>Plays a sound from its object's place.</summary>
public sealed class SoundSource : Component
{
    [Authored] public SoundClip? Clip { get; set; }

    /// <summary>Held in 0 to 1.</summary>
    [Authored] public float Volume { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    [Authored] public float Pitch { get; set; } = 1;
    [Authored] public bool IsLooping { get; set; }
    [Authored] public bool PlaysOnAwake { get; set; }

    /// <summary>Distance at which a placed sound has faded out; 0 is heard everywhere alike.</summary>
    [Authored] public float MaxDistance { get; set; }

    /// <summary>True right after <see cref="Play"/> and during its delay.</summary>
    public bool IsPlaying => throw new NotImplementedException();
    public float Position { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void Play(float delay = 0) => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();

    /// <summary>Plays a sound once beside what is playing.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1) => throw new NotImplementedException();

    /// <summary>Plays a sound once at a place, with an object of its own that goes when it ends.</summary>
    public static SoundSource PlayAt(SoundClip clip, System.Numerics.Vector3 place, float volume = 1, float maxDistance = 0) => throw new NotImplementedException();
}
