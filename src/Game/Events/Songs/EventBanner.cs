namespace Segno.Game;

/// <summary>A tile above the skins that leads to something which runs for a time: a picture with a title over its lower edge.</summary>
internal static class EventBanner
{
    public const float Width = 464;
    public const float Height = 220;

    /// <param name="row">Holds those that run, side by side.</param>
    /// <param name="title">The key of a text, or a name.</param>
    /// <param name="clicked">Leads there.</param>
    public static SceneObject AddBanner(this SceneObject row, string title, Action clicked)
    {
        var banner = row.AddSheet("Banner", Width, Height);
        banner.MakeButton(clicked);
        banner.SceneObject.AddNode("Picture").RectTransform.Stretch();
        banner.SceneObject.AddLabel(title, Style.Body, bold: true).Within(Width - 60).At(UiKit.Bottom, 0, 20);
        return banner.SceneObject;
    }

    /// <summary>The picture behind the title.</summary>
    public static SceneObject Picture(this SceneObject banner) => banner.Child("Picture")!;

    [Template("Shop/Events")]
    private static SceneObject MakeAll()
    {
        var row = SceneObject.Rect("Events");
        row.Add<RowLayout>(static layout =>
        {
            layout.Spacing = new(Style.Gap, 0);
            layout.Anchor = TextAnchor.MiddleCenter;
            layout.FitsContent = true;
            layout.FollowsReading = true;
        });
        SongEventBanner.Add(row);
        NewDespacitoContentPanel.Add(row);
        row.IsActive = row.Children.Any(static banner => banner.IsActive);
        return row;
    }
}
