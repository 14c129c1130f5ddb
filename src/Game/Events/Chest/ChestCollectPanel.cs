namespace Segno.Game;

/// <summary>Shows how full the chest is, what fills it and what it can contain.</summary>
public sealed class ChestCollectPanel : UiAnimation
{
    private const float ChestSize = 210;
    private const float ChestPlace = 380;

    private ProgressBar process = null!;
    private Text processText = null!;
    private Text cc_Describle = null!;

    [SceneCallable]
    public void SureBtnCallBack()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    [SceneCallable] public void CloseBtnCallBack() => GameController.Instance.CloseState(GameState.NONE, true);

    protected override void OnStarted()
    {
        base.OnStarted();
        RefreshView();
    }

    private void RefreshView()
    {
        var chest = ChestCollectController.Instance;
        process.Share = chest.GetProgress();
        processText.Content = chest.GetProgressText();
        cc_Describle.Content = Translator.GetString("chestdetail", ["{0}"], [$"{chest.GetCollectMaxNum()}"]);
    }

    [Template("Panel/ChestCollectPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<ChestCollectPanel>("ChestCollectPanel", GameState.CHESTCOLLECT_PANEL);
        var card = new Card(panel, "Crown chest");
        var chest = card.AddSubject(ChestPlace);
        chest.AddPicture("glow", 620, 620, Style.Crown.WithAlpha(0.3f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        GiftBox.Add(chest, ChestSize, isChest: true).SceneObject.RectTransform.AnchoredPosition = new(0, -ChestSize * 0.6f);
        panel.cc_Describle = card.AddText("");
        var bar = card.AddSpace(84);
        panel.processText = bar.AddRow().AtStart(0).SceneObject.AddAmount(Icon.Crown);
        panel.process = bar.AddProgress(Card.Inner - 300).AtEnd(36);
        panel.process.AddMark(1, Icon.Chest);
        AddOffers(card.Column.AddRow(36).SceneObject);
        card.AddMain("OK", panel.SureBtnCallBack).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // Adds one icon for each kind of reward, with the largest possible amount.
    private static void AddOffers(SceneObject row)
    {
        foreach (var offers in ChestCollectController.Instance.Offers.GroupBy(static offer => offer.RewardType))
        {
            var icon = offers.Key switch { 1 => Icon.Coin, 2 => Icon.Heart, 3 => Icon.Cube, _ => Icon.Brush };
            row.AddAmount(icon).Content = offers.Key == 4 ? "1" : $"{offers.Max(static offer => offer.MaxCount)}";
        }
    }

    internal static SceneObject MakeIcon()
    {
        var icon = EdgeIcon.Make("Chest", Icon.Chest, static () => MainPanel.Instance?.OnChestCollectBtnCallBack(),
            static made => made.IsRewardWaiting = ChestCollectController.Instance.IsFull);
        icon.Add<CrownTarget>(target =>
        {
            target.shakeAnim = icon.Add<Shake>(static swell =>
            {
                swell.strength = new(0.16f, 0.16f, 0);
                swell.duration = 0.25f;
                swell.vibrato = 2;
            });
            target.particles = Sparks.Add(icon, Style.Crown, 20, 2);
        });
        return icon;
    }
}
