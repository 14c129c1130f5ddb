namespace Segno.Game;

/// <summary>A text of the guide in a box, which can point at an object.</summary>
internal sealed class GuideTips : Component
{
    private const float FadeSeconds = 0.8f;
    private const float Padding = 60;
    private const float ArrowSize = 56;
    private const float WideScale = 1.25f;

    // The average distance in units between the box and the bright area around its target. The box moves up and down by `Bob` units.
    private const float Distance = 52;
    private const float Bob = 10;
    private const float BobSpeed = 2.4f;

    private SceneObject? anchor;
    private Text text = null!;
    private RectTransform arrow = null!;
    private SceneObject sheet = null!;

    public void Say(string key, float width, SceneObject? pointedAt)
    {
        anchor = pointedAt;
        text.Content = Translator.GetString(key);
        text.Within(width - 2 * Padding).SceneObject.RectTransform.Size = new(width - 2 * Padding, text.FontSize);
        arrow.SceneObject.IsActive = anchor != null;
        Tween.Alpha(this, SceneObject.Get<CanvasGroup>()!, 1, FadeSeconds).SetRealTime();
    }

    /// <summary>Adds a button. With `coversBox`, a tap on the box has the same effect as the button.</summary>
    public void AddAnswer(string key, Action clicked, bool coversBox)
    {
        SceneObject.AddButton(key, clicked, main: true, width: 480).AsFirstChoice();
        if (!coversBox) return;
        sheet.Add<Button>(button =>
        {
            button.Clicked += clicked;
            button.IsBackdrop = true;
        });
    }

    protected override void Start() => Place();

    protected override void LateUpdate() => Place();

    // Places the box above or below its target, where there is more room, and inside the screen.
    private void Place()
    {
        var (box, space) = (SceneObject.RectTransform, SceneObject.Parent!.RectTransform);
        var scale = WindowShape.HasTwoColumns(space.Rect.Width) ? WideScale : 1;
        box.LocalScale = new(scale);
        if (anchor == null) return;
        var size = scale * box.Size;
        var (all, thing) = (space.Rect, GuideMask.AreaOf(anchor, space));
        var isAbove = all.Top - thing.Top > thing.Y - all.Y;
        var away = size.Y / 2 + Distance + Bob * MathF.Cos((float)Clock.RealTime * BobSpeed);
        box.AnchoredPosition = new(thing.Center.X, isAbove ? thing.Top + away : thing.Y - away);
        RectContainmentUtils.KeepInsideRect(box, new(all.X + Style.Gap, all.Y, all.Width - 2 * Style.Gap, all.Height), space);
        var side = Math.Max(box.Size.X / 2 - 2 * ArrowSize, 0);
        arrow.Place(isAbove ? UiKit.Bottom : UiKit.Top, default, new(ArrowSize));
        arrow.Pivot = UiKit.Middle;
        arrow.AnchoredPosition = new(Math.Clamp((thing.Center.X - box.AnchoredPosition.X) / scale, -side, side), 0);
    }

    [Template("NewbieGuide/prb_tips")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("Tips");
        var tips = root.Add<GuideTips>();
        root.Add<CanvasGroup>(static group => group.Alpha = 0);
        root.Add<ColumnLayout>(static column =>
        {
            column.Anchor = TextAnchor.MiddleCenter;
            column.FitsContent = true;
            column.Spacing = new(0, 40);
            column.Padding = new(Padding);
        });
        var color = Palette.Current.Card;
        // The arrow is a rotated square, half of which lies behind the box.
        tips.arrow = root.AddBox("arrow", color).SceneObject.RectTransform;
        tips.arrow.LocalEulerAngles = new(0, 0, 45);
        tips.sheet = root.AddSheet("Sheet", 100, 100, color).SceneObject;
        tips.sheet.RectTransform.Stretch();
        foreach (var part in new[] { tips.arrow.SceneObject, tips.sheet }) part.Add<LayoutElement>(static element => element.IsIgnored = true);
        tips.text = root.AddParagraph("", 600);
        return root;
    }
}
