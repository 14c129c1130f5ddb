namespace Segno.Tools;

/// <summary>Compares a song's statistics with those of popular songs. A star marks values outside their range, as a hint and not as a rule.</summary>
internal static class SongFigures
{
    // Bars with an average difference below this value, in dB, count as equal.
    private const double Same = 2;

    public static void Show(Song song, StereoSound mix)
    {
        var players = PlayersByPhrase(song);
        var middle = Spectrum.Of(Part(mix, 1), 0, mix.Length, 30, 60, 120, 200, 500, 2000, 5000, 16000);
        var side = Spectrum.Of(Part(mix, -1), 0, mix.Length, 30, 60, 120, 200, 500, 2000, 5000, 16000);
        var whole = middle.Sum() + side.Sum();
        Row("pitched notes at once, on average", NotesAtOnce(song), 3, 5);
        Row("players in the fullest phrase, all drums as one", players.Max(), 0, 7);
        Row("players in the thinnest inner phrase", players[1..^1].Min(), 0, 5);
        Row("bars that a voice plays again, %", PlayedAgain(song), 25, 40);
        Row("bars that sound like an earlier one, %", HeardAgain(song, mix), 20, 100);
        Row("60 to 120 Hz, dB of the whole", Decibels((middle[1] + side[1]) / whole), -8, -3);
        Row("500 to 2000 Hz, dB of the whole", Decibels((middle[4] + side[4]) / whole), -12, -5);
        Row("lost on one loudspeaker, dB", Decibels(1 + side[3..6].Sum() / middle[3..6].Sum()), 0, 1.6);

        static void Row(string name, double value, double from, double to) =>
            Console.WriteLine($"{name,-50}{value,6:0.0}{(value < from || value > to ? "*" : " ")}  {from:0.#} to {to:0.#}");
    }

    private static double NotesAtOnce(Song song) =>
        song.Voices.Where(voice => voice.HasPitch).Sum(voice => voice.Notes.Where(note => note.Start < song.End).Sum(note => (double)note.Length)) / song.End;

    private static int[] PlayersByPhrase(Song song)
    {
        int[] starts = [.. song.Phrases.Select(phrase => phrase.Tick), song.End];
        return [.. starts.Zip(starts.Skip(1), (from, to) => song.Voices.Where(voice => voice.Notes.Count(note => note.Start >= from && note.Start < to) > 1)
            .Select(voice => voice.HasPitch ? voice.Name : "drums").Distinct().Count())];
    }

    private static double PlayedAgain(Song song)
    {
        var (all, again) = (0, 0);
        foreach (var voice in song.Voices)
        {
            string[] bars = [.. voice.Notes.GroupBy(note => note.Start / song.BarLength).OrderBy(bar => bar.Key)
                .Select(bar => string.Join(' ', bar.Select(note => (note.Start % song.BarLength, note.Pitch)).Order()))];
            all += bars.Length;
            again += bars.Length - bars.Distinct().Count();
        }

        return 100.0 * again / all;
    }

    // Returns the percentage of bars that resemble an earlier one. Each bar is compared as a grid of eight steps and forty pitch ranges.
    private static double HeardAgain(Song song, StereoSound mix)
    {
        const int eighths = 8, ranges = 40, first = 8;
        double[] hertz = [.. Enumerable.Range(0, ranges + 1).Select(static i => 60 * Math.Pow(14000.0 / 60, (double)i / ranges))];
        var (mono, step) = (mix.Mono(), song.Seconds(song.BarLength) * StereoSound.Rate / eighths);
        double[][] cells = [.. Enumerable.Range(0, song.End / song.BarLength * eighths).AsParallel().AsOrdered()
            .Select(i => Spectrum.Of(mono, (int)(i * step), (int)((i + 1) * step), hertz).Select(Decibels).ToArray())];
        var floor = cells.Max(static cell => cell.Max()) - 55;
        double[][] bars = [.. cells.Chunk(eighths).Select(bar => bar.SelectMany(cell => cell.Select(power => Math.Max(power, floor))).ToArray())];
        // The first bars are not counted, because there is little before them to repeat.
        return 100.0 * bars.Index().Skip(first)
            .Count(bar => bars.Take(bar.Index).Any(before => before.Zip(bar.Item, static (a, b) => Math.Abs(a - b)).Average() < Same)) / (bars.Length - first);
    }

    // Returns half the sum of both channels, or half their difference if `sign` is -1.
    private static float[] Part(StereoSound sound, int sign) => [.. sound.Left.Zip(sound.Right, (left, right) => (left + sign * right) / 2)];

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);
}
