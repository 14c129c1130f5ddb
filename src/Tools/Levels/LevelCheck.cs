/*
 * Compares a level's sheet with what the game needs and describes each gap in a line of text. A
 * name is first resolved to its sheet. The sheet's values are then checked, followed by its title,
 * its notes and its files on disk. The checks on a sheet are lazy and run as the caller enumerates
 * them.
 */
using Segno.Game;
using Segno.Tables;

namespace Segno.Tools;

/// <summary>Reports what a level lacks before the game can include it.</summary>
public static class LevelCheck
{
    /// <summary>Returns a line of text for each thing that the level lacks.</summary>
    public static IEnumerable<string> Lacks(string level) =>
        LevelSheets.Find(level) is { } sheet ? Lacks(sheet) : [$"no sheet: no class derived from {nameof(LevelSheet)} has this name"];

    public static IEnumerable<string> Lacks(LevelSheet sheet)
    {
        if (sheet.Song is null) yield return "no song";
        if (sheet.Course is null) yield return "no course";
        if (sheet.Model is null) yield return "no menu model";
        if (sheet.Screens is null) yield return "no menu colours, or not five";
        if (sheet.Difficulty == 0) yield return "no difficulty";
        var title = LevelBase.TitleKeyOf(sheet.Id);
        // The tab after the key makes the whole key match, so a longer key that merely begins with
        // this one does not count.
        if (!File.ReadLines(ProjectFolder.Path("content", TextTable.Name + ".tsv")).Any(row => row.StartsWith(title + '\t', StringComparison.Ordinal)))
            yield return $"no title: content/texts.tsv has no row \"{title}\"";
        foreach (var lack in NotesLacking(sheet)) yield return lack;
        // Each file is tied to the part of the sheet it belongs to, so a sheet without a song
        // reports "no song" but not its two song files as well.
        foreach (var (part, file, command) in new (object?, string, string)[]
                 {
                     (sheet.Song, "score.txt", "songs"), (sheet.Song, "song.ogg", "songs"),
                     (sheet.Course, "scene.json", "courses"), (sheet.Model, "model.json", "courses"), (sheet.Course, "rows.tsv", "courses"),
                 })
            if (part is not null && !File.Exists(Path.Combine(SongMarks.Folder(sheet.Name), file)))
                yield return $"no {file}, which \"{command} {sheet.Name}\" writes";
    }

    private static IEnumerable<string> NotesLacking(LevelSheet sheet)
    {
        if (sheet.Song?.Invoke() is not { } song) yield break;
        if (song.Name != sheet.Name) yield return $"no song of its own: it is called {song.Name}";
        // A voice must have a note that starts exactly at the tap; one that is still sounding from
        // earlier does not count.
        foreach (var tap in song.Taps.Concat(song.Gems).Order())
            if (!song.Voices.Any(voice => voice.Notes.Any(note => note.Start == tap)))
                yield return FormattableString.Invariant($"no note at the tap at {song.Seconds(tap):0.00} s");
    }
}
