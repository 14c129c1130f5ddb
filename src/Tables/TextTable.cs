using System.Text;
using System.Text.RegularExpressions;

namespace Segno.Tables;

/// <summary>
/// Compiles the table of texts, which has a row for each text and a column for each language. The result is one file per language and one with the
/// keys. A text and its key have the same line number.
/// </summary>
public static partial class TextTable
{
    /// <summary>The name of the table's file, without its extension.</summary>
    public const string Name = "texts";

    /// <summary>
    /// Reads the table `file` and returns the files to write: their contents by their names. Throws an exception if a text is missing, if a key appears
    /// twice, or if the placeholders of a text differ between languages.
    /// </summary>
    public static IReadOnlyDictionary<string, string> Compile(string file)
    {
        string[] columns = [];
        var texts = new Dictionary<string, string[]>();
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            if (index == 0) columns = line.Split('\t');
            else if (line.Length > 0 && line[0] != '#') Add(line.Split('\t'), index);
        }

        return columns.Index().ToDictionary(static column => $"Localization_{(column.Index == 0 ? "Keys" : column.Item)}.txt",
            column => new StringBuilder().AppendJoin('\n', texts.Values.Select(cells => cells[column.Index])).Append('\n').ToString());

        void Add(string[] cells, int index)
        {
            if (cells.Length > columns.Length) throw Mistake(columns.Length, "has more texts than there are languages");
            var missing = columns.Index().Where(column => cells.ElementAtOrDefault(column.Index) is null or "").ToArray();
            if (missing.Length > 0) throw Mistake(missing[0].Index, $"has no {string.Join(", ", missing.Select(static column => column.Item))}");
            for (var i = 1; i < cells.Length; i++)
            {
                if (PlacePattern().Replace(cells[i], "").AsSpan().ContainsAny('{', '}'))
                    throw Mistake(i, $"has a broken place in {columns[i]}: \"{cells[i]}\"");
                if (Places(cells[i]) != Places(cells[1])) throw Mistake(i, $"has other places in {columns[i]} than in {columns[1]}: \"{cells[i]}\"");
            }

            if (!texts.TryAdd(cells[0], cells)) throw Mistake(0, "is there twice");

            TableException Mistake(int column, string what) => new(file, index + 1, column + 1, $"the text \"{cells[0]}\" {what}");
        }
    }

    private static string Places(string text) =>
        string.Join(' ', PlacePattern().Matches(OtherFormsPattern().Replace(text, "")).Select(static match => match.Value).Order(StringComparer.Ordinal));

    // Matches placeholders and the marks around emphasised words.
    [GeneratedRegex(@"\{\d\}|#|X(?=\u00A0?%)")]
    private static partial Regex PlacePattern();

    // Matches all forms of a counted word except the last one. Only the last form needs a placeholder for the number.
    [GeneratedRegex(@"\[[^\]]*\|")]
    private static partial Regex OtherFormsPattern();
}
