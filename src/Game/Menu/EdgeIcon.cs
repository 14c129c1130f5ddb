namespace Segno.Game;

/// <summary>A round icon at the edge of the menu that opens an offer or event.</summary>
public sealed class EdgeIcon : Component
{
    public const float Size = 110;

    private const int CaptionSize = 26;
    private const float CaptionWidth = 200;

    /// <summary>Returns whether the icon is available. Called when the menu opens and by <see cref="EdgeColumn.Refresh"/>.</summary>
    public Func<bool> IsDue = static () => true;

    /// <summary>Returns whether a reward is waiting, or something that the player has not seen yet. The icon then has a red dot.</summary>
    public Func<bool> HasNews = static () => false;

    /// <summary>Returns the text below the icon, such as the remaining days.</summary>
    public Func<string> Caption = static () => "";

    [Authored] internal SceneObject dot = null!;

    private Text caption = null!;

    /// <summary>The distance from the icon's centre to the edge of the screen, in interface units. Negative at the left edge.</summary>
    internal float ToEdge { get; set; }

    internal Image Picture { get; private set; } = null!;

    /// <summary>Creates an icon that opens a game state. `fill` sets its functions, such as <see cref="IsDue"/>.</summary>
    public static SceneObject Make(string name, Icon icon, GameState opens, Action<EdgeIcon> fill)
    {
        ChangeStateButton way = null!;
        var disc = Make(name, icon, () => way.Clicked(), fill);
        way = disc.Add<ChangeStateButton>(button => button.stateToChange = opens);
        return disc;
    }

    public static SceneObject Make(string name, Icon icon, Action clicked, Action<EdgeIcon> fill)
    {
        var disc = SceneObject.Rect(name);
        disc.RectTransform.Size = new(Size);
        var face = disc.AddPill(name, Size, Size, Style.Glass);
        var picture = face.SceneObject.AddIcon(icon, 64);
        face.MakeButton(clicked);
        disc.Add<EdgeIcon>(edge =>
        {
            edge.Picture = picture;
            edge.caption = disc.AddLabel("", CaptionSize, bold: true).Within(CaptionWidth).At(UiKit.Bottom, 0, -CaptionSize - 4);
            edge.dot = face.SceneObject.AddRedDot();
            fill(edge);
        });
        return disc;
    }

    internal void Refresh()
    {
        dot.IsActive = HasNews();
        caption.Content = Caption();
        // Move a wide caption inwards, so that it ends below the outer side of the icon.
        var tooWide = Math.Max((Math.Min(caption.PreferredWidth, CaptionWidth) - Size) / 2, 0);
        var place = caption.SceneObject.RectTransform;
        place.AnchoredPosition = place.AnchoredPosition with { X = -Math.Sign(ToEdge) * tooWide };
    }
}
