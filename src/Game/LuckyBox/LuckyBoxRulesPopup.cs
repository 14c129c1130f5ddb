namespace Segno.Game;

/// <summary>The popup with the rules of the lucky box.</summary>
public sealed class LuckyBoxRulesPopup : UiAnimation
{
    [Template("Panel/LuckyBoxRulesPopUp")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxRulesPopup>("LuckyBoxRulesPopUp", GameState.LUCKY_BOX_POPUP);
        var card = new Card(panel, "Lucky box");
        card.AddGift();
        card.AddText("LuckyBoxInfo1");
        // The text about how to open a box and what every tenth box contains.
        var offer = VideoAdManager.Instance.RewardVideoReadyAtStart ? "LuckyBox Text CN2" : "LuckyBox Text CN";
        var tenth = LuckyBoxController.Instance.TenthReward;
        var reward = new RewardParams(tenth.RewardType, tenth.Amount, null, null, false, false, "").title;
        card.AddText(offer).SceneObject.Get<TextTranslator>()?.SetKey(offer, [$"{LuckyBoxLotteryManager.LuckCycle}", reward], ["{0}", "{1}"]);
        card.AddOk(panel.HidePopup);
        return panel.SceneObject;
    }

    public void HidePopup() => GameController.Instance.CloseState(GameState.LUCKY_BOX_POPUP, true);
}
