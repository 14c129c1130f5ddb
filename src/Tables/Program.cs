using Segno.Tables;

// Compiles the readable tables of one folder into the binary ones of another.
var isGood = true;
foreach (var file in Directory.EnumerateFiles(args[0], "*.tsv"))
{
    try
    {
        SafeFile.Write(Path.Combine(args[1], Path.GetFileNameWithoutExtension(file) + ".bytes"), TableCompiler.Compile(file));
    }
    catch (TableException exception)
    {
        Console.Error.WriteLine(exception.Message);
        isGood = false;
    }
}

return isGood ? 0 : 1;
