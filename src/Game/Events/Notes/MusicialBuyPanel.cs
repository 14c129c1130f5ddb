namespace Segno.Game;

/// <summary>A page that gives notes for watching a video. It also shows the daily offers of the note shop.</summary>
public sealed class MusicialBuyPanel : UiAnimation
{
    private const float StageHeight = 430;
    private const float Unit = 60;
    private const float OfferWidth = 248;
    private const float OfferHeight = 404;

    // The free height in units above the offers.
    private const float OfferRoom = 32;

    // The distance in units from the lower edge of an offer to the middle of its title (`TitlePlace`) and of its picture (`PicturePlace`).
    private const float TitlePlace = 166;
    private const float PicturePlace = 300;

    [Template("Prefab/Musicial/MusicialBuyPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialBuyPanel>("MusicialBuyPanel", GameState.MusicialBuyPanel);
        var card = new Card(panel, "Shop for notes");
        var stage = card.AddSubject(StageHeight);
        NoteStair.Add(stage, Unit);
        // The balance stands on the lower edge of the picture, away from the prices.
        MusicialNote.AddTo(stage.AddRow().At(UiKit.Bottom, 0, -20).SceneObject);
        AddOffers(card.AddSpace(OfferHeight + OfferRoom).AddRow(16).At(UiKit.Bottom).SceneObject);
        card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.RECHARGE_NOTES, Icon.Music);
        card.AddClose();
        return panel.SceneObject;
    }

    private static void AddOffers(SceneObject row)
    {
        var notes = MusicNoteActivityManager.Instance;
        notes.GetTodayPicks(out var top, out var middle, out var bottom);
        foreach (var (place, pick) in new[] { top, middle, bottom }.Index())
        {
            if (notes.GetShopItem(place + 1, pick) is not { } offer) continue;
            MusicItem.GetIconPath(offer.Type, offer.Number, out var picture, out var title);
            var view = row.AddTray("Offer", OfferWidth, OfferHeight).SceneObject;
            var slot = RewardSlot.Add(view, offer.Type == MusicShopItem.Skin ? 0.66f : 1.42f);
            slot.RectTransform.AnchoredPosition = new(0, PicturePlace - OfferHeight / 2);
            RewardSlot.Load(slot, RewardIcons.ModelFor(picture));
            var name = view.AddParagraph(title, OfferWidth - 32, 30, bold: true);
            name.SceneObject.RectTransform.AnchoredPosition = new(0, TitlePlace - OfferHeight / 2);
            var price = view.AddRow().At(UiKit.Bottom, 0, 20).SceneObject;
            if (notes.IsSold(offer)) price.AddIcon(Icon.Check, 64, Style.Accent);
            else price.AddAmount(offer.IsForCoins ? Icon.Coin : Icon.Music).Content = $"{offer.Price}";
        }
    }
}
