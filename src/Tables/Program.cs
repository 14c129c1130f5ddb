using System.Text;
using Segno.Tables;

// Compiles the text tables of a content folder, with the rows of its levels, into the binary files that the game reads, and the texts into one file
// per language.
var content = args[0];
// New levels have no rows yet; the tools that write them are built after this program.
string[] levels = [.. LevelFiles.ReadOrder(content).Select(level => LevelFiles.RowsOf(content, level)).Where(File.Exists)];
var isGood = true;
foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.tsv"))
    Try(() => SafeFile.Write(Path.Combine(content, "ExcelData", Path.GetFileNameWithoutExtension(file) + ".bytes"), TableCompiler.Compile(file, levels)));
Try(() =>
{
    var (files, folder) = (TextTable.Compile(Path.Combine(content, TextTable.Name + ".tsv")),
        Directory.CreateDirectory(Path.Combine(content, "Translator")));
    foreach (var (name, text) in files) SafeFile.Write(Path.Combine(folder.FullName, name), Encoding.UTF8.GetBytes(text));
    // Files of a removed language are deleted.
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
