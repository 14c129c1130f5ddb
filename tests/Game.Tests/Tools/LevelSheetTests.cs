using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>The sheets of the levels, and what the tools make of them for the menu and the tables.</summary>
public class LevelSheetTests : GameTest
{
    public static TheoryData<string> Levels => [.. LevelSheets.InGame];

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheGameHasOnlyWholeLevels(string level)
    {
        Assert.Empty(LevelCheck.Lacks(level));
        var sheet = LevelSheets.Find(level)!;
        Assert.True((MenuModel.Write(sheet), LevelRows.Write(sheet)) == (Read("model.json"), Read("rows.tsv")), $"Run \"courses {level}\" again.");

        string Read(string file) => File.ReadAllText(Path.Combine(SongMarks.Folder(level), file));
    }

    [Fact]
    public void WhatIsMissingIsNamed()
    {
        Assert.Equal(["no sheet: no class derived from LevelSheet has this name"], LevelCheck.Lacks(nameof(LevelInAppName.Taurus)));
    }
}
