/*
 * Builds a card with two start buttons, a play button and a small 3D view of the crowns, and fills
 * in the steps that StartPointScreen leaves to each screen. Build must set MainPanel before the
 * buttons, which are added to it. A press calls JumpResurrePoint of the base class, while the Jump
 * override enlarges the chosen crown and checks the jump tip after a delay.
 */
namespace Segno.Game;

/// <summary>The start points on a separate screen. Nothing in the game opens it.</summary>
public sealed class ResurrectionPointEndPlane : StartPointScreen
{
    private const string TipCountKey = "RP_RESURRECTIONPOINTS_TIP";
    private const int maxShowResurrectionPoints = 5;
    private const float JumpTipDelay = 1.3f;
    private const float ViewHeight = 440;
    private const float CrownSize = 1.1f;

    // The chosen crown grows by this factor.
    private const float ChosenSize = 1.5f;

    /// <summary>
    /// In the order of the point ids, because Jump compares the index with the stored id.
    /// </summary>
    private SceneObject[] crowns = [];

    public static bool IsEndShow;

    private protected override bool IsEndShown => IsEndShow;

    [Template("Panel/ResurrectionPointEndPlane")]
    internal static SceneObject Build()
    {
        var plane = UiKit.MakePanel<ResurrectionPointEndPlane>("ResurrectionPointEndPlane", GameState.RESURREPOINTEND_PANEL);
        var card = new Card(plane, "Start from a crown");
        plane.crowns = AddView(card.AddSubject(ViewHeight));
        plane.MainPanel = card.AddSpace(340);
        // Each lambda keeps its own index, so the first button, labelled crown1, starts at point 0
        // and the second, 180 units lower, at point 1.
        plane.ResurrePointButton = [.. Enumerable.Range(0, 2).Select(index =>
            plane.MainPanel.AddButton($"crown{index + 1} start", () => plane.JumpResurrePoint(index), Icon.Crown, width: Card.Inner - 20)
                .At(UiKit.Top, 0, -180 * index).SceneObject)];
        plane.JumpStartPointTipText = card.AddText("");
        plane.JumpStartPointTip = plane.JumpStartPointTipText.SceneObject;
        card.AddMain("Play", plane.NormalStartClick, Icon.Flag);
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
        // Counts 1 to 4 show a start point tip and are stored. Any other count shows
        // ResurrectionPoints instead, at most five times: with 4 showings stored it appears and
        // stores 5, and after that it stays hidden.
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
        // Sizes are set for all crowns, so an earlier choice shrinks back: the chosen one gets 1.1
        // × 1.5 = 1.65, the others 1.1. With the id -1, none grows.
        foreach (var (index, crown) in crowns.Index())
            crown.Transform.LocalScale = new(CrownSize * (index == Model.GetCurrentPointId() ? ChosenSize : 1));
        isJumpTipDue = true;
        After(JumpTipDelay, CheckJumpStartPointTip);
    }

    // Adds a line at the start of its road, and returns the two crowns above the road.
    private static SceneObject[] AddView(SceneObject stage)
    {
        const float Corner = -2.2f;
        var model = stage.AddScene(54, 60);
        model.AddIsland(new(-0.6f, -0.25f, 0.6f), new(5.4f, 7.6f));
        model.AddRoad(new(-1.35f, 0, Corner), new(3.9f, 1.2f));
        model.AddRoad(new(0, 0, 0.8f), new(1.2f, 7.2f));
        model.AddLine(new(-2.9f, 0, Corner), new(-2.2f, 0, Corner));
        // The order sets the point ids: the crown nearer to the line at z = -2.2 comes first.
        Vector3[] places = [new(0, 1.3f, -1.4f), new(0, 1.3f, 3.2f)];
        return [.. places.Select((place, index) => model.AddCrown(place, CrownSize).Float(0.1f, 2.6f, 0.4f * index))];
    }
}
