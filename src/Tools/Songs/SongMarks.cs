using System.Globalization;
using System.Text;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The taps, diamonds, crowns and other marks of a song, from which a level's course is built.</summary>
/// <param name="Tempo">Quarter notes a minute.</param>
/// <param name="BarLength">Length of a bar in seconds.</param>
/// <param name="Gems">Times in seconds of the diamonds beside the path.</param>
/// <param name="PathGems">Times in seconds of the diamonds on the path itself.</param>
public sealed record SongMarks(
    int Tempo, double BarLength, double[] Taps, double[] Gems, double[] PathGems, double[] Crowns, (double Time, PhraseKind Kind)[] Phrases, double End)
{
    // Tolerance in seconds for finding a note, because notes without a tap are played slightly off the beat.
    private const double Looseness = 0.012;

    private const double ShortestPreview = 12;

    private static readonly string[] MarkTracks = ["phrases", "taps", "gems", "pathGems", "crowns", "end"];

    private Dictionary<string, PlayedNote[]> voices = [];
    private Dictionary<double, int> roots = [];

    /// <summary>Length of one step of the song's rhythm in seconds: an eighth if its bars are counted in eighths, else a sixteenth.</summary>
    public double Step { get; private init; }

    /// <summary>
    /// The part of the song that the menu repeats, in seconds. It consists of whole phrases, so that the beat goes on when it begins again. The first phrase
    /// is left out, because many songs begin slowly.
    /// </summary>
    public (float From, float To) Preview
    {
        get
        {
            var from = Phrases[1].Time;
            return ((float)from, (float)Phrases.Select(static phrase => phrase.Time).Append(End).First(time => time >= from + ShortestPreview));
        }
    }

    /// <summary>Returns the root of the chord at a diamond, a crown or the end, in semitones above c.</summary>
    public int RootAt(double mark) => roots[mark];

    /// <summary>Returns the times in seconds at which a voice such as "piano" begins a note, within the given range.</summary>
    public IEnumerable<double> Notes(string voice, double from = 0, double to = double.MaxValue) =>
        Played(voice).Select(note => note.Time).Distinct().Where(time => time > from - 1e-6 && time < to - 1e-6);

    /// <summary>Returns whether a voice begins a note at about this time, in seconds.</summary>
    public bool HasNote(double time) => Players(time) > 0;

    /// <summary>Returns the number of voices that begin a note at about this time, in seconds.</summary>
    public int Players(double time) =>
        voices.Count(voice => !MarkTracks.Contains(voice.Key) && voice.Value.Any(note => Math.Abs(note.Time - time) < Looseness));

    /// <summary>Returns all notes of a voice. A voice is found by the first word of its name.</summary>
    public IReadOnlyList<PlayedNote> Played(string voice) => voices[voice];

    public static string Folder(string level) => ProjectFolder.Path("content", "levels", level);

    /// <summary>Reads the score of a level.</summary>
    public static SongMarks Read(string level) => Read(new TextFile(level, File.ReadAllBytes(Path.Combine(Folder(level), "score.txt"))));

    /// <summary>Returns the marks and notes that the score of a song will have.</summary>
    public static SongMarks Of(Song song) => Read(new TextFile(song.Name, Encoding.UTF8.GetBytes(ScoreText.Write(song))));

    private static SongMarks Read(TextFile file)
    {
        var tracks = MF2TReader.Read(file);
        // `MF2TReader.Read` does not return the tempo.
        var tempo = MF2TReader.ReadTempo(file);
        var signature = Mark(file.Text, " TimeSig ");
        return new SongMarks(tempo, ReadBar(signature) * 60 / tempo, Times("taps"), Times("gems"), Times("pathGems"), Times("crowns"),
            [.. Notes("phrases").Select(note => (Seconds(note), (PhraseKind)note.note))], Times("end").Single())
        {
            Step = (signature.EndsWith("/8", StringComparison.Ordinal) ? 30.0 : 15) / tempo,
            roots = new[] { "gems", "pathGems", "crowns", "end" }.SelectMany(Notes).ToDictionary(Seconds, static note => note.note % 12),
            voices = tracks.ToDictionary(track => track.TrackName,
                track => track.MidiNotes.Select(note => new PlayedNote(Seconds(note), note.note, note.velocity / 127f)).ToArray()),
        };

        IReadOnlyList<MidiNote> Notes(string name) => tracks.Single(track => track.TrackName == name).MidiNotes;
        double[] Times(string name) => [.. Notes(name).Select(Seconds)];
        double Seconds(MidiNote note) => note.beatPosition * 60 / tempo;
    }

    // Returns the word after the first occurrence of `mark`.
    private static string Mark(string score, string mark)
    {
        var start = score.IndexOf(mark, StringComparison.Ordinal) + mark.Length;
        return score[start..score.IndexOfAny([' ', '\n'], start)];
    }

    // Returns the length of a bar in quarter notes, from a time signature such as "6/8".
    private static double ReadBar(string signature)
    {
        var parts = signature.Split('/');
        return 4 * double.Parse(parts[0], CultureInfo.InvariantCulture) / double.Parse(parts[1], CultureInfo.InvariantCulture);
    }
}

/// <summary>A note in the score of a song.</summary>
/// <param name="Time">Start in seconds.</param>
/// <param name="Pitch">MIDI pitch in semitones; 60 is middle C.</param>
/// <param name="Strength">Loudness from 0 to 1.</param>
public readonly record struct PlayedNote(double Time, int Pitch, float Strength);
