namespace Segno.Game;

/// <summary>Plays the notes of a text file and turns the line in time with them. The player's own taps still work.</summary>
[ForLevels]
[IgnoredMembers("LevelName", "LevelSize")]
public sealed class MidiHeroPlayer : Component
{
    private const float MinSignalGap = 0.1f;

    // The number of repetitions after the first pass.
    private const int Repeats = 2;

    private readonly MidiClock clock = new();
    private MidiTrack[] midiTracks = [];
    private double lastTimeSignal = -1;
    private bool started;

    /// <summary>Beats per minute.</summary>
    [Authored] public float Tempo = 1;

    /// <summary>The number of seconds by which a tick of the clock (a sixteenth of a beat) may come early.</summary>
    [Authored] public float maxTriggerOffset;

    /// <summary>The parent of the tracks' sound sources, which have the names of the tracks.</summary>
    [Authored] public SceneObject? Sounds;

    /// <summary>The path of the text file with the notes, used if `MidiFile` is null.</summary>
    [Authored] public string MidiFilePath = "";
    [Authored] public TextFile? MidiFile;

    /// <summary>The number of seconds by which the clock is ahead at the start.</summary>
    [Authored] public float MidiSignalOffset;

    public Signal<float> On1_16Event = new();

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
        // The content is not below its level in the scene, so listen to the static event.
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
