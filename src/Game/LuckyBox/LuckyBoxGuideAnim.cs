namespace Segno.Game;

/// <summary>
/// Shows levels that the player can still win, one after another. As each level is shown only once, a tap works only after the level has become
/// visible.
/// </summary>
public sealed class LuckyBoxGuideAnim : UiAnimation
{
    private GiftBox box = null!;
    private RewardCard card = null!;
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
        panel.SceneObject.AddTapArea(panel.OnTap);
        var body = panel.SceneObject.AddBody();
        body.AddLabel("tips1", Style.Heading, bold: true).At(UiKit.Middle, 0, 760);
        panel.box = GiftBox.Add(body, 330);
        panel.box.SceneObject.RectTransform.AnchoredPosition = new(0, -420);
        panel.card = RewardCard.Add(body, new(0, 300));
        return panel.SceneObject;
    }

    private void OnTap()
    {
        if (!canGoOn) return;
        canGoOn = false;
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
        card.Rise(new(LuckyBoxController.Reward.NEW_LEVEL, 1, null, level.LevelInAppName, false, false, ""), box.SceneObject.RectTransform.AnchoredPosition);
        After(RewardCard.RiseSeconds, () => canGoOn = true);
    }
}
