namespace Segno.Tables;

/// <summary>Finds the levels of the game, and the files with their table rows.</summary>
public static class LevelFiles
{
    /// <summary>Returns the names of the levels in the order of the menu.</summary>
    public static IReadOnlyList<string> ReadOrder(string contentFolder) =>
        [.. File.ReadLines(Path.Combine(contentFolder, "levels", "order.txt"))
            .Select(static line => line.Trim())
            .Where(static line => line.Length > 0 && line[0] != '#')];

    public static string RowsOf(string contentFolder, string level) => Path.Combine(contentFolder, "levels", level, "rows.tsv");
}
