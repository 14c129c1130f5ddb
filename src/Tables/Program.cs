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

return isGood ? 0 : 1;
