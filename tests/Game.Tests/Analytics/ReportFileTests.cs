/*
 * Checks that reports reach the file named by the reportsFile setting if it lies inside the data
 * folder, and that ReportFile limits the size of its file.
 */
namespace Segno.Game.Tests;

public class ReportFileTests : SettingsTest
{
    [Theory]
    [InlineData("", false)]
    [InlineData("reports/today.jsonl", true)]
    [InlineData("../outside.jsonl", false)]
    public void ReportsAreKeptWhereTheSettingsSay(string name, bool isKept)
    {
        var folder = App.DataFolder;
        Configure("reportsFile", name);
        AnalyticsReporter.Instance.Initialize();
        EventsSender.EventDownReport("A & B", 0, 1);
        Host.Step(3);
        EventsSender.LuckyBoxCloseReport();
        Host.Close();
        Assert.False(File.Exists(Path.Combine(folder, "..", "outside.jsonl")));
        Assert.Equal(isKept, File.Exists(Path.Combine(folder, "reports", "today.jsonl")));
        if (!isKept) return;
        var lines = File.ReadAllLines(Path.Combine(folder, name));
        // One line for each of the two reports sent. The file is read after Host.Close.
        Assert.Equal(2, lines.Length);
        Assert.Matches("""^{"table":"vermaze_games_download","data":"uptime=[0-9]+&level=0&level_name=A & B&failure=0&action=1"}$""", lines[0]);
    }

    [Fact]
    public void TheFileDoesNotGrowForEver()
    {
        var path = Path.Combine(App.DataFolder, "full.jsonl");
        var file = new ReportFile(path, fullLength: 10_000);
        for (var i = 0; i < 50; i++)
        {
            for (var report = 0; report < 10; report++) file.Add("table", new('x', 100));
            Host.Step();
        }

        // The loop offers 500 reports of 100 characters, at least 50,000 in all, so a length in
        // this range shows that the file is kept near fullLength.
        Assert.InRange(new FileInfo(path).Length, 10_000, 12_000);
    }
}
