namespace Segno.Tools;

/// <summary>
/// The notes of the song on a keyboard that runs along the course, an octave to each bar: every note falls on a key of its own name, and of
/// those on the one that is nearest to the line.
/// </summary>
public sealed class KeyboardNotes(SongMarks song)
{
    /// <summary>Where the twelve keys of an octave lie, counted in white keys.</summary>
    public static readonly float[] Keys = [0.5f, 1, 1.5f, 2, 2.5f, 3.5f, 4, 4.5f, 5, 5.5f, 6, 6.5f];

    public static readonly int[] WhiteTones = [0, 2, 4, 5, 7, 9, 11];

    // Taken for the tune from this strength on.
    private const float Loud = 0.5f;

    private readonly Dictionary<int, List<PlayedNote>> notes = [];

    public static bool IsBlack(int tone) => tone is 1 or 3 or 6 or 8 or 10;

    /// <summary>Adds what a voice plays, so many bars ahead of the line.</summary>
    public void Add(string voice, double ahead, float strength)
    {
        foreach (var note in song.Played(voice))
        {
            var tone = note.Pitch % 12;
            var bar = (int)Math.Round(note.Time / song.BarLength + ahead - Keys[tone] / 7);
            Add(bar, tone, note with { Strength = strength * (0.6f + 0.4f * note.Strength) });
        }
    }

    /// <summary>Lets a wave run over the keys, from the line on and so many bars far.</summary>
    /// <param name="pace">Seconds from one bar to the next.</param>
    public void Ripple(double time, int bars, float pace)
    {
        var start = time / song.BarLength;
        for (var bar = (int)start - 1; bar <= start + bars; bar++)
            for (var tone = 0; tone < Keys.Length; tone++)
            {
                var away = Math.Abs(bar + Keys[tone] / 7 - start);
                if (away < bars) Add(bar, tone, new(time + away * pace, tone, Loud * (1 - 0.5f * (float)away / bars)));
            }
    }

    /// <summary>Notes of one key; bars count from 0.</summary>
    public IReadOnlyList<PlayedNote> On(int bar, int tone) => notes.TryGetValue(bar * 12 + tone, out var list) ? list : [];

    /// <summary>Notes of a white key and of the black one behind it.</summary>
    public IReadOnlyList<PlayedNote> Around(int bar, int tone) => tone < 11 && IsBlack(tone + 1) ? [.. On(bar, tone), .. On(bar, tone + 1)] : On(bar, tone);

    /// <summary>Whether the tune comes by, and not only what accompanies it.</summary>
    public bool IsTune(int bar, int tone) => On(bar, tone).Any(static note => note.Strength > Loud);

    private void Add(int bar, int tone, PlayedNote note)
    {
        if (!notes.TryGetValue(bar * 12 + tone, out var list)) notes[bar * 12 + tone] = list = [];
        list.Add(note);
    }
}
