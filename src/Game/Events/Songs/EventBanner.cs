namespace Segno.Game;

/// <summary>A tile for a temporary event, above the skins in the shop. It shows an image with a title at the lower edge.</summary>
internal static class EventBanner
{
    public const float Width = 464;
    public const float Height = 220;

    /// <param name="row">The row of the running events' tiles.</param>
    /// <param name="title">A text key or a plain name.</param>
    /// <param name="clicked">Called when the player presses the tile.</param>
    public static SceneObject AddBanner(this SceneObject row, string title, Action clicked)
    {
        var banner = row.AddSheet("Banner", Width, Height);
        banner.MakeButton(clicked);
        banner.SceneObject.AddNode("Picture").RectTransform.Stretch();
        banner.SceneObject.AddLabel(title, Style.Body, bold: true).Within(Width - 60).At(UiKit.Bottom, 0, 20);
        return banner.SceneObject;
    }

    /// <summary>Returns the object for the image behind the title.</summary>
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
