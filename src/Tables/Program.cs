using System.Text;
using Segno.Tables;

// Compiles the tables of the content folder and of its levels to the binary files that the game reads. Also writes the texts of each language to a
// separate file.
var content = args[0];
// A new level has no rows file yet, because the tool that writes it is built after this program.
string[] levels = [.. LevelFiles.ReadOrder(content).Select(level => LevelFiles.RowsOf(content, level)).Where(File.Exists)];
var isGood = true;
foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.tsv"))
    Try(() => SafeFile.Write(Path.Combine(content, "ExcelData", Path.GetFileNameWithoutExtension(file) + ".bytes"), TableCompiler.Compile(file, levels)));
Try(() =>
{
    var (files, folder) = (TextTable.Compile(Path.Combine(content, TextTable.Name + ".tsv")),
        Directory.CreateDirectory(Path.Combine(content, "Translator")));
    foreach (var (name, text) in files) SafeFile.Write(Path.Combine(folder.FullName, name), Encoding.UTF8.GetBytes(text));
    // Deletes all other files, such as those of languages that were removed from the table.
    foreach (var file in folder.EnumerateFiles().Where(file => !files.ContainsKey(file.Name))) file.Delete();
});
return isGood ? 0 : 1;

void Try(Action compile)
{
    try
    {
        compile();
    }
    catch (TableException exception)
    {
        Console.Error.WriteLine(exception.Message);
        isGood = false;
    }
}
