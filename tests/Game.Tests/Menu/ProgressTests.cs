/*
 * Feeds results into the first level and checks what the panels make of them. A helper plays a run
 * by setting its percentage, after which the panel under test is refreshed by hand. Level and
 * canvas are shared by the methods of the class, and saved results serve as the best that later
 * runs are compared with.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how the screens after a run show the result.</summary>
public class ProgressTests : GameTest
{
    private readonly LevelBase level;
    private readonly SceneObject canvas = MakeCanvas();

    public ProgressTests()
    {
        SegnoGame.Start();
        Host.RunFor(0.5);
        level = LevelsController.INSTANCE.Levels[0];
        // The progress display is given no level of its own, so the current one has to be set
        // before it is refreshed.
        LevelsController.INSTANCE.CurrentLevel = level;
    }

    [Fact]
    public void TheBestOnlyRises()
    {
        var progress = canvas.Add<CurrentPercentProgress>();
        progress.progressUI = canvas.AddBar(640);
        progress.percentText = canvas.AddLabel("");
        progress.newBestContent = canvas.AddNode("Best");
        progress.perfectContent = canvas.AddNode("Perfect");
        World.Add(canvas);

        // The first few percent already count as a new best result.
        Run(3);
        progress.Refresh();
        Assert.True(progress.newBestContent.IsActive);

        Run(57);
        progress.Refresh();
        Assert.Equal(("57%", 0.57f), (progress.percentText.Content, progress.progressUI.FillAmount));
        Assert.Equal((true, false), (progress.newBestContent.IsActive, progress.perfectContent.IsActive));
        // Saves 57 as the best, which the run of 40 below must neither beat nor overwrite.
        level.PercentInfo!.Save();

        Run(40);
        progress.Refresh();
        Assert.Equal(("40%", false), (progress.percentText.Content, progress.newBestContent.IsActive));
        Assert.Equal(57, LevelAchievementController.Instance.GetLevelBestPercent(level.LevelInAppName));
    }

    [Fact]
    public void CrownsCountForARunThatReachedTheEnd()
    {
        var stars = World.Build("LevelThumbs/LevelStarsPanel")!;
        stars.SetParent(canvas, keepWorldPose: false);
        World.Add(canvas);
        var panel = stars.Get<LevelStarsPanel>()!;
        level.starsControllerData!.StarReached(0);
        level.starsControllerData.StarReached(1);
        // At 99 percent the end is not reached, so the two crowns collected above must not show
        // for this run.
        Run(99);
        panel.DisplayMode = StarPanelMode.CURRENTRUNSTARS;
        panel.RefreshView(level);
        Assert.Equal(0, panel.stars.Count(static star => star!.IsActive));

        // Once saved, the same two crowns do show in the mode for the best result.
        level.starsControllerData.Save();
        panel.DisplayMode = StarPanelMode.HIGHSCORESTARS;
        panel.RefreshView(level);
        Assert.Equal([true, true, false], panel.stars.Select(static star => star!.IsActive));
        // These objects are the counterpart of the crowns: one is visible where its crown is
        // missing.
        Assert.Equal([false, false, true], panel.starsToDisable.Select(static star => star!.IsActive));
    }

    /// <summary>
    /// The percentage is set between start and stop, while the level is counting, as in a real run.
    /// </summary>
    private void Run(float percent)
    {
        level.PercentInfo!.StartCounting();
        level.PercentInfo.RefreshActualPercent(percent);
        level.PercentInfo.StopCounting();
    }
}
