/*
 * Checks the panel where the season's gems fill a bar towards the next gift, and the button that
 * offers the gems of a run again for a video. Both tests open the Christmas season by rehearsal
 * first, since gems belong to a season.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class SpecialGiftTests : StoryTest
{
    /// <summary>
    /// A gift costs 20 gems, and the bar spans six gifts. 15 gems fill 15 / 20 / 6 = 0.125 of it
    /// and keep 0.75 towards the next gift. 25 gems are capped at one gift, so the share is 1 / 6
    /// and nothing is kept.
    /// </summary>
    [Theory]
    [InlineData(15, "15", 0.75f)]
    [InlineData(25, "25", 0f)]
    public void TheBarFillsAndLetsThePlayerGoOn(int gems, string sum, float kept)
    {
        StartInMenu();
        Rehearsal.Open("CHRISTMAS");
        SpecialGemsController.Instance.Rehearsal = (gems, gems);
        Game.ChangeState(SPECIAL_GIFT, false);
        Host.RunFor(6);
        var panel = Game.GetPanel(SPECIAL_GIFT)!;
        Assert.Contains(panel.FindAll<Text>(), text => text.Content == sum);
        Assert.Equal(Math.Min(gems / 20f, 1) / 6, panel.Find<ProgressBar>()!.Share, 0.001f);
        Assert.Equal(kept, SpecialGiftController.Instance.lastPercentToNextGift);
        panel.Get<SpecialGiftPanel>()!.HidePanel();
        Assert.NotEqual(SPECIAL_GIFT, State);
    }

    [Fact]
    public void TheGemsOfARunAreOfferedAgainOnce()
    {
        StartInMenu();
        Rehearsal.Open("CHRISTMAS");
        SpecialGemsController.Instance.GemsByVideoOnEnd = 5;
        var canvas = World.Add(MakeCanvas());
        var button = canvas.AddPlace("Place", SpecialGiftVideoButton.Make(canvas)).Find<SpecialGiftVideoButton>(includeInactive: true)!;
        button.ShowVideoContent();
        Assert.False(button.IsShowed);

        var gem = World.Add(new SceneObject("Gem"));
        SeasonGemTests.AddGem(gem);
        // No run takes place here, so the gem is marked as collected and put into the focused
        // level's list by hand.
        gem.Get<SpecialGemTrigger>()!.IsCollected = true;
        LevelsButtonsController.FocusedLevel!.loadedSpecialGems.Add(gem.Get<SpecialGemTrigger>()!);
        Game.StateChanged.Raise(TAP_TO_PLAY, []);
        button.ShowVideoContent();
        Assert.Equal((true, "+5"), (button.IsShowed, button.lastGemsCount.Content));
        button.WatchVideo();
        button.videoButton.OnVideoWatchSucces.Raise();
        Host.RunFor(2);
        Assert.False(button.IsShowed);
        // The button counts up to the number of gems that the player owns.
        Assert.Equal("+15", button.specialGiftButton.gemsCount.Content);
        // The video has been used up, so a second request for the same run must leave the button
        // hidden.
        button.ShowVideoContent();
        Assert.False(button.IsShowed);
    }
}
