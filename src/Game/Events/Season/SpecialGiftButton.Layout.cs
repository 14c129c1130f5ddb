namespace Segno.Game;

public sealed partial class SpecialGiftButton
{
    private const float Width = 620;
    private const float Height = 140;

    internal static SpecialGiftButton Make(SceneObject parent)
    {
        var root = parent.AddNode("SpecialGiftButton");
        root.RectTransform.Size = new(Width, Height);
        return root.Add<SpecialGiftButton>(button =>
        {
            var face = root.AddPill("Content", Width, Height).MakeButton(button.Clicked).SceneObject;
            button.content = face;
            var icon = face.AddIcon(Icon.Chest, 80, Style.Accent).AtStart(44).SceneObject;
            button.giftCounterContent = icon.AddPill("Gifts", 64, 64, Style.Heart).At(UiKit.TopRight, 28, 20).SceneObject;
            button.giftsCount = button.giftCounterContent.AddLabel("", Style.Small, bold: true);
            button.giftReadyParticles = Sparks.Add(icon, Style.Accent);
            var row = face.AddRow(20).At(UiKit.Middle, 0, 20).SceneObject;
            AddDays(face);
            button.title = row.AddNode("Titles");
            button.textAnims = [.. new[] { "Season gifts", "Open" }.Select(text => AddTitle(button.title, text))];
            button.gemsCounterContent = row.AddRow(8).SceneObject;
            button.gemsCounterContent.AddIcon(Icon.Diamond, 44, Style.Diamond);
            button.gemsCount = button.gemsCounterContent.AddLabel("", bold: true);
        });
    }

    // How long the season lasts.
    private static void AddDays(SceneObject face)
    {
        var days = face.AddLabel("", 30, color: Style.QuietText).At(UiKit.Middle, 0, -36).SceneObject;
        days.Add<SpecialEventDateTextField>();
        days.Add<SpecialEventContent>(static content =>
            content.specialEventNames = [SpecialEventType.HALLOWEEN, SpecialEventType.CHRISTMAS, SpecialEventType.FUTURE_WORLD]);
    }

    private static UiAnimation AddTitle(SceneObject titles, string text)
    {
        var place = titles.AddNode("Title");
        place.AddLabel(text, Style.Small, bold: true).Within(titleSmall);
        return place.Add<UiAnimation>(static motion =>
        {
            motion.fadeInOut = true;
            motion.ShowHideDuration = Style.Normal;
            motion.HidePos = new(0, -30);
        });
    }
}
