/*
 * Compiles small tab-separated tables and checks the bytes and the error messages that result.
 * Compile writes the text into a temporary folder that belongs to the test instance, and Dispose
 * deletes it with everything in it. The good table is read back through the game's own row class,
 * so writer and reader are tested against each other.
 */
using Segno.Tables;

namespace Segno.Game.Tests;

/// <summary>Tests how the text file of a table is converted into the rows that the game reads.</summary>
public sealed class TableCompilerTests : IDisposable
{
    private const string Columns = "Id\tName\tFogMaxDistOnStart\tFogMinDistOnStart\tCameraFarClipMultipler\tStartDirection\n";

    private readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void RowsComeBackAsWritten()
    {
        var bytes = Compile("# remark\n" + Columns + "1\tPiano\t100\t0.5\t1\t0\n2\tÉtude ♪\t-3\t0\t2.25\t1\n");
        // Byte 3 is 2 for the two rows, as the remark is not counted, and the rows themselves
        // start at offset 4.
        Assert.Equal(2, bytes[3]);

        LevelConfig_level_setting first = new(), second = new();
        // Each read returns the offset where the next row starts, so the rows must be read in
        // order, and the last offset must equal the length.
        var end = second.readFromBytes(bytes, first.readFromBytes(bytes, 4));

        Assert.Equal(bytes.Length, end);
        Assert.Equal(("Piano", 100f, 0.5f, 0), (first.Name, first.FogMaxDistOnStart, first.FogMinDistOnStart, first.StartDirection));
        Assert.Equal((2, "Étude ♪", -3f, 2.25f, 1), (second.Id, second.Name, second.FogMaxDistOnStart, second.CameraFarClipMultipler, second.StartDirection));
    }

    [Theory]
    [InlineData("Id\tTitle\n", "(1,2): error TABLE: Name expected")]
    [InlineData(Columns + "1\tPiano\t100\tfar\t1\t0\n", "(2,4): error TABLE: \"far\" does not fit FogMinDistOnStart")]
    [InlineData(Columns + "\n1\tPiano\t100\n", "(3,3): error TABLE: 6 columns expected")]
    public void MistakesNameTheirPlace(string table, string message) =>
        Assert.Contains(message, Assert.Throws<TableException>(() => Compile(table)).Message);

    private byte[] Compile(string table)
    {
        var file = Path.Combine(folder, nameof(LevelConfig_level_setting) + ".tsv");
        File.WriteAllText(file, table);
        return TableCompiler.Compile(file);
    }
}
