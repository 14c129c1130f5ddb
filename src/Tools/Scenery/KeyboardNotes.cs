namespace Segno.Tools;

/// <summary>
/// Distributes notes to the keys of a keyboard that runs along the course, with an octave for each bar.
/// </summary>
public sealed class KeyboardNotes(SongMarks song)
{
    /// <summary>Centres of the twelve keys of an octave, in widths of a white key.</summary>
    public static readonly float[] Keys = [0.5f, 1, 1.5f, 2, 2.5f, 3.5f, 4, 4.5f, 5, 5.5f, 6, 6.5f];

    public static readonly int[] WhiteTones = [0, 2, 4, 5, 7, 9, 11];

    // Notes stronger than this count as part of the tune.
    private const float Loud = 0.5f;

    private readonly Dictionary<int, List<PlayedNote>> notes = [];

    public static bool IsBlack(int tone) => tone is 1 or 3 or 6 or 8 or 10;

    /// <summary>Adds the notes of a voice. The keys that play them lie about `ahead` bars in front of the line.</summary>
    public void Add(string voice, double ahead, float strength)
    {
        foreach (var note in song.Played(voice))
        {
            var tone = note.Pitch % 12;
            var bar = (int)Math.Round(note.Time / song.BarLength + ahead - Keys[tone] / 7);
            Add(bar, tone, note with { Strength = strength * (0.6f + 0.4f * note.Strength) });
        }
    }

    /// <summary>Returns the notes that a voice begins between two times.</summary>
    public IEnumerable<PlayedNote> Played(string voice, double from, double to) => song.Played(voice).Where(note => note.Time > from && note.Time < to);

    /// <summary>Lets a wave run over the keys, away from the position of the line at `time`. The wave ends about `bars` bars ahead.</summary>
    /// <param name="pace">Seconds that the wave needs for each bar.</param>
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

    /// <summary>Returns the notes of one key. Bar 0 is the first bar of the song. Tones count from 0 (c) to 11 (b).</summary>
    public IReadOnlyList<PlayedNote> On(int bar, int tone) => notes.TryGetValue(bar * 12 + tone, out var list) ? list : [];

    /// <summary>Returns the notes of a white key and, if a black key follows, also those of the black key.</summary>
    public IReadOnlyList<PlayedNote> Around(int bar, int tone) => tone < 11 && IsBlack(tone + 1) ? [.. On(bar, tone), .. On(bar, tone + 1)] : On(bar, tone);

    /// <summary>Whether a key plays a note of the tune, not only of the accompaniment.</summary>
    public bool IsTune(int bar, int tone) => On(bar, tone).Any(static note => note.Strength > Loud);

    private void Add(int bar, int tone, PlayedNote note)
    {
        if (!notes.TryGetValue(bar * 12 + tone, out var list)) notes[bar * 12 + tone] = list = [];
        list.Add(note);
    }
}
