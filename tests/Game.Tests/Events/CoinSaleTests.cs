/*
 * Runs a coin sale that lasts only seconds and follows its countdown to zero, after which the
 * button on its page still leads to the coin shop.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class CoinSaleTests : StoryTest
{
    [Fact]
    public void ASaleCountsDownAndClosesForGood()
    {
        StartInMenu();
        var sale = GoldSalesPromotionController.Instance;
        Assert.Equal((true, false, false), (sale.IsFinished, sale.IsOpen, sale.ShowPopup([])));
        var canvas = World.Add(MakeCanvas());
        // Without a sale the countdown hides its own object.
        Assert.False(AddTime().IsActive);

        sale.Rehearse(Clock.Now.AddSeconds(3.5));
        var label = AddTime();
        Game.ChangeState(GOLDSALESPROMOTION_PANEL, false);
        // 3.5 - 1.2 leaves 2.3 seconds, shown as 2. Four seconds later the time is over, and the
        // label stays at zero.
        Host.RunFor(1.2f);
        Assert.Equal((true, "00:00:02"), (label.IsActive, label.Get<Text>()!.Content));
        Host.RunFor(4);
        Assert.Equal((true, "00:00:00"), (sale.IsFinished, label.Get<Text>()!.Content));
        Click("Go");
        Await(COINS_STORE);

        SceneObject AddTime()
        {
            var time = canvas.AddLabel("").SceneObject;
            time.Add<GoldSalesPromotionTime>();
            return time;
        }
    }

    /// <summary>
    /// Fractions are dropped, hours run past 24 and negative times become zero.
    /// </summary>
    [Theory]
    [InlineData(172799.4, "47:59:59")]
    [InlineData(0.5, "00:00:00")]
    [InlineData(-1, "00:00:00")]
    public void TimeIsWrittenInFull(double seconds, string text) => Assert.Equal(text, GoldSalesPromotionController.Format(seconds));
}
