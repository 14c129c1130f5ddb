using System.Text;
using Segno.Tables;

// Compiles the readable tables of a content folder, with the rows of its levels, into the binary ones that the game reads.
var content = args[0];
// A level that has no rows yet gets them from a program that is built after this one.
string[] levels = [.. LevelFiles.ReadOrder(content).Select(level => LevelFiles.RowsOf(content, level)).Where(File.Exists)];
var isGood = true;
foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.tsv"))
{
    try
    {
        SafeFile.Write(Path.Combine(content, "ExcelData", Path.GetFileNameWithoutExtension(file) + ".bytes"), TableCompiler.Compile(file, levels));
    }
    catch (TableException exception)
    {
        Console.Error.WriteLine(exception.Message);
        isGood = false;
    }
}

// The titles of the levels are texts like all others, a file a language.
var titles = levels.SelectMany(File.ReadLines).Select(static row => row.Split('\t')).Where(static row => row[0].StartsWith("Localization_", StringComparison.Ordinal));
foreach (var texts in titles.GroupBy(static row => row[0], static row => row[1]))
    SafeFile.Write(Path.Combine(content, "Translator", $"Levels_{texts.Key}.txt"), Encoding.UTF8.GetBytes(string.Join('\n', texts)));

return isGood ? 0 : 1;
