/*
 * Runs the `songs` command, from the arguments to the exit code. `Run` composes the chosen songs,
 * writes their scores, then renders, levels and encodes each one and passes the resulting file to
 * `Check`, which reads it back and measures it. Findings go into two lists: problems make the
 * command fail, remarks are only printed. Finally, the tunes of the songs in the game are compared
 * with each other.
 */
using System.Globalization;

namespace Segno.Tools;

/// <summary>Writes the scores, renders them as sound files, and checks both.</summary>
public static class SongsCommand
{
    public const string Help = """
        songs [options] [LEVEL ...]      plays the scores of the levels into sound files, and checks both; writes each song to out/songs as a lead
                                         sheet and as a MIDI file, too
            songs Piano --review

        --review          sets each song beside what well-liked ones have in common
        --scores          only writes the scores
        --fonts FOLDER    where the sound fonts lie, if not where Debian puts them

        It needs fluidsynth, oggenc and two sound fonts. On Debian, this command installs them:
            sudo apt install fluidsynth vorbis-tools fluid-soundfont-gm musescore-general-soundfont

        The song "click" is the one by which players set the sound's delay.
        """;

    /// <summary>
    /// This song belongs to no level sheet, so `Run` gets it from `ClickSong` and leaves it out of
    /// the balance remarks. `Check` still applies to it.
    /// </summary>
    private const string Click = "click";

    public static int Run(string[] args)
    {
        // Keeps the decimal point in numbers, whatever the language of the system.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // The options are taken out of this list one by one, so that only song names are left for
        // the check below.
        var words = args.ToList();
        var reviews = words.Remove("--review");
        var onlyScores = words.Remove("--scores");
        if (Words.Take(words, "--fonts") is { } fonts) SoundFont.Folders = [fonts];
        Words.Check(words, [Click, .. LevelSheets.Names]);
        // Stops before anything is written if a chosen level has no song. The result of `Find` is
        // used without a null check here, so unknown names must have been turned away before.
        if (words.FirstOrDefault(static name => name != Click && LevelSheets.Find(name)!.Song is null) is { } silent)
            throw new ToolException($"The sheet of {silent} names no song.");

        // Without names, the click and the songs of all levels in the game are played.
        string[] names = words.Count > 0 ? [.. words] : [Click, .. LevelSheets.InGame];
        Song[] songs = [.. names.Select(static name => name == Click ? ClickSong.Write() : LevelSheets.Find(name)!.Song!())];
        // All scores are written before the first song is rendered. With `--scores`, the command
        // ends after this with 0, without any of the checks.
        foreach (var song in songs) WriteScore(song);
        if (onlyScores) return 0;

        var (problems, remarks) = (new List<string>(), new List<string>());
        Console.WriteLine("song        tempo  length    peak  loudness  taps  worst onset  weakest   size");
        foreach (var song in songs)
        {
            var file = Path.Combine(SongMarks.Folder(song.Name), "song.ogg");
            // The separate voices are kept, because the balance remarks and the review need them
            // besides the mix.
            var voices = SongMixer.Play(song);
            External.WriteOgg(Master.Level(SongMixer.Mix(song, voices), song.Loudness, song.Ceiling), file, song.Name);
            if (song.Name != Click) remarks.AddRange(SongBalance.Remarks(song, voices).Select(remark => $"{song.Name}: {remark}"));
            // `Check` is an iterator: its line of the table is printed while `AddRange` runs
            // through it, and thus before the review of the same song.
            problems.AddRange(Check(song, file).Select(problem => $"{song.Name}: {problem}"));
            if (reviews)
                SongReview.Show(song, voices, StereoSound.Read(file));
        }

        // Each song is compared with all others, even if only some are played.
        Song[] all = [.. LevelSheets.InGame.Select(name => songs.FirstOrDefault(song => song.Name == name) ?? LevelSheets.Find(name)!.Song!())];
        // With `songs Piano`, all pairs are compared, but a message about two other songs is
        // dropped.
        problems.AddRange(SongTunes.Shared(all).Where(problem => names.Any(name => problem.Contains(name, StringComparison.Ordinal))));
        if (remarks.Count > 0) Console.WriteLine("Worth a look:");
        remarks.ForEach(static remark => Console.WriteLine($"  {remark}"));
        problems.ForEach(Console.WriteLine);
        // Remarks do not affect the exit code.
        return problems.Count == 0 ? 0 : 1;
    }

