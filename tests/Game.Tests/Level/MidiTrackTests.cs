/*
 * Reads a song in the text form of a MIDI file and checks the resulting tracks, both as data and
 * during playback. MF2TReader turns the text into named tracks with sorted notes. A test then
 * subscribes with Listen, calls ResetTrack and moves the track forward, either in sixteenths of a
 * beat or to a given beat. The note that is due is signalled through OnMidiSygnalInvoked.
 */
using System.Text;

namespace Segno.Game.Tests;

public class MidiTrackTests
{
    /// <summary>
    /// A beat has 480 ticks. The notes of the first named track are deliberately out of order, and
    /// the second has fields in another order, a repeated field, a fractional time and a note with
    /// almost no fields.
    /// </summary>
    private const string Song = """
        MFile 1 3 480
        MTrk
        0 Tempo 500000
        0 Meta TrkEnd
        TrkEnd
        MTrk
        0 Meta TrkName "piano left"
        960 On ch=1 n=64 v=90
        480 On ch=1 n=60 v=0
        600 Off ch=1 n=60 v=0
        960 On ch=3 n=67 v=80
        1920 Meta TrkEnd
        TrkEnd
        MTrk
        0 Meta TrkName "taps"
        0 On ch=1 n=60 v=90
        240 On n=61 ch=2 v=1 v=2
        480.5 On ch=0
        960 Meta TrkEnd
        TrkEnd
        """;

    [Theory]
    [InlineData("\n")]
    [InlineData("\r\n")]
    [InlineData("\r")]
    public void ReadsNamedTracksAndTheirNotes(string lineEnd)
    {
        var tracks = MF2TReader.Read(Text("\uFEFF" + Song.ReplaceLineEndings(lineEnd)));

        // The tempo track has no name and is left out. Of the name "piano left" only the first
        // word is kept.
        Assert.Equal(["piano", "taps"], tracks.Select(track => track.TrackName));
        // The notes are sorted by position. The On line with velocity 0 still counts as a note,
        // while the Off line at 600 does not.
        Assert.Equal([480, 960, 960], tracks[0].MidiNotes.Select(note => note.position));
        Assert.Equal(3, tracks[0].MaxChannel);
        // The last of two values for the same field wins, and 240 / 480 gives beat 0.5.
        Assert.Equal(new MidiNote { position = 240, beatPosition = 0.5, note = 61, velocity = 2, channel = 2 }, tracks[1].MidiNotes[1]);
        Assert.Equal(new MidiNote { position = 480.5, beatPosition = 480.5 / 480 }, tracks[1].MidiNotes[2]);
    }

    /// <summary>
    /// The cases are incomplete headers, a track with no name text, times that are not usable
    /// numbers and a note too large for an int. NaN is a case of its own, because .NET can parse it
    /// as a double.
    /// </summary>
    [Theory]
    [InlineData("MFile 1 3")]
    [InlineData("MFile 1 3 many")]
    [InlineData("0 Meta TrkName")]
    [InlineData("0 Meta TrkName \"a\"\nsoon On ch=1 n=60 v=90")]
    [InlineData("0 Meta TrkName \"a\"\nNaN On ch=1 n=60 v=90")]
    [InlineData("0 Meta TrkName \"a\"\n0 On ch=1 n=99999999999 v=90")]
    public void ADamagedTextGivesNoTracksAndALevelGoesOnWithoutThem(string text)
    {
        Assert.ThrowsAny<SystemException>(() => MF2TReader.Read(Text(text)));
        Assert.Empty(MF2TReader.ReadOrNone(Text(text), ""));
    }

