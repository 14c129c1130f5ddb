using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A score's marks in seconds: what a level's course grows from.</summary>
public sealed record SongMarks(int Tempo, double[] Taps, double[] Gems, double[] Crowns, (double Time, PhraseKind Kind)[] Phrases, double End)
{
    public static string Folder(string level) => ProjectFolder.Path("content", "levels", level);

    /// <summary>Reads the score of a level.</summary>
    public static SongMarks Read(string level)
    {
        var file = new TextFile(level, File.ReadAllBytes(Path.Combine(Folder(level), "score.txt")));
        var tracks = MF2TReader.Read(file);
        var tempo = ReadTempo(file.Text);
        return new SongMarks(tempo, Times("taps"), Times("gems"), Times("crowns"),
            [.. Notes("phrases").Select(note => (Seconds(note), (PhraseKind)note.note))], Times("end").Single());

        IReadOnlyList<MidiNote> Notes(string name) => tracks.Single(track => track.TrackName == name).MidiNotes;
        double[] Times(string name) => [.. Notes(name).Select(Seconds)];
        double Seconds(MidiNote note) => note.beatPosition * 60 / tempo;
    }

    // The level's own reader takes the tempo from the level.
    private static int ReadTempo(string score)
    {
        const string mark = " Tempo ";
        var start = score.IndexOf(mark, StringComparison.Ordinal) + mark.Length;
        var microseconds = int.Parse(score.AsSpan(start, score.IndexOf('\n', start) - start), CultureInfo.InvariantCulture);
        return (int)Math.Round(60_000_000.0 / microseconds);
    }
}
