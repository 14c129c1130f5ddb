using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A score's marks in seconds: what a level's course grows from.</summary>
/// <param name="Tempo">Quarter notes a minute.</param>
/// <param name="BarLength">Seconds of a bar.</param>
/// <param name="Gems">Diamonds beside the path.</param>
/// <param name="PathGems">Diamonds on the path itself.</param>
public sealed record SongMarks(
    int Tempo, double BarLength, double[] Taps, double[] Gems, double[] PathGems, double[] Crowns, (double Time, PhraseKind Kind)[] Phrases, double End)
{
    // Seconds by which players stray where the usual way has no tap.
    private const double Looseness = 0.012;

    private static readonly string[] MarkTracks = ["phrases", "taps", "gems", "pathGems", "crowns", "end"];

    private Dictionary<string, PlayedNote[]> voices = [];
    private Dictionary<double, int> roots = [];

    /// <summary>Seconds of the shortest step in which the song moves: an eighth where its bars are counted in eighths, else a sixteenth.</summary>
    public double Step { get; private init; }

    /// <summary>Root of the chord that sounds at a gem, a crown or the end, in semitones above c.</summary>
    public int RootAt(double mark) => roots[mark];

    /// <summary>Moments at which a voice of the song begins a note, such as "piano"; only those within the given time.</summary>
    public IEnumerable<double> Notes(string voice, double from = 0, double to = double.MaxValue) =>
        Played(voice).Select(note => note.Time).Distinct().Where(time => time > from - 1e-6 && time < to - 1e-6);

    /// <summary>Whether anybody begins a note at a moment.</summary>
    public bool HasNote(double time) => voices.Any(voice => !MarkTracks.Contains(voice.Key) && voice.Value.Any(note => Math.Abs(note.Time - time) < Looseness));

    /// <summary>All notes of a voice; of a longer name the first word counts.</summary>
    public IReadOnlyList<PlayedNote> Played(string voice) => voices[voice];

    public static string Folder(string level) => ProjectFolder.Path("content", "levels", level);

    /// <summary>Reads the score of a level.</summary>
    public static SongMarks Read(string level)
    {
        var file = new TextFile(level, File.ReadAllBytes(Path.Combine(Folder(level), "score.txt")));
        var tracks = MF2TReader.Read(file);
        // The level's own reader takes the tempo from the level.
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

    // The word behind the first mark of its kind.
    private static string Mark(string score, string mark)
    {
        var start = score.IndexOf(mark, StringComparison.Ordinal) + mark.Length;
        return score[start..score.IndexOfAny([' ', '\n'], start)];
    }

    // Quarter notes of "6/8".
    private static double ReadBar(string signature)
    {
        var parts = signature.Split('/');
        return 4 * double.Parse(parts[0], CultureInfo.InvariantCulture) / double.Parse(parts[1], CultureInfo.InvariantCulture);
    }
}

/// <summary>A note that one hears.</summary>
/// <param name="Time">In seconds.</param>
/// <param name="Pitch">In semitones; 60 is the middle c.</param>
/// <param name="Strength">0 to 1.</param>
public readonly record struct PlayedNote(double Time, int Pitch, float Strength);
