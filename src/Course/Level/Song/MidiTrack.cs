using System.Globalization;

namespace Segno.Game;

/// <summary>A track of notes. Each note belongs to a channel, and only notes on enabled channels play.</summary>
public sealed class MidiTrack
{
    private const double Sixteenth = 0.0625;

    private readonly string trackName;
    private readonly double ticksPerBeat;
    private readonly double tick1_16Amount;
    private readonly List<MidiNote> midiNotes = [];
    private readonly List<int> ChannelsToPlay = [];
    private int noteIndex;
    private int loopsCounter;
    private double counterOf16Ticks;
    private double currentTickTime;
    private double trackEndPos;
    private int OnTimeTickLoopCounter;

    /// <summary>
    /// The number of repetitions after the first pass: 0 plays once, a negative number repeats forever. A new positive number applies after the next
    /// reset.
    /// </summary>
    public int Loops;

    /// <summary>The sound that plays for notes on enabled channels.</summary>
    public SoundSource? audioSource;

    /// <summary>Raised for notes on enabled channels, with the delay of the sound in seconds, the track and the note.</summary>
    public Signal<float, MidiTrack, MidiNote> OnMidiSygnalInvoked = new();
    public Signal<MidiTrack> OnLoopReached = new();

    public MidiTrack(string name, double ticksPerBeat)
    {
        trackName = name;
        this.ticksPerBeat = ticksPerBeat;
        tick1_16Amount = ticksPerBeat * Sixteenth;
    }

    public string TrackName => trackName;
    public int MaxChannel { get; private set; }
    public bool Looped => Loops != 0;
    public bool IsCompleted { get; private set; }
    public bool IsOpened { get; private set; }
    public IReadOnlyList<MidiNote> MidiNotes => midiNotes;

    /// <summary>The next note on an enabled channel, or null. After the last note of the track, the search starts again at the first note.</summary>
    public MidiNote? NextMidiNote
    {
        get
        {
            for (var i = IsPastLastNote ? 0 : noteIndex; i < midiNotes.Count; i++)
                if (ChannelState(midiNotes[i].channel)) return midiNotes[i];
            return null;
        }
    }

    /// <summary>The number of beats until `NextMidiNote`; -1 if that is null.</summary>
    public double BeatsToNextMidiSygnal
    {
        get
        {
            var now = IsPastLastNote ? currentTickTime - trackEndPos : currentTickTime;
            return NextMidiNote is { } next ? (next.position - now) / ticksPerBeat : -1;
        }
    }

    private bool IsPastLastNote => noteIndex >= midiNotes.Count;

    public void OpenTrack()
    {
        if (IsOpened) throw new InvalidOperationException("Can't open opened midi track.");
        IsOpened = true;
    }

    public void RegisterNote(MidiNote note)
    {
        if (!IsOpened) throw new InvalidOperationException("Can't add note to closed midi track.");
        midiNotes.Add(note);
        EnableChannel(note.channel);
        MaxChannel = Math.Max(MaxChannel, note.channel);
    }

    public void CloseTrack()
    {
        if (!IsOpened) throw new InvalidOperationException("Can't close closed midi track.");
        midiNotes.Sort((a, b) => a.position.CompareTo(b.position));
        IsOpened = false;
    }

    public void SetEndPos(double position) => trackEndPos = position;

    public void ResetTrack()
    {
        if (IsOpened)
        {
            Log.Warning("Cannot reset opened midi track. Close it before reseting it.");
            return;
        }

        ResetMidiCounters();
        OnTimeTickLoopCounter = 0;
        IsCompleted = false;
        loopsCounter = Loops;
    }

    public void ResetMidiCounters()
    {
        noteIndex = 0;
        counterOf16Ticks = 0;
        currentTickTime = 0;
    }

    public void OnCompleted() => IsCompleted = true;

    /// <summary>Advances by a sixteenth of a beat. The caller determines the tempo.</summary>
    public void On1_16Tick(float delay) => UpdateTrack(counterOf16Ticks * tick1_16Amount, 0);

    /// <summary>Advances the track to `time`, in beats since the last reset.</summary>
    public void OnTimeTick(float time)
    {
        var position = time * ticksPerBeat - OnTimeTickLoopCounter * trackEndPos;
        if (position > trackEndPos)
        {
            OnTimeTickLoopCounter++;
            position = trackEndPos;
        }

        UpdateTrack(position, 0);
    }

    /// <summary>
    /// Returns the times of the notes on enabled channels, in seconds. Skips notes that come at most `interval` seconds after the previous returned time or
    /// after the start.
    /// </summary>
    public List<float> getTimeList(int tempo, float interval)
    {
        var times = new List<float>();
        var last = 0f;
        foreach (var note in midiNotes)
        {
            if (!ChannelState(note.channel)) continue;

            var time = (float)(60 * Sixteenth / tempo * (note.position / tick1_16Amount));
            Log.Error("current time = " + time.ToString(CultureInfo.InvariantCulture));
            if (time > last + interval && float.IsFinite(time))
            {
                times.Add(time);
                last = time;
            }
        }

        return times;
    }

    /// <summary>Returns whether a channel is enabled.</summary>
    public bool ChannelState(int channel) => ChannelsToPlay.Contains(channel);

    public void EnableChannel(int channel)
    {
        if (!ChannelState(channel)) ChannelsToPlay.Add(channel);
    }

    public void DisableChannel(int channel) => ChannelsToPlay.Remove(channel);

    // Raises at most one note per call, so that simultaneous notes follow one after another.
    private void UpdateTrack(double tickPosition, float soundDelay)
    {
        if (IsOpened)
        {
            Log.Warning("Cannot update opened midi track. Close it before updating its time.");
            return;
        }

        if (IsCompleted) return;

        if (tickPosition >= trackEndPos)
        {
            if (!TakeNextPass())
            {
                OnCompleted();
                return;
            }

            ResetMidiCounters();
            OnLoopReached.Raise(this);
            tickPosition = 0;
        }

        currentTickTime = tickPosition;
        counterOf16Ticks++;
        if (IsPastLastNote || tickPosition < midiNotes[noteIndex].position) return;

        var note = midiNotes[noteIndex++];
        if (!ChannelState(note.channel)) return;

        if (audioSource != null) audioSource.Play(soundDelay);
        OnMidiSygnalInvoked.Raise(soundDelay, this, note);
    }

    private bool TakeNextPass()
    {
        if (Loops < 0) return true;
        if (Loops == 0 || loopsCounter < 1) return false;
        loopsCounter--;
        return true;
    }
}
