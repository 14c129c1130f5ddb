/*
 * Builds the social panel in code: a reminder popup with a small scene of lines and hearts, and a
 * reward popup with a heap of coins. Make fills the fields and connects the buttons that the
 * panel's logic relies on. Both popups start inactive until that logic shows them.
 */
namespace Segno.Game;

public sealed partial class SocialPopupPanel
{
    private const float ViewHeight = 420;

    [Template("Panel/SocialPopupsPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SocialPopupPanel>("SocialPopupsPanel", GameState.SOCIALBUTTON_PANEL);

        // All social networks share one popup.
        var (reminder, invitation) = AddPopup("Reminder", "Follow Segno, and these are yours:");
        AddFollowers(invitation.AddSubject(ViewHeight));
        panel.rewardTextWithPlus = [AddCoins(invitation)];
        invitation.AddMain("Follow", panel.OpenAppOrUrlFromCurrentPopup, Icon.Link);
        invitation.AddClose(panel.HidePanel);
        // Enum.GetValues returns the values in ascending order, so SkipLast(1) drops NONE. The six
        // entries left hold the same popup, and popups[(int)app] works for each network.
        panel.popups = [.. Enum.GetValues<SocialFollowController.ApplicationType>().SkipLast(1).Select(_ => reminder)];

        var (reward, thanks) = AddPopup("Reward", "Thank you!");
        thanks.AddModel(Icon.Coin, isHeap: true);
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
            row.AddIcon(Icon.Coin, 84, Style.Coin);
            // Write deactivates the label's parent when the reward is 0 or less, so icon and
            // number share one row to vanish together.
            return row.AddLabel("", Style.Title, bold: true);
        }
    }

    // Adds a line on its road that is followed by smaller lines.
    private static void AddFollowers(SceneObject stage)
    {
        const float Unit = 58;
        const float Lower = 40;
        var model = stage.AddScene(Unit, Lower);
        model.AddIsland(new(0, -0.25f, 0), new(8.6f, 3.2f));
        model.AddRoad(default, new(8.6f, 1.2f));
        model.AddLine(new(0.6f, 0, 0), new(3.2f, 0, 0));
        // Each line runs from end - length to end, so the first one spans -1.4 to -0.5.
        foreach (var (end, length, color) in new[] { (-0.5f, 0.9f, "#FF5F72"), (-2.2f, 0.5f, "#FFC94F"), (-3.5f, 0.1f, "#5CC8FF") })
            model.AddLine(new(end - length, 0, 0), new(end, 0, 0), color);
        foreach (var (place, size) in new[] { (1.9f, 130), (-0.9f, 84), (-2.4f, 60) })
        {
            var heart = ItemModel.Add(stage, Icon.Heart, size).SceneObject.RectTransform;
            // Repeats the scale and offset given to AddScene, so the hearts stay over the lines if
            // either constant changes. The heart at 1.9 is above the middle of the main line: (0.6
            // + 3.2) / 2.
            heart.AnchoredPosition = Diorama.OnScreen(new(place, 2.2f, 0)) * Unit - new Vector2(0, Lower);
        }
    }
}
