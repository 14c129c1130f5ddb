namespace Segno.Game;

/// <summary>Gives notes for watching a video, outside the shop. Shows today's offers of the shop and their prices.</summary>
public sealed class MusicialBuyPanel : UiAnimation
{
    private const float StageHeight = 430;
    private const float Unit = 60;
    private const float OfferWidth = 224;
    private const float OfferHeight = 372;

    [Template("Prefab/Musicial/MusicialBuyPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialBuyPanel>("MusicialBuyPanel", GameState.MusicialBuyPanel);
        var card = new Card(panel, "Shop for notes");
        var stage = card.AddSubject(StageHeight);
        NoteStair.Add(stage, Unit);
        // The balance stands on the lower edge of the picture, away from the prices.
        MusicialNote.AddTo(stage.AddRow().At(UiKit.Bottom).SceneObject);
        AddOffers(card.Column.AddRow(24).SceneObject);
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
            var slot = RewardSlot.Add(view, offer.Type == MusicShopItem.Skin ? 0.56f : 1.2f);
            slot.RectTransform.AnchoredPosition = new(0, 106);
            RewardSlot.Load(slot, RewardIcons.ModelFor(picture));
            view.AddParagraph(title, OfferWidth - 20, 30, bold: true).At(UiKit.Bottom, 0, 112);
            var price = view.AddRow().At(UiKit.Bottom, 0, 20).SceneObject;
            if (notes.IsSold(offer)) price.AddIcon(Icon.Check, 64, Style.Accent);
            else price.AddAmount(offer.IsForCoins ? Icon.Coin : Icon.Music).Content = $"{offer.Price}";
        }
    }
}
