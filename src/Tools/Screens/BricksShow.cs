/*
 * Builds one root with three panels: a page that is visible at once, and a card and a notice that
 * start hidden. The page holds a list, and its first two rows call `Show` of the card and the
 * notice, whose buttons call `Hide`. The remaining methods each add one kind of block to the list,
 * ending with `AddHelpers`.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Shows the building blocks of the screens: <c>drive --scene Bricks --language Arabic</c>. A press on the first row opens a card, and a press on the
/// second row opens a notice.
/// </summary>
public static partial class BricksShow
{
    [Template("Bricks")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("Bricks");
        root.RectTransform.Stretch();
        root.Add<BackButtonHandler>();
        // The page is added first, so that the card and the notice come later among the children
        // and are drawn over it. Both must exist before the rows that open them.
        var page = AddPanel(root, "Page");
        var (card, notice) = (AddCard(root), AddNotice(root));
        // The right assignment runs first, so the panel already has `PlayStopOnEnableDisable` when
        // it becomes active.
        page.SceneObject.IsActive = page.PlayStopOnEnableDisable = true;
        var list = new Page(page, "Settings", isTab: true).List;
        AddRows(list, card, notice);
        AddProgress(list);
        list.AddPriceButton("Continue", Icon.Coin, 0, static () => { });
        list.AddPriceButton("Continue", Icon.Coin, 1200, static () => { });
        AddTiles(list);
        list.AddTray("Tray", 880, 150).SceneObject.AddAmount(Icon.Coin).Content = "50";
        AddHelpers(list);
        return root;
    }

    private static void AddRows(SceneObject list, UiAnimation card, UiAnimation notice)
    {
        var first = list.AddEntry(Icon.Star, "New level unlocked:", "Spring").Row;
        first.MakeButton(card.Show).AsFirstChoice();
        first.AddArrow();
        var second = list.AddEntry(Icon.Heart, "Get hearts", "LuckyBoxHeart", room: 200).Row;
        second.MakeButton(notice.Show);
        // The pill has no action of its own; the whole row is the button.
        second.SceneObject.AddPill("Claim", 180, 92, Style.Accent).AtEnd(28).SceneObject.AddLabel("OK", bold: true, color: Style.Ink);
        list.AddCountdown(GameUtils.GetServerTime().AddHours(30));
    }

    /// <summary>
    /// Adds a bar filled to 0.4, between the marks at 0.25 and 0.6, so that marks on both sides of
    /// the fill can be seen.
    /// </summary>
    private static void AddProgress(SceneObject list)
    {
        var space = list.AddNode("Progress");
        space.RectTransform.Size = new(880, 150);
        var bar = space.AddProgress(800);
        bar.AddMark(0.25f, Icon.Coin, "50");
        bar.AddMark(0.6f, Icon.Heart, "5");
        bar.AddMark(1, Icon.Star, "Perfect");
        bar.Share = 0.4f;
    }

    /// <summary>
    /// Adds four tiles to a grid of three, so that one starts a second line. Only the tile with the
    /// crown is chosen.
    /// </summary>
    private static void AddTiles(SceneObject list)
    {
        var grid = list.AddGrid(3, 277, 320);
        foreach (var (icon, name) in new[] { (Icon.Crown, "Level Beginning"),
            (Icon.Music, "Level Piano"), (Icon.Star, "Level Spring"), (Icon.Lock, "Practice") })
        {
            var tile = grid.AddTile(name, static () => { });
            tile.Picture.AddIcon(icon, 120);
            tile.IsChosen = icon == Icon.Crown;
        }
    }

    // Adds a panel that does not depend on game states, because this show has none.
    private static UiAnimation AddPanel(SceneObject root, string name)
    {
        var panel = UiKit.MakePanel(name);
        panel.UseGameStateToShowHide = false;
        // The panel keeps its local layout and takes its place from the new parent, instead of
        // holding its former pose in the world.
        panel.SceneObject.SetParent(root, keepWorldPose: false);
        panel.SceneObject.IsActive = false;
        return panel;
    }

    /// <summary>
    /// Adds the card. All three ways out only hide it, so it can be opened again.
    /// </summary>
    private static UiAnimation AddCard(SceneObject root)
    {
        var panel = AddPanel(root, "Card");
        var card = new Card(panel, "LuckyBoxskin1");
        card.AddPicture(Icon.Star, Style.Accent);
        card.AddText("Continue from last checkpoint?");
        card.AddMain("Continue", panel.Hide, Icon.Play);
        card.AddQuiet("No", panel.Hide);
        card.AddClose(panel.Hide);
        return panel;
    }

    private static UiAnimation AddNotice(SceneObject root)
    {
        var panel = AddPanel(root, "Notice");
        var card = new Card(panel, "Hearts");
        card.AddPicture(Icon.Heart, Style.Heart);
        card.AddText("A heart lets a run go on from its last crown. The end of each new level has some for you.");
        card.AddOk(panel.Hide);
        // Unlike the card, the notice gets no `AddClose`, so the way back is wired here to the
        // same `Hide` as the OK button.
        panel.SceneObject.Add<OnClickEsc>().OnClickBack.Add(panel.Hide);
        return panel;
    }
}
