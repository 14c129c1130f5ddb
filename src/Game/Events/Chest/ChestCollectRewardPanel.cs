/*
 * Runs the opening of a full chest as a small state machine around `receiveAniState`. `OnStarted`
 * draws the reward and drops the box, `ShakeBox` then allows the first press, and that press opens
 * the box and schedules `AniEnd`, which pays. The next press leaves the screen. Each payment goes
 * through `Grant`, either from `AniEnd` or, if the player quits or leaves during the opening, from
 * `PayIfOpening`; the state makes sure that only one of them pays.
 */
namespace Segno.Game;

/// <summary>Opens a full chest and gives its reward. If the player leaves or quits while the chest is opening, the reward is still given.</summary>
public sealed class ChestCollectRewardPanel : UiAnimation
{
    private const float ShakeDelay = 1.2f;
    private const float OpenSeconds = 2;
    /// <summary>
    /// The reward starts at a height of 440 and ends at 340, so it seems to come down over the box.
    /// </summary>
    private const float Fall = 100;
    private const float BoxSize = 400;
    /// <summary>
    /// The pedestal and the box share this place, and the rays are centered 260 above it, so moving
    /// it moves the whole scene.
    /// </summary>
    private static readonly Vector2 BoxPlace = new(0, -240);

    private ReceiveAniState receiveAniState;
    private GiftBox box = null!;
    private SceneObject titleContent = null!;
    private SceneObject image = null!;
    private Text title = null!;
    private Text buttonText = null!;

    private static ChestCollectController Chest => ChestCollectController.Instance;

    /// <summary>Opens the chest, or leaves the screen if the reward is already paid. Presses while the chest is falling or opening are ignored.</summary>
    [SceneCallable]
    public void onClickReceiveBtnCallBack()
    {
        switch (receiveAniState)
        {
            case ReceiveAniState.ReceiveAni_Open:
                // Set before anything else happens. A quick second press then matches no case, so
                // the box opens once and `AniEnd` is scheduled once.
                receiveAniState = ReceiveAniState.ReceiveAni_Opening;
                box.Open();
                GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxOpenChest);
                // Until this time has passed, the button already says "Claim", but a press has no
                // effect because the reward is not paid yet.
                After(OpenSeconds, AniEnd);
                titleContent.IsActive = true;
                Tween.LocalPosition(this, titleContent.Transform, titleContent.Transform.LocalPosition - new Vector3(0, Fall, 0), 1)
                    .SetEase(Style.Landing).SetRealTime();
                buttonText.Content = Translator.GetString("Claim");
                EventsSender.CrownCollectReport(eAction.action_click, eCrownCollectScene.scene_open);
                EventsSender.CrownCollectReport(eAction.action_show, eCrownCollectScene.scene_receive);
                break;
            case ReceiveAniState.ReceiveAni_Close:
                // The reward was paid when the state became `ReceiveAni_Close`, so neither leaving
                // nor the advertisement that follows can affect it.
                Leave();
                VideoAdManager.Instance.TryShowInterstitialFor(AdsType.ChestCollect, 0, 0);
                EventsSender.CrownCollectReport(eAction.action_click, eCrownCollectScene.scene_receive);
                break;
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        // Must come before the text and the icon are read, because both describe the drawn reward.
        // `GrantReward` later pays the same one, so the player gets what the screen shows.
        Chest.DrawReward();
        title.Content = Chest.GetRewardText();
        RewardSlot.Load(image, Chest.GetRewardIconPath());
        titleContent.IsActive = false;
        box.Drop();
        After(ShakeDelay, ShakeBox);
        // If the program quits while the chest is opening, the player gets the reward now.
        Listen(App.Quitting, PayIfOpening);
        EventsSender.CrownCollectReport(eAction.action_show, eCrownCollectScene.scene_open);
    }

    // Gives the reward to a player who leaves while the chest is opening.
    protected override void OnDestroyed()
    {
        // Pays only in the state `ReceiveAni_Opening`. A player who leaves before opening the box
        // gets nothing here, but `GrantReward` is not called either, so the chest keeps its
        // crowns.
        PayIfOpening();
        // Remove this screen from the history, or going back could lead to an empty chest.
        GameController.Instance.CloseState(GameState.CHESTCOLLECT_REWARD_PANEL, false);
        base.OnDestroyed();
    }

    private static void Leave()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    private void PayIfOpening()
    {
        if (receiveAniState == ReceiveAniState.ReceiveAni_Opening) Grant();
    }

    private void ShakeBox()
    {
        box.Beckon();
        receiveAniState = ReceiveAniState.ReceiveAni_Open;
    }

    /// <summary>
    /// Passes the position of the reward's picture as the starting point of the payment. The path
    /// through `PayIfOpening` passes none.
    /// </summary>
    private void AniEnd() => Grant(image.Transform.Position);

    private void Grant(Vector3? from = null)
    {
        // The state changes before the payment, so that quitting or destroying the screen during
        // or after `GrantReward` cannot pay a second time.
        receiveAniState = ReceiveAniState.ReceiveAni_Close;
        Chest.GrantReward(from);
    }

    [Template("Panel/RewardAniChestCollect")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<ChestCollectRewardPanel>("RewardAniChestCollect", GameState.CHESTCOLLECT_REWARD_PANEL);
        var body = panel.SceneObject.AddBody();
        body.AddPicture("glow", 1900, 1900, Style.Crown.WithAlpha(0.22f)).At(UiKit.Middle, 0, -200);
        body.AddPicture("rays", 2300, 2300, Style.Crown.WithAlpha(0.16f)).At(UiKit.Middle, 0, BoxPlace.Y + 260)
            .SceneObject.Add<RotationUi>(static rays => rays.rotationSpeed = 6);
        body.AddLabel("Crown chest", Style.Title, bold: true).Raised().At(UiKit.Top, 0, -180);
        Pedestal.Add(body, 380, 150).RectTransform.AnchoredPosition = BoxPlace;
        panel.box = GiftBox.Add(body, BoxSize, isChest: true);
        panel.box.SceneObject.RectTransform.AnchoredPosition = BoxPlace;
        // Holds both the picture and the text of the reward, so that they are hidden, shown and
        // moved as one.
        panel.titleContent = body.AddNode("TitleContent");
        panel.titleContent.RectTransform.AnchoredPosition = new(0, 440);
        panel.image = RewardSlot.Add(panel.titleContent, 2);
        panel.title = panel.titleContent.AddLabel("", Style.Title, bold: true).At(UiKit.Middle, 0, -170);
        var button = body.AddButton("Open", panel.onClickReceiveBtnCallBack, main: true, width: 640).At(UiKit.Middle, 0, -680).AsFirstChoice();
        panel.buttonText = button.SceneObject.Find<Text>()!;
        // The back key leaves in every state, even during the opening; `OnDestroyed` then pays.
        panel.SceneObject.Add<BackButtonNewEnable>(static key => key.backEvent += Leave);
        return panel.SceneObject;
    }

    /// <summary>
    /// `ReceiveAni_None` is the starting value and lasts while the box falls. The order is None,
    /// Open, Opening, Close, and no step leads back.
    /// </summary>
    private enum ReceiveAniState { ReceiveAni_None = 0, ReceiveAni_Open = 1, ReceiveAni_Opening = 2, ReceiveAni_Close = 3 }
}
