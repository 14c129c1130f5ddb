namespace Segno.Game;

// Shows where the next notes will come, and whether the player hits them.
public sealed partial class PractiveLevel
{
    // The player moves up a level when `perfectCounter` reaches `HitsPerLevel` multiplied by the current level. Below -`MaxMisses`, the player moves
    // down a level.
    private const int HitsPerLevel = 5;
    private const int MaxMisses = 5;

    private const float MarkerHeight = 0.1f;
    private const float BurstHeight = -0.25f;
    private const float MarkerAfterglow = 0.2f;

    private static readonly Color HitColor = new(0, 1, 0);
    private static readonly Color MissColor = new(1, 0, 0);

    private int perfectCounter;

    /// <summary>
    /// Effects that appear on both sides of the line when the player hits a note. The first effect appears at every hit. Each further effect belongs to
    /// one channel, from channel 2.
    /// </summary>
    [Authored] public ParticleSystem[] perfectTap = [];

    /// <summary>Shows at the line's head whether the player hit a note: green for a hit, red for a miss.</summary>
    [Authored] public ParticleSystem tapPS = null!;

    /// <summary>The markers on the floor, one particle system per channel, from channel 1.</summary>
    [Authored] public ParticleSystem[] soundPS = [];
    [Authored] public Color passedSoundsColor = Color.White;
    [Authored] public Color nextSoundsColor = Color.White;

    private Vector3 HeadPlace => FirstHaracter().OrNull()?.GetPosition ?? Vector3.Zero;

    private void ColorMarkers()
    {
        for (var i = 0; i < soundPS.Length; i++)
        {
            soundPS[i].StartColor = i == levelIndex - 1 ? nextSoundsColor : passedSoundsColor;
            if (i >= levelIndex) soundPS[i].Clear();
        }
    }

    private void ShowNextSoundFor(MidiTrack track)
    {
        var beats = (float)track.BeatsToNextMidiSygnal;
        if (track.NextMidiNote is not { channel: >= 1 } note || beats <= 0 || note.channel > soundPS.Length) return;
        var seconds = beats * HitsPerSecond;
        var head = HeadPlace;
        var depth = head.Z + HeroSpeed * GameCharacter.DiagonalLength * seconds * 0.5f;
        soundPS[note.channel - 1].Emit(1, new(head.X, MarkerHeight, depth), lifetime: seconds + MarkerAfterglow);
    }

    private void MidiSignalInvoked(float delay, MidiTrack midi, MidiNote note)
    {
        if (note.channel > 0) Run(SoundInvoked(delay, midi, note));
        ShowNextSoundFor(midi);
    }

    private IEnumerator SoundInvoked(float delay, MidiTrack midi, MidiNote note)
    {
        for (; delay > 0; delay -= Clock.FrameTime) yield return Wait.NextFrame;
        EmmitTap(Clock.Time - lastTimeInput < perfectOffset, midi, note);
    }

    private void EmmitTap(bool isPerfect, MidiTrack midi, MidiNote note)
    {
        perfectCounter = isPerfect ? perfectCounter + 1 : perfectCounter < 1 ? perfectCounter - 1 : 0;
        tapPS.StartColor = isPerfect ? HitColor : MissColor;
        if (midi.audioSource.OrNull() is { } sound) (sound.Volume, sound.Pitch) = isPerfect ? (1, 1) : (0.1f, 0.9f);

        var wanted = levelIndex * HitsPerLevel;
        practiceUi.SetLevelFill((float)perfectCounter / (perfectCounter < 1 ? HitsPerLevel : wanted));
        if (perfectCounter >= wanted) ChangeLevel(1);
        else if (perfectCounter < -MaxMisses) ChangeLevel(-1);

        var head = HeadPlace;
        tapPS.Emit(1, head with { Y = MarkerHeight });
        if (isPerfect) ShowPerfectTapParticles(note, head with { Y = BurstHeight });
    }

    private void ChangeLevel(int step)
    {
        SetLevel(levelIndex + step);
        perfectCounter = 0;
        practiceUi.SetLevelFill(0);
    }

    private void ShowPerfectTapParticles(MidiNote note, Vector3 place)
    {
        Burst(0, 5, 0);
        if (note.channel >= 2 && note.channel - 1 < perfectTap.Length) Burst(note.channel - 1, note.channel * 2.5f + 5, note.channel * 8);

        void Burst(int index, float aside, float ahead)
        {
            if (index >= perfectTap.Length) return;
            perfectTap[index].Emit(1, place + new Vector3(aside, 0, ahead));
            perfectTap[index].Emit(1, place + new Vector3(-aside, 0, ahead));
        }
    }
}
