namespace Segno.Game;

/// <summary>
/// A level for practising taps. The notes of a song approach the line on an endless floor. A note counts as hit if the player tapped just before it.
/// Many hits in a row add more notes.
/// </summary>
public sealed partial class PractiveLevel : LevelBase
{
    private const int MaxLevels = 10;

    // The highest channel that depends on the player's level. Notes on higher channels always play.
    private const int LastGradedChannel = 9;

    private readonly MidiClock clock = new();
    private MidiTrack[] midiTracks = [];
    private double lastTimeInput = double.NegativeInfinity;

    // Seconds since the start, as a double. The precision of a float would let the notes drift in a long session.
    private double timePosition;
    private int levelIndex = 1;

    [Authored] public PracticeUI practiceUi = null!;

    /// <summary>The tempo in beats per minute, used to place the markers of the notes. The notes themselves always play at one beat per second.</summary>
    [Authored] public float Tempo = 1;

    /// <summary>The number of seconds by which a tick of the clock may come early. The clock ticks 16 times per beat.</summary>
    [Authored] public float maxTriggerOffset;

    /// <summary>The parent of the sound sources. Each sound source has the name of its track.</summary>
    [Authored] public SceneObject? Sounds;
    [Authored] public string fileName = "MF2TFiles/1.txt";

    /// <summary>The longest time in seconds by which a tap may come before its note.</summary>
    [Authored] public float perfectOffset = 0.1f;

    public Signal<float> On1_16Event = new();
    public Signal<float> OnTimeTickEvent = new();

    public float HitsPerSecond => clock.HitsPerSecond;

    /// <summary>Seconds since the practice started, without pauses.</summary>
    public float TimePosition => (float)timePosition;

    /// <summary>Sets the level from 1 to 10. Each level up to 9 adds the notes of another channel.</summary>
    public void SetLevel(int level)
    {
        levelIndex = Math.Clamp(level, 1, MaxLevels);
        practiceUi.SetLevel(levelIndex);
        ColorMarkers();
        for (var channel = 1; channel <= LastGradedChannel; channel++)
            foreach (var track in midiTracks)
                if (channel > levelIndex) track.DisableChannel(channel);
        for (var channel = 1; channel <= Math.Min(levelIndex, LastGradedChannel); channel++)
        {
            foreach (var track in midiTracks)
            {
                if (track.ChannelState(channel)) continue;
                track.EnableChannel(channel);
                ShowNextSoundFor(track);
            }
        }
    }

    [SceneCallable] public void IncreaseLevel() => SetLevel(levelIndex + 1);

    [SceneCallable] public void DecreaseLevel() => SetLevel(levelIndex - 1);

    public override void InvokeInput(int player, float time, bool force)
    {
        lastTimeInput = Clock.Time;
        base.InvokeInput(player, time, force);
    }

    protected override void Start()
    {
        GenerateMidiTracks();
        base.Start();
        Listen(OnStart, LevelStart);
        Listen(OnStop, LevelStoped);
        foreach (var track in midiTracks) track.OnMidiSygnalInvoked += MidiSignalInvoked;
    }

    protected override void Update()
    {
        var place = IsPlaying && FirstHaracter().OrNull() is { } line ? line.GetPosition with { Y = 0 } : Vector3.Zero;
        if (ContentContainer != null) ContentContainer.Transform.Position = place;
        if (IsPlaying)
        {
            timePosition += Clock.FrameTime;
            OnTimeTickEvent.Raise(TimePosition);
            clock.SetTempo(Tempo);
            clock.Advance(maxTriggerOffset, On1_16Event);
        }

        base.Update();
    }

    private void GenerateMidiTracks()
    {
        midiTracks = MF2TReader.ReadOrNone(null, fileName);
        midiTracks.FindSounds(Sounds);
        foreach (var track in midiTracks)
            if (track.audioSource != null) OnTimeTickEvent += track.OnTimeTick;
    }

    private void LevelStart()
    {
        practiceUi.Show();
        timePosition = 0;
        clock.SetTempo(Tempo);
        foreach (var track in midiTracks)
        {
            track.Loops = -1;
            track.ResetTrack();
        }

        // Repeat the song, because the notes are repeated, too.
        if (LevelSoundtrackObject != null) MusicPlayer.SetLooping(LevelSoundtrackObject.MusicID, true);
        SetLevel(1);
    }

    private void LevelStoped() => practiceUi.Hide();
}
