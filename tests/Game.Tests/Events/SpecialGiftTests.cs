using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class SpecialGiftTests : StoryTest
{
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
}