    [Fact]
    public void ATrackWithoutItsLastLineStaysOpenAndSilent()
    {
        // Cuts the text before the very last TrkEnd, so the second track is never closed. It has a
        // note at beat 0, which would sound at once if the track could play.
        var track = MF2TReader.Read(Text(Song[..Song.LastIndexOf("TrkEnd")]))[1];
        var heard = Listen(track);

        track.ResetTrack();
        track.OnTimeTick(0);

        Assert.True(track.IsOpened);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    public void PlaysItsPassesBySixteenthsAndCompletes(int loops, int passes)
    {
        var track = MF2TReader.Read(Text(Song))[0];
        var heard = Listen(track);
        var wraps = 0;
        track.OnLoopReached += _ => wraps++;
        // Loops counts the repeats after the first pass, so 2 gives three passes, 3 × 64 + 1 = 193
        // steps and nine notes.
        track.Loops = loops;
        track.ResetTrack();

        var steps = 0;
        while (!track.IsCompleted && steps < 1000)
        {
            track.On1_16Tick(0);
            steps++;
        }

        // A pass has four beats of 16 steps. One more step detects the end.
        Assert.Equal(passes * 64 + 1, steps);
        Assert.Equal(passes - 1, wraps);
        Assert.Equal(passes * 3, heard.Count);
    }

    [Fact]
    public void NotesThatFallDueTogetherSignalOneStepAfterTheOther()
    {
        var track = MF2TReader.Read(Text(Song))[0];
        var heard = Listen(track);
        track.Loops = -1;
        track.ResetTrack();

        // The argument is the absolute beat, not the time since the last call. The notes are at
        // beats 1, 2 and 2, and a call signals one note, so the second note at beat 2 needs
        // another call.
        track.OnTimeTick(1);
        track.OnTimeTick(2);
        Assert.Equal(2, heard.Count);
        track.OnTimeTick(2);
        Assert.Equal(3, heard.Count);

        // Two beats remain in this pass, and the first note of the next pass is one beat after its start.
        Assert.Equal(3, track.BeatsToNextMidiSygnal);
        // Beat 4.5 is half a beat into the second pass, before its first note. Beat 5 reaches that
        // note.
        track.OnTimeTick(4.5f);
        track.OnTimeTick(5);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void NotesOfAChannelThatIsOffArePassedOver()
    {
        var track = MF2TReader.Read(Text(Song))[1];
        var heard = Listen(track);
        track.DisableChannel(1);
        track.ResetTrack();

        Assert.Equal(61, track.NextMidiNote?.note);
        Assert.Equal(0.5, track.BeatsToNextMidiSygnal);
        track.OnTimeTick(0);
        Assert.Empty(heard);
        track.OnTimeTick(0.5f);
        Assert.Equal([61], heard);

        // The one note left is on channel 0, so nothing remains to be played and the queries have
        // to give their empty answers.
        track.DisableChannel(2);
        track.DisableChannel(0);
        Assert.Null(track.NextMidiNote);
        Assert.Equal(-1, track.BeatsToNextMidiSygnal);
        Assert.Empty(track.getTimeList(60, 0));
    }

    /// <summary>
    /// At tempo 120 a beat lasts 0.5 s, so beat 0.5 is at 0.25 s. At tempo 60 the same note is at
    /// 0.5 s, closer than 0.6 s to the start, and is dropped. The note at time 0 is in neither
    /// list.
    /// </summary>
    [Theory]
    [InlineData(120, 0, new[] { 0.25f, 0.5005208f })]
    [InlineData(60, 0.6f, new[] { 1.0010417f })]
    public void TheTimeListKeepsNotesThatAreFarEnoughApart(int tempo, float interval, float[] expected) =>
        Assert.Equal(expected, MF2TReader.Read(Text(Song))[1].getTimeList(tempo, interval));

    private static TextFile Text(string text) => new("song", Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Returns a list that goes on filling with note numbers as the track plays, so it must be
    /// requested before the first tick.
    /// </summary>
    private static List<int> Listen(MidiTrack track)
    {
        var notes = new List<int>();
        track.OnMidiSygnalInvoked += (_, _, note) => notes.Add(note.note);
        return notes;
    }
}
