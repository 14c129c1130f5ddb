namespace Segno.Game;

/// <summary>
/// A full screen: a heading, and below it a list that scrolls if it is too long. In a wide window, the heading stands in the upper corner at which a
/// line of text begins. Escape leads to the previous screen. The page of a tab leaves space for the counters above and the tabs below; any other page
/// has a back arrow at its lower edge.
/// <code>
/// var panel = UiKit.MakePanel&lt;MedalsPanel&gt;("MatchPanel", GameState.MATCH);
/// var page = new Page(panel, "Medals", isTab: true);
/// foreach (var medal in medals)
/// {
///     var row = page.List.AddEntry(Icon.Star, medal.Name, medal.Task, room: 140).Row;
///     row.SceneObject.AddIconButton(Icon.Check, medal.Claim, main: true).AtEnd(10);
/// }
/// return panel.SceneObject;
/// </code>
/// </summary>
public sealed class Page
{
    private readonly float listTop;
    private readonly float listBottom;
    private readonly bool isTab;
    private SceneObject? list;

    public Page(Component panel, string heading, bool isTab = false)
    {
        this.isTab = isTab;
        var root = panel.SceneObject;
        var back = root.Add<BackToPrevState>();
        // The heading has a parent of its own, because a wide window moves the body of some pages aside.
        Heading = root.AddBody().AddLabel(heading, isTab ? Style.Heading : Style.Title, bold: true).Raised().At(UiKit.Top, 0, isTab ? -148 : -180);
        MoveToCorner(Heading);
        Body = root.AddBody();
        if (isTab)
        {
            (listTop, listBottom) = (260, 1740);
            root.Add<BackButtonNewEnable>(key => key.backEvent += back.Clicked);
        }
        else
        {
            (listTop, listBottom) = (360, 1640);
            var way = Body.AddIconButton(UiKit.Backward, back.Clicked).At(UiKit.Bottom, 0, 120).SceneObject;
            way.Add<BackButton>();
            way.Add<LastChoice>();
        }
    }

    public Text Heading { get; }

    /// <summary>The parent object for parts with fixed positions.</summary>
    public SceneObject Body { get; }

    /// <summary>The parent object for rows, grids and other content, which is stacked from top to bottom.</summary>
    public SceneObject List => list == null ? AddList() : list;

    // In a wide window, the heading stands in the corner, on the line of the counters. Its place above the content is needed there.
    private static void MoveToCorner(Text heading)
    {
        const float inset = 110, size = 84;
        var place = heading.SceneObject.RectTransform;
        // Some pages move their heading, so its place is not final yet.
        Vector2? upright = null;
        var start = Translator.rightToLeft ? 1 : 0;
        heading.SceneObject.FollowWindow(width =>
        {
            upright ??= place.AnchoredPosition;
            var isWide = WindowShape.HasTwoColumns(width);
            place.Pivot = new(isWide ? start : 0.5f, 1);
            place.AnchoredPosition = isWide ? new((start - 0.5f) * (width - 2 * inset), -inset / 4) : upright.Value;
            place.LocalScale = new(isWide ? size / heading.FontSize : 1);
        });
    }

    /// <summary>Adds the scrolling list. The list begins `below` units lower than usual, to leave room for parts that do not scroll.</summary>
    public SceneObject AddList(float below = 0)
    {
        var view = Body.AddList(Canvas.Reference.X, listBottom - listTop - below).At(UiKit.Top, 0, -listTop - below);
        list = view.Content.SceneObject;
        if (!isTab) list.Add<Cascade>();
        return list;
    }
}
