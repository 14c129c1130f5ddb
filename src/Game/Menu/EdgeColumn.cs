namespace Segno.Game;

/// <summary>The icons at one edge of the menu. All available icons are shown, because most offers have no other entrance.</summary>
public sealed class EdgeColumn : Component
{
    private const float BelowCounters = 180;

    // The additional distance between two icons, because a caption can stand below an icon.
    private const float CaptionRoom = 12;

    // The distance from the edge in interface units. It centres the right column below the settings button.
    private const float FromEdge = 25;

    private List<EdgeIcon> icons = [];

    /// <summary>Creates the column of icons at the left or right edge.</summary>
    internal static void Make(SceneObject parent, bool isLeft, params ReadOnlySpan<SceneObject> icons)
    {
        var edge = isLeft ? UiKit.TopLeft : UiKit.TopRight;
        var column = parent.AddColumn(Style.Gap + CaptionRoom).At(edge, isLeft ? FromEdge : -FromEdge, -BelowCounters).SceneObject;
        column.Name = isLeft ? "LeftEdge" : "RightEdge";
        foreach (var icon in icons)
        {
            var place = column.AddPlace(icon.Name, icon);
            place.RectTransform.Size = new(EdgeIcon.Size);
            place.IsActive = false;
            icon.Get<EdgeIcon>()!.ToEdge = (EdgeIcon.Size / 2 + FromEdge) * (isLeft ? -1 : 1);
        }

        column.Add<EdgeColumn>();
    }

    /// <summary>Updates which icons are visible in both columns.</summary>
    public static void Refresh()
    {
        foreach (var column in World.FindAll<EdgeColumn>()) column.Arrange();
    }

    protected override void Awake()
    {
        icons = [.. SceneObject.FindAll<EdgeIcon>(includeInactive: true)];
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.MENU) Arrange();
    }

    private void Arrange()
    {
        foreach (var icon in icons)
        {
            var isShown = icon.SceneObject.Parent!.IsActive = icon.IsDue();
            if (isShown) icon.Refresh();
        }
    }
}
