/*
 * Builds the gift window and shows each stage of opening a gift. `Build` creates the controls and
 * keeps them in fields, which the other methods then change. For each reward, `TakeNext`,
 * `OpenBox` and `Reveal` call `ShowBox`, `ShowTapHint`, `ShowTrembling` and `ShowReward` in this
 * order, with a wait or a tap between them. The methods here change only what the player sees and
 * hears; `currentLuckBoxState` decides whether a tap or the button has an effect.
 */
namespace Segno.Game;

public sealed partial class LuckyBoxAnimNew
{
    private const float BoxSize = 440;
    /// <summary>
    /// The pedestal, the rays, the counter and the start of the card's rise derive from this place,
    /// but the tap hint and the button do not.
    /// </summary>
    private static readonly Vector2 BoxPlace = new(0, -330);

    // The colours of gifts from events, which differ from the colours of other gifts.
    private static readonly Color EventPaper = Palette.Read("#3C8FD6");
    private static readonly Color EventRibbon = Palette.Read("#E9F7FF");

    private GiftBox box = null!;
    private RewardCard card = null!;
    private SceneObject counterContent = null!;
    private Text counterText = null!;
    private SceneObject tapHint = null!;

    // The hand that points newcomers to the box; null outside the tutorial level.
    private SceneObject? NewUserPoint;
    private SceneObject closeButtonObject = null!;

    [Template("Panel/LuckyBoxChestAnim")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxAnimNew>("LuckyBoxChestAnim", GameState.LUCKY_BOX_ANIMNEW);
        panel.SceneObject.AddTapArea(panel.OnButtonClick);
        var body = panel.SceneObject.AddBody().Aside(0, 60, 1.15f);
        body.AddPicture("glow", 1900, 1900, Style.Crown.WithAlpha(0.22f)).At(UiKit.Middle, 0, -200);
        body.AddPicture("rays", 2300, 2300, Style.Crown.WithAlpha(0.16f)).At(UiKit.Middle, 0, BoxPlace.Y + 260).SceneObject.Add<RotationUi>(static rays => rays.rotationSpeed = 6);
        Pedestal.Add(body, 410, 150).RectTransform.AnchoredPosition = BoxPlace;
        panel.box = GiftBox.Add(body, BoxSize);
        panel.box.SceneObject.RectTransform.AnchoredPosition = BoxPlace;
        panel.card = RewardCard.Add(body, new(0, 330));
        panel.AddCounter(body);
        panel.tapHint = body.AddLabel("Tap to open", Style.Heading, bold: true).At(UiKit.Middle, 0, -810).SceneObject;
        panel.tapHint.Add<Breathing>();
        if (NewbieGuideController.IsInGuideLevel) panel.NewUserPoint = World.Create("NewbieGuide/prb_handAnim", body);
        var close = body.AddButton("Collect", panel.OnCloseButtonClick, main: true, width: 640).At(UiKit.Middle, 0, -780).AsFirstChoice();
        close.SceneObject.Add<BackButton>();
        panel.closeButtonObject = close.SceneObject;
        return panel.SceneObject;
    }

    private void AddCounter(SceneObject body)
    {
        var badge = body.AddPill("Left", 110, 110, Style.Accent).At(UiKit.Middle, 290, BoxPlace.Y + 260);
        // A tap on the badge must still count as a tap on the window.
        badge.TakesTouches = false;
        counterContent = badge.SceneObject;
        counterText = counterContent.AddLabel("", bold: true, color: Style.Ink);
    }

    /// <summary>
    /// `Build` leaves the button and the hint active, at almost the same place, so this must run
    /// before the first box appears.
    /// </summary>
    private void ShowBox()
    {
        card.Hide();
        closeButtonObject.IsActive = tapHint.IsActive = false;
        box.Drop();
    }

    private void ShowTapHint()
    {
        tapHint.IsActive = true;
        box.Beckon();
    }

    /// <summary>
    /// `OpenBox` waits for the same number of seconds before it reveals the reward.
    /// </summary>
    private void ShowTrembling(float seconds)
    {
        tapHint.IsActive = false;
        NewUserPoint.SetActive(false);
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftStartOpen);
        box.Tremble(seconds);
    }

    /// <summary>
    /// `left` excludes the reward being shown. At 0, `Reveal` also enters `EndState`, the only
    /// state in which the button works.
    /// </summary>
    private void ShowReward(RewardParams reward, int left)
    {
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftOpening);
        box.Open();
        card.Rise(reward, BoxPlace + new Vector2(0, 100));
        closeButtonObject.IsActive = left == 0;
        ShowLeft(left);
    }

    /// <summary>
    /// Reads `rewards`, which must be set first. Three gifts show 3, then 2, 1 and 0 as each is
    /// revealed; a single gift shows no badge.
    /// </summary>
    private void ShowLeft(int left)
    {
        counterText.Content = $"{left}";
        counterContent.IsActive = rewards.Count > 1;
    }
}
