using System.Text;
using Segno.Tables;

// Compiles the readable tables of a content folder, with the rows of its levels, into the binary ones that the game reads, and the texts into a
// file a language.
var content = args[0];
// A level that has no rows yet gets them from a program that is built after this one.
string[] levels = [.. LevelFiles.ReadOrder(content).Select(level => LevelFiles.RowsOf(content, level)).Where(File.Exists)];
var isGood = true;
foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.tsv"))
    Try(() => SafeFile.Write(Path.Combine(content, "ExcelData", Path.GetFileNameWithoutExtension(file) + ".bytes"), TableCompiler.Compile(file, levels)));
Try(() =>
{
    var (files, folder) = (TextTable.Compile(Path.Combine(content, TextTable.Name + ".tsv")),
        Directory.CreateDirectory(Path.Combine(content, "Translator")));
    foreach (var (name, text) in files) SafeFile.Write(Path.Combine(folder.FullName, name), Encoding.UTF8.GetBytes(text));
    // A language that has gone leaves nothing behind.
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
