using Segno.Engine;

namespace Segno.Tools;

/// <summary>Says what a level lacks before the game can have it.</summary>
public static class LevelCheck
{
    /// <summary>One line for each thing; needs a host.</summary>
    public static IEnumerable<string> Lacks(string level)
    {
        if (LevelSheets.Find(level) is not { } sheet)
        {
            yield return $"no sheet: no class derived from {nameof(LevelSheet)} has this name";
            yield break;
        }

        if (sheet.Song is null) yield return "no song";
        if (sheet.Course is null) yield return "no course";
        if (sheet.FirstLook is null) yield return "no first look";
        if (sheet.Model is null) yield return "no menu model";
        if (sheet.Screens is null) yield return "no menu colours, or not five";
        if (sheet.Difficulty == 0) yield return "no difficulty";
        if (sheet.Reward == 0) yield return "no reward";
        foreach (var lack in TitlesLacking(level).Concat(NotesLacking(sheet))) yield return lack;
        foreach (var (part, file, command) in new (object?, string, string)[]
                 {
                     (sheet.Song, "score.txt", "songs"), (sheet.Song, "song.ogg", "songs"),
                     (sheet.Course, "scene.json", "courses"), (sheet.Model, "model.json", "courses"), (sheet.FirstLook, "rows.tsv", "courses"),
                 })
            if (part is not null && !File.Exists(Path.Combine(SongMarks.Folder(level), file))) yield return $"no {file}, which \"{command} {level}\" writes";
    }

    // The file "Keys" has the key to each line of the others.
    private static IEnumerable<string> TitlesLacking(string level)
    {
        var files = Resources.LoadAll<TextFile>("Translator").ToDictionary(static file => file.Name["Localization_".Length..], static file => file.Text.Split('\n'));
        var line = Array.IndexOf(files["Keys"], level);
        return line < 0
            ? [$"no title: no text has the key {level}"]
            : files.Where(file => string.IsNullOrWhiteSpace(file.Value.ElementAtOrDefault(line))).Select(static file => $"no title in {file.Key}");
    }

    private static IEnumerable<string> NotesLacking(LevelSheet sheet)
    {
        if (sheet.Song?.Invoke() is not { } song) yield break;
        if (song.Name != sheet.Name) yield return $"no song of its own: it is called {song.Name}";
        foreach (var tap in song.Taps.Concat(song.Gems).Order())
            if (!song.Voices.Any(voice => voice.Notes.Any(note => note.Start == tap))) yield return FormattableString.Invariant($"no note at the tap at {song.Seconds(tap):0.00} s");
    }
}
