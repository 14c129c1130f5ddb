namespace Segno.Tools;

/// <summary>
/// The drums and the bass of a song. Fuller phrases can have more drums. The kinds of phrases, from the emptiest to the fullest: intro, bridge, theme,
/// ending, variation, climax.
/// <code>(Groove.Funk with { DrumsLevel = -4 }).Play(song);    // call this after the song's form is written</code>
/// </summary>
/// <param name="Bass">The bass lines, ordered by fullness. A phrase uses the last line whose kind is not fuller than the phrase.</param>
public sealed partial record Groove(FontInstrument Kit, FontInstrument BassPlayer, (PhraseKind From, string Steps)[] Bass, params Groove.Figure[] Figures)
{
    private static readonly PhraseKind[] Fullness = [PhraseKind.Intro, PhraseKind.Bridge,
        PhraseKind.Theme, PhraseKind.Ending, PhraseKind.Variation, PhraseKind.Climax];

    /// <summary>The instrument for the bass drum: a synthesised sound or a drum kit.</summary>
    public Instrument Kick { get; init; } = new SynthInstrument(Patch.Kick);

    /// <summary>An additional drum pattern in the last bar before a fuller phrase; null for none.</summary>
    public Figure? Fill { get; init; }

    /// <summary>The lowest pitch for a chord's bass note.</summary>
    public string Low { get; init; } = "e1";

    /// <summary>Level of the bass drum in the mix, in dB.</summary>
    public double KickLevel { get; init; } = 1;
    public double DrumsLevel { get; init; } = -1;
    public double BassLevel { get; init; } = -1;

    /// <summary>Adds the drums and the bass to the song. The bass drum and the bass also play a last note at the song's end.</summary>
    public void Play(Song song)
    {
        var kick = song.Add(new Voice(song, "kick", Kick) { Level = KickLevel, Room = 0.03, LowCut = 30, Looseness = 0 });
        var drums = song.Add(new Voice(song, "drums", Kit) { Level = DrumsLevel, Room = 0.12, Looseness = 2, LowCut = 90 });
        var bass = song.Add(new Voice(song, "bass", BassPlayer) { Level = BassLevel, Room = 0.03, LowCut = 35, Duck = 0.3 });
        foreach (var (i, (tick, kind)) in song.Phrases.Index())
        {
            var isLast = i == song.Phrases.Count - 1;
            var (bar, end) = (song.BarAt(tick), song.BarAt(isLast ? song.End : song.Phrases[i + 1].Tick));
            var bars = (int)Math.Round(end - bar);
            foreach (var figure in Figures.Where(figure => IsHeard(figure.From, kind)))
                Strike(figure, bar, bars);
            if (Bass.LastOrDefault(line => IsHeard(line.From, kind)).Steps is { } steps)
                bass.Bass(bar, bars, steps, 0.78, Low);
            if (kind == PhraseKind.Climax)
                drums.Add(tick, Notation.Beat, Drum.Crash, 0.7);
            if (!isLast && Fill is { } fill && !IsHeard(song.Phrases[i + 1].Kind, kind))
                Strike(fill, end - 1, 1);
        }

        kick.Add(song.End, Notation.Beat, Drum.Kick, 0.75);
        bass.Add(song.End, song.BarLength, song.Harmony.At(song.End).BassFrom(Notation.Pitch(Low)), 0.75);

        void Strike(Figure figure, double bar, int bars) =>
            (figure.Drum == Drum.Kick ? kick : drums).Hits(bar, bars, figure.Drum, figure.Steps, figure.Loudness);
    }

    private static bool IsHeard(PhraseKind from, PhraseKind kind) => Array.IndexOf(Fullness, from) <= Array.IndexOf(Fullness, kind);

    /// <summary>The pattern of one drum. In `Figures`, it plays in phrases of the kind `From` and in fuller phrases.</summary>
    public readonly record struct Figure(PhraseKind From, int Drum, string Steps, double Loudness = 0.7);
}