    private static void WriteScore(Song song)
    {
        var folder = Directory.CreateDirectory(SongMarks.Folder(song.Name)).FullName;
        File.WriteAllText(Path.Combine(folder, "score.txt"), ScoreText.Write(song));
        var sheets = Directory.CreateDirectory(ProjectFolder.Path("out", "songs")).FullName;
        File.WriteAllText(Path.Combine(sheets, $"{song.Name}.txt"), LeadSheet.Write(song));
        MidiFile.Write(song, Path.Combine(sheets, $"{song.Name}.mid"));
        // Only one song has a practice text; it lies beside that song's score.
        if (song.Name == PracticeText.Song) File.WriteAllText(Path.Combine(folder, "practice.txt"), PracticeText.Write(song));
    }

    /// <summary>
    /// Measures the encoded file rather than the mix in memory, so changes made by the encoding
    /// count, too. The marks are read by the song's name, so `WriteScore` has to run first.
    /// </summary>
    private static IEnumerable<string> Check(Song song, string file)
    {
        var marks = SongMarks.Read(song.Name);
        var sound = StereoSound.Read(file);
        var length = (double)sound.Length / StereoSound.Rate;
        // A peak of 1 is 0 dB, and one of 0.5 is about -6 dB. The size is in millions of bytes.
        var (peak, loudness, size) = (20 * Math.Log10(sound.Peak), Loudness.Of(sound), new FileInfo(file).Length / 1e6);
        var onsets = new Onsets(sound);
        // `Union` drops duplicates, so a tap that a detour shares with the path is checked and
        // counted once.
        double[] taps = [.. marks.Taps.Union(SongRules.DetourTaps(marks)).Order()];
        var found = taps.Select(tap => (Time: tap, Onset: onsets.Near(tap))).ToArray();
        // The offset may be negative, hence the absolute value: -12 ms is worse than 8 ms.
        var worst = found.MaxBy(tap => Math.Abs(tap.Onset.Offset));
        var weakest = found.MinBy(tap => tap.Onset.Growth);
        Console.WriteLine($"{song.Name,-10} {marks.Tempo,6} {length,6:0.0} s {peak,4:0.0} dB {loudness,4:0.0} LUFS "
            + $"{found.Length,5} {worst.Onset.Offset * 1000,8:0.0} ms {weakest.Onset.Growth,5:0.0} dB {size,3:0.0} MB");

        foreach (var problem in SongRules.Broken(marks))
            yield return problem;
        if (length is < 60 or > 120) yield return $"it lasts {length:0} s; a song lasts 60 to 120 s";
        // The length of the file includes the time in which the last notes fade. With the end at
        // 90 s, a file of 94.5 s rings on for 4.5 s and passes.
        if (length - marks.End is < 3.5 or > 6) yield return $"it rings on for {length - marks.End:0.0} s after its end; 3.5 to 6 s are needed";
        if (peak > -1) yield return $"its peak is {peak:0.00} dB; at most -1 dB is allowed, so lower `Song.Ceiling`";
        if (Math.Abs(loudness - song.Loudness) > 0.5) yield return $"its loudness is {loudness:0.0} LUFS; it should be {song.Loudness:0}";
        // Both conditions must hold: an onset within 15 ms of the tap, and a rise of at least 2
        // dB. A loud note 20 ms away fails as much as a faint one on time.
        foreach (var (time, onset) in found)
            if (Math.Abs(onset.Offset) > 0.015 || onset.Growth < 2)
                yield return $"no note is heard at the tap at {time:0.000} s: the nearest one is {onset.Offset * 1000:0} ms off (at most 15) and {onset.Growth:0.0} dB louder than the sound before it (at least 2)";
    }
}
