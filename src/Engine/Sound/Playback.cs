namespace Segno.Engine;

/// <summary>Plays a clip once or in a loop. Songs and sound sources use it.</summary>
internal sealed class Playback
{
    // The largest change of the volume that is applied at once. A larger change would click, so the sound fades out and in again at the same position.
    private const float MaxStep = 0.1f;

    private readonly SongClock clock = new();
    private Voice? voice;
    private double delay;

    // Keeps the decoded samples in memory. Can be null if there was no real sound device at first.
    private Task? samples;
    private bool awaitsSamples;

    public Playback(SoundClip clip)
    {
        Clip = clip;
        if (!SoundOutput.IsSilent) samples = clip.Prepare();
    }

    public SoundClip Clip { get; }
    public double Length => (double)Clip.Count / Clip.Rate;
    public bool IsPlaying => IsHeard || awaitsSamples || delay > 0;

    /// <summary>Whether the sound device plays the clip. False during a delay.</summary>
    public bool IsHeard => voice is not null;
    public bool IsOver => !IsPlaying && clock.Heard >= Length;

    /// <summary>The position in the clip in seconds. After the end, this is the length of the clip.</summary>
    public double Position => clock.Heard <= Length ? clock.Heard : clock.Heard % Length;

    /// <summary>
    /// The number of the next sample that the sound device takes. It keeps growing when the clip loops. 0 if the device does not play the clip.
    /// </summary>
    public long Taken => voice?.Taken ?? 0;

    public bool IsLooping
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Start the stream again, because the next loops may already be in its queue.
            if (!value && voice is not null) Begin(voice.Cut());
        }
    }

    public float Volume
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (field == value) return;
            var step = Math.Abs(value - field);
            field = value;
            if (voice is null) return;
            if (step > MaxStep) Begin(voice.Cut());
            else voice.Volume = value;
        }
    } = 1;

    public float Pitch
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 1 : Math.Clamp(value, 0.01f, 100);
            if (field == value) return;
            field = value;
            if (voice is not null) voice.Pitch = value;
        }
    } = 1;

    /// <summary>Starts or continues the clip after `delay` seconds. If it has ended, it starts again.</summary>
    public void Play(double delay = 0)
    {
        if (IsPlaying || Clip.Count == 0) return;
        if (IsOver) clock.Set(0);
        this.delay = delay;
        if (delay <= 0) Begin(Place);
        SoundOutput.Add(this);
    }

    public void Pause()
    {
        delay = 0;
        awaitsSamples = false;
        if (voice is null) return;
        var place = voice.Cut();
        voice = null;
        Stand(place <= Clip.Count ? place : place % Clip.Count);
    }

    public void Seek(double seconds)
    {
        if (IsLooping && seconds >= Length) seconds %= Length;
        var place = (long)Math.Ceiling(Math.Clamp(seconds, 0, Length) * Clip.Rate);
        Stand(place);
        if (voice is null) return;
        voice.Cut();
        Begin(place);
    }

    /// <summary>Continues at the same position after the sound device has changed.</summary>
    public void ChangeDevice()
    {
        if (!SoundOutput.IsSilent) samples ??= Clip.Prepare();
        if (voice is null) return;
        voice.Volume = 0;
        // If the clip is not decoded yet, `Advance` starts it later, but only if there is no voice.
        voice = null;
        Begin(Place);
    }

    /// <summary>Updates the position once a frame. `lateness` is the time in seconds by which the frame started too late.</summary>
    public void Advance(double frame, double lateness)
    {
        if (voice is null)
        {
            if (awaitsSamples) Await(frame);
            else if (delay > 0 && (delay -= frame) <= 0) Begin(Place);
            return;
        }

        if (IsLooping) voice.QueueRounds();
        clock.Advance(frame * Pitch, (double)voice.Taken / Clip.Rate - lateness * Pitch, SoundOutput.Delay * Pitch);
        if (clock.Heard < (double)voice.End / Clip.Rate) return;
        voice.Cut();
        voice = null;
        Stand(Clip.Count);
    }

    private long Place => (long)Math.Round(clock.Heard * Clip.Rate);

    private void Stand(long place) => clock.Set((double)place / Clip.Rate);

    private void Begin(long place)
    {
        awaitsSamples = samples is { IsCompleted: false };
        if (!awaitsSamples) voice = new(Clip, place, IsLooping, Volume, Pitch);
    }

    // Starts the clip as soon as it is decoded. The position of a long clip advances meanwhile, because a run may depend on it. A short clip keeps its
    // position.
    private void Await(double frame)
    {
        if (Clip.IsLong) clock.Set(IsLooping ? (clock.Heard + frame * Pitch) % Length : Math.Min(clock.Heard + frame * Pitch, Length));
        Begin(Place);
    }
}
