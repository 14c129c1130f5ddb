namespace Segno.Game;

/// <summary>
/// A level to practise taps in: on a floor without end the notes of a song come towards the line, and each is graded by whether the player
/// tapped just before it. Who hits many in a row gets more of them.
/// </summary>
public sealed partial class PractiveLevel : LevelBase
{
    private const int MostLevels = 10;

    // Higher channels, and that without a number, always play.
    private const int LastGradedChannel = 9;

    private readonly MidiClock clock = new();
    private MidiTrack[] midiTracks = [];
    private double lastTimeInput = double.NegativeInfinity;

    // The notes go by it for as long as somebody practises: sums of single precision would drift.
    private double timePosition;
    private int levelIndex = 1;

    [Authored] public PracticeUI practiceUi = null!;

    /// <summary>Beats a minute by which the notes are placed; they are played one beat a second.</summary>
    [Authored] public float Tempo = 1;

    /// <summary>Seconds by which a tick may come too early.</summary>
    [Authored] public float maxTriggerOffset;

    /// <summary>Holds the sound players of the tracks, each called like its track.</summary>
    [Authored] public SceneObject? Sounds;
    [Authored] public string fileName = "MF2TFiles/1.txt";

    /// <summary>Seconds from the last tap to a note that it hits.</summary>
    [Authored] public float perfectOffset = 0.1f;

    public OnTickEvent On1_16Event = new();
    public OnTickEvent OnTimeTickEvent = new();

    public float HitsPerSecond => clock.HitsPerSecond;

    /// <summary>Seconds since the practice began.</summary>
    public float TimePosition => (float)timePosition;

    /// <summary>From 1 to 10; each takes the notes of one more channel.</summary>
    public void SetLevel(int level)
    {
        levelIndex = Math.Clamp(level, 1, MostLevels);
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
        var place = IsPlaying && FirstHaracter().OrNone() is { } line ? line.GetPosition with { Y = 0 } : Vector3.Zero;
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

        // The song begins anew with the notes.
        if (LevelSoundtrackObject != null) MusicPlayer.SetLooping(LevelSoundtrackObject.MusicID, true);
        SetLevel(1);
    }

    private void LevelStoped() => practiceUi.Hide();
}
