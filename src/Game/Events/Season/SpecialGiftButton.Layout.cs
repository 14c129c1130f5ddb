/*
 * Builds the node tree of the season gift button and hands its parts to the fields that the other
 * half of the class works with. The root carries the component, and below it a clickable sheet
 * holds the chest with its gift counter, the titles, the gem row and the dates. Texts that depend
 * on the player's progress start empty and are filled when the button refreshes.
 */
namespace Segno.Game;

public sealed partial class SpecialGiftButton
{
    private const float Width = 440;
    private const float Height = 190;
    private const float TextWidth = 290;

    // The horizontal position of texts in units, to the right of the chest.
    private const float TextPlace = 54;

    internal static SpecialGiftButton Make(SceneObject parent)
    {
        var root = parent.AddNode("SpecialGiftButton");
        root.RectTransform.Size = new(Width, Height);
        return root.Add<SpecialGiftButton>(button =>
        {
            var face = root.AddSheet("Content", Width, Height).MakeButton(button.Clicked).SceneObject;
            // This is the sheet and not the root, because Refresh switches it off outside of an
            // event. The component on the root stays active and can show the sheet again later.
            button.content = face;
            var icon = face.AddIcon(Icon.Chest, 90, Style.Accent).At(UiKit.Left, 30).SceneObject;
            button.giftCounterContent = icon.AddPill("Gifts", 56, 56, Style.Heart).At(UiKit.TopRight, 20, 20).SceneObject;
            button.giftsCount = button.giftCounterContent.AddLabel("", Style.Small, bold: true);
            button.giftReadyParticles = Sparks.Add(icon, Style.Accent);
            button.title = face.AddNode("Titles");
            // The title routine steps through this array and wraps at its length, so a further
            // text here joins the rotation without other changes.
            button.textAnims = [.. new[] { "Season gifts", "Open" }.Select(text => AddTitle(button.title, text))];
            button.gemsCounterContent = face.AddRow(8).At(UiKit.Middle, TextPlace, -4).SceneObject;
            button.gemsCounterContent.AddIcon(Icon.Diamond, 40, Style.Diamond);
            button.gemsCount = button.gemsCounterContent.AddLabel("", bold: true);
            AddDays(face);
        });
    }

    // Adds the dates of the season.
    private static void AddDays(SceneObject face)
    {
        var days = face.AddLabel("", 28, color: Style.QuietText).Within(TextWidth).At(UiKit.Middle, TextPlace, -58).SceneObject;
        days.Add<SpecialEventDateTextField>();
        days.Add<SpecialEventContent>(static content =>
            content.specialEventNames = [SpecialEventType.HALLOWEEN, SpecialEventType.CHRISTMAS, SpecialEventType.FUTURE_WORLD]);
    }

    /// <summary>
    /// Titles share one place and differ only in their text. Each gets its own animation, so that
    /// one can fade out while the next fades in.
    /// </summary>
    private static UiAnimation AddTitle(SceneObject titles, string text)
    {
        var place = titles.AddNode("Title");
        place.AddLabel(text, Style.Small, bold: true).Within(TextWidth);
        return place.Add<UiAnimation>(static motion =>
        {
            motion.fadeInOut = true;
            motion.ShowHideDuration = Style.Normal;
            motion.HidePos = new(0, -30);
        });
    }
}
