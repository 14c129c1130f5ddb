namespace Segno.Game;

/// <summary>
/// A full screen: a heading, and below it a list that scrolls if it is too long. In a wide window, the heading stands in the middle above the
/// content; that of a tab stands in the corner. Escape leads to the previous screen. The page of a tab leaves space
/// for the counters above and the tabs below; any other page has a back arrow at its lower edge.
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
        Body = root.AddBody();
        if (isTab)
        {
            (listTop, listBottom) = (260, 1740);
            Heading = Body.AddLabel(heading, Style.Heading, bold: true).Raised().At(UiKit.Top, 0, -148);
            MoveToCorner(Heading.SceneObject.RectTransform);
            root.Add<BackButtonNewEnable>(key => key.backEvent += back.Clicked);
        }
        else
        {
            (listTop, listBottom) = (360, 1640);
            Heading = Body.AddLabel(heading, Style.Title, bold: true).Raised().At(UiKit.Top, 0, -180);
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

    // In a wide window, the heading of a tab stands in the corner, on the line of the counters. Its place above the content is needed there.
    private static void MoveToCorner(RectTransform heading)
    {
        const float inset = 110, size = 1.3f;
        var upright = heading.AnchoredPosition;
        var start = Translator.rightToLeft ? 1 : 0;
        heading.SceneObject.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            heading.Pivot = new(isWide ? start : 0.5f, 1);
            heading.AnchoredPosition = isWide ? new((start - 0.5f) * (width - 2 * inset), -inset / 4) : upright;
            heading.LocalScale = new(isWide ? size : 1);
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
