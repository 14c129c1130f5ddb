using Segno.Tools;

namespace Segno.Game.Tests;

public class ScoreTests
{
    public static TheoryData<string> Levels =>
        [.. Directory.GetFiles(ProjectFolder.Path("content", "levels"), "score.txt", SearchOption.AllDirectories)
            .Select(file => Path.GetFileName(Path.GetDirectoryName(file)!))];

    [Theory]
    [MemberData(nameof(Levels))]
    public void ACourseCanGrowFromEveryScore(string level) => Assert.Empty(SongRules.Broken(SongMarks.Read(level)));
}
