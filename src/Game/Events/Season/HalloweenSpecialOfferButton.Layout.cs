/*
 * Builds the card of the offer and fills the fields that ShowOffer later writes to. The whole
 * sheet is one button that calls Clicked.
 */
namespace Segno.Game;

public sealed partial class HalloweenSpecialOfferButton
{
    private const float Width = 960;
    private const float Height = 480;

    [Template("Shop/HalloweenOffer")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("HalloweenOffer");
        root.RectTransform.Size = new(Width, Height);
        root.Add<HalloweenSpecialOfferButton>(offer =>
        {
            var sheet = root.AddSheet("Offer", Width, Height).MakeButton(offer.Clicked).SceneObject;
            offer.titleText = sheet.AddLabel("", bold: true).Within(Width - 100).At(UiKit.Top, 0, -40);
            var row = sheet.AddRow(40);
            // Keeps the order of `skins`, because ShowOffer uses one index for both arrays.
            offer.variantObjects = [.. skins.Select(skin => AddSkin(row.SceneObject, skin))];
            row.At(UiKit.Middle, 0, 0);
            // The text is at most 640 wide and starts at 50, which leaves 270 of the 960 units for
            // the price.
            offer.messageText = sheet.AddLabel("", Style.Small, color: Style.QuietText).Within(Width - 320).At(UiKit.BottomLeft, 50, 52);
            offer.priceText = sheet.AddAmount(Icon.Coin);
            // Moves the row that contains the amount, not just the text inside it.
            offer.priceText.SceneObject.Parent!.Get<RowLayout>()!.At(UiKit.BottomRight, -40, 32);
        });
        return root;
    }

    private static SceneObject AddSkin(SceneObject row, LineCustomizationNames skin)
    {
        var place = row.AddNode($"{skin}");
        place.RectTransform.Size = new(200, 200);
        // If the skin's parameters are not found, the place is still created, so the previews keep
        // matching `skins`.
        RewardSlot.Load(RewardSlot.Add(place, 0.9f), LineCustomizationController.Instance?.GetLineParams(skin).OrNull()?.ThumbnailPath ?? "");
        return place;
    }
}
