using System.Globalization;
using System.Text;

namespace Segno.Game;

/// <summary>Reads the tracks of a MIDI file in text form, with one event per line.</summary>
public static class MF2TReader
{
    public const string MFILE = "MFile";
    public const string TRKNAME = "TrkName";
    public const string TRKEND = "TrkEnd";
    public const string META_TRKEND = "Meta TrkEnd";
    public const string ONVAL = " On ";
    public const string CHANNELVAL = "ch=";
    public const string NOTEVAL = "n=";
    public const string VELOCITYVAL = "v=";

    /// <summary>Reads the text resource at a path. Throws an exception if it is missing.</summary>
    public static MidiTrack[] Read(string path) =>
        Read(Resources.Load<TextFile>(path) ?? throw new FileNotFoundException($"There is no track text \"{path}\"."));

    /// <summary>Returns all named tracks in their order. Throws an exception if a track or a note cannot be read.</summary>
    public static MidiTrack[] Read(TextFile text)
    {
        var tracks = new List<MidiTrack>();
        MidiTrack? track = null;
        var ticksPerBeat = 0;
        using var reader = new StreamReader(new MemoryStream(text.Bytes), Encoding.UTF8);
        while (reader.ReadLine() is { } line)
        {
            var fields = line.Split(' ');
            if (track != null)
            {
                if (line.Contains(ONVAL)) track.RegisterNote(ReadNote(fields, ticksPerBeat));
                else if (line.Contains(META_TRKEND)) track.SetEndPos(Tick(fields[0]));
                else if (line == TRKEND)
                {
                    track.CloseTrack();
                    track = null;
                }
            }
            else if (fields[0] == MFILE) ticksPerBeat = Whole(Fourth(fields, line));
            else if (line.Contains(TRKNAME))
            {
                track = new MidiTrack(Fourth(fields, line).Replace("\"", ""), ticksPerBeat);
                track.OpenTrack();
                tracks.Add(track);
            }
        }

        return [.. tracks];
    }

    /// <summary>Returns the tempo in quarter notes per minute, rounded; 0 if the text contains none.</summary>
    public static int ReadTempo(TextFile text)
    {
        const string mark = " Tempo ";
        var start = text.Text.IndexOf(mark, StringComparison.Ordinal) + mark.Length;
        var end = start < mark.Length ? start : text.Text.IndexOfAny([' ', '\r', '\n'], start);
        return end > start && int.TryParse(text.Text.AsSpan(start, end - start), CultureInfo.InvariantCulture, out var beat) && beat > 0
            ? (int)Math.Round(60_000_000.0 / beat)
            : 0;
    }

    /// <summary>
    /// Returns the tracks of `text`, or of the text at `path` if `text` is null. Returns no tracks if the text is missing or invalid, so that
    /// the level can continue.
    /// </summary>
    public static MidiTrack[] ReadOrNone(TextFile? text, string path)
    {
        try
        {
            return text != null ? Read(text) : Read(path);
        }
        catch (Exception error) when (error is FormatException or OverflowException or IOException)
        {
            Log.Error($"The tracks \"{text?.Name ?? path}\" cannot be read: {error.Message}");
            return [];
        }
    }

    /// <summary>Assigns to each track the sound source with the same name.</summary>
    public static void FindSounds(this MidiTrack[] tracks, SceneObject? sounds)
    {
        if (sounds == null) return;
        var players = sounds.FindAll<SoundSource>();
        foreach (var track in tracks) track.audioSource = players.Find(player => player.SceneObject.Name == track.TrackName);
    }

    private static MidiNote ReadNote(string[] fields, double ticksPerBeat)
    {
        var note = new MidiNote { position = Tick(fields[0]) };
        note.beatPosition = note.position / ticksPerBeat;
        foreach (var field in fields.AsSpan(1))
        {
            if (field.Contains(NOTEVAL)) note.note = Whole(field.Replace(NOTEVAL, ""));
            else if (field.Contains(VELOCITYVAL)) note.velocity = Whole(field.Replace(VELOCITYVAL, ""));
            else if (field.Contains(CHANNELVAL)) note.channel = Whole(field.Replace(CHANNELVAL, ""));
        }

        return note;
    }

    private static string Fourth(string[] fields, string line) =>
        fields.Length > 3 ? fields[3] : throw new FormatException($"\"{line}\" is too short.");

    private static int Whole(string field) => int.Parse(field, CultureInfo.InvariantCulture);

    private static double Tick(string field)
    {
        var tick = double.Parse(field, NumberStyles.Float, CultureInfo.InvariantCulture);
        return double.IsFinite(tick) ? tick : throw new FormatException($"\"{field}\" is no time.");
    }
}
