namespace Segno.Game;

/// <summary>
/// Shows levels that the player can still win, one after another. A tap works only after the current level has become visible. The player does not get
/// the levels here.
/// </summary>
public sealed class LuckyBoxGuideAnim : UiAnimation
{
    private GiftBox box = null!;
    private RewardCard card = null!;
    private SceneObject onward = null!;
    private bool canGoOn;

    protected override void OnStarted()
    {
        base.OnStarted();
        ShowNext();
    }

    [Template("Panel/LuckyBoxButtonContent")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxGuideAnim>("LuckyBoxButtonContent", GameState.LUCKY_BOX_GUIDE_ANIM);
        // Fill the background, because the skin shop stays open below this panel.
        PanelShade.Fill(panel.SceneObject);
        panel.SceneObject.AddTapArea(panel.OnTap);
        var body = panel.SceneObject.AddBody();
        body.AddLabel("tips1", Style.Heading, bold: true).At(UiKit.Middle, 0, 760);
        panel.box = GiftBox.Add(body, 330);
        panel.box.SceneObject.RectTransform.AnchoredPosition = new(0, -420);
        panel.card = RewardCard.Add(body, new(0, 300));
        panel.onward = body.AddButton("Continue", panel.OnTap, main: true, width: 640).At(UiKit.Middle, 0, -690).AsFirstChoice().SceneObject;
        panel.onward.IsActive = false;
        return panel.SceneObject;
    }

    private void OnTap()
    {
        if (!canGoOn) return;
        canGoOn = onward.IsActive = false;
        card.Leave();
        After(Style.Normal, ShowNext);
    }

    private void ShowNext()
    {
        if (LuckyBoxLotteryManager.Instance.TakeGuideLevel().OrNull() is not { } level)
        {
            GameController.Instance.CloseState(GameState.LUCKY_BOX_GUIDE_ANIM, true);
            return;
        }

        box.Open();
        var prize = new RewardParams(LuckyBoxController.Reward.NEW_LEVEL, 1, null, level.LevelInAppName, false, false, "")
        {
            introduce = Translator.GetString("A level that you can win"),
        };
        card.Rise(prize, box.SceneObject.RectTransform.AnchoredPosition);
        After(RewardCard.RiseSeconds, () => canGoOn = onward.IsActive = true);
    }
}
