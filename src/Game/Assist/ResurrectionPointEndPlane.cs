namespace Segno.Game;

/// <summary>The start points on a separate screen. Nothing in the game opens it.</summary>
public sealed class ResurrectionPointEndPlane : StartPointScreen
{
    private const string TipCountKey = "RP_RESURRECTIONPOINTS_TIP";
    private const int maxShowResurrectionPoints = 5;
    private const float JumpTipDelay = 1.3f;

    public static bool IsEndShow;

    private protected override bool IsEndShown => IsEndShow;

    [Template("Panel/ResurrectionPointEndPlane")]
    internal static SceneObject Build()
    {
        var plane = UiKit.MakePanel<ResurrectionPointEndPlane>("ResurrectionPointEndPlane", GameState.RESURREPOINTEND_PANEL);
        var card = new Card(plane, "Start from a crown");
        plane.MainPanel = card.AddSpace(340);
        plane.ResurrePointButton = [.. Enumerable.Range(0, 2).Select(index =>
            plane.MainPanel.AddButton($"crown{index + 1} start", () => plane.JumpResurrePoint(index), Icon.Crown, width: 640)
                .At(UiKit.Top, 0, -180 * index).SceneObject)];
        plane.JumpStartPointTipText = card.AddText("");
        plane.JumpStartPointTip = plane.JumpStartPointTipText.SceneObject;
        card.AddMain("Play", plane.NormalStartClick, Icon.Play);
        card.AddClose(plane.CloseThisPanel);
        return plane.SceneObject;
    }

    public void VedioSucessEvent() => JumpResurrePoint();

    public override void SetButtonHideShow(bool show)
    {
        foreach (var button in ResurrePointButton) button.IsActive = show;
    }

    public override void ShowTipsWin(int count)
    {
        ResurrectionPoints.SetActive(false);
        StartPointGuideTips.SetActive(count == 1);
        StartPointTip.SetActive(count is 2 or 3 or 4);
        if (count is >= 1 and <= 4)
        {
            Preferences.SetInt(ShowMainCount, count);
        }
        else if (PlayerDataStore.Instance.GetInt(TipCountKey, 0) is var shown && shown < maxShowResurrectionPoints)
        {
            ResurrectionPoints.SetActive(true);
            PlayerDataStore.Instance.SetInt(TipCountKey, shown + 1);
        }

        isJumpTipDue = false;
        CheckJumpStartPointTip();
    }

    private protected override void InitButtons()
    {
        SetButtonHideShow(true);
        isJumpTipDue = false;
        CheckJumpStartPointTip();
        Model.ReportPointButtonsShown();
    }

    private protected override void ShowStartPoints() { }

    private protected override void OpenMenu() => GameController.Instance.ChangeState(GameState.MENU, UiAnimationStateChangeSettings.BehindFade);

    private protected override void Jump()
    {
        base.Jump();
        isJumpTipDue = true;
        After(JumpTipDelay, CheckJumpStartPointTip);
    }
}
