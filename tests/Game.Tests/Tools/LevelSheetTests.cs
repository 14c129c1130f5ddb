/*
 * Runs LevelCheck over the levels in the game, which must lack nothing, and over a deliberately
 * incomplete one, whose missing parts must be named in full. It also compares each stored menu
 * model with a newly built one.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests that each level has all its files, and that they match the level's sheet.</summary>
public class LevelSheetTests : GameTest
{
    public static TheoryData<string> Levels => [.. LevelSheets.InGame];

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheGameHasOnlyWholeLevels(string level)
    {
        var lacks = string.Join("; ", LevelCheck.Lacks(level));
        Assert.True(lacks.Length == 0, $"{level} has {lacks}");
        // The model is built again from the sheet and must equal model.json character by
        // character, so a changed sheet fails until the file is written again.
        Assert.True(SceneFile.Write(MenuModel.Build(LevelSheets.Find(level)!)) == File.ReadAllText(Path.Combine(SongMarks.Folder(level), "model.json")),
            $"Run \"courses {level}\" again.");
    }

    /// <summary>
    /// Distinct drops repeated entries, so a level listed twice makes the two sequences differ.
    /// </summary>
    [Fact]
    public void EachLevelHasOnePlaceInTheMenu() => Assert.Equal(LevelSheets.InGame.Distinct(), LevelSheets.InGame);

    [Fact]
    public void WhatALevelLacksIsNamed()
    {
        Assert.Equal(["no sheet: no class derived from LevelSheet has this name"], LevelCheck.Lacks("Nowhere"));
        Assert.Equal(
            [
                "no course", "no menu model", "no menu colours, or not five", "no difficulty",
                "no title: content/texts.tsv has no row \"Level Taurus\"", "no note at the tap at 3.00 s",
                "no score.txt, which \"songs Taurus\" writes", "no song.ogg, which \"songs Taurus\" writes",
            ],
            LevelCheck.Lacks(new HalfLevel()));
    }

    /// <summary>
    /// A level with only three menu colours and a short song. At 60 beats per minute its taps fall
    /// at 0, 1, 2 and 3 s, but the notes begin at 0, 1 and 2 s, so the tap at 3.00 s has no note.
    /// </summary>
    private sealed class HalfLevel : LevelSheet
    {
        public HalfLevel() : base(LevelInAppName.Taurus)
        {
            MenuColors = "201000 402000 C08040";
            Song = static () =>
            {
                var song = new Song("Taurus", 60, "c d e f g a b");
                song.Add(new Voice(song, "piano", FontInstrument.Piano)).Play(1, "c4/4 d e/2");
                song.Tap(1, "xxxx");
                return song;
            };
        }
    }
}
