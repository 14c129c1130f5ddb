/*
 * Builds the information screen of the crown chest and the chest's icon for the menu. `Make`
 * assembles the card and stores the bar, the amount and the description in fields; `OnStarted`
 * then lets `RefreshView` fill them from `ChestCollectController`. The tiles are made in `Make`
 * from the controller's `Offers`, so its `OnStart` must have loaded the rewards before, or the row
 * stays empty. The screen only reads the chest's state; `ChestCollectRewardPanel` draws and pays
 * the reward.
 */
namespace Segno.Game;

/// <summary>Shows how full the chest is, what fills it and what it can contain.</summary>
public sealed class ChestCollectPanel : UiAnimation
{
    private const float ChestSize = 176;
    private const float ChestPlace = 420;
    private const float OffersWidth = Card.Inner - 20;
    private const float OfferGap = 24;
    private const float OfferHeight = 204;

    /// <summary>
    /// `Make` sets this field and the next two. `RefreshView` writes into them without a check, so
    /// they must be set before the panel starts.
    /// </summary>
    private ProgressBar process = null!;
    private Text processText = null!;
    private Text cc_Describle = null!;

    [SceneCallable]
    public void SureBtnCallBack()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    [SceneCallable] public void CloseBtnCallBack() => GameController.Instance.CloseState(GameState.CHESTCOLLECT_PANEL, true);

    protected override void OnStarted()
    {
        base.OnStarted();
        RefreshView();
    }

    private void RefreshView()
    {
        var chest = ChestCollectController.Instance;
        // Seven crowns of ten give a share of 0.7 and the text "7/10". The controller keeps the
        // maximum at 1 or more, so the division is defined.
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
        AddIsland(chest);
        GiftBox.Add(chest, ChestSize, isChest: true).SceneObject.RectTransform.AnchoredPosition = new(0, -ChestSize * 0.6f);
        panel.cc_Describle = card.AddText("");
        var bar = card.AddSpace(100);
        panel.processText = bar.AddRow().AtStart(0).SceneObject.AddAmount(Icon.Crown);
        panel.process = bar.AddProgress(Card.Inner - 300).AtEnd(36);
        // The mark at 1 is the full end of the bar, where the chest can be opened.
        panel.process.AddMark(1, Icon.Chest);
        AddOffers(card.Column.AddRow(OfferGap).SceneObject);
        card.AddMain("OK", panel.SureBtnCallBack).SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // Adds the ground below the chest, and crowns that float above the chest.
    private static void AddIsland(SceneObject chest)
    {
        var model = chest.AddDiorama(ChestSize / 2, 4 * ChestSize);
        model.Parent!.Transform.LocalPosition += new Vector3(0, -0.5f * ChestSize, 0);
        model.Add("Cube", "#FFFFFF", new(0, -0.15f, 0), new(2.9f, 0.3f, 2.9f));
        model.Add("Cube", "#B7C3E0", new(0, -0.4f, 0), new(2.5f, 0.2f, 2.5f));
        // The crowns form an arc.
        foreach (var (side, height) in new[] { (-1.45f, 2.4f), (-0.55f, 3.25f), (0.55f, 3.25f), (1.45f, 2.4f) })
            model.AddCrown(new(side, height, side), 0.8f).Float(0.08f, 2.6f, side);
    }

    // Adds a tile for each kind of reward, with the largest possible amount.
    private static void AddOffers(SceneObject row)
    {
        // Several rewards of the same type share one tile, so the number of tiles is the number of
        // types and not of table rows.
        var kinds = ChestCollectController.Instance.Offers.GroupBy(static offer => offer.RewardType).ToArray();
        // Four kinds share the width left by three gaps. With fewer than three, the divisor stays
        // 3, so a single tile does not fill the whole row.
        var width = (OffersWidth - (kinds.Length - 1) * OfferGap) / Math.Max(kinds.Length, 3);
        foreach (var offers in kinds)
        {
            var tile = row.AddTray("Offer", width, OfferHeight).SceneObject;
            var picture = offers.Key switch { 1 => Icon.Coin, 2 => Icon.Heart, 3 => Icon.Cube, _ => Icon.Brush };
            var view = picture == Icon.Brush ? tile.AddIcon(picture, 90).SceneObject : ItemModel.Add(tile, picture, 100).SceneObject;
            view.RectTransform.AnchoredPosition = new(0, 34);
            // For type 4, `MaxCount` is the enumeration value of a skin and would be a meaningless
            // amount, so the tile shows "1". For other types, offers of 20 and 50 show "50".
            tile.AddLabel(offers.Key == 4 ? "1" : $"{offers.Max(static offer => offer.MaxCount)}", bold: true).At(UiKit.Bottom, 0, 14);
        }
    }

    internal static SceneObject MakeIcon()
    {
        // `IsFull` is handed over as a method, not as a result, so the icon can ask again whenever
        // the chest changes. A press does nothing while there is no `MainPanel`.
        var icon = EdgeIcon.Make("Chest", Icon.Chest, static () => MainPanel.Instance?.OnChestCollectBtnCallBack(),
            static made => made.HasNews = ChestCollectController.Instance.IsFull);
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
