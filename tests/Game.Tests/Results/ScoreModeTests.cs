/*
 * Feeds hit reports straight into the shared ScoreModeController and checks its points, its events
 * and its saved counters. A separate test checks how ScoreAni spreads a number over its digit
 * images.
 */
using static Segno.Game.HintResult;

namespace Segno.Game.Tests;

/// <summary>Tests runs that are played for points.</summary>
public class ScoreModeTests : GameTest
{
    private static ScoreModeController Scores => ScoreModeController.Instance;

    [Fact]
    public void ATapCountsOnceForTheFirstMarkThatItMeets()
    {
        var told = new List<HintResult>();
        ScoreModeController.ClickRefreshEvent += told.Add;
        // The perfect hit uses up the tap, so the great hit after it is refused. The first
        // Hint_MissOrEnd only ends that tap and raises no event. The second one has no hit before
        // it, so it is told as a miss.
        Assert.Equal([true, false, true, true], Tap(Hint_Perfect, Hint_Great, Hint_MissOrEnd, Hint_MissOrEnd));
        Assert.Equal([true, true], Tap(Hint_Great, Hint_MissOrEnd));
        Assert.Equal((2, 1), (Scores.PerfectPoints, Scores.GreatPoints));
        Assert.Equal([Hint_Perfect, Hint_MissOrEnd, Hint_Great], told);
    }

    [Fact]
    public void ARunFromACrownHasThePointsThatItHadThere()
    {
        Tap(Hint_Perfect, Hint_MissOrEnd);
        Scores.SaveCounters();
        Tap(Hint_Great, Hint_MissOrEnd);
        Scores.ResetRun(true);
        Assert.Equal((2, 0), (Scores.PerfectPoints, Scores.GreatPoints));
        // A reset with false drops the saved counters too, so the next reset with true finds 0
        // instead of the 2 perfect points.
        Scores.ResetRun(false);
        Scores.ResetRun(true);
        Assert.Equal((0, 0), (Scores.PerfectPoints, Scores.GreatPoints));
    }

    [Theory]
    [InlineData(7, "7")]
    [InlineData(105, "501")]
    [InlineData(1234, "43-")]
    [InlineData(0, "")]
    public void DigitsHaveNoLeadingZeros(int value, string unitsFirst)
    {
        var popup = World.Build("Panel/ScoreAni")!.Get<ScoreAni>()!;
        var places = popup.pSumImgList[..3];
        // Sprites from the prefab are removed first, so a digit that is found afterwards was set
        // by ShowDigits.
        foreach (var place in places) place.Sprite = null;
        popup.ShowDigits(value, places);
        // Only active places count, with the units first. For 1234 the three places give 4, 3 and
        // a dash, because the third is active but holds no sprite from the digit list.
        var shown = places.Where(static place => place.SceneObject.IsActive)
            .Select(place => Array.IndexOf(popup.numSprList, place.Sprite) is >= 0 and var digit ? $"{digit}" : "-");
        Assert.Equal(unitsFirst, string.Concat(shown));
    }

    private bool[] Tap(params HintResult[] reports) => [.. reports.Select(report => Scores.OnHintResult(report, 0))];
}
