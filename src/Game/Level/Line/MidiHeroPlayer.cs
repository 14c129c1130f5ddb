namespace Segno.Game;

/// <summary>Plays the notes of a level and turns the line at each of them. The player's own taps still turn it, too.</summary>
[ForLevels]
public sealed class MidiHeroPlayer : Component
{
    private const float MinSignalGap = 0.1f;

    // Passes after the first one.
    private const int Repeats = 2;

    private readonly MidiClock clock = new();
    private MidiTrack[] midiTracks = [];
    private double lastTimeSignal = -1;
    private bool started;

    /// <summary>Beats a minute.</summary>
    [Authored] public float Tempo = 1;

    /// <summary>Seconds by which a tick may come too early.</summary>
    [Authored] public float maxTriggerOffset;

    /// <summary>Holds the sound players of the tracks, each called like its track.</summary>
    [Authored] public SceneObject? Sounds;

    /// <summary>Stands in where no file is set.</summary>
    [Authored] public string MidiFilePath = "";
    [Authored] public TextFile? MidiFile;

    /// <summary>Seconds by which the clock is ahead at the start.</summary>
    [Authored] public float MidiSignalOffset;

    public OnTickEvent On1_16Event = new();

    public float HitsPerSecond => clock.HitsPerSecond;

    public void GenerateMidiTracks()
    {
        midiTracks = MF2TReader.ReadOrNone(MidiFile, MidiFilePath);
        midiTracks.FindSounds(Sounds);
        foreach (var track in midiTracks)
        {
            track.OnMidiSygnalInvoked += OnMidiSignal;
            On1_16Event += track.On1_16Tick;
        }
    }

    protected override void Start()
    {
        GenerateMidiTracks();
        Listen(LevelBase.LevelStarted, LevelStarted);
        // Content lies beside its level, not below it.
        Listen(LevelBase.LevelExit, LevelExited);
    }

    protected override void Update()
    {
        if (started) clock.Advance(maxTriggerOffset, On1_16Event);
    }

    private void LevelStarted(LevelBase level)
    {
        clock.SetTempo(Tempo);
        clock.Begin(MidiSignalOffset);
        started = true;
        foreach (var track in midiTracks)
        {
            track.Loops = Repeats;
            track.ResetTrack();
        }
    }

    private void LevelExited(LevelBase level) => started = false;

    private void OnMidiSignal(float delay, MidiTrack midi, MidiNote note) => After(delay, ChangeDirection);

    private void ChangeDirection()
    {
        if (Clock.Time - lastTimeSignal <= MinSignalGap || GameCharacter.Instance is not { } line) return;
        line.ChangeDirection(true);
        lastTimeSignal = Clock.Time;
    }
}
