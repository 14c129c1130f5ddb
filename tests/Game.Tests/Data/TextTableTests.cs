/*
 * Compiles a table with a key column and two languages, and checks the files made from it and the
 * messages for mistakes. Compile puts the header in front of the rows and writes both to the
 * temporary file of the test instance. The files must stay parallel, because a text is found by
 * the line number of its key.
 */
using Segno.Tables;

namespace Segno.Game.Tests;

/// <summary>Tests how the table of texts is split into one file for each language.</summary>
public sealed class TextTableTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void TextsStandOnTheLinesOfTheirKeys()
    {
        // The empty line and the remark leave no line in any file. The space after {1} must
        // survive, and the French text may use the places in another order.
        var files = Compile("Yes\tYes\tOui\n\n# remark\nLeft\t{0} of {1} \t{1} / {0}\n");
        Assert.Equal(["Localization_Keys.txt", "Localization_English.txt", "Localization_French.txt"], files.Keys);
        Assert.Equal(["Yes\nLeft\n", "Yes\n{0} of {1} \n", "Oui\n{1} / {0}\n"], files.Values);
    }

    [Theory]
    [InlineData("Yes\tYes\tOui\nNo\tNo\n", "(3,3): error TABLE: the text \"No\" has no French")]
    [InlineData("No\t\t\n", "(2,2): error TABLE: the text \"No\" has no English, French")]
    [InlineData("No\tNo\tNon\tNein\n", "(2,4): error TABLE: the text \"No\" has more texts")]
    [InlineData("No\tNo\tNon\nNo\tNope\tNan\n", "(3,1): error TABLE: the text \"No\" is there twice")]
    [InlineData("Left\t{0} left\tEncore\n", "(2,3): error TABLE: the text \"Left\" has other places in French than in English: \"Encore\"")]
    [InlineData("Left\t{0} left\tEncore {0\n", "(2,3): error TABLE: the text \"Left\" has a broken place in French: \"Encore {0\"")]
    public void MistakesNameTheirRow(string rows, string message) => Assert.Contains(message, Assert.Throws<TableException>(() => Compile(rows)).Message);

    private IReadOnlyDictionary<string, string> Compile(string rows)
    {
        File.WriteAllText(file, "Key\tEnglish\tFrench\n" + rows);
        return TextTable.Compile(file);
    }
}
