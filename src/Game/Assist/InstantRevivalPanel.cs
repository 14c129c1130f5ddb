namespace Segno.Game;

/// <summary>The card for players without a shield. They get a shield for watching a video.</summary>
public sealed class InstantRevivalPanel : UiAnimation
{
    [Template("Panel/GetInstantRevivePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<InstantRevivalPanel>("GetInstantRevivePanel", GameState.GET_INSTANT_REVIVE);
        var card = new Card(panel, "Shield");
        card.AddModel(Icon.Shield);
        card.AddText("With the shield you survive your next fall.");
        card.AddVideoOrOk(WatchVideoRewardType.INSTANT_REVIVAL, Icon.Shield);
        return panel.SceneObject;
    }
}
