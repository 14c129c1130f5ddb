namespace Segno.Game;

public sealed partial class SocialPopupPanel
{
    [Template("Panel/SocialPopupsPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SocialPopupPanel>("SocialPopupsPanel", GameState.SOCIALBUTTON_PANEL);

        // All social networks share one popup.
        var (reminder, invitation) = AddPopup("Reminder", "Follow Segno, and these are yours:");
        panel.rewardTextWithPlus = [AddCoins(invitation)];
        invitation.AddMain("Follow", panel.OpenAppOrUrlFromCurrentPopup, Icon.Link);
        invitation.AddClose(panel.HidePanel);
        panel.popups = [.. Enum.GetValues<SocialFollowController.ApplicationType>().SkipLast(1).Select(_ => reminder)];

        var (reward, thanks) = AddPopup("Reward", "Thank you!");
        var coins = AddCoins(thanks);
        panel.rewardPopup = reward;
        panel.rewardText = [coins];
        panel.rewardCoinTrans = coins.Transform;
        thanks.AddMain("OK", panel.HideRewardPopUp).SceneObject.Add<BackButton>();
        return panel.SceneObject;

        (UiAnimation, Card) AddPopup(string name, string text)
        {
            var popup = panel.SceneObject.AddNode(name).Add<UiAnimation>(static made => (made.fadeInOut, made.ShowHideDuration) = (true, Style.Normal));
            popup.SceneObject.RectTransform.Stretch();
            popup.SceneObject.IsActive = false;
            return (popup, new(popup, text));
        }

        static Text AddCoins(Card card)
        {
            var row = card.Column.AddRow(24).SceneObject;
            row.AddIcon(Icon.Coin, 100, Style.Coin);
            return row.AddLabel("", Style.Title, bold: true);
        }
    }
}
