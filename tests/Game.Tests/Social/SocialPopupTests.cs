using static Segno.Game.SocialFollowController;

namespace Segno.Game.Tests;

/// <summary>Tests the invitation to follow the game on a social network.</summary>
public class SocialPopupTests : StoryTest
{
    [Fact]
    public void AVisitOfThreeSecondsPaysOnce()
    {
        StartInMenu();
        SocialFollowController.Instance.rewards[(int)ApplicationType.FACEBOOK] = 50;
        Game.ChangeState(GameState.SOCIALBUTTON_PANEL, false);
        Host.RunFor(0.5);
        var panel = SocialPopupPanel.Instance!;
        panel.webUrls[(int)ApplicationType.FACEBOOK] = "https://segno.example/";
        var paid = new List<int>();
        foreach (var seconds in (double[])[2.8, 3.2, 3.2])
        {
            panel.OpenAppOrUrlFromCurrentPopup();
            panel.OpenAppOrUrl(ApplicationType.FACEBOOK);
            Host.SetPaused(true);
            Host.RunFor(seconds);
            Host.SetPaused(false);
            paid.Add(CoinsController.Instance.Coins);
        }

        Assert.Equal([0, 50, 50], paid);
        // The invitation is closed already. Only the window with the thanks is left.
        panel.HidePanel();
        Assert.True(Game.HasPanel(GameState.SOCIALBUTTON_PANEL));
        panel.HideRewardPopUp();
        Assert.False(Game.HasPanel(GameState.SOCIALBUTTON_PANEL));
    }
}
